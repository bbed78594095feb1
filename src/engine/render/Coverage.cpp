/*
 * Reduces a bitmap's alpha to the lowest and highest value in each 8 by 8 tile, then judges a
 * region by every tile it touches, without the pixels. A tile cut by the region's edge counts
 * whole, so the visible part can come out too large.
 */
#include "engine/render/Coverage.h"

namespace engine {
namespace {

constexpr int TILE = 8;
// The rasterizer's rounding leaves the rim of an opaque picture a little short of 255.
constexpr uint8_t OPAQUE_ALPHA = 250;
// Filtering spreads an edge into the clear pixels beside it.
constexpr float MARGIN = 4;

constexpr int TilesFor(int pixels) {
    return (pixels + TILE - 1) / TILE;
}

}  // namespace

// Tiles is sized from Columns, so Columns has to stay declared before it.
CoverageMap::CoverageMap(const Bitmap& bitmap)
    : Columns(TilesFor(bitmap.Width)), Tiles(Columns * TilesFor(bitmap.Height)) {
    const Pixel* pixel = bitmap.Pixels.data();
    for (int y = 0; y < bitmap.Height; ++y) {
        Tile* row = &Tiles[y / TILE * Columns];
        for (int x = 0; x < bitmap.Width; ++x, ++pixel) {
            Tile& tile = row[x / TILE];
            if (pixel->a < tile.MinAlpha) tile.MinAlpha = pixel->a;
            if (pixel->a > tile.MaxAlpha) tile.MaxAlpha = pixel->a;
        }
    }
}

Coverage CoverageMap::Of(const PixelRect& region) const {
    const Vec2 size(region.Width, region.Height);
    const Vec2 reach{TILE / 2 + MARGIN, TILE / 2 + MARGIN};
    // Starts inside out, so that the first tile with anything in it sets all four sides.
    Coverage coverage{.Visible = {{1, 1}, {0, 0}}, .bIsOpaque = true};
    for (int row = region.Y / TILE; row < TilesFor(region.Y + region.Height); ++row) {
        for (int column = region.X / TILE; column < TilesFor(region.X + region.Width); ++column) {
            const Tile& tile = Tiles[row * Columns + column];
            coverage.bIsOpaque &= tile.MinAlpha >= OPAQUE_ALPHA;
            if (tile.MaxAlpha == 0) continue;
            // Bitmap rows count from the top, the result from the bottom. In a region 32 high at Y
            // 0, row 0 has its centre at 28 and spans 20 to 36, or 0.625 to 1 once cut.
            const Vec2 center{(column + 0.5f) * TILE - region.X, region.Y + region.Height - (row + 0.5f) * TILE};
            coverage.Visible = coverage.Visible.Including((center - reach) / size).Including((center + reach) / size);
        }
    }
    coverage.Visible = coverage.Visible.Intersection({{0, 0}, {1, 1}});
    return coverage;
}

}  // namespace engine
