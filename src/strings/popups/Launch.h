/*
 * Binds compile-time names to the popup keys for creating a character, recovering an account,
 * logging in and checking typed input. Creating a character and giving an existing account a new
 * look go through the same operation but have separate key sets, so the caller has to know which
 * case it is in before it picks a constant. The input checks at the end are keyed by the field
 * concerned and not by a request. The constants exist at compile time and add to the namespace
 * shared with the other popup headers.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of login and character creation.
namespace StringLibrary::Popup {

// Character creation: registering the new account, then InitializeCharacter.
inline constexpr MessageKey CharCreationError = "char_creation_error";
// Covers creation as a whole; the InitializeCharacter group that follows has no success key of its
// own.
inline constexpr MessageKey CharCreationSuccess = "char_creation_success";

// InitializeCharacter.
inline constexpr MessageKey InitializeCharError = "initialize_char_error";
inline constexpr MessageKey InitializeCharExeError = "initialize_char_exe_error";
inline constexpr MessageKey InitializeCharExeErrorParams = "initialize_char_exe_error_params";
inline constexpr MessageKey InitializeCharExeErrorWrongParams = "initialize_char_exe_error_wrong_params";
inline constexpr MessageKey InitializeCharExeErrorReturnInt = "initialize_char_exe_error_return_int";
// Here _parse follows return_int directly. The bank and marriage groups put it after
// return_json_int instead.
inline constexpr MessageKey InitializeCharExeErrorReturnIntParse = "initialize_char_exe_error_return_int_parse";

// InitializeCharacter (a new look for an existing account).
inline constexpr MessageKey ReinitializeCharError = "reinitialize_char_error";
// These keys contain the first-time ones as a substring: reinitialize_char_exe_error includes
// initialize_char_exe_error. A plain text search for the shorter form finds both sets.
inline constexpr MessageKey ReinitializeCharExeError = "reinitialize_char_exe_error";
inline constexpr MessageKey ReinitializeCharExeErrorParams = "reinitialize_char_exe_error_params";
inline constexpr MessageKey ReinitializeCharExeErrorWrongParams = "reinitialize_char_exe_error_wrong_params";
inline constexpr MessageKey ReinitializeCharExeErrorReturnInt = "reinitialize_char_exe_error_return_int";
inline constexpr MessageKey ReinitializeCharExeErrorReturnIntParse = "reinitialize_char_exe_error_return_int_parse";
// Unlike first-time initialisation, a new look has a success key under its own prefix.
inline constexpr MessageKey ReinitializeCharSuccess = "reinitialize_char_success";

// The account-recovery e-mail.
inline constexpr MessageKey ResetPasswordError = "reset_password_error";
// Having no e-mail is keyed apart from reset_password_error, so it can be explained instead of
// shown as a failed request.
inline constexpr MessageKey ResetPasswordNoEmail = "reset_password_no_email";
inline constexpr MessageKey ResetPasswordSuccess = "reset_password_success";

// Logging in.
inline constexpr MessageKey DeviceIDCantUse = "device_id_cant_use";
inline constexpr MessageKey LoginAsSecured = "login_as_secured";
inline constexpr MessageKey NameNotAvailable = "name_not_available";
inline constexpr MessageKey EmailNotAvailable = "email_not_available";
inline constexpr MessageKey LoginManually = "login_manually";
// Password is cut to pass in this key and in the next, giving wrong_username_pass and
// wrong_email_pass, so the full word finds neither.
inline constexpr MessageKey WrongUsernameOrPassword = "wrong_username_pass";
inline constexpr MessageKey WrongEmailOrPassword = "wrong_email_pass";
inline constexpr MessageKey PermanentBan = "permanent_ban";
// A permanent ban has a separate key, so this one is not a general replacement for it.
inline constexpr MessageKey BanInfo = "ban_info";
inline constexpr MessageKey LoginError = "login_error";
inline constexpr MessageKey LoginUsernameInput = "login_username_input";
inline constexpr MessageKey LoginPasswordInput = "login_password_input";
inline constexpr MessageKey AreYouSureLogout = "r_u_sure_logout";

// Input checks.
inline constexpr MessageKey EmailIsEmpty = "email_is_empty";
// Length and content are checked under different keys for character names and for passwords, while
// a username has the single key invalid_username. An e-mail address has one key for empty and
// another for invalid.
inline constexpr MessageKey InvalidCharNameLength = "invalid_char_name_length";
inline constexpr MessageKey InvalidCharName = "invalid_char_name";
inline constexpr MessageKey InvalidEmail = "invalid_email";
inline constexpr MessageKey InvalidUsername = "invalid_username";
inline constexpr MessageKey InvalidPasswordLength = "invalid_password_length";
inline constexpr MessageKey InvalidPassword = "invalid_password";
inline constexpr MessageKey InvalidParamsCreateChar = "invalid_params_create_char";

}  // namespace StringLibrary::Popup
