/*
 * Gives compile-time keys to the messages of stealing, collecting, jail, hospital and problem
 * reports. A theft played by hand has two sets, one for its start and one for its result, while an
 * automatic theft has a single set. Leaving jail has four sets, one for each way out, and the
 * hospital has one for blood and one for discharge. Several keys here leave out a part that their
 * constants have, so copy a key from its line and don't build it from the name.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of street crime, jail and hospital.
namespace StringLibrary::Popup {

// Steal.
inline constexpr MessageKey StealError = "steal_error";
inline constexpr MessageKey StealExeError = "steal_exe_error";
inline constexpr MessageKey StealExeErrorParams = "steal_exe_error_params";
inline constexpr MessageKey StealExeErrorWrongParams = "steal_exe_error_wrong_params";
// Steal, StealResult, AutoSteal and Collect each have their own type key, so the message shows
// which step refused the type.
inline constexpr MessageKey StealExeErrorType = "steal_exe_error_type";
inline constexpr MessageKey StealExeErrorReturnInt = "steal_exe_error_return_int";
// The start of a theft ends at the json key. The keys for a number inside the json exist only for
// StealResult and AutoSteal.
inline constexpr MessageKey StealExeErrorReturnJson = "steal_exe_error_return_json";

// StealResult.
inline constexpr MessageKey StealResultError = "steal_result_error";
inline constexpr MessageKey StealResultExeError = "steal_result_exe_error";
inline constexpr MessageKey StealResultExeErrorParams = "steal_result_exe_error_params";
inline constexpr MessageKey StealResultExeErrorWrongParams = "steal_result_exe_error_wrong_params";
// The cheat keys for chance and money have no exe_error part, although they stand among keys that
// do.
inline constexpr MessageKey StealResultCheatChance = "steal_result_cheat_chance";
inline constexpr MessageKey StealResultExeErrorType = "steal_result_exe_error_type";
// The constant says ExeError, but this key and the next go straight from exe_ to the cause. The
// matching range_result keys do contain exe_error.
inline constexpr MessageKey StealResultExeErrorCorruptedData = "steal_result_exe_corrupted_data";
inline constexpr MessageKey StealResultExeErrorMissingKey = "steal_result_exe_missing_key";
inline constexpr MessageKey StealResultCheatMoney = "steal_result_cheat_money";
inline constexpr MessageKey StealResultExeErrorReturnInt = "steal_result_exe_error_return_int";
inline constexpr MessageKey StealResultExeErrorReturnJson = "steal_result_exe_error_return_json";
inline constexpr MessageKey StealResultExeErrorReturnJsonInt = "steal_result_exe_error_return_json_int";
inline constexpr MessageKey StealResultExeErrorReturnJsonIntParse = "steal_result_exe_error_return_json_int_parse";

// AutoSteal.
inline constexpr MessageKey AutoStealError = "auto_steal_error";
inline constexpr MessageKey AutoStealExeError = "auto_steal_exe_error";
inline constexpr MessageKey AutoStealExeErrorParams = "auto_steal_exe_error_params";
inline constexpr MessageKey AutoStealExeErrorWrongParams = "auto_steal_exe_error_wrong_params";
inline constexpr MessageKey AutoStealExeErrorType = "auto_steal_exe_error_type";
// Index and already stolen are separate: the first is about which entry was asked for, the second
// about an entry that was emptied before. Collect has the same two cases.
inline constexpr MessageKey AutoStealExeErrorIndex = "auto_steal_exe_error_index";
inline constexpr MessageKey AutoStealExeErrorAlreadyStolen = "auto_steal_exe_error_already_stolen";
inline constexpr MessageKey AutoStealExeErrorReturnInt = "auto_steal_exe_error_return_int";
inline constexpr MessageKey AutoStealExeErrorReturnJson = "auto_steal_exe_error_return_json";
inline constexpr MessageKey AutoStealExeErrorReturnJsonInt = "auto_steal_exe_error_return_json_int";
inline constexpr MessageKey AutoStealExeErrorReturnJsonIntParse = "auto_steal_exe_error_return_json_int_parse";
// Stands after the return keys but is one more refusal of the call, so look here too when going
// through the causes.
inline constexpr MessageKey AutoStealExeErrorTime = "auto_steal_exe_error_time";

// Collect.
inline constexpr MessageKey CollectError = "collect_error";
inline constexpr MessageKey CollectExeError = "collect_exe_error";
inline constexpr MessageKey CollectExeErrorParams = "collect_exe_error_params";
inline constexpr MessageKey CollectExeErrorWrongParams = "collect_exe_error_wrong_params";
inline constexpr MessageKey CollectExeErrorType = "collect_exe_error_type";
inline constexpr MessageKey CollectExeErrorIndex = "collect_exe_error_index";
inline constexpr MessageKey CollectExeErrorAlreadyCollected = "collect_exe_error_already_collected";
inline constexpr MessageKey CollectExeErrorReturnInt = "collect_exe_error_return_int";
inline constexpr MessageKey CollectExeErrorReturnJson = "collect_exe_error_return_json";
// The one success key of this set, and it is for hidden packages alone. Don't use it for the other
// types that can be collected.
inline constexpr MessageKey CollectSuccessHiddenPackage = "collect_success_hidden_package";

// EscapeJail.
inline constexpr MessageKey JailEscapeError = "jail_escape_error";
// The words are turned round: the call is EscapeJail, the constants say JailEscape. PayBail below
// also gets Jail in front, while CallLawyer and GetOutofJail keep their names.
inline constexpr MessageKey JailEscapeExeError = "jail_escape_exe_error";
inline constexpr MessageKey JailEscapeExeErrorReturnInt = "jail_escape_exe_error_return_int";
inline constexpr MessageKey JailEscapeExeErrorReturnJson = "jail_escape_exe_error_return_json";
inline constexpr MessageKey JailEscapeExeErrorReturnJsonInt = "jail_escape_exe_error_return_json_int";
inline constexpr MessageKey JailEscapeExeErrorReturnJsonIntParse = "jail_escape_exe_error_return_json_int_parse";
// Already out means there is nothing left to escape from, and already tried means that the attempt
// is used up. The player can act on neither, but the reasons differ. CallLawyer has its own
// already-out key.
inline constexpr MessageKey JailEscapeExeErrorAlreadyOut = "jail_escape_exe_error_already_out";
inline constexpr MessageKey JailEscapeExeErrorAlreadyTried = "jail_escape_exe_error_already_tried";

// PayBail.
inline constexpr MessageKey JailPayBailError = "jail_pay_bail_error";
inline constexpr MessageKey JailPayBailExeError = "jail_pay_bail_exe_error";
inline constexpr MessageKey JailPayBailExeErrorReturn = "jail_pay_bail_exe_error_return";
// Both _return and _return_int exist for bail, as they do for GetOutofJail and HospitalDischarge.
// The shorter is the start of the longer.
inline constexpr MessageKey JailPayBailExeErrorReturnInt = "jail_pay_bail_exe_error_return_int";
inline constexpr MessageKey JailPayBailExeErrorParams = "jail_pay_bail_exe_error_params";
inline constexpr MessageKey JailPayBailExeErrorWrongParams = "jail_pay_bail_exe_error_wrong_params";

// CallLawyer.
inline constexpr MessageKey CallLawyerError = "call_lawyer_error";
inline constexpr MessageKey CallLawyerExeError = "call_lawyer_exe_error";
inline constexpr MessageKey CallLawyerExeErrorAlreadyOut = "call_lawyer_exe_error_already_out";
inline constexpr MessageKey CallLawyerExeErrorNotActive = "call_lawyer_exe_error_not_active";
inline constexpr MessageKey CallLawyerExeErrorReturnInt = "call_lawyer_exe_error_return_int";
// Follows _return_int with no json step, so this set has no json key at all.
inline constexpr MessageKey CallLawyerExeErrorReturnIntParse = "call_lawyer_exe_error_return_int_parse";
inline constexpr MessageKey CallLawyerSuccess = "call_lawyer_success";

// GetOutofJail.
inline constexpr MessageKey GetOutofJailError = "get_out_of_jail_error";
// Outof is one word in the constant but two in the key: get_out_of_jail.
inline constexpr MessageKey GetOutofJailExeError = "get_out_of_jail_exe_error";
inline constexpr MessageKey GetOutofJailExeErrorReturn = "get_out_of_jail_exe_error_return";
inline constexpr MessageKey GetOutofJailExeErrorReturnInt = "get_out_of_jail_exe_error_return_int";
// Keys and wrong keys are two refusals, as with the scratchcards: the first has no word on what is
// wrong, the second says the keys don't fit.
inline constexpr MessageKey GetOutofJailExeErrorKeys = "get_out_of_jail_exe_error_keys";
inline constexpr MessageKey GetOutofJailExeErrorWrongKeys = "get_out_of_jail_exe_error_wrong_keys";
inline constexpr MessageKey GetOutofJailSuccess = "get_out_of_jail_success";
// A second form of success, for the in-game case. The caller has to know how the release came
// about to choose between this and the plain one.
inline constexpr MessageKey GetOutofJailSuccessIngame = "get_out_of_jail_success_ingame";

// BuyBlood.
inline constexpr MessageKey BuyBloodLimit = "buy_blood_limit";
// The limit key just above has no error part, so it stands outside this pair.
inline constexpr MessageKey BuyBloodError = "buy_blood_error";
inline constexpr MessageKey BuyBloodExeError = "buy_blood_exe_error";
// This key and the next three leave out _error: the text is buy_blood_exe_return_int, not
// buy_blood_exe_error_return_int. The general key above keeps it.
inline constexpr MessageKey BuyBloodExeErrorReturnInt = "buy_blood_exe_return_int";
inline constexpr MessageKey BuyBloodExeErrorReturnJson = "buy_blood_exe_return_json";
inline constexpr MessageKey BuyBloodExeErrorParams = "buy_blood_exe_params";
inline constexpr MessageKey BuyBloodExeErrorWrongParams = "buy_blood_exe_wrong_params";
// Money and coins have a key each, so the caller must know which currency the price was in.
inline constexpr MessageKey BuyBloodNotEnoughMoney = "buy_blood_not_enough_money";
inline constexpr MessageKey BuyBloodNotEnoughCoins = "buy_blood_not_enough_coins";
inline constexpr MessageKey BuyBloodSuccess = "buy_blood_success";

// HospitalDischarge.
inline constexpr MessageKey HospitalDischargeError = "hospital_discharge_error";
// This set has the same eight endings as GetOutofJail. A new case in one of them probably needs
// its twin in the other.
inline constexpr MessageKey HospitalDischargeExeError = "hospital_discharge_exe_error";
inline constexpr MessageKey HospitalDischargeExeErrorReturn = "hospital_discharge_exe_error_return";
inline constexpr MessageKey HospitalDischargeExeErrorReturnInt = "hospital_discharge_exe_error_return_int";
inline constexpr MessageKey HospitalDischargeExeErrorKeys = "hospital_discharge_exe_error_keys";
inline constexpr MessageKey HospitalDischargeExeErrorWrongKeys = "hospital_discharge_exe_error_wrong_keys";
inline constexpr MessageKey HospitalDischargeSuccess = "hospital_discharge_success";
inline constexpr MessageKey HospitalDischargeSuccessIngame = "hospital_discharge_success_ingame";

// Input checks.
inline constexpr MessageKey InvalidUnitsofBlood = "invalid_units_of_blood";

// Reporting a problem at the police station.
inline constexpr MessageKey ReportMustFillDetails = "report_must_fill_details";
// Empty details and details of a wrong length have separate keys, so test for empty text first, or
// an empty report would be called one of invalid length.
inline constexpr MessageKey ReportInvalidDetailsLength = "report_invalid_details_length";
inline constexpr MessageKey ReportSendSuccess = "report_send_success";
// Ends in _fail, not _error, and is the only key for a report that could not be sent.
inline constexpr MessageKey ReportSendFail = "report_send_fail";

}  // namespace StringLibrary::Popup
