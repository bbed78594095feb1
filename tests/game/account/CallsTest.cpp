/*
 * Checks how the game handles server replies, payments and rewarded ads. A script line sets the
 * server's next answer, the game makes its call, and the test dismisses the popup and reads the
 * reports sent since the last look. The payment tests collect the chosen methods and the ad tests
 * collect outcomes as text. Account, server and screen are shared by the steps of a test, so a
 * step that leaves money, popups or a loading screen behind affects the next one.
 */
#include <gmock/gmock.h>

#include "AccountTest.h"
#include "game/account/ads/AdManager.h"
#include "game/account/calls/PendingReply.h"
#include "game/account/items/Items.h"
#include "game/stage/payment/Payment.h"
#include "game/stage/payment/Purchase.h"

namespace game {
namespace {

using namespace testing;
using namespace StringLibrary::Popup;

// The keys are borrowed, and chosen so that their texts differ.
const ReplyLadder LADDER{
    .Function = API::Steal,
    .Errors = {StealError, StealExeError, StealExeErrorReturnInt, GetGangExeErrorReturnJson, BanMeterExeErrorReturn,
               RecoverAccountExeErrorReturnIntParse},
    .Codes = {{0, StealExeErrorParams, EReport::Bug}, {1, GenderError, EReport::BugWithResult}, {2, NoVersionFound}},
    .Results = {{0, ItemsInitFail, EReport::None,
                 [](const Reply& reply) { Account().KDScore = reply.Require<int>("Score"); }}},
    .NotEnough = {BuyWeaponNotEnoughMoney, BuyWeaponNotEnoughCoins},
    .bReadsPenalty = true};

using LadderTest = AccountTest;

TEST_F(LadderTest, EachRungGivesItsPopupAndReportAndFreesTheScreen) {
    // The error popups are told apart by the shape of the reply: a failed call, null, an unknown
    // number, an object nobody reads, an unknown Result, and a Result that is not a number. A null
    // Payload means that no report may be sent.
    const struct {
        std::string_view Step, Popup;
        const char* Payload;
    } rungs[] = {
        {"fail Steal", StealError, nullptr},
        {"fail Steal 2007", StealError, R"("Error":2007)"},
        {"fail Steal 1002", BannedMeanwhile, nullptr},
        {"reply Steal null", StealExeError, R"("ExeError":)"},
        {"reply Steal 0", StealExeErrorParams, R"({"Revision":1})"},
        {"reply Steal 1", GenderError, R"("Result":"1")"},
        {"reply Steal 2", NoVersionFound, nullptr},
        {"reply Steal 9", StealExeErrorReturnInt, R"("Result":"9")"},
        {"reply Steal {}", GetGangExeErrorReturnJson, R"("Result":"{}")"},
        {R"(reply Steal '{"Take":"lots"}')", GetGangExeErrorReturnJson, "lots"},
        {R"(reply Steal '{"Result":0,"Score":5}')", ItemsInitFail, nullptr},
        {R"(reply Steal '{"Result":7}')", BanMeterExeErrorReturn, "7"},
        {R"(reply Steal '{"Result":"x"}')", RecoverAccountExeErrorReturnIntParse, "x"},
        {R"(reply Steal '{"Cash":1,"Safe":2,"Bank":3}')", BuyWeaponNotEnoughMoney, nullptr},
        {R"(reply Steal '{"Coins":4}')", BuyWeaponNotEnoughCoins, nullptr},
    };
    // The revision is part of the reported parameters, so the payload expected for the reply 0
    // depends on this value.
    Configurations::Revision = 1;
    for (const auto& [step, popup, payload] : rungs) {
        SCOPED_TRACE(step);
        int oks = 0;
        Play(step);
        // The handler claims a reply only if it has a nonzero Take. With "lots" the number cannot
        // be read, which has to end in the popup for unreadable objects and not in an escaping
        // exception.
        LADDER.Send(
            {{"Password", "4321"}}, [](const Reply& reply) { return reply.Has("Take") && reply.Require<int>("Take"); },
            [&] { ++oks; });
        EXPECT_TRUE(UIManager::IsLoading());
        Dismiss(popup);
        // The callback runs once, however the call failed, and by then the input is free again.
        EXPECT_EQ(oks, 1);
        EXPECT_FALSE(UIManager::IsBlockingInput());

        const auto reports = NewReports();
        ASSERT_EQ(reports.size(), payload ? 1u : 0u);
        if (payload) {
            // The password goes out with the request but must not turn up in the report.
            EXPECT_THAT(reports[0],
                        AllOf(StartsWith(fmt::format("Steal {} ", popup)), HasSubstr(payload), Not(HasSubstr("4321"))));
        }
    }
    // Replies also write to the account before their popup: Score sets KDScore, the three amounts
    // give 1 + 2 + 3 = 6, and Coins becomes 4.
    EXPECT_EQ(Account().KDScore, 5);
    EXPECT_EQ(Account().GetTotalMoney(), 6);
    EXPECT_EQ(Account().Coins, 4);
    // The scripted amounts exist only on the game's side. Logging in again restores the server's,
    // as Session.Finish throws when the two differ.
    LogIn();
}

TEST_F(LadderTest, AFaultIsBadNewsAndARefusalIsNot) {
    // The last result repeats the coins the account already has, so judging it leaves the balance
    // as it was.
    const std::pair<Json, ETone> results[] = {
        {0, ETone::Failure}, {2, ETone::Notice}, {9, ETone::Failure}, {{{"Coins", Account().Coins}}, ETone::Notice}};
    for (const auto& [result, tone] : results) {
        // The failures here, 0 and 9, are the results that send a report, so each is excused
        // before it is judged.
        if (tone == ETone::Failure) Session.Calls().ExcuseReport();
        EXPECT_EQ(LADDER.Judge(Reply(backend::FunctionResult{result}), {})->Tone, tone) << result;
    }
    EXPECT_EQ(LADDER.Judge(Reply(backend::Error()), {})->Tone, ETone::Failure);
}

TEST_F(LadderTest, APenaltyIsLeftToThePenaltyReader) {
    Account().bIsInJail = true;
    Play(R"(reply Steal '{"Penalty":0,"Time":1000,"Cash":0}')");
    // The handler throws to prove that a reply with a penalty never gets as far as the caller's
    // code.
    LADDER.Send({}, [](const Reply&) -> bool { throw std::logic_error("the handler ran"); });
    Dismiss(PenaltyWarningJail);
    EXPECT_FALSE(UIManager::IsBlockingInput());
}

TEST_F(LadderTest, RequestsCarryTheirRevisionAndLogFlag) {
    Configurations::Revision = 14;
    EXPECT_EQ(MakeRequest(API::GetGang).Revision, 14);
    EXPECT_FALSE(MakeRequest(API::GetGang).bLogEvent);
    EXPECT_TRUE(MakeRequest(API::StealResult).bLogEvent);
    // Some functions carry no revision even when one is set.
    EXPECT_FALSE(MakeRequest(API::InitializeCharacter).Revision);

    Configurations::bDebugRequests = true;
    // Debugging drops the revision and turns on the log flag for a function that normally has it
    // off.
    EXPECT_FALSE(MakeRequest(API::GetGang).Revision);
    EXPECT_TRUE(MakeRequest(API::GetGang).bLogEvent);
    Play("reply Steal 0");
    LADDER.Send({}, {});
    Dismiss(StealExeErrorParams);
    // The same reply sends a report in the test of the rungs, but not while debugging.
    EXPECT_THAT(NewReports(), IsEmpty());
    // The flag is global, so it must not stay on for later tests.
    Configurations::bDebugRequests = false;
}

TEST_F(LadderTest, APendingReplyIsLookedForOnceASecond) {
    // Wait(3) first looks after 3 seconds and then once a second. An answer after 0.4 is therefore
    // seen at 3, and one after 4.2 is missed at 4 and seen at 5. A failed call ends the wait at
    // once.
    for (const auto& [step, seconds] :
         {std::pair{"slow server 0.4", 3.0}, {"slow server 4.2", 5.0}, {"slow server 0\n fail GetBanMeter", 0.0}}) {
        Play(step);
        const double start = Time::Elapsed();
        const PendingReply pending(API::GetBanMeter, {});
        const RoutineHandle wait = Account().StartRoutine(pending.Wait(3));
        Session.Until("the wait to end", [&] { return !wait.IsRunning(); });
        EXPECT_NEAR(Time::Elapsed() - start, seconds, 0.1) << step;
    }
}

// Collects each method the player chooses, in order, so that a test can also prove that a tap
// chose nothing.
class PaymentTest : public AccountTest {
protected:
    void Offer(const PaymentOffer& offer) {
        OfferPurchase(offer, [this](const Purchase& purchase) { Chosen.push_back(purchase.Method); });
        Session.Wait(0.1);
    }

