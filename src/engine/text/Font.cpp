#include "engine/text/Font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

#include <stdexcept>

namespace engine {
namespace {

constexpr FT_F26Dot6 ToFixed(float pixels) {
    return static_cast<FT_F26Dot6>(pixels * 64 + 0.5f);
}

Font::Picture ToPicture(const FT_BitmapGlyphRec& glyph) {
    Font::Picture picture{Bitmap(glyph.bitmap.width, glyph.bitmap.rows), glyph.left, glyph.top};
    for (int y = 0; y < picture.Pixels.Height; ++y) {
        for (int x = 0; x < picture.Pixels.Width; ++x) {
            const uint8_t cover = glyph.bitmap.buffer[y * glyph.bitmap.pitch + x];
            picture.Pixels.At(x, y) = {cover, cover, cover, cover};
        }
    }
    return picture;
}

}  // namespace

// FreeType's handles. The library frees the face with itself.
struct Font::Face {
    ~Face() {
        FT_Stroker_Done(Stroker);
        FT_Done_FreeType(Library);
    }

    float ToFraction(FT_Pos units) const { return static_cast<float>(units) / Handle->units_per_EM; }

    FT_Library Library = nullptr;
    FT_Face Handle = nullptr;
    FT_Stroker Stroker = nullptr;
};

Font::Font(const std::filesystem::path& file) : Source(std::make_unique<Face>()) {
    if (FT_Init_FreeType(&Source->Library) || FT_New_Face(Source->Library, file.c_str(), 0, &Source->Handle) ||
        FT_Stroker_New(Source->Library, &Source->Stroker) || FT_Load_Char(Source->Handle, 'H', FT_LOAD_NO_SCALE)) {
        throw std::runtime_error("cannot read the font " + file.string());
    }
    Capitals = Source->ToFraction(Source->Handle->glyph->metrics.horiBearingY);
}

Font::~Font() = default;

Font::Glyph Font::Find(char32_t codePoint) {
    const auto [entry, bIsNew] = Glyphs.try_emplace(codePoint);
    Glyph& glyph = entry->second;
    if (bIsNew) {
        glyph.Index = FT_Get_Char_Index(Source->Handle, codePoint);
        if (FT_Load_Glyph(Source->Handle, glyph.Index, FT_LOAD_NO_SCALE) == 0) {
            glyph.Advance = Source->ToFraction(Source->Handle->glyph->metrics.horiAdvance);
        }
    }
    return glyph;
}

float Font::Kerning(uint32_t left, uint32_t right) const {
    FT_Vector kerning{};
    FT_Get_Kerning(Source->Handle, left, right, FT_KERNING_UNSCALED, &kerning);
    return Source->ToFraction(kerning.x);
}

Font::Picture Font::Rasterize(uint32_t glyph, float size, float outline) {
    FT_Glyph shape = nullptr;
    if (FT_Set_Char_Size(Source->Handle, 0, ToFixed(size), 0, 0) ||
        FT_Load_Glyph(Source->Handle, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) ||
        FT_Get_Glyph(Source->Handle->glyph, &shape)) {
        return {};
    }
    if (outline > 0) {
        FT_Stroker_Set(Source->Stroker, ToFixed(outline), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
        FT_Glyph_StrokeBorder(&shape, Source->Stroker, false, true);
    }
    const bool bIsDrawn = FT_Glyph_To_Bitmap(&shape, FT_RENDER_MODE_NORMAL, nullptr, true) == 0;
    Picture picture = bIsDrawn ? ToPicture(*reinterpret_cast<FT_BitmapGlyph>(shape)) : Picture{};
    FT_Done_Glyph(shape);
    return picture;
}

}  // namespace engine
