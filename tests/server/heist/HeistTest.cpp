/*
 * Runs heists through the server's functions, with Alice as leader and Bob as driver, and compares
 * their records before and after. A heist takes two steps in order: Register leaves Bob's word,
 * with car and area, and then Start or Refusal sends the leader's Params. These begin sound, so a
 * test can spoil one thing and expect the code for it. A finished heist uses up the registration
 * and puts both on cooldown, so another one needs both renewed. The last two tests call the rules
 * for chances and shares directly.
 */
#include "rules/heist/HeistCodes.h"
#include "server/functions/heist/Odds.h"
#include "server/steps/Inventory.h"
#include "server/steps/Penalties.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

constexpr int NIGHT = 2;
// Covers a driver who is unknown, not registered with this leader or no longer fit to go; the code
// does not tell which.
constexpr int NO_DRIVER = 4;

// Alice leads and Bob drives.
class HeistTest : public FunctionTest {
protected:
    HeistTest() {
        MakeVeteran();
        Server.MakeVeteran(Bob.PlayerID);
        // The vest has to be granted before Params are filled, because they carry the ID of this
        // very instance.
        Edit([this](Call& call) { Vest = Grant(call, call.Items.AllGear.At("05_001")); });
        Params = JsonObject({{"Driver", Bob.PlayerID}, {"Time", NIGHT}, {"Weapon", Me().CurrentWeapons.Secondary}});
        for (const char* slot : {"FaceArmor", "ArmProtector", "ForearmProtector", "ThighProtector", "LegProtector"})
            Params[slot] = "0";
        Params["Vest"] = Vest.InstanceID;
        // Loaded dice take chance out of the outcome, so that tests can demand a win or a certain
        // loss.
        Server.LoadDice(EDice::Low);
    }

    Player Driver() { return Server.Read(Bob.PlayerID); }
    void EditDriver(const std::function<void(Call&)>& work) { Server.Edit(Bob.PlayerID, work); }
    // Reads the record anew on each call, so the copy shows the latest ammunition. at(0) throws if
    // the leader owns no weapon.
    WeaponInstance Gun() { return AllOwned<WeaponInstance>(Me(), Items()).at(0); }
    VehicleInstance Car() { return AllOwned<VehicleInstance>(Driver(), Items()).at(0); }
    void ChangeGun(const std::function<void(WeaponInstance&)>& change) {
        // The capture copies the weapon before the edit begins. The changed copy has to be Put
        // back, as changing it alone would leave the record as it was.
        Edit([&, gun = Gun()](Call& call) mutable { change(gun), Put(call.Player, gun); });
    }
    void ChangeCar(const std::function<void(VehicleInstance&)>& change) {
        EditDriver([&, car = Car()](Call& call) mutable { change(car), Put(call.Player, car); });
    }

    // Without an argument Bob registers with Alice. Override is set, so this replaces what he had
    // registered before.
    Json Register(std::string_view leader = {}) {
        return InvokeAs(Bob, API::HeistDriver,
                        {{"Leader", leader.empty() ? Caller.PlayerID : leader},
                         {"Override", 1},
                         {"Vehicle", Car().InstanceID},
                         {"Area", 2}});
    }
    // A refusal is no HeistResult, so value() throws and the test ends there instead of going on
    // with empty numbers.
    HeistResult Start() { return FromJson<HeistResult>(Invoke(API::Heist, {{"Params", Json(Params)}})).value(); }
    // Neither record may change.
    Json Refusal() {
        const std::string before = ToText(Driver());
        const Json refusal = Refused(API::Heist, {{"Params", Json(Params)}});
        EXPECT_EQ(ToText(Driver()), before);
        return refusal;
    }

    Session Bob = AddPlayer("Bob");
    GearInstance Vest;
    boost::json::object Params;
};

