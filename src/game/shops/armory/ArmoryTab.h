#pragma once

#include <functional>

#include "engine/templates/Fields.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/shops/armory/ArmoryUI.h"
#include "game/shops/common/ShopPanel.h"
#include "game/stage/ui/UIManager.h"

namespace game {

// What makes a panel one of the armory's tabs: a working copy of the outfit, which is saved or dropped on leaving.
template <std::derived_from<ShopPanel> Panel>
class ArmoryTab : public Panel {
public:
    void Describe(Fields& fields) override {
        Panel::Describe(fields);
        HANDLERS(OnClick_Back);
    }

protected:
    ArmoryUI& Armory() const { return *this->Owner().template FindInParents<ArmoryUI>(); }
    bool IsBusy() const { return Armory().Figure->IsLoading(); }

    void ResetUI() override {
        Working = Armory().SavedOutfit();
        bIsChanged = false;
        if (const auto& figure = Armory().Figure->CharacterPreview) Uncover(*figure, true);
    }

    // Hides, or shows again, whatever would be in the way of what this tab changes.
    virtual void Uncover(Character&, bool) {}
    virtual void SaveChanges() = 0;

    // The tab closes whatever the outcome. `commit` enters the changes into the account, so it captures only values.
    void Save(const ReplyLadder& ladder, const Arguments& arguments, int savedCode, Action commit) {
        const Action close = Bound(this, &ArmoryTab::Close);
        const auto onReply = [=](const Reply& reply) {
            if (reply.Code() != savedCode) return false;
            commit();
            close();
            return true;
        };
        ladder.Send(arguments, onReply, close);
    }

    void Close() {
        Armory().Figure->Wear(Armory().SavedOutfit());
        if (const auto& figure = Armory().Figure->CharacterPreview) Uncover(*figure, false);
        this->Hide();
        UIManager::HideLoading();
    }

    Outfit Working;
    bool bIsChanged = false;

private:
    void OnClick_Back() {
        if (IsBusy()) return;
        if (!bIsChanged) return Close();
        AskToSave(PopupKeys::SaveChanges, Bound(this, &ArmoryTab::SaveChanges), Bound(this, &ArmoryTab::Close));
    }
};

}  // namespace game
