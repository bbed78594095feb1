#pragma once

#include <string>
#include <vector>

#include "game/account/AccountManager.h"
#include "game/account/calls/ServerLink.h"
#include "game/frame/Configurations.h"
#include "game/frame/text/Localization.h"
#include "game/stage/ui/UIManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/Wire.h"
#include "support/game/GameTest.h"

namespace game {

// A veteran at home, with ways to tamper with either side.
class AccountTest : public GameTest {
protected:
    AccountTest() { Play("start veteran"); }

    void Edit(const std::function<void(server::Call&)>& work) { Session.Server().Edit(Session.PlayerID(), work); }

    // Runs the login again until it ends or asks something. `tamper` may change what the server sent.
    void LogIn(const std::function<void(PlayerInfo&)>& tamper = {}) {
        bHasLoginEnded = false;
        const auto onLogin = [&](backend::LoginResult login) {
            Invoke(tamper, login.Info);
            Account().Initialize(login.Info, login.PlayerID, [this] { bHasLoginEnded = true; });
        };
        Backend().LoginWithDevice(Configurations::DeviceID, false, onLogin, {});
        Session.Wait(2);
    }

    // Reads the popup and taps its OK.
    void Dismiss(std::string_view popup, const FormatArguments& parameters = {}) {
        const std::string text = Localization::TextList(popup, parameters);
        Session.Until(
            popup, [&] { return IsTextShown(text); }, 5);
        Play("tap OK\n wait 1");
    }

    // The game's reports since the last call of this, each as "name id payload".
    std::vector<std::string> NewReports() {
        std::vector<std::string> reports;
        for (const TelemetryEvent& event : Session.Server().Stored().Events.List()) {
            if (event.Namespace == "custom") reports.push_back(event.Name + " " + event.ID + " " + event.Payload);
        }
        const size_t known = std::exchange(KnownReports, reports.size());
        return {reports.begin() + known, reports.end()};
    }

    bool bHasLoginEnded = false;

private:
    size_t KnownReports = 0;
};

}  // namespace game
