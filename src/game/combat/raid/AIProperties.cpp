/*
 * Drives one enemy from nothing but the seconds of each frame. `AI` first fires what is due, then
 * may start a volley, and then moves him between the two spots of his `Beat`. An enemy with cover
 * starts a volley on arriving outside, and one without cover goes by a timer that is independent
 * of his steps. What `IsAiming` and `IsFlashing` tell is read from the same timers.
 */
#include "game/combat/raid/AIProperties.h"

#include "engine/core/Math.h"
#include "engine/core/Random.h"
#include "game/combat/raid/WeaponProperties.h"

namespace game {
namespace {

using enum EAnimationState;

// A time that is drawn anew for each use.
struct SecondsRange {
    float Min;
    float Max;

    float Draw() const { return engine::Random::Play().Range(Min, Max); }
};

// The two spots that an enemy moves between.
struct Beat {
    float InX;
    float OutX;
    float Seconds;
    EAnimationState GoingOut;
    EAnimationState GoingIn;
    SecondsRange StayOut;
};

constexpr float COVER_IN_X = 0.2f, COVER_OUT_X = 0.5f, COVER_TIME = 0.3f;
constexpr float STRAFE_BACKWARD_X = 0.2f, STRAFE_FORWARD_X = 1, STRAFE_TIME = 0.4f;

constexpr Beat COVER{COVER_IN_X, COVER_OUT_X, COVER_TIME, EnemyCoverOut, EnemyCoverIn, {5, 8}};
constexpr Beat STRAFE{STRAFE_BACKWARD_X,  STRAFE_FORWARD_X,    STRAFE_TIME,
                      EnemyStrafeForward, EnemyStrafeBackward, {5, 10}};
constexpr SecondsRange FIRST_WAIT{1, 5};
constexpr SecondsRange STAY_IN{5, 10};
constexpr SecondsRange VOLLEY{3, 5};
constexpr SecondsRange BETWEEN_VOLLEYS{2.5f, 4};

constexpr float SEMI_AUTOMATIC_FIRE_RATE = 0.6f;
// About as long as it takes him to bring the gun up.
constexpr float WARNING_TIME = 0.06f;
constexpr float FLASH_TIME = 0.07f;

}  // namespace

AIProperties::AIProperties(const rules::Weapon& weapon, int health, bool bCover)
    : Damage(weapon.Damage),
      X((bCover ? COVER : STRAFE).InX),
      Pose(bCover ? COVER.GoingIn : EnemyStand),
      bIsSemiAutomatic(!AutomaticShotDelay(weapon)),
      ShotDelay(AutomaticShotDelay(weapon).value_or(SEMI_AUTOMATIC_FIRE_RATE)),
      bHasCover(bCover),
      FullHealth(health),
      Health(health),
      WaitTime(FIRST_WAIT.Draw()) {}

bool AIProperties::AI(float seconds) {
    const bool bFires = bIsFiring && AIShoot(seconds);
    // The wait runs only between volleys. It starts at 0, so an enemy without cover opens his
    // first volley in his first frame, and shoots in the next.
    if (!bHasCover && !bIsFiring && (FireWaitTime -= seconds) <= 0) StartVolley();
    Move(seconds);
    return bFires;
}

void AIProperties::Move(float seconds) {
    const Beat& beat = bHasCover ? COVER : STRAFE;
    if (WaitTime > 0) {
        // The frame that ends the wait only sets the pose, and the movement starts with the
        // following one.
        if ((WaitTime -= seconds) > 0) return;
        if (bHasCover) bIsFiring = false;
        TransitionTime = 0;
        Pose = bIsOut ? beat.GoingIn : beat.GoingOut;
        return;
    }
    TransitionTime += seconds;
    const float done = std::min(TransitionTime / beat.Seconds, 1.f);
    // After 0.1 of the 0.3 seconds, a covered enemy is at 0.3 on his way out, or at 0.4 on his way
    // in.
    X = engine::Lerp(beat.InX, beat.OutX, bIsOut ? 1 - done : done);
    if (TransitionTime > beat.Seconds) OnArrived();
}

void AIProperties::OnArrived() {
    bIsOut = !bIsOut;
    // `bIsOut` has been flipped already, so this is the stay at the spot just reached.
    WaitTime = (bIsOut ? (bHasCover ? COVER : STRAFE).StayOut : STAY_IN).Draw();
    if (bHasCover && bIsOut) StartVolley();
}

void AIProperties::StartVolley() {
    bIsFiring = true;
    CurrentDelay = 0;
    FireTime = VOLLEY.Draw();
    FireWaitTime = BETWEEN_VOLLEYS.Draw();
}

bool AIProperties::AIShoot(float seconds) {
    const bool bFires = CurrentDelay <= 0;
    // What is left over of a frame is not carried on, so there is at most one shot per frame,
    // however short the delay.
    CurrentDelay = bFires ? ShotDelay : CurrentDelay - seconds;
    bIsFiring = (FireTime -= seconds) > 0;
    return bFires;
}

bool AIProperties::TakeDamage(int damage) {
    if (IsDead()) return false;
    // A hit takes at least 1 health, even when its damage is 0.
    Health -= std::max(damage, 1);
    if (IsDead()) bIsFiring = false;
    return IsDead();
}

bool AIProperties::IsAiming() const {
    if (IsDead()) return false;
    return bIsFiring || (bHasCover ? !bIsOut && WaitTime <= 0 : FireWaitTime < WARNING_TIME);
}

bool AIProperties::IsFlashing() const {
    // With a delay of 0.6, the flash lasts while more than 0.53 is left of it.
    return bIsFiring && (!bIsSemiAutomatic || CurrentDelay > ShotDelay - FLASH_TIME);
}

}  // namespace game
