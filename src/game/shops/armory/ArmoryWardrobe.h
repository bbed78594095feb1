#pragma once

#include <span>
#include <string>

#include "game/shops/armory/ArmoryList.h"
#include "game/shops/common/ColorPicker.h"
#include "rules/shops/Equipping.h"

namespace game {

// A tab of things that are worn and may be dyed. The selection is tried on over the working copy, and a colour picked
// for it is kept only if it is put on.
class ArmoryWardrobe : public ArmoryList {
public:
    void Describe(Fields& fields) override;

protected:
    // An owned item, whichever kind it is.
    struct Wearable {
        Outfit::Piece Piece;
        std::string Name;
        int IconIndex = 0;
        bool bIsColorChangeable = false;
    };

    // The argument of a save: each filled slot with its colour, or "0" if there is none.
    Json SlotsToJson(std::span<const SlotKeys> keys) const;

    virtual Wearable WearableOf(const std::string& id) const = 0;
    virtual std::span<const Outfit::Slot> WorkingSlots() const = 0;
    virtual void PutOn(Outfit& outfit, const Outfit::Piece& piece) const = 0;

private:
    ItemLook LookOf(const std::string& id) const override;
    EquipmentSlot InSlot(int category) const override;
    void Equip() override { PutOn(Working, *TriedOn); }
    void OnSelectionChanged() override;
    void OnChange_Color();
    void UpdatePreview();
    const Outfit::Piece* FindWorn(const std::string& id) const;

    // A screen that does not dye has none.
    Ref<ColorPicker> ColorSelection;
    Outfit::Slot TriedOn;
};

}  // namespace game
