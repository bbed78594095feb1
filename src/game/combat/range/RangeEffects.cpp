/*
 * Shows and sounds each shot at the range from four pools that Initialize sets up; IsReady tells
 * when all of them can be used. RaiseGun picks the pistol, and Hit and Miss both go through Fire,
 * then add a floating score or a bullet hole.
 */
#include "game/combat/range/RangeEffects.h"

#include "strings/Formats.h"
#include "strings/Gameplay.h"

namespace game {
namespace {

constexpr int POOL_NUM_OF_OBJECTS = 30;
constexpr int POOL_INCREMENT = 5;
constexpr Vec2 FLOATING_TEXT_OFFSET{0.2f, 0.2f};
constexpr int FLOATING_TEXT_ORDER = 50;
constexpr int IMPACT_ORDER = 40;
constexpr float IMPACT_SCALE = 0.6f;
constexpr float IMPACT_VOLUME = 0.7f;

}  // namespace

void RangeEffects::Initialize() {
    PoolHitEffect.Initialize(GameplayKeys::SoftBodyVFX, POOL_NUM_OF_OBJECTS, POOL_INCREMENT, &Owner());
    PoolMissEffect.Initialize(GameplayKeys::MetalVFX, POOL_NUM_OF_OBJECTS, POOL_INCREMENT, &Owner());
    PoolSoundEffect.Initialize(POOL_NUM_OF_OBJECTS, POOL_INCREMENT, &Owner());
    PoolFloatingText.Initialize(POOL_NUM_OF_OBJECTS, POOL_INCREMENT, &Owner(), FLOATING_TEXT_ORDER);
}

bool RangeEffects::IsReady() const {
    return PoolHitEffect.IsReady() && PoolMissEffect.IsReady() && PoolSoundEffect.IsReady() &&
           PoolFloatingText.IsReady();
}

void RangeEffects::RaiseGun(int weaponIndex) {
    // Kept for Fire, which picks the sound of the shot by it.
    WeaponIndex = weaponIndex;
    Gun->Raise(*AimedSprites, weaponIndex, Owner().Position().XY(), 1);
}

void RangeEffects::Hit(Vec2 point, int points, Color color) {
    Fire(point, PoolHitEffect, HitSounds);
    PoolFloatingText.Show(Format(Formats::Number, points), color, point + FLOATING_TEXT_OFFSET);
}

void RangeEffects::Miss(Vec2 point) {
    Fire(point, PoolMissEffect, MissSounds);
    // The shot has already been seen and heard; only the hole is left out.
    if (point.y > Owner().Position().y + HighestHole) return;
    // Goes round the list, so with 5 holes the sixth miss moves the first one. The list must not
    // be empty, as its size is the divisor.
    Object& hole = *BulletHoles[NextHole++ % BulletHoles.size()];
    hole.SetPosition(point);
    hole.SetActive(true);
}

void RangeEffects::Fire(Vec2 point, ShotEffectPool& impacts, const SoundPool::Clips& impactSounds) {
    Gun->Fire(point);
    // The pool may have none to give; the shot then goes without an impact but keeps its sounds.
    if (ShotEffect* impact = impacts.GetObjectFromPool()) {
        impact->Owner().SetLocalScale(IMPACT_SCALE);
        impact->Play(point, IMPACT_ORDER);
    }
    PoolSoundEffect.PlayShot(WeaponSounds.at(WeaponIndex));
    PoolSoundEffect.DropShell(ShellDropSounds);
    PoolSoundEffect.PlayAny(impactSounds, IMPACT_VOLUME);
}

void RangeEffects::Describe(Fields& fields) {
    FIELDS(Gun, AimedSprites, WeaponSounds, HitSounds, MissSounds, ShellDropSounds, BulletHoles, HighestHole);
}
REGISTER_COMPONENT(RangeEffects);

}  // namespace game
