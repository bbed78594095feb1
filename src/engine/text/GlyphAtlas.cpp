#include "engine/text/GlyphAtlas.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Display.h"
#include "engine/render/Texture.h"
#include "engine/text/Font.h"

namespace engine {
namespace {

constexpr int SMALL_PAGE = 1024;
constexpr int LARGE_PAGE = 2048;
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
    if (pixels.Pixels.empty() || std::max(pixels.Width, pixels.Height) > SMALL_PAGE / 2) return Entries[key];

    const PixelRect region = Allocate(pixels.Width + 2 * PADDING, pixels.Height + 2 * PADDING);
    Page->Edit(region.Y, region.Height)
        .Paste(pixels, {0, 0, pixels.Width, pixels.Height}, region.X + PADDING, region.Y + PADDING);
    const Vec2 corner(left - PADDING, top - pixels.Height - PADDING);
    return Entries[key] = {{.Sheet = Page, .Region = region}, {corner, corner + Vec2(region.Width, region.Height)}};
}

PixelRect GlyphAtlas::Allocate(int width, int height) {
    if (Page && Row.X + width > Page->Width) Row = {0, Row.Y + Row.Height, 0, 0};
    if (!Page || Row.Y + height > Page->Height) {
        // A page as high as the screen holds the glyphs of many frames.
        const int side = Display::Get().Size.y <= SMALL_PAGE ? SMALL_PAGE : LARGE_PAGE;
        // What has been drawn from the full page keeps it alive until the frame is over.
        Page = std::make_shared<Texture>(Bitmap(side, side));
        Entries.clear();
        Row = {};
    }
    const PixelRect region{Row.X, Row.Y, width, height};
    Row.X += width;
    Row.Height = std::max(Row.Height, height);
    return region;
}

}  // namespace engine
