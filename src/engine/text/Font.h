#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>
#include <unordered_map>

#include "engine/render/Bitmap.h"

namespace engine {

// One typeface. Its measures are fractions of the font size and unhinted, so a text breaks alike on every screen.
class Font {
public:
    struct Glyph {
        // 0 when the font does not have the character.
        uint32_t Index = 0;
        float Advance = 0;
    };

    // A white glyph, and where its top left corner is from the pen, in pixels.
    struct Picture {
        Bitmap Pixels;
        int Left = 0;
        int Top = 0;
    };

    // Throws when the file is not a font.
    explicit Font(const std::filesystem::path& file);
    ~Font();

    Glyph Find(char32_t codePoint);
    // What the first character's advance gains when the second follows it.
    float Kerning(char32_t left, char32_t right);
    float CapHeight() const { return Capitals; }
    // The glyph at a size in pixels, grown on all sides by `outline` pixels.
    Picture Rasterize(uint32_t glyph, float size, float outline);

private:
    struct Face;

    std::unique_ptr<Face> Source;
    std::unordered_map<char32_t, Glyph> Glyphs;
    std::unordered_map<uint64_t, float> Kernings;
    float Capitals = 0;
};

}  // namespace engine
