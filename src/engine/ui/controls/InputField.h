#pragma once

#include <string>

#include "engine/templates/Event.h"
#include "engine/ui/controls/Control.h"
#include "engine/ui/controls/TextEditor.h"

namespace engine {

class Label;

ENUM_NAMES(EInputKind, Text, Email, Password, Pin, Integer, Digits);

// A box to type in. A touch gives it the keyboard; Return, Escape, Tab or a touch elsewhere ends the edit.
class InputField : public Control {
public:
    Event<std::string> OnChange;
    // When a touch elsewhere ends the edit, this comes before anything that the touch does.
    Event<std::string> OnEndEdit;
    // After the end of an edit that Return ended.
    Event<std::string> OnSubmit;

    std::string GetText() const { return Editor.Text(); }
    void SetText(std::string_view text);
    void SetTextWithoutNotify(std::string_view text);
    const TextEditor& Typed() const { return Editor; }
    // The label that shows while it is empty.
    Label& Placeholder() const { return *PlaceholderLabel; }

    void Focus();
    bool IsFocused() const;

    // What the interface tells the field that has the keyboard, or had it until now.
    void Receive(const Keystroke& stroke);
    void EndEdit();

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void OnPointerDown(Vec2 screenPoint) override;
    void OnLateFrame() override;
    void Edited(const std::string& before);
    void FocusNext();
    void Redraw();
    void PlaceCaret();

    TextEditor Editor;
    Ref<Label> TextLabel;
    Ref<Label> PlaceholderLabel;
    // Both lie in the text's rectangle.
    Ref<RectTransform> Caret;
    Ref<RectTransform> Selection;
    Ref<Object> FocusLook;
    float BlinkTime = 0;
    bool bWasSubmitted = false;
};

}  // namespace engine
