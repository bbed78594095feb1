/*
 * Plays whole raids through the screen, from accepting an offer to coming home or to the hospital,
 * and looks into the running raid for what the screen doesn't tell. GoIn has to come before Raid
 * and Gun are used, since both reach into the raid that is going on. A raid's costs are settled by
 * a report to the server, so several tests make that report fail or be refused and check that the
 * player still gets out.
 */
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/combat/raid/HitmanJobRaidGameplay.h"
#include "game/combat/raid/HitmanJobRaidUI.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/Gunman.h"
#include "playtest/driver/Wire.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

struct RaidTest : GameTest {
    void GoIn(const std::string& outfit, const std::string& difficulty = "medium") {
        Play("start veteran\n outfit " + outfit + "\n offer " + difficulty + " accepted");
        Play("tap Exit\n tap HitmanJobIcon\n tap text Yes\n until HitmanJobRaidUI\n wait 1.5");
    }
    static HitmanJobRaidGameplay& Raid() { return *playtest::Gunman::CurrentRaid(); }
    // This is looked up at each call, so after a switch of weapons it gives the other gun. Tests
    // compare its address to tell which one is in hand.
    static WeaponProperties& Gun() { return Raid().Player->CurrentWeapon().Properties; }

    void ExpectSameCostsOnBothSides() {
        const server::Player stored = Session.Server().Read(Session.PlayerID());
        EXPECT_EQ(Account().HealthPoints, stored.HealthPoints);
        EXPECT_EQ(Account().ArmorPoints, stored.ArmorPoints);
        // The ammunition is noted before the restart and compared after it, when the account has
        // been loaded again from the server.
        const int ammo = Account().MyWeapons.at(*Account().CurrentWeapons.Secondary).CurrentAmmo;
        Play("restart\n at Safehouse");
        EXPECT_EQ(Account().MyWeapons.at(*Account().CurrentWeapons.Secondary).CurrentAmmo, ammo);
    }
};

TEST_F(RaidTest, AnAutomaticFiresWhileAFingerIsOnTheShootingAreaWhereverItCameDown) {
    GoIn("20 03_058");
    // The finger comes down on the Attack button, which must not fire. Moved onto the shooting
    // area it fires about 11 times in a second, and moved off it may let go one last shot.
    Play("press Attack\n wait 0.7");
    EXPECT_EQ(Gun().ShotsFired, 0);
    Play("move 960 150 0.05\n wait 1");
    const int shots = Gun().ShotsFired;
    EXPECT_NEAR(shots, 11, 2);
    Play("move TakeCover 0\n wait 0.5");
    EXPECT_LE(Gun().ShotsFired, shots + 1);
}

TEST_F(RaidTest, APumpGunFiresOnceForATapAndLosesATapThatComesTooSoon) {
    GoIn("20 03_030");
    // The finger stays down for 1.5 seconds, longer than a pump gun's delay of two thirds of a
    // second, and still fires once. Of the two quick taps after it, the second falls into that
    // delay and is lost.
    Play("key Space\n wait 0.7\n press 960 150\n wait 1.5\n release");
    EXPECT_EQ(Gun().ShotsFired, 1);
    Play("tap 960 150 times 2");
    EXPECT_EQ(Gun().ShotsFired, 2);
}

TEST_F(RaidTest, EveryGunCanBeAimedAndEndsItsReload) {
    GoIn("20 03_005");
    Character& figure = *Raid().Player->MyCharacter;
    for (const std::string& id : AllItems().AllWeapons_SortedByPrice) {
        const Weapon& weapon = AllItems().AllWeapons.At(id);
        if (weapon.Slot == Weapon::MELEE_SLOT) continue;
        // Each picture comes with its sleeves.
        EXPECT_GE(Assets::HoldNow<SpriteSet>(id + "-aimed")->Count(), weapon.bCanDualWield ? 4 : 2) << id;
    }
    for (int state = 11004; state <= 11010; ++state) {
        // The gun is emptied before each state, so that being loaded after two seconds proves that
        // this state's animation reached the end of its reload.
        Gun().CurrentAmmo = 0;
        figure.AnimInstance->UpdateAnimationState(static_cast<EAnimationState>(state));
        Play("wait 2");
        EXPECT_TRUE(Gun().IsLoaded()) << state;
    }
}

TEST_F(RaidTest, TheLentPistolComesOnlyWhenBothGunsAreEmptyAndStays) {
    GoIn("20 03_030 03_009");
    RaidPlayer& player = *Raid().Player;
    Play("key Q");
    EXPECT_EQ(&Gun(), &player.SecondaryWeapon->Properties);
    // With the primary gun empty, switching leaves the secondary in hand. When that is empty too
    // the extra weapon takes over, and two more switches don't put it away.
    player.PrimaryWeapon->Properties.CurrentAmmo = 0;
    Play("key Q");
    EXPECT_EQ(&Gun(), &player.SecondaryWeapon->Properties);
    Gun().CurrentAmmo = 0;
    Play("wait 0.1\n key Q\n key Q");
    EXPECT_EQ(&Gun(), &player.ExtraWeapon->Properties);
}

