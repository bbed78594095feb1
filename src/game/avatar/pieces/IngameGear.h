#pragma once

#include "game/avatar/pieces/WornPiece.h"
#include "rules/items/ItemInstances.h"

namespace rules {
ENUM_NAMES(EGearPlacement, Head, Body, Arm, Forearm, Thigh, Leg);
}

namespace game {

// A piece of protective gear on a figure seen from the front. The shops also spawn one alone, for its store sprite.
class IngameGear : public ItemPiece<Gear, GearInstance> {
public:
    const Sprite& GetStoreSprite() const { return (*MainLayer.Sprites)[StorePreviewIndex]; }
    // A full mask or a helmet takes the place of the hair and the face.
    bool DoesHideCustomizations() const { return bHideCustomizations; }

    void ChangeVisibility(bool bIsVisible) override;
    void UpdateCoverDirection() { Draw(*MainLayer.Sprites, CoverPlacement); }
    void Unequip() { Remove(); }

    void Describe(Fields& fields) override;

    EGearPlacement Placement = EGearPlacement::Head;

private:
    std::vector<WornPiece*> Rivals(const Character& figure) const override;
    void SetSlot(Character& figure, bool bIsWorn) override;

    void ShowCustomizations(Character& figure, bool bAreVisible) const;

    Placements CoverPlacement;
    int StorePreviewIndex = 0;
    bool bHideCustomizations = false;
};

}  // namespace game
