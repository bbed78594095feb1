#include "game/driving/physics/Gearbox.h"

#include "engine/core/Math.h"

namespace game {
namespace {

// How fast the engine speed ratio changes in a shift, which lasts until it has got there.
constexpr float SHIFTING_SPEED = 1;
constexpr float SHIFT_UP_RATIO = 0.75f;
constexpr float SHIFT_DOWN_RATIO = 0.25f;
constexpr float REVERSE_SHARE_OF_FIRST = 0.5f;

}  // namespace

void Gearbox::Step(float speed, bool bIsReversing, float seconds) {
    if (!bIsShifting) {
        if (bIsReversing) {
            CurrentGear = REVERSE;
        } else {
            ChooseGear(speed);
        }
    }
    if (bIsShifting) {
        CurrentRPMRatio = engine::MoveToward(CurrentRPMRatio, TargetRPMRatio, SHIFTING_SPEED * seconds);
        bIsShifting = CurrentRPMRatio != TargetRPMRatio;
    } else {
        CurrentRPMRatio = RPMRatioAt(speed);
    }
}

bool Gearbox::CanPull(float speed, bool bIsReversing) const {
    return bIsReversing ? speed < MaxSpeed(REVERSE) : speed < MaxSpeed(CurrentGear) && !bIsShifting;
}

float Gearbox::MaxSpeed(int gear) const {
    return SpeedPerGear * (gear == REVERSE ? REVERSE_SHARE_OF_FIRST : static_cast<float>(gear));
}

float Gearbox::RPMRatioAt(float speed) const {
    return std::min(speed / MaxSpeed(CurrentGear), 1.f);
}

void Gearbox::ChooseGear(float speed) {
    const float ratio = RPMRatioAt(speed);
    if (ratio > SHIFT_UP_RATIO && CurrentGear < NumofGears) {
        ++CurrentGear;
    } else if (ratio < SHIFT_DOWN_RATIO && CurrentGear > 1) {
        --CurrentGear;
    } else {
        return;
    }
    bIsShifting = true;
    TargetRPMRatio = RPMRatioAt(speed);
}

}  // namespace game
