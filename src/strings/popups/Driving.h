/*
 * Binds the messages of two driving activities to compile-time MessageKey constants, so other code
 * can use an identifier the compiler checks instead of repeating a string. Each activity has two
 * blocks, and the second adds Result to the prefix. A cause found in both is declared twice, as in
 * vehicle_theft_exe_error_params and vehicle_theft_result_exe_error_params. There is no logic or
 * state here, and the order of entries has no effect. The constants are inline, so many source
 * files can include the header and still share one definition of each.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of vehicle theft and street races.
namespace StringLibrary::Popup {

// VehicleTheft.
inline constexpr MessageKey VehicleTheftGarageFull = "vehicle_theft_garage_full";
inline constexpr MessageKey VehicleTheftError = "vehicle_theft_error";
// This text is also the start of the five keys after it, so keys have to be compared whole. A test
// for the prefix vehicle_theft_exe_error would also accept vehicle_theft_exe_error_params.
inline constexpr MessageKey VehicleTheftExeError = "vehicle_theft_exe_error";
inline constexpr MessageKey VehicleTheftExeErrorParams = "vehicle_theft_exe_error_params";
inline constexpr MessageKey VehicleTheftExeErrorWrongParams = "vehicle_theft_exe_error_wrong_params";
inline constexpr MessageKey VehicleTheftExeErrorType = "vehicle_theft_exe_error_type";
inline constexpr MessageKey VehicleTheftExeErrorReturnInt = "vehicle_theft_exe_error_return_int";
inline constexpr MessageKey VehicleTheftExeErrorReturnJson = "vehicle_theft_exe_error_return_json";

// VehicleTheftResult.
inline constexpr MessageKey VehicleTheftResultExeError = "vehicle_theft_result_exe_error";
inline constexpr MessageKey VehicleTheftResultExeErrorReturnInt = "vehicle_theft_result_exe_error_return_int";
inline constexpr MessageKey VehicleTheftResultExeErrorParams = "vehicle_theft_result_exe_error_params";
inline constexpr MessageKey VehicleTheftResultExeErrorWrongParams = "vehicle_theft_result_exe_error_wrong_params";
inline constexpr MessageKey VehicleTheftResultCheatSpeed = "vehicle_theft_result_cheat_speed";
inline constexpr MessageKey VehicleTheftResultExeErrorType = "vehicle_theft_result_exe_error_type";
inline constexpr MessageKey VehicleTheftResultExeErrorResultParam = "vehicle_theft_result_exe_error_result_param";
inline constexpr MessageKey VehicleTheftResultExeErrorCorruptedData = "vehicle_theft_result_exe_error_corrupted_data";
inline constexpr MessageKey VehicleTheftResultExeErrorMissingKey = "vehicle_theft_result_exe_error_missing_key";
inline constexpr MessageKey VehicleTheftResultExeErrorItem = "vehicle_theft_result_exe_error_item";
// The name contains Exe but the text does not: it is vehicle_theft_result_cheat_armor, in line
// with the cheat_speed key above. Take the text from the constant, because spelling the name out
// in lower case gives a different string.
inline constexpr MessageKey VehicleTheftResultExeCheatArmor = "vehicle_theft_result_cheat_armor";
inline constexpr MessageKey VehicleTheftResultExeErrorReturnJson = "vehicle_theft_result_exe_error_return_json";
inline constexpr MessageKey VehicleTheftResultExeErrorReturnJsonInt = "vehicle_theft_result_exe_error_return_json_int";
// The longest of three nested endings: return_json, return_json_int and return_json_int_parse.
// Each is a complete key of its own, so changing one leaves the other two as they are.
inline constexpr MessageKey VehicleTheftResultExeErrorReturnJsonIntParse =
    "vehicle_theft_result_exe_error_return_json_int_parse";
inline constexpr MessageKey VehicleTheftResultError = "vehicle_theft_result_error";

// StreetRace.
inline constexpr MessageKey RaceWrongTier = "race_wrong_tier";
inline constexpr MessageKey RaceNoVehicle = "race_no_vehicle";
inline constexpr MessageKey RaceVehicleDamaged = "race_vehicle_damaged";
inline constexpr MessageKey RaceError = "race_error";
inline constexpr MessageKey RaceExeError = "race_exe_error";
inline constexpr MessageKey RaceExeErrorParams = "race_exe_error_params";
inline constexpr MessageKey RaceExeErrorWrongParams = "race_exe_error_wrong_params";
// The block also has race_no_vehicle, without the exe_error part. The tier has such a pair too,
// race_wrong_tier and race_exe_error_wrong_tier, so an edit to one of a pair does not reach the
// other.
inline constexpr MessageKey RaceExeErrorNoVehicle = "race_exe_error_no_vehicle";
inline constexpr MessageKey RaceExeErrorNoInstance = "race_exe_error_no_instance";
inline constexpr MessageKey RaceExeErrorItems = "race_exe_error_items";
inline constexpr MessageKey RaceExeErrorWrongItem = "race_exe_error_wrong_item";
inline constexpr MessageKey RaceExeErrorWrongTier = "race_exe_error_wrong_tier";
// Differs from the constant above only by the missing Wrong. Both are MessageKey values, so
// swapping them still compiles.
inline constexpr MessageKey RaceExeErrorTier = "race_exe_error_tier";
inline constexpr MessageKey RaceExeErrorBet = "race_exe_error_bet";
inline constexpr MessageKey RaceExeErrorNotEnoughMoney = "race_exe_error_not_enough_money";
inline constexpr MessageKey RaceExeErrorReturnInt = "race_exe_error_return_int";
inline constexpr MessageKey RaceExeErrorReturnJson = "race_exe_error_return_json";

// StreetRaceResult.
inline constexpr MessageKey RaceResultError = "race_result_error";
// The prefix race_ covers both race blocks; only race_result_ singles out this one.
inline constexpr MessageKey RaceResultExeError = "race_result_exe_error";
inline constexpr MessageKey RaceResultExeErrorParams = "race_result_exe_error_params";
inline constexpr MessageKey RaceResultExeErrorWrongParams = "race_result_exe_error_wrong_params";
inline constexpr MessageKey RaceResultCheatSpeed = "race_result_cheat_speed";
inline constexpr MessageKey RaceResultExeErrorResultParam = "race_result_exe_error_result_param";
inline constexpr MessageKey RaceResultExeErrorMissingKey = "race_result_exe_error_missing_key";
inline constexpr MessageKey RaceResultExeErrorCorruptedData = "race_result_exe_error_corrupted_data";
inline constexpr MessageKey RaceResultExeErrorNoInstance = "race_result_exe_error_no_instance";
inline constexpr MessageKey RaceResultExeErrorItem = "race_result_exe_error_item";
inline constexpr MessageKey RaceResultExeErrorReturnInt = "race_result_exe_error_return_int";
inline constexpr MessageKey RaceResultExeErrorReturnJson = "race_result_exe_error_return_json";
inline constexpr MessageKey RaceResultExeErrorReturnJsonInt = "race_result_exe_error_return_json_int";
inline constexpr MessageKey RaceResultExeErrorReturnJsonIntParse = "race_result_exe_error_return_json_int_parse";

}  // namespace StringLibrary::Popup
