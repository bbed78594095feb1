#pragma once

#include "game/frame/Game.h"
#include "rules/heist/Heist.h"
#include "rules/records/Equipment.h"

namespace game {

// What the local player has put into a heist. It is a copy, since the result may come when the room is gone.
struct HeistStake {
    bool bIsLeader = false;
    EquipmentSlot WeaponInstanceID;
    int ArmorPoints = 0;
    EquipmentSlot VehicleInstanceID;
    bool bIsOnMotorcycle = false;
};

// Enters the player's share and the cooldown into the account. True when the level rose.
bool BookHeist(const HeistResult& result, const HeistStake& stake);
// The same when the lobby has closed, and only the HUD is left to tell of it.
void BookUnseenHeist(const HeistResult& result, const HeistStake& stake);

}  // namespace game
