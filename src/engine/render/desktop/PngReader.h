#pragma once

#include <filesystem>
#include <memory>

#include "engine/render/Bitmap.h"

namespace engine {

// A PNG file as the cook writes them, read a row at a time from the top. It throws when the file cannot be used.
class PngReader {
public:
    explicit PngReader(const std::filesystem::path& file);
    ~PngReader();

    int Width() const;
    int Height() const;
    void ReadRow(Pixel* row);

private:
    struct Handles;

    std::unique_ptr<Handles> Png;
};

}  // namespace engine
