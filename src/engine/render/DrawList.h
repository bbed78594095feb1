#pragma once

#include <array>
#include <memory>
#include <span>
#include <vector>

#include "engine/core/Affine.h"
#include "engine/render/Sprite.h"

namespace engine {

enum class EMaskInteraction { None, VisibleInsideMask, VisibleOutsideMask };

// What is to be drawn on one target, from back to front, as plain data. Quads that can be drawn in one call are
// gathered into batches, also across other quads as long as they do not overlap those.
class DrawList {
public:
    struct Vertex {
        // In pixels from the lower left corner of the target.
        Vec2 Position;
        Vec2 Uv;
        Pixel Tint;
    };
    using Quad = std::array<Vertex, 4>;

    // All that must be the same for quads to share a call.
    struct State {
        // Null for plain colour.
        Texture* Source = nullptr;
        Rect Clip;
        EMaskInteraction Masking = EMaskInteraction::None;
        bool bWritesMask = false;
        bool bBlends = true;
        // Which copy of the picture to draw from: each is half as large as the one before, and 0 is the picture itself.
        uint8_t Mipmap = 0;
        // The quads draw from one copy: the largest that any of them needs.
        bool bSharesMipmap = false;

        bool operator==(const State&) const = default;
    };

    struct Batch {
        State Settings;
        std::shared_ptr<Texture> Source;
        Rect Bounds;
        std::vector<Quad> Quads;
    };

    // How the quads that follow meet what is under them.
    struct Brush {
        EMaskInteraction Masking = EMaskInteraction::None;
        // They add light and hide nothing.
        bool bIsAdditive = false;
        // They are not seen, and become part of the mask.
        bool bWritesMask = false;
        // They are of many sizes, and too small and short-lived for anybody to see how well each is shrunk.
        bool bSharesMipmap = false;
    };

    explicit DrawList(Vec2 targetSize) { Reset(targetSize); }

    // How the finished list is seen. `x`, from -1 to 1 across the target, moves by `Shift`, and all is divided by the
    // distance, which is 1 in the middle and changes by `Slope`.
    struct Slant {
        float Shift = 0;
        float Zoom = 1;
        float Slope = 0;
    };

    // Empties the list and keeps its memory.
    void Reset(Vec2 targetSize);
    void SetSlant(const Slant& slant) { View = slant; }
    const Slant& GetSlant() const { return View; }

    // From the coordinates of what follows to pixels.
    void SetTransform(const Affine& toPixels) { ToPixels = toPixels; }
    const Affine& Transform() const { return ToPixels; }
    void SetBrush(const Brush& brush) { CurrentBrush = brush; }
    // Until it is popped, nothing is drawn outside the rectangle, which is under the current transform.
    void PushClip(const Rect& area);
    void PopClip() { Clips.pop_back(); }
    bool IsVisible(const Rect& area) const { return ToPixels.Bounds(area).Overlaps(Clips.back()); }

    // In all of these an empty sprite is plain colour.
    void AddRect(const Rect& area, Color color) { AddSprite({}, area, color); }
    void AddSprite(const Sprite& sprite, const Rect& area, Color tint = {});
    // Only `part` of the sprite, in fractions from its lower left corner, where it would be if all filled the area.
    void AddPart(const Sprite& sprite, const Rect& area, const Rect& part, Color tint = {});
    // The same for a triangle of it.
    void AddTriangle(const Sprite& sprite, const Rect& area, const std::array<Vec2, 3>& part, Color tint = {});
    // The border keeps its width, times `borderScale`, unless the area is too small for it.
    void AddSliced(const Sprite& sprite, const Rect& area, Color tint = {}, float borderScale = 1);
    void AddTiled(const Sprite& sprite, const Rect& area, Vec2 tileSize, Color tint = {});

    Vec2 TargetSize() const { return Clips.front().Max; }
    std::span<const Batch> Batches() const { return {Pool.data(), BatchCount}; }

private:
    using Corners = std::array<Vec2, 4>;

    void AddQuad(const Sprite& sprite, const Corners& corners, const Corners& part, Color tint, bool bIsOpaque);
    Batch& BatchFor(const State& state, const Rect& bounds);
    void DropHiddenBy(const Rect& cover);
    // How much larger than here that place is seen.
    float ZoomAt(Vec2 point) const;

    Slant View;
    Affine ToPixels;
    Brush CurrentBrush;
    std::vector<Rect> Clips;
    std::vector<Batch> Pool;
    size_t BatchCount = 0;
};

}  // namespace engine
