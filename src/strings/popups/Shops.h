/*
 * Binds compile-time names to the popup keys for buying, selling, equipping, repairing and
 * otherwise managing vehicles, weapons, ammunition, gear and clothes. Constants are grouped by
 * operation, and most of a group's keys extend its exe_error key with the reason. Similar
 * operations do not have identical sets: some have no success key, some have no shortage keys, and
 * the place of exe_error varies. Code written for one operation therefore cannot be reused for
 * another by swapping the prefix. The last group serves checks and questions that come before a
 * request is made.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of the shops, the armory and the garage.
namespace StringLibrary::Popup {

// BuyVehicle.
inline constexpr MessageKey BuyVehicleError = "buy_vehicle_error";
inline constexpr MessageKey BuyVehicleExeError = "buy_vehicle_exe_error";
// Params and WrongParams are a pair that recurs through most groups here, and the two are distinct
// keys even though one ends with the other's word.
inline constexpr MessageKey BuyVehicleExeErrorParams = "buy_vehicle_exe_error_params";
inline constexpr MessageKey BuyVehicleExeErrorWrongParams = "buy_vehicle_exe_error_wrong_params";
// Four refusals about the item itself follow: no item, wrong item, locked and not buyable. They
// are keyed apart so that the player can be told which one applies.
inline constexpr MessageKey BuyVehicleExeErrorNoItem = "buy_vehicle_exe_error_no_item";
inline constexpr MessageKey BuyVehicleExeErrorWrongItem = "buy_vehicle_exe_error_wrong_item";
inline constexpr MessageKey BuyVehicleExeErrorLocked = "buy_vehicle_exe_error_locked";
inline constexpr MessageKey BuyVehicleExeErrorNotBuyable = "buy_vehicle_exe_error_not_buyable";
// A full garage is keyed outside exe_error, as buy_vehicle_garage_full, so filtering on
// buy_vehicle_exe_error does not catch it.
inline constexpr MessageKey BuyVehicleGarageFull = "buy_vehicle_garage_full";
inline constexpr MessageKey BuyVehicleExeErrorReturnInt = "buy_vehicle_exe_error_return_int";
inline constexpr MessageKey BuyVehicleExeErrorReturnJson = "buy_vehicle_exe_error_return_json";
// Shortages of money and of coins have separate keys, so the caller must know which currency the
// purchase used before it picks one.
inline constexpr MessageKey BuyVehicleNotEnoughMoney = "buy_vehicle_not_enough_money";
inline constexpr MessageKey BuyVehicleNotEnoughCoins = "buy_vehicle_not_enough_coins";
inline constexpr MessageKey BuyVehicleSuccess = "buy_vehicle_success";

// BuyWeapon.
inline constexpr MessageKey BuyWeaponArmoryFull = "buy_weapon_armory_full";
inline constexpr MessageKey BuyWeaponError = "buy_weapon_error";
// The same general step as for vehicles, with buy_weapon_error above it as the broader key.
inline constexpr MessageKey BuyWeaponExeError = "buy_weapon_exe_error";
inline constexpr MessageKey BuyWeaponExeErrorParams = "buy_weapon_exe_error_params";
inline constexpr MessageKey BuyWeaponExeErrorWrongParams = "buy_weapon_exe_error_wrong_params";
inline constexpr MessageKey BuyWeaponExeErrorNoItem = "buy_weapon_exe_error_no_item";
inline constexpr MessageKey BuyWeaponExeErrorWrongItem = "buy_weapon_exe_error_wrong_item";
inline constexpr MessageKey BuyWeaponExeErrorLocked = "buy_weapon_exe_error_locked";
inline constexpr MessageKey BuyWeaponExeErrorNotBuyable = "buy_weapon_exe_error_not_buyable";
// A limit on weapons is not the same key as a full armory, which has buy_weapon_armory_full at the
// top of the group.
inline constexpr MessageKey BuyWeaponLimit = "buy_weapon_limit";
inline constexpr MessageKey BuyWeaponExeErrorReturnInt = "buy_weapon_exe_error_return_int";
inline constexpr MessageKey BuyWeaponExeErrorReturnJson = "buy_weapon_exe_error_return_json";
inline constexpr MessageKey BuyWeaponSuccess = "buy_weapon_success";
// Written without exe_error, as in the vehicle, gear and clothes groups; ammunition is the
// exception among purchases.
inline constexpr MessageKey BuyWeaponNotEnoughMoney = "buy_weapon_not_enough_money";
inline constexpr MessageKey BuyWeaponNotEnoughCoins = "buy_weapon_not_enough_coins";

// BuyAmmo.
inline constexpr MessageKey BuyAmmoLimit = "buy_ammo_limit";
inline constexpr MessageKey BuyAmmoError = "buy_ammo_error";
inline constexpr MessageKey BuyAmmoExeError = "buy_ammo_exe_error";
inline constexpr MessageKey BuyAmmoExeErrorParams = "buy_ammo_exe_error_params";
inline constexpr MessageKey BuyAmmoExeErrorWrongParams = "buy_ammo_exe_error_wrong_params";
// Ammunition has no_instance where buying a vehicle or a weapon has no_item, and it has no
// not_buyable key.
inline constexpr MessageKey BuyAmmoExeErrorNoInstance = "buy_ammo_exe_error_no_instance";
inline constexpr MessageKey BuyAmmoExeErrorWrongItem = "buy_ammo_exe_error_wrong_item";
// Not a shorter form of the key above: wrong_item and item are separate entries.
inline constexpr MessageKey BuyAmmoExeErrorItem = "buy_ammo_exe_error_item";
inline constexpr MessageKey BuyAmmoExeErrorLocked = "buy_ammo_exe_error_locked";
inline constexpr MessageKey BuyAmmoSuccess = "buy_ammo_success";
inline constexpr MessageKey BuyAmmoExeErrorReturnInt = "buy_ammo_exe_error_return_int";
inline constexpr MessageKey BuyAmmoExeErrorReturnJson = "buy_ammo_exe_error_return_json";
// Among the purchase groups, only ammunition keeps exe_error in its shortage keys:
// buy_ammo_exe_error_not_enough_money against buy_weapon_not_enough_money. Building the key from
// the weapon pattern would give a string that is not defined here.
inline constexpr MessageKey BuyAmmoExeErrorNotEnoughMoney = "buy_ammo_exe_error_not_enough_money";
inline constexpr MessageKey BuyAmmoExeErrorNotEnoughCoins = "buy_ammo_exe_error_not_enough_coins";

// BuyGear.
inline constexpr MessageKey BuyGearError = "buy_gear_error";
inline constexpr MessageKey BuyGearExeError = "buy_gear_exe_error";
inline constexpr MessageKey BuyGearExeErrorParams = "buy_gear_exe_error_params";
inline constexpr MessageKey BuyGearExeErrorWrongParams = "buy_gear_exe_error_wrong_params";
// Owning the item already is a refusal for gear and clothes; the vehicle, weapon and ammunition
// groups have no such key.
inline constexpr MessageKey BuyGearExeErrorAlreadyHave = "buy_gear_exe_error_already_have";
inline constexpr MessageKey BuyGearExeErrorNoItem = "buy_gear_exe_error_no_item";
inline constexpr MessageKey BuyGearExeErrorWrongItem = "buy_gear_exe_error_wrong_item";
inline constexpr MessageKey BuyGearExeErrorNotBuyable = "buy_gear_exe_error_not_buyable";
// Gear can be refused as locked, as vehicles, weapons and ammunition can, whereas the clothes
// group has no locked key.
inline constexpr MessageKey BuyGearExeErrorLocked = "buy_gear_exe_error_locked";
inline constexpr MessageKey BuyGearExeErrorReturnInt = "buy_gear_exe_error_return_int";
inline constexpr MessageKey BuyGearExeErrorReturnJson = "buy_gear_exe_error_return_json";
inline constexpr MessageKey BuyGearSuccess = "buy_gear_success";
// Back to the form without exe_error, so these two line up with vehicles and weapons and not with
// the ammunition group just above.
inline constexpr MessageKey BuyGearNotEnoughMoney = "buy_gear_not_enough_money";
inline constexpr MessageKey BuyGearNotEnoughCoins = "buy_gear_not_enough_coins";

// UpdateCustomizations.
inline constexpr MessageKey ArmoryCustomizationError = "armory_customization_error";
// Customisation has failure keys only. With no success constant to show, a caller that wants to
// confirm the change needs a new key.
inline constexpr MessageKey ArmoryCustomizationExeError = "armory_customization_exe_error";
// A plain return key and return_int exist side by side, and the first is a prefix of the second,
// so compare whole strings.
inline constexpr MessageKey ArmoryCustomizationExeErrorReturn = "armory_customization_exe_error_return";
inline constexpr MessageKey ArmoryCustomizationExeErrorParams = "armory_customization_exe_error_params";
inline constexpr MessageKey ArmoryCustomizationExeErrorWrongParams = "armory_customization_exe_error_wrong_params";
// A failed value check and a gender mismatch are keyed apart from wrong_params, which leaves that
// key for the parameters as such.
inline constexpr MessageKey ArmoryCustomizationExeErrorValueCheck = "armory_customization_exe_error_value_check";
inline constexpr MessageKey ArmoryCustomizationExeErrorGender = "armory_customization_exe_error_gender";
inline constexpr MessageKey ArmoryCustomizationExeErrorReturnInt = "armory_customization_exe_error_return_int";

// UpdateClothes.
inline constexpr MessageKey ArmoryClothesError = "armory_clothes_error";
// Like customisation, changing clothes has no success key.
inline constexpr MessageKey ArmoryClothesExeError = "armory_clothes_exe_error";
inline constexpr MessageKey ArmoryClothesExeErrorReturn = "armory_clothes_exe_error_return";
inline constexpr MessageKey ArmoryClothesExeErrorReturnInt = "armory_clothes_exe_error_return_int";
inline constexpr MessageKey ArmoryClothesExeErrorParams = "armory_clothes_exe_error_params";
inline constexpr MessageKey ArmoryClothesExeErrorWrongParams = "armory_clothes_exe_error_wrong_params";
// From here on there is one key per kind of clothing: eyewear, special clothes, dress, top and
// bottom. A new kind needs its own key and its own branch in the caller, since none of these
// covers an unknown one.
inline constexpr MessageKey ArmoryClothesExeErrorEyewear = "armory_clothes_exe_error_eyewear";
inline constexpr MessageKey ArmoryClothesExeErrorSpecialClothes = "armory_clothes_exe_error_special_clothes";
inline constexpr MessageKey ArmoryClothesExeErrorDress = "armory_clothes_exe_error_dress";
inline constexpr MessageKey ArmoryClothesExeErrorTopClothes = "armory_clothes_exe_error_top_clothes";
inline constexpr MessageKey ArmoryClothesExeErrorBottomClothes = "armory_clothes_exe_error_bottom_clothes";
// An absent instance and a wrong item are reported without naming the kind of clothing, unlike the
// five keys above.
inline constexpr MessageKey ArmoryClothesExeErrorNoInstance = "armory_clothes_exe_error_no_instance";
inline constexpr MessageKey ArmoryClothesExeErrorWrongItem = "armory_clothes_exe_error_wrong_item";
// Plural, and distinct from the singular item keys of other groups: this one ends in no_items.
inline constexpr MessageKey ArmoryClothesExeErrorNoItems = "armory_clothes_exe_error_no_items";

// SellGear.
inline constexpr MessageKey ArmoryGearSellError = "armory_gear_sell_error";
// Names put the object before the action, so SellGear is found under ArmoryGearSell and
// armory_gear_sell_. The shorter prefix armory_gear_ also covers the UpdateGear group below, so
// filtering on it returns both.
inline constexpr MessageKey ArmoryGearSellExeError = "armory_gear_sell_exe_error";
inline constexpr MessageKey ArmoryGearSellExeErrorReturn = "armory_gear_sell_exe_error_return";
inline constexpr MessageKey ArmoryGearSellExeErrorReturnInt = "armory_gear_sell_exe_error_return_int";
inline constexpr MessageKey ArmoryGearSellExeErrorParams = "armory_gear_sell_exe_error_params";
inline constexpr MessageKey ArmoryGearSellExeErrorWrongParams = "armory_gear_sell_exe_error_wrong_params";
inline constexpr MessageKey ArmoryGearSellExeErrorNoInstance = "armory_gear_sell_exe_error_no_instance";
inline constexpr MessageKey ArmoryGearSellExeErrorWrongItem = "armory_gear_sell_exe_error_wrong_item";
// NoInstance above and Instance here are different keys, one ending in no_instance and the other
// in instance. A test on the ending alone would accept both.
inline constexpr MessageKey ArmoryGearSellExeErrorInstance = "armory_gear_sell_exe_error_instance";
// Items, ItemCurrent and Item are three keys that share the stem armory_gear_sell_exe_error_item.
// Since the shortest is a prefix of the other two, only an exact match picks the right message.
inline constexpr MessageKey ArmoryGearSellExeErrorItems = "armory_gear_sell_exe_error_items";
inline constexpr MessageKey ArmoryGearSellExeErrorItemCurrent = "armory_gear_sell_exe_error_item_current";
inline constexpr MessageKey ArmoryGearSellExeErrorItem = "armory_gear_sell_exe_error_item";
inline constexpr MessageKey ArmoryGearSellSuccess = "armory_gear_sell_success";

// UpdateGear.
inline constexpr MessageKey ArmoryGearError = "armory_gear_error";
// Equipping gear has no success key, though selling it does.
inline constexpr MessageKey ArmoryGearExeError = "armory_gear_exe_error";
inline constexpr MessageKey ArmoryGearExeErrorReturn = "armory_gear_exe_error_return";
inline constexpr MessageKey ArmoryGearExeErrorReturnInt = "armory_gear_exe_error_return_int";
inline constexpr MessageKey ArmoryGearExeErrorParams = "armory_gear_exe_error_params";
inline constexpr MessageKey ArmoryGearExeErrorWrongParams = "armory_gear_exe_error_wrong_params";
// One key per protected part follows, from face armor to leg protector, so the popup can say which
// piece was refused. The set has to grow with any new slot that can be refused separately.
inline constexpr MessageKey ArmoryGearExeErrorFaceArmor = "armory_gear_exe_error_face_armor";
inline constexpr MessageKey ArmoryGearExeErrorVest = "armory_gear_exe_error_vest";
inline constexpr MessageKey ArmoryGearExeErrorArmProtector = "armory_gear_exe_error_arm_protector";
// Contains arm_protector inside forearm_protector, so a substring test for the arm key would also
// match this one.
inline constexpr MessageKey ArmoryGearExeErrorForearmProtector = "armory_gear_exe_error_forearm_protector";
inline constexpr MessageKey ArmoryGearExeErrorThighProtector = "armory_gear_exe_error_thigh_protector";
inline constexpr MessageKey ArmoryGearExeErrorLegProtector = "armory_gear_exe_error_leg_protector";
inline constexpr MessageKey ArmoryGearExeErrorNoInstance = "armory_gear_exe_error_no_instance";
inline constexpr MessageKey ArmoryGearExeErrorWrongItem = "armory_gear_exe_error_wrong_item";
// Plural here, with no singular counterpart in this group, unlike the keys for selling gear.
inline constexpr MessageKey ArmoryGearExeErrorItems = "armory_gear_exe_error_items";

// SellWeapon.
inline constexpr MessageKey ArmoryWeaponSellError = "armory_weapon_sell_error";
// As with gear, armory_weapon_ alone covers both selling and equipping; the sell part is what
// separates them.
inline constexpr MessageKey ArmoryWeaponSellExeError = "armory_weapon_sell_exe_error";
inline constexpr MessageKey ArmoryWeaponSellExeErrorReturn = "armory_weapon_sell_exe_error_return";
inline constexpr MessageKey ArmoryWeaponSellExeErrorReturnInt = "armory_weapon_sell_exe_error_return_int";
inline constexpr MessageKey ArmoryWeaponSellExeErrorParams = "armory_weapon_sell_exe_error_params";
inline constexpr MessageKey ArmoryWeaponSellExeErrorWrongParams = "armory_weapon_sell_exe_error_wrong_params";
// This key and the two after it leave out error: the constant says SellExeErrorNoInstance, the key
// armory_weapon_sell_exe_no_instance. Searching for armory_weapon_sell_exe_error misses these
// three, and rebuilding the key from the name gives the wrong string.
inline constexpr MessageKey ArmoryWeaponSellExeErrorNoInstance = "armory_weapon_sell_exe_no_instance";
inline constexpr MessageKey ArmoryWeaponSellExeErrorWrongItem = "armory_weapon_sell_exe_wrong_item";
inline constexpr MessageKey ArmoryWeaponSellExeErrorItem = "armory_weapon_sell_exe_item";
// Selling a weapon confirms with its own key, while the UpdateWeapons group below has none.
inline constexpr MessageKey ArmoryWeaponSellSuccess = "armory_weapon_sell_success";

// UpdateWeapons.
inline constexpr MessageKey ArmoryWeaponNicknameLength = "armory_weapon_nickname_length";
inline constexpr MessageKey ArmoryWeaponError = "armory_weapon_error";
// The general exe_error key for equipping; the nickname length key at the top of the group lies
// outside it.
inline constexpr MessageKey ArmoryWeaponExeError = "armory_weapon_exe_error";
inline constexpr MessageKey ArmoryWeaponExeErrorReturn = "armory_weapon_exe_error_return";
inline constexpr MessageKey ArmoryWeaponExeErrorReturnInt = "armory_weapon_exe_error_return_int";
inline constexpr MessageKey ArmoryWeaponExeErrorParams = "armory_weapon_exe_error_params";
inline constexpr MessageKey ArmoryWeaponExeErrorWrongParams = "armory_weapon_exe_error_wrong_params";
// Primary, secondary and melee have separate keys, in the same way as the gear slots above, so the
// slot at fault can be named.
inline constexpr MessageKey ArmoryWeaponExeErrorPrimary = "armory_weapon_exe_error_primary";
inline constexpr MessageKey ArmoryWeaponExeErrorSecondary = "armory_weapon_exe_error_secondary";
inline constexpr MessageKey ArmoryWeaponExeErrorMelee = "armory_weapon_exe_error_melee";
inline constexpr MessageKey ArmoryWeaponExeErrorNoInstance = "armory_weapon_exe_error_no_instnace";
inline constexpr MessageKey ArmoryWeaponExeErrorWrongItem = "armory_weapon_exe_error_wrong_item";

// SellVehicle.
inline constexpr MessageKey GarageSellError = "garage_sell_error";
// Vehicle operations from here to UpdateVehicle use Garage in the name and garage_ in the key, so
// SellVehicle appears as garage_sell_.
inline constexpr MessageKey GarageSellExeError = "garage_sell_exe_error";
// The garage uses return_json beside return_int for selling, where selling gear or a weapon has a
// plain return key.
inline constexpr MessageKey GarageSellExeErrorReturnJson = "garage_sell_exe_error_return_json";
inline constexpr MessageKey GarageSellExeErrorReturnInt = "garage_sell_exe_error_return_int";
inline constexpr MessageKey GarageSellExeErrorParams = "garage_sell_exe_error_params";
inline constexpr MessageKey GarageSellExeErrorWrongParams = "garage_sell_exe_error_wrong_params";
inline constexpr MessageKey GarageSellExeErrorNoInstance = "garage_sell_exe_error_no_instance";
inline constexpr MessageKey GarageSellExeErrorWrongItem = "garage_sell_exe_error_wrong_item";
inline constexpr MessageKey GarageSellExeErrorItem = "garage_sell_exe_error_item";
// Being impounded rules out a sale, and repairing and updating have a matching key. Unimpounding
// and abandoning have the opposite one, not_impounded, because for them it is the missing impound
// that is refused.
inline constexpr MessageKey GarageSellExeErrorImpounded = "garage_sell_exe_error_impounded";
inline constexpr MessageKey GarageSellSuccess = "garage_sell_success";

// RepairVehicle.
inline constexpr MessageKey GarageRepairError = "garage_repair_error";
inline constexpr MessageKey GarageRepairExeError = "garage_repair_exe_error";
inline constexpr MessageKey GarageRepairExeErrorReturnInt = "garage_repair_exe_error_return_int";
inline constexpr MessageKey GarageRepairExeErrorParams = "garage_repair_exe_error_params";
inline constexpr MessageKey GarageRepairExeErrorWrongParams = "garage_repair_exe_error_wrong_params";
inline constexpr MessageKey GarageRepairExeErrorNoInstance = "garage_repair_exe_error_no_instance";
inline constexpr MessageKey GarageRepairExeErrorWrongItem = "garage_repair_exe_error_wrong_item";
// Same condition as for selling but a separate key, so the text can speak of the repair.
inline constexpr MessageKey GarageRepairExeErrorImpounded = "garage_repair_exe_error_impounded";
// Nothing is left to repair when armor is full. The key for gear words this differently, as
// repair_gear_exe_error_already_full.
inline constexpr MessageKey GarageRepairExeErrorFullArmor = "garage_repair_exe_error_full_armor";
inline constexpr MessageKey GarageRepairExeErrorItem = "garage_repair_exe_error_item";
inline constexpr MessageKey GarageRepairExeErrorReturnJson = "garage_repair_exe_error_return_json";
// Repair keeps exe_error in its shortage keys, as unimpounding and lowering the condition do, in
// contrast to buying a vehicle.
inline constexpr MessageKey GarageRepairExeErrorNotEnoughMoney = "garage_repair_exe_error_not_enough_money";
inline constexpr MessageKey GarageRepairExeErrorNotEnoughCoins = "garage_repair_exe_error_not_enough_coins";
inline constexpr MessageKey GarageRepairSuccess = "garage_repair_success";

// UnimpoundVehicle.
inline constexpr MessageKey GarageUnimpoundError = "garage_unimpound_error";
inline constexpr MessageKey GarageUnimpoundExeError = "garage_unimpound_exe_error";
inline constexpr MessageKey GarageUnimpoundExeErrorReturnInt = "garage_unimpound_exe_error_return_int";
// Has both the int and the JSON form, whereas abandoning, which also deals with impounded
// vehicles, has int and a plain return key.
inline constexpr MessageKey GarageUnimpoundExeErrorReturnJson = "garage_unimpound_exe_error_return_json";
inline constexpr MessageKey GarageUnimpoundExeErrorParams = "garage_unimpound_exe_error_params";
inline constexpr MessageKey GarageUnimpoundExeErrorWrongParams = "garage_unimpound_exe_error_wrong_params";
inline constexpr MessageKey GarageUnimpoundExeErrorNoInstance = "garage_unimpound_exe_error_no_instance";
inline constexpr MessageKey GarageUnimpoundExeErrorWrongItem = "garage_unimpound_exe_error_wrong_item";
// The reverse of garage_sell_exe_error_impounded: a vehicle that is not impounded cannot be
// released. Taking the key from the selling group would state the opposite.
inline constexpr MessageKey GarageUnimpoundExeErrorNotImpounded = "garage_unimpound_exe_error_not_impounded";
inline constexpr MessageKey GarageUnimpoundExeErrorNotEnoughMoney = "garage_unimpound_exe_error_not_enough_money";
inline constexpr MessageKey GarageUnimpoundExeErrorNotEnoughCoins = "garage_unimpound_exe_error_not_enough_coins";
// Time is a reason that only this garage operation has a key for.
inline constexpr MessageKey GarageUnimpoundExeErrorTime = "garage_unimpound_exe_error_time";
inline constexpr MessageKey GarageUnimpoundSuccess = "garage_unimpound_success";

// AbandonVehicle.
inline constexpr MessageKey GarageAbandonError = "garage_abandon_error";
inline constexpr MessageKey GarageAbandonExeError = "garage_abandon_exe_error";
// Plain return, not return_json. Abandoning also has no shortage keys, unlike unimpounding.
inline constexpr MessageKey GarageAbandonExeErrorReturn = "garage_abandon_exe_error_return";
inline constexpr MessageKey GarageAbandonExeErrorReturnInt = "garage_abandon_exe_error_return_int";
inline constexpr MessageKey GarageAbandonExeErrorParams = "garage_abandon_exe_error_params";
inline constexpr MessageKey GarageAbandonExeErrorWrongParams = "garage_abandon_exe_error_wrong_params";
inline constexpr MessageKey GarageAbandonExeErrorNoInstance = "garage_abandon_exe_error_no_instance";
inline constexpr MessageKey GarageAbandonExeErrorWrongItem = "garage_abandon_exe_error_wrong_item";
// Requires an impounded vehicle, as unimpounding does, but under its own prefix so that the two
// refusals can be worded separately.
inline constexpr MessageKey GarageAbandonExeErrorNotImpounded = "garage_abandon_exe_error_not_impounded";
inline constexpr MessageKey GarageAbandonSuccess = "garage_abandon_success";

// LowerConditionVehicle.
inline constexpr MessageKey GarageLowerLevelError = "garage_lower_level_error";
// The group is headed LowerConditionVehicle while its names and keys say lower_level, so a search
// for condition finds only the heading.
inline constexpr MessageKey GarageLowerLevelExeError = "garage_lower_level_exe_error";
// The two shortages come before the return keys here, and after them when repairing. Order has no
// effect, since constants are used by name.
inline constexpr MessageKey GarageLowerLevelExeErrorNotEnoughMoney = "garage_lower_level_exe_error_not_enough_money";
inline constexpr MessageKey GarageLowerLevelExeErrorNotEnoughCoins = "garage_lower_level_exe_error_not_enough_coins";
inline constexpr MessageKey GarageLowerLevelExeErrorReturnJson = "garage_lower_level_exe_error_return_json";
inline constexpr MessageKey GarageLowerLevelExeErrorReturnInt = "garage_lower_level_exe_error_return_int";
inline constexpr MessageKey GarageLowerLevelExeErrorParams = "garage_lower_level_exe_error_params";
inline constexpr MessageKey GarageLowerLevelExeErrorWrongParams = "garage_lower_level_exe_error_wrong_params";
inline constexpr MessageKey GarageLowerLevelExeErrorNoInstance = "garage_lower_level_exe_error_no_instance";
inline constexpr MessageKey GarageLowerLevelExeErrorWrongItem = "garage_lower_level_exe_error_wrong_item";
// Zero is the floor: a value already there cannot be lowered further, so this is a refusal and not
// a success without effect.
inline constexpr MessageKey GarageLowerLevelExeErrorAlreadyZero = "garage_lower_level_exe_error_already_zero";
inline constexpr MessageKey GarageLowerLevelSuccess = "garage_lower_level_success";

// UpdateVehicle.
inline constexpr MessageKey GarageUpdateError = "garage_update_error";
// Updating a vehicle is the one garage operation here without a success key.
inline constexpr MessageKey GarageUpdateExeError = "garage_update_exe_error";
inline constexpr MessageKey GarageUpdateExeErrorReturnJson = "garage_update_exe_error_return_json";
inline constexpr MessageKey GarageUpdateExeErrorReturnInt = "garage_update_exe_error_return_int";
inline constexpr MessageKey GarageUpdateExeErrorParams = "garage_update_exe_error_params";
inline constexpr MessageKey GarageUpdateExeErrorWrongParams = "garage_update_exe_error_wrong_params";
// Separate from no_instance and wrong_item below, so three different vehicle problems can be told
// apart.
inline constexpr MessageKey GarageUpdateExeErrorVehicle = "garage_update_exe_error_vehicle";
inline constexpr MessageKey GarageUpdateExeErrorNoInstance = "garage_update_exe_error_no_instance";
inline constexpr MessageKey GarageUpdateExeErrorWrongItem = "garage_update_exe_error_wrong_item";
inline constexpr MessageKey GarageUpdateExeErrorImpounded = "garage_update_exe_error_impounded";

// RepairGear.
inline constexpr MessageKey RepairGearError = "repair_gear_error";
// Repairing gear uses repair_gear_ with no armory_ prefix, so it does not turn up among the other
// gear keys. It also has no parameter keys and no shortage keys.
inline constexpr MessageKey RepairGearExeError = "repair_gear_exe_error";
inline constexpr MessageKey RepairGearExeErrorReturnInt = "repair_gear_exe_error_return_int";
inline constexpr MessageKey RepairGearExeErrorReturn = "repair_gear_exe_error_return";
inline constexpr MessageKey RepairGearExeErrorInstance = "repair_gear_exe_error_instance";
// Instance and Items are keyed apart: the first is singular, the second plural, as in the group
// for selling gear.
inline constexpr MessageKey RepairGearExeErrorItems = "repair_gear_exe_error_items";
inline constexpr MessageKey RepairGearExeErrorAlreadyFull = "repair_gear_exe_error_already_full";
inline constexpr MessageKey RepairGearSuccess = "repair_gear_success";

// BuyClothes.
inline constexpr MessageKey BuyClothesError = "buy_clothes_error";
// Clothes follow the gear purchase pattern closely, but replace the locked key with one for coins
// only.
inline constexpr MessageKey BuyClothesExeError = "buy_clothes_exe_error";
inline constexpr MessageKey BuyClothesExeErrorParams = "buy_clothes_exe_error_params";
inline constexpr MessageKey BuyClothesExeErrorWrongParams = "buy_clothes_exe_error_wrong_params";
// Matches the gear key in meaning but not in prefix, so a caller that handles both purchases has
// to branch on the kind.
inline constexpr MessageKey BuyClothesExeErrorAlreadyHave = "buy_clothes_exe_error_already_have";
inline constexpr MessageKey BuyClothesExeErrorNoItem = "buy_clothes_exe_error_no_item";
inline constexpr MessageKey BuyClothesExeErrorWrongItem = "buy_clothes_exe_error_wrong_item";
inline constexpr MessageKey BuyClothesExeErrorNotBuyable = "buy_clothes_exe_error_not_buyable";
// Refuses the currency and not the amount: an item sold for coins only is a different case from
// buy_clothes_not_enough_coins.
inline constexpr MessageKey BuyClothesExeErrorCoinsOnly = "buy_clothes_exe_error_coins_only";
inline constexpr MessageKey BuyClothesExeErrorReturnInt = "buy_clothes_exe_error_return_int";
inline constexpr MessageKey BuyClothesExeErrorReturnJson = "buy_clothes_exe_error_return_json";
inline constexpr MessageKey BuyClothesSuccess = "buy_clothes_success";
// Money and coins again have separate keys, placed outside exe_error.
inline constexpr MessageKey BuyClothesNotEnoughMoney = "buy_clothes_not_enough_money";
inline constexpr MessageKey BuyClothesNotEnoughCoins = "buy_clothes_not_enough_coins";

// Checks and questions before a request.
inline constexpr MessageKey GarageNicknameLength = "garage_nickname_length";
// Not interchangeable with the exe_error_impounded keys above, which belong to particular
// requests; this one is simply garage_impounded and names no operation.
inline constexpr MessageKey GarageImpounded = "garage_impounded";
inline constexpr MessageKey GarageTotaled = "garage_totaled";
// Note the lower-case "of" in the constant's name, which callers have to write exactly; the key
// separates the words as invalid_number_of_bullets.
inline constexpr MessageKey InvalidNumberofBullets = "invalid_number_of_bullets";
// Selling gear and selling a weapon have separate questions, both with the r_u_sure_ prefix. The
// group has no such question for selling a vehicle.
inline constexpr MessageKey AreYouSureSellGear = "r_u_sure_sell_gear";
inline constexpr MessageKey AreYouSureSellWeapon = "r_u_sure_sell_weapon";

}  // namespace StringLibrary::Popup
