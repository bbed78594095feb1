#pragma once

#include <string>
#include <vector>

#include "engine/ui/Image.h"
#include "game/computer/Contact.h"
#include "game/frame/text/Countdown.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Menu.h"

namespace game {

class ComputerChat;
class Flow;

// One offer in the inbox.
class InboxRow : public Component {
public:
    void Show(const Message_Json& offer, const Contact& sender);

    // An id, since an answer may be booked, and the list change, while the row is on show.
    std::string MessageID;

    void Describe(Fields& fields) override;

private:
    Ref<Image> Face;
    Ref<LocalizedText> SenderText, SubjectText;
    Ref<TextComponent> BountyText;
    Ref<Object> NewIcon, Running;
    Ref<Countdown> TimeText;
};

// The panel that lists the offers and the tracker, and starts the conversation of the one that is tapped.
class ComputerInbox : public Menu {
public:
    static constexpr int TRACKER_ROW = -1;

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void ResetUI();
    void Refresh();
    bool IsBusy() const;
    void OnClick_Message(int index);
    void OnClick_Close();
    void Open(const Contact& contact, const Message_Json& offer);
    void OnFlowSpawned(Flow* flow, const Message_Json& offer);

    Ref<ComputerUI> Base;
    Ref<ComputerChat> Chat;
    std::vector<Ref<InboxRow>> Messages;
    Ref<Object> VIVUVNewIcon, NoOffers;
    // Shown while a conversation is being spawned.
    Ref<Object> Loading;
    Ref<Flow> CurrentFlow;
};

}  // namespace game
