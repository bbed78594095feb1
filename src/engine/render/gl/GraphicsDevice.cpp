/*
 * Draws a frame's passes with OpenGL, into textures or the screen. `DrawPass` uploads the quads of
 * a list together and issues one draw call for each batch whose texture is admitted. A pass that
 * lacks a texture is not noted as done, so its target can be drawn again. The buffers, vertex
 * layout and sampler stay bound from the constructor on, and `Upload` and `Apply` rely on that.
 * Passes with their own target must come before the screen's, since a second screen pass does not
 * bind the screen again.
 */
#include "engine/render/gl/GraphicsDevice.h"

#include <GLES3/gl3.h>
#include <fmt/format.h>

#include <algorithm>
#include <bit>
#include <cstddef>
#include <limits>

#include "engine/render/Texture.h"

namespace engine {
namespace {

// One backdrop uses it up.
constexpr int64_t NEW_PIXELS_A_FRAME = 1920 * 1080;
constexpr std::array<uint32_t, 6> QUAD_INDICES{0, 1, 2, 2, 3, 0};

// Positions arrive centered, from -1 to 1 across the target. The slant shifts x, scales y and lets
// w grow along x: at a slope of 0.5, w is 1.5 at the right edge, where things shrink to two
// thirds. `tint` is flat, so a triangle takes it from its last vertex.
constexpr const char* VERTEX_SHADER = R"(#version 300 es
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 texel;
layout(location = 2) in vec4 color;
layout(location = 3) in vec3 slant;
out vec2 uv;
flat out vec4 tint;
void main() {
    gl_Position = vec4(position.x + slant.x, position.y * slant.y, 0.0, 1.0 + slant.z * position.x);
    uv = texel;
    tint = color;
})";

// This text goes through `fmt::format`, so doubled braces stand for single ones. `sheet` keeps its
// default of 0, the unit that the sampler is bound to.
constexpr const char* FRAGMENT_SHADER = R"(#version 300 es
precision highp float;
uniform highp sampler2D sheet;
in vec2 uv;
flat in vec4 tint;
out vec4 result;
void main() {{ {} }})";

// In the order of `EShader`.
constexpr std::array FRAGMENT_BODIES{"result = tint;", "result = texture(sheet, uv) * tint;",
                                     "if (texture(sheet, uv).a < 0.5) discard; result = tint;"};

// A way of drawing: from a texture of that size, if any. Whether a side is a power of two makes it another way.
struct Rehearsal {
    int Width;
    int Height;
    bool bBlends;
};
constexpr Rehearsal REHEARSALS[] = {{0, 0, false}, {0, 0, true}, {3, 3, false}, {3, 3, true},
                                    {4, 3, true},  {3, 4, true}, {4, 4, true}};

void SetEnabled(GLenum capability, bool bIsOn) {
    bIsOn ? glEnable(capability) : glDisable(capability);
}

void SetAttribute(GLuint location, int count, GLenum type, size_t offset) {
    glEnableVertexAttribArray(location);
    // Integer types are normalized, so a color byte of 255 reaches the shader as 1. The offset
    // refers to the vertex buffer that is bound at this moment.
    glVertexAttribPointer(location, count, type, type != GL_FLOAT, sizeof(DrawList::Vertex),
                          reinterpret_cast<const void*>(offset));
}

void SetMasking(const DrawList::State& state) {
    const bool bPaints = !state.bWritesMask;
    glColorMask(bPaints, bPaints, bPaints, bPaints);
    // A mask needs the test on too, because drawing writes the stencil only while it is enabled.
    SetEnabled(GL_STENCIL_TEST, state.bWritesMask || state.Masking != EMaskInteraction::None);
    const GLenum test = state.Masking == EMaskInteraction::VisibleInsideMask ? GL_EQUAL : GL_NOTEQUAL;
    // A mask writes 1 wherever it is drawn, and the others compare that 1 with what earlier
    // batches of the pass have left.
    glStencilFunc(bPaints ? test : GL_ALWAYS, 1, 1);
    glStencilOp(GL_KEEP, GL_KEEP, bPaints ? GL_KEEP : GL_REPLACE);
}

void Clear(GLbitfield buffers) {
    // The scissor and the color mask both limit a clear, and the last batch may have left either
    // of them narrow.
    glDisable(GL_SCISSOR_TEST);
    glColorMask(true, true, true, true);
    glClear(buffers);
    glEnable(GL_SCISSOR_TEST);
}

