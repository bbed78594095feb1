#pragma once

#include "game/frame/text/LocalizedText.h"
#include "game/stage/world/Opener.h"

namespace game {

class ProposalsPanel;
class ProposePanel;

// A single player's screen in the wedding hall. It shows one panel at a time.
class MarriageUI : public OpenedScreen {
public:
    // What the panels leave for a popup's OK. Each does nothing once the screen is gone.
    struct Ways {
        Action ToSelection;
        Action ToNotEnoughLevel;
        Action Close;
    };

    void Describe(Fields& fields) override;

private:
    void Initialize() override;
    void OnFrame() override;
    Ways WaysOut();
    // Each time it also asks whether somebody has proposed or said yes.
    void ShowOnly(const Ref<Object>& panel);

    void OnClick_Proposals();
    void OnClick_Propose();
    void OnClick_ProposeBack();
    void OnClick_Close() override;

    Ref<Object> NotEnoughLevel, Selection, Hint;
    Ref<LocalizedText> NotEnoughLevelText;
    Ref<ProposalsPanel> Proposals;
    Ref<ProposePanel> Propose;
};

}  // namespace game
