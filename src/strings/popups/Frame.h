/*
 * Declares the popup keys that belong to no single activity, from loading failures to confirmation
 * questions. The namespace is shared with the other popup headers, so a name added here must not
 * be taken in any of them.
 */
#pragma once

#include "strings/MessageKey.h"

// The popups of the game frame.
namespace StringLibrary::Popup {

// Something failed to spawn.
inline constexpr MessageKey MapNotLoaded = "map_not_loaded";
inline constexpr MessageKey PlaceNotLoaded = "place_not_loaded";
inline constexpr MessageKey CharNotLoaded = "char_not_loaded";
inline constexpr MessageKey VehicleNotLoaded = "vehicle_not_loaded";
inline constexpr MessageKey UINotLoaded = "ui_not_loaded";

// Leaving for the map while held.
inline constexpr MessageKey PenaltyWarningHospital = "penalty_warning_hospital";
inline constexpr MessageKey PenaltyWarningJail = "penalty_warning_jail";

// Shared by several screens.
inline constexpr MessageKey SaveChanges = "save_changes";
inline constexpr MessageKey PriceChanged = "price_changed";
// The name has a lower-case of, while the text still separates the word: invalid_amount_of_money.
inline constexpr MessageKey InvalidAmountofMoney = "invalid_amount_of_money";
// From here on AreYouSure becomes r_u_sure in the text, so AreYouSureQuit maps to r_u_sure_quit.
inline constexpr MessageKey AreYouSureQuit = "r_u_sure_quit";
inline constexpr MessageKey AreYouSureLeaveGame = "r_u_sure_leave_game";
inline constexpr MessageKey AreYouSureSellVehicle = "r_u_sure_sell_vehicle";
inline constexpr MessageKey AreYouSureAbandonVehicle = "r_u_sure_abandon_vehicle";
inline constexpr MessageKey AreYouSureUnimpound = "r_u_sure_unimpound";
inline constexpr MessageKey AreYouSureBuyVehicle = "r_u_sure_buy_vehicle";

}  // namespace StringLibrary::Popup
