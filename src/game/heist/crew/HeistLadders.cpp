#include "game/heist/crew/HeistLadders.h"

namespace game {

using namespace PopupKeys;

const ReplyLadder HEIST_LADDER{.Function = API::Heist,
                               .Errors = {HeistError, HeistExeError, HeistExeErrorReturnInt, HeistExeErrorReturnJson},
                               .Codes = {{0, HeistExeErrorParams, EReport::Bug},
                                         {1, HeistExeErrorWrongParams, EReport::Bug},
                                         {2, HeistExeErrorWeapon},
                                         {5, HeistExeErrorVehicle},
                                         {6, HeistExeErrorArea},
                                         {7, HeistExeErrorStats, EReport::Bug},
                                         {8, HeistExeErrorInstance, EReport::Bug},
                                         {9, HeistExeErrorItem, EReport::Bug}},
                               .bReadsPenalty = true};

const ReplyLadder HEIST_DRIVER_LADDER{
    .Function = API::HeistDriver,
    .Errors = {HeistDriverError, HeistDriverExeError, HeistDriverExeErrorReturnInt, HeistDriverExeErrorReturnJson},
    .Codes = {{0, HeistDriverExeErrorParams, EReport::Bug},
              {1, HeistDriverExeErrorWrongParams, EReport::Bug},
              {3, HeistDriverExeErrorWrongItem, EReport::Bug},
              {4, HeistDriverExeErrorItem, EReport::Bug},
              {5, HeistDriverExeErrorSeats}},
    .bReadsPenalty = true};

}  // namespace game
