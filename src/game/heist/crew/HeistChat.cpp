#include "game/heist/crew/HeistChat.h"

#include "engine/scene/Spawner.h"
#include "engine/templates/Fields.h"
#include "engine/text/Markup.h"
#include "engine/text/Unicode.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "game/heist/crew/HeistGameplayUI.h"
#include "strings/Heist.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view SYSTEM = "system";
constexpr std::string_view CHAT_LINE = "chat_line";

// Without line breaks, nobody can make a line look like another's.
std::string OneLine(std::string_view message) {
    std::string line = WithoutControlCharacters(FirstCodePoints(message, HeistChat::MAX_MESSAGE_LENGTH));
    std::ranges::replace(line, '\n', ' ');
    return line;
}

}  // namespace

void HeistChat::Reset() {
    HeistGameplayUI::Cut(*this, false);
    ChangeVisibility(true);
    OnShowEnd = Bound(this, [this] { Chat_NewMessageHint->SetActive(false); });
    OnHideEnd = Bound(this, &Menu::ChangeVisibility, true);
    Chat_MessageInput->SetTextWithoutNotify("");
    Chat_ArrowText->SetLiteral(std::string(Formats::RightArrow));
    for (const auto& line : std::exchange(Messages, {})) line->Destroy();
}

void HeistChat::Fold() {
    if (bIsShown) OnClick_Chat_Arrow();
}

void HeistChat::AddSystemMessage(std::string_view key, const std::string& playerName) {
    AddNewMessageToChat(Localization::Text(SYSTEM), ColorLibrary::OnlineSystemColor,
                        Localization::Text(key, playerName));
}

void HeistChat::OnReceiveMessage(const std::string& message) {
    AddPlayerMessage(!HeistGameplayUI::Around(*this).Crew.bIsLeader, message);
}

void HeistChat::AddPlayerMessage(bool bIsFromLeader, std::string_view message) {
    const HeistCrew& crew = HeistGameplayUI::Around(*this).Crew;
    const std::string line = OneLine(message);
    if (line.empty()) return;
    AddNewMessageToChat(bIsFromLeader ? crew.LeaderName : crew.DriverName,
                        bIsFromLeader ? ColorLibrary::PlayerGreenColor : ColorLibrary::PlayerBlueColor,
                        EscapeMarkup(line));
}

void HeistChat::AddNewMessageToChat(const std::string& sender, Color color, const std::string& message) {
    if (Messages.size() > MAX_NUM_OF_MESSAGES) {
        Messages.front()->Destroy();
        Messages.pop_front();
    }
    Object& line = Spawner::Clone(*Chat_MessageReference, Chat_MessageContainer->Content->Owner());
    line.SetActive(true);
    line.FindInChildren<TextComponent>()->SetText(
        Localization::Text(CHAT_LINE, ColorLibrary::HexDigits(color), sender, Markup(message)));
    Messages.push_back(&line);
    Chat_MessageContainer->Reveal(*line.Find<RectTransform>());
    if (!bIsShown) Chat_NewMessageHint->SetActive(true);
}

void HeistChat::OnClick_Chat_Arrow() {
    if (bIsMoving) return;
    bIsShown ? Hide() : Show();
    Chat_ArrowText->SetLiteral(std::string(bIsShown ? Formats::LeftArrow : Formats::RightArrow));
    SoundManager::PlayOneShotSFX(bIsShown ? Sounds::StatsOpen : Sounds::StatsClose);
}

void HeistChat::OnClick_Chat_Send() {
    const std::string message = Chat_MessageInput->GetText();
    if (message.empty()) return;
    const HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    AddPlayerMessage(room.Crew.bIsLeader, message);
    room.Send(HeistKeys::RPC_NewMessage, {ToJson(message)});
    Chat_MessageInput->SetTextWithoutNotify("");
}

// Return keeps the keyboard for the next line.
void HeistChat::OnSubmit_Chat() {
    if (Chat_MessageInput->GetText().empty()) return;
    OnClick_Chat_Send();
    Chat_MessageInput->Focus();
}

void HeistChat::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(Chat_MessageContainer, Chat_MessageReference, Chat_NewMessageHint, Chat_MessageInput, Chat_ArrowText);
    HANDLERS(OnClick_Chat_Arrow, OnClick_Chat_Send, OnSubmit_Chat);
}
REGISTER_COMPONENT(HeistChat);

}  // namespace game
