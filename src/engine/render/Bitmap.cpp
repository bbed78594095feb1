#include "engine/render/Bitmap.h"

#include <png.h>

#include <algorithm>
#include <bit>
#include <stdexcept>

namespace engine {
namespace {

uint8_t ToByte(float channel) {
    return static_cast<uint8_t>(std::clamp(channel, 0.f, 1.f) * 255 + 0.5f);
}

void Premultiply(std::vector<Pixel>& pixels) {
    for (Pixel *pixel = pixels.data(), *end = pixel + pixels.size(); pixel != end; ++pixel) {
        if (pixel->a == 255) continue;
        pixel->r = (pixel->r * pixel->a + 127) / 255;
        pixel->g = (pixel->g * pixel->a + 127) / 255;
        pixel->b = (pixel->b * pixel->a + 127) / 255;
    }
}

[[noreturn]] void Fail(const std::filesystem::path& file, const char* reason) {
    throw std::runtime_error(file.string() + ": " + reason);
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

Bitmap Bitmap::Load(const std::filesystem::path& file) {
    png_image image{.version = PNG_IMAGE_VERSION};
    if (!png_image_begin_read_from_file(&image, file.c_str())) Fail(file, image.message);
    image.format = PNG_FORMAT_RGBA;
    Bitmap bitmap(image.width, image.height);
    if (!png_image_finish_read(&image, nullptr, bitmap.Pixels.data(), 0, nullptr)) Fail(file, image.message);
    Premultiply(bitmap.Pixels);
    return bitmap;
}

void Bitmap::SavePng(const std::filesystem::path& file) const {
    png_image image{.version = PNG_IMAGE_VERSION};
    image.width = Width;
    image.height = Height;
    image.format = PNG_FORMAT_RGBA;
    if (!png_image_write_to_file(&image, file.c_str(), false, Pixels.data(), 0, nullptr)) Fail(file, image.message);
}

void Bitmap::Paste(const Bitmap& source, const PixelRect& region, int x, int y) {
    for (int row = 0; row < region.Height; ++row) {
        std::copy_n(&source.At(region.X, region.Y + row), region.Width, &At(x, y + row));
    }
}

Bitmap Bitmap::Halved() const {
    constexpr uint32_t EVEN_BYTES = 0x00ff00ff;
    constexpr uint32_t ROUNDING = 0x00020002;
    Bitmap small(std::max(Width / 2, 1), std::max(Height / 2, 1));
    const int right = std::min(Width - 1, 1);
    const int below = std::min(Height - 1, 1) * Width;
    for (int y = 0; y < small.Height; ++y) {
        const Pixel* from = &At(0, 2 * y);
        Pixel* to = &small.At(0, y);
        for (int x = 0; x < small.Width; ++x, from += 2) {
            // Two channels are summed at once, a spare byte above each.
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
