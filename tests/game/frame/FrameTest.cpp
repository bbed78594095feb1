#include <gmock/gmock.h>

#include "engine/audio/AudioSource.h"
#include "engine/os/Preferences.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/text/TimeText.h"
#include "game/frame/world/FloatingText.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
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
    EXPECT_FALSE(SoundManager::IsPlayingMusic()) << "stopped while another was coming in";
}

TEST_F(FrameTest, MusicGoesOnFromWhereItWasLeft) {
    const AudioSource& music = *SoundManager::Singleton->Owner().FindChild("Music")->Find<AudioSource>();
    const auto [first, second] = std::pair(Sounds::AllMusicNames[5], Sounds::AllMusicNames[6]);
    SoundManager::PlayMusic(first);
    Play("wait 10");
    SoundManager::PlayMusic(second);
    Play("wait 3");
    EXPECT_NEAR(music.PlayedSeconds(), 3, 0.2f);
    SoundManager::PlayMusic(first);
    Play("wait 1");
    EXPECT_NEAR(music.PlayedSeconds(), 11, 0.4f);
}

TEST_F(FrameTest, ASoundThatBeginsAfterAnotherWasFadedOutPlaysToItsEnd) {
    const AudioSource& effects = *SoundManager::Singleton->Owner().FindChild("SFX")->Find<AudioSource>();
    SoundManager::PlaySFX(Sounds::SlotMachineSpinReel, true);
    SoundManager::PlayOneShotSFX(Sounds::SlotMachineWin);
    SoundManager::StopSFX(true);
    EXPECT_TRUE(effects.IsPlaying()) << "a one-shot rings on";

    SoundManager::StopSFX(false);
    SoundManager::PlaySFX(Sounds::Buy);
    Play("wait 0.5");
    EXPECT_TRUE(effects.Clip());
    EXPECT_GT(effects.PlayedSeconds(), 0.4f);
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

TEST_F(FrameTest, AUnitIsSingularWhereItsLanguageWantsIt) {
    using enum ESupportedLanguage;
    const std::pair<ESupportedLanguage, std::string_view> cases[] = {{EnglishUS, "0 units, 1 unit, 2 units"},
                                                                     {French, "0 unité, 1 unité, 2 unités"},
                                                                     {Turkish, "0 birim, 1 birim, 2 birim"}};
    for (const auto& [language, shown] : cases) {
        Localization::Singleton->ChangeLanguage(language);
        Play("wait 0.5");
        EXPECT_EQ(fmt::format("{}, {}, {}", InUnits(0), InUnits(1), InUnits(2)), shown);
    }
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
