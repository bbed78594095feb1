#pragma once

#include <vector>

#include "game/combat/ShotEffect.h"
#include "game/combat/SoundPool.h"

namespace engine {
class TapShape;
}

namespace game {

class Character;

// All that is seen and heard of the raid's shots. It comes from pools, so firing spawns nothing; when a pool is dry,
// that effect is left out.
class RaidEffects : public Component {
public:
    void Initialize();
    bool IsReady() const;
    // For the next room.
    void ClearBulletHoles();

    void PlayShot(const Held<SoundClip>& shot, float delay = 0);
    void DropShell(bool bIsShotgun);
    void PlayReload(const Held<SoundClip>& reload);

    // The player's bullets.
    void HitScenery(const TapShape& scenery, Vec2 point);
    void HitEnemy(const Character& enemy, Vec2 point);

    // The enemies' bullets.
    void WhizPast();
    void HitMyCover(Vec2 point);
    void HitMe(bool bOnArmor);

    void Describe(Fields& fields) override;

private:
    void Puff(Vec2 point, int sortingOrder, float scale);
    void LeaveHole(Vec2 point, int sortingOrder);

    SoundPool::Clips HitFleshSounds, HitConcreteSounds, HitWoodSounds, ShellDropSounds, ShotgunShellDropSounds,
        BulletWhizSounds, ArmorHitSounds;
    // The oldest is used again.
    std::vector<Ref<SpriteRenderer>> BulletHoles;
    size_t NextHole = 0;

    ShotEffectPool PoolMissEffect, PoolHitEffect;
    SoundPool PoolSoundEffect;
};

}  // namespace game
