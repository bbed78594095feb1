/*
 * Builds what the inbox and the chat show of a sender, together with the key of the flow that a
 * tap spawns. Offers get a face and a name by their sender's number, while the tracker's are
 * fixed.
 */
#include "game/computer/Contact.h"

#include "game/computer/Computer.h"
#include "game/frame/text/Localization.h"
#include "strings/Inbox.h"
#include "strings/Localization.h"

namespace game {

Contact Contact::Of(const Message_Json& offer, const ComputerUI& screen) {
    const Sprite& face = screen.GetSenderFace(offer.Sender);
    std::string name = Format(TextKeys::RandomName, offer.Sender);
    // The name has its own fallback, apart from that of the face in `GetSenderFace`.
    if (!Localization::Find(name)) name = std::string_view(InboxKeys::UnknownSource);
    if (offer.Type == EMessageType::HitmanJob)
        return {face, name, InboxKeys::HitmanJob, {}, InboxKeys::HitmanJobFlow, ETutorialType::HitmanJob};
    // Each type other than `HitmanJob` ends up here, with the offer's name filled into the
    // subject.
    return {face,
            name,
            InboxKeys::PlayerLocation,
            {offer.Name},
            InboxKeys::PlayerLocationFlow,
            ETutorialType::PlayerLocation};
}

Contact Contact::Tracker(const ComputerUI& screen) {
    return {screen.TrackerEmblem, std::string(InboxKeys::VIVUVName), InboxKeys::VIVUVMotto, {}, InboxKeys::VIVUVFlow,
            ETutorialType::VIVUV};
}

}  // namespace game