TEST_F(HeistTest, AWinPaysBothOnceAndCostsEachTheirOwn) {
    // The bonus is a percentage, rounded down before the doubling below: 15 points would give 15 +
    // 15 / 10 = 16, and doubled 32.
    Server.Tuning().Override("XPBonus", Json(10));
    const Player leader = Me(), driver = Driver();
    const int ammo = Gun().CurrentAmmo, armor = Car().CurrentArmor;
    ASSERT_EQ(Register(), HeistDriverCodes::REGISTERED);

    const HeistResult result = Start();
    ASSERT_EQ(result.Result, "Win");
    // Keeps the checks below from passing on zeros. The damage has to exceed the vest's armor, or
    // there would be no loss of health to compare.
    ASSERT_TRUE(result.Money > 0 && result.Bullets > 0 && result.HP > Vest.Definition->Armor && result.Armor > 0);
    for (const auto& [before, after] : {std::pair(leader, Me()), {driver, Driver()}}) {
        EXPECT_EQ(after.GetTotalMoney() - before.GetTotalMoney(), result.Money);
        EXPECT_EQ(after.Experience - before.Experience, 2 * (result.XP + result.XP / 10));
        EXPECT_EQ(after.Heist, Server.Now() + Title().CooldownTimes.Heist);
    }
    EXPECT_EQ(Gun().CurrentAmmo, ammo - result.Bullets);
    EXPECT_EQ(Car().CurrentArmor, armor - result.Armor);
    // The vest takes its armor's worth of the damage first and the leader bears the rest. The
    // driver loses no health.
    EXPECT_EQ(Me().HealthPoints, leader.HealthPoints - (result.HP - Vest.Definition->Armor));
    EXPECT_EQ(Driver().HealthPoints, driver.HealthPoints);
    EXPECT_EQ(std::pair(Me().ShootingSkill, Me().DrivingSkill),
              std::pair(leader.ShootingSkill + result.SS, leader.DrivingSkill));
    EXPECT_EQ(std::pair(Driver().ShootingSkill, Driver().DrivingSkill),
              std::pair(driver.ShootingSkill, driver.DrivingSkill + result.DS));

    // The clock has not moved since the heist, so both are told the full cooldown.
    EXPECT_EQ(Require<TimeSpan>(Refusal(), "Time"), Title().CooldownTimes.Heist);
    EXPECT_EQ(Require<TimeSpan>(Register(), "Time"), Title().CooldownTimes.Heist);
    // The function that withdraws a registration also hands the driver the result of a heist that
    // has taken place. It does so once: the next call gets no object.
    const Json told = InvokeAs(Bob, API::HeistDriverLeave);
    EXPECT_EQ(ToJson(FromJson<HeistResult>(told).value()), ToJson(result));
    EXPECT_EQ(Require<std::int64_t>(told, "Cash"), Driver().Money.Cash);
    EXPECT_FALSE(InvokeAs(Bob, API::HeistDriverLeave).is_object());

    // With both cooldowns lifted, the used-up registration is what is left to refuse for.
    Edit([](Call& call) { call.Player.Heist = {}; });
    EditDriver([](Call& call) { call.Player.Heist = {}; });
    EXPECT_EQ(Refusal(), NO_DRIVER) << "the registration is used up";
}

TEST_F(HeistTest, ADriverWhoAsksLongAfterHearsOfNoHeist) {
    Register();
    Start();
    // Once the cooldown is over, the result is no longer handed out, although Bob has not asked
    // for it before.
    Server.Skip(Title().CooldownTimes.Heist);
    EXPECT_FALSE(InvokeAs(Bob, API::HeistDriverLeave).is_object());
}

TEST_F(HeistTest, WhateverGivesOutCostsTheTakingsAndOnlyItself) {
    const auto play = [this] {
        // The wait comes first, because the last heist left both on cooldown and Register would be
        // refused.
        Server.Skip(Title().CooldownTimes.Heist);
        Register();
        return Start().Lost;
    };
    const Player before = Me();
    const int armor = Car().CurrentArmor;

    // One bullet is too few: it is spent and the heist fails for want of ammunition, while health
    // and armor stay as they were.
    ChangeGun([](WeaponInstance& gun) { gun.CurrentAmmo = 1; });
    EXPECT_EQ(play(), EHeistLoss::Ammo);
    EXPECT_EQ(std::tuple(Gun().CurrentAmmo, Me().HealthPoints, Car().CurrentArmor),
              std::tuple(0, before.HealthPoints, armor));

    ChangeGun([](WeaponInstance& gun) { gun.CurrentAmmo = 100; });
    // The car's 3 points go down to 0, and the refilled gun keeps its 100 bullets.
    ChangeCar([](VehicleInstance& car) { car.CurrentArmor = 3; });
    EXPECT_EQ(play(), EHeistLoss::Armor);
    EXPECT_EQ(std::tuple(Gun().CurrentAmmo, Me().HealthPoints, Car().CurrentArmor),
              std::tuple(100, before.HealthPoints, 0));

    Edit([](Call& call) { call.Player.HealthPoints = 5; });
    EXPECT_EQ(play(), EHeistLoss::Health);
    // Health stops at 1, so a lost heist does not kill the leader.
    EXPECT_EQ(Me().HealthPoints, 1);
    // Compared with the start of the test, so the three losses together may not have paid
    // anything, though they gave experience.
    EXPECT_EQ(Me().GetTotalMoney(), before.GetTotalMoney());
    EXPECT_GT(Me().Experience, before.Experience);
}

