/*
 * Gives compile-time keys to the messages of loading, recovering and banning an account, of gang
 * data, and of ads and payment. There is no logic here: a caller picks a constant and passes its
 * key on. All the popup headers reopen the same namespace, so a constant's name must be unique
 * across them. Because the constants are inline, any number of sources can include the header and
 * still share one definition.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of the account.
namespace StringLibrary::Popup {

// GetAccountInfo.
inline constexpr MessageKey GetAccountInfoError = "get_account_info_error";
inline constexpr MessageKey GetAccountInfoExeError = "get_account_info_exe_error";
inline constexpr MessageKey GetAccountInfoExeErrorReturn = "get_account_info_exe_error_return";

// GetBanMeter.
inline constexpr MessageKey BanMeterError = "ban_meter_error";
inline constexpr MessageKey BanMeterExeError = "ban_meter_exe_error";
inline constexpr MessageKey BanMeterExeErrorReturn = "ban_meter_exe_error_return";

// GetGang.
inline constexpr MessageKey GetGangError = "get_gang_error";
inline constexpr MessageKey GetGangExeError = "get_gang_exe_error";
// Int and Json are separate keys here, while the two calls above have a single key ending in
// _return.
inline constexpr MessageKey GetGangExeErrorReturnInt = "get_gang_exe_error_return_int";
inline constexpr MessageKey GetGangExeErrorReturnJson = "get_gang_exe_error_return_json";

// RefreshGangMembers.
inline constexpr MessageKey RefreshGangMembersExeErrorNoGang = "refresh_gang_members_exe_error_no_gang";

// RecoverAccount.
inline constexpr MessageKey RecoverAccountError = "recover_account_error";
inline constexpr MessageKey RecoverAccountExeError = "recover_account_exe_error";
inline constexpr MessageKey RecoverAccountExeErrorAlreadyRecovered = "recover_account_exe_error_already_recovered";
inline constexpr MessageKey RecoverAccountExeErrorReturnInt = "recover_account_exe_error_return_int";
// Extends the key before it by _parse, so the two must be compared in full.
inline constexpr MessageKey RecoverAccountExeErrorReturnIntParse = "recover_account_exe_error_return_int_parse";
inline constexpr MessageKey RecoverAccountSuccess = "recover_account_success";

// Loading an account.
inline constexpr MessageKey UpdateGameInfo = "update_game_info";
inline constexpr MessageKey NoVersionFound = "no_version_found";
// The constant ends in Fail but its key in _error, so a key can't be worked out from the
// constant's name.
inline constexpr MessageKey ItemsInitFail = "items_init_error";
inline constexpr MessageKey GenderError = "gender_error";
inline constexpr MessageKey ReinitializeDescription = "reinitialize_desc";
inline constexpr MessageKey GetRealtimeTokenError = "get_realtime_token_error";
inline constexpr MessageKey AreYouSureRecoverAccount = "r_u_sure_recover_account";

// A ban in the middle of the game.
inline constexpr MessageKey BannedMeanwhile = "banned_meanwhile";

// Ads and payment.
inline constexpr MessageKey RewardedAdShowFail = "rewarded_ad_show_fail";
inline constexpr MessageKey EnoughCoins = "buy_enough_coins";

}  // namespace StringLibrary::Popup
