#include "game/avatar/pieces/IngameGear.h"

#include "game/avatar/Character.h"

namespace game {

void IngameGear::ChangeVisibility(bool bIsVisible) {
    WornPiece::ChangeVisibility(bIsVisible);
    if (OwnCharacter) ShowCustomizations(*OwnCharacter, !bIsVisible);
}

std::vector<WornPiece*> IngameGear::Rivals(const Character& figure) const {
    return Occupant(figure.*Character::GEAR_SLOTS.at(static_cast<int>(Placement)));
}

void IngameGear::SetSlot(Character& figure, bool bIsWorn) {
    figure.*Character::GEAR_SLOTS.at(static_cast<int>(Placement)) = bIsWorn ? this : nullptr;
    if (!bIsWorn) ShowCustomizations(figure, true);
}

// The search finds a bare figure's stand-ins as well as the pieces in its slots.
void IngameGear::ShowCustomizations(Character& figure, bool bAreVisible) const {
    if (!bHideCustomizations) return;
    for (auto* piece : figure.Owner().FindAllInChildren<CharacterCustomization>()) piece->ChangeVisibility(bAreVisible);
}

void IngameGear::Describe(Fields& fields) {
    WornPiece::Describe(fields);
    FIELDS(Placement, CoverPlacement, StorePreviewIndex);
    fields.Add("HideCustomizations", bHideCustomizations);
}
REGISTER_COMPONENT(IngameGear);

}  // namespace game
