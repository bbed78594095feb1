#pragma once

#include <optional>

#include "engine/ui/controls/InputField.h"
#include "game/charmenu/tabs/CharacterMenuTab.h"
#include "game/frame/text/LocalizedText.h"
#include "rules/records/PlayerRecords.h"

namespace game {

// How the player fights when attacking and when attacked. Edits are kept here until the menu closes.
class CharacterMenuPreferences : public CharacterMenuTab {
public:
    // Sends the sides that were edited, if any. Edits that the server does not take are dropped.
    void Save(Action onSaveCompleted);

    void Describe(Fields& fields) override;

private:
    void Show() override;
    void Redraw();
    Attack_Json& EditAttack();
    Defense_Json& EditDefense();

    // These three take two numbers, as in "1_-1": the choice and the step, or the side and the setting.
    void OnClick_Attack_ChangePreference(std::string_view parameter);
    void OnClick_Defense_ChangePreference(std::string_view parameter);
    void OnClick_Info(std::string_view parameter);
    void OnClick_Info_OK() { Info->SetActive(false); }
    void OnEndEdit_Attack_Health(std::string_view text);
    void OnEndEdit_Defense_Health(std::string_view text);
    void Flip(int& choice, int step);

    Ref<Object> Info;
    Ref<LocalizedText> InfoText;
    Ref<LocalizedText> Attack_WeaponText, Attack_MeleeText;
    Ref<LocalizedText> Defense_WeaponText, Defense_MeleeText, Defense_VehicleText;
    Ref<InputField> Attack_HealthInput, Defense_HealthInput;

    // Empty for a side that is as the account has it.
    std::optional<Attack_Json> EditedAttack;
    std::optional<Defense_Json> EditedDefense;
};

}  // namespace game
