#include "game/avatar/pieces/IngameClothes.h"

#include "game/avatar/Character.h"

namespace game {

void IngameClothes::UpdateColor(Color color) {
    ClothesColor = Item && Item->bIsColorChangeable ? color : Color();
    WornPiece::UpdateColor(color);
}

std::vector<WornPiece*> IngameClothes::Rivals(const Character& figure) const {
    std::vector<WornPiece*> rivals;
    for (IngameClothes* worn : figure.Worn(Character::CLOTHES_SLOTS)) {
        if (Clash(worn->Placement, Placement)) rivals.push_back(worn);
    }
    return rivals;
}

void IngameClothes::SetSlot(Character& figure, bool bIsWorn) {
    if (Placement == EClothesPlacement::None) return;
    const int category = static_cast<int>(Placement) - static_cast<int>(EClothesPlacement::Eyewear);
    figure.*Character::CLOTHES_SLOTS.at(category) = bIsWorn ? this : nullptr;
}

void IngameClothes::Describe(Fields& fields) {
    WornPiece::Describe(fields);
    FIELDS(Placement, SleeveColor);
}
REGISTER_COMPONENT(IngameClothes);

}  // namespace game
