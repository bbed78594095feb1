/*
 * Binds compile-time names to the string keys of the popups around an online heist, from starting
 * one to joining and running its room. A caller passes the constant, so a mistyped name stops the
 * build instead of becoming a key that matches no text. The values are keys, not wording, and they
 * must stay equal to the entries they select. Being inline constexpr, a name is one object however
 * many sources include the header, and it needs no start-up code. The sibling popup headers reopen
 * the same namespace, so a new name has to be unique across them too.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of the online heist.
namespace StringLibrary::Popup {

// Heist.
inline constexpr MessageKey HeistError = "heist_error";
inline constexpr MessageKey HeistExeError = "heist_exe_error";
// Specific keys grow out of the general one by adding a suffix: heist_exe_error plus _params gives
// heist_exe_error_params.
inline constexpr MessageKey HeistExeErrorParams = "heist_exe_error_params";
inline constexpr MessageKey HeistExeErrorWrongParams = "heist_exe_error_wrong_params";
inline constexpr MessageKey HeistExeErrorWeapon = "heist_exe_error_weapon";
inline constexpr MessageKey HeistExeErrorLevel = "heist_exe_error_level";
inline constexpr MessageKey HeistExeErrorTime = "heist_exe_error_time";
inline constexpr MessageKey HeistExeErrorDriver = "heist_exe_error_driver";
// This key begins with the whole of heist_exe_error_driver, so keys have to be compared in full; a
// prefix test would confuse the two.
inline constexpr MessageKey HeistExeErrorDriverNotReady = "heist_exe_error_driver_not_ready";
inline constexpr MessageKey HeistExeErrorVehicle = "heist_exe_error_vehicle";
inline constexpr MessageKey HeistExeErrorArea = "heist_exe_error_area";
inline constexpr MessageKey HeistExeErrorStats = "heist_exe_error_stats";
inline constexpr MessageKey HeistExeErrorInstance = "heist_exe_error_instance";
inline constexpr MessageKey HeistExeErrorItem = "heist_exe_error_item";
inline constexpr MessageKey HeistExeErrorReturnInt = "heist_exe_error_return_int";
inline constexpr MessageKey HeistExeErrorReturnJson = "heist_exe_error_return_json";

// HeistDriver.
inline constexpr MessageKey HeistDriverError = "heist_driver_error";
// Word order separates the two groups: heist_driver_exe_error belongs here, while
// heist_exe_error_driver belongs to the Heist group above.
inline constexpr MessageKey HeistDriverExeError = "heist_driver_exe_error";
inline constexpr MessageKey HeistDriverExeErrorParams = "heist_driver_exe_error_params";
inline constexpr MessageKey HeistDriverExeErrorWrongParams = "heist_driver_exe_error_wrong_params";
inline constexpr MessageKey HeistDriverExeErrorTime = "heist_driver_exe_error_time";
inline constexpr MessageKey HeistDriverExeErrorLevel = "heist_driver_exe_error_level";
inline constexpr MessageKey HeistDriverExeErrorInstance = "heist_driver_exe_error_instance";
// WrongItem and Item are two different keys, so a caller has to choose between them.
inline constexpr MessageKey HeistDriverExeErrorWrongItem = "heist_driver_exe_error_wrong_item";
inline constexpr MessageKey HeistDriverExeErrorItem = "heist_driver_exe_error_item";
inline constexpr MessageKey HeistDriverExeErrorSeats = "heist_driver_exe_error_seats";
inline constexpr MessageKey HeistDriverExeErrorReturnInt = "heist_driver_exe_error_return_int";
inline constexpr MessageKey HeistDriverExeErrorReturnJson = "heist_driver_exe_error_return_json";
// The last two keys of the group leave out the exe_error part, so a search for
// heist_driver_exe_error does not find them.
inline constexpr MessageKey HeistDriverNoVehicle = "heist_driver_no_vehicle";
inline constexpr MessageKey HeistDriverNoArea = "heist_driver_no_area";

// Joining a heist room.
inline constexpr MessageKey RealtimeJoinRoomError = "realtime_join_room_error";
// Room keys start with realtime_ and not heist_, so filtering keys by the heist_ prefix misses
// them.
inline constexpr MessageKey RealtimeJoinRoomErrorFull = "realtime_join_room_error_full";
inline constexpr MessageKey RealtimeJoinRoomErrorClosed = "realtime_join_room_error_closed";
inline constexpr MessageKey RealtimeJoinRoomErrorNotExist = "realtime_join_room_error_not_exist";

// The lobby and the crew room.
inline constexpr MessageKey RealtimeConnectServerError = "realtime_connect_server_error";
inline constexpr MessageKey RealtimeCreateRoomError = "realtime_create_room_error";
inline constexpr MessageKey RealtimeLeaderLeft = "realtime_leader_left";
inline constexpr MessageKey RealtimeKicked = "realtime_kicked";
// The key shortens the question to r_u_sure_, so it cannot be derived from the constant's name.
inline constexpr MessageKey AreYouSureKickDriver = "r_u_sure_kick_driver";

}  // namespace StringLibrary::Popup
