/*
 * Plays hitman jobs against a test server and checks what a raid report pays, costs or gets
 * refused for. The fixture arms the player with known health, armor and ammunition, then a test
 * stores a job in the inbox, lets the clock run and reports the raid. The server compares the
 * claims with its own record of the player, the job and the time passed, so the offer and the
 * skipped time must come before the report. A separate test walks the room plan of three
 * difficulties without a server.
 */
#include "rules/combat/HitmanJob.h"

#include "rules/Penalties.h"
#include "rules/combat/RaidPlan.h"
#include "server/steps/Fights.h"
#include "server/steps/Inventory.h"
#include "server/steps/Penalties.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;
using namespace JobCodes;

constexpr std::int64_t BOUNTY = 10'000;
constexpr int HEALTH = 100, ARMOR = 30, AMMO = 50;
// Every loss fits what the fixture hands out: 40 of 100 health, all 30 armor and 20 of 50 rounds.
constexpr RaidReport HONEST{.HPLost = 40, .APLost = ARMOR, .Secondary = 20, .Kills = 4};

struct HitmanJobTest : FunctionTest {
    HitmanJobTest() {
        // The pistol is a local instance, so its ammunition is set before Put stores it. It goes
        // into the secondary slot and the primary one is not filled, which the NO_WEAPON case
        // below relies on.
        Edit([](Call& call) {
            WeaponInstance pistol = Grant(call, call.Items.AllWeapons.At("03_009"));
            pistol.CurrentAmmo = AMMO;
            Put(call.Player, pistol);
            call.Player.CurrentWeapons.Secondary = pistol.InstanceID;
            call.Player.HealthPoints = HEALTH;
            call.Player.ArmorPoints = ARMOR;
        });
    }

    // Replaces the whole inbox, so exactly one job exists under the ID "job", whatever an earlier
    // raid left behind. Clearing the ban meter lets IsMarked speak for the latest raid alone.
    // Health, armor and ammunition are not restored and carry over from raid to raid.
    void Offer(EDifficulty difficulty, bool bIsAccepted = true) {
        Edit([&](Call& call) {
            call.Player.BanMeter = {};
            call.Player.Inbox.Messages = {{.ID = "job",
                                           .Type = EMessageType::HitmanJob,
                                           .Difficulty = difficulty,
                                           .Bounty = BOUNTY,
                                           .bIsAccepted = bIsAccepted,
                                           .EndTime = call.Now + call.Tuning.CooldownTimes.HitmanJob}};
        });
    }
    // The skipped time is the length of the raid as the server sees it: a length of 1s makes even
    // two kills unbelievable, and 36min overruns the deadline.
    void Play(EDifficulty difficulty, TimeSpan length = 2min) {
        Offer(difficulty);
        Server.Skip(length);
    }
    Json Report(bool bKilledTarget, const RaidReport& raid) {
        return Invoke(API::HitmanJob, {{"ID", "job"},
                                       {"Result", bKilledTarget},
                                       {"HPLost", raid.HPLost},
                                       {"APLost", raid.APLost},
                                       {"Primary", raid.Primary},
                                       {"Secondary", raid.Secondary},
                                       {"Kills", raid.Kills},
                                       {"Collected", raid.Collected}});
    }
    // Sends no raid figures. That is enough for checks made before the figures are read, and for
    // an easy job, which needs none.
    Json RefusedShot(std::string_view id = "job") { return Refused(API::HitmanJob, {{"ID", id}, {"Result", 1}}); }

    int Ammo() { return AllOwned<WeaponInstance>(Me(), Items()).front().CurrentAmmo; }
    // A reply carries a card with a reward of varying type. Tests subtract this value to get the
    // job's own pay; a card of another type counts as 0.
    static std::int64_t OnCard(const Json& reply, ERewardType type) {
        const Json& card = reply.at(JsonKeys::CardDrop);
        return Require<ERewardType>(card, JsonKeys::Type) == type ? Require<std::int64_t>(card, JsonKeys::Reward) : 0;
    }
    // Compares as JSON with a fresh meter, so a change in any serialized field counts as a mark.
    bool IsMarked() { return ToJson(Me().BanMeter) != ToJson(BanMeter_Json{}); }
};

