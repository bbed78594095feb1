/*
 * Reports every picture as here, and copies it from the texture's own pixels with all mipmaps.
 */
#include "engine/render/gl/PictureCopy.h"

#include "engine/render/Texture.h"

namespace engine {

bool IsPictureHere(const Texture&) {
    return true;
}

PictureCopy CopyPicture(Texture& texture) {
    const Bitmap& bitmap = texture.Pixels();
    CopyBitmap(bitmap);
    return {bitmap.Width, true};
}

}  // namespace engine