    // Where the buttons are, since a script will not tap one that is disabled.
    void TapMoney() { Play("tap 700 600"); }
    void TapCoins() { Play("tap 1220 600"); }

    std::vector<EPaymentMethod> Chosen;
};

TEST_F(PaymentTest, OnlyWhatThePlayerCanAffordIsChosen) {
    const int64_t money = Account().GetTotalMoney();
    // One unit too much of both, so neither button reacts and no popup explains it.
    Offer({"repair", {money + 1, Account().Coins + 1}});
    Play("expect text \"Repair\"");
    TapMoney();
    TapCoins();
    Play("wait 1\n expect no OK");
    Offer({"Pip", {money + 1, Account().Coins}});
    Play("expect text \"Pip\"");
    // With enough coins but too little money, the money button still takes a tap and answers with
    // a popup instead of a purchase.
    Play("tap PayMoney");
    Dismiss(EnoughCoins);
    Offer({.Prices = {1, 1}, .bCoinsOnly = true});
    TapMoney();
    EXPECT_THAT(Chosen, IsEmpty());

    // A price equal to the whole balance is still affordable.
    Offer({.Prices = {money, 1}});
    TapMoney();
    // Choosing a method does not close the offer, so the second button can be tapped and the offer
    // has to be closed by hand.
    Play("tap PayCoins\n tap ClosePayment\n wait 1");
    EXPECT_THAT(Chosen, ElementsAre(EPaymentMethod::Money, EPaymentMethod::Coins));
    EXPECT_FALSE(UIManager::IsBlockingInput());
}

TEST_F(PaymentTest, MoneyIsLockedUntilItsTime) {
    Offer({.Prices = {1000, 1}, .MoneyTime = Session.Now() + 90s});
    // The 90 seconds left are shown in place of the price until they have passed.
    Play(R"(expect text "00:01:30")");
    TapMoney();
    EXPECT_THAT(Chosen, IsEmpty());
    Play("skip 90\n wait 0.1\n expect text \"$1,000\"\n tap PayMoney");
    EXPECT_THAT(Chosen, ElementsAre(EPaymentMethod::Money));
}

TEST_F(PaymentTest, APurchaseIsBookedAsTheServerBookedIt) {
    // Leaves 5 after the money round. The second round pays 3 coins and does not touch the money.
    const Prices_Json prices{Account().GetTotalMoney() - 5, 3};
    for (const auto& [button, method] :
         {std::pair{"tap PayMoney", EPaymentMethod::Money}, {"tap PayCoins", EPaymentMethod::Coins}}) {
        Play("reply Steal 5");
        // The scripted reply books nothing on the server, so the same payment is entered there by
        // hand. Without it the two sides would differ once purchase.Pay has run.
        Edit([&](server::Call& call) { call.Player.Pay(prices, method); });
        Buy(LADDER, {.Prices = prices}, {}, [](const Reply&, const Purchase& purchase) {
            purchase.Pay();
            ShowOutcome(BuyWeaponSuccess);
            // The ladder has no entry for 5, so returning true is what keeps it from being treated
            // as an unknown number.
            return true;
        });
        Play(button);
        Dismiss(BuyWeaponSuccess);
        EXPECT_FALSE(UIManager::Instance->PaymentMethods->bIsOpen);
    }
    EXPECT_EQ(Account().GetTotalMoney(), 5);
}

TEST_F(PaymentTest, BooksThatDifferFailThePlayThrough) {
    Account().UpdateCoins(1);
    EXPECT_THROW(Session.Finish(), std::runtime_error);
    // Each difference is taken back after its check, so the books agree again.
    Account().UpdateCoins(-1);
    Account().NewLootBox(Catalog::GREEN_CONTAINER_ID, "box", 1);
    EXPECT_THROW(Session.Finish(), std::runtime_error);
    Account().RemoveLootBox("box");
}

class AdTest : public AccountTest {
protected:
    // Answers a load only when it is told to.
    struct SlowAds : AdService {
        void Initialize(engine::Action onCompleted) override { onCompleted(); }
        void Load(std::string_view, engine::Action onLoaded, OnError onFailed) override {
            Loads.push_back({onLoaded, onFailed});
        }
        // Pays out at once with a default reward, which the tests see as "reward " without a type.
        void Show(std::string_view, ShowEvents events) override { events.OnRewardEarned({}); }