TEST_F(HeistTest, NobodyIsTakenAlongWithoutTheirOwnStandingWord) {
    EXPECT_EQ(Refusal(), NO_DRIVER);
    // A word given to Carol does not count for Alice.
    Register(AddPlayer("Carol").PlayerID);
    EXPECT_EQ(Refusal(), NO_DRIVER);
    Register();
    InvokeAs(Bob, API::HeistDriverLeave);
    EXPECT_EQ(Refusal(), NO_DRIVER);
    Register();
    // A registration is already gone at exactly its lifetime.
    Server.Skip(HEIST_REGISTRATION_LIFETIME);
    EXPECT_EQ(Refusal(), NO_DRIVER);

    // Things that befall the driver after registering. The heist has to look at Bob's state again
    // when it starts, since all was well when he gave his word.
    const std::function<void(Call&)> HINDRANCES[]{
        [](Call& call) { call.Player.Experience = 0; },
        [](Call& call) { call.Player.Heist = call.Now + 1s; },
        [](Call& call) { SendToJail(call.Player, call.Now, {.Seconds = 60}); },
    };
    Register();
    const Player willing = Driver();
    for (const auto& hinder : HINDRANCES) {
        // Starts each round from the willing record, so that one hindrance does not mask the next.
        EditDriver([&](Call& call) { call.Player = willing, hinder(call); });
        EXPECT_EQ(Refusal(), NO_DRIVER);
    }
}

TEST_F(HeistTest, EveryItemIsCheckedAgainstTheRecords) {
    Register();
    // "0" as the weapon gives 2, while the ID of Bob's weapon, which Alice does not own, gives 8,
    // as does a gun's ID in the vest's place. The vest as face armor is hers, but in the wrong
    // slot: 9.
    const struct {
        const char* Key;
        Json Value;
        int Code;
    } CASES[]{{"Time", nullptr, 0},
              {"Time", 3, 1},
              {"Weapon", "0", 2},
              {"Driver", Caller.PlayerID.c_str(), NO_DRIVER},
              {"Driver", "nobody", NO_DRIVER},
              {"Weapon", Driver().CurrentWeapons.Secondary->c_str(), 8},
              {"Vest", Gun().InstanceID.c_str(), 8},
              {"FaceArmor", Vest.InstanceID.c_str(), 9}};
    for (const auto& [key, value, code] : CASES) {
        // Puts the bad value in and takes out the sound one, which goes back before the next case,
        // so each code answers for a single fault.
        const Json sound = std::exchange(Params[key], value);
        EXPECT_EQ(Refusal(), code) << key;
        Params[key] = sound;
    }
    // From here on the faults are left standing and pile up. Each new one is reported ahead of the
    // older ones, which fixes the order of the checks: experience, then weapon, then car.
    ChangeCar([this](VehicleInstance& car) { car.Impound(Server.Now(), {}); });
    EXPECT_EQ(Refusal(), 5);
    ChangeGun([](WeaponInstance& gun) { gun.CurrentAmmo = 0; });
    EXPECT_EQ(Refusal(), 2);
    Edit([](Call& call) { call.Player.Experience = 0; });
    EXPECT_EQ(Refusal(), 3);
}

