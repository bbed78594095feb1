/*
 * Holds the names of the chat flows and the message keys for what is said in them: the tracker,
 * hitman jobs and player locations. From_ marks a line the player receives and To_ an answer the
 * player can give, while keys with neither mark name senders, states or errors. The first half
 * follows the conversations, and the second half lists errors, grouped by the server call they
 * belong to. All are compile-time constants and keep no state, so the order of a conversation
 * shows only in the numbers inside the tracker's keys.
 */
#pragma once

#include <array>
#include <string_view>

#include "strings/MessageKey.h"

// The chats on the home computer.
namespace StringLibrary::Inbox {

// Templates of the chat flows.
inline constexpr std::string_view VIVUVFlow = "VIVUVFlow";
// Flow names are plain string views, not message keys, because they pick a template and are not
// texts to translate.
inline constexpr std::string_view HitmanJobFlow = "HitmanJobFlow";
inline constexpr std::string_view PlayerLocationFlow = "PlayerLocationFlow";

// Senders, subjects and lines of every chat.
inline constexpr MessageKey UnknownSource = "unknown";
// This key and "unknown" lack the pc_ prefix that the rest of the group has.
inline constexpr MessageKey HitmanJob = "hitman_job";
inline constexpr MessageKey PlayerLocation = "pc_player_location";
inline constexpr MessageKey VIVUVName = "pc_vivuv_name";
inline constexpr MessageKey VIVUVMotto = "pc_vivuv_motto";
inline constexpr MessageKey Return = "pc_return";
inline constexpr MessageKey ConnectionLost = "pc_conn_lost";

// What the tracker says.
inline constexpr MessageKey From_VIVUV_InsufficientLevel = "pc_vivuv_0";
// The tail of a numbered key reads as step, branch and alternative. Branch a is the Target talk
// and b the Info talk. The tracker speaks on even steps and the player on odd ones, so "2a1" is
// the tracker's first line at step 2 of the Target branch, which follows the player's "1a1". A new
// line should keep to this scheme, or the keys stop showing the order of the talk.
inline constexpr MessageKey From_VIVUV_Target_Who = "pc_vivuv_2a1";
// The keys from here to From_VIVUV_Protected are named by their cause and have no step number, so
// they don't show a place in the talk.
inline constexpr MessageKey From_VIVUV_WrongInfo = "pc_vivuv_wrong_info";
inline constexpr MessageKey From_VIVUV_Banned = "pc_vivuv_banned";
inline constexpr MessageKey From_VIVUV_DealBanned = "pc_vivuv_deal_banned";
inline constexpr MessageKey From_VIVUV_Self = "pc_vivuv_self";
inline constexpr MessageKey From_VIVUV_Protected = "pc_vivuv_protected";
inline constexpr MessageKey From_VIVUV_Target_Cost = "pc_vivuv_4a1";
inline constexpr MessageKey From_VIVUV_Target_Share = "pc_vivuv_6a1";
inline constexpr MessageKey From_VIVUV_Target_ShareResponse = "pc_vivuv_8a1";
// The three lines of step 10 are alternatives to one another, numbered 10a1 to 10a3.
inline constexpr MessageKey From_VIVUV_Target_ShareNotMarried = "pc_vivuv_10a1";
inline constexpr MessageKey From_VIVUV_Target_ShareNotMember = "pc_vivuv_10a2";
inline constexpr MessageKey From_VIVUV_Target_SharePartnerThemself = "pc_vivuv_10a3";
inline constexpr MessageKey From_VIVUV_Info_Cost = "pc_vivuv_2b1";
inline constexpr MessageKey From_VIVUV_Info_Result = "pc_vivuv_4b1";
inline constexpr MessageKey From_VIVUV_Info_NoResult = "pc_vivuv_2b2";
inline constexpr MessageKey From_VIVUV_Info_NoAccount = "pc_vivuv_2b3";

// What the player can answer.
inline constexpr MessageKey To_VIVUV_Target_Ask = "pc_vivuv_1a1";
// Step 3 offers two answers, 3a1 with a name and 3a2 without one.
inline constexpr MessageKey To_VIVUV_Target_Name = "pc_vivuv_3a1";
inline constexpr MessageKey To_VIVUV_Target_NoName = "pc_vivuv_3a2";
// Step 5 has four answers, 5a1 to 5a4. Money and coins have separate keys, and 5a4 is a deal that
// names neither.
inline constexpr MessageKey To_VIVUV_Target_DealMoney = "pc_vivuv_5a1";
inline constexpr MessageKey To_VIVUV_Target_DealCoins = "pc_vivuv_5a2";
inline constexpr MessageKey To_VIVUV_Target_NoDeal = "pc_vivuv_5a3";
inline constexpr MessageKey To_VIVUV_Target_Deal = "pc_vivuv_5a4";
inline constexpr MessageKey To_VIVUV_Target_SharePartner = "pc_vivuv_7a1";
inline constexpr MessageKey To_VIVUV_Target_ShareGang = "pc_vivuv_7a2";
inline constexpr MessageKey To_VIVUV_Target_SharePrivate = "pc_vivuv_7a3";
// Payment for sharing repeats the money, coins and refusal answers of step 5 as 9a1 to 9a3, but
// has no counterpart to the plain deal 5a4.
inline constexpr MessageKey To_VIVUV_Target_ShareDealMoney = "pc_vivuv_9a1";
inline constexpr MessageKey To_VIVUV_Target_ShareDealCoins = "pc_vivuv_9a2";
inline constexpr MessageKey To_VIVUV_Target_ShareNoDeal = "pc_vivuv_9a3";
inline constexpr MessageKey To_VIVUV_Info_Ask = "pc_vivuv_1b1";
// The Info branch has its own payment answers, 3b1 to 3b3. Step 3 of the Target branch asks for a
// name instead, so the same step number means different things in the two branches.
inline constexpr MessageKey To_VIVUV_Info_DealMoney = "pc_vivuv_3b1";
inline constexpr MessageKey To_VIVUV_Info_DealCoins = "pc_vivuv_3b2";
inline constexpr MessageKey To_VIVUV_Info_NoDeal = "pc_vivuv_3b3";

// The state of an order.
inline constexpr MessageKey VIVUV_Busy = "pc_vivuv_busy";
// The order's states have no From_ or To_ mark, since they are neither a line of the tracker nor
// an answer of the player.
inline constexpr MessageKey VIVUV_Found = "pc_vivuv_found";

// A hitman job.
inline constexpr MessageKey From_HitmanJob_Description = "pc_hitman_job_desc";
inline constexpr MessageKey From_HitmanJob_Response = "pc_hitman_job_response";
// Accept is the player's answer, while HitmanJob_Accepted below is the state that follows. The two
// keys differ only by the ending "ed", so they are easily swapped.
inline constexpr MessageKey To_HitmanJob_Accept = "pc_hitman_job_accept";
inline constexpr MessageKey To_HitmanJob_Decline = "pc_hitman_job_decline";
inline constexpr MessageKey HitmanJob_Accepted = "pc_hitman_job_accepted";
inline constexpr MessageKey HitmanJob_Failed = "pc_hitman_job_failed";
// By EDifficulty.
inline constexpr auto HitmanJob_Difficulty = std::to_array<MessageKey>(
    {"pc_hitman_job_easy", "pc_hitman_job_medium", "pc_hitman_job_hard", "pc_hitman_job_insane"});

// A player's location.
inline constexpr MessageKey From_PlayerLocation_Description = "pc_player_location_desc";
// These keys match those of the hitman job with the stem changed, "pc_hitman_job_response"
// becoming "pc_player_location_response". There is no list of difficulties here.
inline constexpr MessageKey From_PlayerLocation_Response = "pc_player_location_response";
inline constexpr MessageKey To_PlayerLocation_Accept = "pc_player_location_accept";
inline constexpr MessageKey To_PlayerLocation_Decline = "pc_player_location_decline";
inline constexpr MessageKey PlayerLocation_Accepted = "pc_player_location_accepted";
inline constexpr MessageKey PlayerLocation_Failed = "pc_player_location_failed";

// VIVUVAskTarget.
inline constexpr MessageKey VIVUVAskTargetErrorNoAccount = "vivuv_ask_target_error_no_account";
// The error groups share a pattern: the call's name with Error, then with ExeError, then ExeError
// with a cause added. The no-account key above departs from it by adding its cause to plain Error.
inline constexpr MessageKey VIVUVAskTargetError = "vivuv_ask_target_error";
inline constexpr MessageKey VIVUVAskTargetExeError = "vivuv_ask_target_exe_error";
inline constexpr MessageKey VIVUVAskTargetExeErrorParams = "vivuv_ask_target_exe_error_params";
inline constexpr MessageKey VIVUVAskTargetExeErrorWrongParams = "vivuv_ask_target_exe_error_wrong_params";
// Time and Level are causes that only this call has among the groups below.
inline constexpr MessageKey VIVUVAskTargetExeErrorTime = "vivuv_ask_target_exe_error_time";
inline constexpr MessageKey VIVUVAskTargetExeErrorLevel = "vivuv_ask_target_exe_error_level";
inline constexpr MessageKey VIVUVAskTargetExeErrorReturnInt = "vivuv_ask_target_exe_error_return_int";
inline constexpr MessageKey VIVUVAskTargetExeErrorReturnJson = "vivuv_ask_target_exe_error_return_json";

// VIVUVTargetDeal.
inline constexpr MessageKey VIVUVTargetDealError = "vivuv_target_deal_error";
// This group adds causes that asking for a target lacks: a missing key, corrupted data and too
// little money or coins.
inline constexpr MessageKey VIVUVTargetDealExeError = "vivuv_target_deal_exe_error";
inline constexpr MessageKey VIVUVTargetDealExeErrorParams = "vivuv_target_deal_exe_error_params";
inline constexpr MessageKey VIVUVTargetDealExeErrorWrongParams = "vivuv_target_deal_exe_error_wrong_params";
inline constexpr MessageKey VIVUVTargetDealExeErrorMissingKey = "vivuv_target_deal_exe_error_missing_key";
inline constexpr MessageKey VIVUVTargetDealExeErrorCorruptedData = "vivuv_target_deal_exe_error_corrupted_data";
inline constexpr MessageKey VIVUVTargetDealExeErrorReturnInt = "vivuv_target_deal_exe_error_return_int";
// Money and coins have separate keys, matching the two ways to pay in the player's answers, so the
// text can name the currency that fell short.
inline constexpr MessageKey VIVUVTargetDealExeErrorNotEnoughMoney = "vivuv_target_deal_exe_error_not_enough_money";
inline constexpr MessageKey VIVUVTargetDealExeErrorNotEnoughCoins = "vivuv_target_deal_exe_error_not_enough_coins";
inline constexpr MessageKey VIVUVTargetDealExeErrorReturnJson = "vivuv_target_deal_exe_error_return_json";

// VIVUVAskInfo.
inline constexpr MessageKey VIVUVAskInfoError = "vivuv_ask_info_error";
// Asking for information has the smallest set of the tracker's calls: no keys for parameters, time
// or level.
inline constexpr MessageKey VIVUVAskInfoExeError = "vivuv_ask_info_exe_error";
inline constexpr MessageKey VIVUVAskInfoExeErrorReturnInt = "vivuv_ask_info_exe_error_return_int";
inline constexpr MessageKey VIVUVAskInfoExeErrorReturnJson = "vivuv_ask_info_exe_error_return_json";

// VIVUVInfoDeal.
inline constexpr MessageKey VIVUVInfoDealError = "vivuv_info_deal_error";
// The causes are the same as for VIVUVTargetDeal, though listed in another order. Pair the two
// groups by name and not by position.
inline constexpr MessageKey VIVUVInfoDealExeError = "vivuv_info_deal_exe_error";
inline constexpr MessageKey VIVUVInfoDealExeErrorReturnInt = "vivuv_info_deal_exe_error_return_int";
inline constexpr MessageKey VIVUVInfoDealExeErrorParams = "vivuv_info_deal_exe_error_params";
inline constexpr MessageKey VIVUVInfoDealExeErrorWrongParams = "vivuv_info_deal_exe_error_wrong_params";
inline constexpr MessageKey VIVUVInfoDealExeErrorMissingKey = "vivuv_info_deal_exe_error_missing_key";
inline constexpr MessageKey VIVUVInfoDealExeErrorCorruptedData = "vivuv_info_deal_exe_error_corrupted_data";
inline constexpr MessageKey VIVUVInfoDealExeErrorReturnJson = "vivuv_info_deal_exe_error_return_json";
inline constexpr MessageKey VIVUVInfoDealExeErrorNotEnoughMoney = "vivuv_info_deal_exe_error_not_enough_money";
inline constexpr MessageKey VIVUVInfoDealExeErrorNotEnoughCoins = "vivuv_info_deal_exe_error_not_enough_coins";

// Any call to the tracker that finds the player in jail or hospital.
inline constexpr MessageKey VIVUVPenaltyError = "vivuv_penalty_error";

// AnswerMail, accepting a hitman job.
inline constexpr MessageKey HitmanJobAcceptError = "hitman_job_accept_error";
// The four AnswerMail groups share one set of eight endings. Only the stem changes, so
// "hitman_job_accept_exe_error_no_inbox" has its twin in "hitman_job_decline_exe_error_no_inbox".
// A cause added to one group probably needs its key in the other three.
inline constexpr MessageKey HitmanJobAcceptExeError = "hitman_job_accept_exe_error";
inline constexpr MessageKey HitmanJobAcceptExeErrorParams = "hitman_job_accept_exe_error_params";
inline constexpr MessageKey HitmanJobAcceptExeErrorWrongParams = "hitman_job_accept_exe_error_wrong_params";
inline constexpr MessageKey HitmanJobAcceptExeErrorNoInbox = "hitman_job_accept_exe_error_no_inbox";
inline constexpr MessageKey HitmanJobAcceptExeErrorNoMessage = "hitman_job_accept_exe_error_no_message";
// AnswerMail has Return and ReturnInt, where the tracker's calls have ReturnInt and ReturnJson.
inline constexpr MessageKey HitmanJobAcceptExeErrorReturn = "hitman_job_accept_exe_error_return";
inline constexpr MessageKey HitmanJobAcceptExeErrorReturnInt = "hitman_job_accept_exe_error_return_int";

// AnswerMail, declining a hitman job.
inline constexpr MessageKey HitmanJobDeclineError = "hitman_job_decline_error";
// Declining has keys of its own, so a failed refusal can be told apart from a failed acceptance
// even when the cause is the same.
inline constexpr MessageKey HitmanJobDeclineExeError = "hitman_job_decline_exe_error";
inline constexpr MessageKey HitmanJobDeclineExeErrorParams = "hitman_job_decline_exe_error_params";
inline constexpr MessageKey HitmanJobDeclineExeErrorWrongParams = "hitman_job_decline_exe_error_wrong_params";
inline constexpr MessageKey HitmanJobDeclineExeErrorNoInbox = "hitman_job_decline_exe_error_no_inbox";
inline constexpr MessageKey HitmanJobDeclineExeErrorNoMessage = "hitman_job_decline_exe_error_no_message";
inline constexpr MessageKey HitmanJobDeclineExeErrorReturn = "hitman_job_decline_exe_error_return";
inline constexpr MessageKey HitmanJobDeclineExeErrorReturnInt = "hitman_job_decline_exe_error_return_int";

// AnswerMail, accepting a player's location.
inline constexpr MessageKey PlayerLocationAcceptError = "player_location_accept_error";
// Error keys start with "player_location_accept", without the pc_ of the answer
// "pc_player_location_accept". The prefix is what separates the two families.
inline constexpr MessageKey PlayerLocationAcceptExeError = "player_location_accept_exe_error";
inline constexpr MessageKey PlayerLocationAcceptExeErrorParams = "player_location_accept_exe_error_params";
inline constexpr MessageKey PlayerLocationAcceptExeErrorWrongParams = "player_location_accept_exe_error_wrong_params";
inline constexpr MessageKey PlayerLocationAcceptExeErrorNoInbox = "player_location_accept_exe_error_no_inbox";
inline constexpr MessageKey PlayerLocationAcceptExeErrorNoMessage = "player_location_accept_exe_error_no_message";
inline constexpr MessageKey PlayerLocationAcceptExeErrorReturn = "player_location_accept_exe_error_return";
inline constexpr MessageKey PlayerLocationAcceptExeErrorReturnInt = "player_location_accept_exe_error_return_int";

// AnswerMail, declining a player's location.
inline constexpr MessageKey PlayerLocationDeclineError = "player_location_decline_error";
// Repeats the accepting group ending for ending, with "decline" in place of "accept".
inline constexpr MessageKey PlayerLocationDeclineExeError = "player_location_decline_exe_error";
inline constexpr MessageKey PlayerLocationDeclineExeErrorParams = "player_location_decline_exe_error_params";
inline constexpr MessageKey PlayerLocationDeclineExeErrorWrongParams = "player_location_decline_exe_error_wrong_params";
inline constexpr MessageKey PlayerLocationDeclineExeErrorNoInbox = "player_location_decline_exe_error_no_inbox";
inline constexpr MessageKey PlayerLocationDeclineExeErrorNoMessage = "player_location_decline_exe_error_no_message";
inline constexpr MessageKey PlayerLocationDeclineExeErrorReturn = "player_location_decline_exe_error_return";
inline constexpr MessageKey PlayerLocationDeclineExeErrorReturnInt = "player_location_decline_exe_error_return_int";

}  // namespace StringLibrary::Inbox

namespace InboxKeys = StringLibrary::Inbox;
