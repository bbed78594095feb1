#pragma once

#include <map>
#include <memory>

#include "engine/core/Math.h"
#include "engine/render/gl/GlObject.h"

namespace engine {

class Texture;

// The graphics card's copies of textures. Each is made when it is first drawn, and goes when its texture has gone.
class TextureCache {
public:
    // Makes it the texture to draw from, with its latest pixels.
    void Bind(const std::shared_ptr<Texture>& texture, bool bNeedsMipmaps);
    // Makes it what is drawn into, with that many pixels.
    void BindAsTarget(const std::shared_ptr<Texture>& texture, Vec2 size);
    void Sweep();

private:
    struct Copy {
        GlObject Name{EGlKind::Texture};
        bool bHasMipmaps = false;
        // Only for what is drawn into.
        GlObject Framebuffer;
        GlObject Stencil;
        Vec2 TargetSize;
    };

    Copy& BindCopy(const std::shared_ptr<Texture>& texture);

    std::map<std::weak_ptr<Texture>, Copy, std::owner_less<>> Copies;
};

}  // namespace engine
