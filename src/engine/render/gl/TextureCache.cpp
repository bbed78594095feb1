/*
 * Keeps a GL copy of each texture it is asked to bind, keyed by weak pointers so that the cache
 * keeps no texture alive. Bind and BindAsTarget both go through BindCopy, which makes and fills a
 * missing copy and leaves it bound, and the GL calls that follow act on that binding. Allow resets
 * the count of pixels copied in a frame, Admit adds to it, and CopyAhead works only while it is
 * zero. What Note records lets Shows spare a redraw, until BindAsTarget or Sweep clears it.
 */
#include "engine/render/gl/TextureCache.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <utility>

#include "engine/render/Texture.h"
#include "engine/render/gl/PictureCopy.h"

namespace engine {
namespace {

// Smaller textures, such as the glyphs', never wait.
constexpr int64_t LARGE_TEXTURE_PIXELS = 1024 * 1024;
// Copying two full-screen pictures' worth at once is a stall that can be seen.
constexpr int64_t HUGE_TEXTURE_PIXELS = 2 * 1920 * 1080;

// For what is drawn into, whose size may change.
void AllocateTarget(int width, int height, const Pixel* pixels) {
    // Unlike the fixed storage of glTexStorage2D, this can be called again on the same texture
    // with another size. Null pixels reserve room and leave its contents undefined.
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
}

PictureCopy CopyPixels(Texture& texture) {
    if (!texture.File.empty()) return CopyPicture(texture);
    const Bitmap& bitmap = texture.Pixels();
    const Pixel clear;
    // It is yet to be drawn into.
    const bool bIsTarget = bitmap.Pixels.empty();
    // What is edited, such as a page of glyphs, would soon need other ones, and is hardly ever drawn smaller.
    const bool bMakesMipmaps = !bIsTarget && texture.TakeChanges().Height == 0;
    // A target's real size comes with BindAsTarget. Until then a single pixel makes the texture
    // complete, so it can already be drawn from.
    bIsTarget ? AllocateTarget(1, 1, &clear) : CopyBitmap(bitmap, bMakesMipmaps);
    return {texture.Width, bMakesMipmaps};
}

// Quads match only if their bytes do. A needless mismatch merely costs another drawing.
bool LooksLike(const DrawList::Batch& batch, const DrawList::Batch& other) {
    const auto bytes = std::as_bytes(std::span(batch.Quads)), otherBytes = std::as_bytes(std::span(other.Quads));
    return batch.Settings == other.Settings && std::ranges::equal(bytes, otherBytes);
}

int64_t PixelCount(const Texture& texture) {
    return int64_t{texture.Width} * texture.Height;
}

}  // namespace

void TextureCache::Bind(const std::shared_ptr<Texture>& texture, int mipmap) {
    Copy& copy = BindCopy(texture);
    // Only the changed rows are sent: Y = 40 and Height = 8 replace rows 40 to 47. They are read
    // as one unbroken run from column 0, so the width must be that of the whole bitmap. Smaller
    // levels still hold the old pixels, hence the cleared flag.
    if (const PixelRect rows = texture->TakeChanges(); rows.Height > 0) {
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, rows.Y, rows.Width, rows.Height, GL_RGBA, GL_UNSIGNED_BYTE,
                        &texture->Pixels().At(0, rows.Y));
        copy.bHasMipmaps = false;
    }
    if (mipmap > 0 && !copy.bHasMipmaps) {
        // GL builds mipmaps from the base level. Were level 2 still the base, levels 1 and 2 would
        // keep their old pixels.
        ShowMipmap(copy, 0);
        glGenerateMipmap(GL_TEXTURE_2D);
        copy.bHasMipmaps = true;
    }
    ShowMipmap(copy, mipmap);
}