TEST_F(HitmanJobTest, AWonRaidPaysTheDoubledBountyAndTheCaseOnceAndCostsWhatItUsed) {
    Server.Tuning().Override("MoneyBonus", 15);
    Server.Tuning().Override("XPBonus", 10);
    Edit([](Call& call) {
        // The gang is needed to show that its Rep grows by the same 308 as the player's
        // experience, without the card's share.
        Gang& gang = *call.World.FoundGang("Wolves");
        gang.Members.Members.push_back({.ID = call.Player.ID});
        call.Player.Gang = gang.Name;
    });
    Play(EDifficulty::Medium);
    // Read after Play and before Report, so the difference holds nothing but the reply's payments.
    const std::int64_t before = Me().GetTotalMoney();
    RaidReport raid = HONEST;
    raid.Collected = 500;

    const Json reply = Report(true, raid);
    EXPECT_EQ(Require<EJobResult>(reply, JsonKeys::Result), EJobResult::Done);
    // The bounty is doubled to 20,000 and the 15 percent bonus makes it 23,000. The 500 collected
    // is added without a bonus, giving 23,500.
    EXPECT_EQ(Me().GetTotalMoney() - before - OnCard(reply, ERewardType::Cash), 23'500);
    EXPECT_EQ(Me().Experience - OnCard(reply, ERewardType::XP), 308);
    Edit([](Call& call) { EXPECT_EQ(call.World.FindGangOf(call.Player)->Rep, 308); });
    EXPECT_GT(Require<float>(reply, JsonKeys::ShootingSkill), 0);
    // 100 - 40 health, 30 - 30 armor and 50 - 20 rounds.
    EXPECT_EQ(std::tuple(Me().HealthPoints, Me().ArmorPoints, Ammo()), std::tuple(60, 0, 30));
    // The settled job has left the inbox, so a second report finds nothing to be paid for.
    EXPECT_EQ(RefusedShot(), NO_INBOX);
}

TEST_F(HitmanJobTest, TheStoredDifficultyDecidesWhatIsRead) {
    Play(EDifficulty::Hard);
    // A hard job without raid figures is refused with 0. The difficulty comes from the stored
    // message, so a caller can't skip the figures by leaving something out.
    EXPECT_EQ(RefusedShot(), 0);

    Play(EDifficulty::Easy);
    const std::int64_t before = Me().GetTotalMoney();
    // An easy job ignores the raid figures: neither the 999 lost health nor the 999,999 collected
    // has an effect, and the pay is the plain doubled bounty.
    const Json reply = Report(true, {.HPLost = 999, .Collected = 999'999});
    EXPECT_EQ(Me().GetTotalMoney() - before - OnCard(reply, ERewardType::Cash), 2 * BOUNTY);
    EXPECT_EQ(Me().HealthPoints, HEALTH);
}

TEST_F(HitmanJobTest, OnlyAnAcceptedJobCountsAndNotLongAfterItsDeadline) {
    Offer(EDifficulty::Easy, false);
    EXPECT_EQ(RefusedShot("other"), NOT_FOUND);
    EXPECT_EQ(RefusedShot(), NOT_ACTIVE);
    // Together with the 31min raids below this brackets the grace after the deadline: 31 minutes
    // still counts, 36 does not.
    Play(EDifficulty::Easy, 36min);
    EXPECT_EQ(RefusedShot(), TOO_LATE);

    Play(EDifficulty::Medium, 31min);
    // A lost raid earns no experience beyond the card's, yet the 20 rounds fired are still taken
    // from the 50.
    const Json timeUp = Report(false, HONEST);
    EXPECT_EQ(Me().Experience, OnCard(timeUp, ERewardType::XP));
    EXPECT_EQ(Ammo(), 30);

    Play(EDifficulty::Easy, 31min);
    EXPECT_EQ(Require<EJobResult>(Report(true, {}), JsonKeys::Result), EJobResult::Done);
}

TEST_F(HitmanJobTest, FallingLeadsToTheHospitalAndRunningDoesNot) {
    Play(EDifficulty::Medium);
    // Losing 99 of 100 health leaves 1, so the raider got away and the reply has no hospital time.
    EXPECT_FALSE(Member<TimeSpan>(Report(false, {.HPLost = HEALTH - 1}), JsonKeys::Time));
    EXPECT_FALSE(IsInHospital(Me(), Server.Now()));

    Play(EDifficulty::Medium);
    // Health was not refilled in between, so losing the last 1 point is a fall. The hospital stay
    // is 5 minutes and health is set to the minimum instead of 0.
    EXPECT_EQ(Require<TimeSpan>(Report(false, {.HPLost = 1}), JsonKeys::Time), 5min);
    EXPECT_TRUE(IsInHospital(Me(), Server.Now()));
    EXPECT_EQ(Me().HealthPoints, MIN_HEALTH_POINTS);
}

TEST_F(HitmanJobTest, AnImpossibleClaimIsMarkedAndLosesTheJob) {
    // Each case breaks one limit, mostly by the smallest step: 101 of 100 health, 31 of 30 armor,
    // 51 of 50 rounds. The kill limit depends on the outcome, since 7 kills pass with the target
    // dead but not without. Collected money must fit the kills, so 500 with no kills is refused.
    const struct {
        bool bKilledTarget;
        RaidReport Raid;
        int Code;
        TimeSpan Length = 2min;
    } CASES[] = {{true, {.HPLost = HEALTH + 1, .Kills = 2}, CHEATED_LOSSES},
                 {true, {.APLost = ARMOR + 1, .Kills = 2}, CHEATED_LOSSES},
                 {true, {.Secondary = AMMO + 1, .Kills = 2}, CHEATED_AMMO},
                 {true, {.Primary = 1, .Kills = 2}, JobCodes::NO_WEAPON},
                 {true, {.Kills = 8}, CHEATED_KILLS},
                 {false, {.Kills = 7}, CHEATED_KILLS},
                 {true, {.Kills = 1}, CHEATED_KILLS},
                 {true, {.Kills = 2}, CHEATED_KILLS, 1s},
                 {true, {.Kills = 2, .Collected = 900}, CHEATED_MONEY},
                 {true, {.Kills = 2, .Collected = 299}, CHEATED_MONEY},
                 {false, {.Collected = 500}, CHEATED_MONEY}};
    const std::int64_t before = Me().GetTotalMoney();
    for (const auto& each : CASES) {
        // A marked job is removed from the inbox, so each case needs a fresh offer.
        Play(EDifficulty::Medium, each.Length);
        EXPECT_EQ(Report(each.bKilledTarget, each.Raid), each.Code) << ToJson(each.Raid);
        EXPECT_TRUE(IsMarked());
        EXPECT_TRUE(Me().Inbox.Messages.empty());
    }
    EXPECT_EQ(Me().GetTotalMoney(), before);

    Play(EDifficulty::Medium);
    // The largest believable claim passes: 99 health, 30 armor, no primary rounds, 50 secondary
    // rounds, 7 kills and 899 collected. It also shows that the refused claims took nothing, since
    // the full stock is still there to be used.
    EXPECT_TRUE(Report(true, {HEALTH - 1, ARMOR, 0, AMMO, 7, 899}).is_object());
    EXPECT_FALSE(IsMarked());
}

TEST_F(HitmanJobTest, WhatAnAttackerUsedUpMeanwhileIsNotHeldAgainstTheRaider) {
    Play(EDifficulty::Medium);
    // The edit runs as Bob, so the fight is recorded with him as the one acting on the raider.
    Server.Edit(AddPlayer("Bob").PlayerID, [&](Call& call) {
        Player& alice = *call.World.FindPlayer(Caller.PlayerID);
        RecordFight(call, alice, 1h);
        alice.ArmorPoints = 0;
    });
    // HONEST claims 30 lost armor although 0 is stored by now. The recorded fight makes this
    // believable, and the armor stays at 0 instead of going negative.
    EXPECT_TRUE(Report(true, HONEST).is_object());
    EXPECT_FALSE(IsMarked());
    EXPECT_EQ(Me().ArmorPoints, 0);
}

TEST(RaidPlanTest, EachDifficultyHasItsRoomsTargetsAndDoors) {
    using Rooms = std::vector<int>;
    const struct {
        EDifficulty Difficulty;
        Rooms Targets, NoLeftDoor, NoRightDoor;
        int LastWithForwardDoor;
    } CASES[] = {{EDifficulty::Medium, {3, 4, 5}, {3}, {5}, 0},
                 {EDifficulty::Hard, {2, 6, 9, 10, 11, 12, 13}, {2, 9}, {6, 13}, 7},
                 {EDifficulty::Insane, {1, 7, 8, 14, 15, 16, 17, 18, 19, 20, 21}, {1, 8, 15}, {7, 14, 21}, 14}};
    for (const auto& each : CASES) {
        const RaidPlan plan(each.Difficulty);
        Rooms targets, noLeftDoor, noRightDoor;
        // Walks every room number and skips those the difficulty doesn't use. The collected lists
        // then have to match exactly, so a surplus room fails just as a lacking one does.
        for (int room = 0; room < RaidPlan::NUM_OF_ROOMS; ++room) {
            if (!plan.Uses(room)) continue;
            if (plan.CanHoldTarget(room)) targets.push_back(room);
            if (!plan.Through(room, EDoor::Left)) noLeftDoor.push_back(room);
            if (!plan.Through(room, EDoor::Right)) noRightDoor.push_back(room);
            const auto ahead = plan.Through(room, EDoor::Forward);
            // Forward doors exist in the used rooms up to a last one, such as room 7 on Hard.
            // Going forward and then backward must lead to the room one came from.
            EXPECT_EQ(ahead.has_value(), room <= each.LastWithForwardDoor) << room;
            if (ahead) EXPECT_EQ(plan.Through(*ahead, EDoor::Backward), room);
        }
        EXPECT_EQ(std::tie(targets, noLeftDoor, noRightDoor),
                  std::tie(each.Targets, each.NoLeftDoor, each.NoRightDoor));
    }
}

}  // namespace
}  // namespace server
