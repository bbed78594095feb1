#include "engine/render/gl/TextureCache.h"

#include <GLES3/gl3.h>

#include <bit>

#include "engine/render/Texture.h"

namespace engine {
namespace {

// Smaller textures, such as the glyphs', never wait.
constexpr int64_t LARGE_TEXTURE_PIXELS = 1024 * 1024;

void Allocate(int width, int height, const Pixel* pixels, int level = 0) {
    glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
}

// Each pixel is the mean of four.
Bitmap Halved(const Bitmap& large) {
    constexpr uint32_t EVEN_BYTES = 0x00ff00ff;
    constexpr uint32_t ROUNDING = 0x00020002;
    Bitmap small(std::max(large.Width / 2, 1), std::max(large.Height / 2, 1));
    const int right = std::min(large.Width - 1, 1);
    const int below = std::min(large.Height - 1, 1) * large.Width;
    for (int y = 0; y < small.Height; ++y) {
        const Pixel* from = &large.At(0, 2 * y);
        Pixel* to = &small.At(0, y);
        for (int x = 0; x < small.Width; ++x, from += 2) {
            // Two channels are summed at once, a spare byte above each.
            uint32_t even = ROUNDING, odd = ROUNDING;
            for (const int offset : {0, right, below, below + right}) {
                const auto bits = std::bit_cast<uint32_t>(from[offset]);
                even += bits & EVEN_BYTES;
                odd += bits >> 8 & EVEN_BYTES;
            }
            to[x] = std::bit_cast<Pixel>((even >> 2 & EVEN_BYTES) | (odd >> 2 & EVEN_BYTES) << 8);
        }
    }
    return small;
}

// A software driver takes many times as long to make these itself.
void AllocateMipmaps(const Bitmap& above, int level = 1) {
    if (above.Width == 1 && above.Height == 1) return;
    const Bitmap bitmap = Halved(above);
    Allocate(bitmap.Width, bitmap.Height, bitmap.Pixels.data(), level);
    AllocateMipmaps(bitmap, level + 1);
}

}  // namespace

void TextureCache::Bind(const std::shared_ptr<Texture>& texture, bool bNeedsMipmaps) {
    Copy& copy = BindCopy(texture, bNeedsMipmaps);
    if (const PixelRect rows = texture->TakeChanges(); rows.Height > 0) {
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, rows.Y, rows.Width, rows.Height, GL_RGBA, GL_UNSIGNED_BYTE,
                        &texture->Pixels().At(0, rows.Y));
        copy.bHasMipmaps = false;
    }
    if (bNeedsMipmaps && !copy.bHasMipmaps) {
        glGenerateMipmap(GL_TEXTURE_2D);
        copy.bHasMipmaps = true;
    }
}

void TextureCache::BindAsTarget(const std::shared_ptr<Texture>& texture, Vec2 size) {
    Copy& copy = BindCopy(texture, false);
    copy.bHasMipmaps = false;
    if (copy.TargetSize != size) {
        copy.TargetSize = size;
        Allocate(size.x, size.y, nullptr);
        copy.Stencil = GlObject(EGlKind::Renderbuffer);
        glBindRenderbuffer(GL_RENDERBUFFER, copy.Stencil);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_STENCIL_INDEX8, size.x, size.y);
        copy.Framebuffer = GlObject(EGlKind::Framebuffer);
        glBindFramebuffer(GL_FRAMEBUFFER, copy.Framebuffer);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, copy.Name, 0);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, copy.Stencil);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, copy.Framebuffer);
    glBindTexture(GL_TEXTURE_2D, 0);
}

bool TextureCache::Admit(const std::shared_ptr<Texture>& texture) {
    const int64_t pixels = int64_t{texture->Width} * texture->Height;
    if (pixels <= LARGE_TEXTURE_PIXELS || Copies.contains(texture)) return true;
    if (Allowance <= 0) return false;
    Allowance -= pixels;
    return true;
}

void TextureCache::Sweep() {
    std::erase_if(Copies, [](const auto& entry) { return entry.first.expired(); });
}

TextureCache::Copy& TextureCache::BindCopy(const std::shared_ptr<Texture>& texture, bool bNeedsMipmaps) {
    const auto [entry, bIsNew] = Copies.try_emplace(texture);
    glBindTexture(GL_TEXTURE_2D, entry->second.Name);
    if (bIsNew) {
        const Bitmap& bitmap = texture->Pixels();
        const Pixel clear;
        bitmap.Pixels.empty() ? Allocate(1, 1, &clear) : Allocate(bitmap.Width, bitmap.Height, bitmap.Pixels.data());
        entry->second.bHasMipmaps = bNeedsMipmaps && !bitmap.Pixels.empty();
        if (entry->second.bHasMipmaps) AllocateMipmaps(bitmap);
        texture->OnUploaded();
    }
    return entry->second;
}

}  // namespace engine
