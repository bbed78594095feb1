#pragma once

#include <filesystem>
#include <memory>
#include <mutex>

#include "engine/render/Bitmap.h"

namespace engine {

// A picture that can be drawn from: a file, pixels in memory, or what a camera draws. It knows nothing of the graphics
// card, and a file is not opened until its pixels are needed, so a game that draws nothing pays for neither.
class Texture : public std::enable_shared_from_this<Texture> {
public:
    // The one texture of that file. May be called on any thread.
    static std::shared_ptr<Texture> OfFile(const std::filesystem::path& file, int width, int height);
    // Says that there is a window, so that `Prepare` is worth its while.
    static void DecodeOnLoad();
    // The art is drawn for 1080 lines. On a screen of 720 or fewer, large pictures are kept at two thirds of their
    // size: they look the same there, in less than half the memory.
    static void FitTo(Vec2 screenSize);
    // The prepared textures, each once and the oldest first. Null when none is left.
    static std::shared_ptr<Texture> TakePrepared();

    explicit Texture(Bitmap pixels);
    // With no file, it is for a camera to draw into.
    Texture(int width, int height, std::filesystem::path file = {});
    // The platform's, since a browser keeps the pixels of files by itself.
    ~Texture();

    const int Width;
    const int Height;
    // Empty for what is in memory or drawn into.
    const std::filesystem::path File;

    // Decodes the file ahead of its first drawing. It is for the loading threads.
    void Prepare();
    // A file that cannot be read is a logged error, and clear. The bitmap may be a reduced one.
    const Bitmap& Pixels();
    // A copy of them that is never reduced.
    Bitmap FullPixels();
    // In texels, as it is held for a screen of this size.
    Vec2 HeldSize() const;
    // Whether a copy of that width is a reduced one that the screen has outgrown.
    bool IsTooCoarse(int width) const { return width < Width && !MayBeReduced(); }
    // Word that a file will not be seen for a while, or soon again. The platform's: a phone makes room meanwhile.
    void SetResting(bool bRests);
    bool IsResting() const { return bIsResting; }
    // For a texture in memory. The caller may change the given rows.
    Bitmap& Edit(int firstRow, int rowCount);

    // For the graphics device: the rows edited since it last asked, and word that it has its own copy now.
    PixelRect TakeChanges();
    void OnUploaded();

private:
    // The platform's: a phone is shorter of memory.
    static const int LARGE_PICTURE_PIXELS;

    bool MayBeReduced() const;
    void Decode();

    std::mutex Decoding;
    Bitmap Memory;
    bool bWasDecoded = false;
    bool bIsResting = false;
    PixelRect Changes;
};

}  // namespace engine
