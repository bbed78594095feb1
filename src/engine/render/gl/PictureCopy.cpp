#include "engine/render/gl/PictureCopy.h"

#include <GLES3/gl3.h>

#include <bit>

#include "engine/render/Bitmap.h"

namespace engine {
namespace {

// Mipmaps are made now, needed or not. Later only the driver could, and a software one takes frames over it.
void CopyLevels(const Bitmap& bitmap, int level, bool bMakesMipmaps) {
    glTexSubImage2D(GL_TEXTURE_2D, level, 0, 0, bitmap.Width, bitmap.Height, GL_RGBA, GL_UNSIGNED_BYTE,
                    bitmap.Pixels.data());
    if (bMakesMipmaps && bitmap.Pixels.size() > 1) CopyLevels(bitmap.Halved(), level + 1, true);
}

}  // namespace

// Room for all levels is taken at once. A driver that has to guess at them takes more, and copies them again.
void CopyBitmap(const Bitmap& bitmap, bool bMakesMipmaps) {
    const auto levels = std::bit_width(static_cast<unsigned>(std::max(bitmap.Width, bitmap.Height)));
    glTexStorage2D(GL_TEXTURE_2D, levels, GL_RGBA8, bitmap.Width, bitmap.Height);
    CopyLevels(bitmap, 0, bMakesMipmaps);
}

}  // namespace engine
