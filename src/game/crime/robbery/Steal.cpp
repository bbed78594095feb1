#include "game/crime/robbery/Steal.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/avatar/Character.h"
#include "game/crime/CrimeSettlement.h"
#include "game/crime/robbery/StealGameplay.h"
#include "game/frame/Utility.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/API.h"
#include "strings/Gameplay.h"
#include "strings/Popup.h"

namespace rules {
ENUM_NAMES(ECrimeType, ConvenienceStore, GasStation, JewelryStore);
}

namespace game {
namespace {

// The player runs for at least this long before hearing how it went.
constexpr int GETAWAY_SECONDS = 3;

constexpr struct {
    Notifications::EKind ConvenienceStore = Notifications::CONVENIENCE_STORE;
    Notifications::EKind GasStation = Notifications::GAS_STATION;
    Notifications::EKind JewelryStore = Notifications::JEWELRY_STORE;
} REMINDERS;

const ReplyLadder STEAL_LADDER{.Function = API::Steal,
                               .Errors = {PopupKeys::StealError, PopupKeys::StealExeError,
                                          PopupKeys::StealExeErrorReturnInt, PopupKeys::StealExeErrorReturnJson},
                               .Codes = {{0, PopupKeys::StealExeErrorParams, EReport::Bug},
                                         {1, PopupKeys::StealExeErrorWrongParams, EReport::Bug},
                                         {2, PopupKeys::StealExeErrorType, EReport::Bug}},
                               .bReadsPenalty = true};

const ReplyLadder RESULT_LADDER{
    .Function = API::StealResult,
    .Errors = {PopupKeys::StealResultError, PopupKeys::StealResultExeError, PopupKeys::StealResultExeErrorReturnInt,
               PopupKeys::StealResultExeErrorReturnJson, PopupKeys::StealResultExeErrorReturnJsonInt,
               PopupKeys::StealResultExeErrorReturnJsonIntParse},
    .Codes = {{0, PopupKeys::StealResultExeErrorParams, EReport::Bug},
              {1, PopupKeys::StealResultExeErrorWrongParams, EReport::Bug},
              {2, PopupKeys::StealResultCheatChance, EReport::None, BookCheatMark},
              {3, PopupKeys::StealResultExeErrorType, EReport::Bug},
              {4, PopupKeys::StealResultExeErrorCorruptedData, EReport::Bug},
              {5, PopupKeys::StealResultExeErrorMissingKey, EReport::Bug},
              {6, PopupKeys::StealResultCheatMoney, EReport::None, BookCheatMark}}};

void CloseStoreFor(ECrimeType store, TimeSpan cooldown) {
    BookCooldown(ForStore(Account().NextTimes, store), cooldown, ForStore(REMINDERS, store));
}

void StopRunning() {
    Character& player = *GameManager::Instance->CurrentCharacter;
    player.AnimInstance->UpdateAnimationState(EAnimationState::Idle);
    player.FlipRightHandIK(false);
}

}  // namespace

void Steal::Initialize(Action onReady) {
    const Tuning::CrimeGameplay& crime = ForStore(Account().Crimes, CrimeType);
    MoneyText->SetText(Utility::RangeString(Formats::Money, crime.Money));
    ChanceText->UpdateParameters({Format(Formats::Percent, ChanceFloor(crime, Account().Experience))});
    ShowCooldown();
    onReady();
}

// A new player whose first robbery was cut short may try again at once: the tutorial allows nothing else.
bool Steal::IsOpen() const {
    return ForStore(Account().NextTimes, CrimeType) <= Time::Now() || TutorialManager::IsAt(TutorialSteps::ROBBERY);
}

void Steal::ShowCooldown() {
    for (const auto& hint : StealHints) hint->SetActive(IsOpen());
    CountdownPlate->SetActive(!IsOpen());
    if (!IsOpen()) CountdownText->Start(ForStore(Account().NextTimes, CrimeType), Bound(this, &Steal::ShowCooldown));
}

void Steal::OnClick(const TapHit&) {
    if (!IsOpen()) return;
    STEAL_LADDER.Send({{"Type", CrimeType}}, [point = Ref(this), store = CrimeType](const Reply& reply) {
        if (const auto take = reply.Int64(JsonKeys::PotentialTake)) {
            CloseStoreFor(store, ForStore(Account().CooldownTimes, store));
            if (point) point->StartRobbery(*take);
            return true;
        }
        const auto remaining = reply.Duration(JsonKeys::Time);
        if (!remaining) return false;
        CloseStoreFor(store, *remaining);
        // The server has settled the tutorial's robbery, and it was only its answer that got lost.
        if (TutorialManager::IsAt(TutorialSteps::ROBBERY)) TutorialManager::Instance->MoveOnTo(TutorialSteps::THEFT);
        if (point) point->ShowCooldown();
        UIManager::HideLoading();
        return true;
    });
}

void Steal::StartRobbery(int64_t potentialTake) {
    CountdownText->Stop();
    const bool bIsJeweller = CrimeType == ECrimeType::JewelryStore;
    const std::string_view key = bIsJeweller ? GameplayKeys::JewelryStoreGameplay : GameplayKeys::CashRegisterGameplay;
    GameManager::Instance->StartGameplay<StealGameplay>(
        key, Bound(this, [this, potentialTake](StealGameplay& game) {
            game.Owner().SetPosition(GameplayLocation);
            game.Initialize(*this, ForStore(Account().Crimes, CrimeType), potentialTake);
        }));
}

void Steal::MoveCamera() {
    GameManager::Instance->CamController->CutTo(CamLocation, CamSize);
}

void Steal::SendResult(int64_t totalTake, float chanceofSuccess) {
    const auto settle = [totalTake](const Reply& reply) {
        StopRunning();
        if (!SettleCrime(reply, RobberyPayout(totalTake, Account().Bonuses.MoneyBonus))) return false;
        TutorialManager::Instance->UpdateTutorial(TutorialSteps::THEFT);
        return true;
    };
    const auto abandon = [](std::string_view popup) {
        StopRunning();
        GameManager::Instance->AbandonGameplay(popup);
    };
    const Arguments claim{
        {"Type", CrimeType}, {"TotalTake", totalTake}, {"Chance", FormatData(Formats::Percent, chanceofSuccess)}};
    StartRoutine(RESULT_LADDER.Await(claim, GETAWAY_SECONDS, settle, abandon));
}

void Steal::Describe(Fields& fields) {
    FIELDS(CrimeType, GameplayLocation, CamLocation, CamSize, MoneyText, ChanceText, CountdownText, CountdownPlate,
           StealHints);
}
REGISTER_COMPONENT(Steal);

}  // namespace game
