/*
 * Lists the account's offers and the tracker, and turns a tap into a running conversation. The tap
 * readies the chat and spawns a flow; once that has arrived it is started, this panel hides, and
 * the end of the hiding shows the chat. The flow lives on in `CurrentFlow` until the inbox shows
 * again, which destroys it and redraws the rows. `IsBusy` bars taps and closing in between.
 */
#include "game/computer/ComputerInbox.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/computer/Computer.h"
#include "game/computer/ComputerChat.h"
#include "game/computer/flows/Flow.h"
#include "game/frame/sound/SoundManager.h"
#include "game/map/circles/CircleTargets.h"
#include "game/stage/ui/UIManager.h"
#include "rules/computer/Tracker.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {

void InboxRow::Show(const Message_Json& offer, const Contact& sender) {
    MessageID = offer.ID;
    Face->SetSprite(sender.Face);
    SenderText->Show(sender.Name);
    SubjectText->Show(sender.Subject, sender.SubjectParameters);
    BountyText->SetText(Format(Formats::Money, offer.Bounty));
    NewIcon->SetActive(!offer.bIsAccepted);
    Running->SetActive(offer.bIsAccepted);
    TimeText->Start(offer.EndTime);
}

void InboxRow::Describe(Fields& fields) {
    FIELDS(Face, SenderText, SubjectText, BountyText, NewIcon, Running, TimeText);
}
REGISTER_COMPONENT(InboxRow);

void ComputerInbox::OnCreated() {
    Menu::OnCreated();
    OnShowBegin = Bound(this, &ComputerInbox::ResetUI);
    OnHideEnd = Bound(this, [this] { Chat->Show(); });
}

void ComputerInbox::ResetUI() {
    Base->StartTransition();
    // The reference is cleared along with the flow, since `IsBusy` would otherwise refuse each tap
    // from here on.
    if (CurrentFlow) std::exchange(CurrentFlow, nullptr)->Owner().Destroy();
    Refresh();
}

void ComputerInbox::Refresh() {
    const VIVUVInbox_Json& deal = Account().ComputerVIVUV;
    VIVUVNewIcon->SetActive(deal.State == EVIVUVState::Deal && GetFoundTime(deal.EndTime, Account()) <= Time::Now());

    // A reference, so the removals below change the account's own list and not a copy.
    auto& offers = Account().ComputerInbox.Messages;
    ForgetExpiredOffers();
    std::erase_if(offers, [](const Message_Json& offer) { return offer.Type == EMessageType::NoMessage; });
    // With 5 rows and 3 offers, rows 0 to 2 are filled and the other two hidden. Offers beyond the
    // last row are not shown.
    for (size_t row = 0; row < Messages.size(); ++row) {
        Messages[row]->Owner().SetActive(row < offers.size());
        if (row < offers.size()) Messages[row]->Show(offers[row], Contact::Of(offers[row], *Base));
    }
    NoOffers->SetActive(offers.empty());
}

bool ComputerInbox::IsBusy() const {
    return Base->IsWiping() || Loading->IsActiveSelf() || CurrentFlow;
}

void ComputerInbox::OnClick_Message(int index) {
    if (IsBusy()) return;
    // The tracker has no offer behind it, so its flow gets an empty one.
    if (index == TRACKER_ROW) return Open(Contact::Tracker(*Base), {});
    const Message_Json* offer = Account().ComputerInbox.GetMessage(Messages.at(index)->MessageID);
    // The offer may have left the list since the row was drawn. The list is then redrawn and no
    // conversation starts.
    if (!offer) return Refresh();
    Open(Contact::Of(*offer, *Base), *offer);
}

void ComputerInbox::Open(const Contact& contact, const Message_Json& offer) {
    // Stays on until `OnFlowSpawned`, so that a second tap cannot spawn another flow meanwhile.
    Loading->SetActive(true);
    Chat->Begin(contact);
    // The lambda holds a copy of the offer, since the list may change before the flow arrives.
    const auto onSpawned = Bound(this, [this, offer](Flow* flow) { OnFlowSpawned(flow, offer); });
    SpawnHelper::Spawn<Flow>(contact.FlowKey, &Owner(), onSpawned);
    UIManager::ShowTutorial(contact.Tutorial);
    SoundManager::PlayOneShotSFX(Sounds::MouseClick);
}

void ComputerInbox::OnFlowSpawned(Flow* flow, const Message_Json& offer) {
    Loading->SetActive(false);
    // The inbox is still showing at this point, and with `Loading` off the player can tap again.
    if (!flow) return UIManager::Warn(BadNews(PopupKeys::UINotLoaded));
    CurrentFlow = flow;
    // The flow starts before the chat is visible, as the chat shows only when this panel has
    // finished hiding.
    flow->StartFlow({Chat, offer});
    Hide();
}

void ComputerInbox::OnClick_Close() {
    if (!IsBusy()) Base->Close();
}

void ComputerInbox::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(Base, Chat, Messages, VIVUVNewIcon, NoOffers, Loading);
    HANDLERS(OnClick_Message, OnClick_Close);
}
REGISTER_COMPONENT(ComputerInbox, .Needs = "RectTransform");

}  // namespace game
