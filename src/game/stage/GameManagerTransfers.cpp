// The way into a mini-game, the ends of an activity, and the penalties that the server can answer any request with.

#include <memory>

#include "game/account/AccountManager.h"
#include "game/account/BankHold.h"
#include "game/account/Notifications.h"
#include "game/account/Telemetry.h"
#include "game/avatar/Character.h"
#include "game/avatar/CharacterAnimInstance.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/Interlude.h"
#include "game/stage/ui/UIManager.h"
#include "rules/Json.h"
#include "rules/Penalties.h"
#include "strings/JsonKeys.h"
#include "strings/Places.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"
#include "strings/TelemetryKeys.h"

namespace game {
namespace {

// Holds a copy of the result, since it is shown only on arrival, when the caller's own may be
// gone.
Action ShowResult(const ActivityResult& result) {
    return [result] { UIManager::SpawnResultUI(result); };
}

TimeSpan TimeOf(const Json& penalty) {
    return Member<TimeSpan>(penalty, JsonKeys::Time).value_or(TimeSpan());
}

// What the penalty does not mention is passed as NOT_SENT, or for skills not passed at all, so a
// missing value is not taken for zero.
void BookAttack(const Json& penalty) {
    AccountManager& account = Account();
    account.SyncHealthPoints(Member<int>(penalty, JsonKeys::HP).value_or(AccountManager::NOT_SENT));
    account.SyncArmorPoints(Member<int>(penalty, JsonKeys::AP).value_or(AccountManager::NOT_SENT));
    account.SyncMoney(Member<int64_t>(penalty, JsonKeys::Cash).value_or(AccountManager::NOT_SENT),
                      AccountManager::NOT_SENT, AccountManager::NOT_SENT);
    if (const auto skill = Member<float>(penalty, JsonKeys::ShootingSkill))
        account.SyncSkill(ESkillType::ShootingSkill, *skill);
    if (const auto skill = Member<float>(penalty, JsonKeys::DrivingSkill))
        account.SyncSkill(ESkillType::DrivingSkill, *skill);
    // A marriage or a gang's target may have ended with it.
    account.Refresh.HurryData();
}

}  // namespace

// Remembers the visit in which the game was asked for. If that was 7 and the player has since been
// moved, PlaceRequest is 8: the game is destroyed and `onStarted` skipped. This is checked before
// the null test, so a failed load that no longer matters does not send the player home.
void GameManager::SpawnGameplay(std::string_view key, std::function<void(GameplayBase&)> onStarted) {
    const auto onArrival = [this, key = std::string(key), visit = PlaceRequest, onStarted](GameplayBase* game) {
        if (visit != PlaceRequest) {
            if (game) game->Owner().Destroy();
            return;
        }
        if (!game) return AbandonUnloadedGameplay(key);
        // Must come before SetResting(true), because ending an earlier game wakes the map again.
        EndGameplay();
        CurrentGameplay = game;
        game->Hud = HudHold::Everything();
        CurrentMap->SetResting(true);
        onStarted(*game);
    };
    SpawnHelper::Spawn<GameplayBase>(key, nullptr, Bound(this, onArrival));
}

void GameManager::EndGameplay() {
    // CurrentGameplay is emptied first, so nothing that runs during the cleanup finds a game that
    // is being taken apart.
    const Ref<GameplayBase> game = std::exchange(CurrentGameplay, nullptr);
    if (!game) return;
    CurrentMap->SetResting(false);
    game->FreeMemory();
    game->Owner().Destroy();
}

void GameManager::AbandonGameplay(std::string_view popup) {
    SendResultFail([popup = std::string(popup)] { UIManager::Warn(BadNews(popup)); });
}

void GameManager::AbandonUnloadedGameplay(std::string_view missingKey) {
    // Black at once, since Transfer covers the screen only when the new place is in.
    UIManager::BlackScreen();
    AbandonGameplay(PopupKeys::UINotLoaded);
    Telemetry::SendIngameReport(EIngameReportType::NotLoaded, PopupKeys::UINotLoaded,
                                {{TelemetryKeys::Name, missingKey}});
}

void GameManager::GotoSafehouse(const ActivityResult& result) {
    Transfer(HomePlace(), ShowResult(result));
    // Done here and not in the arrival callback; SendResultFail goes home without it.
    CurrentMap->MoveCamToDefaultLocation();
}

void GameManager::GotoJail(const JailTerm& term, const ActivityResult& result) {
    Imprison(term, false, ShowResult(result));
}

void GameManager::GoToHospital(const HospitalStay& stay, const ActivityResult& result) {
    Admit(stay, ShowResult(result));
}

void GameManager::SendResultFail(Action onSafehouseSpawned) {
    Transfer(HomePlace(), std::move(onSafehouseSpawned));
}

// The callback owns the HudHold, which thus lasts until the callback is released, after the
// arrival or when a newer change overtakes this one.
void GameManager::Transfer(std::string_view place, Action onArrival) {
    ChangePlace(place, [this, onArrival, onTheWay = HudHold{EHud::MenuBar, EHud::Messages}] {
        // Set to full black first, so the fade that follows reveals the new place from there.
        UIManager::BlackScreen();
        UIManager::StartFadeOutScreen();
        // An attack is often learned of as the map opens.
        if (CurrentMap->bIsOpen) {
            CloseMap();
            CurrentMap->OnPlaceSelected();
        }
        // Reads CurrentPlace, which is already the new place by now. `onArrival` comes last, so a
        // result or warning appears over a finished change.
        DefaultMusic();
        CurrentMap->DefaultYouAreHere();
        Invoke(onArrival);
    });
}

// The stay is entered into the account before the transfer, so whatever asks during the change
// already finds the player in hospital. A stay of 30 minutes that begins at 14:00 ends at 14:30.
void GameManager::Admit(const HospitalStay& stay, Action onArrival) {
    AccountManager& account = Account();
    account.NextTimes.Hospital = Time::Now() + stay.Time;
    account.HospitalReason = stay.Reason;
    account.HospitalLoss = stay.Loss;
    account.bIsInHospital = true;
    Transfer(Places::HospitalRoom, std::move(onArrival));
    Notifications::SetupNotification(Notifications::HOSPITAL);
}

void GameManager::Imprison(const JailTerm& term, bool bHasTriedEscape, Action onArrival) {
    Account().SetJailTerm(term, bHasTriedEscape);
    Transfer(Places::JailCell, std::move(onArrival));
    Notifications::SetupNotification(Notifications::JAIL);
}

bool GameManager::WarnIfConfined() {
    if (!Account().IsConfined()) return false;
    // Hospital is named if its flag is set; any other confinement counts as jail.
    UIManager::Warn(Account().bIsInHospital ? PopupKeys::PenaltyWarningHospital : PopupKeys::PenaltyWarningJail);
    return true;
}

// A reply without a penalty matches neither kind and gives false. The result is true even if the
// player was already confined and only got a warning, so the caller stops in that case as well.
bool GameManager::CheckHospitalJailTimeFromJson(const Json& functionResult) {
    const Json penalty = Structure(functionResult);
    const auto kind = Member<EPenalty>(penalty, JsonKeys::Penalty);
    if (kind == EPenalty::Hospital) ApplyHospitalPenalty(penalty);
    if (kind == EPenalty::Jail) ApplyJailPenalty(penalty);
    return kind == EPenalty::Hospital || kind == EPenalty::Jail;
}

void GameManager::ApplyHospitalPenalty(const Json& penalty) {
    // A second attack during a stay neither prolongs it nor books its losses.
    if (Account().bIsInHospital) return UIManager::Warn(PopupKeys::PenaltyWarningHospital);

    SoundManager::StopMusic(false);
    SoundManager::StopSFX(true);
    UIManager::ShowLoading();
    UIManager::BlackScreen();
    Interlude::Play("AmbushStage", "interlude_ambush");
    // The stay begins only when the sound has ended. The BankHold lives in the callback until
    // then, and the shared pointer lets copies of the callback share a single hold.
    PlaySFXCallback(Sounds::BeingAttacked, false, [this, penalty, untilThen = std::make_shared<BankHold>()] {
        const HospitalStay stay{TimeOf(penalty), Member<int>(penalty, JsonKeys::Reason).value_or(0),
                                Member<int64_t>(penalty, JsonKeys::Loss).value_or(0)};
        // The new health, money and skills are booked on arrival, not while the ambush is still
        // playing.
        Admit(stay, [penalty] { BookAttack(penalty); });
    });
}

// Has no scene to wait for, so the term starts at once, and no result is shown on arrival.
void GameManager::ApplyJailPenalty(const Json& penalty) {
    if (Account().bIsInJail) return UIManager::Warn(PopupKeys::PenaltyWarningJail);

    SoundManager::StopSFX(true);
    UIManager::ShowLoading();
    UIManager::BlackScreen();
    const Prices_Json bail{Member<int64_t>(penalty, JsonKeys::BailMoney).value_or(0),
                           Member<int>(penalty, JsonKeys::BailCoins).value_or(0)};
    // Only an Escape of exactly 1 counts as an attempt; a missing one does not.
    Imprison({TimeOf(penalty), bail}, Member<int>(penalty, JsonKeys::Escape) == 1, {});
    CurrentCharacter->AnimInstance->UpdateAnimationState(EAnimationState::Jail);
}

}  // namespace game
