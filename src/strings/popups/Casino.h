/*
 * Gives compile-time keys to the messages of the wheel, the slots, the roulette and the
 * scratchcards. Each game has its own set, even where two games report the same kind of problem,
 * so a caller must stay within the set of the call it made. The compiler checks the name of a
 * constant but not the text of its key: a changed text still builds, even if nothing else knows
 * the new spelling.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of the casino.
namespace StringLibrary::Popup {

// SpinWheel.
inline constexpr MessageKey CasinoWheelGarageFull = "casino_wheel_garage_full";
// This key and the next form the base pair that each game here has. The more exact failures of the
// wheel extend the second one, as in casino_wheel_exe_error_type.
inline constexpr MessageKey CasinoWheelError = "casino_wheel_error";
inline constexpr MessageKey CasinoWheelExeError = "casino_wheel_exe_error";
inline constexpr MessageKey CasinoWheelExeErrorType = "casino_wheel_exe_error_type";
inline constexpr MessageKey CasinoWheelExeErrorContainer = "casino_wheel_exe_error_container";
// One key covers a failure with any vehicle, although the car and the motorcycle have separate
// keys at the end of this set.
inline constexpr MessageKey CasinoWheelExeErrorVehicle = "casino_wheel_exe_error_vehicle";
inline constexpr MessageKey CasinoWheelExeErrorItem = "casino_wheel_exe_error_item";
inline constexpr MessageKey CasinoWheelExeErrorTime = "casino_wheel_exe_error_time";
inline constexpr MessageKey CasinoWheelExeErrorReturnInt = "casino_wheel_exe_error_return_int";
inline constexpr MessageKey CasinoWheelExeErrorReturnJson = "casino_wheel_exe_error_return_json";
// The json keys nest: _return_json, then _return_json_int, then _return_json_int_parse. Each is
// the start of the next, so a test by prefix would take the last for the first.
inline constexpr MessageKey CasinoWheelExeErrorReturnJsonInt = "casino_wheel_exe_error_return_json_int";
inline constexpr MessageKey CasinoWheelExeErrorReturnJsonIntParse = "casino_wheel_exe_error_return_json_int_parse";
// From here on the keys have no error part. They name what the wheel landed on, not a failure.
inline constexpr MessageKey CasinoWheelYellowContainer = "casino_wheel_yellow_container";
inline constexpr MessageKey CasinoWheelGreenContainer = "casino_wheel_green_container";
inline constexpr MessageKey CasinoWheelCar = "casino_wheel_car";
inline constexpr MessageKey CasinoWheelMotorcycle = "casino_wheel_motorcycle";

// PlaySlots.
inline constexpr MessageKey CasinoSlotsError = "casino_slots_error";
inline constexpr MessageKey CasinoSlotsExeError = "casino_slots_exe_error";
inline constexpr MessageKey CasinoSlotsExeErrorReturnInt = "casino_slots_exe_error_return_int";
inline constexpr MessageKey CasinoSlotsExeErrorParams = "casino_slots_exe_error_params";
inline constexpr MessageKey CasinoSlotsExeErrorBet = "casino_slots_exe_error_bet";
inline constexpr MessageKey CasinoSlotsExeErrorReturnJson = "casino_slots_exe_error_return_json";
inline constexpr MessageKey CasinoSlotsExeErrorReturnJsonInt = "casino_slots_exe_error_return_json_int";
inline constexpr MessageKey CasinoSlotsExeErrorReturnJsonIntParse = "casino_slots_exe_error_return_json_int_parse";
// Lacks the exe_error part, so a filter on that text would pass over this refusal. Roulette words
// its own the same way.
inline constexpr MessageKey CasinoSlotsNotEnoughMoney = "casino_slots_not_enough_money";

// PlayRoulette.
inline constexpr MessageKey CasinoRouletteBetsFull = "casino_roulette_bets_full";
// This is not the same key as CasinoRouletteExeErrorBets below: only that one belongs to the
// exe_error group.
inline constexpr MessageKey CasinoRouletteNoBet = "casino_roulette_no_bet";
inline constexpr MessageKey CasinoRouletteNotEnoughMoney = "casino_roulette_not_enough_money";
inline constexpr MessageKey CasinoRouletteError = "casino_roulette_error";
inline constexpr MessageKey CasinoRouletteExeError = "casino_roulette_exe_error";
inline constexpr MessageKey CasinoRouletteExeErrorParams = "casino_roulette_exe_error_params";
// Plural, unlike the slots, whose matching key ends in _bet.
inline constexpr MessageKey CasinoRouletteExeErrorBets = "casino_roulette_exe_error_bets";
inline constexpr MessageKey CasinoRouletteExeErrorWrongParams = "casino_roulette_exe_error_wrong_params";
inline constexpr MessageKey CasinoRouletteExeErrorReturnInt = "casino_roulette_exe_error_return_int";
inline constexpr MessageKey CasinoRouletteExeErrorReturnJson = "casino_roulette_exe_error_return_json";
inline constexpr MessageKey CasinoRouletteExeErrorReturnJsonInt = "casino_roulette_exe_error_return_json_int";
inline constexpr MessageKey CasinoRouletteExeErrorReturnJsonIntParse =
    "casino_roulette_exe_error_return_json_int_parse";

// Scratchcards.
inline constexpr MessageKey ScratchcardsError = "scratchcards_error";
// Neither the constants nor the keys of this set start with casino, so a search by that prefix
// finds just the other three games.
inline constexpr MessageKey ScratchcardsExeError = "scratchcards_exe_error";
inline constexpr MessageKey ScratchcardsExeErrorParams = "scratchcards_exe_error_params";
inline constexpr MessageKey ScratchcardsExeErrorWrongParams = "scratchcards_exe_error_wrong_params";
inline constexpr MessageKey ScratchcardsExeErrorNoAccount = "scratchcards_exe_error_no_account";
inline constexpr MessageKey ScratchcardsExeErrorType = "scratchcards_exe_error_type";
inline constexpr MessageKey ScratchcardsExeErrorBuyFirst = "scratchcards_exe_error_buy_first";
inline constexpr MessageKey ScratchcardsExeErrorAlreadyWatched = "scratchcards_exe_error_already_watched";
inline constexpr MessageKey ScratchcardsExeErrorKeys = "scratchcards_exe_error_keys";
inline constexpr MessageKey ScratchcardsExeErrorWrongKeys = "scratchcards_exe_error_wrong_keys";
// The time failure has two keys, one with an ad and one without. The caller must know which case
// it asked for before it picks one.
inline constexpr MessageKey ScratchcardsExeErrorTimeAd = "scratchcards_exe_error_time_ad";
inline constexpr MessageKey ScratchcardsExeErrorTimeNoAd = "scratchcards_exe_error_time_no_ad";
inline constexpr MessageKey ScratchcardsExeErrorReturnInt = "scratchcards_exe_error_return_int";
// This set stops at the json key. It has no _json_int pair, unlike the wheel, the slots and the
// roulette.
inline constexpr MessageKey ScratchcardsExeErrorReturnJson = "scratchcards_exe_error_return_json";

}  // namespace StringLibrary::Popup
