#pragma once

#include <string>
#include <string_view>

#include "engine/input/Input.h"

namespace engine {

// An integer may have a minus sign; digits may not. An e-mail address is a text, and a PIN a password, for which a
// phone shows another keyboard.
enum class EInputKind { Text, Email, Password, Pin, Integer, Digits };

// One paragraph of text with a caret, and the rules for what may be typed into it.
class TextEditor {
public:
    EInputKind Content = EInputKind::Text;
    // In characters; 0 for none.
    int Limit = 0;

    std::string Text() const;
    // With a password hidden.
    std::string Shown() const;
    // Only the limit applies to a text that the game sets.
    void SetText(std::string_view text);

    // What the field is to hold as a phone's keyboard has it, and what it does hold.
    void Take(const EditedText& whole);
    EditedText Whole() const { return {Text(), Caret, bIsAllSelected}; }

    // Leaves out the characters that the field does not take, and those over the limit.
    void Insert(std::string_view text);
    // Backspace, Delete, Left, Right, Home or End. Other keys do nothing.
    void PressKey(std::string_view key);

    // While all is selected, the next edit replaces it.
    void SelectAll();
    bool IsAllSelected() const { return bIsAllSelected; }
    // In bytes of the shown text.
    size_t CaretOffset() const;
    void SetCaretOffset(size_t offset);

private:
    bool Accepts(char32_t character) const;
    bool IsHidden() const { return Content == EInputKind::Password || Content == EInputKind::Pin; }
    bool IsFull() const { return Limit > 0 && std::ssize(Characters) >= Limit; }

    std::u32string Characters;
    size_t Caret = 0;
    bool bIsAllSelected = false;
};

}  // namespace engine
