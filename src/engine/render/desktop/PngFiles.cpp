/*
 * Loads pictures whole or at two thirds of their size, and saves them as PNG. `LoadReduced` works
 * out the footprints of columns and rows once, then keeps three source lines in a ring, blends
 * them into one line and blends that line across. The full picture is thus not held in memory.
 * `PngReader` hands over colors multiplied by alpha, so clear pixels can be averaged in without
 * tinting their neighbors.
 */
#include <png.h>

#include <bit>
#include <stdexcept>

#include "engine/render/Texture.h"
#include "engine/render/desktop/PngReader.h"

namespace engine {
namespace {

// Two channels are summed at once, a spare byte above each.
constexpr uint32_t EVEN_BYTES = 0x00ff00ff;

// The pixels that one pixel of a reduced line covers, and its share of each in 256ths.
struct Footprint {
    static constexpr int REACH = 3;

    Pixel Blend(Pixel a, Pixel b, Pixel c) const {
        const auto sum = [&](int shift) {
            const auto part = [shift](Pixel pixel) { return std::bit_cast<uint32_t>(pixel) >> shift & EVEN_BYTES; };
            // A lane sums bytes times shares that add up to 256, so it is at most 255 * 256 + 128
            // = 65408. That fits in 16 bits, and nothing carries into the lane above. The constant
            // rounds to nearest.
            return part(a) * Shares[0] + part(b) * Shares[1] + part(c) * Shares[2] + 0x00800080;
        };
        return std::bit_cast<Pixel>((sum(0) >> 8 & EVEN_BYTES) | (sum(8) & ~EVEN_BYTES));
    }

    int First = 0;
    uint32_t Shares[REACH]{};
};

std::vector<Footprint> TwoThirdsOf(int length) {
    const int count = (2 * length + 2) / 3;
    std::vector<Footprint> footprints;
    // In units of which an old pixel has `count`, and a new one `length`.
    for (int start = 0; start < count * length; start += length) {
        const int first = start / count;
        const auto upTo = [&](int pixel) -> uint32_t { return std::min(pixel * count - start, length) * 256 / length; };
        // For a length of 7, `count` is 5 and the third footprint starts at 14: its first pixel is
        // 2 and its shares are 36, 183 and 37. The last share is what remains of 256, so a flat
        // color comes through unchanged.
        footprints.push_back({first, {upTo(first + 1), upTo(first + 2) - upTo(first + 1), 256 - upTo(first + 2)}});
    }
    return footprints;
}

}  // namespace

const int Texture::LARGE_PICTURE_PIXELS = 1024 * 1024;

Texture::~Texture() = default;

void Texture::SetResting(bool) {}

Bitmap Bitmap::Load(const std::filesystem::path& file) {
    PngReader png(file);
    Bitmap bitmap(png.Width(), png.Height());
    for (int y = 0; y < bitmap.Height; ++y) png.ReadRow(&bitmap.At(0, y));
    return bitmap;
}

Bitmap Bitmap::LoadReduced(const std::filesystem::path& file) {
    PngReader png(file);
    const std::vector<Footprint> columns = TwoThirdsOf(png.Width());
    const std::vector<Footprint> rows = TwoThirdsOf(png.Height());
    Bitmap small(std::ssize(columns), std::ssize(rows));

    // A footprint may reach past the end, with no weight there.
    Bitmap latest(png.Width(), Footprint::REACH);
    std::vector<Pixel> blended(png.Width() + Footprint::REACH);
    const auto line = [&](int y) { return &latest.At(0, y % Footprint::REACH); };
    for (int y = 0, read = 0; y < small.Height; ++y) {
        const int top = rows[y].First;
        // Rows are read in file order with none skipped. Near the end `read` stops at the height,
        // and a slot past it holds an old or blank row whose share is 0.
        for (; read < std::min(top + Footprint::REACH, png.Height()); ++read) png.ReadRow(line(read));
        const Pixel *upper = line(top), *middle = line(top + 1), *lower = line(top + 2);
        for (int x = 0; x < latest.Width; ++x) blended[x] = rows[y].Blend(upper[x], middle[x], lower[x]);
        for (Pixel* to = &small.At(0, y); const Footprint& column : columns) {
            const Pixel* from = &blended[column.First];
            *to++ = column.Blend(from[0], from[1], from[2]);
        }
    }
    return small;
}

void Bitmap::SavePng(const std::filesystem::path& file) const {
    png_image image{.version = PNG_IMAGE_VERSION};
    image.width = Width;
    image.height = Height;
    image.format = PNG_FORMAT_RGBA;
    if (!png_image_write_to_file(&image, file.c_str(), false, Pixels.data(), 0, nullptr)) {
        throw std::runtime_error(file.string() + ": " + image.message);
    }
}

}  // namespace engine
