/*
 * Holds two constant tables that match failed replies of the heist functions to the popups that
 * explain them. They contain no logic of their own. The header must stay included here: a `const`
 * at namespace scope is visible to other files only if it has been declared `extern`.
 */
#include "game/heist/crew/HeistLadders.h"

#include "rules/heist/HeistCodes.h"

namespace game {

// The entries without `EReport::Bug` are those the crew can put right: a missing weapon, vehicle
// or area. Codes 0 and 1 are plain numbers, so a named code with either value would clash with
// them.
const ReplyLadder HEIST_LADDER{.Function = API::Heist,
                               .Errors = {PopupKeys::HeistError, PopupKeys::HeistExeError,
                                          PopupKeys::HeistExeErrorReturnInt, PopupKeys::HeistExeErrorReturnJson},
                               .Codes = {{0, PopupKeys::HeistExeErrorParams, EReport::Bug},
                                         {1, PopupKeys::HeistExeErrorWrongParams, EReport::Bug},
                                         {HeistCodes::NO_WEAPON, PopupKeys::HeistExeErrorWeapon},
                                         {HeistCodes::NO_VEHICLE, PopupKeys::HeistExeErrorVehicle},
                                         {HeistCodes::NO_AREA_CHOSEN, PopupKeys::HeistExeErrorArea},
                                         {HeistCodes::NO_STATISTICS, PopupKeys::HeistExeErrorStats, EReport::Bug},
                                         {HeistCodes::NOT_OWNED, PopupKeys::HeistExeErrorInstance, EReport::Bug},
                                         {HeistCodes::WRONG_ITEM, PopupKeys::HeistExeErrorItem, EReport::Bug}},
                               .bReadsPenalty = true};

// The codes come from a separate set, so the same number may mean something else than in the table
// above. `Errors` goes by position and must keep the same order.
const ReplyLadder HEIST_DRIVER_LADDER{
    .Function = API::HeistDriver,
    .Errors = {PopupKeys::HeistDriverError, PopupKeys::HeistDriverExeError, PopupKeys::HeistDriverExeErrorReturnInt,
               PopupKeys::HeistDriverExeErrorReturnJson},
    .Codes = {{0, PopupKeys::HeistDriverExeErrorParams, EReport::Bug},
              {1, PopupKeys::HeistDriverExeErrorWrongParams, EReport::Bug},
              {HeistDriverCodes::NOT_AT_HAND, PopupKeys::HeistDriverExeErrorWrongItem, EReport::Bug},
              {HeistDriverCodes::UNKNOWN_ITEM, PopupKeys::HeistDriverExeErrorItem, EReport::Bug},
              {HeistDriverCodes::TOO_FEW_SEATS, PopupKeys::HeistDriverExeErrorSeats}},
    .bReadsPenalty = true};

}  // namespace game
