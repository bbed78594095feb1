#include "game/charmenu/SpeedText.h"

#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"
#include "strings/Localization.h"

namespace game {
namespace {

constexpr double RECORD_UNITS_PER_KPH = 100;

}  // namespace

bool IsImperial() {
    return Localization::Singleton->GetSystemofMeasurement() == ESystemofMeasurement::Imperial;
}

std::string WithSpeedUnit(const std::string& figure) {
    return Localization::Text(IsImperial() ? TextKeys::Speed_MPH : TextKeys::Speed_KPH, figure);
}

std::string GetSpeedRecordText(int record) {
    return WithSpeedUnit(
        Format(Formats::Speed, record / RECORD_UNITS_PER_KPH * (IsImperial() ? Utility::KPHToMPH : 1)));
}

}  // namespace game
