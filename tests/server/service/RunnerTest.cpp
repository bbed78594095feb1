#include <gmock/gmock.h>

#include <fstream>
#include <regex>

#include "local/ScratchFolder.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Inventory.h"
#include "server/steps/Offers.h"
#include "server/steps/Penalties.h"
#include "server/steps/Rewards.h"
#include "server/steps/Scores.h"
#include "server/title/ContentFolder.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;
using Runner = FunctionTest;

constexpr int DONE = 2;
constexpr int REFUSED = 3;

// Changes two players, a gang, an account and a leaderboard, and then ends as it is told to.
const Function TOUCH_EVERYTHING{"TouchEverything", [](Call& call) -> Reply {
                                    Player* other = call.World.FindPlayerNamed(call.Arguments.Text("Other"));
                                    RefuseIf(!other, REFUSED);
                                    call.Player.AddMoney(-10);
                                    other->AddMoney(10);
                                    call.World.FoundGang("Ferns")->Rep = 5;
                                    call.Account.Language = "tr";
                                    AddScore(call, call.Player, UserStatistics::KDScore, 1);
                                    const std::string ending = call.Arguments.Text("Ending");
                                    if (ending == "throw") throw std::runtime_error{"as asked"};
                                    RefuseIf(ending == "refuse", REFUSED);
                                    return DONE;
                                }};

const Function ROB{"Rob", [](Call& call) -> Reply {
                       RefuseWithPenalty(call);
                       StartCooldownOrRefuse(call, call.Player.GasStation.Time, 2min);
                       return DONE;
                   }};

TEST_F(Runner, ACallIsStoredWholeOrNotAtAll) {
    const Session bob = AddPlayer("Bob");
    const std::int64_t start = Me().GetTotalMoney();
    const auto expectStored = [&](bool bStored) {
        EXPECT_EQ(Me().GetTotalMoney(), start - 10 * bStored);
        EXPECT_EQ(Server.Read(bob.PlayerID).GetTotalMoney(), start + 10 * bStored);
        Edit([&](Call& call) {
            const Gang* gang = call.World.FindGang("FERNS");
            EXPECT_EQ(gang ? gang->Rep : -1, bStored ? 5 : -1);
            EXPECT_EQ(gang, call.World.FindGang("ferns"));
            EXPECT_EQ(call.Account.Language == "tr", bStored);
            EXPECT_EQ(ScoreOf(call, call.Player, UserStatistics::KDScore), bStored);
        });
    };
    EXPECT_EQ(Invoke("TouchEverything", {{"Other", "Bob"}, {"Ending", "refuse"}}), REFUSED);
    EXPECT_EQ(Invoke("TouchEverything", {{"Other", "Bob"}}), MISSING_ARGUMENT);
    EXPECT_THROW(Invoke("TouchEverything", {{"Other", "Bob"}, {"Ending", "throw"}}), DataError);
    expectStored(false);
    EXPECT_EQ(Invoke("TouchEverything", {{"Other", "Bob"}, {"Ending", "return"}}), DONE);
    expectStored(true);
}

TEST_F(Runner, APlayerReachedTwiceIsOneRecord) {
    const std::int64_t start = Me().GetTotalMoney();
    Invoke("TouchEverything", {{"Other", "aLiCe"}, {"Ending", "return"}});
    EXPECT_EQ(Me().GetTotalMoney(), start);
}

TEST_F(Runner, CooldownsAndPenaltiesAnswerWithTheTimeLeft) {
    EXPECT_EQ(Invoke("Rob"), DONE);
    Server.Skip(30s);
    EXPECT_EQ(TextOf(Refused("Rob")), R"({"Time":90000})");

    Edit([](Call& call) { SendToJail(call.Player, call.Now, {.Seconds = 100, .Bail = {400, 3}}); });
    Server.Skip(40s);
    EXPECT_EQ(TextOf(Refused("Rob")), R"({"Penalty":0,"Time":60000,"BailMoney":400,"BailCoins":3,"Escape":0})");
    Server.Skip(60s);
    EXPECT_EQ(Invoke("Rob"), DONE);

    Edit([](Call& call) { SendToHospital(call.Player, call.Now, 1min, EHospitalReason::Fail); });
    Server.Skip(20s);
    EXPECT_THAT(TextOf(Refused("Rob")), testing::StartsWith(R"({"Penalty":1,"Time":40000,"Reason":2,"HP":100,)"));
}

TEST_F(Runner, ACardGivesWhatItShows) {
    Server.Tuning().Override("XPBonus", 50);
    std::set<ERewardType> seen;
    for (int i = 0; i < 100; ++i) {
        const Player before = Me();
        Json reply;
        Edit([&](Call& call) { reply = Settle(call, EOutcome::Won, 10).Value; });
        const auto card = Require<CardDrop>(reply, "CardDrop");
        const auto share = [&](ERewardType type) { return card.Type == type ? card.Reward : 0; };
        const Player after = Me();
        EXPECT_EQ(reply.at("Experience"), after.Experience);
        EXPECT_EQ(after.Experience - before.Experience, 15 + share(ERewardType::XP));
        EXPECT_EQ(after.GetTotalMoney() - before.GetTotalMoney(), share(ERewardType::Cash));
        EXPECT_EQ(after.Coins - before.Coins, share(ERewardType::Coins));
        seen.insert(card.Type);
    }
    EXPECT_EQ(seen.size(), 3u);
}

