#include "game/driving/VehicleTheft.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/account/Storage.h"
#include "game/account/calls/Booking.h"
#include "game/account/items/Items.h"
#include "game/crime/Interludes.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "strings/API.h"
#include "strings/Characters.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace rules {
ENUM_NAMES(EDriveType, CarTheft, MotorcycleTheft);
}

namespace game {
namespace {

using namespace PopupKeys;

const ReplyLadder THEFT_LADDER{
    .Function = API::VehicleTheft,
    .Errors = {VehicleTheftError, VehicleTheftExeError, VehicleTheftExeErrorReturnInt, VehicleTheftExeErrorReturnJson},
    .Codes = {{0, VehicleTheftExeErrorParams, EReport::Bug},
              {1, VehicleTheftExeErrorWrongParams, EReport::Bug},
              {2, VehicleTheftExeErrorType, EReport::Bug}},
    .bReadsPenalty = true};

const ReplyLadder THEFT_RESULT_LADDER{
    .Function = API::VehicleTheftResult,
    .Errors = {VehicleTheftResultError, VehicleTheftResultExeError, VehicleTheftResultExeErrorReturnInt,
               VehicleTheftResultExeErrorReturnJson, VehicleTheftResultExeErrorReturnJsonInt,
               VehicleTheftResultExeErrorReturnJsonIntParse},
    .Codes = {{0, VehicleTheftResultExeErrorParams, EReport::Bug},
              {1, VehicleTheftResultExeErrorWrongParams, EReport::Bug},
              {2, VehicleTheftResultCheatSpeed, EReport::None, BookCheatMark},
              {3, VehicleTheftResultExeErrorType, EReport::Bug},
              {4, VehicleTheftResultExeErrorMissingKey, EReport::Bug},
              {5, VehicleTheftResultExeErrorCorruptedData, EReport::Bug},
              {6, VehicleTheftResultExeErrorResultParam, EReport::Bug},
              {7, VehicleTheftResultExeErrorItem, EReport::Bug},
              {8, VehicleTheftResultExeCheatArmor, EReport::None, BookCheatMark}}};

}  // namespace

REGISTER_COMPONENT(VehicleTheft);

void VehicleTheft::Describe(Fields& fields) {
    Drive::Describe(fields);
    FIELDS(DriveType);
}

Drive::Kind VehicleTheft::GetKind() const {
    auto& next = Account().NextTimes;
    const auto& cooldowns = Account().CooldownTimes;
    if (IsMotorcycle()) {
        return {next.MotorcycleDealership, cooldowns.MotorcycleDealership, Notifications::MOTORCYCLE_DEALERSHIP,
                THEFT_RESULT_LADDER};
    }
    return {next.CarDealership, cooldowns.CarDealership, Notifications::CAR_DEALERSHIP, THEFT_RESULT_LADDER};
}

void VehicleTheft::OnTapped() {
    if (!Storage::Garage().IsFull()) return Request();
    AskFirst(VehicleTheftGarageFull, Bound(this, &VehicleTheft::Request));
}

void VehicleTheft::Request() {
    THEFT_LADDER.Send({{"Type", DriveType}},
                      [point = Ref(this)](const Reply& reply) { return !point || point->OnRequestSuccess(reply); });
}

bool VehicleTheft::OnRequestSuccess(const Reply& reply) {
    const auto itemID = reply.Text(JsonKeys::ItemID);
    if (!itemID) {
        // The server has settled the tutorial's theft, and it was only its answer that got lost.
        if (reply.Has(JsonKeys::Time) && TutorialManager::IsAt(TutorialSteps::THEFT))
            TutorialManager::Instance->MoveOnTo(TutorialSteps::GARAGE);
        return ResumeCooldown(reply);
    }

    const float roadLength = GetRoadLength(AllItems().AllVehicles.At(*itemID));
    const auto thief = Account().ForGender(Characters::MaleCharacter_Side, Characters::FemaleCharacter_Side);
    Accept(*itemID, {std::string(THEFT_STAGE), std::string(thief)});
    PlayVehicleTheft(*itemID);
    const auto sound = IsMotorcycle() ? Sounds::MotorcycleTheft : Random::Looks().Pick(Sounds::CarTheft);
    GameManager::Instance->PlaySFXCallback(sound, false,
                                           Bound(this, &VehicleTheft::SpawnGameplay, *itemID, roadLength));
    return true;
}

float VehicleTheft::GetRoadLength(const Vehicle& vehicle) const {
    const auto& ranges = Account().VehicleDistanceRanges;
    return THEFT_ROAD_SHARE * DrawDistance(IsMotorcycle() ? ranges.Motorcycle : ranges.Car, vehicle.Unlock);
}

bool VehicleTheft::Settle(const Reply& reply, const RunReport& report) {
    using enum ETheftResult;
    const auto result = reply.Get<ETheftResult>(JsonKeys::Result);
    if (!result || *result > Wrecked) return false;
    const bool bIsJailed = result == Jailed || result == JailedWithLocation;
    const JailTerm term = bIsJailed ? RequireJailTerm(reply) : JailTerm();

    const ActivityResult shown = *result <= SoldWithHitmanJob ? BookGetaway(reply, report, *result < Sold)
                                                              : BookRewards(reply, ECardType::VehicleLose, 0);
    if (result == KeptWithHitmanJob || result == SoldWithHitmanJob) BookOffer(reply, EMessageType::HitmanJob);
    if (result == JailedWithLocation) BookOffer(reply, EMessageType::PlayerLocation);

    GameManager& director = *GameManager::Instance;
    bIsJailed ? director.GotoJail(term, shown) : director.GotoSafehouse(shown);
    TutorialManager::Instance->UpdateTutorial(TutorialSteps::GARAGE);
    return true;
}

// A vehicle for which the garage has no room is sold on the spot.
ActivityResult VehicleTheft::BookGetaway(const Reply& reply, const RunReport& report, bool bIsKept) const {
    if (bIsKept) {
        const auto itemID = reply.Require<std::string>(JsonKeys::ItemID);
        BookWear(Account().NewVehicle(itemID, reply.Require<std::string>(JsonKeys::InstanceID)), reply, report);
        BookSpeedRecord(report);
    }
    ActivityResult shown =
        BookRewards(reply, ECardType::VehicleWin, bIsKept ? 0 : reply.Require<int64_t>(JsonKeys::Price));
    BookDailyJobs(report);
    Account().DailyJobProgresses.Update(DailyJobOf(DriveType), 1);
    return shown;
}

void VehicleTheft::OnResultFail(std::string_view popup) {
    GameManager::Instance->AbandonGameplay(popup);
}

}  // namespace game
