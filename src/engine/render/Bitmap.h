#pragma once

#include <cstdint>
#include <filesystem>
#include <vector>

#include "engine/core/Math.h"

namespace engine {

// A colour as textures and vertices hold it: the channels are already multiplied by alpha.
struct Pixel {
    uint8_t r = 0;
    uint8_t g = 0;
    uint8_t b = 0;
    uint8_t a = 0;

    static Pixel From(Color color);
    Color ToColor() const;
    bool operator==(const Pixel&) const = default;
};

// Whole pixels of a bitmap, counted from its top left corner.
struct PixelRect {
    int X = 0;
    int Y = 0;
    int Width = 0;
    int Height = 0;

    bool operator==(const PixelRect&) const = default;
};

// Pixels in memory, row by row from the top.
struct Bitmap {
    Bitmap() = default;
    Bitmap(int width, int height, Pixel fill = {}) : Width(width), Height(height), Pixels(width * height, fill) {}

    // All throw when the file cannot be used. Saving is for opaque pictures.
    static Bitmap Load(const std::filesystem::path& file);
    // At two thirds of its width and height, without ever holding the whole.
    static Bitmap LoadReduced(const std::filesystem::path& file);
    void SavePng(const std::filesystem::path& file) const;

    Pixel& At(int x, int y) { return Pixels[y * Width + x]; }
    const Pixel& At(int x, int y) const { return Pixels[y * Width + x]; }
    // Copies that region of another bitmap here, with its top left corner at (x, y).
    void Paste(const Bitmap& source, const PixelRect& region, int x, int y);
    // Each pixel is the mean of four.
    Bitmap Halved() const;

    int Width = 0;
    int Height = 0;
    std::vector<Pixel> Pixels;
};

}  // namespace engine
