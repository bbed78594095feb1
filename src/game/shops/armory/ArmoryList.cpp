#include "game/shops/armory/ArmoryList.h"

#include "game/account/AccountManager.h"
#include "game/frame/sound/SoundManager.h"
#include "strings/Sounds.h"

namespace game {

void ArmoryList::UpdateDetails() {
    for (int category = 0; category < std::ssize(Slots); ++category) {
        const EquipmentSlot id = InSlot(category);
        Slots[category]->Draw(id ? LookOf(*id) : ItemLook(), category == CurrentCategory);
    }
    ActionButtons->SetActive(Selection.has_value());
    EquipUnequipText->Show(IsEquipped() ? GetVerbs().TakeOff : GetVerbs().PutOn);
}

void ArmoryList::OnClick_EquipUnequip() {
    bIsChanged = true;
    if (IsEquipped()) {
        Unequip(CurrentCategory);
        Select(std::nullopt);
        SoundManager::PlayOneShotSFX(GetVerbs().TakeOffSound);
    } else {
        Equip();
        Redraw();
        PlayEquipSound();
    }
}

ArmoryList::Verbs ArmoryList::GetVerbs() const {
    return {EQUIP, UNEQUIP, Sounds::Equip, Sounds::Unequip};
}

void ArmoryList::PlayEquipSound() const {
    SoundManager::PlayOneShotSFX(GetVerbs().PutOnSound);
}

void ArmoryList::SellSelection(const Sale& sale, int64_t price, std::function<void(const std::string&)> remove) {
    if (IsBusy()) return;
    const std::string id = *Selection;
    const Action unlist = Bound(this, [this, id] {
        // A quick finger may have opened another tab before the question came up.
        for (int category = 0; category < std::ssize(Slots); ++category) {
            if (InSlot(category) == id) Unequip(category);
        }
        Remove(id);
    });
    const auto onReply = [=](const Reply& reply) {
        if (reply.Code() != sale.SoldCode) return false;
        remove(id);
        Account().UpdateMoney(price);
        unlist();
        ShowOutcome(GoodNews(sale.Success));
        SoundManager::PlayOneShotSFX(Sounds::Sell);
        return true;
    };
    AskFirst(sale.Question, [=] { sale.Ladder.Send({{"InstanceID", id}}, onReply); });
}

void ArmoryList::Describe(Fields& fields) {
    ArmoryTab::Describe(fields);
    FIELDS(Slots, ActionButtons, EquipUnequipText);
    HANDLERS(OnClick_EquipUnequip);
}

}  // namespace game
