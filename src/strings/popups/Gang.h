/*
 * Ties each gang message to a named compile-time key, grouped by the action in the heading above
 * it. Within an action the texts share a prefix and grow more specific, as in donate_error,
 * donate_exe_error and donate_exe_error_params, and many groups close with a success key. The
 * constants do not depend on each other, so their order is only for reading. They share one
 * namespace with the other popup headers, which is why each name carries its action: a bare
 * ExeErrorParams could be declared only once.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of gangs.
namespace StringLibrary::Popup {

// CreateGang.
inline constexpr MessageKey CreateGangError = "create_gang_error";
// A complete key and also the opening of each ExeError key below it in this group, such as
// create_gang_exe_error_level. Code that tells keys apart by their text must compare the whole
// string, since a prefix test would take the detailed keys for this one.
inline constexpr MessageKey CreateGangExeError = "create_gang_exe_error";
inline constexpr MessageKey CreateGangExeErrorReturnInt = "create_gang_exe_error_return_int";
inline constexpr MessageKey CreateGangExeErrorParams = "create_gang_exe_error_params";
inline constexpr MessageKey CreateGangExeErrorWrongParams = "create_gang_exe_error_wrong_params";
inline constexpr MessageKey CreateGangExeErrorLevel = "create_gang_exe_error_level";
inline constexpr MessageKey CreateGangExeErrorAlreadyIn = "create_gang_exe_error_already_in";
inline constexpr MessageKey CreateGangExeErrorGangExist = "create_gang_exe_error_gang_exist";
inline constexpr MessageKey CreateGangExeErrorNotEnoughMoney = "create_gang_exe_error_not_enough_money";
// Money and coins have separate keys, so a shortage of one can be told from a shortage of the
// other. No other group in this header has a coins key.
inline constexpr MessageKey CreateGangExeErrorNotEnoughCoins = "create_gang_exe_error_not_enough_coins";
inline constexpr MessageKey CreateGangExeErrorReturnJson = "create_gang_exe_error_return_json";
inline constexpr MessageKey CreateGangExeErrorGetGang = "create_gang_exe_error_get_gang";
// The success text drops the exe_error part and keeps only the action prefix. The SearchGang group
// that follows has no success key, so its constants name failures only.
inline constexpr MessageKey CreateGangSuccess = "create_gang_success";

// SearchGang.
inline constexpr MessageKey SearchGangError = "search_gang_error";
inline constexpr MessageKey SearchGangExeError = "search_gang_exe_error";
inline constexpr MessageKey SearchGangExeErrorParams = "search_gang_exe_error_params";
inline constexpr MessageKey SearchGangExeErrorWrongParams = "search_gang_exe_error_wrong_params";
// The already_in ending occurs for creating, searching and sending a request, each time behind its
// own action prefix. These are three independent keys, and a change to one has to be repeated by
// hand in the others if they are to stay alike.
inline constexpr MessageKey SearchGangExeErrorAlreadyIn = "search_gang_exe_error_already_in";
inline constexpr MessageKey SearchGangExeErrorReturnInt = "search_gang_exe_error_return_int";
inline constexpr MessageKey SearchGangExeErrorReturnJson = "search_gang_exe_error_return_json";
inline constexpr MessageKey SearchGangExeErrorGetGang = "search_gang_exe_error_get_gang";

// GangSendRequest.
inline constexpr MessageKey SendRequestGangError = "send_request_gang_error";
// The heading puts Gang first, but the constants and texts put it after the action:
// SendRequestGang and send_request_gang. The same holds for cancelling a request, for the four
// vehicle groups and for upgrading the safe, so a search for the heading's word order does not
// find their constants.
inline constexpr MessageKey SendRequestGangExeError = "send_request_gang_exe_error";
// A plain return key, next to the return_int one. This group and the cancel group are the two in
// this header that have it, and they are also the two without a return_json key.
inline constexpr MessageKey SendRequestGangExeErrorReturn = "send_request_gang_exe_error_return";
inline constexpr MessageKey SendRequestGangExeErrorReturnInt = "send_request_gang_exe_error_return_int";
inline constexpr MessageKey SendRequestGangExeErrorParams = "send_request_gang_exe_error_params";
inline constexpr MessageKey SendRequestGangExeErrorNoGang = "send_request_gang_exe_error_no_gang";
inline constexpr MessageKey SendRequestGangExeErrorGangFull = "send_request_gang_exe_error_gang_full";
// A full gang and a full queue are different cases with different keys, gang_full and queue_full.
// Code that reports one limit must not reuse the other's constant, and the compiler will not
// notice if it does.
inline constexpr MessageKey SendRequestGangExeErrorQueueFull = "send_request_gang_exe_error_queue_full";
// Kept apart from the already_in key of this group: one names an earlier application, the other an
// existing membership.
inline constexpr MessageKey SendRequestGangExeErrorAlreadyApplied = "send_request_gang_exe_error_already_applied";
inline constexpr MessageKey SendRequestGangExeErrorLevel = "send_request_gang_exe_error_level";
inline constexpr MessageKey SendRequestGangExeErrorAlreadyIn = "send_request_gang_exe_error_already_in";
inline constexpr MessageKey SendRequestGangExeErrorGetGang = "send_request_gang_exe_error_get_gang";
inline constexpr MessageKey SendRequestGangSuccess = "send_request_gang_success";

// GangCancelRequest.
inline constexpr MessageKey CancelRequestGangError = "cancel_request_gang_error";
inline constexpr MessageKey CancelRequestGangExeError = "cancel_request_gang_exe_error";
// As in the send request group, there is a params key but no wrong_params key. Code copied from
// another gang action that refers to a WrongParams constant will not compile until one is declared
// here.
inline constexpr MessageKey CancelRequestGangExeErrorParams = "cancel_request_gang_exe_error_params";
inline constexpr MessageKey CancelRequestGangExeErrorNoGang = "cancel_request_gang_exe_error_no_gang";
inline constexpr MessageKey CancelRequestGangExeErrorReturn = "cancel_request_gang_exe_error_return";
inline constexpr MessageKey CancelRequestGangExeErrorReturnInt = "cancel_request_gang_exe_error_return_int";
inline constexpr MessageKey CancelRequestGangSuccess = "cancel_request_gang_success";

// LeaveGang.
inline constexpr MessageKey LeaveGangError = "leave_gang_error";
inline constexpr MessageKey LeaveGangExeError = "leave_gang_exe_error";
// Plural, unlike the singular item ending in the sell and buy groups. This group has no params
// keys at all, so the items key is not a variant of a parameter error.
inline constexpr MessageKey LeaveGangExeErrorItems = "leave_gang_exe_error_items";
inline constexpr MessageKey LeaveGangExeErrorReturnInt = "leave_gang_exe_error_return_int";
inline constexpr MessageKey LeaveGangExeErrorReturnJson = "leave_gang_exe_error_return_json";
inline constexpr MessageKey LeaveGangExeErrorNoGang = "leave_gang_exe_error_no_gang";
inline constexpr MessageKey LeaveGangSuccess = "leave_gang_success";

// GangSellVehicle.
inline constexpr MessageKey SellVehicleGangSafeLimit = "sell_vehicle_gang_safe_limit";
inline constexpr MessageKey SellVehicleGangError = "sell_vehicle_gang_error";
// The safe_limit key at the top of this group stands outside this stem:
// sell_vehicle_gang_safe_limit has no exe_error part. Selecting by sell_vehicle_gang_exe_error
// therefore misses it, while sell_vehicle_gang_ covers the whole group.
inline constexpr MessageKey SellVehicleGangExeError = "sell_vehicle_gang_exe_error";
inline constexpr MessageKey SellVehicleGangExeErrorReturnJson = "sell_vehicle_gang_exe_error_return_json";
inline constexpr MessageKey SellVehicleGangExeErrorReturnJsonInt = "sell_vehicle_gang_exe_error_return_json_int";
// Last of the nested endings return_json, return_json_int and return_json_int_parse. The
// unimpound, abandon and buy groups repeat all three behind their own prefixes, so a fourth ending
// added here would not appear there. The literal stands on its own line only because of its length
// and is still a single string.
inline constexpr MessageKey SellVehicleGangExeErrorReturnJsonIntParse =
    "sell_vehicle_gang_exe_error_return_json_int_parse";
inline constexpr MessageKey SellVehicleGangExeErrorReturnInt = "sell_vehicle_gang_exe_error_return_int";
inline constexpr MessageKey SellVehicleGangExeErrorParams = "sell_vehicle_gang_exe_error_params";
inline constexpr MessageKey SellVehicleGangExeErrorWrongParams = "sell_vehicle_gang_exe_error_wrong_params";
inline constexpr MessageKey SellVehicleGangExeErrorItem = "sell_vehicle_gang_exe_error_item";
inline constexpr MessageKey SellVehicleGangExeErrorNoGang = "sell_vehicle_gang_exe_error_no_gang";
// Having no gang and having no permission are separate keys. Leaving, donating, taking a share and
// collecting a bounty have a no_gang key but no permission key, so the pair cannot be assumed for
// every action.
inline constexpr MessageKey SellVehicleGangExeErrorPermission = "sell_vehicle_gang_exe_error_permission";
inline constexpr MessageKey SellVehicleGangExeErrorNotFound = "sell_vehicle_gang_exe_error_not_found";
// Selling has an impounded key, while unimpounding and abandoning have not_impounded, the opposite
// state. When a vehicle group is copied for a new action, decide which of the two states is the
// error before keeping the line.
inline constexpr MessageKey SellVehicleGangExeErrorImpounded = "sell_vehicle_gang_exe_error_impounded";
inline constexpr MessageKey SellVehicleGangSuccess = "sell_vehicle_gang_success";

// GangUnimpoundVehicle.
inline constexpr MessageKey UnimpoundVehicleGangError = "unimpound_vehicle_gang_error";
inline constexpr MessageKey UnimpoundVehicleGangExeError = "unimpound_vehicle_gang_exe_error";
inline constexpr MessageKey UnimpoundVehicleGangExeErrorParams = "unimpound_vehicle_gang_exe_error_params";
inline constexpr MessageKey UnimpoundVehicleGangExeErrorWrongParams = "unimpound_vehicle_gang_exe_error_wrong_params";
inline constexpr MessageKey UnimpoundVehicleGangExeErrorNoGang = "unimpound_vehicle_gang_exe_error_no_gang";
inline constexpr MessageKey UnimpoundVehicleGangExeErrorPermission = "unimpound_vehicle_gang_exe_error_permission";
inline constexpr MessageKey UnimpoundVehicleGangExeErrorReturnInt = "unimpound_vehicle_gang_exe_error_return_int";
inline constexpr MessageKey UnimpoundVehicleGangExeErrorReturnJson = "unimpound_vehicle_gang_exe_error_return_json";
inline constexpr MessageKey UnimpoundVehicleGangExeErrorReturnJsonInt =
    "unimpound_vehicle_gang_exe_error_return_json_int";
inline constexpr MessageKey UnimpoundVehicleGangExeErrorReturnJsonIntParse =
    "unimpound_vehicle_gang_exe_error_return_json_int_parse";
inline constexpr MessageKey UnimpoundVehicleGangExeErrorNotFound = "unimpound_vehicle_gang_exe_error_not_found";
inline constexpr MessageKey UnimpoundVehicleGangExeErrorNotImpounded = "unimpound_vehicle_gang_exe_error_not_impounded";
// A time ending exists only here and in the bounty list group. The text gives no duration, so the
// key alone does not say how long anything lasts.
inline constexpr MessageKey UnimpoundVehicleGangExeErrorTime = "unimpound_vehicle_gang_exe_error_time";
// There is no exe_error part here, unlike create_gang_exe_error_not_enough_money. The abandon,
// buy, safe, bounty list, HQ and share money groups follow this shorter form, so a name built by
// analogy with the creation group does not exist for them.
inline constexpr MessageKey UnimpoundVehicleGangNotEnoughMoney = "unimpound_vehicle_gang_not_enough_money";
// The name lacks Gang although the text has it: unimpound_vehicle_gang_success. That takes the
// general name UnimpoundVehicleSuccess for the whole namespace. Another popup header that declared
// it with a different text would fail to compile when both are included in one source file.
inline constexpr MessageKey UnimpoundVehicleSuccess = "unimpound_vehicle_gang_success";

// GangAbandonVehicle.
inline constexpr MessageKey AbandonVehicleGangError = "abandon_vehicle_gang_error";
inline constexpr MessageKey AbandonVehicleGangExeError = "abandon_vehicle_gang_exe_error";
inline constexpr MessageKey AbandonVehicleGangExeErrorReturnInt = "abandon_vehicle_gang_exe_error_return_int";
inline constexpr MessageKey AbandonVehicleGangExeErrorReturnJson = "abandon_vehicle_gang_exe_error_return_json";
inline constexpr MessageKey AbandonVehicleGangExeErrorReturnJsonInt = "abandon_vehicle_gang_exe_error_return_json_int";
inline constexpr MessageKey AbandonVehicleGangExeErrorReturnJsonIntParse =
    "abandon_vehicle_gang_exe_error_return_json_int_parse";
inline constexpr MessageKey AbandonVehicleGangExeErrorParams = "abandon_vehicle_gang_exe_error_params";
inline constexpr MessageKey AbandonVehicleGangExeErrorWrongParams = "abandon_vehicle_gang_exe_error_wrong_params";
inline constexpr MessageKey AbandonVehicleGangExeErrorNoGang = "abandon_vehicle_gang_exe_error_no_gang";
inline constexpr MessageKey AbandonVehicleGangExeErrorPermission = "abandon_vehicle_gang_exe_error_permission";
inline constexpr MessageKey AbandonVehicleGangExeErrorNotFound = "abandon_vehicle_gang_exe_error_not_found";
// Same ending as in the unimpound group but a key of its own, because the action prefix differs.
// Using the other group's constant here would compile and name the wrong action.
inline constexpr MessageKey AbandonVehicleGangExeErrorNotImpounded = "abandon_vehicle_gang_exe_error_not_impounded";
inline constexpr MessageKey AbandonVehicleGangNotEnoughMoney = "abandon_vehicle_gang_not_enough_money";
inline constexpr MessageKey AbandonVehicleGangSuccess = "abandon_vehicle_gang_success";

// GangBuyVehicle.
inline constexpr MessageKey BuyVehicleGangGarageFull = "buy_vehicle_gang_garage_full";
inline constexpr MessageKey BuyVehicleGangError = "buy_vehicle_gang_error";
inline constexpr MessageKey BuyVehicleGangExeError = "buy_vehicle_gang_exe_error";
inline constexpr MessageKey BuyVehicleGangExeErrorReturnInt = "buy_vehicle_gang_exe_error_return_int";
inline constexpr MessageKey BuyVehicleGangExeErrorReturnJson = "buy_vehicle_gang_exe_error_return_json";
inline constexpr MessageKey BuyVehicleGangExeErrorReturnJsonInt = "buy_vehicle_gang_exe_error_return_json_int";
inline constexpr MessageKey BuyVehicleGangExeErrorReturnJsonIntParse =
    "buy_vehicle_gang_exe_error_return_json_int_parse";
inline constexpr MessageKey BuyVehicleGangExeErrorParams = "buy_vehicle_gang_exe_error_params";
inline constexpr MessageKey BuyVehicleGangExeErrorWrongParams = "buy_vehicle_gang_exe_error_wrong_params";
inline constexpr MessageKey BuyVehicleGangExeErrorNoGang = "buy_vehicle_gang_exe_error_no_gang";
inline constexpr MessageKey BuyVehicleGangExeErrorPermission = "buy_vehicle_gang_exe_error_permission";
// Three short endings in this group are easy to mix up: wrong_item, id and item. They all have the
// same type, so only the name at the point of use shows which case is meant.
inline constexpr MessageKey BuyVehicleGangExeErrorWrongItem = "buy_vehicle_gang_exe_error_wrong_item";
inline constexpr MessageKey BuyVehicleGangExeErrorID = "buy_vehicle_gang_exe_error_id";
inline constexpr MessageKey BuyVehicleGangExeErrorItem = "buy_vehicle_gang_exe_error_item";
// The only locked key in this header. The other vehicle groups have no counterpart, so code shared
// between them needs its own choice for this case.
inline constexpr MessageKey BuyVehicleGangExeErrorLocked = "buy_vehicle_gang_exe_error_locked";
inline constexpr MessageKey BuyVehicleGangNotEnoughMoney = "buy_vehicle_gang_not_enough_money";
inline constexpr MessageKey BuyVehicleGangSuccess = "buy_vehicle_gang_success";

// GangUpgradeSafe.
inline constexpr MessageKey UpgradeSafeGangNotEnoughMoney = "upgrade_safe_gang_not_enough_money";
inline constexpr MessageKey UpgradeSafeGangError = "upgrade_safe_gang_error";
inline constexpr MessageKey UpgradeSafeGangExeError = "upgrade_safe_gang_exe_error";
inline constexpr MessageKey UpgradeSafeGangExeErrorReturnInt = "upgrade_safe_gang_exe_error_return_int";
inline constexpr MessageKey UpgradeSafeGangExeErrorReturnJson = "upgrade_safe_gang_exe_error_return_json";
inline constexpr MessageKey UpgradeSafeGangExeErrorReturnJsonInt = "upgrade_safe_gang_exe_error_return_json_int";
inline constexpr MessageKey UpgradeSafeGangExeErrorReturnJsonIntParse =
    "upgrade_safe_gang_exe_error_return_json_int_parse";
// The safe and the HQ each have a fully_upgraded key, upgrade_safe_gang_exe_error_fully_upgraded
// and gang_upgrade_hq_exe_error_fully_upgraded. The gang part sits in a different place, so one
// cannot be turned into the other by replacing safe with hq. Neither group has a params key.
inline constexpr MessageKey UpgradeSafeGangExeErrorFullyUpgraded = "upgrade_safe_gang_exe_error_fully_upgraded";
inline constexpr MessageKey UpgradeSafeGangExeErrorNoGang = "upgrade_safe_gang_exe_error_no_gang";
inline constexpr MessageKey UpgradeSafeGangExeErrorPermission = "upgrade_safe_gang_exe_error_permission";
inline constexpr MessageKey UpgradeSafeGangSuccess = "upgrade_safe_gang_success";

// Donate.
inline constexpr MessageKey DonateExceedLimit = "donate_exceed_limit";
inline constexpr MessageKey DonateSafeAlmostFull = "donate_safe_almost_full";
// Three limits have their own keys without an exe_error part: donate_exceed_limit,
// donate_safe_almost_full and donate_safe_full. The almost_full text does not begin with the full
// one, so neither match covers the other.
inline constexpr MessageKey DonateSafeFull = "donate_safe_full";
inline constexpr MessageKey DonateError = "donate_error";
// The prefix is plain donate, with no gang in it. A search of the texts for gang finds just
// donate_exe_error_no_gang in this group and misses the rest.
inline constexpr MessageKey DonateExeError = "donate_exe_error";
inline constexpr MessageKey DonateExeErrorReturnInt = "donate_exe_error_return_int";
inline constexpr MessageKey DonateExeErrorParams = "donate_exe_error_params";
inline constexpr MessageKey DonateExeErrorWrongParams = "donate_exe_error_wrong_params";
inline constexpr MessageKey DonateExeErrorReturnJson = "donate_exe_error_return_json";
inline constexpr MessageKey DonateExeErrorReturnJsonInt = "donate_exe_error_return_json_int";
inline constexpr MessageKey DonateExeErrorReturnJsonIntParse = "donate_exe_error_return_json_int_parse";
inline constexpr MessageKey DonateExeErrorNoGang = "donate_exe_error_no_gang";
inline constexpr MessageKey DonateSuccess = "donate_success";

// GangTakeShare.
inline constexpr MessageKey GangTakeShareError = "gang_take_share_error";
// From this group to the last action group Gang comes first in both name and text, as in
// GangTakeShare and gang_take_share. A new action added in this part should keep that order so
// that its constants sort and search together with their neighbours.
inline constexpr MessageKey GangTakeShareExeError = "gang_take_share_exe_error";
inline constexpr MessageKey GangTakeShareExeErrorReturnInt = "gang_take_share_exe_error_return_int";
inline constexpr MessageKey GangTakeShareExeErrorReturnJson = "gang_take_share_exe_error_return_json";
inline constexpr MessageKey GangTakeShareExeErrorNoShare = "gang_take_share_exe_error_no_share";
inline constexpr MessageKey GangTakeShareExeErrorNoGang = "gang_take_share_exe_error_no_gang";
// Takes the place that a success key has in other groups: the text ends in collected, and there is
// no GangTakeShareSuccess to refer to.
inline constexpr MessageKey GangTakeShareCollected = "gang_take_share_collected";

// GangApplications.
inline constexpr MessageKey GangApplicationsError = "gang_applications_error";
inline constexpr MessageKey GangApplicationsExeError = "gang_applications_exe_error";
inline constexpr MessageKey GangApplicationsExeErrorParams = "gang_applications_exe_error_params";
inline constexpr MessageKey GangApplicationsExeErrorWrongParams = "gang_applications_exe_error_wrong_params";
inline constexpr MessageKey GangApplicationsExeErrorPermission = "gang_applications_exe_error_permission";
inline constexpr MessageKey GangApplicationsExeErrorReturnInt = "gang_applications_exe_error_return_int";
inline constexpr MessageKey GangApplicationsExeErrorReturnJson = "gang_applications_exe_error_return_json";
inline constexpr MessageKey GangApplicationsExeErrorNoGang = "gang_applications_exe_error_no_gang";
inline constexpr MessageKey GangApplicationsExeErrorReturnJsonInt = "gang_applications_exe_error_return_json_int";
inline constexpr MessageKey GangApplicationsExeErrorReturnJsonIntParse =
    "gang_applications_exe_error_return_json_int_parse";
// The word appears twice in the text, gang_applications_exe_error_applications. The first is the
// group's prefix and the second is the cause, so shortening the repetition would produce the
// general gang_applications_exe_error key.
inline constexpr MessageKey GangApplicationsExeErrorApplications = "gang_applications_exe_error_applications";
// The bounty list group has the same exe_error_exceed_limit ending, while donating has
// donate_exceed_limit without exe_error. The three are unrelated constants, and no numeric limit
// is held in any of them.
inline constexpr MessageKey GangApplicationsExeErrorExceedLimit = "gang_applications_exe_error_exceed_limit";
inline constexpr MessageKey GangApplicationsSuccess = "gang_applications_success";

// SearchGang (gang statistics comparison).
inline constexpr MessageKey GangStatsSearchError = "gang_stats_search_error";
// The heading repeats SearchGang, but the prefix GangStatsSearch keeps these constants apart from
// the earlier group. With the same prefix, SearchGangExeError would be declared twice in one
// namespace and the header would not compile.
inline constexpr MessageKey GangStatsSearchExeError = "gang_stats_search_exe_error";
inline constexpr MessageKey GangStatsSearchExeErrorParams = "gang_stats_search_exe_error_params";
inline constexpr MessageKey GangStatsSearchExeErrorWrongParams = "gang_stats_search_exe_error_wrong_params";
inline constexpr MessageKey GangStatsSearchExeErrorReturnInt = "gang_stats_search_exe_error_return_int";
inline constexpr MessageKey GangStatsSearchExeErrorReturnJson = "gang_stats_search_exe_error_return_json";
// This ending starts with no_gang, which is a full ending in many other groups. A search for
// no_gang inside a text would therefore match both, whereas comparing whole keys keeps them apart.
inline constexpr MessageKey GangStatsSearchExeErrorNoGangFound = "gang_stats_search_exe_error_no_gang_found";

// GangBountyList.
inline constexpr MessageKey GangBountyListAccountNotFound = "gang_bounty_list_account_not_found";
// The account keys, like the safe_full key after them, have no exe_error part. Of the two,
// account_not_found is the specific case and account_error the general one, and neither text is a
// prefix of the other.
inline constexpr MessageKey GangBountyListAccountError = "gang_bounty_list_account_error";
inline constexpr MessageKey GangBountyListSafeFull = "gang_bounty_list_safe_full";
inline constexpr MessageKey GangBountyListError = "gang_bounty_list_error";
inline constexpr MessageKey GangBountyListExeError = "gang_bounty_list_exe_error";
inline constexpr MessageKey GangBountyListExeErrorReturnInt = "gang_bounty_list_exe_error_return_int";
inline constexpr MessageKey GangBountyListExeErrorReturnJson = "gang_bounty_list_exe_error_return_json";
inline constexpr MessageKey GangBountyListExeErrorReturnJsonInt = "gang_bounty_list_exe_error_return_json_int";
inline constexpr MessageKey GangBountyListExeErrorReturnJsonIntParse =
    "gang_bounty_list_exe_error_return_json_int_parse";
inline constexpr MessageKey GangBountyListExeErrorParams = "gang_bounty_list_exe_error_params";
inline constexpr MessageKey GangBountyListExeErrorWrongParams = "gang_bounty_list_exe_error_wrong_params";
// The group also has an already_exist key. Duplicate and already_exist are two cases with two
// texts, so they should not be merged just because they read alike.
inline constexpr MessageKey GangBountyListExeErrorDuplicate = "gang_bounty_list_exe_error_duplicate";
inline constexpr MessageKey GangBountyListExeErrorPermission = "gang_bounty_list_exe_error_permission";
inline constexpr MessageKey GangBountyListExeErrorTime = "gang_bounty_list_exe_error_time";
inline constexpr MessageKey GangBountyListExeErrorSameGang = "gang_bounty_list_exe_error_same_gang";
inline constexpr MessageKey GangBountyListExeErrorExceedLimit = "gang_bounty_list_exe_error_exceed_limit";
// The lower bound, paired with exceed_limit for the upper one. The share money group calls its
// lower bound min_value instead, so the ending cannot be carried over from one group to the other.
inline constexpr MessageKey GangBountyListExeErrorMinLimit = "gang_bounty_list_exe_error_min_limit";
inline constexpr MessageKey GangBountyListExeErrorAlreadyExist = "gang_bounty_list_exe_error_already_exist";
inline constexpr MessageKey GangBountyListExeErrorNoGang = "gang_bounty_list_exe_error_no_gang";
inline constexpr MessageKey GangBountyListNotEnoughMoney = "gang_bounty_list_not_enough_money";
inline constexpr MessageKey GangBountyListSuccess = "gang_bounty_list_success";

// GangUpgradeHQ.
inline constexpr MessageKey GangUpgradeHQError = "gang_upgrade_hq_error";
// HQ becomes the single part hq in the text, not one part per capital letter:
// GangUpgradeHQExeError is gang_upgrade_hq_exe_error. A script that splits names at each capital
// would get these keys wrong.
inline constexpr MessageKey GangUpgradeHQExeError = "gang_upgrade_hq_exe_error";
inline constexpr MessageKey GangUpgradeHQExeErrorReturnInt = "gang_upgrade_hq_exe_error_return_int";
inline constexpr MessageKey GangUpgradeHQExeErrorReturnJson = "gang_upgrade_hq_exe_error_return_json";
inline constexpr MessageKey GangUpgradeHQExeErrorReturnJsonInt = "gang_upgrade_hq_exe_error_return_json_int";
inline constexpr MessageKey GangUpgradeHQExeErrorReturnJsonIntParse = "gang_upgrade_hq_exe_error_return_json_int_parse";
inline constexpr MessageKey GangUpgradeHQExeErrorPermission = "gang_upgrade_hq_exe_error_permission";
inline constexpr MessageKey GangUpgradeHQExeErrorFullyUpgraded = "gang_upgrade_hq_exe_error_fully_upgraded";
inline constexpr MessageKey GangUpgradeHQExeErrorNoGang = "gang_upgrade_hq_exe_error_no_gang";
inline constexpr MessageKey GangUpgradeHQNotEnoughMoney = "gang_upgrade_hq_not_enough_money";
inline constexpr MessageKey GangUpgradeHQSuccess = "gang_upgrade_hq_success";

// GangShareMoney.
inline constexpr MessageKey GangShareMoneyAlmostFull = "gang_share_money_almost_full";
inline constexpr MessageKey GangShareMoneyError = "gang_share_money_error";
inline constexpr MessageKey GangShareMoneyExeError = "gang_share_money_exe_error";
inline constexpr MessageKey GangShareMoneyExeErrorReturnInt = "gang_share_money_exe_error_return_int";
inline constexpr MessageKey GangShareMoneyExeErrorReturnJson = "gang_share_money_exe_error_return_json";
inline constexpr MessageKey GangShareMoneyExeErrorReturnJsonInt = "gang_share_money_exe_error_return_json_int";
inline constexpr MessageKey GangShareMoneyExeErrorReturnJsonIntParse =
    "gang_share_money_exe_error_return_json_int_parse";
inline constexpr MessageKey GangShareMoneyExeErrorMinValue = "gang_share_money_exe_error_min_value";
inline constexpr MessageKey GangShareMoneyExeErrorPermission = "gang_share_money_exe_error_permission";
inline constexpr MessageKey GangShareMoneyExeErrorNoGang = "gang_share_money_exe_error_no_gang";
// Sharing money uses no_member, while the kick group uses not_found. Code that handles both
// actions needs a separate mapping for each.
inline constexpr MessageKey GangShareMoneyExeErrorNoMember = "gang_share_money_exe_error_no_member";
inline constexpr MessageKey GangShareMoneyExeErrorParams = "gang_share_money_exe_error_params";
inline constexpr MessageKey GangShareMoneyExeErrorWrongParams = "gang_share_money_exe_error_wrong_params";
// The group has two almost_full keys, gang_share_money_almost_full and this one with exe_error in
// the middle. They are separate values, so a check against one does not catch the other.
inline constexpr MessageKey GangShareMoneyExeErrorAlmostFull = "gang_share_money_exe_error_almost_full";
inline constexpr MessageKey GangShareMoneyNotEnoughMoney = "gang_share_money_not_enough_money";
inline constexpr MessageKey GangShareMoneySuccess = "gang_share_money_success";

// GangKickMember.
inline constexpr MessageKey GangKickMemberError = "gang_kick_member_error";
inline constexpr MessageKey GangKickMemberExeError = "gang_kick_member_exe_error";
inline constexpr MessageKey GangKickMemberExeErrorReturnInt = "gang_kick_member_exe_error_return_int";
inline constexpr MessageKey GangKickMemberExeErrorReturnJson = "gang_kick_member_exe_error_return_json";
inline constexpr MessageKey GangKickMemberExeErrorReturnJsonInt = "gang_kick_member_exe_error_return_json_int";
inline constexpr MessageKey GangKickMemberExeErrorReturnJsonIntParse =
    "gang_kick_member_exe_error_return_json_int_parse";
inline constexpr MessageKey GangKickMemberExeErrorParams = "gang_kick_member_exe_error_params";
inline constexpr MessageKey GangKickMemberExeErrorWrongParams = "gang_kick_member_exe_error_wrong_params";
inline constexpr MessageKey GangKickMemberExeErrorPermission = "gang_kick_member_exe_error_permission";
// The leader ending also exists in the update members group. Kicking and updating thus each have
// their own key for it, and a change to the rule about leaders has to consider both.
inline constexpr MessageKey GangKickMemberExeErrorLeader = "gang_kick_member_exe_error_leader";
inline constexpr MessageKey GangKickMemberExeErrorNotFound = "gang_kick_member_exe_error_not_found";
inline constexpr MessageKey GangKickMemberExeErrorNoGang = "gang_kick_member_exe_error_no_gang";
inline constexpr MessageKey GangKickMemberSuccess = "gang_kick_member_success";

// GangUpdateMembers.
inline constexpr MessageKey GangUpdateMembersError = "gang_update_members_error";
inline constexpr MessageKey GangUpdateMembersExeError = "gang_update_members_exe_error";
inline constexpr MessageKey GangUpdateMembersExeErrorReturnInt = "gang_update_members_exe_error_return_int";
// The json endings stop here, with no return_json_int or return_json_int_parse. The create,
// search, leave, take share and statistics groups stop at the same point, so generic result
// handling cannot expect all three for every action.
inline constexpr MessageKey GangUpdateMembersExeErrorReturnJson = "gang_update_members_exe_error_return_json";
inline constexpr MessageKey GangUpdateMembersExeErrorPermission = "gang_update_members_exe_error_permission";
inline constexpr MessageKey GangUpdateMembersExeErrorNoGang = "gang_update_members_exe_error_no_gang";
inline constexpr MessageKey GangUpdateMembersExeErrorParams = "gang_update_members_exe_error_params";
inline constexpr MessageKey GangUpdateMembersExeErrorWrongParams = "gang_update_members_exe_error_wrong_params";
inline constexpr MessageKey GangUpdateMembersExeErrorLeader = "gang_update_members_exe_error_leader";
inline constexpr MessageKey GangUpdateMembersExeErrorRole = "gang_update_members_exe_error_role";
// Stands beside the plain permission key of this group. Because wrong_ comes before the last word,
// neither text is a prefix of the other, but a test for the ending _permission accepts both.
inline constexpr MessageKey GangUpdateMembersExeErrorWrongPermission = "gang_update_members_exe_error_wrong_permission";
inline constexpr MessageKey GangUpdateMembersSuccess = "gang_update_members_success";

// GangCollectBounty.
inline constexpr MessageKey GangCollectBountyError = "gang_collect_bounty_error";
inline constexpr MessageKey GangCollectBountyExeError = "gang_collect_bounty_exe_error";
inline constexpr MessageKey GangCollectBountyExeErrorNoKill = "gang_collect_bounty_exe_error_no_kill";
inline constexpr MessageKey GangCollectBountyExeErrorNoList = "gang_collect_bounty_exe_error_no_list";
// A missing list and an updated list are separate cases, no_list and list_updated. Reporting one
// for the other would hide whether there was a list at all.
inline constexpr MessageKey GangCollectBountyExeErrorListUpdated = "gang_collect_bounty_exe_error_list_updated";
inline constexpr MessageKey GangCollectBountyExeErrorNoGang = "gang_collect_bounty_exe_error_no_gang";
inline constexpr MessageKey GangCollectBountyExeErrorReturnInt = "gang_collect_bounty_exe_error_return_int";
inline constexpr MessageKey GangCollectBountyExeErrorReturnJson = "gang_collect_bounty_exe_error_return_json";
inline constexpr MessageKey GangCollectBountyExeErrorReturnJsonInt = "gang_collect_bounty_exe_error_return_json_int";
inline constexpr MessageKey GangCollectBountyExeErrorReturnJsonIntParse =
    "gang_collect_bounty_exe_error_return_json_int_parse";
inline constexpr MessageKey GangCollectBountySuccess = "gang_collect_bounty_success";

// Checks, questions and notices.
inline constexpr MessageKey InvalidGangNameLength = "invalid_gang_name_length";
// This text is the beginning of invalid_gang_name_length, declared just before it. Code that
// matched by prefix would take a length error for this general one.
inline constexpr MessageKey InvalidGangName = "invalid_gang_name";
// The question texts shorten AreYouSure to r_u_sure, as in r_u_sure_leave_gang. The frame popups
// use the same name prefix in the same namespace, so check both headers before adding a question.
inline constexpr MessageKey AreYouSureLeaveGang = "r_u_sure_leave_gang";
inline constexpr MessageKey AreYouSureKickMember = "r_u_sure_kick_member";
// The text starts with gang_bounty_new, so it falls outside both the gang_bounty_list_ and the
// gang_collect_bounty_ prefixes. Selecting either of those groups by prefix does not include this
// notice.
inline constexpr MessageKey GangBountyNewBountyAdded = "gang_bounty_new_bounty_added";

}  // namespace StringLibrary::Popup
