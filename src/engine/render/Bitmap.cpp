#include "engine/render/Bitmap.h"

#include <SDL_image.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

namespace engine {
namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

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

[[noreturn]] void Fail(const std::filesystem::path& file) {
    throw std::runtime_error(file.string() + ": " + SDL_GetError());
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
    // SDL_image counts its initializations without a lock, so the first must not happen on two threads at once.
    [[maybe_unused]] static const int formats = IMG_Init(IMG_INIT_PNG);

    const Surface image(IMG_Load(file.c_str()), SDL_FreeSurface);
    if (!image) Fail(file);
    Bitmap bitmap(image->w, image->h);
    if (SDL_ConvertPixels(image->w, image->h, image->format->format, image->pixels, image->pitch,
                          SDL_PIXELFORMAT_RGBA32, bitmap.Pixels.data(), image->w * sizeof(Pixel)) != 0) {
        Fail(file);
    }
    Premultiply(bitmap.Pixels);
    return bitmap;
}

void Bitmap::SavePng(const std::filesystem::path& file) const {
    const Surface image(SDL_CreateRGBSurfaceWithFormatFrom(const_cast<Pixel*>(Pixels.data()), Width, Height, 32,
                                                           Width * sizeof(Pixel), SDL_PIXELFORMAT_RGBA32),
                        SDL_FreeSurface);
    if (!image || IMG_SavePNG(image.get(), file.c_str()) != 0) Fail(file);
}

Bitmap Bitmap::Crop(const PixelRect& region) const {
    Bitmap part(region.Width, region.Height);
    for (int y = 0; y < region.Height; ++y) std::copy_n(&At(region.X, region.Y + y), region.Width, &part.At(0, y));
    return part;
}

}  // namespace engine
