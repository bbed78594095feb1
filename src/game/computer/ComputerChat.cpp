/*
 * Shows a conversation: the contact, the history or an info line in its place, and the answers or
 * the text input. A flow drives it through the public methods, and the player's choices go back
 * through the actions that came with them. A typed line is a routine that prints itself into the
 * history when it ends, so whatever clears the history has to stop the typing first. Hiding the
 * panel leads back to the inbox.
 */
#include "game/computer/ComputerChat.h"

#include "engine/core/Parse.h"
#include "engine/templates/Fields.h"
#include "engine/text/Unicode.h"
#include "game/computer/Computer.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// Seconds for each letter.
constexpr double TYPING_SPEED = 0.075;
constexpr Color INFO_COLOR{1, 1, 1, 1};
constexpr Color ERROR_COLOR{1, 0, 0, 1};

}  // namespace

void ComputerChat::OnCreated() {
    Menu::OnCreated();
    OnShowBegin = Bound(this, [this] { Base->StartTransition(); });
    OnHideEnd = Bound(this, [this] { Inbox->Show(); });
}

void ComputerChat::Begin(const Contact& contact) {
    ContactFace->SetSprite(contact.Face);
    ContactName->Show(contact.Name);
    ContactSubject->Show(contact.Subject, contact.SubjectParameters);
    ClearHistory();
    ClearSelections();
    StopLoading();
}

// The typing is stopped first, as it would otherwise print its line into the emptied history later
// on.
void ComputerChat::ClearHistory() {
    StopTyping();
    HideInfoMessage();
    History->Clear();
}

void ComputerChat::PrintMessage(std::string_view messageID, EChatMessageType type, bool bPlaySound,
                                const FormatArguments& parameters) {
    History->Print(Localization::TextList(messageID, parameters), type);
    if (bPlaySound) SoundManager::PlaySFX(type == EChatMessageType::Send ? Sounds::KeyboardEnter : Sounds::NewMessage);
}

void ComputerChat::TypeMessage(std::string_view messageID) {
    // This also closes the text input and brings back the draft box, in which the line is typed.
    ClearSelections();
    // The routine gets its own copy of the ID, since the text behind the view may be gone before
    // the typing ends.
    Typing = StartRoutine(Type(std::string(messageID)));
}

Routine ComputerChat::Type(std::string messageID) {
    SoundManager::PlaySFX(Sounds::Keyboard, true);
    const std::string line = Localization::Text(messageID);
    const double start = Time::Elapsed();
    // Counts code points, not bytes, so that a letter of several bytes is never cut in two.
    for (size_t shown = 1; shown <= CountCodePoints(line); ++shown) {
        Message->SetLiteral(std::string(FirstCodePoints(line, shown)));
        // Each letter is timed from the start of the line, so late frames do not add up. The wait
        // after the tenth letter ends at 0.75 seconds.
        co_await Until([&] { return Time::Elapsed() >= start + TYPING_SPEED * static_cast<double>(shown); });
    }
    Message->SetText({});
    PrintMessage(messageID, EChatMessageType::Send, true);
}

// The keyboard's sound is a loop, which would otherwise play on.
void ComputerChat::StopTyping() {
    // Without a line in progress the sound is left alone, since it may belong to something else.
    if (!IsTyping()) return;
    Typing.Stop();
    Message->SetText({});
    SoundManager::StopSFX(true);
}

void ComputerChat::ShowInfoMessage(std::string_view id, EInfoKind kind, FormatArguments parameters) {
    // This has to come before `Info` is switched on, because clearing the history hides it.
    ClearHistory();
    Info->SetActive(true);
    // `Found` shows the pin together with the radar, while `Notice` has no picture at all.
    InfoRadar->SetActive(kind == EInfoKind::Searching || kind == EInfoKind::Found);
    InfoPin->SetActive(kind == EInfoKind::Found);
    InfoWarning->SetActive(kind == EInfoKind::Error);
    InfoMessageText->UpdateColor(kind == EInfoKind::Error ? ERROR_COLOR : INFO_COLOR);
    InfoMessageText->Show(id, std::move(parameters));
}

void ComputerChat::FillSelections(const std::vector<ChatChoice>& choices) {
    // Every refill closes the text input, so `AskForFreeText` opens it only after this call.
    ShowFreeText({});
    Selections->SetActive(!choices.empty());
    DraftHint->SetActive(!choices.empty());
    // Goes by the buttons, not the choices: with 4 buttons and 2 choices the last two are hidden,
    // and choices beyond the last button are not shown. There must be a text for each button.
    for (size_t i = 0; i < SelectionButtons.size(); ++i) {
        SelectionButtons[i]->Owner().SetActive(i < choices.size());
        if (i >= choices.size()) continue;
        SelectionTexts[i]->Show(choices[i].Line);
        SelectionButtons[i]->OnClick.Set(choices[i].OnSelect);
    }
}

void ComputerChat::AskForFreeText(const ChatChoice& freeText, const std::vector<ChatChoice>& others) {
    FillSelections(others);
    ShowFreeText(freeText.OnSelect);
    FreeTextPlaceholder->Show(freeText.Line);
    FreeTextInput->SetTextWithoutNotify({});
    FreeTextInput->Focus();
}

void ComputerChat::ShowFreeText(Action onEndEdit) {
    // Read before the move, after which `onEndEdit` can no longer be relied on. An empty action
    // means that the input is closed.
    const bool bIsOpen = static_cast<bool>(onEndEdit);
    OnEndEditFreeText = std::move(onEndEdit);
    FreeTextInput->Owner().SetActive(bIsOpen);
    Draft->SetActive(!bIsOpen);
    SendButton->SetInteractable(bIsOpen);
}

void ComputerChat::OnEndEdit_FreeText() {
    // Blank text is not accepted: the input takes the focus again and the action is kept.
    if (Trim(GetFreeText()).empty()) return FreeTextInput->Focus();
    // The action is taken out before it runs, so it runs once for each question, and may itself
    // ask for new text without having that wiped afterwards.
    Invoke(std::exchange(OnEndEditFreeText, nullptr));
}

void ComputerChat::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(Base, Inbox, ContactFace, ContactName, ContactSubject, History, Loading);
    FIELDS(Info, InfoRadar, InfoPin, InfoWarning, InfoMessageText);
    FIELDS(Selections, SelectionButtons, SelectionTexts);
    FIELDS(Draft, DraftHint, Message, FreeTextInput, FreeTextPlaceholder, SendButton);
    HANDLERS(OnEndEdit_FreeText);
}
REGISTER_COMPONENT(ComputerChat, .Needs = "RectTransform");

}  // namespace game
