#include "engine/render/WritableTexture.h"

#include "engine/render/Texture.h"

namespace engine {

WritableTexture::WritableTexture(const Sprite& original) : Copy(original) {
    Copy.Sheet = std::make_shared<Texture>(original ? original.Sheet->Pixels().Crop(original.Region) : Bitmap(1, 1));
    Copy.Region = {0, 0, Copy.Sheet->Width, Copy.Sheet->Height};
    Pixels = &Copy.Sheet->Pixels();
}

Color WritableTexture::Get(int x, int y) const {
    return (Contains(x, y) ? Pixels->At(x, Height() - 1 - y) : Pixel{}).ToColor();
}

void WritableTexture::Set(int x, int y, Color color) {
    const int row = Height() - 1 - y;
    if (Contains(x, y)) Copy.Sheet->Edit(row, 1).At(x, row) = Pixel::From(color);
}

}  // namespace engine
