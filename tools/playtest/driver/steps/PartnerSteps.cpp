// The steps of a play-through with two games.

#include "local/LocalServer.h"
#include "playtest/driver/Step.h"
#include "playtest/driver/Wire.h"
#include "playtest/driver/partner/Partner.h"
#include "server/core/Secrets.h"

namespace playtest {

// The device's fingerprint is stored in the account first, and then the second game resumes with
// the same device name. The other way round, the server would not yet know the device as that
// player's.
PLAYTEST_STEP(Partner, "partner NAME",
              "Starts a second game as that player, in step with the first and on its server.") {
    const std::string player = session.IDOf(args.Word());
    const std::string device = "device-of-" + player;
    session.Server().Edit(player, [&](server::Call& call) { call.Account.DeviceHash = server::Fingerprint(device); });
    session.StartPartner().Run("resume " + device);
}

PLAYTEST_STEP(ToPartner, "partner: STEP",
              "Gives the second game a step. Those that change the server stay with the first.") {
    session.CurrentPartner().Run(args.RestAsLine());
}

// The optional number is passed on as it is: with seconds the connection is lost for that long,
// and without them the place at the relay goes too.
PLAYTEST_STEP(Cut, "cut [SECONDS]",
              "The game's connection to the relay is lost: for so long, or with its place there.") {
    session.Calls().CutRelay(args.TakeNumber());
}

}  // namespace playtest
