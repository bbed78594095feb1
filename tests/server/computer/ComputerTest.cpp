/*
 * Covers the mail offers and the paid tracker, with Bob and Carol as the caller's rivals. Tracking
 * goes in two steps: asking stores a quote, and the deal then charges it, optionally sharing the
 * target with a partner or gang. Information about who tracked the player follows the same ask and
 * deal order. Most tests repeat calls on purpose, since a repeated call must neither charge twice
 * nor extend a deadline.
 */
#include "rules/computer/ComputerCodes.h"
#include "server/steps/Penalties.h"
#include "support/server/RivalsTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

using ComputerTest = RivalsTest;

TEST_F(ComputerTest, AnOfferIsAcceptedOnceAndOnlyByItsOwner) {
    using namespace AnswerMailCodes;
    EXPECT_EQ(Refused(API::AnswerMail, {{"ID", "any"}, {"IsAccepted", 1}}), NO_INBOX);
    const std::string id = TipOff(Bob);
    EXPECT_EQ(Refused(API::AnswerMail, {{"ID", "other"}, {"IsAccepted", 1}}), NO_MESSAGE);
    // Carol is looked up in her own inbox, which is empty, so knowing the caller's ID doesn't help
    // her.
    EXPECT_EQ(InvokeAs(Carol, API::AnswerMail, {{"ID", id}, {"IsAccepted", 0}}), NO_INBOX);

    // Taken before the first answer. The second acceptance comes a minute later and must leave
    // this end time as it is.
    const DateTime end = Server.Now() + Title().CooldownTimes.PlayerLocation;
    for (int repeat = 0; repeat < 2; ++repeat, Server.Skip(1min)) {
        EXPECT_EQ(Invoke(API::AnswerMail, {{"ID", id}, {"IsAccepted", 1}}), ANSWERED);
        EXPECT_EQ(Me().Inbox.Messages.at(0).EndTime, end);
    }
    Server.Skip(end - Server.Now());
    EXPECT_EQ(Refused(API::AnswerMail, {{"ID", id}, {"IsAccepted", 1}}), NO_MESSAGE);

    EXPECT_EQ(Invoke(API::AnswerMail, {{"ID", TipOff(Bob)}, {"IsAccepted", 0}}), ANSWERED);
    EXPECT_EQ(Me().Inbox.Messages.size(), 1);
}

TEST_F(ComputerTest, TheTrackerTurnsSomeOrdersDown) {
    using namespace AskTargetCodes;
    const Session novice = AddPlayer("Novice");
    Ban(Carol);
    const std::pair<std::string, int> cases[] = {
        {Caller.PlayerID, SELF}, {"nobody", NO_SUCH_TARGET}, {Carol.PlayerID, BANNED}, {novice.PlayerID, PROTECTED}};
    // Carol was banned just above for the BANNED case, and the new player is too fresh to be
    // tracked.
    for (const auto& [id, code] : cases) EXPECT_EQ(Refused(API::VIVUVAskTarget, {{"ID", id}}), code) << id;
    EXPECT_EQ(InvokeAs(novice, API::VIVUVAskTarget, {{"ID", Bob.PlayerID}}), LEVEL_TOO_LOW);

    Track(Caller, Bob);
    EXPECT_EQ(Refused(API::VIVUVAskTarget, {{"ID", Carol.PlayerID}}), STILL_TRACKING);
    // The player is still tracking Bob here, yet the refusal names the penalty: jail is checked
    // before STILL_TRACKING.
    Edit([](Call& call) { SendToJail(call.Player, call.Now, {.Seconds = 60}); });
    EXPECT_TRUE(Refused(API::VIVUVAskTarget, {{"ID", Bob.PlayerID}}).as_object().contains("Penalty"));
}

