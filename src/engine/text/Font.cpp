/*
 * Measures and draws the glyphs of one font file, whose bytes FreeType and HarfBuzz share.
 * Advances, kerning and cap height are taken in font units and divided by the units per em. Only
 * Rasterize sets a pixel size, and the measures do not feel it because they are loaded unscaled.
 * Each FreeType load overwrites the face's glyph slot, so a result must be read before the next
 * load.
 */
#include "engine/text/Font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H
#include <hb.h>

#include <span>
#include <stdexcept>

namespace engine {
namespace {

// To 26.6 fixed point, rounded to the nearest 64th: 1.5 pixels become 96. The rounding holds for
// values from zero up.
constexpr FT_F26Dot6 ToFixed(float pixels) {
    return static_cast<FT_F26Dot6>(pixels * 64 + 0.5f);
}

Font::Picture ToPicture(const FT_BitmapGlyphRec& glyph) {
    Font::Picture picture{Bitmap(glyph.bitmap.width, glyph.bitmap.rows), glyph.left, glyph.top};
    for (int y = 0; y < picture.Pixels.Height; ++y) {
        for (int x = 0; x < picture.Pixels.Width; ++x) {
            const uint8_t cover = glyph.bitmap.buffer[y * glyph.bitmap.pitch + x];
            // Coverage goes into the colour as well as the alpha, which makes white with
            // premultiplied alpha.
            picture.Pixels.At(x, y) = {cover, cover, cover, cover};
        }
    }
    return picture;
}

hb_font_t* OpenForShaping(hb_blob_t* bytes) {
    hb_face_t* face = hb_face_create(bytes, 0);
    hb_font_t* font = hb_font_create(face);
    // The font holds its own reference to the face, so this one can go.
    hb_face_destroy(face);
    return font;
}

}  // namespace

// FreeType's handles, which draw, and HarfBuzz's, which shape. The library frees the face with itself.
struct Font::Face {
    ~Face() {
        // The bytes go last, since both libraries read from them. This also runs when the
        // constructor throws halfway, with some handles still null.
        hb_buffer_destroy(Buffer);
        hb_font_destroy(Shaper);
        FT_Stroker_Done(Stroker);
        FT_Done_FreeType(Library);
        hb_blob_destroy(Bytes);
    }

    float ToFraction(FT_Pos units) const { return static_cast<float>(units) / Handle->units_per_EM; }

    // In font units. Ligatures are off, since a caret, a colour and a line's end each need a glyph to a character.
    hb_position_t ShapedWidth(std::span<const uint32_t> codePoints) const {
        static constexpr hb_feature_t NO_LIGATURES{HB_TAG('l', 'i', 'g', 'a'), 0, HB_FEATURE_GLOBAL_START,
                                                   HB_FEATURE_GLOBAL_END};
        // Clearing also resets direction and script, so both are set anew for each text.
        hb_buffer_clear_contents(Buffer);
        hb_buffer_add_utf32(Buffer, codePoints.data(), static_cast<int>(codePoints.size()), 0, -1);
        hb_buffer_set_direction(Buffer, HB_DIRECTION_LTR);
        hb_buffer_set_script(Buffer, HB_SCRIPT_LATIN);
        hb_shape(Shaper, Buffer, &NO_LIGATURES, 1);

        unsigned count = 0;
        const hb_glyph_position_t* glyphs = hb_buffer_get_glyph_positions(Buffer, &count);
        hb_position_t width = 0;
        for (const hb_glyph_position_t& glyph : std::span(glyphs, count)) width += glyph.x_advance;
        return width;
    }

    // The file, which both read from.
    hb_blob_t* Bytes = nullptr;
    FT_Library Library = nullptr;
    FT_Face Handle = nullptr;
    FT_Stroker Stroker = nullptr;
    hb_font_t* Shaper = nullptr;
    hb_buffer_t* Buffer = hb_buffer_create();
};

Font::Font(const std::filesystem::path& file) : Source(std::make_unique<Face>()) {
    Source->Bytes = hb_blob_create_from_file(file.c_str());
    unsigned size = 0;
    const auto* bytes = reinterpret_cast<const FT_Byte*>(hb_blob_get_data(Source->Bytes, &size));
    // FreeType returns 0 for success, so the chain stops at the first failure. H is loaded last
    // because its metrics are read from the slot below.
    if (FT_Init_FreeType(&Source->Library) ||
        FT_New_Memory_Face(Source->Library, bytes, static_cast<FT_Long>(size), 0, &Source->Handle) ||
        FT_Stroker_New(Source->Library, &Source->Stroker) || FT_Load_Char(Source->Handle, 'H', FT_LOAD_NO_SCALE)) {
        throw std::runtime_error("cannot read the font " + file.string());
    }
    Capitals = Source->ToFraction(Source->Handle->glyph->metrics.horiBearingY);
    Source->Shaper = OpenForShaping(Source->Bytes);
}

Font::~Font() = default;

Font::Glyph Font::Find(char32_t codePoint) {
    const auto [entry, bIsNew] = Glyphs.try_emplace(codePoint);
    Glyph& glyph = entry->second;
    if (bIsNew) {
        glyph.Index = FT_Get_Char_Index(Source->Handle, codePoint);
        // A glyph that fails to load is cached too, with an advance of 0.
        if (FT_Load_Glyph(Source->Handle, glyph.Index, FT_LOAD_NO_SCALE) == 0) {
            glyph.Advance = Source->ToFraction(Source->Handle->glyph->metrics.horiAdvance);
        }
    }
    return glyph;
}

// Each pair is shaped once, so laying a text out anew every frame stays cheap.
float Font::Kerning(char32_t left, char32_t right) {
    // The left character fills the upper 32 bits, so AV and VA have separate entries.
    const auto [entry, bIsNew] = Kernings.try_emplace(uint64_t{left} << 32 | right);
    if (bIsNew) {
        const uint32_t pair[] = {left, right};
        // If two characters are 600 units wide each and 1120 as a pair, at 1000 units per em the
        // kerning is -0.08.
        const hb_position_t apart = Source->ShapedWidth({pair, 1}) + Source->ShapedWidth({pair + 1, 1});
        entry->second = Source->ToFraction(Source->ShapedWidth(pair) - apart);
    }
    return entry->second;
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
        // Takes the outer border only, so the picture is the letter grown and filled, not a ring.
        // The new glyph replaces and frees the old one.
        FT_Glyph_StrokeBorder(&shape, Source->Stroker, false, true);
    }
    // On failure the shape is not a bitmap and must not be read as one; either way it is freed
    // once below.
    const bool bIsDrawn = FT_Glyph_To_Bitmap(&shape, FT_RENDER_MODE_NORMAL, nullptr, true) == 0;
    Picture picture = bIsDrawn ? ToPicture(*reinterpret_cast<FT_BitmapGlyph>(shape)) : Picture{};
    FT_Done_Glyph(shape);
    return picture;
}

}  // namespace engine
