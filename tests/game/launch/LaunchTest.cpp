#include "engine/core/Display.h"
#include "engine/os/Credentials.h"
#include "engine/os/Preferences.h"
#include "game/account/AccountManager.h"
#include "game/frame/Configurations.h"
#include "game/launch/Options.h"
#include "local/LocalServer.h"
#include "strings/PlayerPreferences.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

// Begins at the main menu of a first start. Vera has an account, and no tie to this device.
class LaunchTest : public GameTest {
protected:
    void SetUp() override {
        Play("player Vera female password opensesame");
        Play("start new\n until text \"Tap to skip\"\n tap 960 540\n tap Privacy/Accept");
    }

    void Fill(std::string_view field, std::string_view text) { Play(fmt::format("tap {}\n type \"{}\"", field, text)); }
    void Dismiss(std::string_view popup) { Play(fmt::format("until text \"{}\" 10\n tap OK", popup)); }

    void OpenLoginForm() { Play("tap Main/Start\n tap UseAccount"); }
    void LogIn(std::string_view name = "Vera", std::string_view password = "opensesame") {
        Fill("LoginAccount/Name", name);
        Fill("Password", password);
        Play("tap LogIn");
    }
    void Create(std::string_view name) {
        Fill("Creation/Name", name);
        Play("tap Create");
    }

    void EditVera(const std::function<void(server::Call&)>& change) {
        Session.Server().Edit(Session.Server().Stored().Accounts.FindByUsername("Vera")->ID, change);
    }
    void OpenNamelessVera() {
        EditVera([](server::Call& call) { call.Account.DisplayName.clear(); });
        OpenLoginForm();
        LogIn();
        Play("tap OK\n until Creation/Reinitialize");
    }
};

TEST_F(LaunchTest, ANameIsCheckedAndMayBeCorrected) {
    Play("tap Main/Start\n tap QuickStart\n tap Gender/Previous");
    const std::pair<std::string, std::string_view> refusals[] = {{"Al", "A name takes 3 to 25"},
                                                                 {"Zé", "A name takes 3 to 25"},
                                                                 {std::string(26, 'a'), "A name takes 3 to 25"},
                                                                 {"Al_Bert", "Keep the name simple"},
                                                                 {"Zoë", "Keep the name simple"},
                                                                 {"vera", "already goes by that name"}};
    for (const auto& [name, popup] : refusals) {
        Create(name);
        Dismiss(popup);
    }

    Create(std::string(25, 'a'));
    Dismiss("clean record");
    Play("until LoggedIn/Play");
    EXPECT_EQ(Account().CharacterName, std::string(25, 'a'));
    EXPECT_EQ(Account().Gender, EGender::Female);
}

TEST_F(LaunchTest, AtADeskANameCanBeTypedRightAfterTheGenderIsChosen) {
    Play("tap Main/Start\n tap QuickStart\n until Creation/Create\n tap Gender/Next\n type Marlowe\n tap Create");
    Dismiss("clean record");
    Play("until LoggedIn/Play");
    EXPECT_EQ(Account().CharacterName, "Marlowe");
}

TEST_F(LaunchTest, ACreationThatBrokeOffIsCompletedAtTheNextQuickStart) {
    Play("tap Main/Start\n tap QuickStart\n fail InitializeCharacter 2006");
    Create("Marlowe");
    Dismiss("Couldn't create your character");

    Play("tap Main/Start\n tap QuickStart\n tap OK\n until Creation/Reinitialize");
    EXPECT_FALSE(IsShown("NameSection"));
    Play("tap Creation/Reinitialize");
    Dismiss("clean record");
    Play("until LoggedIn/Play");
    EXPECT_EQ(Account().CharacterName, "Marlowe");
}

TEST_F(LaunchTest, ACharacterThatIsStillIncompleteAfterCreationReopensThePanel) {
    Play("tap Main/Start\n tap QuickStart\n reply InitializeCharacter 2");
    Create("Marlowe");
    Dismiss("clean record");
    Play("tap OK\n tap Creation/Reinitialize");
    Dismiss("clean record");
    Play("until LoggedIn/Play");
}

TEST_F(LaunchTest, LeavingARepairGivesTheNextCreationItsOwnForm) {
    OpenNamelessVera();
    Play("tap Creation/Back\n tap Main/Start\n tap QuickStart\n until Creation/Create 5");
    EXPECT_FALSE(IsShown("Creation/Reinitialize"));
}