bool UsesMasks(const DrawList::Batch& batch) {
    return batch.Settings.bWritesMask || batch.Settings.Masking != EMaskInteraction::None;
}

}  // namespace

GraphicsDevice::GraphicsDevice() {
    for (size_t i = 0; i < Programs.size(); ++i) {
        Programs[i] = LinkProgram(VERTEX_SHADER, fmt::format(FRAGMENT_SHADER, FRAGMENT_BODIES[i]).c_str());
    }
    // The layout is bound first, since it records the index buffer and the attributes that are set
    // after it.
    glBindVertexArray(Layout);
    glBindBuffer(GL_ARRAY_BUFFER, VertexBuffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, IndexBuffer);
    SetAttribute(0, 2, GL_FLOAT, offsetof(DrawList::Vertex, Position));
    SetAttribute(1, 2, GL_FLOAT, offsetof(DrawList::Vertex, Uv));
    SetAttribute(2, 4, GL_UNSIGNED_BYTE, offsetof(DrawList::Vertex, Tint));
    glSamplerParameteri(Sampler, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glSamplerParameteri(Sampler, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glSamplerParameteri(Sampler, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glBindSampler(0, Sampler);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDisable(GL_DITHER);
}

FrameStats GraphicsDevice::Draw(std::span<const RenderPass> passes, const std::shared_ptr<Texture>& screen) {
    // The size comes from the last pass, so the first call needs at least one.
    if (!std::exchange(bIsRehearsed, true)) Rehearse(screen, passes.back().List.TargetSize());
    Textures.Allow(NEW_PIXELS_A_FRAME);
    const FrameStats stats = DrawPasses(passes, screen);
    // After the passes, so that the textures which this frame shows are admitted first.
    Textures.CopyAhead();
    return stats;
}

void GraphicsDevice::DrawWhole(std::span<const RenderPass> passes, const std::shared_ptr<Texture>& screen) {
    Textures.Allow(std::numeric_limits<int64_t>::max());
    DrawPasses(passes, screen);
}

// A driver compiles a shader anew for each way in which it is used, which can take several frames' time. So one pixel
// is drawn in each of the common ways before the first frame, which then clears it.
void GraphicsDevice::Rehearse(const std::shared_ptr<Texture>& screen, Vec2 size) {
    DrawList list(size);
    list.AddRect({{0, 0}, {1, 1}}, {});
    if (list.Batches().empty()) return;
    BindTarget(screen, size);
    Upload(list, false);

    DrawList::Batch batch = list.Batches().front();
    for (const auto& [width, height, bBlends] : REHEARSALS) {
        batch.Source = width > 0 ? std::make_shared<Texture>(Bitmap(width, height)) : nullptr;
        batch.Settings.bBlends = bBlends;
        Apply(batch, size.y, false);
        glDrawElements(GL_TRIANGLES, QUAD_INDICES.size(), GL_UNSIGNED_INT, nullptr);
    }
}

void GraphicsDevice::BindTarget(const std::shared_ptr<Texture>& target, Vec2 size) {
    target ? Textures.BindAsTarget(target, size) : glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glViewport(0, 0, size.x, size.y);
}

FrameStats GraphicsDevice::DrawPasses(std::span<const RenderPass> passes, const std::shared_ptr<Texture>& screen) {
    // First, so that a new place takes over the memory of the one before it.
    Textures.Sweep();
    FrameStats stats;
    bool bIsScreenBegun = false;
    for (const RenderPass& pass : passes) {
        if (pass.Target && Textures.Shows(pass.Target, pass.List)) continue;
        const auto& target = pass.Target ? pass.Target : screen;
        const Vec2 size = pass.List.TargetSize();
        // The first screen pass clears, and later ones draw over it. A pass's own target starts
        // out transparent, the screen opaque black.
        if (pass.Target || !std::exchange(bIsScreenBegun, true)) {
            BindTarget(target, size);
            glClearColor(0, 0, 0, pass.Target ? 0 : 1);
            Clear(GL_COLOR_BUFFER_BIT);
        }
        // Textures keep their top row first, and a window its bottom row.
        const bool bIsWhole = DrawPass(pass.List, target != nullptr, stats);
        // Noted only when whole, or a picture with a gap in it would count as finished.
        if (pass.Target && bIsWhole) Textures.Note(pass.Target, pass.List);
    }
    return stats;
}

Bitmap GraphicsDevice::Read(const std::shared_ptr<Texture>& target, Vec2 size) {
    Textures.BindAsTarget(target, size);
    Bitmap bitmap(size.x, size.y);
    // The first row read is the top one, as in a `Bitmap`, because textures are drawn top down.
    // Four-byte pixels suit the default row alignment at any width.
    glReadPixels(0, 0, bitmap.Width, bitmap.Height, GL_RGBA, GL_UNSIGNED_BYTE, bitmap.Pixels.data());
    return bitmap;
}

void GraphicsDevice::Finish() {
    glFinish();
}

bool GraphicsDevice::DrawPass(const DrawList& list, bool bIsTopDown, FrameStats& stats) {
    if (list.Batches().empty()) return true;
    // What the masks of an earlier pass wrote must not count in this one.
    if (std::ranges::any_of(list.Batches(), UsesMasks)) Clear(GL_STENCIL_BUFFER_BIT);
    Upload(list, bIsTopDown);

    size_t first = 0;
    bool bIsWhole = true;
    for (const DrawList::Batch& batch : list.Batches()) {
        if (!batch.Source || Textures.Admit(batch.Source)) {
            Apply(batch, list.TargetSize().y, bIsTopDown);
            // The offset is in bytes: with 10 quads before it, a batch starts at 10 * 24 = 240.
            glDrawElements(GL_TRIANGLES, batch.Quads.size() * QUAD_INDICES.size(), GL_UNSIGNED_INT,
                           reinterpret_cast<const void*>(first * sizeof(QUAD_INDICES)));
        } else {
            bIsWhole = false;
        }
        // Also for a batch that was left out, since its quads were uploaded with the rest.
        first += batch.Quads.size();
    }
    stats.DrawCalls += list.Batches().size();
    stats.Quads += first;
    return bIsWhole;
}

void GraphicsDevice::Upload(const DrawList& list, bool bIsTopDown) {
    Staged.clear();
    for (const auto& batch : list.Batches()) Staged.insert(Staged.end(), batch.Quads.begin(), batch.Quads.end());
    const Vec2 center = list.TargetSize() / 2;
    // On a target of 1920 by 1080, (1440, 270) becomes (0.5, -0.5), or (0.5, 0.5) when top down.
    const Vec2 toClipSpace = Vec2{1, bIsTopDown ? -1.f : 1.f} / center;
    for (DrawList::Quad& quad : Staged) {
        for (DrawList::Vertex& vertex : quad) vertex.Position = (vertex.Position - center) * toClipSpace;
    }
    glBufferData(GL_ARRAY_BUFFER, std::span(Staged).size_bytes(), Staged.data(), GL_STREAM_DRAW);
    // The same for all vertices, so it needs no buffer.
    const auto& [shift, zoom, slope] = list.GetSlant();
    glVertexAttrib3f(3, shift, zoom, slope);

    if (Staged.size() <= IndexedQuads) return;
    // Grows in powers of two: 100 quads make indices for 128, and later lists up to that size
    // reuse them. Quad 1 gets 4, 5, 6, 6, 7, 4.
    IndexedQuads = std::bit_ceil(Staged.size());
    std::vector<uint32_t> indices;
    for (uint32_t quad = 0; quad < IndexedQuads; ++quad) {
        for (const uint32_t corner : QUAD_INDICES) indices.push_back(4 * quad + corner);
    }
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, std::span(indices).size_bytes(), indices.data(), GL_STATIC_DRAW);
}

void GraphicsDevice::Apply(const DrawList::Batch& batch, float targetHeight, bool bIsTopDown) {
    const DrawList::State& state = batch.Settings;
    EShader shader = Plain;
    if (batch.Source) {
        shader = state.bWritesMask ? Mask : Textured;
        Textures.Bind(batch.Source, state.Mipmap);
    }
    glUseProgram(Programs[shader]);
    SetEnabled(GL_BLEND, state.bBlends);
    SetMasking(state);

    const auto left = std::lround(state.Clip.Min.x), right = std::lround(state.Clip.Max.x);
    const auto bottom = std::lround(state.Clip.Min.y), top = std::lround(state.Clip.Max.y);
    // Width and height come from the rounded edges, so clips that share an edge meet without a
    // gap. Top down, a clip from 200 to 300 on a height of 1080 starts at 780.
    glScissor(left, bIsTopDown ? targetHeight - top : bottom, right - left, top - bottom);
}

}  // namespace engine
