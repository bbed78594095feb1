#pragma once

#include <optional>
#include <span>
#include <string_view>
#include <vector>

#include "engine/core/Math.h"
#include "engine/text/Fonts.h"

namespace engine {

// Where the text sits in its box.
enum class ETextAlign { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };

// All that decides where a text's glyphs go.
struct TextStyle {
    EFont Family = EFont::Body;
    float Size = 32;
    // A text that does not fit its box shrinks, to no less than this fraction of its size. At 1 it overflows.
    float MinScale = 0.5f;
    ETextAlign Align = ETextAlign::Center;
    // From one baseline to the next, and between letters, in fractions of the size.
    float LineHeight = 1.2f;
    float Tracking = 0;
    bool bIsBold = false;
    bool bIsItalic = false;
    bool bWraps = true;
    bool bIsUpperCase = false;
    // Tags are shown as they stand.
    bool bIsLiteral = false;

    bool operator==(const TextStyle&) const = default;
};

// A text broken into lines and placed in a box, whose lower left corner is the origin.
class TextLayout {
public:
    struct Glyph {
        Font* Face = nullptr;
        uint32_t Index = 0;
        char32_t CodePoint = 0;
        // In bytes of the text.
        size_t Offset = 0;
        // In fractions of the size.
        float Advance = 0;
        // The pen on the baseline.
        Vec2 Position;
        std::optional<Color> Tint;
        bool bIsSlanted = false;

        bool IsBlank() const { return CodePoint <= U' '; }
    };

    // A box with a side of zero sets no limit that way: the text is aligned about that line.
    TextLayout(std::string_view text, const TextStyle& style, Vec2 box);

    std::span<const Glyph> Glyphs() const { return Placed; }
    // After shrinking.
    float FontSize() const { return Size; }
    int LineCount() const { return static_cast<int>(Lines.size()); }
    // The rectangle that the lines take up.
    Rect Bounds() const { return Extent; }
    // False when even the smallest size overflows the box.
    bool Fits() const { return bFits; }

    // The upright line, of no width, before the character at that byte or else at the end of the text.
    Rect CaretAt(size_t offset) const;
    // The byte whose caret is nearest to the point.
    size_t OffsetAt(Vec2 point) const;

private:
    struct Line {
        size_t Begin = 0;
        size_t End = 0;
        // In fractions of the size, without the blanks at the end.
        float Width = 0;
    };

    void Shape(std::string_view text, const TextStyle& style);
    // False when a word had to be split.
    bool BreakLines(float maxWidth);
    void BalanceLines(bool bEvenly);
    bool HasStrayEnd() const;
    float WidestLine() const;
    bool TryFit(const TextStyle& style, Vec2 box, bool bBreaksWords);
    void Place(const TextStyle& style, Vec2 box);

    // The last one is a blank that stands for the end of the text.
    std::vector<Glyph> Placed;
    std::vector<Line> Lines;
    Rect Extent;
    float Size = 0;
    float CapHeight = 0;
    bool bFits = true;
};

}  // namespace engine
