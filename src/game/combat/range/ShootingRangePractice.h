#pragma once

#include <optional>
#include <vector>

#include "game/frame/text/Countdown.h"
#include "game/frame/world/Interactable.h"
#include "game/map/Place.h"
#include "game/stage/ui/ActivityResult.h"

namespace game {

// The range's booth. It owns a practice from the tap to the reward card.
class ShootingRangePractice : public Component, public IInteractable, public IPlacePart {
public:
    void Initialize(Action onReady) override;
    void OnClick(const TapHit& hit) override;

    // For the mini-game: when its screen is ready, when the time is up, and when the player has read the result.
    void MoveCamera();
    void SendResult(int score, float accuracy);
    void GoBack();

    void Describe(Fields& fields) override;

private:
    void ShowCooldown();
    void StartPractice();

    Vec3 CamLocation;
    float CamSize = 5;
    Ref<Countdown> CountdownText;
    Ref<Object> CountdownPlate;
    std::vector<Ref<Object>> PracticeHints;

    Vec3 PreviousCamLocation;
    float PreviousCamSize = 5;
    // Once the run is settled.
    std::optional<ActivityResult> Card;
};

}  // namespace game
