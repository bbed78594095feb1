/*
 * Sets a slider and the text beside it together, with the percent and ratio forms both passing
 * through Show.
 */
#include "game/frame/ui/Gauge.h"

#include "engine/templates/Fields.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/Phrases.h"
#include "strings/Formats.h"
#include "strings/Localization.h"

namespace game {
namespace {

constexpr float FULL_PERCENT = 100;

}  // namespace

void Gauge::ShowPercent(float percent) {
    Show(percent, FULL_PERCENT, AsPercent(percent));
}

void Gauge::ShowRatio(int64_t value, int64_t max) {
    Show(value, max, Format(Formats::Ratio, value, max));
}

void Gauge::Show(float value, float max, std::string figure) {
    // The new maximum goes in before the value, so that the value is not set against the previous
    // range.
    Bar->SetMaxValue(max);
    Bar->SetValue(value);
    Figure->SetText(std::move(figure));
}

void Gauge::Describe(Fields& fields) {
    FIELDS(Bar, Figure);
}
REGISTER_COMPONENT(Gauge);

}  // namespace game
