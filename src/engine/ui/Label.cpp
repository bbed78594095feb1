#include "engine/ui/Label.h"

#include "engine/templates/Fields.h"
#include "engine/ui/RectTransform.h"

namespace engine {
namespace {

// Added to a fitted size, so that rounding never makes the text wrap or shrink in it.
constexpr float SLACK = 1;

}  // namespace

Rect Label::TextBox() const {
    return Owner().Find<RectTransform>()->Box();
}

void Label::Draw(DrawList& list, const Rect&, Color tint) {
    if (IsRunning()) DrawText(list, tint.a);
}

float Label::FittingWidth(float room) {
    Measure& measure = Measured();
    if (!Style.bWraps || room <= 0 || measure.Width <= room) return measure.Width;
    // In any room between these two the lines break alike.
    if (room > measure.Room || room < measure.NarrowedWidth - SLACK / 2) {
        measure.Room = room;
        measure.NarrowedWidth = PreferredWidth(room) + SLACK;
    }
    return measure.NarrowedWidth;
}

float Label::FittingHeight(float width) {
    Measure& measure = Measured();
    if (std::exchange(measure.WrapWidth, width) != width) measure.WrappedHeight = PreferredHeight(width) + SLACK;
    return measure.WrappedHeight;
}

Label::Measure& Label::Measured() {
    const TextStyle style = CurrentStyle();
    if (Known.Text != GetText() || Known.Style != style) Known = {GetText(), style, PreferredWidth() + SLACK};
    return Known;
}

REGISTER_COMPONENT(Label, .Needs = "RectTransform");

}  // namespace engine
