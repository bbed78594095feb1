/*
 * Holds the text as code points, so that the caret, the limit and deletion count characters, and
 * turns it into UTF-8 on the way out. The caret stays between 0 and the number of characters,
 * which inserting and erasing rely on. Typed text is filtered one character at a time, and a full
 * selection is cleared before new text goes in.
 */
#include "engine/ui/controls/TextEditor.h"

#include <utility>

#include "engine/text/Unicode.h"

namespace engine {
namespace {

constexpr char32_t PASSWORD_DOT = U'•';

std::string ToUtf8(std::u32string_view characters) {
    std::string text;
    for (const char32_t character : characters) AppendUtf8(text, character);
    return text;
}

bool IsControl(char32_t character) {
    return character < U' ' || (character >= U'\x7f' && character < U'\xa0');
}

}  // namespace

std::string TextEditor::Text() const {
    return ToUtf8(Characters);
}

std::string TextEditor::Shown() const {
    return IsHidden() ? ToUtf8(std::u32string(Characters.size(), PASSWORD_DOT)) : Text();
}

void TextEditor::SetText(std::string_view text) {
    Characters.clear();
    while (!text.empty() && !IsFull()) Characters += TakeCodePoint(text);
    Caret = Characters.size();
    bIsAllSelected = false;
}

bool TextEditor::Accepts(char32_t character) const {
    if (Content != EInputKind::Integer && Content != EInputKind::Digits) return !IsControl(character);
    // Nothing may go before a minus sign: in "-5" with the caret at 0, a 3 is refused as well as a
    // second minus.
    if (Caret == 0 && Characters.starts_with(U'-')) return false;
    return (character >= U'0' && character <= U'9') ||
           (Content == EInputKind::Integer && character == U'-' && Caret == 0);
}

void TextEditor::Insert(std::string_view text) {
    // The selection goes even if none of the new characters is then accepted.
    if (bIsAllSelected) SetText({});
    while (!text.empty() && !IsFull()) {
        const char32_t character = TakeCodePoint(text);
        if (Accepts(character)) Characters.insert(Caret++, 1, character);
    }
}

void TextEditor::Take(const EditedText& whole) {
    const std::string_view start = FirstCodePoints(whole.Text, whole.Caret);
    SetText({});
    // Inserted in two parts, because refused characters shift the caret: "1a2" with the caret at 2
    // becomes "12" in a digits field, with the caret at 1.
    Insert(start);
    const size_t caret = Caret;
    Insert(std::string_view(whole.Text).substr(start.size()));
    Caret = caret;
    bIsAllSelected = whole.bIsAllSelected;
}

void TextEditor::PressKey(std::string_view key) {
    if (key == "Backspace" || key == "Delete") {
        if (bIsAllSelected) return SetText({});
        if (key == "Delete") Characters.erase(Caret, 1);
        if (key == "Backspace" && Caret > 0) Characters.erase(--Caret, 1);
    } else if (key == "Left" || key == "Home") {
        // The exchange stands first so that the selection is dropped in every case; Left then goes
        // to the start.
        Caret = std::exchange(bIsAllSelected, false) || key == "Home" || Caret == 0 ? 0 : Caret - 1;
    } else if (key == "Right" || key == "End") {
        bIsAllSelected = false;
        Caret = key == "End" ? Characters.size() : std::min(Caret + 1, Characters.size());
    }
}

void TextEditor::SelectAll() {
    Caret = Characters.size();
    bIsAllSelected = !Characters.empty();
}

size_t TextEditor::CaretOffset() const {
    const std::string shown = Shown();
    // A password's dot takes three bytes, so a caret after two characters lies at byte 6.
    return FirstCodePoints(shown, Caret).size();
}

void TextEditor::SetCaretOffset(size_t offset) {
    Caret = CountCodePoints(Shown().substr(0, offset));
    bIsAllSelected = false;
}

}  // namespace engine
