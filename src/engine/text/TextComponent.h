#pragma once

#include <optional>
#include <string>

#include "engine/scene/Component.h"
#include "engine/templates/FieldValues.h"
#include "engine/text/TextLayout.h"

namespace engine {

class DrawList;

ENUM_NAMES(EFont, Title, Body);
ENUM_NAMES(ETextAlign, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight);

// A text in a box, on a screen or in the world. It is laid out only when it is drawn or measured.
class TextComponent : public Component {
public:
    const std::string& GetText() const { return Text; }
    // With tags: see engine/text/Markup.h.
    void SetText(std::string text) { Show(std::move(text), false); }
    // Shown as it stands. For whatever a player wrote.
    void SetLiteral(std::string text) { Show(std::move(text), true); }
    // What the player reads, without tags.
    std::string PlainText() const;

    Color GetColor() const { return Tint; }
    void SetColor(Color color) { Tint = color; }
    void SetOpacity(float opacity) { Tint.a = opacity; }
    void SetFontSize(float size) { Style.Size = size; }
    void SetItalic(bool bIsItalic) { Style.bIsItalic = bIsItalic; }

    TextStyle Style;

    // At full size: the width, with no wrapping unless a room is given, and the height when wrapped to the box.
    float PreferredWidth(float room = 0) const;
    float PreferredHeight() const { return PreferredHeight(TextBox().Size().x); }
    float PreferredHeight(float width) const;
    // Its origin is the lower left corner of the box.
    const TextLayout& Layout() const;
    // In the object's own space.
    virtual Rect TextBox() const = 0;

    void Describe(Fields& fields) override;

protected:
    // The list's transform must be that of the object.
    void DrawText(DrawList& list, float opacity = 1) const;
    TextStyle CurrentStyle() const;

private:
    // One coat of all the glyphs: their shadow, their outline or themselves.
    struct Coat {
        Vec2 Shift;
        float Outline = 0;
        std::optional<Color> Paint;
    };

    struct CachedLayout {
        TextLayout Layout;
        TextStyle Style;
        Vec2 Box;
    };

    void Show(std::string text, bool bIsLiteral);
    void DrawCoat(DrawList& list, const Coat& coat, float opacity) const;

    std::string Text;
    bool bIsTextLiteral = false;
    Color Tint;
    // The outline's width and the shadow's drop, in fractions of the font size.
    float Outline = 0;
    float Shadow = 0;
    Color OutlineColor = Color::FromHex(0x15131f);
    Color ShadowColor{0, 0, 0, 0.5f};
    mutable std::optional<CachedLayout> Cached;
};

}  // namespace engine
