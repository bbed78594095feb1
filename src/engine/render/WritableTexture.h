#pragma once

#include "engine/render/Sprite.h"

namespace engine {

// A private copy of a sprite's pixels that the game can read and change, with or without a screen. Pixels count from
// the lower left corner. Changes show wherever its sprite is shown.
class WritableTexture {
public:
    explicit WritableTexture(const Sprite& original);

    int Width() const { return Copy.Region.Width; }
    int Height() const { return Copy.Region.Height; }
    const Sprite& AsSprite() const { return Copy; }

    // Outside the texture all is clear, and nothing is written.
    Color Get(int x, int y) const;
    void Set(int x, int y, Color color);

private:
    bool Contains(int x, int y) const { return x >= 0 && y >= 0 && x < Width() && y < Height(); }

    Sprite Copy;
    const Bitmap* Pixels;
};

}  // namespace engine
