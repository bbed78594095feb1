#include "game/driving/Race.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/account/calls/Booking.h"
#include "game/avatar/IngameVehicle.h"
#include "game/crime/Interludes.h"
#include "game/driving/ui/RaceUI.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/API.h"
#include "strings/Places.h"
#include "strings/Popup.h"
#include "strings/UI.h"

namespace game {
namespace {

using namespace PopupKeys;

constexpr std::string_view RACE_WON = "race_verdict_won";
constexpr std::string_view RACE_LOST = "race_verdict_lost";

VehicleInstance* VehicleInUse() {
    return FindByID(Account().MyVehicles, Account().CurrentVehicle.value_or(""));
}

void MarkWrecked(const Reply&) {
    if (VehicleInstance* vehicle = VehicleInUse()) vehicle->CurrentArmor = 0;
}

const ReplyLadder RACE_LADDER{.Function = API::StreetRace,
                              .Errors = {RaceError, RaceExeError, RaceExeErrorReturnInt, RaceExeErrorReturnJson},
                              .Codes = {{0, RaceExeErrorParams, EReport::Bug},
                                        {1, RaceExeErrorWrongParams, EReport::Bug},
                                        {2, RaceExeErrorNoVehicle, EReport::Bug},
                                        {3, RaceExeErrorNoInstance, EReport::Bug},
                                        {4, RaceVehicleDamaged, EReport::None, MarkWrecked},
                                        {5, RaceExeErrorItems, EReport::Bug},
                                        {6, RaceExeErrorWrongItem, EReport::Bug},
                                        {7, RaceExeErrorWrongTier, EReport::Bug},
                                        {8, RaceExeErrorTier, EReport::Bug},
                                        {9, RaceExeErrorBet, EReport::Bug}},
                              .NotEnough = {.Money = RaceExeErrorNotEnoughMoney}};

const ReplyLadder RACE_RESULT_LADDER{
    .Function = API::StreetRaceResult,
    .Errors = {RaceResultError, RaceResultExeError, RaceResultExeErrorReturnInt, RaceResultExeErrorReturnJson,
               RaceResultExeErrorReturnJsonInt, RaceResultExeErrorReturnJsonIntParse},
    .Codes = {{0, RaceResultExeErrorParams, EReport::Bug},
              {1, RaceResultExeErrorWrongParams, EReport::Bug},
              {2, RaceResultCheatSpeed},
              {3, RaceResultExeErrorMissingKey, EReport::Bug},
              {4, RaceResultExeErrorCorruptedData, EReport::Bug},
              {5, RaceResultExeErrorNoInstance, EReport::Bug},
              {6, RaceResultExeErrorItem, EReport::Bug},
              {7, RaceResultExeErrorResultParam, EReport::Bug}}};

}  // namespace

REGISTER_COMPONENT(Race);

Drive::Kind Race::GetKind() const {
    return {Account().NextTimes.StreetRace, Account().CooldownTimes.StreetRace, Notifications::STREET_RACE,
            RACE_RESULT_LADDER};
}

void Race::OnTapped() {
    const VehicleInstance* vehicle = VehicleInUse();
    if (!vehicle || !GameManager::Instance->CurrentVehicle) return UIManager::Warn(RaceNoVehicle);
    const Vehicle& item = *vehicle->Definition;
    if (!item.CanRace()) return UIManager::Warn(RaceWrongTier);
    if (vehicle->CurrentArmor <= 0) return UIManager::Warn(RaceVehicleDamaged);

    RacingVehicle = vehicle->InstanceID;
    PreviousCamLocation = GameManager::Instance->CamController->GetCameraLocation();
    PreviousCamSize = GameManager::Instance->CamController->GetCameraSize();
    UIManager::OpenScreen<RaceUI>(UIKeys::Race, this, [this, &item](RaceUI& screen) {
        RivalUI = &screen;
        screen.Initialize(*this, item);
    });
}

void Race::Close() {
    if (RivalUI) RivalUI->Owner().Destroy();
}

void Race::StartRace(const Vehicle& rival, int64_t bet) {
    if (Account().GetTotalMoney() < bet) return UIManager::Warn(RaceExeErrorNotEnoughMoney);
    CurrentBet = bet;
    // A penalty is looked for here and not by the ladder, since the screen has to close for it.
    const auto onReply = [point = Ref(this), &rival](const Reply& reply) {
        return !point || point->OnRequestSuccess(reply, rival);
    };
    RACE_LADDER.Send({{"Rival", rival.ID}, {"Bet", bet}}, onReply, Bound(this, &Race::Close));
}

bool Race::OnRequestSuccess(const Reply& reply, const Vehicle& rival) {
    if (reply.Code() != RACE_ACCEPTED) {
        const bool bIsSettled =
            GameManager::Instance->CheckHospitalJailTimeFromJson(reply.Result) || ResumeCooldown(reply);
        if (bIsSettled) Close();
        return bIsSettled;
    }
    Close();
    const IngameVehicle& mine = *GameManager::Instance->CurrentVehicle;
    Accept(rival.ID, {std::string(ROAD_STAGE)});
    PlayDriveToRace(mine.Picture(EVehicleRotation::Degrees200));
    const float roadLength =
        DrawDistance(Account().VehicleDistanceRanges.Car, std::max(mine.Item->Unlock, rival.Unlock));
    mine.Engine->Rev(Bound(this, &Race::SpawnGameplay, rival.ID, roadLength));
    return true;
}

bool Race::Settle(const Reply& reply, const RunReport& report) {
    using enum ERaceResult;
    const auto result = reply.Get<ERaceResult>(JsonKeys::Result);
    if (!result || *result > Unfinished) return false;
    if (*result >= Jailed && *result <= JailedWithLocation) {
        SettleArrest(reply, report, *result);
        return true;
    }

    BookWear(Account().MyVehicles.at(RacingVehicle), reply, report);
    const int64_t winnings = RaceWinnings(CurrentBet, Account().Bonuses.MoneyBonus);
    ActivityResult shown = result == Won ? BookRewards(reply, ECardType::VehicleWin, winnings) : BookLoss(reply);
    shown.Verdict = result == Won ? RACE_WON : RACE_LOST;
    if (result == Won) {
        Account().DailyJobProgresses.Update(EDailyJobType::Money, winnings);
        Account().DailyJobProgresses.Update(EDailyJobType::StreetRace, 1);
    }
    if (result != Unfinished) {
        BookSpeedRecord(report);
        BookDailyJobs(report);
    }
    // A refresh during the race would have shown the bet, which the server holds, as gone already.
    BookBalances(reply, false);
    GoBack();
    UIManager::SpawnResultUI(shown);
    return true;
}

ActivityResult Race::BookLoss(const Reply& reply) const {
    Account().UpdateMoney(-CurrentBet, true, true);
    return BookRewards(reply, ECardType::VehicleLose, 0);
}

void Race::SettleArrest(const Reply& reply, const RunReport& report, ERaceResult result) {
    const JailTerm term = RequireJailTerm(reply);
    const auto hold = reply.Require<TimeSpan>(JsonKeys::ImpoundTime);
    const Prices_Json fee{reply.Require<int64_t>(JsonKeys::Fee), reply.Require<int>(JsonKeys::FeeCoins)};
    const ActivityResult shown = BookLoss(reply);
    BookBalances(reply, false);
    if (result == ERaceResult::JailedWithHitmanJob) BookOffer(reply, EMessageType::HitmanJob);
    if (result == ERaceResult::JailedWithLocation) BookOffer(reply, EMessageType::PlayerLocation);

    Account().MyVehicles.at(RacingVehicle).CurrentArmor = report.Armor;
    Account().ImpoundVehicle(RacingVehicle, hold, fee);
    Account().CurrentVehicle.reset();
    GameManager::Instance->GotoJail(term, shown);
    GameManager::Instance->ChangeVehicle(std::nullopt);
}

void Race::OnResultFail(std::string_view popup) {
    GoBack();
    Account().UpdateMoney(-CurrentBet, true, true);
    ShowOutcome(BadNews(popup), [untilConfirmed = HudHold{EHud::Messages}] {});
}

void Race::GoBack() {
    GameManager& director = *GameManager::Instance;
    director.EndGameplay();
    director.DefaultMusic();
    director.CamController->CutTo(PreviousCamLocation, PreviousCamSize);
    director.CurrentVehicle->UpdatePlacement(Places::StreetRace);
    UIManager::StartFadeOutScreen();
}

}  // namespace game
