#include <gtest/gtest.h>

#include "engine/input/Input.h"
#include "game/account/AccountManager.h"
#include "game/frame/world/CameraController.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/Tutorial.h"
#include "game/stage/ui/UIManager.h"
#include "playtest/driver/Wire.h"
#include "strings/Localization.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

struct StageTest : GameTest {
    void SetUp() override { Play("start rookie"); }
};

TEST_F(StageTest, TheHudComesBackWhenItsLastHolderHasGone) {
    std::optional<HudHold> first{{EHud::MenuBar}};
    HudHold second = *first;
    first.reset();
    Play("wait 0.1\n expect no MenuButton");
    second = {};
    Play("wait 0.1\n expect MenuButton");
}

TEST_F(StageTest, APinchMayBeginWithBothFingersInOneFrame) {
    Play("tap Exit\n wait 1");
    const CameraController& camera = *GameManager::Instance->CamController;
    const float before = camera.GetCameraSize();
    for (const int finger : {0, 1}) Input::Get().PressFinger(finger, {500.f + 100 * finger, 300});
    Session.RunFrames(2);
    Input::Get().MoveFinger(1, {800, 300});
    Session.RunFrames(2);
    EXPECT_LT(camera.GetCameraSize(), before);
}

TEST_F(StageTest, AMiniGameThatCannotBeHadEndsAtHomeWithAPopup) {
    Play("goto GasStation");
    Session.Calls().ExcuseReport();
    GameManager::Instance->StartGameplay<GameplayBase>("NoSuchGame", [](GameplayBase&) { ADD_FAILURE(); });
    Play("at Safehouse\n until text \"didn't load\"\n tap OK\n wait 1\n expect MenuButton");
}

TEST_F(StageTest, AScreenThatComesAfterItsMiniGameHasEndedDoesNotStay) {
    Play("goto GasStation\n slow assets 0.5\n tap Rob");
    Session.Until("the robbery", [] { return bool(GameManager::Instance->CurrentGameplay); });
    GameManager::Instance->SendResultFail(UIManager::HideLoading);
    Play("slow assets 0\n at Safehouse\n wait 1");
    EXPECT_FALSE(UIManager::IsBlockingInput());
}

TEST_F(StageTest, AChangeOfPlaceClosesThePaymentDialog) {
    UIManager::ShowPayment(1, 1, false, {}, {});
    Play("goto GasStation\n wait 1");
    EXPECT_FALSE(UIManager::IsBlockingInput());
}

TEST_F(StageTest, ATripEndsOnlyOnceTheNewPlaceIsIn) {
    Play("slow assets 5");
    std::string arrivedAt;
    UIManager::ShowTravelEffect([&] { arrivedAt = GameManager::Instance->CurrentPlace->PlaceName; });
    GameManager::Instance->ChangePlace("GasStation");
    Session.Until("the trip's end", [&] { return !arrivedAt.empty(); });
    EXPECT_EQ(arrivedAt, "GasStation");
}

TEST_F(StageTest, APlaceThatCannotBeHadOffersAReload) {
    GameManager::Instance->ChangePlace("Atlantis");
    EXPECT_THROW(Play("wait 2"), std::exception) << "it is reported";
    Play("tap OK\n wait 1\n at Safehouse");
}

TEST_F(StageTest, ATutorialAdvancesOnceForEachTouchAndIsRemembered) {
    Account().Tutorial3 = 0;
    Play("set Tutorial3 0");
    UIManager::ShowTutorial(ETutorialType::Computer);
    Play("wait 0.1\n press 900 400\n wait 1\n release");
    EXPECT_TRUE(UIManager::IsShowingTutorial());
    UIManager::SpawnPopup(TextKeys::FreeText, {}, {"News"});
    Play("tap OK\n wait 0.5");
    EXPECT_TRUE(UIManager::IsShowingTutorial()) << "the tap was the popup's";
    Play("tap 900 400\n wait 0.5");
    EXPECT_FALSE(UIManager::IsShowingTutorial());
    UIManager::ShowTutorial(ETutorialType::JailCell);
    Play("wait 0.1\n key Escape\n wait 0.5");
    EXPECT_FALSE(UIManager::IsShowingTutorial());

    Play("restart\n at Safehouse");
    EXPECT_TRUE(Tutorial::HasSeen(ETutorialType::Computer));
    EXPECT_TRUE(Tutorial::HasSeen(ETutorialType::JailCell));
    EXPECT_FALSE(Tutorial::HasSeen(ETutorialType::VIVUV));
}

}  // namespace
}  // namespace game
