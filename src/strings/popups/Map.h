/*
 * Binds compile-time names to the popup keys of the one ShakeAndWin operation on the city map, in
 * the namespace shared with the other popup headers.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of the city map.
namespace StringLibrary::Popup {

// ShakeAndWin.
inline constexpr MessageKey ShakeAndWinSuccess = "sw_success";
// Keys in this group shorten the operation to sw_, so ShakeAndWinAlreadyUsed has to be looked up
// as sw_already_used.
inline constexpr MessageKey ShakeAndWinAlreadyUsed = "sw_already_used";
inline constexpr MessageKey ShakeAndWinError = "sw_error";
inline constexpr MessageKey ShakeAndWinExeError = "sw_exe_error";
// Separate from sw_already_used, so a limit and a used turn can be worded differently.
inline constexpr MessageKey ShakeAndWinExeErrorLimit = "sw_exe_error_limit";
inline constexpr MessageKey ShakeAndWinExeErrorReturnInt = "sw_exe_error_return_int";
inline constexpr MessageKey ShakeAndWinExeErrorReturnJson = "sw_exe_error_return_json";

}  // namespace StringLibrary::Popup
