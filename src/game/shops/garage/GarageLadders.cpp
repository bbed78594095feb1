/*
 * Builds, for each garage call to the server, the table of its function, its error popups and its
 * numbered refusals, with whether each is reported as a bug. Some refusals show that the game's
 * record is out of date, and those carry a handler that corrects it. A handler is made along with
 * its table but runs only when a reply brings its code, so it holds the vehicle's id and looks the
 * vehicle up at that time.
 */
#include "game/shops/garage/GarageLadders.h"

#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "strings/API.h"
#include "strings/Popup.h"

namespace game {

namespace GarageLadders {
namespace {

using namespace PopupKeys;

// Used where the server's refusal means that there is nothing left to repair. The id must still be
// in the account when the reply comes.
ReplyHandler MarkRepaired(const std::string& id) {
    return [id](const Reply&) { Account().MyVehicles.at(id).Repair(); };
}

// Unimpound and Abandon share this, since both can be refused because the vehicle is not
// impounded. The record is freed before the notifications hear of it.
ReplyHandler MarkFree(const std::string& id) {
    return [id](const Reply&) {
        Account().MyVehicles.at(id).Unimpound();
        Notifications::OnUnimpoundVehicle(id);
    };
}

// Brings the record to the zero that the server already has, after which the details panel
// disables the button for lowering the level.
ReplyHandler MarkUnwanted(const std::string& id) {
    return [id](const Reply&) { Account().MyVehicles.at(id).Condition = 0; };
}

}  // namespace

// No refusal here corrects the account, so no id is needed.
ReplyLadder Sell() {
    return {.Function = API::SellVehicle,
            .Errors = {GarageSellError, GarageSellExeError, GarageSellExeErrorReturnInt, GarageSellExeErrorReturnJson},
            .Codes = {{0, GarageSellExeErrorParams, EReport::Bug},
                      {1, GarageSellExeErrorWrongParams, EReport::Bug},
                      {2, GarageSellExeErrorNoInstance, EReport::Bug},
                      {3, GarageSellExeErrorWrongItem, EReport::Bug},
                      {4, GarageSellExeErrorItem, EReport::Bug}}};
}

// Codes 4 and 5 both mark the vehicle repaired, but only 5 is reported. For example, if the game
// still counts a vehicle as damaged and the server answers 4, the player gets the full-armor popup
// and the record is put right without a report.
ReplyLadder Repair(const std::string& instanceID) {
    return {.Function = API::RepairVehicle,
            .Errors = {GarageRepairError, GarageRepairExeError, GarageRepairExeErrorReturnInt,
                       GarageRepairExeErrorReturnJson},
            .Codes = {{0, GarageRepairExeErrorParams, EReport::Bug},
                      {1, GarageRepairExeErrorWrongParams, EReport::Bug},
                      {2, GarageRepairExeErrorNoInstance, EReport::Bug},
                      {3, GarageRepairExeErrorWrongItem, EReport::Bug},
                      {4, GarageRepairExeErrorFullArmor, EReport::None, MarkRepaired(instanceID)},
                      {5, GarageRepairExeErrorItem, EReport::Bug, MarkRepaired(instanceID)}},
            .NotEnough = {GarageRepairExeErrorNotEnoughMoney, GarageRepairExeErrorNotEnoughCoins},
            .bReadsPenalty = true};
}

// Code 4 frees the vehicle in the game's record and is reported as a bug, while the same finding
// in Abandon is not. The fee can be short in money or in coins, hence the two popups.
ReplyLadder Unimpound(const std::string& instanceID) {
    return {.Function = API::UnimpoundVehicle,
            .Errors = {GarageUnimpoundError, GarageUnimpoundExeError, GarageUnimpoundExeErrorReturnInt,
                       GarageUnimpoundExeErrorReturnJson},
            .Codes = {{0, GarageUnimpoundExeErrorParams, EReport::Bug},
                      {1, GarageUnimpoundExeErrorWrongParams, EReport::Bug},
                      {2, GarageUnimpoundExeErrorNoInstance, EReport::Bug},
                      {3, GarageUnimpoundExeErrorWrongItem, EReport::Bug},
                      {4, GarageUnimpoundExeErrorNotImpounded, EReport::Bug, MarkFree(instanceID)}},
            .NotEnough = {GarageUnimpoundExeErrorNotEnoughMoney, GarageUnimpoundExeErrorNotEnoughCoins},
            .bReadsPenalty = true};
}

// Nothing is paid here, so there are no popups for a shortage and no penalty is read.
ReplyLadder Abandon(const std::string& instanceID) {
    return {.Function = API::AbandonVehicle,
            .Errors = {GarageAbandonError, GarageAbandonExeError, GarageAbandonExeErrorReturnInt,
                       GarageAbandonExeErrorReturn},
            .Codes = {{0, GarageAbandonExeErrorParams, EReport::Bug},
                      {1, GarageAbandonExeErrorWrongParams, EReport::Bug},
                      {2, GarageAbandonExeErrorNoInstance, EReport::Bug},
                      {3, GarageAbandonExeErrorWrongItem, EReport::Bug},
                      {4, GarageAbandonExeErrorNotImpounded, EReport::None, MarkFree(instanceID)}}};
}

// Code 4 means that the level was already zero, which is corrected without a report.
ReplyLadder LowerLevel(const std::string& instanceID) {
    return {.Function = API::LowerConditionVehicle,
            .Errors = {GarageLowerLevelError, GarageLowerLevelExeError, GarageLowerLevelExeErrorReturnInt,
                       GarageLowerLevelExeErrorReturnJson},
            .Codes = {{0, GarageLowerLevelExeErrorParams, EReport::Bug},
                      {1, GarageLowerLevelExeErrorWrongParams, EReport::Bug},
                      {2, GarageLowerLevelExeErrorNoInstance, EReport::Bug},
                      {3, GarageLowerLevelExeErrorWrongItem, EReport::Bug},
                      {4, GarageLowerLevelExeErrorAlreadyZero, EReport::None, MarkUnwanted(instanceID)}},
            .NotEnough = {GarageLowerLevelExeErrorNotEnoughMoney, GarageLowerLevelExeErrorNotEnoughCoins},
            .bReadsPenalty = true};
}

// Code 2 is a refusal of its own here, which moves the missing instance and the wrong item to 3
// and 4. In the other tables they are 2 and 3, so rows cannot be copied across unchanged.
ReplyLadder Update() {
    return {.Function = API::UpdateVehicle,
            .Errors = {GarageUpdateError, GarageUpdateExeError, GarageUpdateExeErrorReturnInt,
                       GarageUpdateExeErrorReturnJson},
            .Codes = {{0, GarageUpdateExeErrorParams, EReport::Bug},
                      {1, GarageUpdateExeErrorWrongParams, EReport::Bug},
                      {2, GarageUpdateExeErrorVehicle, EReport::Bug},
                      {3, GarageUpdateExeErrorNoInstance, EReport::Bug},
                      {4, GarageUpdateExeErrorWrongItem, EReport::Bug}}};
}

}  // namespace GarageLadders

}  // namespace game