void TextureCache::BindAsTarget(const std::shared_ptr<Texture>& texture, Vec2 size) {
    Copy& copy = BindCopy(texture);
    // The framebuffer draws into level 0. Mipmaps and the noted list describe the old contents, so
    // both are dropped before the new drawing begins.
    ShowMipmap(copy, 0);
    copy.bHasMipmaps = false;
    copy.Drawn.clear();
    if (copy.TargetSize != size) {
        copy.TargetSize = size;
        AllocateTarget(size.x, size.y, nullptr);
        copy.Stencil = GlObject(EGlKind::Renderbuffer);
        glBindRenderbuffer(GL_RENDERBUFFER, copy.Stencil);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_STENCIL_INDEX8, size.x, size.y);
        copy.Framebuffer = GlObject(EGlKind::Framebuffer);
        glBindFramebuffer(GL_FRAMEBUFFER, copy.Framebuffer);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, copy.Name, 0);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, copy.Stencil);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, copy.Framebuffer);
    // Sampling a texture while drawing into it is undefined in GL, so it doesn't stay bound.
    glBindTexture(GL_TEXTURE_2D, 0);
}

bool TextureCache::Shows(const std::shared_ptr<Texture>& target, const DrawList& list) const {
    const auto copy = Copies.find(target);
    // An empty list means that nothing is known of the contents, so it never counts as a match.
    return copy != Copies.end() && !copy->second.Drawn.empty() &&
           std::ranges::equal(copy->second.Drawn, list.Batches(), LooksLike);
}

void TextureCache::Note(const std::shared_ptr<Texture>& target, const DrawList& list) {
    // Any other picture may change without the list doing so.
    const auto isFromFile = [](const auto& batch) { return !batch.Source || !batch.Source->File.empty(); };
    if (!std::ranges::all_of(list.Batches(), isFromFile)) return;
    // The target must have been through BindAsTarget before, or `at` throws.
    std::vector<DrawList::Batch>& drawn = Copies.at(target).Drawn;
    drawn.assign(list.Batches().begin(), list.Batches().end());
    for (DrawList::Batch& batch : drawn) batch.Source.reset();
}

void TextureCache::ShowMipmap(Copy& copy, int mipmap) {
    // ShownMipmap starts at 0, as GL's own base level does, so the two agree from the start.
    if (std::exchange(copy.ShownMipmap, mipmap) != mipmap)
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_BASE_LEVEL, mipmap);
}

bool TextureCache::Admit(const std::shared_ptr<Texture>& texture) {
    if (Copies.contains(texture)) return true;
    if (!texture->File.empty() && !IsPictureHere(*texture)) return false;
    const int64_t pixels = PixelCount(*texture);
    // With an allowance of 3,000,000 and 2,000,000 copied, a 1920 by 1080 picture (2,073,600
    // pixels) waits. With nothing copied yet it would pass, so even a picture above the allowance
    // gets its turn. Pixels count on admission, before any copying.
    if (pixels > LARGE_TEXTURE_PIXELS && Copied > 0 && Copied + pixels > Allowance) return false;
    Copied += pixels;
    return true;
}

void TextureCache::Allow(int64_t pixels) {
    Allowance = pixels;
    Copied = 0;
}

void TextureCache::CopyAhead() {
    // Admitting a new picture ends the loop, as Copied is then above zero. Smaller ones are taken
    // off and passed over, to be copied when first bound.
    while (const auto texture = Copied == 0 ? Texture::TakePrepared() : nullptr) {
        if (PixelCount(*texture) >= HUGE_TEXTURE_PIXELS && Admit(texture)) BindCopy(texture);
    }
}

void TextureCache::Sweep() {
    const auto erased = std::erase_if(Copies, [](const auto& entry) {
        const auto texture = entry.first.lock();
        return !texture || texture->IsResting() || texture->IsTooCoarse(entry.second.Width);
    });
    // Another texture may have taken the address of one that has gone.
    if (erased > 0) std::ranges::for_each(Copies, [](auto& entry) { entry.second.Drawn.clear(); });
}

TextureCache::Copy& TextureCache::BindCopy(const std::shared_ptr<Texture>& texture) {
    // The map orders by owner, not by address, so a new texture at a reused address gets its own
    // entry. CopyPixels fills whatever is bound, so binding comes first.
    const auto [entry, bIsNew] = Copies.try_emplace(texture);
    glBindTexture(GL_TEXTURE_2D, entry->second.Name);
    if (bIsNew) {
        const auto [width, bHasMipmaps] = CopyPixels(*texture);
        entry->second.Width = width;
        entry->second.bHasMipmaps = bHasMipmaps;
        texture->OnUploaded();
    }
    return entry->second;
}

}  // namespace engine
