#pragma once

#include <deque>

#include "engine/text/TextComponent.h"
#include "engine/ui/controls/InputField.h"
#include "engine/ui/controls/ScrollList.h"
#include "game/frame/ui/Menu.h"

namespace game {

// The panel in which the two write to each other, and read who has come and gone. Closed, it leaves its tab in view.
class HeistChat : public Menu {
public:
    // In characters, sent or received.
    static constexpr size_t MAX_MESSAGE_LENGTH = 120;
    // The log holds one more than this.
    static constexpr size_t MAX_NUM_OF_MESSAGES = 100;

    void Reset();
    // Makes room for what lies beneath.
    void Fold();
    // The text of that key, about that player.
    void AddSystemMessage(std::string_view key, const std::string& playerName);
    void OnReceiveMessage(const std::string& message);

    void Describe(Fields& fields) override;

private:
    void AddPlayerMessage(bool bIsFromLeader, std::string_view message);
    // The message is markup.
    void AddNewMessageToChat(const std::string& sender, Color color, const std::string& message);
    void OnClick_Chat_Arrow();
    void OnClick_Chat_Send();
    void OnSubmit_Chat();

    Ref<ScrollList> Chat_MessageContainer;
    Ref<Object> Chat_MessageReference, Chat_NewMessageHint;
    Ref<InputField> Chat_MessageInput;
    Ref<TextComponent> Chat_ArrowText;

    std::deque<Ref<Object>> Messages;
};

}  // namespace game
