/*
 * Covers the way from marked-up text to placed glyphs: hiding tags, escaping, changing case,
 * breaking and shrinking lines, and finding carets. The Markup and Unicode tests work on strings
 * alone, while the Layout tests need the engine for its fonts. WidthOf measures a phrase without a
 * box, and the tests build their boxes from such widths, so they don't depend on the font's exact
 * measures. LinesOf turns a finished layout back into strings that can be compared.
 */
#include <gmock/gmock.h>

#include "engine/text/Markup.h"
#include "engine/text/TextLayout.h"
#include "engine/text/WorldText.h"
#include "support/engine/EngineTest.h"

namespace engine {
namespace {

using testing::ElementsAre;

TEST(Markup, HidesTagsAndKeepsEverythingElse) {
    // Only a complete, known tag is hidden. An unknown tag, a bad colour and a lone bracket stay
    // visible, a closing tag without an opening one vanishes, and an invalid byte becomes the
    // replacement character.
    const std::pair<std::string_view, std::string_view> cases[] = {{"<b>a</b><i>b</i><color=#ff0000>c</color>", "abc"},
                                                                   {"a < b > c <u>", "a < b > c <u>"},
                                                                   {"<color=#nothex>a", "<color=#nothex>a"},
                                                                   {"</color></b>a", "a"},
                                                                   {"I <3 you", "I <3 you"},
                                                                   {"bad \xff byte", "bad \uFFFD byte"}};
    for (const auto& [markup, shown] : cases) EXPECT_EQ(StripMarkup(markup), shown);
}

TEST(Markup, NeverShowsPartOfATagWhileATextIsTypedOn) {
    const std::string_view text = "Pay <color=#4FE06AFF><b>$50</b></color> now";
    for (size_t typed = 0; typed <= text.size(); ++typed) {
        // The stripped part must be a beginning of the final text at every length. Cut after "Pay
        // <col", for instance, it may show "Pay " but not the bracket.
        EXPECT_THAT("Pay $50 now", testing::StartsWith(StripMarkup(text.substr(0, typed))));
    }
}

// Colours nest like a stack: b is green, c is red again, and d has no tint of its own once both
// are closed.
TEST(Markup, ClosingAColourReturnsToTheOneBefore) {
    const auto characters = ParseMarkup("<color=#ff0000>a<color=#00ff00>b</color>c</color>d");
    EXPECT_EQ(characters[1].Tint, Color::FromHex(0x00ff00));
    EXPECT_EQ(characters[2].Tint, Color::FromHex(0xff0000));
    EXPECT_EQ(characters[3].Tint, std::nullopt);
}

TEST(Markup, EscapedTextCannotStyleOrHideAnything) {
    // Includes names that are only the start of a tag, which would otherwise join with the closing
    // bracket of some later tag.
    for (const std::string name : {"<b>Boss", "</color>x", "<lt>", "<col", "<"}) {
        EXPECT_EQ(StripMarkup("<i>" + EscapeMarkup(name)), name);
    }
}

// Turkish pairs i with İ and ı with I. Elsewhere all of them become a plain I, even an İ that is a
// capital already.
TEST(Unicode, OnlyTurkishHasADotOnItsCapitalI) {
    EXPECT_EQ(ToUpper("ışık için", ECasing::Turkish), "IŞIK İÇİN");
    EXPECT_EQ(ToUpper("missão", ECasing::Common), "MISSÃO");
    EXPECT_EQ(ToUpper("iıİI", ECasing::Common), "IIII");
}

class Layout : public EngineTest {
protected:
    // An empty box sets no limit, so the text stays on one line at full size.
    static float WidthOf(std::string_view text) { return TextLayout(text, {}, {}).Bounds().Size().x; }

