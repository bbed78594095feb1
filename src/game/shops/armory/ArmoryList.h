#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/shops/armory/ArmoryTab.h"
#include "game/shops/common/ItemList.h"

namespace game {

// A tab that lists owned items by the slot that they go in, shows those slots, and puts the selection in or takes it
// out.
class ArmoryList : public ArmoryTab<ItemList> {
public:
    static constexpr std::string_view EQUIP = "equip";
    static constexpr std::string_view UNEQUIP = "unequip";

    void Describe(Fields& fields) override;

protected:
    // The main button's words and sounds.
    struct Verbs {
        std::string_view PutOn, TakeOff, PutOnSound, TakeOffSound;
    };
    // The server function that sells one kind of item.
    struct Sale {
        const ReplyLadder& Ladder;
        int SoldCode;
        std::string_view Question, Success;
    };

    // Lists the owned items, and opens each tab at the page of the item in its slot.
    template <class Instance>
    void List(const std::vector<std::string>& byDate, const ByID<Instance>& owned) {
        std::vector<Entry> entries;
        for (const std::string& id : byDate) entries.push_back({id, owned.at(id).Definition->GetCategory()});
        Fill(entries);
        for (int category = 0; category < std::ssize(Slots); ++category) {
            if (const EquipmentSlot id = InSlot(category)) TurnTo(*id);
        }
    }

    // `remove` takes the item out of the account.
    void SellSelection(const Sale& sale, int64_t price, std::function<void(const std::string&)> remove);
    bool IsEquipped() const { return Selection && Selection == InSlot(CurrentCategory); }
    void UpdateDetails() override;

    // The instance id in a slot of the working copy.
    virtual EquipmentSlot InSlot(int category) const = 0;
    // The selection always belongs to the open tab's slot.
    virtual void Equip() = 0;
    virtual void Unequip(int category) = 0;
    virtual Verbs GetVerbs() const;
    virtual void PlayEquipSound() const;

private:
    void OnCategoryChanged() override { Select(std::nullopt); }
    void OnClick_EquipUnequip();

    std::vector<Ref<ItemRow>> Slots;
    Ref<Object> ActionButtons;
    Ref<LocalizedText> EquipUnequipText;
};

}  // namespace game
