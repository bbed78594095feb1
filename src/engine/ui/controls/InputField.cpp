/*
 * Joins a TextEditor, which holds the characters and the caret, to the labels and rectangles that
 * show them. Keystrokes and SetText change the editor, Redraw copies the result to the label, and
 * OnChange follows only if the text differs from before. Return and Escape merely give up the
 * focus; the closing events are raised in EndEdit. The caret is placed in each late frame while
 * the field has the focus.
 */
#include "engine/ui/controls/InputField.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/ui/Label.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UserInterface.h"

namespace engine {
namespace {

constexpr float BLINK_PERIOD = 1.1f;
// Kept free to the right of the caret when the text is too long for the box.
constexpr float CARET_ROOM = 6;

// Lays a rectangle that is anchored to its parent's lower left corner over an area of that parent.
void Cover(RectTransform& rect, const Rect& area) {
    rect.SetAnchoredPosition(area.Min);
    rect.SetHeight(area.Size().y);
    // An area without width leaves the rectangle as wide as it was, so that a caret does not
    // vanish.
    if (area.Size().x > 0) rect.SetWidth(area.Size().x);
}

}  // namespace

void InputField::OnCreated() {
    bShowsPress = false;
    Redraw();
}

void InputField::SetText(std::string_view text) {
    const std::string before = GetText();
    Editor.SetText(text);
    Edited(before);
}

void InputField::SetTextWithoutNotify(std::string_view text) {
    Editor.SetText(text);
    Redraw();
}

void InputField::Focus() {
    UserInterface::Get().Focus(this);
    // A Return that ended an earlier edit must not make this one count as submitted.
    bWasSubmitted = false;
    // A name or a number is usually replaced, and a longer text added to.
    if (!TextLabel->Style.bWraps) Editor.SelectAll();
    Redraw();
}

bool InputField::IsFocused() const {
    return UserInterface::Get().HasFocus(*this);
}

void InputField::OnPointerDown(Vec2 screenPoint) {
    // The first touch only takes the focus; later ones move the caret.
    if (!IsFocused()) return Focus();
    const RectTransform& text = *TextLabel->Owner().Find<RectTransform>();
    Editor.SetCaretOffset(TextLabel->Layout().OffsetAt(text.FractionAt(screenPoint) * text.Box().Size()));
    Redraw();
}

void InputField::Receive(const Keystroke& stroke) {
    if (stroke.Key == "Tab") return FocusNext();
    // Has to be set before the focus is given up, since EndEdit reads it to decide whether to
    // raise OnSubmit.
    bWasSubmitted = stroke.Key == "Return";
    if (bWasSubmitted || stroke.Key == "Escape") return UserInterface::Get().Focus(nullptr);

    const std::string before = GetText();
    if (stroke.Whole) {
        Editor.Take(*stroke.Whole);
    } else if (stroke.Text.empty()) {
        Editor.PressKey(stroke.Key);
    } else {
        Editor.Insert(stroke.Text);
    }
    Edited(before);
}

void InputField::EndEdit() {
    Redraw();
    // The text is read anew for each event, so OnSubmit passes on what a listener of OnEndEdit may
    // have corrected.
    OnEndEdit.Raise(GetText());
    if (bWasSubmitted) OnSubmit.Raise(GetText());
}

void InputField::Edited(const std::string& before) {
    Redraw();
    if (GetText() != before) OnChange.Raise(GetText());
}

void InputField::FocusNext() {
    const std::vector<InputField*> fields = UserInterface::Get().Reachable<InputField>();
    const auto own = std::ranges::find(fields, this);
    // Wraps round: the last of three fields has index 2, and (2 + 1) % 3 leads to the first. A
    // field that is not in the list passes the focus to none.
    if (own != fields.end()) fields[(own - fields.begin() + 1) % fields.size()]->Focus();
}

void InputField::Redraw() {
    // Restarting the blink keeps the caret lit for about the first half period, 0.55 seconds, so
    // it stays visible during typing.
    BlinkTime = 0;
    TextLabel->SetLiteral(Editor.Shown());
    PlaceholderLabel->Owner().SetActive(TextLabel->GetText().empty());
    if (FocusLook) FocusLook->SetActive(IsFocused());
}

void InputField::OnLateFrame() {
    const bool bIsFocused = IsFocused();
    BlinkTime = std::fmod(BlinkTime + Time::UnscaledDelta(), BLINK_PERIOD);
    Selection->Owner().SetActive(bIsFocused && Editor.IsAllSelected());
    Caret->Owner().SetActive(bIsFocused && !Editor.IsAllSelected() && BlinkTime < BLINK_PERIOD / 2);
    if (bIsFocused) {
        PlaceCaret();
    } else {
        TextLabel->Owner().Find<RectTransform>()->SetAnchoredPosition({});
    }
}

// A text that is too long slides sideways, no further than it takes to keep the caret in view.
void InputField::PlaceCaret() {
    const TextLayout& layout = TextLabel->Layout();
    const Rect caret = layout.CaretAt(Editor.CaretOffset());
    Cover(*Caret, caret);
    Cover(*Selection, layout.Bounds().Including(caret.Min).Including(caret.Max));

    RectTransform& text = *TextLabel->Owner().Find<RectTransform>();
    const float room = text.Box().Size().x - CARET_ROOM;
    // The first bound pulls a shortened text back to the right, and the next line keeps the caret
    // between the left edge and the room. In a box 100 wide the room is 94: a text of 150 with its
    // caret at the end slides to -56, and moving the caret back to 20 brings it to -20.
    float shift = std::max(text.AnchoredPosition().x, std::min(0.f, room - layout.Bounds().Max.x));
    shift = std::min(std::max(shift, -caret.Min.x), room - caret.Min.x);
    text.SetAnchoredPosition({shift, 0});
}

void InputField::Describe(Fields& fields) {
    Control::Describe(fields);
    FIELDS(OnChange, OnEndEdit, OnSubmit, TextLabel, PlaceholderLabel, Caret, Selection, FocusLook);
    fields.Add("accepts", Editor.Content);
    fields.Add("limit", Editor.Limit);
}
REGISTER_COMPONENT(InputField, .Needs = "RectTransform");

}  // namespace engine
