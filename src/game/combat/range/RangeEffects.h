#pragma once

#include "game/combat/AimedGun.h"
#include "game/combat/ShotEffect.h"
#include "game/combat/SoundPool.h"
#include "game/frame/world/FloatingText.h"

namespace game {

// All that is seen and heard of the range's shots. It comes from pools, so firing spawns nothing.
class RangeEffects : public Component {
public:
    void Initialize();
    bool IsReady() const;

    // One of the range's five pistols.
    void RaiseGun(int weaponIndex);
    void LowerGun() { Gun->Lower(); }
    void Hit(Vec2 point, int points, Color color);
    void Miss(Vec2 point);

    void Describe(Fields& fields) override;

private:
    void Fire(Vec2 point, ShotEffectPool& impacts, const SoundPool::Clips& impactSounds);

    Ref<AimedGun> Gun;
    Held<SpriteSet> AimedSprites;
    SoundPool::Clips WeaponSounds, HitSounds, MissSounds, ShellDropSounds;
    int WeaponIndex = 0;
    // The oldest is used again.
    std::vector<Ref<Object>> BulletHoles;
    size_t NextHole = 0;
    // Above it is the sky.
    float HighestHole = 0;

    ShotEffectPool PoolHitEffect, PoolMissEffect;
    SoundPool PoolSoundEffect;
    FloatingTextPool PoolFloatingText;
};

}  // namespace game
