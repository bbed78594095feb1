#include "game/shops/armory/ArmoryWardrobe.h"

#include "strings/Formats.h"

namespace game {

ItemLook ArmoryWardrobe::LookOf(const std::string& id) const {
    const Wearable item = WearableOf(id);
    const Outfit::Piece* worn = FindWorn(id);
    return {.Icon = IconAt(item.IconIndex),
            .Tint = ColorLibrary::ConvertColorCodeToColorNoAlpha((worn ? *worn : item.Piece).ColorCode),
            .Name = item.Name,
            .bIsInUse = worn != nullptr};
}

const Outfit::Piece* ArmoryWardrobe::FindWorn(const std::string& id) const {
    for (const Outfit::Slot& worn : WorkingSlots()) {
        if (worn && worn->InstanceID == id) return &*worn;
    }
    return nullptr;
}

EquipmentSlot ArmoryWardrobe::InSlot(int category) const {
    return Outfit::InstanceIn(WorkingSlots()[category]);
}

void ArmoryWardrobe::OnSelectionChanged() {
    TriedOn.reset();
    if (Selection) TriedOn = IsEquipped() ? *FindWorn(*Selection) : WearableOf(*Selection).Piece;
    UpdatePreview();
    if (!ColorSelection) return;

    const bool bCanDye = Selection && WearableOf(*Selection).bIsColorChangeable && !Armory().Heist;
    ColorSelection->Owner().SetActive(bCanDye);
    if (bCanDye) ColorSelection->SetColor(TriedOn->ColorCode);
}

void ArmoryWardrobe::OnChange_Color() {
    TriedOn->ColorCode = ColorSelection->GetColor();
    UpdatePreview();
    if (!IsEquipped()) return;
    bIsChanged = true;
    Equip();
    Redraw();
}

void ArmoryWardrobe::UpdatePreview() {
    Outfit outfit = Working;
    if (TriedOn) PutOn(outfit, *TriedOn);
    Armory().Figure->Wear(outfit);
}

Json ArmoryWardrobe::SlotsToJson(std::span<const SlotKeys> keys) const {
    Arguments slots;
    for (size_t category = 0; category < keys.size(); ++category) {
        const Outfit::Slot& worn = WorkingSlots()[category];
        if (!worn) continue;
        slots.Set(keys[category].Item, worn->InstanceID);
        slots.Set(keys[category].Detail, worn->ColorCode);
    }
    return slots.Values.empty() ? Json(Formats::NullStringValue) : Json(slots.Values);
}

void ArmoryWardrobe::Describe(Fields& fields) {
    ArmoryList::Describe(fields);
    FIELDS(ColorSelection);
    HANDLERS(OnChange_Color);
}

}  // namespace game
