#include "game/heist/crew/HeistLadders.h"

namespace game {

const ReplyLadder HEIST_LADDER{.Function = API::Heist,
                               .Errors = {PopupKeys::HeistError, PopupKeys::HeistExeError,
                                          PopupKeys::HeistExeErrorReturnInt, PopupKeys::HeistExeErrorReturnJson},
                               .Codes = {{0, PopupKeys::HeistExeErrorParams, EReport::Bug},
                                         {1, PopupKeys::HeistExeErrorWrongParams, EReport::Bug},
                                         {2, PopupKeys::HeistExeErrorWeapon},
                                         {5, PopupKeys::HeistExeErrorVehicle},
                                         {6, PopupKeys::HeistExeErrorArea},
                                         {7, PopupKeys::HeistExeErrorStats, EReport::Bug},
                                         {8, PopupKeys::HeistExeErrorInstance, EReport::Bug},
                                         {9, PopupKeys::HeistExeErrorItem, EReport::Bug}},
                               .bReadsPenalty = true};

const ReplyLadder HEIST_DRIVER_LADDER{
    .Function = API::HeistDriver,
    .Errors = {PopupKeys::HeistDriverError, PopupKeys::HeistDriverExeError, PopupKeys::HeistDriverExeErrorReturnInt,
               PopupKeys::HeistDriverExeErrorReturnJson},
    .Codes = {{0, PopupKeys::HeistDriverExeErrorParams, EReport::Bug},
              {1, PopupKeys::HeistDriverExeErrorWrongParams, EReport::Bug},
              {3, PopupKeys::HeistDriverExeErrorWrongItem, EReport::Bug},
              {4, PopupKeys::HeistDriverExeErrorItem, EReport::Bug},
              {5, PopupKeys::HeistDriverExeErrorSeats}},
    .bReadsPenalty = true};

}  // namespace game
