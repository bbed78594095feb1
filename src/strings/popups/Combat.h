/*
 * Gives compile-time keys to the messages of the shooting range, of hitman jobs and of attacks on
 * players. AttackPlayer takes up most of the file: it has five sets, one for each circle from
 * which an attack can start, and the caller must pick the set of the circle in use. The five share
 * most of their endings, so the same outcome has five keys that differ only in their start. The
 * last group applies before an attack and is shared by all circles. A new outcome therefore needs
 * a key in each set where it can occur.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of attacks, hitman jobs and the shooting range.
namespace StringLibrary::Popup {

// ShootingRange.
inline constexpr MessageKey ShootingRangeError = "range_error";
// The keys start with range_, not shooting_range_. The constants carry the longer name, which also
// keeps them apart from UserStatistics::ShootingRange.
inline constexpr MessageKey ShootingRangeExeError = "range_exe_error";
inline constexpr MessageKey ShootingRangeExeErrorReturnInt = "range_exe_error_return_int";
inline constexpr MessageKey ShootingRangeExeErrorReturnJson = "range_exe_error_return_json";

// ShootingRangeResult.
inline constexpr MessageKey ShootingRangeResultError = "range_result_error";
// The result has its own set beside that of the start. Both begin with range_, so range_exe_error
// and range_result_exe_error are easy to confuse in a search.
inline constexpr MessageKey ShootingRangeResultExeError = "range_result_exe_error";
inline constexpr MessageKey ShootingRangeResultExeErrorParams = "range_result_exe_error_params";
inline constexpr MessageKey ShootingRangeResultExeErrorWrongParams = "range_result_exe_error_wrong_params";
// Here the cheat key is one of the exe_error group. Hitman jobs and StealResult leave that part
// out of their cheat keys, so a filter for exe_error catches this one but not those.
inline constexpr MessageKey ShootingRangeResultExeErrorCheatScore = "range_result_exe_error_cheat_score";
inline constexpr MessageKey ShootingRangeResultExeErrorMissingKey = "range_result_exe_error_missing_key";
inline constexpr MessageKey ShootingRangeResultExeErrorCorruptedData = "range_result_exe_error_corrupted_data";
// Tells a result that comes without a started round apart from a result whose data is bad, which
// has the two keys above.
inline constexpr MessageKey ShootingRangeResultExeErrorNotStarted = "range_result_exe_error_not_started";
inline constexpr MessageKey ShootingRangeResultExeErrorReturnInt = "range_result_exe_error_return_int";
inline constexpr MessageKey ShootingRangeResultExeErrorReturnJson = "range_result_exe_error_return_json";

// HitmanJob.
inline constexpr MessageKey HitmanJobRaidNoWeapon = "hitman_job_raid_no_weapon";
// The two raid keys have no exe_error part and name something the player lacks. Weapon and ammo
// are kept apart, since the player has to get a different thing in each case.
inline constexpr MessageKey HitmanJobRaidNoAmmo = "hitman_job_raid_no_ammo";
inline constexpr MessageKey HitmanJobError = "hitman_job_error";
inline constexpr MessageKey HitmanJobExeError = "hitman_job_exe_error";
inline constexpr MessageKey HitmanJobExeErrorParams = "hitman_job_exe_error_params";
inline constexpr MessageKey HitmanJobExeErrorWrongParams = "hitman_job_exe_error_wrong_params";
inline constexpr MessageKey HitmanJobExeErrorNoInbox = "hitman_job_exe_error_no_inbox";
// Not found, not active and too late are three separate refusals for one job. The caller should
// keep them apart, as a job that is missing and a job that has run out are different news to the
// player.
inline constexpr MessageKey HitmanJobExeErrorNotFound = "hitman_job_exe_error_not_found";
inline constexpr MessageKey HitmanJobExeErrorNotActive = "hitman_job_exe_error_not_active";
inline constexpr MessageKey HitmanJobExeErrorTooLate = "hitman_job_exe_error_too_late";
inline constexpr MessageKey HitmanJobExeErrorReturnInt = "hitman_job_exe_error_return_int";
inline constexpr MessageKey HitmanJobExeErrorReturnJson = "hitman_job_exe_error_return_json";
// This key and the next are about a number inside the json, while hitman_job_exe_error_return_int
// has no json part.
inline constexpr MessageKey HitmanJobExeErrorReturnJsonInt = "hitman_job_exe_error_return_json_int";
inline constexpr MessageKey HitmanJobExeErrorReturnJsonIntParse = "hitman_job_exe_error_return_json_int_parse";
// One key covers both HP and AP, so this message can't say which of the two was wrong. The other
// cheat keys each name a single thing.
inline constexpr MessageKey HitmanJobCheatHPAP = "hitman_job_cheat_hp_ap";
inline constexpr MessageKey HitmanJobCheatAmmo = "hitman_job_cheat_ammo";
inline constexpr MessageKey HitmanJobCheatKill = "hitman_job_cheat_kill";
inline constexpr MessageKey HitmanJobCheatMoney = "hitman_job_cheat_money";
// Not the same as HitmanJobRaidNoWeapon above: this one is in the cheat group, so using it for a
// player who merely has no weapon would show the wrong message.
inline constexpr MessageKey HitmanJobCheatNoWeapon = "hitman_job_cheat_no_weapon";

// AttackPlayer (player-location circle).
inline constexpr MessageKey PlayerLocationError = "player_location_error";
// First of the five AttackPlayer sets. Its names come from the circle, not from the call, so a
// search for AttackPlayer finds the comments above the sets but none of the constants.
inline constexpr MessageKey PlayerLocationExeError = "player_location_exe_error";
inline constexpr MessageKey PlayerLocationExeErrorParams = "player_location_exe_error_params";
inline constexpr MessageKey PlayerLocationExeErrorWrongParams = "player_location_exe_error_wrong_params";
// Only this set and the target-over-gang set have a key for a missing ID.
inline constexpr MessageKey PlayerLocationExeErrorNoID = "player_location_exe_error_no_id";
inline constexpr MessageKey PlayerLocationExeErrorNotFound = "player_location_exe_error_not_found";
// Not active and too late both exist here and in the target set. The two target-over sets have
// just the too-late key, and the partner set has neither.
inline constexpr MessageKey PlayerLocationExeErrorNotActive = "player_location_exe_error_not_active";
inline constexpr MessageKey PlayerLocationExeErrorTooLate = "player_location_exe_error_too_late";
// Each of the five circles has this ending. It is about the player, while the not-found key above
// has its own text, so the two can't stand in for each other.
inline constexpr MessageKey PlayerLocationExeErrorNoPlayer = "player_location_exe_error_no_player";
inline constexpr MessageKey PlayerLocationExeErrorReturnInt = "player_location_exe_error_return_int";
inline constexpr MessageKey PlayerLocationExeErrorReturnJson = "player_location_exe_error_return_json";
inline constexpr MessageKey PlayerLocationExeErrorReturnJsonInt = "player_location_exe_error_return_json_int";
inline constexpr MessageKey PlayerLocationExeErrorReturnJsonIntParse =
    "player_location_exe_error_return_json_int_parse";
// From here on the keys describe how the attack went, not why the call failed, and so have no
// error part.
inline constexpr MessageKey PlayerLocationSuccess = "player_location_success";
// Extends the plain success key by _gang. Every circle has this pair, and a test by prefix would
// take the gang form for the plain one.
inline constexpr MessageKey PlayerLocationSuccessGang = "player_location_success_gang";
inline constexpr MessageKey PlayerLocationFail = "player_location_fail";
inline constexpr MessageKey PlayerLocationEscape = "player_location_escpae";
// Four money keys follow, the same four in each circle: found or lost, each with and without
// money. The cases without money have their own text, so a caller needs to test for an amount of
// zero before it picks a key.
inline constexpr MessageKey PlayerLocationFoundMoney = "player_location_found_money";
inline constexpr MessageKey PlayerLocationFoundNoMoney = "player_location_found_no_money";
inline constexpr MessageKey PlayerLocationLoseMoney = "player_location_lose_money";
inline constexpr MessageKey PlayerLocationLoseNoMoney = "player_location_lose_no_money";
// The three keys that start with Other are about the other side of the fight. The partner circle
// has none of them.
inline constexpr MessageKey PlayerLocationOtherWeapons = "player_location_other_weapons";
inline constexpr MessageKey PlayerLocationOtherVehicle = "player_location_other_vehicle";
inline constexpr MessageKey PlayerLocationOtherMeleeOnly = "player_location_other_melee_only";
// An attack can also end a marriage. This key stands apart from success and fail, so it can be
// shown in addition to either.
inline constexpr MessageKey PlayerLocationMarriageEnded = "player_location_marriage_ended";

// AttackPlayer (partner circle).
inline constexpr MessageKey KillPartnerError = "kill_partner_error";
// Second AttackPlayer set, for the partner circle. It is the shortest of the five outcome lists:
// it stops after the money keys.
inline constexpr MessageKey KillPartnerExeError = "kill_partner_exe_error";
inline constexpr MessageKey KillPartnerExeErrorParams = "kill_partner_exe_error_params";
inline constexpr MessageKey KillPartnerExeErrorWrongParams = "kill_partner_exe_error_wrong_params";
// Shared in kind with the target-over-partner circle, the other one that depends on a marriage.
// The remaining three circles have no such key.
inline constexpr MessageKey KillPartnerExeErrorNotMarried = "kill_partner_exe_error_not_married";
// The only key in the five sets that ends in _time. Where other circles say too late, this one has
// its own wording.
inline constexpr MessageKey KillPartnerExeErrorTime = "kill_partner_exe_error_time";
inline constexpr MessageKey KillPartnerExeErrorNoPlayer = "kill_partner_exe_error_no_player";
inline constexpr MessageKey KillPartnerExeErrorReturnInt = "kill_partner_exe_error_return_int";
inline constexpr MessageKey KillPartnerExeErrorReturnJson = "kill_partner_exe_error_return_json";
inline constexpr MessageKey KillPartnerExeErrorReturnJsonInt = "kill_partner_exe_error_return_json_int";
inline constexpr MessageKey KillPartnerExeErrorReturnJsonIntParse = "kill_partner_exe_error_return_json_int_parse";
inline constexpr MessageKey KillPartnerSuccess = "kill_partner_success";
inline constexpr MessageKey KillPartnerSuccessGang = "kill_partner_success_gang";
inline constexpr MessageKey KillPartnerFail = "kill_partner_fail";
inline constexpr MessageKey KillPartnerEscape = "kill_partner_escape";
inline constexpr MessageKey KillPartnerFoundMoney = "kill_partner_found_money";
inline constexpr MessageKey KillPartnerFoundNoMoney = "kill_partner_found_no_money";
inline constexpr MessageKey KillPartnerLoseMoney = "kill_partner_lose_money";
// Last key of this circle. Code that builds a report for all circles must not expect the Other
// keys or a marriage-ended key here.
inline constexpr MessageKey KillPartnerLoseNoMoney = "kill_partner_lose_no_money";

// AttackPlayer (target circle).
inline constexpr MessageKey KillTargetError = "kill_target_error";
// Third AttackPlayer set, for the target circle. Target is also the start of the names of the next
// two sets, but those begin with TargetOver and this one with KillTarget.
inline constexpr MessageKey KillTargetExeError = "kill_target_exe_error";
inline constexpr MessageKey KillTargetExeErrorParams = "kill_target_exe_error_params";
inline constexpr MessageKey KillTargetExeErrorWrongParams = "kill_target_exe_error_wrong_params";
inline constexpr MessageKey KillTargetExeErrorNotActive = "kill_target_exe_error_not_active";
inline constexpr MessageKey KillTargetExeErrorTooLate = "kill_target_exe_error_too_late";
// Says not found yet, where the player-location circle says not found. The wording leaves room for
// a later success, so the two aren't the same message.
inline constexpr MessageKey KillTargetExeErrorNotFoundYet = "kill_target_exe_error_not_found_yet";
inline constexpr MessageKey KillTargetExeErrorNoPlayer = "kill_target_exe_error_no_player";
// A second form of the key above, for the case with a refund. Choosing the shorter key when money
// was returned would hide that from the player.
inline constexpr MessageKey KillTargetExeErrorNoPlayerRefund = "kill_target_exe_error_no_player_refund";
inline constexpr MessageKey KillTargetExeErrorReturnInt = "kill_target_exe_error_return_int";
inline constexpr MessageKey KillTargetExeErrorReturnJson = "kill_target_exe_error_return_json";
inline constexpr MessageKey KillTargetExeErrorReturnJsonInt = "kill_target_exe_error_return_json_int";
inline constexpr MessageKey KillTargetExeErrorReturnJsonIntParse = "kill_target_exe_error_return_json_int_parse";
inline constexpr MessageKey KillTargetSuccess = "kill_target_success";
inline constexpr MessageKey KillTargetSuccessGang = "kill_target_success_gang";
inline constexpr MessageKey KillTargetFail = "kill_target_fail";
inline constexpr MessageKey KillTargetEscape = "kill_target_escape";
inline constexpr MessageKey KillTargetFoundMoney = "kill_target_found_money";
inline constexpr MessageKey KillTargetFoundNoMoney = "kill_target_found_no_money";
inline constexpr MessageKey KillTargetLoseMoney = "kill_target_lose_money";
inline constexpr MessageKey KillTargetLoseNoMoney = "kill_target_lose_no_money";
inline constexpr MessageKey KillTargetOtherWeapons = "kill_target_other_weapons";
inline constexpr MessageKey KillTargetOtherVehicle = "kill_target_other_vehicle";
inline constexpr MessageKey KillTargetOtherMeleeOnly = "kill_target_other_melee_only";
inline constexpr MessageKey KillTargetMarriageEnded = "kill_target_marriage_ended";

// AttackPlayer (target-over-partner circle).
inline constexpr MessageKey TargetOverPartnerError = "target_over_partner_error";
// Fourth AttackPlayer set, for a target reached over the partner. Its results match those of the
// target circle ending for ending, down to the marriage key.
inline constexpr MessageKey TargetOverPartnerExeError = "target_over_partner_exe_error";
inline constexpr MessageKey TargetOverPartnerExeErrorParams = "target_over_partner_exe_error_params";
inline constexpr MessageKey TargetOverPartnerExeErrorWrongParams = "target_over_partner_exe_error_wrong_params";
// This circle needs both a marriage and a target, so each has its own refusal: this key for the
// first and the next key for the second.
inline constexpr MessageKey TargetOverPartnerExeErrorNotMarried = "target_over_partner_exe_error_not_married";
inline constexpr MessageKey TargetOverPartnerExeErrorNoTarget = "target_over_partner_exe_error_no_target";
inline constexpr MessageKey TargetOverPartnerExeErrorTooLate = "target_over_partner_exe_error_too_late";
inline constexpr MessageKey TargetOverPartnerExeErrorNoPlayer = "target_over_partner_exe_error_no_player";
inline constexpr MessageKey TargetOverPartnerExeErrorReturnInt = "target_over_partner_exe_error_return_int";
inline constexpr MessageKey TargetOverPartnerExeErrorReturnJson = "target_over_partner_exe_error_return_json";
inline constexpr MessageKey TargetOverPartnerExeErrorReturnJsonInt = "target_over_partner_exe_error_return_json_int";
inline constexpr MessageKey TargetOverPartnerExeErrorReturnJsonIntParse =
    "target_over_partner_exe_error_return_json_int_parse";
inline constexpr MessageKey TargetOverPartnerSuccess = "target_over_partner_success";
// Gang is the outcome here, not the circle: the key belongs to target-over-partner.
inline constexpr MessageKey TargetOverPartnerSuccessGang = "target_over_partner_success_gang";
inline constexpr MessageKey TargetOverPartnerFail = "target_over_partner_fail";
inline constexpr MessageKey TargetOverPartnerEscape = "target_over_partner_escape";
inline constexpr MessageKey TargetOverPartnerFoundMoney = "target_over_partner_found_money";
inline constexpr MessageKey TargetOverPartnerFoundNoMoney = "target_over_partner_found_no_money";
inline constexpr MessageKey TargetOverPartnerLoseMoney = "target_over_partner_lose_money";
inline constexpr MessageKey TargetOverPartnerLoseNoMoney = "target_over_partner_lose_no_money";
inline constexpr MessageKey TargetOverPartnerOtherWeapons = "target_over_partner_other_weapons";
inline constexpr MessageKey TargetOverPartnerOtherVehicle = "target_over_partner_other_vehicle";
inline constexpr MessageKey TargetOverPartnerOtherMeleeOnly = "target_over_partner_other_melee_only";
inline constexpr MessageKey TargetOverPartnerMarriageEnded = "target_over_partner_marriage_ended";

// AttackPlayer (target-over-gang circle).
inline constexpr MessageKey TargetOverGangError = "target_over_gang_error";
// Fifth AttackPlayer set, for a target reached over the gang, and the one with the most kinds of
// refusal.
inline constexpr MessageKey TargetOverGangExeError = "target_over_gang_exe_error";
inline constexpr MessageKey TargetOverGangExeErrorParams = "target_over_gang_exe_error_params";
inline constexpr MessageKey TargetOverGangExeErrorWrongParams = "target_over_gang_exe_error_wrong_params";
inline constexpr MessageKey TargetOverGangExeErrorNoID = "target_over_gang_exe_error_no_id";
// No gang and no target are separate, as in the partner form above, where a missing marriage takes
// the place of the missing gang.
inline constexpr MessageKey TargetOverGangExeErrorNoGang = "target_over_gang_exe_error_no_gang";
inline constexpr MessageKey TargetOverGangExeErrorNoTarget = "target_over_gang_exe_error_no_target";
// Only this circle has a key for a repeated attack.
inline constexpr MessageKey TargetOverGangExeErrorAlreadyAttacked = "target_over_gang_exe_error_already_attacked";
inline constexpr MessageKey TargetOverGangExeErrorTooLate = "target_over_gang_exe_error_too_late";
// VIVUV is one word in the key, in lower case and without underscores: vivuv. Splitting it would
// make a different key.
inline constexpr MessageKey TargetOverGangExeErrorUseVIVUV = "target_over_gang_exe_error_use_vivuv";
inline constexpr MessageKey TargetOverGangExeErrorNoPlayer = "target_over_gang_exe_error_no_player";
// Refuses a target who is the player's own partner. The partner circles have no such key, since
// there the partner is part of the route.
inline constexpr MessageKey TargetOverGangExeErrorYourPartner = "target_over_gang_exe_error_your_partner";
inline constexpr MessageKey TargetOverGangExeErrorReturnInt = "target_over_gang_exe_error_return_int";
inline constexpr MessageKey TargetOverGangExeErrorReturnJson = "target_over_gang_exe_error_return_json";
inline constexpr MessageKey TargetOverGangExeErrorReturnJsonInt = "target_over_gang_exe_error_return_json_int";
inline constexpr MessageKey TargetOverGangExeErrorReturnJsonIntParse =
    "target_over_gang_exe_error_return_json_int_parse";
inline constexpr MessageKey TargetOverGangSuccess = "target_over_gang_success";
// The word gang stands twice in this key on purpose of the pattern: the first belongs to the
// circle, the second is the same ending that marks the gang form of success in the other four
// sets.
inline constexpr MessageKey TargetOverGangSuccessGang = "target_over_gang_success_gang";
inline constexpr MessageKey TargetOverGangFail = "target_over_gang_fail";
inline constexpr MessageKey TargetOverGangEscape = "target_over_gang_escape";
inline constexpr MessageKey TargetOverGangFoundMoney = "target_over_gang_found_money";
inline constexpr MessageKey TargetOverGangFoundNoMoney = "target_over_gang_found_no_money";
inline constexpr MessageKey TargetOverGangLoseMoney = "target_over_gang_lose_money";
inline constexpr MessageKey TargetOverGangLoseNoMoney = "target_over_gang_lose_no_money";
inline constexpr MessageKey TargetOverGangOtherWeapons = "target_over_gang_other_weapons";
inline constexpr MessageKey TargetOverGangOtherVehicle = "target_over_gang_other_vehicle";
inline constexpr MessageKey TargetOverGangOtherMeleeOnly = "target_over_gang_other_melee_only";
inline constexpr MessageKey TargetOverGangMarriageEnded = "target_over_gang_marriage_ended";

// Before any attack on a player.
inline constexpr MessageKey AttackInHospital = "attack_in_hospital";
// The keys of this group name no circle and have no exe_error part, so one key serves whichever
// circle the player chose.
inline constexpr MessageKey AttackNoWeapon = "attack_no_weapon";
// A wrong tactic has two keys, for melee and for HP. The caller must know which rule the tactic
// broke, as there is no general key to fall back on.
inline constexpr MessageKey AttackWrongTacticMelee = "attack_wrong_tactic_melee";
inline constexpr MessageKey AttackWrongTacticHP = "attack_wrong_tactic_hp";
// Missing ammo is split as well, but into melee and tactic, so the endings of the pair above can't
// be reused here.
inline constexpr MessageKey AttackNoAmmoMelee = "attack_no_ammo_melee";
inline constexpr MessageKey AttackNoAmmoTactic = "attack_no_ammo_tactic";
// This key and the next tell the player's own instance from the other player's. Swapping them
// would blame the wrong side.
inline constexpr MessageKey AttackMyInstance = "attack_my_instance";
inline constexpr MessageKey AttackOtherInstance = "attack_other_instance";
inline constexpr MessageKey AttackItems = "attack_items";
// A question, not a refusal. It makes sense only once the checks above have found nothing to stop
// the attack.
inline constexpr MessageKey AreYouSureAttack = "r_u_sure_attack";

}  // namespace StringLibrary::Popup
