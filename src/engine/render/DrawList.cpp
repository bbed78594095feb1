#include "engine/render/DrawList.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Texture.h"

namespace engine {
namespace {

constexpr Rect WHOLE{{0, 0}, {1, 1}};
// How many batches a quad may pass on its way to one that it can join.
constexpr size_t MAX_LOOK_BACK = 24;
// In a batch of up to so many quads each is tested for overlap; a larger one goes by its bounds.
constexpr size_t MAX_QUADS_TESTED = 64;
// In square pixels. Below this, not blending saves less than the extra call costs.
constexpr float MIN_UNBLENDED_AREA = 200 * 200;

Vec2 PointAt(const Rect& area, Vec2 fraction) {
    return area.Min + area.Size() * fraction;
}

std::array<Vec2, 4> CornersOf(const Rect& area) {
    return {area.Min, {area.Max.x, area.Min.y}, area.Max, {area.Min.x, area.Max.y}};
}

Rect BoundsOf(const DrawList::Quad& quad) {
    Rect bounds{quad[0].Position, quad[0].Position};
    for (const auto& vertex : quad) bounds = bounds.Including(vertex.Position);
    return bounds;
}

// A pixel is drawn if its centre is covered. A distant figure has parts too small for that.
bool CoversAPixel(const Rect& area) {
    const auto hasCentre = [](float from, float to) { return std::ceil(from - 0.5f) <= to - 0.5f; };
    return hasCentre(area.Min.x, area.Max.x) && hasCentre(area.Min.y, area.Max.y);
}

bool CanJoin(DrawList::State state, const DrawList::State& batch) {
    if (state.bSharesMipmap) state.Mipmap = batch.Mipmap;
    return state == batch;
}

bool Overlaps(const DrawList::Batch& batch, const Rect& bounds) {
    if (!batch.Bounds.Overlaps(bounds)) return false;
    return batch.Quads.size() > MAX_QUADS_TESTED ||
           std::ranges::any_of(batch.Quads, [&](const auto& quad) { return BoundsOf(quad).Overlaps(bounds); });
}

Vec2 UvOf(const Sprite& sprite, Vec2 fraction) {
    const PixelRect& region = sprite.Region;
    const Vec2 ofRegion = (fraction - sprite.Kept.Min) / sprite.Kept.Size();
    return {(region.X + ofRegion.x * region.Width) / sprite.Sheet->Width,
            (region.Y + (1 - ofRegion.y) * region.Height) / sprite.Sheet->Height};
}

// What of a convex polygon lies inside the rectangle.
std::vector<Vec2> Clipped(std::vector<Vec2> polygon, const Rect& area) {
    const auto corners = CornersOf(area);
    for (size_t side = 0; side < corners.size(); ++side) {
        const Vec2 edge = corners[(side + 1) % corners.size()] - corners[side];
        std::vector<Vec2> inside;
        for (size_t i = 0; i < polygon.size(); ++i) {
            const Vec2 from = polygon[i], to = polygon[(i + 1) % polygon.size()];
            const float fromDepth = edge.Cross(from - corners[side]), toDepth = edge.Cross(to - corners[side]);
            if (fromDepth >= 0) inside.push_back(from);
            if (fromDepth * toDepth < 0) inside.push_back(Lerp(from, to, fromDepth / (fromDepth - toDepth)));
        }
        polygon = std::move(inside);
    }
    return polygon;
}

// The smallest that still has a texel for each pixel, which keeps outlines sharp. The graphics driver could choose by
// itself, but a software one is slow to, since it does so all over the quad.
uint8_t MipmapFor(const DrawList::Quad& quad, const Texture* texture, float zoom) {
    if (!texture) return 0;
    const Vec2 size = texture->HeldSize();
    const auto shrink = [&](const DrawList::Vertex& from, const DrawList::Vertex& to) {
        return ((to.Uv - from.Uv) * size).Length() / (to.Position - from.Position).Length();
    };
    // The lesser of the two, so that the squeezed middle of a sliced sprite does not blur its edge.
    const float halvings = std::log2(std::min(shrink(quad[0], quad[1]), shrink(quad[1], quad[2])) / zoom) - 1;
    return static_cast<uint8_t>(std::min(std::ceil(std::max(0.f, halvings)), std::log2(std::max(size.x, size.y))));
}

// Where the four lines of a nine-slice grid lie along one axis.
std::array<float, 4> Slices(float from, float to, float first, float last) {
    const float squeeze = first + last > to - from ? (to - from) / (first + last) : 1;
    return {from, from + first * squeeze, to - last * squeeze, to};
}

}  // namespace

void DrawList::Reset(Vec2 targetSize) {
    for (Batch& batch : Pool) batch.Source.reset();
    BatchCount = 0;
    Clips = {{{}, targetSize}};
    View = {};
    ToPixels = {};
    CurrentBrush = {};
}

void DrawList::PushClip(const Rect& area) {
    Clips.push_back(ToPixels.Bounds(area).Intersection(Clips.back()));
}

void DrawList::AddSprite(const Sprite& sprite, const Rect& area, Color tint) {
    AddPart(sprite, area, WHOLE, tint);
}

void DrawList::AddPart(const Sprite& sprite, const Rect& area, const Rect& part, Color tint) {
    const Rect shown = part.Intersection(sprite.Kept);
    if (tint.a <= 0 || shown.IsEmpty() || !IsVisible(area)) return;
    AddQuad(sprite, CornersOf({PointAt(area, shown.Min), PointAt(area, shown.Max)}), CornersOf(shown), tint,
            !sprite || sprite.bIsOpaque);
}

void DrawList::AddTriangle(const Sprite& sprite, const Rect& area, const std::array<Vec2, 3>& part, Color tint) {
    const std::vector<Vec2> shown = Clipped({part.begin(), part.end()}, sprite.Kept);
    for (size_t i = 2; i < shown.size(); i += 2) {
        const Vec2 a = shown[0], b = shown[i - 1], c = shown[i], d = shown[std::min(i + 1, shown.size() - 1)];
        AddQuad(sprite, {PointAt(area, a), PointAt(area, b), PointAt(area, c), PointAt(area, d)}, {a, b, c, d}, tint,
                false);
    }
}

void DrawList::AddSliced(const Sprite& sprite, const Rect& area, Color tint, float borderScale) {
    if (sprite.Border == Sprite::Edges{}) return AddSprite(sprite, area, tint);
    if (tint.a <= 0 || area.IsEmpty()) return;

    const auto [left, top, right, bottom] = sprite.Border;
    const auto x = Slices(area.Min.x, area.Max.x, left * borderScale, right * borderScale);
    const auto y = Slices(area.Min.y, area.Max.y, bottom * borderScale, top * borderScale);
    const auto u = Slices(0, 1, left / sprite.Size.x, right / sprite.Size.x);
    const auto v = Slices(0, 1, bottom / sprite.Size.y, top / sprite.Size.y);
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column) {
            AddQuad(sprite, CornersOf({{x[column], y[row]}, {x[column + 1], y[row + 1]}}),
                    CornersOf({{u[column], v[row]}, {u[column + 1], v[row + 1]}}), tint, false);
        }
    }
}

