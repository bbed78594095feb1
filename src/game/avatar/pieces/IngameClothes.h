#pragma once

#include "game/avatar/pieces/WornPiece.h"
#include "rules/items/ItemInstances.h"

namespace rules {
ENUM_NAMES(EClothesPlacement, None, Eyewear, Top, Bottom, Dress, Special);
}

namespace game {

// A garment or a pair of glasses on a figure. A dress or a special outfit excludes a top, a bottom and each other.
class IngameClothes : public ItemPiece<Clothes, ClothesInstance> {
public:
    void UpdateColor(Color color) override;
    void Takeoff() { Remove(); }
    // Clear if it leaves the forearms bare.
    Color LongSleeves() const { return SleeveColor * ClothesColor; }

    void Describe(Fields& fields) override;

    EClothesPlacement Placement = EClothesPlacement::None;
    // For copies of this piece: white unless the item's colour can be changed.
    Color ClothesColor;

private:
    std::vector<WornPiece*> Rivals(const Character& figure) const override;
    void SetSlot(Character& figure, bool bIsWorn) override;

    // That of its long sleeves before they are dyed.
    Color SleeveColor{0, 0, 0, 0};
};

}  // namespace game
