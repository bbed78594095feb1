#pragma once

#include <functional>
#include <vector>

#include "game/shops/common/ShopScreen.h"
#include "game/shops/preview/FigurePreview.h"

namespace game {

// The wardrobe at home: a figure of the player, and tabs that each change a copy of some of what it wears. In a heist
// it picks the leader's gear and one weapon, and tells the heist instead of the server.
class ArmoryUI : public ShopScreen {
public:
    // What the leader of a heist takes along, as instance ids, and whom to tell.
    struct HeistInventory {
        CurrentGear_Json Gear;
        EquipmentSlot Weapon;
        std::function<void(const CurrentGear_Json&)> OnGearUpdated;
        std::function<void(const EquipmentSlot&)> OnWeaponUpdated;
    };

    using ShopScreen::Initialize;
    // Opens it for a heist.
    void Initialize(HeistInventory inventory, Action onExitInventory);

    // What the figure wears while no tab is changing it.
    Outfit SavedOutfit() const;
    void RefreshRepairHints();

    void Describe(Fields& fields) override;

    Ref<FigurePreview> Figure;
    std::optional<HeistInventory> Heist;

private:
    // They show the way to the repair button while the armour is worn down.
    std::vector<Ref<Object>> RepairHints;
};

}  // namespace game
