#include "engine/render/Bitmap.h"

#include <png.h>

#include <algorithm>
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

Bitmap Bitmap::Crop(const PixelRect& region) const {
    Bitmap part(region.Width, region.Height);
    for (int y = 0; y < region.Height; ++y) std::copy_n(&At(region.X, region.Y + y), region.Width, &part.At(0, y));
    return part;
}

}  // namespace engine
