#pragma once

#include <functional>
#include <memory>
#include <span>
#include <tuple>
#include <vector>

#include "engine/core/Service.h"
#include "engine/render/DrawList.h"

namespace engine {

class Camera;
class Drawable;

// What one camera, or the overlay, draws.
struct RenderPass {
    // Null for the screen.
    std::shared_ptr<Texture> Target;
    DrawList List{{}};
};

// Turns the scene into draw lists. It changes nothing that the game can see, so a frame may be drawn or not.
class Renderer : public Service<Renderer> {
public:
    // Draws over all cameras, in pixels of the screen. It is how the user interface gets drawn.
    std::function<void(DrawList&)> Overlay;

    // The passes of this frame in their order, pictures first. They are good until the next call.
    std::span<const RenderPass> Compose();

private:
    struct Entry {
        const Drawable* Item;
        const Affine* Place;
        std::tuple<bool, int, float, uint64_t> Rank;
    };

    DrawList& BeginPass(std::shared_ptr<Texture> target, Vec2 size);
    void DrawWorld(const Camera& camera, DrawList& list);

    std::vector<RenderPass> Passes;
    size_t PassCount = 0;
    std::vector<Entry> Seen;
};

}  // namespace engine
