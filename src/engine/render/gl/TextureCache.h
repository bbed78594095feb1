#pragma once

#include <map>
#include <memory>

#include "engine/core/Math.h"
#include "engine/render/DrawList.h"
#include "engine/render/gl/GlObject.h"

namespace engine {

class Texture;

// The graphics card's copies of textures. Each is made when it is first drawn, and goes when its texture has gone
// or the screen has outgrown it.
class TextureCache {
public:
    // Makes that mipmap of it what is drawn from, with its latest pixels.
    void Bind(const std::shared_ptr<Texture>& texture, int mipmap);
    // Makes it what is drawn into, with that many pixels.
    void BindAsTarget(const std::shared_ptr<Texture>& texture, Vec2 size);
    // Whether it shows the list already, and need not be drawn again. Somebody's portrait only changes as they blink,
    // and to draw from what was drawn in the same frame makes the driver wait.
    bool Shows(const std::shared_ptr<Texture>& target, const DrawList& list) const;
    // Word that the whole list has been drawn into it.
    void Note(const std::shared_ptr<Texture>& target, const DrawList& list);
    // False for a texture that is new and must wait for a later frame, because this one has copied its share. That
    // spreads a place's pictures over the first few frames of its black screen, instead of stalling one.
    bool Admit(const std::shared_ptr<Texture>& texture);
    // Begins a frame that may copy so many new pixels, and at least one texture.
    void Allow(int64_t pixels);
    // Copies a huge picture, such as the map, as soon as it has loaded, so that the stall falls on the loading screen.
    void CopyAhead();
    void Sweep();

private:
    struct Copy {
        GlObject Name{EGlKind::Texture};
        int Width = 0;
        bool bHasMipmaps = false;
        int ShownMipmap = 0;
        // Only for what is drawn into.
        GlObject Framebuffer;
        GlObject Stencil;
        Vec2 TargetSize;
        // Without their textures, which it would keep in memory.
        std::vector<DrawList::Batch> Drawn;
    };

    Copy& BindCopy(const std::shared_ptr<Texture>& texture);
    // Of the copy that is bound.
    static void ShowMipmap(Copy& copy, int mipmap);

    std::map<std::weak_ptr<Texture>, Copy, std::owner_less<>> Copies;
    int64_t Allowance = 0;
    int64_t Copied = 0;
};

}  // namespace engine
