#include "engine/render/gl/TextureCache.h"

#include <GLES3/gl3.h>

#include "engine/render/Texture.h"

namespace engine {
namespace {

void Allocate(int width, int height, const Pixel* pixels) {
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
}

}  // namespace

void TextureCache::Bind(const std::shared_ptr<Texture>& texture, bool bNeedsMipmaps) {
    Copy& copy = BindCopy(texture);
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
    Copy& copy = BindCopy(texture);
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

void TextureCache::Sweep() {
    std::erase_if(Copies, [](const auto& entry) { return entry.first.expired(); });
}

TextureCache::Copy& TextureCache::BindCopy(const std::shared_ptr<Texture>& texture) {
    const auto [entry, bIsNew] = Copies.try_emplace(texture);
    glBindTexture(GL_TEXTURE_2D, entry->second.Name);
    if (bIsNew) {
        const Bitmap& bitmap = texture->Pixels();
        const Pixel clear;
        bitmap.Pixels.empty() ? Allocate(1, 1, &clear) : Allocate(bitmap.Width, bitmap.Height, bitmap.Pixels.data());
        texture->OnUploaded();
    }
    return entry->second;
}

}  // namespace engine
