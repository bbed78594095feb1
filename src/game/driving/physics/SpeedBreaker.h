#pragma once

namespace game {

// The player's slow motion: it slows the whole game while it is on, and runs on a charge that fast driving refills.
class SpeedBreaker {
public:
    // It comes on only with some charge.
    void Toggle();
    void SwitchOff();
    void Update(float speedKPH, float seconds);

    bool IsOn() const { return bIsOn; }
    float GetAmountRatio() const;

private:
    void Switch(bool bOn);

    // In seconds of game time.
    float Amount = 0;
    float Cooldown = 0;
    bool bIsOn = false;
};

}  // namespace game
