#include <gmock/gmock.h>

#include "engine/audio/AudioSource.h"
#include "engine/os/Preferences.h"
#include "game/account/AccountManager.h"
#include "game/frame/GameManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/TimeText.h"
#include "game/frame/tutorial/Tutorial.h"
#include "game/frame/ui/UIManager.h"
#include "game/frame/world/FloatingText.h"
#include "game/map/Place.h"
#include "playtest/driver/Wire.h"
#include "strings/Localization.h"
#include "strings/PlayerPreferences.h"
#include "strings/Sounds.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

struct FrameTest : GameTest {
    void SetUp() override { Play("start rookie"); }

    static void Tell(const std::string& text) { UIManager::SpawnPopup(TextKeys::FreeText, {}, {text}); }
    static std::string_view PlayingMusic() {
        return SoundManager::Singleton->Owner().FindChild("Music")->Find<AudioSource>()->Clip().Key();
    }
};

TEST_F(FrameTest, APopupsLayoutFollowsTheCharactersOfItsText) {
    const std::pair<int, std::string> CASES[] = {{180, "SmallPopup"}, {181, "BigPopup"}, {386, "FullScreenPopup"}};
    for (const auto& [length, layout] : CASES) {
        std::string text;
        for (int i = 0; i < length; ++i) text += i % 8 ? "é" : " ";
        Tell(text);
        Play("until " + layout + "\n tap OK");
    }
}

TEST_F(FrameTest, WaitingPopupsWithOKComeBeforeQuestions) {
    bool bSaidYes = false;
    Tell("first");
    UIManager::SpawnQuestionPopup(TextKeys::FreeText, [&] { bSaidYes = true; }, {}, {"question"});
    Tell("second");
    Play(
        "until text first\n expect no text second\n tap OK\n until text second\n expect no text question\n tap OK\n "
        "tap Yes");
    EXPECT_TRUE(bSaidYes);
    EXPECT_TRUE(UIManager::IsBlockingInput());
    Play("wait 0.3");
    EXPECT_FALSE(UIManager::IsBlockingInput());
}

TEST_F(FrameTest, AParameterShowsLiterallyUnlessItIsMarkup) {
    Tell("<b>Vera</b>");
    UIManager::SpawnPopup(TextKeys::FreeText, {}, {Markup("<b>Moose</b>")});
    Play("until text <b>Vera</b>\n tap OK\n until text Moose\n expect no text <b>\n tap OK");
}

TEST_F(FrameTest, ARevealInterruptsADarkening) {
    UIManager::StartFadeInScreen();
    Play("wait 0.3");
    UIManager::StartFadeOutScreen();
    Play("wait 2");
    EXPECT_EQ(UIManager::GetCurrentFadeAlpha(), 0);
}

TEST_F(FrameTest, TheHudComesBackWhenItsLastHolderHasGone) {
    std::optional<HudHold> first{{EHud::MenuBar}};
    HudHold second = *first;
    first.reset();
    Play("wait 0.1\n expect no MenuButton");
    second = {};
    Play("wait 0.1\n expect MenuButton");
}

TEST_F(FrameTest, AMiniGameThatCannotBeHadEndsAtHomeWithAPopup) {
    Play("goto GasStation");
    Session.Calls().ExcuseReport();
    GameManager::Instance->StartGameplay<GameplayBase>("NoSuchGame", [](GameplayBase&) { ADD_FAILURE(); });
    Play("at Safehouse\n until text \"didn't load\"\n tap OK\n wait 1\n expect MenuButton");
}

TEST_F(FrameTest, AScreenThatComesAfterItsMiniGameHasEndedDoesNotStay) {
    Play("goto GasStation\n slow assets 0.5\n tap Rob");
    Session.Until("the robbery", [] { return bool(GameManager::Instance->CurrentGameplay); });
    GameManager::Instance->SendResultFail(UIManager::HideLoading);
    Play("slow assets 0\n at Safehouse\n wait 1");
    EXPECT_FALSE(UIManager::IsBlockingInput());
}

