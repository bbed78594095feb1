#pragma once

#include <array>
#include <span>

#include "engine/render/Renderer.h"
#include "engine/render/gl/GlObject.h"
#include "engine/render/gl/TextureCache.h"

namespace engine {

// What a frame cost.
struct FrameStats {
    int DrawCalls = 0;
    int Quads = 0;
};

// Draws passes with OpenGL ES 3. Its context must be current for as long as it lives.
class GraphicsDevice {
public:
    GraphicsDevice();

    // What is meant for the screen goes to the window, or into `screen` if there is one. When several large pictures
    // are new at once, some appear only a frame or two later.
    FrameStats Draw(std::span<const RenderPass> passes, const std::shared_ptr<Texture>& screen = nullptr);
    // The same, but with every picture in it, however many are new.
    void DrawWhole(std::span<const RenderPass> passes, const std::shared_ptr<Texture>& screen);
    // What was last drawn into that texture.
    Bitmap Read(const std::shared_ptr<Texture>& target, Vec2 size);
    // Waits until all has been drawn.
    void Finish();

private:
    // One for each way of colouring a pixel, so that none pays for another's work.
    enum EShader { Plain, Textured, Mask, SHADER_COUNT };

    void Rehearse(const std::shared_ptr<Texture>& screen, Vec2 size);
    void BindTarget(const std::shared_ptr<Texture>& target, Vec2 size);
    FrameStats DrawPasses(std::span<const RenderPass> passes, const std::shared_ptr<Texture>& screen);
    // False if one of its pictures has to wait for a later frame.
    bool DrawPass(const DrawList& list, bool bIsTopDown, FrameStats& stats);
    void Upload(const DrawList& list, bool bIsTopDown);
    void Apply(const DrawList::Batch& batch, float targetHeight, bool bIsTopDown);

    std::array<GlObject, SHADER_COUNT> Programs;
    GlObject Layout{EGlKind::VertexArray};
    GlObject VertexBuffer{EGlKind::Buffer};
    GlObject IndexBuffer{EGlKind::Buffer};
    GlObject Sampler{EGlKind::Sampler};
    TextureCache Textures;
    std::vector<DrawList::Quad> Staged;
    size_t IndexedQuads = 0;
    bool bIsRehearsed = false;
};

}  // namespace engine
