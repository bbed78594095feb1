#pragma once

#include <array>
#include <optional>
#include <string>

#include "game/account/state/PlayerState.h"
#include "game/avatar/Character.h"
#include "game/shops/preview/Preview.h"
#include "rules/items/ItemInstances.h"
#include "rules/records/Equipment.h"

namespace game {

// All that a figure is to wear and hold. It is a value: the armory and the fitting room change a copy of the player's.
struct Outfit {
    // A garment or a piece of gear. One that is only being tried on in a shop has no instance id.
    struct Piece {
        static Piece Of(const ClothesInstance& owned) { return {owned.ItemID, owned.InstanceID, owned.ClothesColor}; }
        static Piece Of(const GearInstance& owned) { return {owned.ItemID, owned.InstanceID, owned.GearColor}; }

        std::string ItemID;
        std::string InstanceID;
        int ColorCode = WHITE_COLOR_CODE;
    };
    using Slot = std::optional<Piece>;

    // What the account says that the player wears, with the first of the equipped weapons.
    static Outfit Mine();
    // Brings the player's figure in the world up to date with the account.
    static void DressPlayer();
    static EquipmentSlot InstanceIn(const Slot& slot) { return slot ? EquipmentSlot(slot->InstanceID) : std::nullopt; }

    // Also takes off what cannot be worn with it.
    void PutOnClothes(const Piece& piece);
    void PutOnGear(const Piece& piece);
    // In place of all the gear. What the player does not own is passed over.
    void SetGear(const CurrentGear_Json& instanceIDs);
    CurrentGear_Json GetGear() const;
    int GetArmor() const;

    // The steps that make a figure match, whatever it has on. The figure must outlive them.
    Preview::Plan DressingPlan(Character& figure) const;

    PlayerProgress::Customization Looks;
    // By category.
    std::array<Slot, Character::NUM_OF_CLOTHES_CATEGORIES> WornClothes;
    std::array<Slot, Character::NUM_OF_GEAR_CATEGORIES> WornGear;
    EquipmentSlot HeldWeapon;
};

}  // namespace game