TEST_F(FrameTest, TheLatestRequestForMusicWins) {
    const auto [first, second] = std::pair(Sounds::AllMusicNames[5], Sounds::AllMusicNames[6]);
    SoundManager::PlayMusic(first);
    Play("wait 3");

    SoundManager::StopMusic(false);
    Play("wait 0.5");
    SoundManager::PlayMusic(first);
    Play("wait 3");
    EXPECT_EQ(PlayingMusic(), first) << "asked for while it was fading out";

    SoundManager::PlayMusic(second);
    SoundManager::StopMusic(false);
    Play("wait 3");
    EXPECT_FALSE(SoundManager::IsPlayingMusic()) << "stopped while another was waiting";
}

TEST_F(FrameTest, AJingleBlocksMusicOnlyUntilItsSceneEnds) {
    const std::string home(PlayingMusic());
    SoundManager::LoadOneShotMusic(Sounds::LevelUp[0]);
    SoundManager::PlayOneShotMusic();
    SoundManager::PlayMusic(Sounds::AllMusicNames[5]);
    Play("wait 0.2");
    EXPECT_FALSE(SoundManager::IsPlayingMusic());

    GameManager::ReloadGame();
    Play("wait 3");
    EXPECT_EQ(PlayingMusic(), home);
}

TEST_F(FrameTest, StoredChoicesOutOfRangeFallBack) {
    const std::string home(PlayingMusic());
    Preferences::Get().SetInt(PlayerPreferences::Language, 99);
    Preferences::Get().SetInt(PlayerPreferences::CustomMusic[SoundManager::SAFEHOUSE], 99);
    Play("restart\n at Safehouse");
    EXPECT_EQ(Localization::Singleton->GetLanguage(), ESupportedLanguage::EnglishUS);
    EXPECT_EQ(PlayingMusic(), home);
    EXPECT_EQ(GetTimeTextInHMS(7 * 86400 + 7261), "170 hours 1 minute 1 second");
}

TEST_F(FrameTest, AChangeOfPlaceClosesThePaymentDialog) {
    UIManager::ShowPayment(1, 1, false, {}, {});
    Play("goto GasStation\n wait 1");
    EXPECT_FALSE(UIManager::IsBlockingInput());
}

TEST_F(FrameTest, ATripEndsOnlyOnceTheNewPlaceIsIn) {
    Play("slow assets 5");
    std::string arrivedAt;
    UIManager::ShowTravelEffect([&] { arrivedAt = GameManager::Instance->CurrentPlace->PlaceName; });
    GameManager::Instance->ChangePlace("GasStation");
    Session.Until("the trip's end", [&] { return !arrivedAt.empty(); });
    EXPECT_EQ(arrivedAt, "GasStation");
}

TEST_F(FrameTest, APlaceThatCannotBeHadOffersAReload) {
    GameManager::Instance->ChangePlace("Atlantis");
    EXPECT_THROW(Play("wait 2"), std::exception) << "it is reported";
    Play("tap OK\n wait 1\n at Safehouse");
}

TEST_F(FrameTest, ATutorialAdvancesOnceForEachTouchAndIsRemembered) {
    Account().Tutorial3 = 0;
    Play("set Tutorial3 0");
    UIManager::ShowTutorial(ETutorialType::Computer);
    Play("wait 0.1\n press 900 400\n wait 1\n release");
    EXPECT_TRUE(UIManager::IsShowingTutorial());
    Tell("News");
    Play("tap OK\n wait 0.5");
    EXPECT_TRUE(UIManager::IsShowingTutorial()) << "the tap was the popup's";
    Play("tap 900 400\n wait 0.5");
    EXPECT_FALSE(UIManager::IsShowingTutorial());

    Play("restart\n at Safehouse");
    EXPECT_TRUE(Tutorial::HasSeen(ETutorialType::Computer));
    EXPECT_FALSE(Tutorial::HasSeen(ETutorialType::VIVUV));
}

TEST_F(FrameTest, ADryPoolServesNothingUntilItHasGrown) {
    FloatingTextPool pool;
    pool.Initialize(1, 2, &Scene::Get().Root(), 0);
    const auto show = [&] { return pool.Show("$1", {}, {}); };
    Play("wait 0.1");
    EXPECT_TRUE(show());
    EXPECT_FALSE(show());
    Play("wait 1.2");
    EXPECT_TRUE(show() && show() && show()) << "the first has come back by itself";
    EXPECT_FALSE(show());
}

}  // namespace
}  // namespace game
