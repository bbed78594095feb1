#pragma once

#include <string>

// Speeds as the menu writes them, in the player's own units.
namespace game {

// A figure that is in those units already, with "km/h" or "mph".
std::string WithSpeedUnit(const std::string& figure);
// A record is stored in hundredths of a kilometre an hour.
std::string GetSpeedRecordText(int record);

}  // namespace game
