/*
 * Measures and draws a component's text. Layout rebuilds its cached result when the style or the
 * box differs, and Show drops it when the text does. DrawText moves the origin to the box's corner
 * and paints up to three coats from back to front: shadow, outline, letters. DrawCoat fetches each
 * glyph from the shared atlas at about its size on the screen and scales it back to box units.
 */
#include "engine/text/TextComponent.h"

#include <cmath>

#include "engine/render/DrawList.h"
#include "engine/templates/Fields.h"
#include "engine/text/Markup.h"

namespace engine {
namespace {

constexpr float SLANT = 0.2f;

}  // namespace

std::string TextComponent::PlainText() const {
    return CurrentStyle().bIsLiteral ? Text : StripMarkup(Text);
}

float TextComponent::PreferredWidth(float room) const {
    TextStyle style = CurrentStyle();
    // Keeps the text from shrinking to fit. The height of 0 below sets no limit.
    style.MinScale = 1;
    return TextLayout(Text, style, {room, 0}).Bounds().Size().x;
}

float TextComponent::PreferredHeight(float width) const {
    TextStyle style = CurrentStyle();
    style.MinScale = 1;
    return TextLayout(Text, style, {width, 0}).Bounds().Size().y;
}

const TextLayout& TextComponent::Layout() const {
    const TextStyle style = CurrentStyle();
    const Vec2 box = TextBox().Size();
    if (!Cached || Cached->Style != style || Cached->Box != box) Cached = {TextLayout(Text, style, box), style, box};
    return Cached->Layout;
}

void TextComponent::DrawText(DrawList& list, float opacity) const {
    // Tint's alpha is folded in here, so it also fades shadows, outlines and characters with a
    // colour of their own.
    opacity *= Tint.a;
    if (Text.empty() || opacity <= 0) return;

    const Affine toPixels = list.Transform();
    const float size = Layout().FontSize();
    list.SetTransform(toPixels * Affine{.Origin = TextBox().Min});
    if (list.IsVisible(Rect::Around(Layout().Bounds().Center(), Layout().Bounds().Size() + Vec2{size, size}))) {
        // The shadow drops by a fraction of the font size, 0.05 of 40 being 2, and is grown by the
        // outline's width to match the outlined letters.
        if (Shadow > 0) DrawCoat(list, {{0, -Shadow * size}, Outline, ShadowColor}, opacity);
        // The outline lies under the letters too, so it fades sooner, or they would turn dark as they go.
        if (Outline > 0) DrawCoat(list, {{}, Outline, OutlineColor}, opacity * opacity);
        DrawCoat(list, {}, opacity);
    }
    list.SetTransform(toPixels);
}

void TextComponent::DrawCoat(DrawList& list, const Coat& coat, float opacity) const {
    const TextLayout& layout = Layout();
    const Affine boxToPixels = list.Transform();
    const float zoom = std::max(boxToPixels.AxisX.XY().Length(), boxToPixels.AxisY.XY().Length());
    const float rasterSize = GlyphAtlas::SizeFor(layout.FontSize() * zoom);
    // Size 20 at zoom 2 is rasterized at 40 and drawn at a scale of 0.5.
    const float scale = layout.FontSize() / rasterSize;
    const bool bIsLevel = boxToPixels.AxisX.y == 0;

    for (const TextLayout::Glyph& glyph : layout.Glyphs()) {
        if (glyph.IsBlank()) continue;
        // The entry is used up within this pass, since the next Find may drop it.
        const auto& entry = Fonts::Get().Atlas.Find(*glyph.Face, glyph.Index, rasterSize, coat.Outline * rasterSize);
        Affine toPixels = boxToPixels * Affine{.AxisX = {scale, 0},
                                               .AxisY = {glyph.bIsSlanted ? SLANT * scale : 0, scale},
                                               .Origin = glyph.Position + coat.Shift};
        // A baseline on whole pixels keeps small text crisp.
        if (bIsLevel) toPixels.Origin.y = std::round(toPixels.Origin.y);
        list.SetTransform(toPixels);
        // The coat's paint wins over the character's own colour, and that over Tint, whose alpha
        // is already in the opacity.
        const Color color = coat.Paint.value_or(glyph.Tint.value_or(Tint.WithAlpha(1)));
        list.AddSprite(entry.Picture, entry.Area, color.WithAlpha(color.a * opacity));
    }
    list.SetTransform(boxToPixels);
}

void TextComponent::Show(std::string text, bool bIsLiteral) {
    // Set even when the text is the same; Layout then notices the change through the style.
    bIsTextLiteral = bIsLiteral;
    if (text == Text) return;
    Text = std::move(text);
    Cached.reset();
}

TextStyle TextComponent::CurrentStyle() const {
    TextStyle style = Style;
    style.bIsLiteral |= bIsTextLiteral;
    return style;
}

void TextComponent::Describe(Fields& fields) {
    fields.Add("Content", Text);
    fields.Add("Color", Tint);
    fields.Add("Font", Style.Family);
    fields.Add("FontSize", Style.Size);
    fields.Add("MinScale", Style.MinScale);
    fields.Add("Align", Style.Align);
    fields.Add("LineHeight", Style.LineHeight);
    fields.Add("Tracking", Style.Tracking);
    fields.Add("Bold", Style.bIsBold);
    fields.Add("Italic", Style.bIsItalic);
    fields.Add("Wrap", Style.bWraps);
    fields.Add("UpperCase", Style.bIsUpperCase);
    fields.Add("Literal", Style.bIsLiteral);
    FIELDS(Outline, OutlineColor, Shadow, ShadowColor);
}

}  // namespace engine
