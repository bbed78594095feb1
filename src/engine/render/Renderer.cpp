/*
 * Builds one pass per camera and a last one for the overlay, reusing the passes and their lists
 * from call to call. For each camera it gathers the drawables in sight, sorts them by rank and
 * lets each draw itself into the list under its own transform and brush.
 */
#include "engine/render/Renderer.h"

#include <algorithm>

#include "engine/core/Display.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"

namespace engine {

std::span<const RenderPass> Renderer::Compose() {
    auto cameras = Roster<Camera>::All();
    // False sorts before true, so cameras that draw into pictures go first.
    std::ranges::stable_sort(cameras, {},
                             [](Camera* camera) { return std::pair(camera->DrawsToScreen(), camera->Depth); });

    PassCount = 0;
    for (Camera* camera : cameras) DrawWorld(*camera, BeginPass(camera->Picture().Sheet, camera->TargetSize()));
    DrawList& overlay = BeginPass(nullptr, Display::Get().Size);
    if (Overlay) Overlay(overlay);
    Passes.resize(PassCount);
    return Passes;
}

DrawList& Renderer::BeginPass(std::shared_ptr<Texture> target, Vec2 size) {
    // Growing can move the passes, so a list returned earlier must be finished with before the
    // next one begins.
    if (PassCount == Passes.size()) Passes.emplace_back();
    RenderPass& pass = Passes[PassCount++];
    pass.Target = std::move(target);
    pass.List.Reset(size);
    return pass.List;
}

void Renderer::DrawWorld(const Camera& camera, DrawList& list) {
    Seen.clear();
    for (const Drawable* item : Roster<Drawable>::All()) {
        if (item->IsBlank()) continue;
        const Object& object = item->Subject();
        if (!camera.Sees(object)) continue;
        // Masks come before all that they might hide.
        const Affine& place = object.LocalToWorld();
        // The z is negated to put the farthest first, as cameras look along +z.
        Seen.push_back(
            {item, &place, {!item->Brush().bWritesMask, item->SortingOrder(), -place.Origin.z, item->Age()}});
    }
    std::ranges::sort(Seen, {}, &Entry::Rank);

    const Rect drawn = Rect::Around(camera.Viewport().Center(), camera.Viewport().Size() * Vec2{camera.DrawnWidth, 1});
    // Lean is relative to the viewport, the slant to the whole target. With a share of 0.75 and a
    // lean of 0.3 the slope is 0.4, which gives 0.3 again at the viewport's edge.
    const float share = camera.Viewport().Size().x / list.TargetSize().x;
    list.SetSlant({camera.Lean * share, 1 + std::abs(camera.Lean), camera.Lean / share});
    // The clip and background are in pixels, so both must precede the first SetTransform.
    list.PushClip(drawn);
    list.AddRect(drawn, camera.Background);
    const Affine view = camera.WorldToPixels();
    for (const Entry& entry : Seen) {
        list.SetTransform(view * *entry.Place);
        list.SetBrush(entry.Item->Brush());
        entry.Item->Draw(list, view);
    }
    list.PopClip();
}

}  // namespace engine
