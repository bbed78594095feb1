#include "engine/audio/AudioListener.h"
#include "engine/input/Input.h"
#include "engine/ui/RectTransform.h"
#include "game/account/items/Items.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/DriveTest.h"
#include "game/driving/Road.h"
#include "game/driving/ai/AITrafficCarController.h"
#include "game/driving/police/PoliceDispatch.h"
#include "game/driving/run/DriveFinishLine.h"
#include "game/driving/run/DriveTraffic.h"
#include "game/driving/ui/DriveBanner.h"
#include "game/driving/ui/DriveGameplayUI.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "server/steps/Penalties.h"

namespace game {
namespace {

constexpr std::string_view COUPE = "00_004";
// It touches nothing.
constexpr int GHOST_LAYER = 18;

std::vector<AICopCarController*> CopsOnTheRoad(const DriveGameplay& run) {
    auto cops = run.Police->Owner().FindAllInChildren<AICopCarController>();
    std::erase_if(cops, [](const auto* cop) { return !cop->IsInUse(); });
    return cops;
}

// Strip after strip, until it gives out.
void Wreck(playtest::Session& session, const DriveGameplay& run) {
    session.Until("the wreck", [&] {
        run.Player().HitSpike(0);
        return run.HasEnded();
    });
}

TEST_F(DriveTest, FastestCarReachesItsTopSpeed) {
    StartRace("off", "00_027");
    Run().Player().Owner().SetLayer(GHOST_LAYER);
    Play("key Up 10");
    EXPECT_NEAR(Run().Player().GetCurrentSpeedKPH(), Newest().Definition->TopSpeed, 3);
    EXPECT_EQ(Run().Player().GetCurrentGear(), 7);
    Play("tap WayOut\n tap Quit");
    AwaitCards();
}

TEST_F(DriveTest, TwoFingersDriveAndTiltTakesOverTheSteering) {
    Play("start veteran");
    Input::Get().SetHasAccelerometer(true);
    StartTheft("off");
    Play("press finger 0 Throttle\n wait 2\n press finger 1 SteerLeft\n wait 0.3");
    EXPECT_GT(Run().Player().GetCurrentSpeedKPH(), 20);
    EXPECT_LT(Run().Player().Forward().y, -0.05f);
    Play("release finger 1\n release finger 0\n key Down 5");
    EXPECT_TRUE(IsTextShown("R"));
    EXPECT_TRUE(Run().Player().IsReversing());
    Play("tap WayOut\n tap Quit\n include tests/playthroughs/steps/take-the-card.play\n skip 3600");

    Play("cops off\n goto CarDealership\n tap Theft\n tap Continue\n tap Tilt\n drive 0\n tilt 0.3 0 -1\n key Up 1.2");
    EXPECT_GT(Run().Player().Forward().y, 0.05f);
    EXPECT_FALSE(IsShown("SteerLeft"));
}

TEST_F(DriveTest, APlayerWhoKeepsTheirTiltFromTheGameSteersByButtons) {
    Play("start veteran\n cops off\n goto CarDealership");
    Input::Get().SetHasAccelerometer(true);
    Input::Get().SetAccelerometerLocked(true);
    Play("tap Theft\n tap Continue\n tap Tilt\n wait 1");
    EXPECT_TRUE(Input::Get().WantsAccelerometer());
    Input::Get().SetHasAccelerometer(false);
    Input::Get().SetAccelerometerLocked(false);
    Play("wait 0.1\n expect text \"This device has no tilt sensor.\"\n tap Buttons\n drive 0");
    EXPECT_TRUE(IsShown("SteerLeft"));
}

TEST_F(DriveTest, AWreckStaysOnlyWhileItCanBeSeen) {
    Play("start veteran");
    StartTheft("off");
    const auto wrecks = [] {
        const auto traffic = Run().Traffic->Owner().FindAllInChildren<AITrafficCarController>();
        return std::ranges::count_if(traffic, [](const auto* car) { return car->IsInUse() && car->HasCrashed(); });
    };
    MovePlayer({Run().Player().Position().x, Road::LANE_LOCATIONS_Y[4]}, 100);
    Session.Until("a crash", [&] { return wrecks() > 0; });
    Play("wait 1");
    EXPECT_GT(wrecks(), 0);
    MovePlayer({Run().Player().Position().x - 100, Road::LANE_LOCATIONS_Y[1]}, 0);
    Play("wait 1");
    EXPECT_EQ(wrecks(), 0);
}

TEST_F(DriveTest, AbandoningInSlowMotionRestoresTimeAndSound) {
    StartRace("off", COUPE);
    Play("key Space");
    EXPECT_EQ(Time::Scale(), 1) << "it has no charge yet";
    Play("drive 10\n key Space\n wait 0.1");
    EXPECT_EQ(Time::Scale(), 0.25f);
    EXPECT_EQ(AudioListener::Volume(), 0.5f);

    Play("tap WayOut\n tap Quit");
    AwaitCards();
    EXPECT_EQ(Time::Scale(), 1);
    EXPECT_EQ(Time::FixedStep(), Time::DEFAULT_FIXED_STEP);
    EXPECT_EQ(AudioListener::Volume(), 1);
}

// A second result would be refused, and the refusal reported.
TEST_F(DriveTest, WreckInAPursuitEndsTheRunOnceAndLeavesNoArmorAndNoCar) {
    StartRace("on", COUPE);
    SendFirstCop();
    Play("drive pursuit");
    Wreck(Session, Run());
    Run().Abandon();
    Play("at JailCell");
    AwaitCards();

    EXPECT_EQ(Newest().CurrentArmor, 0);
    EXPECT_TRUE(Newest().bIsImpounded);
    EXPECT_FALSE(Account().CurrentVehicle);
    EXPECT_EQ(OnServer().Inventory.back().CustomData.at("CurrentArmor"), "0");
}

TEST_F(DriveTest, CrossingFirstIsAWinThatNeitherHidesAPursuedPlayerNorIsLostByQuitting) {
    StartRace("on", COUPE);
    const int64_t before = Account().GetTotalMoney();
    Run().Chase.StartPursuit();
    MovePlayer({Run().FinishLine->Owner().Position().x + 5, Road::LANE_LOCATIONS_Y.back()}, 100);
    Play("skip 100\n until text \"You win\" 1\n wait 0.5");
    ASSERT_FALSE(Run().HasEnded());
    const Object& verdict = *Run().GameplayUI->Banner->Owner().FindChild("Verdict");
    const Rect hidden = verdict.LocalToWorld().Bounds(verdict.Find<RectTransform>()->Box());
    EXPECT_FALSE(hidden.Contains(SceneCamera().GetCamera().WorldToScreen(Run().Player().Owner().Position())));
    Play("tap WayOut\n tap Quit");
    AwaitCards();
    EXPECT_GT(Account().GetTotalMoney(), before);
}

TEST_F(DriveTest, BarriersHoldARivalWhoIsARoadAhead) {
    StartRace("off", "00_027");
    VehiclePhysics& rival = VehiclePhysics::Of(*Run().Opponent);
    rival.CarBody->Place({Run().FinishLine->Owner().Position().x + 200, Road::LANE_LOCATIONS_Y[0]}, -60);
    rival.InstantSpeed(100);
    Play("wait 0.5");
    EXPECT_LT(rival.Position().y, Road::LANE_LOCATIONS_Y[0] + Road::LANE_WIDTH);
    Play("tap WayOut\n tap Quit");
    AwaitCards();
}

TEST_F(DriveTest, FastMotorcycleThatLeansOnTheKerbTurnsAwayFromIt) {
    Play("start veteran\n dice low\n cops off\n goto MotorcycleDealership");
    Play("tap Theft\n tap Continue\n tap Buttons\n drive 0");
    VehiclePhysics& player = Run().Player();
    MovePlayer({player.Position().x, Road::LANE_LOCATIONS_Y[0]}, 130);
    Play("key Right 0.5\n wait 0.5");
    const float kerb = player.Position().y;
    Play("key Left 0.5");
    EXPECT_LT(player.Position().y, kerb - Road::LANE_WIDTH / 2);
    Play("tap WayOut\n tap Quit");
    AwaitCards();
}

TEST_F(DriveTest, PlayerWhoIsStuckIsTalkedOutOfIt) {
    Play("start veteran");
    StartTheft("off");
    // Nose to the barrier.
    Run().Player().CarBody->Place({0, Road::LANE_LOCATIONS_Y[0] - 1}, -90);
    Play("until text \"Hold to drive\" 2\n press Throttle\n until text \"Hold Reverse\" 4\n release");
    EXPECT_TRUE(IsTextShown("Reverse"));
    Play("press Brake\n until text \"steer around\" 4\n release");
    MovePlayer({0, Road::LANE_LOCATIONS_Y[1]}, 50);
    Play("until no text \"steer around\" 1");

    Run().Player().CarBody->Place({0, Road::LANE_LOCATIONS_Y[4]}, Road::OPPOSITE_LANE_ROTATION);
    Play("until text \"Wrong way\" 1\n tap WayOut\n tap Quit");
    AwaitCards();
}

TEST_F(DriveTest, ArrestWithALocationOfferTakesTheCarToo) {
    StartRace("off", COUPE);
    Play(
        R"(reply StreetRaceResult '{"Result": 3, "Experience": -1, "DrivingSkill": 1, "CardDrop": {"Type": 0, "Reward": 1}, )"
        R"("JailTime": 60000, "BailMoney": 1, "BailCoins": 1, "ImpoundTime": 60000, "Fee": 1, "FeeCoins": 1, )"
        R"("MessageID": "m", "MessageSender": 0, "MessageName": "Vic", "MessageBounty": 9}')");
    Play("tap WayOut\n tap Quit\n at JailCell");
    EXPECT_FALSE(Account().CurrentVehicle);
    EXPECT_FALSE(GameManager::Instance->CurrentVehicle);
    EXPECT_EQ(Account().ComputerInbox.Messages.back().Name, "Vic");
}

TEST_F(DriveTest, FirstCopLeftAloneIsTakenOffTheRoad) {
    StartRace("on", COUPE);
    SendFirstCop();
    ASSERT_FALSE(CopsOnTheRoad(Run()).empty());
    Play("wait 20");
    EXPECT_TRUE(CopsOnTheRoad(Run()).empty());
    Play("tap WayOut\n tap Quit");
    AwaitCards();
}

TEST_F(DriveTest, PoliceBackUpToAPlayerWhoStopsBehindThem) {
    StartRace("on", COUPE);
    SendFirstCop();
    // Or it might be in their way.
    Run().Traffic->Owner().SetActive(false);
    Play("drive pursuit");
    MovePlayer(Run().Player().Position() + Vec2{40, 0}, 0);
    Session.RunUntil(40, [] { return Run().HasEnded(); });
    EXPECT_EQ(Run().Chase.Phase, EPursuitPhase::Busted);
    Play("at JailCell");
}

TEST_F(DriveTest, ARoadblockStandsUntilItIsLeftBehindWhateverTheWantedLevel) {
    StartRace("on", COUPE, 4);
    Run().Player().bIsInvincible = true;
    PoliceDispatch& police = *Run().Police;
    const auto isReady = [&] { return police.Block && police.Block->IsInitialized(); };
    Session.Until("the roadblock's cars", isReady);
    const Ref block = police.Block;
    block->Setup(Run().Ahead(40));
    Run().Chase.StartPursuit();
    ++Run().Chase.CurrentConditionLevel;
    police.NextConditionLevel();
    Play("wait 0.1");
    EXPECT_EQ(police.Block, block) << "its arrows would be gone";
    EXPECT_TRUE(block->IsInUse());

    MovePlayer({block->Owner().Position().x - 1000, Road::CENTER_Y}, 170);
    Session.Until("the next level's roadblock", [&] { return !block && isReady(); });
    Play("tap WayOut\n tap Quit");
}

TEST_F(DriveTest, RoadblockLeavesTwoGapsAndOnlyOneIsSpiked) {
    StartRace("on", COUPE, 4);
    Run().Player().bIsInvincible = true;
    Session.Until("the roadblock's cars", [] { return Run().Police->Block && Run().Police->Block->IsInitialized(); });
    Roadblock& block = *Run().Police->Block;
    for (int layout = 0; layout < 12; ++layout) {
        block.Setup(-100);
        std::set<float> open;
        for (const float y : Road::LANE_LOCATIONS_Y) {
            if (!Physics::OverlapBox(Rect::Around({-100, y}, {6, 1.2f}), DriveLayers::VEHICLES)) open.insert(y);
        }
        ASSERT_EQ(block.GetRoadblockSpaceLocations().size(), 1u);
        ASSERT_EQ(open.size(), 2u);
        const float gap = block.GetRoadblockSpaceLocations()[0].y;
        EXPECT_NEAR(gap + block.GetSpikeStripLocation()->y, *open.begin() + *open.rbegin(), 0.01f);
        block.Remove();
    }

    block.Setup(-100);
    VehiclePhysics& player = Run().Player();
    player.bIsInvincible = false;
    MovePlayer({-96, block.GetSpikeStripLocation()->y}, 170);
    Play("wait 0.1");
    EXPECT_EQ(player.GetDamage(), 200);
    Play("tap WayOut\n tap Quit");
    AwaitCards();
}

TEST_F(DriveTest, NoRivalDrivesACarThatOnlyTheServerKnows) {
    Play(fmt::format("start veteran\n vehicle {}\n goto StreetRace", COUPE));
    Vehicle newcomer = AllItems().AllVehicles.At(COUPE);
    newcomer.ID = "next year's model";
    AllItems().AllVehicles.Add(newcomer);
    AllItems().AllVehicles_SortedByRaceTier.fill({newcomer.ID});
    Play("tap Race\n until RaceUI/Start 5");
}

TEST_F(DriveTest, PenaltyClosesTheRaceScreen) {
    OpenRaceScreen(COUPE);
    Session.Server().Edit(Session.PlayerID(), [](server::Call& call) {
        SendToJail(call.Player, call.Now, {600, {1, 1}});
    });
    Play("tap RaceUI/Start\n until no RaceUI\n at JailCell");
}

TEST_F(DriveTest, LostResultCostsTheBetOnBothSides) {
    StartRace("off", COUPE);
    const int64_t before = Account().GetTotalMoney();
    Play("fail StreetRaceResult timeout\n tap WayOut\n tap Quit\n until OK\n wait 1\n tap OK");
    EXPECT_LT(Account().GetTotalMoney(), before);
    EXPECT_FALSE(GameManager::Instance->CurrentGameplay);
}

TEST_F(DriveTest, NothingIsWreckedInTheFirstTutorialAndTheServerKnowsIt) {
    Play("start rookie\n set Tutorial1 '{\"Step\": 2}'\n restart\n goto CarDealership\n cops on");
    Play("tap Theft\n tap Continue\n tap Buttons\n drive 0");
    EXPECT_FALSE(Run().Police);
    RigidBody& wall = *Run().Owner().FindChild("Colliders")->Find<RigidBody>();
    Run().Player().OnCollisionEnter({wall, {100, 0}, {}, 1e7f});
    EXPECT_EQ(Run().Player().GetArmor(), 1);

    Run().FinishLine->Owner().SetPosition({-50, Road::CENTER_Y});
    Play("skip 100\n drive");
    AwaitCards();
    EXPECT_EQ(OnServer().Inventory.back().CustomData, Newest().CustomData());
    EXPECT_EQ(Account().Tutorial1.Step, 3);
}

}  // namespace
}  // namespace game
