// The steps for raids, which no fixed list of taps could get through.

#include "game/combat/raid/HitmanJobRaidGameplay.h"
#include "game/combat/raid/HitmanJobRaidUI.h"
#include "local/LocalServer.h"
#include "playtest/driver/Gunman.h"
#include "playtest/driver/Step.h"
#include "server/steps/Inventory.h"

namespace playtest {
namespace {

using namespace game;

// Whatever is not a weapon must be gear. A gun is filled up as a local value, so Put must follow
// AddAmmo for the ammunition to reach the player's record.
void Equip(server::Call& call, const std::string& id) {
    if (const Weapon* weapon = call.Items.AllWeapons.Find(id)) {
        WeaponInstance gun = server::Grant(call, *weapon);
        gun.AddAmmo(weapon->MaxAmmo);
        server::Put(call.Player, gun);
        *FindSlot(call.Player.CurrentWeapons, weapon->GetCategory()) = gun.InstanceID;
    } else {
        const Gear& gear = call.Items.AllGear.At(id);
        *FindSlot(call.Player.CurrentGear, gear.GetCategory()) = server::Grant(call, gear).InstanceID;
    }
}

}  // namespace

PLAYTEST_STEP(Outfit, "outfit LEVEL ID...",
              "Makes the player that level, in full health, with these guns alone and this gear on; and restarts.") {
    const auto level = static_cast<int>(args.Number());
    session.Server().Edit(session.PlayerID(), [&](server::Call& call) {
        // The table starts with level 1, so level 3 reads entry 2.
        call.Player.Experience = call.Tuning.ExperienceLimits.at(level - 1);
        call.Player.HealthPoints = call.Tuning.GetMaxHealthPoints(level);
        // A second copy of a pistol would make a pair with the first.
        for (const auto& gun : server::AllOwned<WeaponInstance>(call.Player, call.Items))
            server::Discard(call.Player, gun.InstanceID);
        // Gear is only taken off, not discarded as the guns are: what the player owned stays in
        // the inventory, but nothing unlisted is still worn.
        call.Player.CurrentGear = {};
        while (!args.IsEmpty()) Equip(call, args.Word());
        // This comes after the last Equip, when the new gear is in its slots and the old gear is
        // out of them.
        server::ResetArmorPoints(call);
    });
    session.RestartGame();
}

// The present room is cleared in either case. With `room` the step ends there, before MoveOn, so a
// script can look around between rooms; otherwise moving and clearing alternate until the fight is
// over.
PLAYTEST_STEP(Raid, "raid [room]",
              "A stand-in for a person clears this room, or fights to the end and prints how it went.") {
    Gunman gunman(session);
    gunman.ClearRoom();
    if (args.Take("room")) return;
    while (gunman.IsFighting()) {
        gunman.MoveOn();
        gunman.ClearRoom();
    }
    const HitmanJobRaidGameplay& raid = *Gunman::CurrentRaid();
    const RaidVitals& vitals = *raid.GameplayUI->Vitals;
    // The raid counts as won if the target room is clear. Leaving the loop says only that the
    // fighting stopped, which a defeat does as well.
    fmt::print("raid {}: {} kills, {} armour and {} health lost\n",
               raid.Rooms[raid.TargetRoom]->IsClear() ? "won" : "lost", raid.Player->KillCount, vitals.ArmorPointsLost,
               vitals.HealthPointsLost);
}

}  // namespace playtest
