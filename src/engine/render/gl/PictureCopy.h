#pragma once

namespace engine {

struct Bitmap;
class Texture;

// Copies it into the texture that is bound, with all its mipmaps or with room for them.
void CopyBitmap(const Bitmap& bitmap, bool bMakesMipmaps = true);

// A platform's way with the picture file of a texture. It may still be on its way here, and is then not drawn.
bool IsPictureHere(const Texture& texture);
struct PictureCopy {
    int Width;
    bool bHasMipmaps;
};
// As `CopyBitmap` does, but the mipmaps may be left to be made when one is drawn.
PictureCopy CopyPicture(Texture& texture);

}  // namespace engine