TEST_F(HeistTest, ARegistrationIsCheckedAndMayComeInPieces) {
    // Sends one field besides the leader. With bOverrides the registration starts afresh from that
    // field; without it the field is added to what is there.
    const auto amend = [this](bool bOverrides, const JsonField& change) {
        return InvokeAs(Bob, API::HeistDriver, {{"Leader", Caller.PlayerID}, {"Override", bOverrides}, change});
    };
    std::string oneSeater;
    EditDriver([&](Call& call) { oneSeater = Grant(call, call.Items.AllVehicles.At("01_002")).InstanceID; });
    EXPECT_EQ(amend(true, {"Other", 1}), 0);
    // Areas count from 0, so their number is the first one that does not exist.
    EXPECT_EQ(amend(true, {"Area", NUM_OF_HEIST_AREAS}), 1);
    EXPECT_EQ(Register(Bob.PlayerID), 1);
    // This is Alice's vehicle, and a driver has to bring their own.
    EXPECT_EQ(amend(true, {"Vehicle", Me().CurrentVehicle}), 3);
    EXPECT_EQ(amend(true, {"Vehicle", oneSeater}), 5);

    // An area without a car gives 5. The car sent next overrides and so wipes the area, which
    // gives 6. Adding the area without the override completes the pair.
    amend(true, {"Area", 0});
    EXPECT_EQ(Refusal(), 5);
    amend(true, {"Vehicle", Car().InstanceID});
    EXPECT_EQ(Refusal(), 6);
    amend(false, {"Area", 0});
    EXPECT_EQ(Start().Result, "Win");
    EditDriver([](Call& call) { call.Player.Experience = 0; });
    EXPECT_EQ(Register(), 2);
}

TEST_F(HeistTest, AllThatTheLobbySaysCountsDoes) {
    const HeistPlan plain{.Area = 3, .TimeOfDay = NIGHT, .Weapon = Gun(), .Vehicle = Car()};
    const std::function<void(HeistPlan&)> ADVANTAGES[]{
        [](HeistPlan& plan) { plan.Area = 2; },
        [](HeistPlan& plan) { plan.TimeOfDay = 0; },
        [](HeistPlan& plan) { plan.ShootingSkill = 10; },
        [](HeistPlan& plan) { plan.DrivingSkill = 10; },
        [](HeistPlan& plan) { plan.ArmorPoints = 10; },
        [](HeistPlan& plan) { plan.Weapon.bIsDualWield = true; },
        [this](HeistPlan& plan) { plan.Weapon.Definition = &Items().AllWeapons.At("03_035"); },
        [this](HeistPlan& plan) { plan.Vehicle.Definition = &Items().AllVehicles.At("00_020"); },
    };
    // Bound by reference, because the message subtracts addresses to print the index; a copy would
    // lie outside the array. The comparison is strict, so an advantage that ChanceOf ignored would
    // fail.
    for (const auto& improve : ADVANTAGES) {
        HeistPlan better = plain;
        improve(better);
        EXPECT_GT(ChanceOf(better, Server.Tuning()), ChanceOf(plain, Server.Tuning())) << &improve - ADVANTAGES;
    }
}

TEST(HeistShares, AResultThatMakesNoSenseGivesOnlyExperience) {
    const HeistResult whole{"Win", EHeistLoss::None, 2, 5000, 30, 40, 7, 0.5f, 0.25f, 0, 100};
    // Of 100 points a bonus of 10 percent makes 110, and doubled 220. Of 40 damage a vest of 25
    // leaves 15. The car's 7 points are the driver's loss, so the leader's share has 0.
    const HeistShare leaders = LeaderShare(whole, 10, 25);
    EXPECT_EQ(
        std::tuple(leaders.Experience, leaders.Money, leaders.AmmoLost, leaders.HealthLost, leaders.VehicleArmorLost),
        std::tuple(220, 5000, 30, 15, 0));

    HeistResult noStory = whole, noSuchLoss = whole;
    noStory.Result = "Lose";
    // Indexes count from 0, so the number of states is one past the last.
    noStory.Index = TOTAL_LOSE_STATES;
    noSuchLoss.Lost = EHeistLoss{4};
    for (const HeistResult& result : {noStory, noSuchLoss}) {
        // Without a bonus 100 points give 2 * 100 = 200. The 5000 money, 30 bullets and 40 damage
        // in the results are all dropped.
        const HeistShare share = LeaderShare(result, 0, 0);
        EXPECT_EQ(std::tuple(share.Experience, share.Money, share.AmmoLost, share.HealthLost),
                  std::tuple(200, 0, 0, 0));
    }
}

}  // namespace
}  // namespace server
