#pragma once

#include <vector>

#include "game/combat/jobs/HitmanJobGameplay.h"
#include "game/combat/raid/HitmanJobRaidRoom.h"
#include "game/combat/raid/RaidEffects.h"
#include "game/combat/raid/RaidPlayer.h"
#include "game/frame/world/FloatingText.h"

namespace game {

class HitmanJobRaidUI;

// A hitman job that is fought from room to room, until the target's room is clear. See docs/combat.md.
class HitmanJobRaidGameplay : public HitmanJobGameplay {
public:
    enum class EEnding { Dead, TimeUp, RanAway, KilledTarget };

    RaidPlan Plan() const { return RaidPlan(Message.Difficulty); }
    const IngameWeapon& EnemyWeapon(int roomLevel) const { return *EnemyWeapons.at(roomLevel); }

    // Through a door. Not in the middle of a reload.
    void Move(int roomIndex);
    void OnEnemyShot(const RaidEnemy& enemy);
    void OnRoomCleared(int roomIndex);
    void OnPickupMoney(Vec3 casePosition);
    // Only the first ending counts.
    void EndGame(EEnding ending);

    void Notify(int status) override;
    void FreeMemory() override;
    void Describe(Fields& fields) override;

    // By their numbers in the plan.
    std::vector<Ref<HitmanJobRaidRoom>> Rooms;
    Ref<RaidPlayer> Player;
    Ref<RaidEffects> Effects;
    Ref<HitmanJobRaidUI> GameplayUI;

    Ref<HitmanJobRaidRoom> CurrentRoom;
    int TargetRoom = 0;
    // It may be one that this raid does not use.
    int MoneyCaseRoom = 0;

private:
    Routine InitializeGameplay() override;
    void SpawnEnemyWeapons(PendingLoads& loads);
    void DrawSpecialRooms();
    void OnScreenOpened(HitmanJobRaidUI& screen);

    Ref<FloatingText> MoneyFloatingText;
    // By the level of the room.
    std::vector<Ref<IngameWeapon>> EnemyWeapons;
    int MoneyAmount = 0;
};

}  // namespace game