TEST_F(Runner, OffersNeedSomebodyToNameAndAPlaceInTheInbox) {
    MakeVeteran();
    Server.LoadDice(EDice::Low);
    Edit([](Call& call) { EXPECT_FALSE(MaybeOfferPlayerLocation(call)); });
    Server.MakeVeteran(AddPlayer("Bob").PlayerID);
    Edit([](Call& call) {
        EXPECT_EQ(MaybeOfferPlayerLocation(call).value().Value.at("MessageName"), "Bob");
        for (int i = 0; i < 20; ++i) MaybeOfferHitmanJob(call);
    });
    EXPECT_EQ(Me().Inbox.Messages.size(), 5u);
}

TEST_F(Runner, ANewcomerIsOfferedAHitmanJobOnlyWhenTheDaysJobsAskForOne) {
    Server.LoadDice(EDice::Low);
    int offers = 0;
    for (int day = 0; day < 20; ++day, Server.Skip(24h)) {
        const auto jobs = Title().DailyJobsProperties.Jobs;
        const bool bAsksForOne = std::ranges::count(jobs, EDailyJobType::HitmanJob, &DailyJob_Json::Type) > 0;
        Edit([&](Call& call) {
            EXPECT_FALSE(MaybeOfferHitmanJob(call)) << "in the tutorial";
            call.Player.Tutorial1.bIsCompleted = true;
            EXPECT_EQ(MaybeOfferHitmanJob(call).has_value(), bAsksForOne);
            call.Player.Tutorial1 = {};
            call.Player.Inbox = {};
        });
        offers += bAsksForOne;
    }
    EXPECT_TRUE(offers > 0 && offers < 20);
}

TEST_F(Runner, ItemsPairStackAndLeaveTheirSlots) {
    MakeVeteran();
    Edit([](Call& call) {
        const auto pairable = std::ranges::find_if(call.Items.AllWeapons, [&](const Weapon& weapon) {
            return weapon.bCanDualWield && !FindOwnedItem<WeaponInstance>(call, weapon.ID);
        });
        ASSERT_NE(pairable, call.Items.AllWeapons.end());
        const std::string first = Grant(call, *pairable).InstanceID;
        EXPECT_EQ(Grant(call, *pairable).InstanceID, first);
        EXPECT_EQ(ArmoryCount(call.Player), 3);
        EXPECT_FALSE(FindOwned<VehicleInstance>(call, first));

        const LootBox& green = call.Items.AllLootBoxes.At(Catalog::GREEN_CONTAINER_ID);
        Grant(call, green, 2);
        LootBoxInstance stack = Grant(call, green, 3);
        EXPECT_EQ(stack.NumofInstances, 5);
        stack.AddInstance(-5);
        Put(call.Player, stack);
        EXPECT_FALSE(FindOwnedItem<LootBoxInstance>(call, green.ID));

        Discard(call.Player, *call.Player.CurrentVehicle);
    });
    EXPECT_FALSE(Me().CurrentVehicle);
    EXPECT_EQ(GarageCount(Me()), 0);
}

TEST(Fields, TakeOnlyWhatIsAskedFor) {
    const auto read = [](const Json& value) -> std::optional<std::int64_t> {
        const boost::json::object object{{"A", value}};
        try {
            return Fields{object}.Long("A");
        } catch (const BadField&) {
            return std::nullopt;
        }
    };
    EXPECT_EQ(read(MAX_MONEY), MAX_MONEY);
    EXPECT_EQ(read("12"), 12);
    for (const Json& bad : boost::json::array{-1, MAX_MONEY + 1, 1e300, 0.5, "12x", "", true, nullptr}) {
        EXPECT_EQ(read(bad), std::nullopt) << TextOf(bad);
    }
    const boost::json::object object{{"A", "nan"}};
    EXPECT_THROW(Fields{object}.Number("A"), BadField);
}

TEST(Content, FaultsInTheTuningStopTheStartAndAreNamed) {
    const std::tuple<const char*, const char*, const char*, const char*> cases[]{
        {"account/title.json", R"("XPBonus")", R"("XpBonus")", "XPBonus is missing"},
        {"account/title.json", R"(\[0, )", "[0, 1, ", "ExperienceLimits must have 21"},
        {"account/start.json", R"("SafeCapacity": \d+)", R"("SafeCapacity": 65536)", "start.json: SafeCapacity"},
        {"account/start.json", R"("Coins")", R"("Coin")", "the key Coin is not known"},
        {"account/start.json", R"("Money":)", R"("Money")", "start.json: line 2"},
        {"account/cards.json", R"("Min": \d+)", R"("Min": 999999)", "a Min lies above its Max"},
        {"crime/title.json", R"("MinTake")", R"("MinTak")", "CrimesGameplay: the key MinTak"},
        {"crime/title.json", R"("MaxTake": \d+)", R"("MaxTake": 0)", "its MaxTake no less"},
        {"crime/title.json", R"("Minutes")", R"("Hours")", "its countdown cannot show it"},
        {"combat/fight.json", R"("RatePerShot": \d+)", R"("RatePerShot": 0)", "RatePerShot"},
        {"trading/title.json", R"("Price": \d+)", R"("Price": 5)", "the same price"},
    };
    for (const auto& [name, from, to, message] : cases) {
        const ScratchFolder folder;
        copy(DefaultContentFolder(), folder.Path(), std::filesystem::copy_options::recursive);
        std::ifstream original{DefaultContentFolder() / name};
        const std::string text{std::istreambuf_iterator{original}, {}};
        std::ofstream{folder.Path() / name} << std::regex_replace(text, std::regex{from}, to);
        EXPECT_THAT([&] { Content{folder.Path()}; }, testing::ThrowsMessage<ContentError>(testing::HasSubstr(message)));
    }
}

}  // namespace
}  // namespace server
