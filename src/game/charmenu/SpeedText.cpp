/*
 * Writes speeds in the player's units; WithSpeedUnit only adds the unit, and GetSpeedRecordText
 * converts first.
 */
#include "game/charmenu/SpeedText.h"

#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"
#include "rules/Driving.h"
#include "strings/Localization.h"

namespace game {

std::string WithSpeedUnit(const std::string& figure) {
    return Localization::Text(Localization::Singleton->IsImperial() ? TextKeys::Speed_MPH : TextKeys::Speed_KPH,
                              figure);
}

std::string GetSpeedRecordText(int record) {
    // The cast keeps the decimals: 12345 becomes 123.45 km/h, or about 76.7 mph.
    const double kph = static_cast<double>(record) / SPEED_RECORD_SCALE;
    return WithSpeedUnit(Format(Formats::Speed, Localization::Singleton->IsImperial() ? kph * Utility::KPHToMPH : kph));
}

}  // namespace game
