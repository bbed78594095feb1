#include "engine/text/GlyphAtlas.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Texture.h"
#include "engine/text/Font.h"

namespace engine {
namespace {

constexpr int PAGE_SIZE = 2048;
// Each glyph is drawn with one clear pixel round it, so that its edge is filtered and not cut.
constexpr int PADDING = 1;
constexpr float MIN_SIZE = 4;
constexpr float MAX_EXACT_SIZE = 64;
constexpr float MAX_SIZE = 320;
constexpr float SIZES_PER_DOUBLING = 6;

}  // namespace

float GlyphAtlas::SizeFor(float pixels) {
    if (pixels <= MAX_EXACT_SIZE) return std::max(std::round(pixels), MIN_SIZE);
    return std::min(std::exp2(std::ceil(std::log2(pixels) * SIZES_PER_DOUBLING) / SIZES_PER_DOUBLING), MAX_SIZE);
}

const GlyphAtlas::Entry& GlyphAtlas::Find(Font& font, uint32_t glyph, float size, float outline) {
    const std::tuple<const Font*, uint32_t, float, float> key(&font, glyph, size, outline);
    if (const auto known = Entries.find(key); known != Entries.end()) return known->second;

    const auto [pixels, left, top] = font.Rasterize(glyph, size, outline);
    if (pixels.Pixels.empty() || std::max(pixels.Width, pixels.Height) > PAGE_SIZE / 2) return Entries[key];

    const PixelRect region = Allocate(pixels.Width + 2 * PADDING, pixels.Height + 2 * PADDING);
    Bitmap& page = Page->Edit(region.Y, region.Height);
    for (int y = 0; y < pixels.Height; ++y) {
        std::copy_n(&pixels.At(0, y), pixels.Width, &page.At(region.X + PADDING, region.Y + PADDING + y));
    }
    const Vec2 corner(left - PADDING, top - pixels.Height - PADDING);
    return Entries[key] = {{.Sheet = Page, .Region = region}, {corner, corner + Vec2(region.Width, region.Height)}};
}

PixelRect GlyphAtlas::Allocate(int width, int height) {
    if (Row.X + width > PAGE_SIZE) Row = {0, Row.Y + Row.Height, 0, 0};
    if (!Page || Row.Y + height > PAGE_SIZE) {
        // What has been drawn from the full page keeps it alive until the frame is over.
        Page = std::make_shared<Texture>(Bitmap(PAGE_SIZE, PAGE_SIZE));
        Entries.clear();
        Row = {};
    }
    const PixelRect region{Row.X, Row.Y, width, height};
    Row.X += width;
    Row.Height = std::max(Row.Height, height);
    return region;
}

}  // namespace engine
