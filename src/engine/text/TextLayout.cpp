#include "engine/text/TextLayout.h"

#include <algorithm>
#include <limits>
#include <ranges>

#include "engine/text/Markup.h"
#include "engine/text/Unicode.h"

namespace engine {
namespace {

constexpr float UNLIMITED = std::numeric_limits<float>::infinity();
constexpr float SHRINK_STEP = 0.95f;
// So that a box made as wide as the text was measured does hold it.
constexpr float TOLERANCE = 1.0001f;
// A last line shorter than this part of the widest looks like a left-over.
constexpr float STRAY_SHARE = 0.3f;
constexpr int LETTERS_BESIDE_HYPHEN = 4;

// 0, 0.5 or 1 from the left and from the bottom.
Vec2 AnchorOf(ETextAlign align) {
    const int index = static_cast<int>(align);
    return {index % 3 / 2.f, 1 - index / 3 / 2.f};
}

bool StartsWithLongWord(auto&& glyphs) {
    const auto isLetter = [](const TextLayout::Glyph& glyph) { return IsLetter(glyph.CodePoint); };
    return std::ranges::distance(glyphs | std::views::take(LETTERS_BESIDE_HYPHEN) | std::views::take_while(isLetter)) ==
           LETTERS_BESIDE_HYPHEN;
}

// A hyphen beside a short word holds the two together, as in "e-mail", "-5" and the French "prends-le".
bool MayBreakAfter(std::span<const TextLayout::Glyph> glyphs, size_t index) {
    const char32_t codePoint = glyphs[index].CodePoint;
    if (codePoint != U'-') return codePoint == U' ' || codePoint == U'\t';
    return StartsWithLongWord(glyphs.first(index) | std::views::reverse) &&
           StartsWithLongWord(glyphs.subspan(index + 1));
}

}  // namespace

TextLayout::TextLayout(std::string_view text, const TextStyle& style, Vec2 box) : Size(style.Size) {
    Shape(text, style);
    const float minSize = style.Size * std::max(style.MinScale, 1 - SHRINK_STEP);
    const auto shrinkToFit = [&](bool bBreaksWords) {
        for (Size = style.Size; !TryFit(style, box, bBreaksWords); Size = std::max(Size * SHRINK_STEP, minSize)) {
            if (Size <= minSize) return false;
        }
        return true;
    };
    // What a player has typed may be a single long word.
    bFits = shrinkToFit(false) || (style.bIsLiteral && style.bWraps && shrinkToFit(true));
    const bool bIsCentred = AnchorOf(style.Align).x == AnchorOf(ETextAlign::Center).x;
    // The words that a player types would jump from line to line.
    if (style.bWraps && (bIsCentred || !style.bIsLiteral)) BalanceLines(bIsCentred);
    Place(style, box);
}

void TextLayout::Shape(std::string_view text, const TextStyle& style) {
    Fonts& fonts = Fonts::Get();
    CapHeight = fonts.Face(style.Family, style.bIsBold, style.bIsItalic).CapHeight();
    for (const StyledCharacter& character : style.bIsLiteral ? ParseLiteral(text) : ParseMarkup(text)) {
        const char32_t codePoint =
            style.bIsUpperCase ? ToUpper(character.CodePoint, fonts.Casing) : character.CodePoint;
        const bool bIsItalic = style.bIsItalic || character.bIsItalic;
        const char32_t shown = std::max(codePoint, U' ');
        Font* face = &fonts.Face(style.Family, style.bIsBold || character.bIsBold, bIsItalic);
        // The body face has many more characters.
        if (style.Family == EFont::Title && face->Find(shown).Index == 0) face = &fonts.Face(EFont::Body, true, false);

        const auto [index, advance] = face->Find(shown);
        if (!Placed.empty() && Placed.back().Face == face)
            Placed.back().Advance += face->Kerning(std::max(Placed.back().CodePoint, U' '), shown);
        Placed.push_back({.Face = face,
                          .Index = index,
                          .CodePoint = codePoint,
                          .Offset = character.Offset,
                          .Advance = advance + style.Tracking,
                          .Tint = character.Tint,
                          .bIsSlanted = bIsItalic && style.Family == EFont::Title});
    }
    Placed.push_back({.Offset = text.size()});
}

bool TextLayout::BreakLines(float maxWidth) {
    Lines.clear();
    bool bKeptWords = true;
    for (size_t begin = 0; begin < Placed.size(); begin = Lines.back().End) {
        Line line{begin, begin};
        std::optional<Line> atLastBreak;
        for (float pen = 0; line.End < Placed.size();) {
            const Glyph& glyph = Placed[line.End];
            pen += glyph.Advance;
            if (!glyph.IsBlank() && pen > maxWidth && line.End > begin) {
                bKeptWords &= atLastBreak.has_value();
                line = atLastBreak.value_or(line);
                break;
            }
            ++line.End;
            if (!glyph.IsBlank()) line.Width = pen;
            if (glyph.CodePoint == U'\n') break;
            if (MayBreakAfter(Placed, line.End - 1)) atLastBreak = line;
        }
        Lines.push_back(line);
    }
    return bKeptWords;
}

// Narrows the lines for as long as there need be no more of them, or only until the last is not left with a stray word.
void TextLayout::BalanceLines(bool bEvenly) {
    if (Lines.size() < 2) return;
    std::vector<Line> best = Lines;
    while (bEvenly || HasStrayEnd()) {
        const float width = WidestLine();
        if (!BreakLines(width / TOLERANCE) || Lines.size() > best.size() || WidestLine() >= width) break;
        best = Lines;
    }
    Lines = std::move(best);
}

bool TextLayout::HasStrayEnd() const {
    const Line& last = Lines.back();
    return Placed[last.Begin - 1].CodePoint != U'\n' && last.Width < WidestLine() * STRAY_SHARE;
}

float TextLayout::WidestLine() const {
    return std::ranges::max(Lines, {}, &Line::Width).Width;
}

bool TextLayout::TryFit(const TextStyle& style, Vec2 box, bool bBreaksWords) {
    const Vec2 room = Vec2{box.x > 0 ? box.x : UNLIMITED, box.y > 0 ? box.y : UNLIMITED} * (TOLERANCE / Size);
    const bool bKeptWords = BreakLines(style.bWraps ? room.x : UNLIMITED);
    // The space above the first line and below the last may stick out.
    const float height = 1 + (LineCount() - 1) * style.LineHeight;
    return (bKeptWords || bBreaksWords) && height <= room.y && WidestLine() <= room.x;
}

void TextLayout::Place(const TextStyle& style, Vec2 box) {
    const Vec2 anchor = AnchorOf(style.Align);
    const Vec2 size = Vec2{WidestLine(), LineCount() * style.LineHeight} * Size;
    Extent.Min = (box - size) * anchor;
    Extent.Max = Extent.Min + size;

    // Capitals sit in the middle of their line, whatever room the font itself leaves above and below them.
    float baseline = Extent.Max.y - (style.LineHeight + CapHeight) / 2 * Size;
    for (const Line& line : Lines) {
        float pen = (box.x - line.Width * Size) * anchor.x;
        for (size_t i = line.Begin; i < line.End; ++i) {
            Placed[i].Position = {pen, baseline};
            pen += Placed[i].Advance * Size;
        }
        baseline -= style.LineHeight * Size;
    }
}

Rect TextLayout::CaretAt(size_t offset) const {
    const auto glyph = std::ranges::lower_bound(Placed.begin(), Placed.end() - 1, offset, {}, &Glyph::Offset);
    return Rect::Around(glyph->Position + Vec2{0, CapHeight * Size / 2}, {0, Size});
}

size_t TextLayout::OffsetAt(Vec2 point) const {
    const auto distance = [&](const Glyph& glyph) {
        const Vec2 away = glyph.Position + Vec2{0, CapHeight * Size / 2} - point;
        return std::pair(std::abs(away.y), std::abs(away.x));
    };
    return std::ranges::min(Placed, {}, distance).Offset;
}

}  // namespace engine