void DrawList::AddTiled(const Sprite& sprite, const Rect& area, Vec2 tileSize, Color tint) {
    const auto fromPixels = Affine{ToPixels.AxisX.XY(), ToPixels.AxisY.XY(), {0, 0, 1}, ToPixels.Origin.XY()}.Inverse();
    if (tileSize.x <= 0 || tileSize.y <= 0 || !fromPixels) return;

    // A road may be thousands of tiles long, so only those in view are gone through.
    const Rect seen = area.Intersection(fromPixels->Bounds(Clips.back()));
    const Vec2 first = (seen.Min - area.Min) / tileSize;
    const Vec2 last = (seen.Max - area.Min) / tileSize;
    const Vec2 tiles = area.Size() / tileSize;
    for (float row = std::floor(first.y); row < last.y; ++row) {
        for (float column = std::floor(first.x); column < last.x; ++column) {
            const Vec2 cell{column, row};
            AddPart(sprite, {area.Min + cell * tileSize, area.Min + (cell + Vec2{1, 1}) * tileSize}, {{}, tiles - cell},
                    tint);
        }
    }
}

float DrawList::ZoomAt(Vec2 point) const {
    return View.Zoom / (1 + View.Slope * (2 * point.x / TargetSize().x - 1));
}

void DrawList::AddQuad(const Sprite& sprite, const Corners& corners, const Corners& part, Color tint, bool bIsOpaque) {
    Pixel color = Pixel::From(tint);
    // With premultiplied colours, light is simply colour without alpha, and needs no batch of its own.
    if (CurrentBrush.bIsAdditive) color.a = 0;

    Quad quad;
    for (size_t i = 0; i < quad.size(); ++i) {
        quad[i] = {ToPixels.Point(corners[i]).XY(), sprite ? UvOf(sprite, part[i]) : Vec2{}, color};
    }
    const Rect bounds = BoundsOf(quad).Intersection(Clips.back());
    if (!CoversAPixel(bounds)) return;

    const State state{.Source = sprite.Sheet.get(),
                      .Clip = Clips.back(),
                      .Masking = CurrentBrush.Masking,
                      .bWritesMask = CurrentBrush.bWritesMask,
                      .bBlends = !bIsOpaque || color.a < 255 || bounds.Size().x * bounds.Size().y < MIN_UNBLENDED_AREA,
                      .Mipmap = MipmapFor(quad, sprite.Sheet.get(), ZoomAt(bounds.Center())),
                      .bSharesMipmap = CurrentBrush.bSharesMipmap};
    const bool bIsUpright = ToPixels.AxisX.y == 0 && ToPixels.AxisY.x == 0;
    const bool bIsUnmasked = !state.bWritesMask && state.Masking == EMaskInteraction::None;
    if (!state.bBlends && bIsUpright && bIsUnmasked && bounds == state.Clip) DropHiddenBy(bounds);

    Batch& batch = BatchFor(state, bounds);
    if (batch.Quads.empty()) batch.Source = sprite.Sheet;
    batch.Bounds = batch.Bounds.Including(bounds.Min).Including(bounds.Max);
    batch.Quads.push_back(quad);
}

DrawList::Batch& DrawList::BatchFor(const State& state, const Rect& bounds) {
    for (size_t passed = 0; passed < std::min(BatchCount, MAX_LOOK_BACK); ++passed) {
        Batch& batch = Pool[BatchCount - 1 - passed];
        if (CanJoin(state, batch.Settings)) {
            batch.Settings.Mipmap = std::min(batch.Settings.Mipmap, state.Mipmap);
            return batch;
        }
        if (Overlaps(batch, bounds)) break;
    }

    if (BatchCount == Pool.size()) Pool.emplace_back();
    Batch& batch = Pool[BatchCount++];
    batch.Settings = state;
    batch.Bounds = bounds;
    batch.Quads.clear();
    return batch;
}

void DrawList::DropHiddenBy(const Rect& cover) {
    for (; BatchCount > 0; --BatchCount) {
        const Batch& batch = Pool[BatchCount - 1];
        if (batch.Settings.bWritesMask || batch.Bounds.Intersection(cover) != batch.Bounds) return;
    }
}

}  // namespace engine
