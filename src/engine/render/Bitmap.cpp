/*
 * Converts colours to and from premultiplied bytes, and copies and shrinks blocks of such pixels.
 */
#include "engine/render/Bitmap.h"

#include <algorithm>
#include <bit>

namespace engine {
namespace {

// Two channels are summed at once, a spare byte above each.
constexpr uint32_t EVEN_BYTES = 0x00ff00ff;

uint8_t ToByte(float channel) {
    // Adding a half rounds to the nearest byte: 0.5 becomes 127.5 + 0.5 = 128.
    return static_cast<uint8_t>(std::clamp(channel, 0.f, 1.f) * 255 + 0.5f);
}

}  // namespace

Pixel Pixel::From(Color color) {
    const float alpha = std::clamp(color.a, 0.f, 1.f);
    return {ToByte(color.r * alpha), ToByte(color.g * alpha), ToByte(color.b * alpha), ToByte(alpha)};
}

Color Pixel::ToColor() const {
    const float alpha = a;
    return a == 0 ? Color{}.WithAlpha(0) : Color{r / alpha, g / alpha, b / alpha, alpha / 255};
}

void Bitmap::Paste(const Bitmap& source, const PixelRect& region, int x, int y) {
    // Nothing is clipped, so the region must lie within the source and fit here.
    for (int row = 0; row < region.Height; ++row) {
        std::copy_n(&source.At(region.X, region.Y + row), region.Width, &At(x, y + row));
    }
}

Bitmap Bitmap::Halved() const {
    constexpr uint32_t ROUNDING = 0x00020002;
    Bitmap small(std::max(Width / 2, 1), std::max(Height / 2, 1));
    // In a bitmap one pixel wide or high the neighbour is the pixel itself, so no read leaves the
    // data. An odd last column or row of a larger one is dropped.
    const int right = std::min(Width - 1, 1);
    const int below = std::min(Height - 1, 1) * Width;
    for (int y = 0; y < small.Height; ++y) {
        const Pixel* from = &At(0, 2 * y);
        Pixel* to = &small.At(0, y);
        for (int x = 0; x < small.Width; ++x, from += 2) {
            // Four bytes and the rounding make at most 4 * 255 + 2 = 1022, which stays clear of
            // the channel 16 bits above. For 1, 2, 2 and 2 the result is 9 >> 2 = 2.
            uint32_t even = ROUNDING, odd = ROUNDING;
            for (const int offset : {0, right, below, below + right}) {
                const auto bits = std::bit_cast<uint32_t>(from[offset]);
                even += bits & EVEN_BYTES;
                odd += bits >> 8 & EVEN_BYTES;
            }
            to[x] = std::bit_cast<Pixel>((even >> 2 & EVEN_BYTES) | (odd >> 2 & EVEN_BYTES) << 8);
        }
    }
    return small;
}

}  // namespace engine
