#include "engine/os/Preferences.h"
#include "game/account/AccountManager.h"
#include "game/frame/Configurations.h"
#include "game/frame/text/Localization.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "strings/PlayerPreferences.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

class HomesTest : public GameTest {
protected:
    void SetUp() override { Play("start veteran"); }

    static std::string SeasonsShown() {
        std::string shown;
        for (const char* season : {"Anniversary", "Halloween", "Christmas", "ValentinesDay"})
            shown += IsShown(season) ? season : "";
        return shown;
    }
};

TEST_F(HomesTest, TheFirstSeasonThatIsOnDecoratesBothHomes) {
    const std::pair<Themes_Json, std::string_view> cases[] = {{{true, true, true, true}, "Anniversary"},
                                                              {{false, true, true, true}, "Halloween"},
                                                              {{false, false, true, true}, "Christmas"},
                                                              {{false, false, false, true}, "ValentinesDay"},
                                                              {{}, ""}};
    for (const auto& [themes, season] : cases) {
        Account().SpecialThemes = themes;
        for (const char* trip : {"goto Mansion", "goto Safehouse"}) {
            Play(trip);
            EXPECT_EQ(SeasonsShown(), season);
        }
    }
}

TEST_F(HomesTest, RocketsComeBackAfterTheMapUnlessSeasonsAreSwitchedOff) {
    Account().SpecialThemes.bAnniversary = true;
    Play("goto Safehouse\n tap Exit\n expect no Anniversary\n tap USA/Safehouse\n tap Rockets\n until no Rocket0 4");

    Preferences::Get().SetInt(PlayerPreferences::SpecialThemes, 0);
    Play("goto Safehouse\n tap Exit\n tap USA/Safehouse");
    EXPECT_EQ(SeasonsShown(), "");
}

TEST_F(HomesTest, TheLetterIsReadInTheLanguageOfThePlayerOrElseInEnglish) {
    Localization::Singleton->ChangeLanguage(ESupportedLanguage::French);
    Play("wait 0.5\n goto Safehouse\n tap Mailbox\n expect text Bienvenue\n tap MailboxUI/CloseButton\n wait 1");
    Account().NewsTranslations.clear();
    Play("tap Mailbox\n expect text Welcome");
}

TEST_F(HomesTest, TheFrontDoorIsMarkedForEitherThingBehindIt) {
    const auto isMarked = [] {
        GameManager::Instance->CurrentPlace->RefreshHints();
        return IsShown("GoInside/Hint");
    };
    const SafeCapacity_Json real = Account().SafeCapacity;
    Account().SafeCapacity.Capacity = Account().GetTotalMoney();
    EXPECT_TRUE(isMarked());
    ++Account().SafeCapacity.Capacity;
    EXPECT_FALSE(isMarked());
    Account().ComputerInbox.Messages.push_back({});
    EXPECT_TRUE(isMarked());
    Account().SafeCapacity = real;
}

TEST_F(HomesTest, TheSafeBecomesACellarAndAtLastStopsGrowing) {
    const std::string upgrade = "\n at Safehouse\n tap GoInside\n tap Safe\n tap Upgrade\n tap PayMoney\n tap OK";
    Play("set SafeCapacity.Level 9\n restart" + upgrade);
    Play("expect CellarPicture\n expect no SafePicture\n expect UpgradeSafeUI");

    Play("set SafeCapacity.Level 37\n restart" + upgrade);
    Play("until no UpgradeSafeUI 1\n expect no UpgradeBadge\n tap Safe\n wait 1\n expect no UpgradeSafeUI");
}

TEST_F(HomesTest, AMansionBoughtElsewhereIsTakenOverForNothing) {
    const int64_t money = Account().GetTotalMoney();
    Play("goto Mansion\n set InventoryLevel 1\n tap BuyMansion\n tap Buy\n tap PayMoney\n until OK");
    EXPECT_FALSE(Account().bHasBoughtMansion);
    Play("tap OK\n until no BuyMansionUI 1\n expect GarageDoor");
    EXPECT_TRUE(Account().bHasBoughtMansion);
    EXPECT_EQ(Account().GetTotalMoney(), money);
}

TEST_F(HomesTest, TheJukeboxStoresNothingUntilThePlayerSaysSo) {
    const auto stored = [](std::string_view context) { return Preferences::Get().GetInt(context, -2); };
    const std::string change = "tap Jukebox\n tap Row0/Earlier\n tap Row1/Later\n tap Mute\n tap CloseButton\n";
    Play("tap GoInside\n" + change + "tap No\n wait 3");
    EXPECT_EQ(stored("main_menu"), -2);
    EXPECT_TRUE(SoundManager::IsPlayingMusic());

    Play(change + "tap Yes\n wait 3");
    EXPECT_EQ(stored("main_menu"), 0);
    EXPECT_EQ(stored("safehouse_mansion"), 3);
    EXPECT_EQ(stored("garage"), 21) << "shown, so its default";
    EXPECT_EQ(stored("casino"), -1) << "never shown";
    EXPECT_FALSE(SoundManager::IsPlayingMusic());

    Play("tap Jukebox\n tap Mute\n tap CloseButton\n tap Yes\n wait 3");
    EXPECT_TRUE(SoundManager::IsPlayingMusic());
}

}  // namespace
}  // namespace game
