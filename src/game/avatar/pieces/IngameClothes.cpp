#include "game/avatar/pieces/IngameClothes.h"

#include "game/avatar/Character.h"

namespace game {
namespace {

// Two pieces exclude each other when they cover the same part of the body.
unsigned CoveredParts(EClothesPlacement placement) {
    enum : unsigned { EYES = 1, CHEST = 2, LEGS = 4 };
    switch (placement) {
        case EClothesPlacement::Eyewear: return EYES;
        case EClothesPlacement::Top: return CHEST;
        case EClothesPlacement::Bottom: return LEGS;
        case EClothesPlacement::Dress:
        case EClothesPlacement::Special: return CHEST | LEGS;
        case EClothesPlacement::None: break;
    }
    return 0;
}

}  // namespace

void IngameClothes::UpdateColor(Color color) {
    ClothesColor = Item && Item->bIsColorChangeable ? color : Color();
    WornPiece::UpdateColor(color);
}

std::vector<WornPiece*> IngameClothes::Rivals(const Character& figure) const {
    std::vector<WornPiece*> rivals;
    for (IngameClothes* worn : figure.Worn(Character::CLOTHES_SLOTS)) {
        if (CoveredParts(worn->Placement) & CoveredParts(Placement)) rivals.push_back(worn);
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