TEST_F(RaidTest, TheLastOfTheArmorStopsAWholeHit) {
    GoIn("20 03_005 05_004");
    RaidVitals& vitals = *Raid().GameplayUI->Vitals;
    // The armor has 8 points left and takes the whole hit of 20: the other 12 are not passed on to
    // the health. The next hit of 0 finds no armor and costs one point of health.
    vitals.OnTakeDamage(20);
    vitals.OnTakeDamage(0);
    EXPECT_EQ(std::pair(vitals.ArmorPointsLost, vitals.HealthPointsLost), std::pair(8, 1));
}

TEST_F(RaidTest, RunningAwayAfterAFightIsReportedUntilItArrivesAndCostsBothSidesTheSame) {
    GoIn("20 03_013 03_013 05_001");
    Play("tap Attack\n wait 6\n tap TakeCover\n wait 0.5\n raid room");
    // The first report fails, and after OK and Continue the raid must still be booked, which the
    // empty inbox and the equal costs show.
    Play("tap TakeCover\n wait 0.5\n fail HitmanJob\n tap RunAway\n tap OK\n tap Continue\n at Safehouse\n clear");
    EXPECT_TRUE(Account().ComputerInbox.Messages.empty());
    ExpectSameCostsOnBothSides();
}

TEST_F(RaidTest, APlayerWhoFallsWakesUpToALevelView) {
    GoIn("1 03_005", "hard");
    const auto tilt = [] { return SceneCamera().GetCamera().Owner().Rotation().z; };
    Play("tap Attack\n until Continue\n wait 0.5");
    // The fall tilts the scene's camera, which is looked up anew after the change of place and
    // must be level again there.
    EXPECT_NE(tilt(), 0);
    Play("tap Continue\n at HospitalRoom");
    EXPECT_EQ(tilt(), 0);
}

TEST_F(RaidTest, AReportThatWillNeverBeTakenLeadsHome) {
    GoIn("20 03_005");
    // Unlike a failed call, this refusal is not to be sent again, so the raid closes, the offer
    // goes and input is free once the popup is closed.
    Play("reply HitmanJob 3\n tap RunAway\n at Safehouse\n tap OK\n wait 0.5");
    EXPECT_FALSE(UIManager::IsBlockingInput());
    EXPECT_FALSE(IsShown("HitmanJobRaidUI"));
    EXPECT_TRUE(Account().ComputerInbox.Messages.empty());
}

TEST_F(RaidTest, TheMoneyCaseIsTakenOnceAndPaidWithTheBounty) {
    GoIn("20 03_058 05_013");
    // Only one medium raid in ten has the case in a room that it uses.
    Raid().CurrentRoom->Owner().FindChild("MoneyCaseStand")->SetActive(true);
    // The case cannot be seen before the room is cleared, and one tap takes it for good.
    Play("expect no MoneyCase\n raid room\n tap MoneyCase\n wait 0.1\n expect no MoneyCase\n expect no Case");
    Play("raid\n until text \" + $\"\n tap Continue\n at Safehouse\n clear");
}

TEST_F(RaidTest, ADoorTakesNoTapAtFirstNorDuringAReloadAndLeadsIntoCover) {
    GoIn("20 03_058 05_013");
    // The first tap on the door comes too early, right after the room is cleared, and the second
    // falls into the reload started by R. Both leave the player at the entrance.
    Play("raid room\n tap MoveForward\n key Space\n wait 0.7\n expect no Attack\n key R\n tap MoveForward");
    EXPECT_EQ(Raid().CurrentRoom->RoomIndex, RaidPlan::ENTRANCE);
    Play("wait 2\n key Space\n wait 0.7\n tap MoveForward\n wait 0.1");
    EXPECT_EQ(Raid().CurrentRoom->RoomIndex, 4);
    // The player arrives in cover, although the tap was made while standing outside it.
    EXPECT_TRUE(Raid().Player->IsSafe());
    EXPECT_TRUE(IsShown("Attack"));
}

TEST_F(RaidTest, ACatalogWithoutTheEnemiesGunsLeadsHome) {
    Play("start veteran\n offer medium accepted\n tap Exit");
    // The catalog is emptied after the offer was accepted, so the lack shows only when the raid is
    // set up. The error report that this causes is excused before the tap, as it is expected here.
    const auto weapons = std::exchange(AllItems().AllWeapons, {});
    Session.Calls().ExcuseReport();
    Play("tap HitmanJobIcon\n tap text Yes\n until OK\n tap OK\n at Safehouse\n expect MenuButton");
}

TEST_F(RaidTest, ALongDeadlineKeepsItsHours) {
    // A limit of 66 minutes is 01:06:00 and reads 01:05 a moment after the start; without the hour
    // it would look like five minutes. The restart lets the game load the tuned limit.
    Play(
        "start veteran\n tune HitmanJobTimeLimit '{\"Minutes\": 66}'\n restart\n at Safehouse\n offer medium accepted");
    Play("tap Exit\n tap HitmanJobIcon\n tap text Yes\n until HitmanJobRaidUI\n until text 01:05:");
}

}  // namespace
}  // namespace game
