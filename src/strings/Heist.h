/*
 * Names the result texts of the online heist and the remote calls its crew exchange. Finished keys
 * are of type MessageKey, while outcomes, patterns and call names are plain string views. An
 * outcome and an event index go into a pattern to give the event's key.
 */
#pragma once

#include <string_view>

#include "strings/MessageKey.h"

// The online heist.
namespace StringLibrary::Heist {

// The result.
inline constexpr MessageKey ResultFormat = "heist_result_all";
inline constexpr MessageKey ResultIndexOutofRange = "heist_result_index_out_of_range";
inline constexpr std::string_view ResultWin = "Win";
inline constexpr std::string_view ResultLose = "Lose";
inline constexpr std::string_view ResultNeutral = "Neutral";

// Patterns of an event's message key: {0} is the result in lower case, {1} the event's index.
inline constexpr std::string_view ResultEventFormat = "heist_result_{0}_{1}";
// With "Win" lowered to "win" and index 3, this gives "heist_result_win_3_ammo". Without the
// lowering it would give "heist_result_Win_3_ammo", which is a different key.
inline constexpr std::string_view ResultEventAmmoFormat = "heist_result_{0}_{1}_ammo";
inline constexpr std::string_view ResultEventHealthFormat = "heist_result_{0}_{1}_health";
inline constexpr std::string_view ResultEventArmorFormat = "heist_result_{0}_{1}_armor";

// Remote calls between the crew.
inline constexpr std::string_view RPC_SendInitialData = "Heist_SendInitialData";
// A remote call is found by its name, so sender and receiver must use the same spelling.
inline constexpr std::string_view RPC_SendSyncData = "Heist_SendSyncData";
inline constexpr std::string_view RPC_UpdateStatus = "Heist_UpdateStatus";
inline constexpr std::string_view RPC_UpdateLeaderGear = "Heist_UpdateLeaderGear";
inline constexpr std::string_view RPC_UpdateLeaderWeapon = "Heist_UpdateLeaderWeapon";
inline constexpr std::string_view RPC_UpdateDriverVehicle = "Heist_UpdateDriverVehicle";
inline constexpr std::string_view RPC_UpdateDriverVehicleArmor = "Heist_UpdateDriverVehicleArmor";
inline constexpr std::string_view RPC_UpdateTimeofDay = "Heist_UpdateTimeofDay";
inline constexpr std::string_view RPC_SelectArea = "Heist_SelectArea";
inline constexpr std::string_view RPC_NewMessage = "Heist_NewMessage";
inline constexpr std::string_view RPC_SendResult = "Heist_SendResult";

}  // namespace StringLibrary::Heist

namespace HeistKeys = StringLibrary::Heist;