        std::vector<std::pair<engine::Action, OnError>> Loads;
    };

    AdTest() { Account().bAreAdsOn = true; }

    void ShowAd() {
        const auto onReward = [this](const AdReward& reward) {
            Outcomes.push_back("reward " + reward.Type);
            // The loading screen is left for the receiver of the reward to hide; otherwise the
            // input would stay blocked.
            UIManager::HideLoading();
        };
        AdManager::Singleton->ShowAd(ERewardedAdType::Jail, onReward, [this] { Outcomes.push_back("nothing"); });
    }

    std::vector<std::string> Outcomes;
};

TEST_F(AdTest, TheHouseAdRewardsOnlyThoseWhoSitItOut) {
    ShowAd();
    Play("wait 9\n tap CloseAd\n wait 2");
    EXPECT_FALSE(UIManager::IsBlockingInput());
    ShowAd();
    Play("wait 10.5\n expect no AdCard");
    Account().bAreAdsOn = false;
    ShowAd();
    // Closing after 9 seconds earns nothing and sitting through 10.5 earns the reward. With ads
    // switched off the reward comes without an ad and without a type.
    EXPECT_THAT(Outcomes, ElementsAre("nothing", "reward Jail", "reward "));
}

TEST_F(AdTest, APlaceFetchesItsAdOnce) {
    auto service = std::make_unique<SlowAds>();
    // Moving the unique_ptr leaves the service where it is, so this reference stays good while the
    // manager owns it.
    const auto& loads = service->Loads;
    AdManager::Singleton->Initialize(std::move(service));
    Play("goto Port\n goto Museum\n goto Port");
    // The load is never answered, so the second visit to the port finds it still pending and must
    // not start another.
    EXPECT_THAT(loads, SizeIs(1));
}

TEST_F(AdTest, ARequestSharesThePreloadAndHearsOfItsFailure) {
    auto service = std::make_unique<SlowAds>();
    auto& loads = service->Loads;
    AdManager::Singleton->Initialize(std::move(service));

    AdManager::Singleton->LoadRewardedAd(ERewardedAdType::Jail);
    ShowAd();
    // The request joins the load that is already under way.
    ASSERT_THAT(loads, SizeIs(1));
    Session.Calls().ExcuseReport();
    loads[0].second("no fill");
    Dismiss(RewardedAdShowFail);
    EXPECT_THAT(NewReports(), ElementsAre(R"(Ad Jail {"Error":"no fill"})"));

    ShowAd();
    // The failed load is not kept: the next request starts a second one, and its success shows the
    // ad.
    loads.at(1).first();
    Play("wait 0.1");
    EXPECT_THAT(Outcomes, ElementsAre("nothing", "reward "));
}

}  // namespace
}  // namespace game
