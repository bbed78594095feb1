#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/ui/Image.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/InputField.h"
#include "game/computer/Contact.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/ChatLog.h"
#include "game/frame/ui/Menu.h"

namespace game {

// One answer that the player can give.
struct ChatChoice {
    std::string_view Line;
    Action OnSelect;
};

// What an info line reports. It decides the picture over the line, and an error is red.
enum class EInfoKind { Searching, Found, Notice, Error };

// The panel on which conversations run. It shows what it is told to, and decides nothing.
class ComputerChat : public Menu {
public:
    // Makes it ready for a new conversation.
    void Begin(const Contact& contact);

    void ClearHistory();
    void PrintMessage(std::string_view messageID, EChatMessageType type, bool bPlaySound,
                      const FormatArguments& parameters = {});
    // Types the player's line letter by letter, and then prints it.
    void TypeMessage(std::string_view messageID);
    bool IsTyping() const { return Typing.IsRunning(); }

    // It takes the place of the history, and of a line that is being typed.
    void ShowInfoMessage(std::string_view id, EInfoKind kind, FormatArguments parameters = {});
    void UpdateInfoMessage(FormatArguments parameters) { InfoMessageText->UpdateParameters(std::move(parameters)); }
    void HideInfoMessage() { Info->SetActive(false); }

    void FillSelections(const std::vector<ChatChoice>& choices);
    // Opens the text input besides. Its line is the placeholder.
    void AskForFreeText(const ChatChoice& freeText, const std::vector<ChatChoice>& others);
    void ClearSelections() { FillSelections({}); }
    std::string GetFreeText() const { return FreeTextInput->GetText(); }

    void StartLoading() { Loading->SetActive(true); }
    void StopLoading() { Loading->SetActive(false); }

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void OnDestroyed() override { StopTyping(); }
    Routine Type(std::string messageID);
    void StopTyping();
    void ShowFreeText(Action onEndEdit);
    void OnEndEdit_FreeText();

    Ref<ComputerUI> Base;
    Ref<Menu> Inbox;
    Ref<Image> ContactFace;
    Ref<LocalizedText> ContactName, ContactSubject;

    Ref<ChatLog> History;
    Ref<Object> Loading;
    Ref<Object> Info, InfoRadar, InfoPin, InfoWarning;
    Ref<LocalizedText> InfoMessageText;

    Ref<Object> Selections;
    std::vector<Ref<Button>> SelectionButtons;
    std::vector<Ref<LocalizedText>> SelectionTexts;
    // The box in which `Message` is typed. The text input takes its place.
    Ref<Object> Draft, DraftHint;
    Ref<Label> Message;
    Ref<InputField> FreeTextInput;
    Ref<LocalizedText> FreeTextPlaceholder;
    Ref<Button> SendButton;

    Action OnEndEditFreeText;
    RoutineHandle Typing;
};

}  // namespace game
