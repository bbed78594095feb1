/*
 * Gives each kind of impact its sound, its puff or splash and, on scenery, a bullet hole.
 * Initialize starts three pools, IsReady tells when all of them can be used, and the play and hit
 * calls then draw on them. Holes are apart from the pools: a fixed ring of renderers, reused in
 * turn and only hidden between rooms. Draw order is worked out from what was hit, except on the
 * player's own cover, which has a fixed one.
 */
#include "game/combat/raid/RaidEffects.h"

#include "engine/physics/TapShape.h"
#include "game/avatar/Character.h"
#include "game/frame/world/Interactable.h"
#include "strings/Gameplay.h"

namespace game {
namespace {

constexpr int POOL_NUM_OF_OBJECTS = 150;
constexpr int POOL_INCREMENT = 10;
constexpr float MISS_VFX_SCALE = 0.25f;
constexpr float HIT_VFX_SCALE = 0.25f;
// The player's own cover is much nearer.
constexpr float NEAR_MISS_VFX_SCALE = 0.7f;
constexpr float SPLASH_SPEED = 0.5f;
// Above what was hit.
constexpr int EFFECT_ORDER = 60;
constexpr int HOLE_ORDER = 10;
// Just under the 800 at which RaidPlayer draws the player's figure, so puffs on the cover stay
// behind it.
constexpr int MY_COVER_EFFECT_ORDER = 760;

constexpr float FULL_VOLUME = 1;
constexpr float IMPACT_VOLUME = 0.5f;
constexpr float HIT_SOUND_DELAY = 0.1f;

float AnyAngle() {
    return Random::Looks().Range(0.f, 360.f);
}

}  // namespace

void RaidEffects::Initialize() {
    PoolMissEffect.Initialize(GameplayKeys::SoftBodyVFX, POOL_NUM_OF_OBJECTS, POOL_INCREMENT, &Owner());
    PoolHitEffect.Initialize(GameplayKeys::SplashFrontVFX, POOL_NUM_OF_OBJECTS, POOL_INCREMENT, &Owner());
    PoolSoundEffect.Initialize(POOL_NUM_OF_OBJECTS, POOL_INCREMENT, &Owner());
}

bool RaidEffects::IsReady() const {
    return PoolMissEffect.IsReady() && PoolHitEffect.IsReady() && PoolSoundEffect.IsReady();
}

void RaidEffects::ClearBulletHoles() {
    // NextHole is left as it is: the next room can start at any slot, since all are hidden.
    for (const auto& hole : BulletHoles) hole->Owner().SetActive(false);
}

void RaidEffects::PlayShot(const Held<SoundClip>& shot, float delay) {
    PoolSoundEffect.PlayShot(shot, delay);
}

void RaidEffects::DropShell(bool bIsShotgun) {
    PoolSoundEffect.DropShell(bIsShotgun ? ShotgunShellDropSounds : ShellDropSounds);
}

void RaidEffects::PlayReload(const Held<SoundClip>& reload) {
    PoolSoundEffect.Play(reload, FULL_VOLUME, 1);
}

void RaidEffects::HitScenery(const TapShape& scenery, Vec2 point) {
    // The scenery needs a sprite that this search can find. If it is drawn at 200, the hole goes
    // to 210 and the puff to 260, so the puff covers the hole.
    const int order = scenery.Owner().FindInChildren<SpriteRenderer>()->SortingOrder();
    Puff(point, order + EFFECT_ORDER, MISS_VFX_SCALE);
    LeaveHole(point, order + HOLE_ORDER);
    PoolSoundEffect.PlayAny(scenery.Owner().IsInLayers(ELayers::Wood) ? HitWoodSounds : HitConcreteSounds,
                            IMPACT_VOLUME);
}

void RaidEffects::HitEnemy(const Character& enemy, Vec2 point) {
    PoolSoundEffect.PlayAny(HitFleshSounds, IMPACT_VOLUME);
    ShotEffect* splash = PoolHitEffect.GetObjectFromPool();
    // The sound has been played by now, so a dry pool costs only the splash.
    if (!splash) return;
    splash->Owner().SetLocalScale(HIT_VFX_SCALE);
    splash->Owner().SetLocalAngle(AnyAngle());
    splash->SetSpeed(SPLASH_SPEED);
    splash->Play(point, enemy.GetLayerOrder() + EFFECT_ORDER);
}

void RaidEffects::WhizPast() {
    PoolSoundEffect.PlayAny(BulletWhizSounds, IMPACT_VOLUME);
}

void RaidEffects::HitMyCover(Vec2 point) {
    Puff(point, MY_COVER_EFFECT_ORDER, NEAR_MISS_VFX_SCALE);
    PoolSoundEffect.PlayAny(HitWoodSounds, IMPACT_VOLUME);
}

void RaidEffects::HitMe(bool bOnArmor) {
    PoolSoundEffect.PlayAny(bOnArmor ? ArmorHitSounds : HitFleshSounds, FULL_VOLUME, HIT_SOUND_DELAY);
}

void RaidEffects::Puff(Vec2 point, int sortingOrder, float scale) {
    ShotEffect* puff = PoolMissEffect.GetObjectFromPool();
    if (!puff) return;
    puff->Owner().SetLocalScale(scale);
    puff->Play(point, sortingOrder);
}

void RaidEffects::LeaveHole(Vec2 point, int sortingOrder) {
    // The count wraps round the list: with 20 holes, shot 0 and shot 20 both use slot 0. The list
    // must not be empty, as a remainder by zero is undefined.
    SpriteRenderer& hole = *BulletHoles[NextHole++ % BulletHoles.size()];
    hole.SetSortingOrder(sortingOrder);
    hole.Owner().SetPosition(point);
    hole.Owner().SetLocalAngle(AnyAngle());
    hole.Owner().SetActive(true);
}

void RaidEffects::Describe(Fields& fields) {
    FIELDS(HitFleshSounds, HitConcreteSounds, HitWoodSounds, ShellDropSounds, ShotgunShellDropSounds);
    FIELDS(BulletWhizSounds, ArmorHitSounds, BulletHoles);
}
REGISTER_COMPONENT(RaidEffects);

}  // namespace game
