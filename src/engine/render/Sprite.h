#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/assets/Held.h"
#include "engine/core/Math.h"
#include "engine/render/Bitmap.h"

namespace engine {

class Texture;
struct FieldContext;

// One picture. It is a plain value that keeps its texture alive, so whatever shows it needs no other holding.
// A template writes it as "Key", or "Key#3" for a frame of a set.
struct Sprite {
    static constexpr float DEFAULT_PIXELS_PER_UNIT = 100;

    // The widths of the edges that do not stretch.
    struct Edges {
        float Left = 0;
        float Top = 0;
        float Right = 0;
        float Bottom = 0;

        bool operator==(const Edges&) const = default;
    };

    // All of a texture, at one drawing unit a pixel.
    static Sprite Of(std::shared_ptr<Texture> texture);
    // By "Key" or "Key#3", at once. An unknown name is a logged error and an empty sprite.
    static Sprite Named(std::string_view name);

    std::shared_ptr<Texture> Sheet;
    PixelRect Region;
    // The part of the picture that `Region` holds, in fractions from the lower left corner. The rest is clear, and
    // takes up neither memory nor time to draw.
    Rect Kept{{0, 0}, {1, 1}};
    // Then it need not be blended.
    bool bIsOpaque = false;
    // In drawing units, which on a screen are layout units.
    Vec2 Size;
    // In fractions of the size, from the lower left corner.
    Vec2 Pivot{0.5f, 0.5f};
    // Drawing units to a world unit.
    float PixelsPerUnit = DEFAULT_PIXELS_PER_UNIT;
    Edges Border;

    // With what is drawn in the middle of the frame, wherever it was. For a picture that is shown on its own.
    Sprite Centered() const;

    explicit operator bool() const { return Sheet != nullptr; }
    Vec2 WorldSize() const { return Size / PixelsPerUnit; }
    // In world units, with the pivot at the origin.
    Rect Bounds() const { return BoundsAt(WorldSize()); }
    Rect BoundsAt(Vec2 size) const { return {-size * Pivot, size - size * Pivot}; }
    bool operator==(const Sprite&) const = default;
};

// The asset behind a sprite key: its frames in order. A single sprite is a set of one.
class SpriteSet : public Asset {
public:
    static constexpr std::string_view KIND = "sprite";

    explicit SpriteSet(const AssetInfo& info);
    // Decodes the sheet, which the sprites can be used without. It is for the loading threads.
    void Prepare() const;

    int Count() const { return static_cast<int>(Frames.size()); }
    // A frame that is not there is a logged error and an empty sprite.
    const Sprite& operator[](int index) const;
    const Sprite& First() const { return Frames.front(); }
    const std::vector<Sprite>& All() const { return Frames; }

private:
    std::string_view Key;
    std::vector<Sprite> Frames;
};

void ReadField(Sprite& value, std::string_view text, const FieldContext& context);

}  // namespace engine
