// The steps that put the player somewhere without playing the way there.

#include "engine/os/Preferences.h"
#include "game/account/AccountManager.h"
#include "game/account/ads/AdManager.h"
#include "game/account/calls/ServerLink.h"
#include "game/account/items/Items.h"
#include "game/frame/Configurations.h"
#include "game/map/Map.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/Step.h"
#include "rules/TutorialSteps.h"
#include "server/core/Secrets.h"
#include "strings/PlayerPreferences.h"
#include "strings/SceneNames.h"

namespace playtest {
namespace {

using namespace game;

constexpr std::string_view PLAYER_NAME = "Marlowe";
// No int is greater, so no step number can lie beyond it.
constexpr int ALL_SEEN = std::numeric_limits<int>::max();

void OpenMainMenu() {
    Spawner::Get().LoadScene(SceneNames::MainMenu);
}

// Straight from the device's login into the game, as the main menu would lead. An account that is
// gone, or is marked for deletion, needs the menu itself.
void EnterGame(Session& session) {
    // Runs last, once login, items and account have each called back. It is captured by value
    // because those callbacks may outlive this function.
    const auto enter = [] { Spawner::Get().LoadScene(SceneNames::Game); };
    const auto onLogin = [enter, &session](const backend::LoginResult& login) {
        // The partner option is tested first, so a partner session never looks into the local
        // server's accounts here.
        if (!session.Options.bIsPartner && session.Server().Stored().Accounts.Find(login.PlayerID)->DeleteAt)
            return OpenMainMenu();
        // The copy capture keeps the login result itself, which is needed until the items have
        // been initialized.
        AllItems().Initialize([=] { Account().Initialize(login.Info, login.PlayerID, enter); }, {});
    };
    Configurations::SetDeviceID();
    AdManager::Singleton->Initialize();
    Backend().LoginWithDevice(Configurations::DeviceID, false, onLogin, [](const backend::Error&) { OpenMainMenu(); });
}

// Polls from before the scene exists, hence the null test first. Any remaining fade counts as
// hidden: an alpha of 0.1 keeps it waiting.
void WaitUntilRevealed(Session& session) {
    session.Until("the place to be in view", [] {
        const auto& director = GameManager::Instance;
        return director && director->bIsGameStarted && !director->bIsLoadingPlace &&
               UIManager::GetCurrentFadeAlpha() == 0;
    });
}

// Leaves the game's services up, on a device whose owner has been through the first screens. Returns its id.
std::string PrepareDevice(Session& session) {
    // Launched without a scene, unlike the launches that follow in the steps.
    session.Launch();
    Preferences::Get().SetInt(PlayerPreferences::PrivacyPolicy, 1);
    // It is kept for as long as the process lives, which here outlasts the device.
    Configurations::DeviceID.clear();
    Configurations::SetDeviceID();
    return Configurations::DeviceID;
}

// Handed to the server as an edit, so it changes the stored player and not the running game.
void SkipTutorials(server::Call& call) {
    call.Player.Tutorial1 = {TutorialSteps::FINISHED, true};
    call.Player.Tutorial2 = call.Player.Tutorial3 = ALL_SEEN;
}

}  // namespace

PLAYTEST_STEP(Start, "start new|beginner|rookie|veteran [female]",
              "Begins at the intro with no account; at the tutorial's first step; as a new character with all "
              "tutorials done; or so, and rich.") {
    // Leaves before any device or account is prepared, and does not wait for a place to be
    // revealed.
    if (args.Take("new")) return session.Launch([] { Spawner::Get().LoadScene(SceneNames::Intro); });
    const std::string kind = args.Word();
    // Checked before the account is created, so a mistyped kind leaves nothing behind.
    if (kind != "beginner" && kind != "rookie" && kind != "veteran") throw Failure("there is no start '{}'", kind);
    const EGender gender = args.Take("female") ? EGender::Female : EGender::Male;

    // The device is prepared first, as its id goes into the new account. The login in the second
    // launch sends the device's id and so finds this player.
    const std::string player = session.Server().CreatePlayer(PLAYER_NAME, gender, PrepareDevice(session));
    // A beginner gets neither change. Both are made before the launch below, so the login already
    // meets the altered player.
    if (kind == "rookie") session.Server().Edit(player, SkipTutorials);
    if (kind == "veteran") session.Server().MakeVeteran(player);

    session.Launch([&session] { EnterGame(session); });
    WaitUntilRevealed(session);
}

PLAYTEST_STEP(As, "as NAME", "Compares the books, quits, and logs in as another player, on a device of their own.") {
    const std::string player = session.IDOf(args.Word());
    // The id is looked up before this, while the current session is still running. The order after
    // it matters too: the device is switched before it is prepared, and the account is tied to its
    // id before the login relies on it.
    session.Finish();
    session.SwitchDevice(player);
    const std::string device = PrepareDevice(session);
    session.Server().Edit(player, [&](server::Call& call) { call.Account.DeviceHash = server::Fingerprint(device); });

    session.Launch([&session] { EnterGame(session); });
    WaitUntilRevealed(session);
}

PLAYTEST_STEP(Resume, "resume DEVICE", "Begins in the game, as the player whose device has that id.") {
    PrepareDevice(session);
    // Set after the device is prepared, which would replace it, and before the launch, whose login
    // sends it.
    Configurations::DeviceID = args.Word();
    session.Launch([&session] { EnterGame(session); });
    WaitUntilRevealed(session);
}

PLAYTEST_STEP(Goto, "goto PLACE", "Changes place as travel does, and waits until it is ready.") {
    const std::string place = args.Word();
    // Also makes sure that the game manager exists before it is dereferenced below.
    WaitUntilRevealed(session);
    GameManager& director = *GameManager::Instance;
    if (director.CurrentMap->bIsOpen) throw Failure("the map is open: tap one of its icons instead");

    // The current place is read when the callback runs, not when it is made, so after the change
    // below it is the new one.
    UIManager::ShowTravelEffect(
        Bound(&director, [&director] { director.CurrentPlace->OnTravelTransitionCompleted(); }));
    director.ChangePlace(place);
    // A place without an icon on the current map is still entered; only the selection on the map
    // is skipped.
    if (MapIcon* icon = director.CurrentMap->FindIcon(place)) director.CurrentMap->OnPlaceSelected(*icon);
    WaitUntilRevealed(session);
}

PLAYTEST_STEP(At, "at PLACE", "Waits until the player is there and the screen is revealed.") {
    const std::string place = args.Word();
    // The name must match exactly. It may match while the screen is still faded or loading, so the
    // wait for the reveal comes second.
    session.Until("the player to be at " + place, [&] {
        const auto& director = GameManager::Instance;
        return director && director->CurrentPlace && director->CurrentPlace->PlaceName == place;
    });
    WaitUntilRevealed(session);
}

}  // namespace playtest