    // A new line starts where the baseline changes, and the empty optional makes the first glyph
    // start one too. Blanks are left out of the strings but still count as glyphs, so "one two"
    // reads "onetwo" and an empty line appears as "".
    static std::vector<std::string> LinesOf(const TextLayout& layout) {
        std::vector<std::string> lines;
        std::optional<float> baseline;
        for (const auto& glyph : layout.Glyphs()) {
            if (std::exchange(baseline, glyph.Position.y) != glyph.Position.y) lines.emplace_back();
            if (!glyph.IsBlank()) AppendUtf8(lines.back(), glyph.CodePoint);
        }
        return lines;
    }
};

TEST_F(Layout, BreaksAtBlanksAndNewLinesAndSplitsAWordOnlyWhenItMust) {
    // A scale of 1 forbids shrinking, so breaking lines is the only way to fit. The height of 0 in
    // the boxes means no limit.
    const TextStyle fixed{.MinScale = 1};
    EXPECT_THAT(LinesOf({"one two three\n\nx", fixed, {WidthOf("one two"), 0}}),
                ElementsAre("onetwo", "three", "", "x"));
    EXPECT_THAT(LinesOf({"mmmmm", fixed, {WidthOf("mm"), 0}}), ElementsAre("mm", "mm", "m"));
    // The box is narrower than any letter, and each line still has to take one, or the layout
    // could not go on.
    EXPECT_THAT(LinesOf({"ab", fixed, {1, 1}}), ElementsAre("a", "b"));
    EXPECT_THAT(LinesOf({"half-full", fixed, {WidthOf("half-f"), 0}}), ElementsAre("half-", "full"));
    // A hyphen is no place to break when only a letter or two stand beside it. The box is 5
    // percent too narrow for the whole, so the entire word moves down.
    for (const std::string word : {"e-mail", "l'e-mail", "prends-le."}) {
        EXPECT_THAT(LinesOf({"an " + word, fixed, {WidthOf("an " + word) * 0.95f, 0}}), ElementsAre("an", word));
    }
}

TEST_F(Layout, KernsBothFamilies) {
    for (const EFont family : {EFont::Title, EFont::Body}) {
        const auto widthOf = [family](std::string_view text) {
            return TextLayout(text, {.Family = family}, {}).Bounds().Size().x;
        };
        EXPECT_LT(widthOf("AV"), 0.98f * (widthOf("A") + widthOf("V")));
    }
}

TEST_F(Layout, EvensOutCentredLinesAndKeepsOthersFromEndingInAStrayWord) {
    const Vec2 box{WidthOf("one two one two"), 0};
    const TextStyle left{.Align = ETextAlign::Left};
    // Four words would fit on the first line and leave x alone. Centred text is split into lines
    // of similar length instead.
    EXPECT_THAT(LinesOf({"one two one two x", {.Align = ETextAlign::Center}, box}), ElementsAre("onetwo", "onetwox"));
    // Left-aligned text gives up just one word to keep x company. The next cases need no such
    // help: a last line of two words is long enough, and an x after a line break is meant to stand
    // alone. Literal text is broken plainly.
    EXPECT_THAT(LinesOf({"one two one two x", left, box}), ElementsAre("onetwoone", "twox"));
    EXPECT_THAT(LinesOf({"one two one two one two", left, box}), ElementsAre("onetwoonetwo", "onetwo"));
    EXPECT_THAT(LinesOf({"one two one two\nx", left, box}), ElementsAre("onetwoonetwo", "x"));
    EXPECT_THAT(LinesOf({"one two one two x", {.Align = ETextAlign::Left, .bIsLiteral = true}, box}),
                ElementsAre("onetwoonetwo", "x"));
}

TEST_F(Layout, ShrinksRatherThanSplitAWordButNoFurtherThanAllowed) {
    const float width = WidthOf("Motorcycles");
    const TextLayout shrunk("Motorcycles", {}, {width * 0.8f, 0});
    EXPECT_TRUE(shrunk.Fits());
    EXPECT_EQ(shrunk.LineCount(), 1);
    // The result must lie between 76 and 80 percent of the full width: small enough for the box,
    // but not much smaller than needed.
    EXPECT_NEAR(shrunk.Bounds().Size().x, width * 0.78f, width * 0.02f);

    const TextLayout overflowing("Motorcycles", {.bWraps = false}, {width * 0.2f, 0});
    EXPECT_FALSE(overflowing.Fits());
    // A fifth of the width is out of reach, so the size stops at its lower limit of 16 and the
    // text overflows.
    EXPECT_FLOAT_EQ(overflowing.FontSize(), 16);
}

TEST_F(Layout, SplitsAVeryLongNameInsteadOfShrinkingIt) {
    const std::string name(30, 'W');
    const Vec2 box{WidthOf("WWWWWWWWWW"), 0};
    // Literal text may be split within a word: 30 letters at 10 to a line make 3 lines. The same
    // name as ordinary text is kept whole and doesn't fit.
    const TextLayout split(name, {.bIsLiteral = true}, box);
    EXPECT_TRUE(split.Fits());
    EXPECT_EQ(split.LineCount(), 3);
    EXPECT_FALSE(TextLayout(name, {}, box).Fits());
}

TEST_F(Layout, AlignsInItsBoxAndFindsCaretsAgain) {
    const TextLayout layout("çay\nbar", {.Align = ETextAlign::TopRight}, {400, 300});
    EXPECT_NEAR((layout.Bounds().Max - Vec2{400, 300}).Length(), 0, 0.01f);
    // Offsets count bytes. The ç takes two, so 1 lies inside it and is left out, and 8 is the end
    // of the text.
    for (const size_t offset : {0, 2, 3, 4, 5, 8}) EXPECT_EQ(layout.OffsetAt(layout.CaretAt(offset).Center()), offset);
}

TEST_F(Layout, AComponentFollowsItsTextAndStyle) {
    auto& text = *SpawnXml("<WorldText/>").Find<WorldText>();
    text.SetText("<b>Ann</b>");
    const float width = text.Layout().Bounds().Size().x;
    text.SetFontSize(text.Style.Size * 2);
    EXPECT_FLOAT_EQ(text.Layout().Bounds().Size().x, 2 * width);

    text.SetLiteral("<b>Ann</b>");
    EXPECT_EQ(text.PlainText(), "<b>Ann</b>");
    // The size is still doubled, so the seven characters of the tags have to bring the width from
    // twice to more than three times the first.
    EXPECT_GT(text.Layout().Bounds().Size().x, 3 * width);
}

}  // namespace
}  // namespace engine
