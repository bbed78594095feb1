#pragma once

namespace engine {

struct Bitmap;
class Texture;

// Copies it with all its mipmaps into the texture that is bound.
void CopyBitmap(const Bitmap& bitmap);

// A platform's way with the picture file of a texture. It may still be on its way here, and is then not drawn.
bool IsPictureHere(const Texture& texture);
struct PictureCopy {
    int Width;
    bool bHasMipmaps;
};
// As `CopyBitmap` does, but the mipmaps may be left to be made when one is drawn.
PictureCopy CopyPicture(Texture& texture);

}  // namespace engine
