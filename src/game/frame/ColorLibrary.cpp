/*
 * Converts colours between channels from 0 to 1 and packed 24-bit codes, builds colour markup, and
 * makes random or blended colours. Markup goes from Colored through HexDigits to the packing
 * function, and RedToGreen is a ramp of three points given to LerpColorSegments.
 */
#include "game/frame/ColorLibrary.h"

#include <array>

#include "game/frame/Utility.h"

namespace game::ColorLibrary {
namespace {

float RandomChannel(float minValue, float maxValue) {
    return Random::Looks().Range(minValue, maxValue) / 255;
}

}  // namespace

Color ConvertColorCodeToColorNoAlpha(int colorCode) {
    return Color::FromHex(colorCode);
}

int ConvertColorToColorCodeNoAlpha(Color color) {
    return ConvertColorToColorCodeNoAlpha(color.r * 255, color.g * 255, color.b * 255);
}

int ConvertColorToColorCodeNoAlpha(float r, float g, float b) {
    // Red takes bits 16 to 23, green 8 to 15 and blue 0 to 7, so 0, 200, 0 gives 0x00C800. The
    // casts drop fractions, and channels must stay within 0 to 255 or they spill into their
    // neighbours.
    return static_cast<int>(r) << 16 | static_cast<int>(g) << 8 | static_cast<int>(b);
}

std::string HexDigits(Color color) {
    return fmt::format("{:06X}", ConvertColorToColorCodeNoAlpha(color));
}

std::string Colored(std::string_view markup, Color color) {
    return Format(Formats::ColoredText, HexDigits(color), markup);
}

Color GetRandomColorNoAlpha(float minValue, float maxValue) {
    return {RandomChannel(minValue, maxValue), RandomChannel(minValue, maxValue), RandomChannel(minValue, maxValue)};
}

Color LerpColorSegments(std::span<const float> segments, std::span<const Color> segmentColors, float current) {
    if (segments.empty() || segments.size() != segmentColors.size()) return UIBlackNoAlpha;
    // Capped at the last threshold, the value is sure to meet a segment in the loop below.
    current = std::min(current, segments.back());
    if (current <= segments.front()) return segmentColors.front();
    for (size_t i = 1; i < segments.size(); ++i) {
        if (segments[i] < current) continue;
        return Lerp(segmentColors[i - 1], segmentColors[i],
                    Utility::NormalizeNumber(segments[i - 1], segments[i], current));
    }
    return {};
}

Color RedToGreen(float value, float limit) {
    // With a limit of 100 the thresholds are 0, 50 and 100; a value of 75 lies half way from
    // yellow to green, which is 120, 200, 0 in bytes.
    return LerpColorSegments(std::array{0.f, limit / 2, limit},
                             std::array{RedTextColor, YellowTextColor, GreenTextColor}, value);
}

}  // namespace game::ColorLibrary