TEST_F(LaunchTest, ARepairChecksTheNameAndNeverEntersTheDevicesOtherAccount) {
    Session.Server().CreatePlayer("Marlowe", EGender::Male, Configurations::DeviceID);
    OpenNamelessVera();
    Play("tap Creation/Reinitialize");
    Dismiss("A name takes 3 to 25");

    Fill("Creation/Name", "Vera2");
    Play("tap Creation/Reinitialize");
    Dismiss("clean record");
    Dismiss("Log in from the main menu");
    Play("until Main/Start");
    EXPECT_FALSE(Account().bIsInitialized);
}

TEST_F(LaunchTest, TheLoginFormSaysWhatIsWrong) {
    OpenLoginForm();
    Play("tap LogIn");
    Dismiss("Enter your user name");

    const std::tuple<std::string_view, std::string, std::string_view> refusals[] = {
        {"Vera", "12345", "A password takes 6 to 100"},
        {"Vera", std::string(101, 'x'), "A password takes 6 to 100"},
        {"Vera", std::string(100, 'x'), "Wrong user name or password"},
        {"no@body", "123456", "Wrong user name or password"},
        {"Vera@example.com", "123456", "Wrong e-mail or password"}};
    for (const auto& [name, password, popup] : refusals) {
        LogIn(name, password);
        Dismiss(popup);
    }
}

TEST_F(LaunchTest, ADeviceWhoseCharacterHasAPasswordCanStillMakeAnother) {
    Preferences::Get().SetString(PlayerPreferences::SecuredCharacter, "Vera");
    Play("tap Main/Start\n tap QuickStart\n until text \"Log in as Vera\"\n tap No\n until Creation/Create");
}

TEST_F(LaunchTest, ABanCountsItsDaysAsHours) {
    OpenLoginForm();
    EditVera([](server::Call& call) { call.Account.BannedUntil = call.Now + 7 * 24h + 2h + 30min; });
    LogIn();
    Dismiss("Come back in 170 hours");

    EditVera([](server::Call& call) { call.Account.BannedUntil = server::Account::FOREVER; });
    LogIn();
    Dismiss("banned for good");
}

TEST_F(LaunchTest, ARememberedPasswordThatTheKeyringLostIsAskedFor) {
    OpenLoginForm();
    Play("tap RememberMe");
    LogIn();
    Play("tap LoggedIn/Back");
    EXPECT_EQ(Preferences::Get().GetString(PlayerPreferences::SavedLogin), "Vera");
    EXPECT_FALSE(Preferences::Get().HasKey(PlayerPreferences::Password));

    Credentials::Get().Remove(PlayerPreferences::Password);
    OpenLoginForm();
    Play("tap LogIn");
    Dismiss("Enter your password");

    Play("tap RememberMe");
    LogIn();
    Play("until LoggedIn/Play");
    EXPECT_EQ(Preferences::Get().GetString(PlayerPreferences::SavedLogin), "");
}

TEST_F(LaunchTest, OnlyAHardShakeCountsAndAnEarlyOneIsToldTheWait) {
    OpenLoginForm();
    LogIn();
    Play("until ShakeAndWin\n reply ShakeAndWin '{\"Time\": 11109000}'\n tilt 1.99 0 0\n wait 2");
    EXPECT_FALSE(IsTextShown("Try again"));
    Play("tilt 2 0 0");
    Dismiss("Try again in 03:05:09");
    Play("wait 2");
    EXPECT_FALSE(IsShown("ShakeAndWin"));
    EXPECT_TRUE(Account().MyLootBoxes.empty());
}

TEST_F(LaunchTest, ConceptArtThatComesLateStillLeadsIntoTheGame) {
    OpenLoginForm();
    LogIn();
    // The people in the picture are dressed, and it is revealed, only after its four seconds are over.
    Play("until LoggedIn/Play\n wait 2\n slow assets 4.5\n tap LoggedIn/Play\n until text \"14 | 21\"\n slow assets 0");
    Play("until Game 10");
}

TEST_F(LaunchTest, TheFrameRateChangesAtOnceAndTheOptionsAreStoredOnLeaving) {
    EXPECT_EQ(Display::Get().FrameCap, 45);
    Play("tap OpenOptions\n tap FrameRate/Next times 2\n tap SpecialThemesToggle");
    EXPECT_EQ(Display::Get().FrameCap, 30);
    EXPECT_TRUE(Options::AreSpecialThemesActive());

    Play("tap Options/Back\n until Main/Start\n restart\n tap OpenOptions");
    EXPECT_EQ(Display::Get().FrameCap, 30);
    EXPECT_FALSE(Options::AreSpecialThemesActive());
}

}  // namespace
}  // namespace game
