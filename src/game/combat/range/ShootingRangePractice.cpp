/*
 * Keeps the range behind a cooldown and settles each practice with the server. A tap asks for a
 * start, the reply books the next cooldown, and an accepted start remembers the camera and
 * launches the mini-game. That game calls back three times: MoveCamera once its screen is open,
 * SendResult at the end, and GoBack to leave. The reward card waits in Card between the last two.
 */
#include "game/combat/range/ShootingRangePractice.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/combat/range/ShootingRangeGameplay.h"
#include "game/frame/ui/Prize.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "rules/combat/ShootingRange.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Gameplay.h"

namespace game {
namespace {

const ReplyLadder START_LADDER{
    .Function = API::ShootingRange,
    .Errors = {PopupKeys::ShootingRangeError, PopupKeys::ShootingRangeExeError,
               PopupKeys::ShootingRangeExeErrorReturnInt, PopupKeys::ShootingRangeExeErrorReturnJson},
    .bReadsPenalty = true};

// Of the listed codes, only CHEATED_SCORE runs BookCheatMark, and it alone is not reported as a
// bug.
const ReplyLadder RESULT_LADDER{
    .Function = API::ShootingRangeResult,
    .Errors = {PopupKeys::ShootingRangeResultError, PopupKeys::ShootingRangeResultExeError,
               PopupKeys::ShootingRangeResultExeErrorReturnInt, PopupKeys::ShootingRangeResultExeErrorReturnJson},
    .Codes = {
        {0, PopupKeys::ShootingRangeResultExeErrorParams, EReport::Bug},
        {1, PopupKeys::ShootingRangeResultExeErrorWrongParams, EReport::Bug},
        {PracticeCodes::CHEATED_SCORE, PopupKeys::ShootingRangeResultExeErrorCheatScore, EReport::None, BookCheatMark},
        {PracticeCodes::MISSING_KEY, PopupKeys::ShootingRangeResultExeErrorMissingKey, EReport::Bug},
        {PracticeCodes::CORRUPTED_DATA, PopupKeys::ShootingRangeResultExeErrorCorruptedData, EReport::Bug},
        {PracticeCodes::NOT_STARTED, PopupKeys::ShootingRangeResultExeErrorNotStarted, EReport::Bug}}};

bool IsOpen() {
    return Account().NextTimes.ShootingRange <= Time::Now();
}

ActivityResult BookPractice(const Reply& reply, int finalScore) {
    AccountManager& account = Account();
    const auto skill = reply.Require<float>(JsonKeys::ShootingSkill);
    ActivityResult card = BookRewards(reply, ECardType::CrimeWin);
    card.Verdict = Headlines::WellDone;
    // The skill is the server's figure, whereas the best score below comes from this device and
    // can only rise.
    account.SyncSkill(ESkillType::ShootingSkill, skill);
    account.ShootingRangeScore = std::max(account.ShootingRangeScore, finalScore);
    account.DailyJobProgresses.Update(EDailyJobType::ShootingRange, finalScore);
    return card;
}

}  // namespace

void ShootingRangePractice::Initialize(Action onReady) {
    ShowCooldown();
    // Nothing here has to load, so the caller is told at once.
    onReady();
}

void ShootingRangePractice::ShowCooldown() {
    for (const auto& hint : PracticeHints) hint->SetActive(IsOpen());
    CountdownPlate->SetActive(!IsOpen());
    if (IsOpen()) return;
    // Runs this method again when the wait is over, which brings the hints back.
    CountdownText->Start(Account().NextTimes.ShootingRange, Bound(this, &ShootingRangePractice::ShowCooldown));
}

void ShootingRangePractice::OnClick(const TapHit&) {
    // A tap during the cooldown sends nothing.
    if (!IsOpen()) return;
    START_LADDER.Send({}, [booth = Ref(this)](const Reply& reply) {
        const bool bMayStart = reply.Code() == PRACTICE_STARTED;
        // A start uses the account's usual cooldown. Any other code must bring a time of its own,
        // or nothing is booked and the handler returns false.
        const auto cooldown = bMayStart ? Account().CooldownTimes.ShootingRange : reply.Duration(JsonKeys::Time);
        if (!cooldown) return false;
        // Booked before ShowCooldown, which reads this time, and even when the booth is gone by
        // now.
        BookCooldown(Account().NextTimes.ShootingRange, *cooldown, Notifications::SHOOTING_RANGE);
        if (booth) booth->ShowCooldown();
        if (booth && bMayStart) {
            booth->StartPractice();
        } else {
            UIManager::HideLoading();
        }
        return true;
    });
}

void ShootingRangePractice::StartPractice() {
    GameManager& director = *GameManager::Instance;
    // Saved before the game moves the camera, for GoBack to restore.
    PreviousCamLocation = director.CamController->GetCameraLocation();
    PreviousCamSize = director.CamController->GetCameraSize();
    director.StartGameplay<ShootingRangeGameplay>(
        GameplayKeys::ShootingRangeGameplay,
        Bound(this, [this](ShootingRangeGameplay& game) { game.Initialize(*this); }));
}

void ShootingRangePractice::MoveCamera() {
    GameManager::Instance->FadeToView(CamLocation, CamSize);
}

void ShootingRangePractice::SendResult(int score, float accuracy) {
    // Sends the raw score, and the accuracy as text. The final score is not sent but kept for
    // BookPractice, from the same formula that the result screen uses.
    const Arguments claim{{"Score", score},
                          {"Accuracy", FormatData(Formats::FloatToString, ReportedAccuracy(accuracy))}};
    RESULT_LADDER.Send(claim, [booth = Ref(this), finalScore = FinalScore(score, accuracy)](const Reply& reply) {
        const ActivityResult card = BookPractice(reply, finalScore);
        // The booking above stands even if the booth is gone; only the card needs it.
        if (booth) booth->Card = card;
        UIManager::HideLoading();
        return true;
    });
}

void ShootingRangePractice::GoBack() {
    GameManager& director = *GameManager::Instance;
    // Takes the card out, so it is shown once; without one the player just returns.
    if (const auto card = std::exchange(Card, std::nullopt)) {
        UIManager::ShowLoading();
        UIManager::SpawnResultUI(*card);
    }
    director.EndGameplay();
    director.DefaultMusic();
    director.FadeToView(PreviousCamLocation, PreviousCamSize);
}

void ShootingRangePractice::Describe(Fields& fields) {
    FIELDS(CamLocation, CamSize, CountdownText, CountdownPlate, PracticeHints);
}
REGISTER_COMPONENT(ShootingRangePractice);

}  // namespace game
