#pragma once

#include "game/frame/ui/RequestRows.h"
#include "game/homes/marriage/MarriageUI.h"

namespace game {

// The proposals that wait for the player. The answers go to the server together, as the player leaves.
class ProposalsPanel : public Component {
public:
    void Open(MarriageUI::Ways ways);
    // Takes up what a refresh has brought or taken away.
    void UpdateDetails();
    // They stay after a "no" to saving them, until the panel is opened again.
    bool HasAnswers() const { return ProposalsList->TotalChanges() > 0; }
    // Asks first.
    void SaveAndClose();

    void Describe(Fields& fields) override;

private:
    void OnClick_ProposalsBack();
    bool HasAcceptedSeveral() const { return ProposalsList->Count(ERequestStatus::Accept) > 1; }
    void OfferToSave(const Action& closeAfterUpdate);
    void SaveChanges(const Action& closeAfterUpdate);

    Ref<Object> Instructions;
    Ref<RequestRows> ProposalsList;
    MarriageUI::Ways Leave;
};

}  // namespace game
