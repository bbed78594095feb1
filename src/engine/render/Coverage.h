#pragma once

#include <cstdint>
#include <vector>

#include "engine/render/Bitmap.h"

namespace engine {

// How much of a picture needs drawing, and whether that needs blending.
struct Coverage {
    // What is not wholly transparent, in fractions of the picture from its lower left corner.
    Rect Visible{{0, 0}, {1, 1}};
    bool bIsOpaque = false;
};

// A coarse survey of a bitmap's transparency, which outlives the pixels. Filling pixels is what a software driver
// spends its time on, so clear margins are left out and opaque pictures are not blended.
class CoverageMap {
public:
    explicit CoverageMap(const Bitmap& bitmap);

    Coverage Of(const PixelRect& region) const;

private:
    struct Tile {
        uint8_t MinAlpha = 255;
        uint8_t MaxAlpha = 0;
    };

    int Columns;
    std::vector<Tile> Tiles;
};

}  // namespace engine
