#pragma once

#include "strings/MessageKey.h"

// The popups of trading, warehouses and the port.
namespace StringLibrary::Popup {

// ArmsTraffickingBuy.
inline constexpr MessageKey ArmsTraffickingBuyInventoryFull = "arms_trafficking_buy_inventory_full";
inline constexpr MessageKey ArmsTraffickingBuyInventoryLimit = "arms_trafficking_buy_inventory_limit";
inline constexpr MessageKey ArmsTraffickingBuyNotEnoughMoney = "arms_trafficking_buy_not_enough_money";
inline constexpr MessageKey ArmsTraffickingBuyError = "arms_trafficking_buy_error";
inline constexpr MessageKey ArmsTraffickingBuyExeError = "arms_trafficking_buy_exe_error";
inline constexpr MessageKey ArmsTraffickingBuyExeErrorReturnInt = "arms_trafficking_buy_exe_error_return_int";
inline constexpr MessageKey ArmsTraffickingBuyExeErrorReturnJson = "arms_trafficking_buy_exe_error_return_json";
inline constexpr MessageKey ArmsTraffickingBuyExeErrorReturnJsonInt = "arms_trafficking_buy_exe_error_return_json_int";
inline constexpr MessageKey ArmsTraffickingBuyExeErrorReturnJsonIntParse =
    "arms_trafficking_buy_exe_error_return_json_int_parse";
inline constexpr MessageKey ArmsTraffickingBuyExeErrorParams = "arms_trafficking_buy_exe_error_params";
inline constexpr MessageKey ArmsTraffickingBuyExeErrorWrongParams = "arms_trafficking_buy_exe_error_wrong_params";
inline constexpr MessageKey ArmsTraffickingBuyExeErrorNoBox = "arms_trafficking_buy_exe_error_no_box";
inline constexpr MessageKey ArmsTraffickingBuyExeErrorPermission = "arms_trafficking_buy_exe_error_permission";
inline constexpr MessageKey ArmsTraffickingBuyExeErrorNoGang = "arms_trafficking_buy_exe_error_no_gang";
inline constexpr MessageKey ArmsTraffickingBuySuccess = "arms_trafficking_buy_success";

// ArmsTraffickingSell.
inline constexpr MessageKey ArmsTraffickingSellTime = "arms_trafficking_sell_time";
inline constexpr MessageKey ArmsTraffickingSellInventory = "arms_trafficking_sell_inventory";
inline constexpr MessageKey ArmsTraffickingSellExceedLimit = "arms_trafficking_sell_exceed_limit";
inline constexpr MessageKey ArmsTraffickingSellSafeFull = "arms_trafficking_sell_safe_full";
inline constexpr MessageKey ArmsTraffickingSellError = "arms_trafficking_sell_error";
inline constexpr MessageKey ArmsTraffickingSellExeError = "arms_trafficking_sell_exe_error";
inline constexpr MessageKey ArmsTraffickingSellExeErrorReturnInt = "arms_trafficking_sell_exe_error_return_int";
inline constexpr MessageKey ArmsTraffickingSellExeErrorReturnJson = "arms_trafficking_sell_exe_error_return_json";
inline constexpr MessageKey ArmsTraffickingSellExeErrorReturnJsonInt =
    "arms_trafficking_sell_exe_error_return_json_int";
inline constexpr MessageKey ArmsTraffickingSellExeErrorReturnJsonIntParse =
    "arms_trafficking_sell_exe_error_return_json_int_parse";
inline constexpr MessageKey ArmsTraffickingSellExeErrorParams = "arms_trafficking_sell_exe_error_params";
inline constexpr MessageKey ArmsTraffickingSellExeErrorWrongParams = "arms_trafficking_sell_exe_error_wrong_params";
inline constexpr MessageKey ArmsTraffickingSellExeErrorNoBox = "arms_trafficking_sell_exe_error_no_box";
inline constexpr MessageKey ArmsTraffickingSellExeErrorPermission = "arms_trafficking_sell_exe_error_permission";
inline constexpr MessageKey ArmsTraffickingSellExeErrorNoGang = "arms_trafficking_sell_exe_error_no_gang";
inline constexpr MessageKey ArmsTraffickingSellExeErrorInventory = "arms_trafficking_sell_exe_error_inventory";
inline constexpr MessageKey ArmsTraffickingSellExeErrorVehicleNotFound =
    "arms_trafficking_sell_exe_error_vehicle_not_found";
inline constexpr MessageKey ArmsTraffickingSellExeErrorVehicleUsed = "arms_trafficking_sell_exe_error_vehicle_used";
inline constexpr MessageKey ArmsTraffickingSellExeErrorVehicleImpounded =
    "arms_trafficking_sell_exe_error_vehicle_impounded";
inline constexpr MessageKey ArmsTraffickingSellItems = "arms_trafficking_sell_items";
inline constexpr MessageKey ArmsTraffickingSellCaughtResult = "arms_trafficking_sell_caught_result";
inline constexpr MessageKey ArmsTraffickingSellSuccess = "arms_trafficking_sell_success";

// BuyBusiness.
inline constexpr MessageKey BuyBusinessError = "buy_business_error";
inline constexpr MessageKey BuyBusinessExeError = "buy_business_exe_error";
inline constexpr MessageKey BuyBusinessExeErrorReturnInt = "buy_business_exe_error_return_int";
inline constexpr MessageKey BuyBusinessExeErrorReturnJson = "buy_business_exe_error_return_json";
inline constexpr MessageKey BuyBusinessExeErrorParams = "buy_business_exe_error_params";
inline constexpr MessageKey BuyBusinessExeErrorWrongParams = "buy_business_exe_error_wrong_params";
inline constexpr MessageKey BuyBusinessExeErrorIndex = "buy_business_exe_error_index";
inline constexpr MessageKey BuyBusinessExeErrorAlreadyBought = "buy_business_exe_error_already_bought";
inline constexpr MessageKey BuyBusinessExeErrorLevelLimit = "buy_business_exe_error_level_limit";
inline constexpr MessageKey BuyBusinessNotEnoughMoney = "buy_business_not_enough_money";
inline constexpr MessageKey BuyBusinessNotEnoughCoins = "buy_business_not_enough_coins";
inline constexpr MessageKey BuyBusinessSuccess = "buy_business_success";

// BuyWarehouse.
inline constexpr MessageKey BuyWarehouseError = "buy_warehouse_error";
inline constexpr MessageKey BuyWarehouseExeError = "buy_warehouse_exe_error";
inline constexpr MessageKey BuyWarehouseExeErrorReturnInt = "buy_warehouse_exe_error_return_int";
inline constexpr MessageKey BuyWarehouseExeErrorReturnJson = "buy_warehouse_exe_error_return_json";
inline constexpr MessageKey BuyWarehouseExeErrorParams = "buy_warehouse_exe_error_parms";
inline constexpr MessageKey BuyWarehouseExeErrorWrongParams = "buy_warehouse_exe_error_wrong_parms";
inline constexpr MessageKey BuyWarehouseExeErrorLevel = "buy_warehouse_exe_error_level";
inline constexpr MessageKey BuyWarehouseExeErrorAlreadyBought = "buy_warehouse_exe_error_already_bought";
inline constexpr MessageKey BuyWarehouseNotEnoughMoney = "buy_warehouse_not_enough_money";
inline constexpr MessageKey BuyWarehouseNotEnoughCoins = "buy_warehouse_not_enough_coins";
inline constexpr MessageKey BuyWarehouseSuccess = "buy_warehouse_success";

// WarehouseBuyVehicle.
inline constexpr MessageKey WarehouseBuyVehicleError = "warehouse_buy_vehicle_error";
inline constexpr MessageKey WarehouseBuyVehicleExeError = "warehouse_buy_vehicle_exe_error";
inline constexpr MessageKey WarehouseBuyVehicleExeErrorParams = "warehouse_buy_vehicle_exe_error_params";
inline constexpr MessageKey WarehouseBuyVehicleExeErrorWrongParams = "warehouse_buy_vehicle_exe_error_wrong_params";
inline constexpr MessageKey WarehouseBuyVehicleExeErrorNoWarehouse = "warehouse_buy_vehicle_exe_error_no_warehouse";
inline constexpr MessageKey WarehouseBuyVehicleExeErrorWrongItem = "warehouse_buy_vehicle_exe_error_wrong_item";
inline constexpr MessageKey WarehouseBuyVehicleExeErrorGarageFull = "warehouse_buy_vehicle_exe_error_garage_full";
inline constexpr MessageKey WarehouseBuyVehicleExeErrorID = "warehouse_buy_vehicle_exe_error_id";
inline constexpr MessageKey WarehouseBuyVehicleExeErrorItem = "warehouse_buy_vehicle_exe_error_item";
inline constexpr MessageKey WarehouseBuyVehicleExeErrorLevel = "warehouse_buy_vehicle_exe_error_level";
inline constexpr MessageKey WarehouseBuyVehicleExeErrorReturnInt = "warehouse_buy_vehicle_exe_error_return_int";
inline constexpr MessageKey WarehouseBuyVehicleExeErrorReturnJson = "warehouse_buy_vehicle_exe_error_return_json";
inline constexpr MessageKey WarehouseBuyVehicleNotEnoughMoney = "warehouse_buy_vehicle_not_enough_money";
inline constexpr MessageKey WarehouseBuyVehicleNotEnoughCoins = "warehouse_buy_vehicle_not_enough_coins";
inline constexpr MessageKey WarehouseBuyVehicleSuccess = "warehouse_buy_vehicle_success";

// WarehouseSellVehicle.
inline constexpr MessageKey WarehouseSellVehicleError = "warehouse_sell_vehicle_error";
inline constexpr MessageKey WarehouseSellVehicleExeError = "warehouse_sell_vehicle_exe_error";
inline constexpr MessageKey WarehouseSellVehicleExeErrorParams = "warehouse_sell_vehicle_exe_error_params";
inline constexpr MessageKey WarehouseSellVehicleExeErrorWrongParams = "warehouse_sell_vehicle_exe_error_wrong_params";
inline constexpr MessageKey WarehouseSellVehicleExeErrorNoWarehouse = "warehouse_sell_vehicle_exe_error_no_warehouse";
inline constexpr MessageKey WarehouseSellVehicleExeErrorNotFound = "warehouse_sell_vehicle_exe_error_not_found";
inline constexpr MessageKey WarehouseSellVehicleExeErrorItem = "warehouse_sell_vehicle_exe_error_item";
inline constexpr MessageKey WarehouseSellVehicleExeErrorImpounded = "warehouse_sell_vehicle_exe_error_impounded";
inline constexpr MessageKey WarehouseSellVehicleExeErrorReturnInt = "warehouse_sell_vehicle_exe_error_return_int";
inline constexpr MessageKey WarehouseSellVehicleExeErrorReturnJson = "warehouse_sell_vehicle_exe_error_return_json";
inline constexpr MessageKey WarehouseSellVehicleSuccess = "warehouse_sell_vehicle_success";

// WarehouseUnimpoundVehicle.
inline constexpr MessageKey WarehouseUnimpoundVehicleError = "warehouse_unimpound_vehicle_error";
inline constexpr MessageKey WarehouseUnimpoundVehicleExeError = "warehouse_unimpound_vehicle_exe_error";
inline constexpr MessageKey WarehouseUnimpoundVehicleExeErrorParams = "warehouse_unimpound_vehicle_exe_error_params";
inline constexpr MessageKey WarehouseUnimpoundVehicleExeErrorWrongParams =
    "warehouse_unimpound_vehicle_exe_error_wrong_params";
inline constexpr MessageKey WarehouseUnimpoundVehicleExeErrorNoWarehouse =
    "warehouse_unimpound_vehicle_exe_error_no_warehouse";
inline constexpr MessageKey WarehouseUnimpoundVehicleExeErrorNotFound =
    "warehouse_unimpound_vehicle_exe_error_not_found";
inline constexpr MessageKey WarehouseUnimpoundVehicleExeErrorNotImpounded =
    "warehouse_unimpound_vehicle_exe_error_not_impounded";
inline constexpr MessageKey WarehouseUnimpoundVehicleExeErrorReturnInt =
    "warehouse_unimpound_vehicle_exe_error_return_int";
inline constexpr MessageKey WarehouseUnimpoundVehicleExeErrorReturnJson =
    "warehouse_unimpound_vehicle_exe_error_return_json";
inline constexpr MessageKey WarehouseUnimpoundVehicleNotEnoughMoney = "warehouse_unimpound_vehicle_not_enough_money";
inline constexpr MessageKey WarehouseUnimpoundVehicleNotEnoughCoins = "warehouse_unimpound_vehicle_not_enough_coins";
inline constexpr MessageKey WarehouseUnimpoundVehicleSuccess = "warehouse_unimpound_vehicle_succes";

// WarehouseAbandonVehicle.
inline constexpr MessageKey WarehouseAbandonVehicleError = "warehouse_abandon_vehicle_error";
inline constexpr MessageKey WarehouseAbandonVehicleExeError = "warehouse_abandon_vehicle_exe_error";
inline constexpr MessageKey WarehouseAbandonVehicleExeErrorReturnInt = "warehouse_abandon_vehicle_exe_error_return_int";
inline constexpr MessageKey WarehouseAbandonVehicleExeErrorReturnIntParse =
    "warehouse_abandon_vehicle_exe_error_return_int_parse";
inline constexpr MessageKey WarehouseAbandonVehicleExeErrorParams = "warehouse_abandon_vehicle_exe_error_params";
inline constexpr MessageKey WarehouseAbandonVehicleExeErrorWrongParams =
    "warehouse_abandon_vehicle_exe_error_wrong_params";
inline constexpr MessageKey WarehouseAbandonVehicleExeErrorNoWarehouse =
    "warehouse_abandon_vehicle_exe_error_no_warehouse";
inline constexpr MessageKey WarehouseAbandonVehicleExeErrorNotFound = "warehouse_abandon_vehicle_exe_error_not_found";
inline constexpr MessageKey WarehouseAbandonVehicleExeErrorNotImpounded =
    "warehouse_abandon_vehicle_exe_error_not_impounded";
inline constexpr MessageKey WarehouseAbandonVehicleSuccess = "warehouse_abandon_vehicle_success";

// SmugglingBuy.
inline constexpr MessageKey SmugglingBuyInventoryFull = "smuggling_buy_inventory_full";
inline constexpr MessageKey SmugglingBuyInventoryLimit = "smuggling_buy_inventory_limit";
inline constexpr MessageKey SmugglingBuyError = "smuggling_buy_error";
inline constexpr MessageKey SmugglingBuyExeError = "smuggling_buy_exe_error";
inline constexpr MessageKey SmugglingBuyExeErrorReturnInt = "smuggling_buy_exe_error_return_int";
inline constexpr MessageKey SmugglingBuyExeErrorReturnJson = "smuggling_buy_exe_error_return_json";
inline constexpr MessageKey SmugglingBuyExeErrorParams = "smuggling_buy_exe_error_params";
inline constexpr MessageKey SmugglingBuyExeErrorWrongParams = "smuggling_buy_exe_error_wrong_params";
inline constexpr MessageKey SmugglingBuyExeErrorNoUnit = "smuggling_buy_exe_error_no_unit";
inline constexpr MessageKey SmugglingBuyExeErrorNoWarehouse = "smuggling_buy_exe_error_no_warehouse";
inline constexpr MessageKey SmugglingBuyExeErrorLimit = "smuggling_buy_exe_error_limit";
inline constexpr MessageKey SmugglingBuyNotEnoughMoney = "smuggling_buy_not_enough_money";
inline constexpr MessageKey SmugglingBuySuccess = "smuggling_buy_success";

// SmugglingSell.
inline constexpr MessageKey SmugglingSellTime = "smuggling_sell_time";
inline constexpr MessageKey SmugglingSellInventory = "smuggling_sell_inventory";
inline constexpr MessageKey SmugglingSellExceedLimit = "smuggling_sell_exceed_limit";
inline constexpr MessageKey SmugglingSellError = "smuggling_sell_error";
inline constexpr MessageKey SmugglingSellExeError = "smuggling_sell_exe_error";
inline constexpr MessageKey SmugglingSellExeErrorParams = "smuggling_sell_exe_error_params";
inline constexpr MessageKey SmugglingSellExeErrorWrongParams = "smuggling_sell_exe_error_wrong_params";
inline constexpr MessageKey SmugglingSellExeErrorNoUnit = "smuggling_sell_exe_error_no_unit";
inline constexpr MessageKey SmugglingSellExeErrorNoWarehouse = "smuggling_sell_exe_error_no_warehouse";
inline constexpr MessageKey SmugglingSellExeErrorLimit = "smuggling_sell_exe_error_limit";
inline constexpr MessageKey SmugglingSellExeErrorNoVehicle = "smuggling_sell_exe_error_no_vehicle";
inline constexpr MessageKey SmugglingSellExeErrorCapacity = "smuggling_sell_exe_error_capacity";
inline constexpr MessageKey SmugglingSellExeErrorItems = "smuggling_sell_exe_error_items";
inline constexpr MessageKey SmugglingSellExeErrorIndex = "smuggling_sell_exe_error_index";
inline constexpr MessageKey SmugglingSellExeErrorReturnInt = "smuggling_sell_exe_error_return_int";
inline constexpr MessageKey SmugglingSellExeErrorReturnJsonInt = "smuggling_sell_exe_error_return_json_int";
inline constexpr MessageKey SmugglingSellExeErrorReturnJsonIntParse = "smuggling_sell_exe_error_return_json_int_parse";
inline constexpr MessageKey SmugglingSellExeErrorReturnJson = "smuggling_sell_exe_error_return_json";
inline constexpr MessageKey SmugglingSellCaughtSuccess = "smuggling_sell_caught_success";
inline constexpr MessageKey SmugglingSellSuccess = "smuggling_sell_success";

// BuyContainer.
inline constexpr MessageKey BuyContainerError = "buy_container_error";
inline constexpr MessageKey BuyContainerExeError = "buy_container_exe_error";
inline constexpr MessageKey BuyContainerExeErrorParams = "buy_container_exe_error_params";
inline constexpr MessageKey BuyContainerExeErrorWrongParams = "buy_container_exe_error_wrong_params";
inline constexpr MessageKey BuyContainerExeErrorNoItem = "buy_container_exe_error_no_item";
inline constexpr MessageKey BuyContainerExeErrorWrongItem = "buy_container_exe_error_wrong_item";
inline constexpr MessageKey BuyContainerExeErrorNotBuyable = "buy_container_exe_error_not_buyable";
inline constexpr MessageKey BuyContainerExeErrorLimit = "buy_container_exe_error_limit";
inline constexpr MessageKey BuyContainerExeErrorReturnInt = "buy_container_exe_error_return_int";
inline constexpr MessageKey BuyContainerExeErrorReturnJson = "buy_container_exe_error_return_json";
inline constexpr MessageKey BuyContainerNotEnoughCoins = "buy_container_not_enough_coins";
inline constexpr MessageKey BuyContainerSuccess = "buy_container_success";

// OpenContainer.
inline constexpr MessageKey OpenContainerGarageFullArmoryFull = "open_container_garage_full_armory_full";
inline constexpr MessageKey OpenContainerGarageFull = "open_container_garage_full";
inline constexpr MessageKey OpenContainerArmoryFull = "open_container_armory_full";
inline constexpr MessageKey OpenContainerError = "open_container_error";
inline constexpr MessageKey OpenContainerExeError = "open_container_exe_error";
inline constexpr MessageKey OpenContainerExeErrorParams = "open_container_exe_error_params";
inline constexpr MessageKey OpenContainerExeErrorWrongParams = "open_container_exe_error_wrong_params";
inline constexpr MessageKey OpenContainerExeErrorNoContainer = "open_container_exe_error_no_contianer";
inline constexpr MessageKey OpenContainerExeErrorWrongItem = "open_container_exe_error_wrong_item";
inline constexpr MessageKey OpenContainerExeErrorWrongItemID = "open_container_exe_error_wrong_item_id";
inline constexpr MessageKey OpenContainerExeErrorNoItems = "open_container_exe_error_no_items";
inline constexpr MessageKey OpenContainerExeErrorReturnInt = "open_container_exe_error_return_int";
inline constexpr MessageKey OpenContainerExeErrorReturnJson = "open_container_exe_error_return_json";
inline constexpr MessageKey OpenContainerExeErrorTime = "open_container_exe_error_time";
inline constexpr MessageKey OpenContainerExeErrorKeys = "open_container_exe_error_keys";
inline constexpr MessageKey OpenContainerExeErrorWrongKeys = "open_container_exe_error_wrong_keys";

// Input checks.
inline constexpr MessageKey InvalidNumberofContainer = "invalid_number_of_container";

}  // namespace StringLibrary::Popup
