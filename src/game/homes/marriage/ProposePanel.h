#pragma once

#include "engine/ui/controls/InputField.h"
#include "game/homes/marriage/MarriageUI.h"

namespace game {

// Sends a proposal to the player whose name is typed.
class ProposePanel : public Component {
public:
    void Open(MarriageUI::Ways ways);

    void Describe(Fields& fields) override;

private:
    void OnClick_ProposePlayer();
    void OnGetAccountSuccess(const std::string& name, const std::string& playerID);
    void EmptyName() { ProposeNameInput->SetTextWithoutNotify({}); }

    Ref<InputField> ProposeNameInput;
    MarriageUI::Ways Leave;
};

}  // namespace game
