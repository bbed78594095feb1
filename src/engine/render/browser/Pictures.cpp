#include <stdexcept>

#include "engine/render/Texture.h"

// In Pictures.js
extern "C" {
bool PictureIsHere(const char* path);
void PictureForget(const char* path);
int PictureWidth(const char* path);
int PictureHeight(const char* path);
void PictureRead(const char* path, int width, int height, void* pixels);
}

namespace engine {

// The page comes with a reduced copy of these.
const int Texture::LARGE_PICTURE_PIXELS = 512 * 512;

Texture::~Texture() {
    if (!File.empty()) PictureForget(File.c_str());
}

void Texture::SetResting(bool bRests) {
    bIsResting = bRests;
    // To ask for it is to fetch it.
    bRests ? PictureForget(File.c_str()) : void(PictureIsHere(File.c_str()));
}

Bitmap Bitmap::Load(const std::filesystem::path& file) {
    Bitmap bitmap(PictureWidth(file.c_str()), PictureHeight(file.c_str()));
    if (bitmap.Pixels.empty()) throw std::runtime_error(file.string() + " has not arrived yet");
    PictureRead(file.c_str(), bitmap.Width, bitmap.Height, bitmap.Pixels.data());
    return bitmap;
}

Bitmap Bitmap::LoadReduced(const std::filesystem::path& file) {
    return Load(file);
}

}  // namespace engine
