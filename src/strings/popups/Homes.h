/*
 * Binds compile-time names to the popup keys for home upgrades and purchases, bank operations,
 * proposals, marriage and divorce. The groups largely follow one pattern: a general error, an
 * exe_error key with more specific suffixes, and a success key. The pattern has exceptions in both
 * spelling and structure, so look a key up here instead of building it from another group's. The
 * names share one namespace with the other popup headers, which is why they carry their operation
 * as a prefix: a bare Success or Error would collide as soon as two groups used it.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of homes, the bank and marriage.
namespace StringLibrary::Popup {

// UpgradeSafe.
inline constexpr MessageKey UpgradeSafeError = "upgrade_safe_error";
inline constexpr MessageKey UpgradeSafeExeError = "upgrade_safe_exe_error";
inline constexpr MessageKey UpgradeSafeExeErrorReturn = "upgrade_safe_exe_error_return";
// Extends the key above with _int, so the general return key is a prefix of this one and only a
// whole-string comparison tells them apart.
inline constexpr MessageKey UpgradeSafeExeErrorReturnInt = "upgrade_safe_exe_error_return_int";
inline constexpr MessageKey UpgradeSafeExeErrorParams = "upgrade_safe_exe_error_parmas";
inline constexpr MessageKey UpgradeSafeExeErrorWrongParams = "upgrade_safe_exe_error_wrong_params";
// Both shortage keys keep the exe_error part here, unlike those of BuyMansion, which are plain
// buy_mansion_not_enough_money and buy_mansion_not_enough_coins.
inline constexpr MessageKey UpgradeSafeExeErrorNotEnoughMoney = "upgrade_safe_exe_error_not_enough_money";
inline constexpr MessageKey UpgradeSafeExeErrorNotEnoughCoins = "upgrade_safe_exe_error_not_enough_coins";
inline constexpr MessageKey UpgradeSafeSuccess = "upgrade_safe_success";
// Stands apart from both the success key and the exe_error keys, so this outcome can have a
// message of its own.
inline constexpr MessageKey UpgradeSafeFullyUpgraded = "upgrade_safe_fully_upgraded";

// BuyMansion.
inline constexpr MessageKey BuyMansionError = "buy_mansion_error";
inline constexpr MessageKey BuyMansionExeError = "buy_mansion_exe_error";
inline constexpr MessageKey BuyMansionExeErrorReturnInt = "buy_mansion_exe_error_return_int";
// Names JSON explicitly, where the UpgradeSafe group has a plain Return key in the same role
// beside ReturnInt.
inline constexpr MessageKey BuyMansionExeErrorReturnJson = "buy_mansion_exe_error_return_json";
inline constexpr MessageKey BuyMansionExeErrorParams = "buy_mansion_exe_error_params";
inline constexpr MessageKey BuyMansionExeErrorWrongParams = "buy_mansion_exe_error_wrong_params";
// Keeps the exe_error part although the two shortage keys that follow drop it, so the split runs
// through the middle of the group.
inline constexpr MessageKey BuyMansionExeErrorAlreadyBought = "buy_mansion_exe_error_already_bought";
inline constexpr MessageKey BuyMansionNotEnoughMoney = "buy_mansion_not_enough_money";
inline constexpr MessageKey BuyMansionNotEnoughCoins = "buy_mansion_not_enough_coins";
inline constexpr MessageKey BuyMansionSuccess = "buy_mansion_success";

// OpenBankAccount.
inline constexpr MessageKey BankOpenAccountAlreadyHave = "bank_open_already_have";
// The keys in this group shorten the operation to bank_open_, leaving out the word account that
// the constants carry: BankOpenAccountError is bank_open_error. Searching for bank_open_account
// finds none of them.
inline constexpr MessageKey BankOpenAccountError = "bank_open_error";
inline constexpr MessageKey BankOpenAccountExeError = "bank_open_exe_error";
inline constexpr MessageKey BankOpenAccountSuccess = "bank_open_success";
// Neither error nor exe_error appears in this key, so code that recognises failures by those words
// would pass it over.
inline constexpr MessageKey BankOpenAccountLevel = "bank_open_level";
inline constexpr MessageKey BankOpenAccountExeErrorParams = "bank_open_exe_error_params";
inline constexpr MessageKey BankOpenAccountExeErrorWrongParams = "bank_open_exe_error_wrong_params";
inline constexpr MessageKey BankOpenAccountExeErrorReturn = "bank_open_exe_error_return";

// DepositMoney.
inline constexpr MessageKey DepositNotEnough = "deposit_not_enough";
// Limits on a deposit are spread over several keys: this one, DepositMinLimit, DepositNumberLimit
// and DepositAccountFull. A caller that can tell the cases apart should keep them apart, because
// one key cannot stand in for the others.
inline constexpr MessageKey DepositExceedLimit = "deposit_exceed_limit";
inline constexpr MessageKey DepositError = "deposit_error";
inline constexpr MessageKey DepositExeError = "deposit_exe_error";
inline constexpr MessageKey DepositExeErrorParams = "deposit_exe_error_params";
inline constexpr MessageKey DepositExeErrorWrongParams = "deposit_exe_error_wrong_params";
// The constant leaves out Error but its key keeps it: DepositExeReturnInt is
// deposit_exe_error_return_int. The same holds for the three DepositExeReturnJson names, whereas
// the transfer group spells Error in both places.
inline constexpr MessageKey DepositExeReturnInt = "deposit_exe_error_return_int";
inline constexpr MessageKey DepositExeReturnJsonInt = "deposit_exe_error_return_json_int";
// Three keys nest by suffix: deposit_exe_error_return_json, then _int, then _parse. Each longer
// one begins with the shorter, so a match has to be exact to keep the stages distinct.
inline constexpr MessageKey DepositExeReturnJsonIntParse = "deposit_exe_error_return_json_int_parse";
inline constexpr MessageKey DepositSuccess = "deposit_success";
inline constexpr MessageKey DepositExeReturnJson = "deposit_exe_error_return_json";
inline constexpr MessageKey DepositMinLimit = "deposit_min_limit";
inline constexpr MessageKey DepositNumberLimit = "deposit_number_limit";
// Distinct from DepositExceedLimit, so a full account and an exceeded limit do not have to share
// one message.
inline constexpr MessageKey DepositAccountFull = "deposit_account_full";

// TransferMoney.
inline constexpr MessageKey TransferExceedLimit = "transfer_exceed_limit";
inline constexpr MessageKey TransferMinLimit = "transfer_min_limit";
inline constexpr MessageKey TransferError = "transfer_error";
inline constexpr MessageKey TransferSuccess = "transfer_success";
// Not finding an account has its own key next to the broader transfer_account_error, so the first
// need not be shown as a general failure.
inline constexpr MessageKey TransferAccountNotFound = "transfer_account_not_found";
inline constexpr MessageKey TransferAccountError = "transfer_account_error";
inline constexpr MessageKey TransferExeError = "transfer_exe_error";
inline constexpr MessageKey TransferExeErrorParams = "transfer_exe_error_params";
inline constexpr MessageKey TransferExeErrorWrongParams = "transfer_exe_error_wrong_params";
// A transfer to oneself has a key of its own, unlike ProposeSelf below, which shares its key with
// another constant.
inline constexpr MessageKey TransferExeErrorSelf = "transfer_exe_error_self";
// Not the same key as BankNoAccount at the end of the header: this one is
// transfer_no_bank_account, that one bank_no_account. Changing the text behind one leaves the
// other as it was.
inline constexpr MessageKey TransferNoBankAccount = "transfer_no_bank_account";
inline constexpr MessageKey TransferExeErrorReturnInt = "transfer_exe_error_return_int";
inline constexpr MessageKey TransferExeErrorReturnJson = "transfer_exe_error_return_json";
inline constexpr MessageKey TransferExeErrorReturnJsonInt = "transfer_exe_error_return_json_int";
// Follows the same nesting as the deposit keys, with return_json, return_json_int and
// return_json_int_parse as three separate entries.
inline constexpr MessageKey TransferExeErrorReturnJsonIntParse = "transfer_exe_error_return_json_int_parse";
inline constexpr MessageKey TransferNotEnough = "transfer_not_enough";
// A wrong PIN is keyed per operation: transfer_wrong_pin here and bank_change_pin_wrong_pin in the
// next group.
inline constexpr MessageKey TransferWrongPIN = "transfer_wrong_pin";
inline constexpr MessageKey TransferAccountFull = "transfer_account_full";
inline constexpr MessageKey TransferLevel = "transfer_level";

// BankChangePassword.
inline constexpr MessageKey BankChangePINInvalidOld = "bank_change_pin_invalid_old";
// The group is headed BankChangePassword, but its names and keys say PIN, so search for
// bank_change_pin_ to find them. Old, new and repeated input have separate keys, which lets a
// popup point at the field concerned.
inline constexpr MessageKey BankChangePINInvalidNew = "bank_change_pin_invalid_new";
inline constexpr MessageKey BankChangePINInvalidVerify = "bank_change_pin_invalid_verify";
// Easily confused with the key above it: invalid_verify and verify_fail are different entries and
// may carry different texts.
inline constexpr MessageKey BankChangePINVerifyFail = "bank_change_pin_verify_fail";
inline constexpr MessageKey BankChangePINWrongPIN = "bank_change_pin_wrong_pin";
inline constexpr MessageKey BankChangePINError = "bank_change_pin_error";
inline constexpr MessageKey BankChangePINExeError = "bank_change_pin_exe_error";
inline constexpr MessageKey BankChangePINExeErrorParams = "bank_change_pin_exe_error_params";
inline constexpr MessageKey BankChangePINExeErrorWrongParams = "bank_change_pin_exe_error_wrong_params";
inline constexpr MessageKey BankChangePINExeErrorReturnInt = "bank_change_pin_exe_error_return_int";
// Uses the plain Return form beside ReturnInt, as UpgradeSafe does; no JSON key exists in this
// group.
inline constexpr MessageKey BankChangePINExeErrorReturn = "bank_change_pin_exe_error_return";
inline constexpr MessageKey BankChangePINSuccess = "bank_change_pin_success";

// UpdateProposals.
inline constexpr MessageKey MarriageError = "marriage_error";
// Although the group is headed UpdateProposals, its keys start with marriage_, so the operation's
// name does not lead to them.
inline constexpr MessageKey MarriageExeError = "marriage_exe_error";
inline constexpr MessageKey MarriageExeErrorParams = "marriage_exe_error_params";
inline constexpr MessageKey MarriageExeErrorWrongParams = "marriage_exe_error_wrong_params";
// Pairs with MarriageExeErrorOtherAlreadyMarried below, whose key adds the word other. Swapping
// the two would attribute the marriage to the wrong person.
inline constexpr MessageKey MarriageExeErrorAlreadyMarried = "marriage_exe_error_already_married";
inline constexpr MessageKey MarriageExeErrorNoProposal = "marriage_exe_error_no_proposal";
inline constexpr MessageKey MarriageExeErrorAcceptCount = "marriage_exe_error_accept_count";
// This not-found key sits under exe_error, while the one for proposals is
// propose_account_not_found without it.
inline constexpr MessageKey MarriageExeErrorAccountNotFound = "marriage_exe_error_account_not_found";
inline constexpr MessageKey MarriageExeErrorOtherAlreadyMarried = "marriage_exe_error_other_already_married";
inline constexpr MessageKey MarriageExeErrorReturnInt = "marriage_exe_error_return_int";
inline constexpr MessageKey MarriageExeErrorReturnJson = "marriage_exe_error_return_json";
inline constexpr MessageKey MarriageExeErrorReturnJsonInt = "marriage_exe_error_return_json_int";
inline constexpr MessageKey MarriageExeErrorReturnJsonIntParse = "marriage_exe_error_return_json_int_parse";
inline constexpr MessageKey MarriageNotEnoughLevel = "marriage_not_enough_level";
inline constexpr MessageKey MarriageSuccess = "marriage_success";
// Success comes in two forms here. The second key extends marriage_success with _updated, so test
// for the longer one first if anything other than a full comparison is used.
inline constexpr MessageKey MarriageSuccessUpdated = "marriage_success_updated";

// Propose.
inline constexpr MessageKey ProposeAccountNotFound = "propose_account_not_found";
inline constexpr MessageKey ProposeAccountError = "propose_account_error";
// Holds the same string as ProposeAccountError, so the two constants select one message and cannot
// be told apart once they have been passed on as keys.
inline constexpr MessageKey ProposeSelf = "propose_account_error";
inline constexpr MessageKey ProposeError = "propose_error";
inline constexpr MessageKey ProposeExeError = "propose_exe_error";
inline constexpr MessageKey ProposeExeErrorParams = "propose_exe_error_params";
inline constexpr MessageKey ProposeExeErrorWrongParams = "propose_exe_error_wrong_params";
// Proposing splits the married case into own_married and already_married, while the marriage group
// splits it into already_married and other_already_married. The words already_married therefore
// should not be assumed to mean the same side in both groups.
inline constexpr MessageKey ProposeExeErrorOwnMarried = "propose_exe_error_own_married";
// Differs from ProposeExeErrorAlreadyProposed further down: got_proposal and already_proposed are
// separate keys for separate refusals.
inline constexpr MessageKey ProposeExeErrorGotProposal = "propose_exe_error_got_proposal";
inline constexpr MessageKey ProposeExeErrorAlreadyMarried = "propose_exe_error_already_married";
inline constexpr MessageKey ProposeExeErrorPartnerLevel = "propose_exe_error_partner_level";
// Gender has three keys: none set, none set for the other person, and the same for both. The first
// two differ only by the word other, so check which side is meant before choosing.
inline constexpr MessageKey ProposeExeErrorNoGender = "propose_exe_error_no_gender";
inline constexpr MessageKey ProposeExeErrorOtherNoGender = "propose_exe_error_other_no_gender";
inline constexpr MessageKey ProposeExeErrorSameGender = "propose_exe_error_same_gender";
inline constexpr MessageKey ProposeExeErrorFull = "propose_exe_error_full";
inline constexpr MessageKey ProposeExeErrorAlreadyProposed = "propose_exe_error_already_proposed";
inline constexpr MessageKey ProposeExeErrorReturnInt = "propose_exe_error_return_int";
inline constexpr MessageKey ProposeExeErrorReturnJson = "propose_exe_error_return_json";
inline constexpr MessageKey ProposeSuccess = "propose_success";

// Divorce.
inline constexpr MessageKey DivorceError = "divorce_error";
inline constexpr MessageKey DivorceExeError = "divorce_exe_error";
// Divorce has no Params or WrongParams keys, in contrast to the marriage and proposal groups.
inline constexpr MessageKey DivorceExeErrorNotMarried = "divorce_exe_error_not_married";
inline constexpr MessageKey DivorceExeErrorReturnInt = "divorce_exe_error_return_int";
// Divorce has plain Return beside ReturnInt; there is no ReturnJson key to fall back on.
inline constexpr MessageKey DivorceExeErrorReturn = "divorce_exe_error_return";
inline constexpr MessageKey DivorceSuccess = "divorce_success";

// Checks and questions before a request.
inline constexpr MessageKey BankNoAccount = "bank_no_account";
// Tied to no single operation by its prefix, so bank screens can share it, whereas the
// bank_change_pin_invalid_ keys belong to changing the PIN.
inline constexpr MessageKey InvalidPINNumber = "invalid_pin_number";
// Follows the r_u_sure_ form that confirmation questions have in these headers, in place of the
// divorce_ prefix of the group above.
inline constexpr MessageKey AreYouSureDivorce = "r_u_sure_divorce";

}  // namespace StringLibrary::Popup