TEST_F(ComputerTest, ADealChargesItsQuoteOnce) {
    const Arguments inMoney{{"PaymentMethod", 0}, {"Share", 0}};
    EXPECT_EQ(Refused(API::VIVUVTargetDeal, inMoney), DealCodes::NO_QUOTE);
    const auto quote = Require<std::int64_t>(Invoke(API::VIVUVAskTarget, {{"ID", Bob.PlayerID}}), "Money");
    // Bob's experience changes after the quote was given. The deal must still charge the quoted
    // amount and not work out a new one.
    EditOf(Bob, [](Call& call) { call.Player.Experience = call.Tuning.ExperienceLimits[7]; });

    Edit([](Call& call) { call.Player.Coins = 0; });
    EXPECT_EQ(Refused(API::VIVUVTargetDeal, {{"PaymentMethod", 1}, {"Share", 0}}).at("Coins"), 0);
    const std::int64_t before = Me().GetTotalMoney();
    EXPECT_EQ(Invoke(API::VIVUVTargetDeal, inMoney), DealCodes::PAID);
    EXPECT_EQ(Me().GetTotalMoney(), before - quote);

    // A game that never heard the answer begins again.
    Server.Skip(1min);
    // Asking again during the tracking gives the same quote back, and dealing again in money
    // answers PAID without a second charge.
    EXPECT_EQ(Refused(API::VIVUVAskTarget, {{"ID", Bob.PlayerID}}).at("Money"), quote);
    EXPECT_EQ(Refused(API::VIVUVTargetDeal, inMoney), DealCodes::PAID);
    Edit([](Call& call) { call.Player.Coins = 100; });
    // Paying the same deal in coins swaps the payment: the money comes back in full, so the total
    // equals the one before the deal, and the coins are taken instead.
    EXPECT_EQ(Invoke(API::VIVUVTargetDeal, {{"PaymentMethod", 1}, {"Share", 0}}), DealCodes::PAID);
    EXPECT_EQ(Me().GetTotalMoney(), before);
    EXPECT_EQ(Me().Coins, 100 - Me().VIVUV.Coins);
    Server.Skip(Title().VIVUVTime.CooldownTime);
    EXPECT_EQ(Refused(API::VIVUVTargetDeal, inMoney), DealCodes::NO_QUOTE);

    Invoke(API::VIVUVAskTarget, {{"ID", Carol.PlayerID}});
    // The target vanishes between quote and deal, so the deal has to look at it again.
    Ban(Carol);
    EXPECT_EQ(Refused(API::VIVUVTargetDeal, inMoney), DealCodes::TARGET_GONE);
}

TEST_F(ComputerTest, ASharedTargetReachesOnlyARealPartnerOrGang) {
    const std::int64_t before = Me().GetTotalMoney();
    EXPECT_EQ(Track(Caller, Bob, EShareInfoType::Partner), DealCodes::NOT_MARRIED);
    EXPECT_EQ(Track(Caller, Bob, EShareInfoType::Gang), DealCodes::NOT_IN_GANG);
    MarryTo(Carol);
    EXPECT_EQ(Track(Caller, Carol, EShareInfoType::Partner), DealCodes::TARGET_IS_PARTNER);
    // The three refused shares must not have cost anything.
    EXPECT_EQ(Me().GetTotalMoney(), before);

    EXPECT_EQ(Track(Caller, Bob, EShareInfoType::Partner), DealCodes::PAID);
    // The partner's copy of the target runs out at the same moment as the payer's own.
    EXPECT_EQ(Read(Carol).PartnerTarget.value().EndTime, Me().VIVUV.EndTime);

    FoundGangWith(Carol);
    // Lets the earlier tracking of Bob run out first. Both members then pay for the same target,
    // and the gang still lists it once.
    Server.Skip(1h);
    for (const Session* member : {&Caller, &Carol})
        EXPECT_EQ(Track(*member, Bob, EShareInfoType::Gang), DealCodes::PAID);
    EXPECT_EQ(Require<GangTargets_Json>(Invoke(API::RefreshData), "Targets").Targets.size(), 1);
}

TEST_F(ComputerTest, InformationNamesWhoPaidToTrackThePlayer) {
    const Arguments inCoins{{"PaymentMethod", 1}};
    // Bob asks but doesn't pay, so he must not show up as someone who tracked the caller.
    InvokeAs(Bob, API::VIVUVAskTarget, {{"ID", Caller.PlayerID}});
    EXPECT_EQ(Refused(API::VIVUVAskInfo), AskInfoCodes::NO_RESULT);
    Track(Bob, Caller);
    Track(Carol, Caller);
    EXPECT_EQ(Refused(API::VIVUVInfoDeal, inCoins), DealCodes::NO_QUOTE);

    const int before = Me().Coins;
    const int quote = Require<int>(Invoke(API::VIVUVAskInfo), "Coins");
    // The loop asks again between two deals. The second deal repeats the answer, and the coins
    // stay at one quote below the start.
    for (int repeat = 0; repeat < 2; ++repeat, Invoke(API::VIVUVAskInfo)) {
        const Json answer = Invoke(API::VIVUVInfoDeal, inCoins);
        // The latest tracker comes first: Bob paid before Carol.
        EXPECT_EQ(answer.at("Info"), "[Carol,Bob]");
        EXPECT_EQ(answer.at("Coins"), before - quote);
        EXPECT_EQ(Me().Coins, before - quote);
    }
    Server.Skip(1h);
    Track(Bob, Caller);
    Invoke(API::VIVUVAskInfo);
    // After an hour and a new tracking by Bob, the information is charged afresh, hence two quotes
    // in total.
    EXPECT_EQ(Invoke(API::VIVUVInfoDeal, inCoins).at("Coins"), before - 2 * quote);

    Erase(Bob);
    Erase(Carol);
    // The trackings are still on record but their accounts are gone, which is answered differently
    // from having no result. After 30 days the records no longer count either.
    EXPECT_EQ(Refused(API::VIVUVAskInfo), AskInfoCodes::NO_ACCOUNT);
    Server.Skip(std::chrono::days{30});
    EXPECT_EQ(Refused(API::VIVUVAskInfo), AskInfoCodes::NO_RESULT);
}

}  // namespace
}  // namespace server
