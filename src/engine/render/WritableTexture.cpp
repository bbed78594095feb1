/*
 * Copies a sprite's pixels into a texture of their own, with the trimmed margins restored, and
 * turns coordinates from the lower left into rows that count from the top.
 */
#include "engine/render/WritableTexture.h"

#include "engine/render/Texture.h"

namespace engine {

namespace {

// With the clear margins that its sheet leaves out.
Bitmap WholePicture(const Sprite& sprite) {
    const PixelRect& region = sprite.Region;
    const Vec2 size = Vec2(region.Width, region.Height) / sprite.Kept.Size();
    Bitmap whole(std::lround(size.x), std::lround(size.y));
    // A region of 60 by 40 that is kept from (0.1, 0.2) to (0.7, 0.6) belongs to a picture of 100
    // by 100, and lands at left 10 and top 40.
    const int left = std::lround(sprite.Kept.Min.x * size.x), top = std::lround((1 - sprite.Kept.Max.y) * size.y);
    whole.Paste(sprite.Sheet->FullPixels(), region, left, top);
    return whole;
}

}  // namespace

WritableTexture::WritableTexture(const Sprite& original) : Copy(original) {
    Copy.Sheet = std::make_shared<Texture>(original ? WholePicture(original) : Bitmap(1, 1));
    Copy.Region = {0, 0, Copy.Sheet->Width, Copy.Sheet->Height};
    Copy.Kept = Sprite().Kept;
    Copy.bIsOpaque = false;
    // Stays valid because `Copy` holds the sheet, and a texture without a file keeps its pixels
    // after an upload.
    Pixels = &Copy.Sheet->Pixels();
}

Color WritableTexture::Get(int x, int y) const {
    return (Contains(x, y) ? Pixels->At(x, Height() - 1 - y) : Pixel{}).ToColor();
}

void WritableTexture::Set(int x, int y, Color color) {
    const int row = Height() - 1 - y;
    if (Contains(x, y)) Copy.Sheet->Edit(row, 1).At(x, row) = Pixel::From(color);
}

}  // namespace engine
