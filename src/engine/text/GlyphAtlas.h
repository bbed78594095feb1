#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <tuple>

#include "engine/render/Sprite.h"

namespace engine {

class Font;

// Glyphs at the very sizes at which they are shown, packed into one texture as they are first needed.
class GlyphAtlas {
public:
    struct Entry {
        // Empty for a blank.
        Sprite Picture;
        // In pixels from the pen.
        Rect Area;
    };

    // The size that text shown so many pixels high is rasterized at. There are few, so that growing text reuses them.
    static float SizeFor(float pixels);

    // The entry is good until the next call.
    const Entry& Find(Font& font, uint32_t glyph, float size, float outline);

private:
    PixelRect Allocate(int width, int height);

    std::map<std::tuple<const Font*, uint32_t, float, float>, Entry> Entries;
    std::shared_ptr<Texture> Page;
    // The free end of the row being filled, and that row's height so far.
    PixelRect Row;
};

}  // namespace engine
