#pragma once

namespace game {

// An automatic gearbox whose gears share the top speed evenly, and the engine speed that goes with it. Speeds are km/h.
class Gearbox {
public:
    static constexpr int REVERSE = 0;

    Gearbox() = default;
    Gearbox(float topSpeed, int numofGears) : SpeedPerGear(topSpeed / numofGears), NumofGears(numofGears) {}

    void Step(float speed, bool bIsReversing, float seconds);
    void LeaveReverse() { CurrentGear = 1; }
    // Whether the engine can add to that speed just now.
    bool CanPull(float speed, bool bIsReversing) const;

    int GetCurrentGear() const { return CurrentGear; }
    // From 0 at idle to 1 at the red line.
    float GetRPMRatio() const { return CurrentRPMRatio; }

private:
    float MaxSpeed(int gear) const;
    float RPMRatioAt(float speed) const;
    void ChooseGear(float speed);

    float SpeedPerGear = 1;
    int NumofGears = 1;
    int CurrentGear = 1;
    float CurrentRPMRatio = 0;
    float TargetRPMRatio = 0;
    bool bIsShifting = false;
};

}  // namespace game
