/*
 * Gives compile-time keys to the messages of preferences, partner and profile lookups, account
 * deletion and registration, daily jobs, codes, leaderboards and player search. The sets differ in
 * depth: some calls have a key for each kind of refusal, while the e-mail and the registration
 * have just an error and a success. The name of a set doesn't always follow the name of the call
 * in the comment above it, so find a set by that comment. The questions at the end pair with
 * result keys further up.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of the character menu.
namespace StringLibrary::Popup {

// UpdatePreferences.
inline constexpr MessageKey UpdatePreferencesError = "update_preferences_error";
inline constexpr MessageKey UpdatePreferencesExeError = "update_preferences_exe_error";
inline constexpr MessageKey UpdatePreferencesExeErrorParams = "update_preferences_exe_error_params";
inline constexpr MessageKey UpdatePreferencesExeErrorWrongParams = "update_preferences_exe_error_wrong_params";
// Attack and defense have a key each, so a refusal can point to the one preference that caused it.
inline constexpr MessageKey UpdatePreferencesExeErrorAttack = "update_preferences_exe_error_attack";
inline constexpr MessageKey UpdatePreferencesExeErrorDefense = "update_preferences_exe_error_defense";
inline constexpr MessageKey UpdatePreferencesExeErrorNoUpdate = "update_preferences_exe_error_no_update";
// This set has both a plain _return key and a _return_int key. They are different messages, and
// the first is the start of the second.
inline constexpr MessageKey UpdatePreferencesExeErrorReturn = "update_preferences_exe_error_return";
inline constexpr MessageKey UpdatePreferencesExeErrorReturnInt = "update_preferences_exe_error_return_int";

// GetPartnerInfo.
inline constexpr MessageKey CharMenuPartnerError = "char_menu_partner_error";
// The keys say char_menu_partner and not get_partner_info, so a search for the name of the call
// won't find them.
inline constexpr MessageKey CharMenuPartnerExeError = "char_menu_partner_exe_error";
inline constexpr MessageKey CharMenuPartnerExeErrorInstances = "char_menu_partner_exe_error_instances";
inline constexpr MessageKey CharMenuPartnerExeErrorReturnInt = "char_menu_partner_exe_error_return_int";
inline constexpr MessageKey CharMenuPartnerExeErrorReturnJson = "char_menu_partner_exe_error_return_json";

// GetProfile.
inline constexpr MessageKey CharMenuSearchProfileError = "char_menu_search_profile_error";
// GetProfile uses the search_profile keys. Don't mix them up with the search_account keys near the
// end of the file, which belong to the player search.
inline constexpr MessageKey CharMenuSearchProfileExeError = "char_menu_search_profile_exe_error";
inline constexpr MessageKey CharMenuSearchProfileExeErrorReturnInt = "char_menu_search_profile_exe_error_return_int";
inline constexpr MessageKey CharMenuSearchProfileExeErrorReturnJson = "char_menu_search_profile_exe_error_return_json";
inline constexpr MessageKey CharMenuSearchProfileExeErrorParams = "char_menu_search_profile_exe_error_params";
inline constexpr MessageKey CharMenuSearchProfileExeErrorWrongParams =
    "char_menu_search_profile_exe_error_wrong_params";
inline constexpr MessageKey CharMenuSearchProfileExeErrorNoAccount = "char_menu_search_profile_exe_error_no_account";
// The partner lookup has a key with the same ending. Each lookup keeps its own, so a change to one
// leaves the other as it was.
inline constexpr MessageKey CharMenuSearchProfileExeErrorInstances = "char_menu_search_profile_exe_error_instances";

// DeletionRequest.
inline constexpr MessageKey DeleteAccountError = "delete_account_error";
inline constexpr MessageKey DeleteAccountExeError = "delete_account_exe_error";
inline constexpr MessageKey DeleteAccountExeErrorReturnInt = "delete_account_exe_error_return_int";
// The parse key follows _return_int directly, with no json step between them. RecoverAccount, the
// opposite action, has the same pair.
inline constexpr MessageKey DeleteAccountExeErrorReturnIntParse = "delete_account_exe_error_return_int_parse";
inline constexpr MessageKey DeleteAccountSuccess = "delete_account_success";

// The contact e-mail.
inline constexpr MessageKey AddEmailError = "add_email_error";
// With no exe_error keys in this set, every failure of this step has to share add_email_error.
inline constexpr MessageKey AddEmailSuccess = "add_email_success";

// The user-name and password registration.
inline constexpr MessageKey AddAccountInfoError = "add_account_info_error";
inline constexpr MessageKey AddAccountInfoSuccess = "add_account_info_success";

// CollectDailyJob.
inline constexpr MessageKey CollectDailyJobsError = "collect_daily_jobs_error";
// The call is CollectDailyJob, in the singular, but the constants and the keys all use the plural.
inline constexpr MessageKey CollectDailyJobsExeError = "collect_daily_jobs_exe_error";
inline constexpr MessageKey CollectDailyJobsExeErrorParams = "collect_daily_jobs_exe_error_params";
inline constexpr MessageKey CollectDailyJobsExeErrorWrongParams = "collect_daily_jobs_exe_error_wrong_params";
inline constexpr MessageKey CollectDailyJobsExeErrorUpdated = "collect_daily_jobs_exe_error_updated";
// This key and the next are opposite refusals: the job's reward was taken before, or the job isn't
// done yet. Swapping them would tell the player the reverse of the truth.
inline constexpr MessageKey CollectDailyJobsExeErrorAlreadyCollected = "collect_daily_jobs_exe_error_already_collected";
inline constexpr MessageKey CollectDailyJobsExeErrorNotCompleted = "collect_daily_jobs_exe_error_not_completed";
inline constexpr MessageKey CollectDailyJobsExeErrorReturnInt = "collect_daily_jobs_exe_error_return_int";
inline constexpr MessageKey CollectDailyJobsExeErrorReturnJson = "collect_daily_jobs_exe_error_return_json";
inline constexpr MessageKey CollectDailyJobsSuccess = "collect_daily_jobs_success";

// RedeemCode.
inline constexpr MessageKey RedeemCodeError = "redeem_code_error";
inline constexpr MessageKey RedeemCodeExeError = "redeem_code_exe_error";
inline constexpr MessageKey RedeemCodeExeErrorParams = "redeem_code_exe_error_params";
// A wrong code and a used code are told apart, so the caller must not fold the two into one
// message.
inline constexpr MessageKey RedeemCodeExeErrorWrongCode = "redeem_code_exe_error_wrong_code";
inline constexpr MessageKey RedeemCodeExeErrorAlreadyUsed = "redeem_code_exe_error_already_used";
inline constexpr MessageKey RedeemCodeExeErrorType = "redeem_code_exe_error_type";
// Here the full garage is part of the exe_error group. The wheel's own key for it,
// casino_wheel_garage_full, is not.
inline constexpr MessageKey RedeemCodeExeErrorGarageFull = "redeem_code_exe_error_garage_full";
inline constexpr MessageKey RedeemCodeExeErrorAlreadyHave = "redeem_code_exe_error_already_have";
inline constexpr MessageKey RedeemCodeExeErrorArmoryFull = "redeem_code_exe_error_armory_full";
inline constexpr MessageKey RedeemCodeExeErrorTooManyTries = "redeem_code_exe_error_too_many_tries";
inline constexpr MessageKey RedeemCodeExeErrorReturnInt = "redeem_code_exe_error_return_int";
inline constexpr MessageKey RedeemCodeExeErrorReturnJson = "redeem_code_exe_error_return_json";
// Success is split by what the code gave, currency or item, so the caller has to look at the kind
// of reward before it picks a key.
inline constexpr MessageKey RedeemCodeSuccessCurrency = "redeem_code_success_currency";
inline constexpr MessageKey RedeemCodeSuccessItem = "redeem_code_success_item";

// Leaderboards and player search.
inline constexpr MessageKey CharMenuLeaderboardError = "char_menu_leaderboard_error";
inline constexpr MessageKey CharMenuMyRankError = "char_menu_my_rank_error";
// Not found and error are separate keys, so a search without a match need not be shown as a
// failure.
inline constexpr MessageKey CharMenuSearchAccountNotFound = "char_menu_search_account_not_found";
inline constexpr MessageKey CharMenuSearchAccountError = "char_menu_search_account_error";

// Questions.
inline constexpr MessageKey AreYouSureDeleteAccount = "r_u_sure_delete_account";
// The question says add_mail, but its results say add_email, so one can't be built from the other
// by swapping the prefix.
inline constexpr MessageKey AreYouSureAddMail = "r_u_sure_add_mail";
inline constexpr MessageKey AreYouSureAddAccountInfo = "r_u_sure_add_account_info";

}  // namespace StringLibrary::Popup
