#include "game/driving/physics/SpeedBreaker.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "game/frame/Game.h"

namespace game {
namespace {

constexpr float SPEED_BREAKER_TIME_SCALE = 0.25f;
// Shortened alike, so that the physics still takes fifty steps in a real second.
constexpr float SPEED_BREAKER_FIXED_TIME_SCALE = 0.005f;
constexpr float SPEED_BREAKER_MAX_AMOUNT = 4;
constexpr float SPEED_BREAKER_REFILL_SPEED = 0.4f;
// How long an empty charge takes to begin refilling.
constexpr float SPEED_BREAKER_COOLDOWN = 3;
constexpr float SPEED_BREAKER_THRESHOLD_SPEED = 40;

}  // namespace

void SpeedBreaker::Toggle() {
    Switch(!bIsOn && Amount > 0);
}

void SpeedBreaker::SwitchOff() {
    if (bIsOn) Switch(false);
}

void SpeedBreaker::Switch(bool bOn) {
    bIsOn = bOn;
    Time::SetScale(bOn ? SPEED_BREAKER_TIME_SCALE : 1);
    Time::SetFixedStep(bOn ? SPEED_BREAKER_FIXED_TIME_SCALE : Time::DEFAULT_FIXED_STEP);
}

void SpeedBreaker::Update(float speedKPH, float seconds) {
    if (bIsOn) {
        Amount = std::max(Amount - seconds, 0.f);
        Cooldown = 0;
        if (Amount == 0) SwitchOff();
    } else if (speedKPH > SPEED_BREAKER_THRESHOLD_SPEED) {
        if (Amount == 0) Cooldown += seconds;
        if (Amount == 0 && Cooldown < SPEED_BREAKER_COOLDOWN) return;
        Amount = std::min(Amount + SPEED_BREAKER_REFILL_SPEED * seconds, SPEED_BREAKER_MAX_AMOUNT);
    }
}

float SpeedBreaker::GetAmountRatio() const {
    return Amount / SPEED_BREAKER_MAX_AMOUNT;
}

}  // namespace game
