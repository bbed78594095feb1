/*
 * Describes, as constant tables, how the server can refuse or fail a request about the gang's
 * garage: which popup answers each bad reply, which of them ask for a bug report, and what a
 * caller needs before it may ask. The garage screen checks the permission through a table before
 * it asks the player anything, then sends the call through the same table. Outcomes that change a
 * particular vehicle are left out here, because the screen's reply handlers deal with them.
 */
#include "game/trading/garage/GangGarageLadders.h"

#include "rules/trading/Transports.h"

namespace game::GangGarageLadders {

using namespace PopupKeys;

// BuyVehicle tests the garage's room and the safe before it sends, yet GARAGE_FULL and SAFE_SHORT
// still have entries, since other members may have changed either meanwhile. BookGang then takes
// over the newer figures. These codes come from GangBuyVehicleReply, FORBIDDEN included, while the
// other three ladders take theirs from GangVehicleReply.
const GangLadder BUY{
    .Ladder = {.Function = API::GangBuyVehicle,
               .Errors = {BuyVehicleGangError, BuyVehicleGangExeError, BuyVehicleGangExeErrorReturnInt,
                          BuyVehicleGangExeErrorReturnJson, BuyVehicleGangExeErrorReturnJsonInt,
                          BuyVehicleGangExeErrorReturnJsonIntParse},
               .Codes = {{0, BuyVehicleGangExeErrorParams, EReport::Bug},
                         {1, BuyVehicleGangExeErrorWrongParams, EReport::Bug},
                         {GangBuyVehicleReply::WRONG_ITEM, BuyVehicleGangExeErrorWrongItem, EReport::Bug},
                         {GangBuyVehicleReply::NO_ID, BuyVehicleGangExeErrorID, EReport::Bug},
                         {GangBuyVehicleReply::NO_ITEM, BuyVehicleGangExeErrorItem, EReport::Bug},
                         {GangBuyVehicleReply::LEVEL_TOO_LOW, BuyVehicleGangExeErrorLocked}},
               .Results = {{GangBuyVehicleReply::GARAGE_FULL, BuyVehicleGangGarageFull, EReport::None, BookGang},
                           {GangBuyVehicleReply::SAFE_SHORT, BuyVehicleGangNotEnoughMoney, EReport::None, BookGang}}},
    .NoGang = BuyVehicleGangExeErrorNoGang,
    .Needs = {EGangPermissions::Garage, GangBuyVehicleReply::FORBIDDEN, BuyVehicleGangExeErrorPermission}};

// NOT_FOUND has no entry because OnGangSell answers it and removes the vehicle. IMPOUNDED is not
// known to that handler, so it must stand here.
const GangLadder SELL{
    .Ladder = {.Function = API::GangSellVehicle,
               .Errors = {SellVehicleGangError, SellVehicleGangExeError, SellVehicleGangExeErrorReturnInt,
                          SellVehicleGangExeErrorReturnJson, SellVehicleGangExeErrorReturnJsonInt,
                          SellVehicleGangExeErrorReturnJsonIntParse},
               .Codes = {{0, SellVehicleGangExeErrorParams, EReport::Bug},
                         {1, SellVehicleGangExeErrorWrongParams, EReport::Bug},
                         {GangVehicleReply::NO_ITEM, SellVehicleGangExeErrorItem, EReport::Bug}},
               .Results = {{GangSellVehicleReply::IMPOUNDED, SellVehicleGangExeErrorImpounded, EReport::None,
                            BookGang}}},
    .NoGang = SellVehicleGangExeErrorNoGang,
    .Needs = {EGangPermissions::Garage, GangVehicleReply::FORBIDDEN, SellVehicleGangExeErrorPermission}};

// Only the short safe is listed as a result. OnGangUnimpound answers the rest, since each of those
// corrects the vehicle's own record.
const GangLadder UNIMPOUND{
    .Ladder = {.Function = API::GangUnimpoundVehicle,
               .Errors = {UnimpoundVehicleGangError, UnimpoundVehicleGangExeError,
                          UnimpoundVehicleGangExeErrorReturnInt, UnimpoundVehicleGangExeErrorReturnJson,
                          UnimpoundVehicleGangExeErrorReturnJsonInt, UnimpoundVehicleGangExeErrorReturnJsonIntParse},
               .Codes = {{0, UnimpoundVehicleGangExeErrorParams, EReport::Bug},
                         {1, UnimpoundVehicleGangExeErrorWrongParams, EReport::Bug}},
               .Results = {{GangUnimpoundReply::SAFE_SHORT, UnimpoundVehicleGangNotEnoughMoney, EReport::None,
                            BookGang}}},
    .NoGang = UnimpoundVehicleGangExeErrorNoGang,
    .Needs = {EGangPermissions::Garage, GangVehicleReply::FORBIDDEN, UnimpoundVehicleGangExeErrorPermission}};

// There are no Results: abandoning takes nothing from the safe, and OnGangAbandon covers the
// states that the vehicle can be in.
const GangLadder ABANDON{
    .Ladder = {.Function = API::GangAbandonVehicle,
               .Errors = {AbandonVehicleGangError, AbandonVehicleGangExeError, AbandonVehicleGangExeErrorReturnInt,
                          AbandonVehicleGangExeErrorReturnJson, AbandonVehicleGangExeErrorReturnJsonInt,
                          AbandonVehicleGangExeErrorReturnJsonIntParse},
               .Codes = {{0, AbandonVehicleGangExeErrorParams, EReport::Bug},
                         {1, AbandonVehicleGangExeErrorWrongParams, EReport::Bug}}},
    .NoGang = AbandonVehicleGangExeErrorNoGang,
    .Needs = {EGangPermissions::Garage, GangVehicleReply::FORBIDDEN, AbandonVehicleGangExeErrorPermission}};

}  // namespace game::GangGarageLadders
