#pragma once

#include <vector>

#include "game/account/calls/Reply.h"
#include "game/frame/text/Countdown.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/world/Interactable.h"
#include "game/map/Place.h"
#include "rules/crime/Robbery.h"

namespace game {

// A store's robbery point. It says what there is to take, and owns a robbery from the tap to its settlement.
class Steal : public Component, public IInteractable, public IPlacePart {
public:
    void Initialize(Action onReady) override;
    void OnClick(const TapHit& hit) override;

    // For the mini-game: when its screen is ready, and when the player runs.
    void MoveCamera();
    void SendResult(int64_t totalTake, float chanceofSuccess);

    void Describe(Fields& fields) override;

private:
    bool IsOpen() const;
    void ShowCooldown();
    void StartRobbery(int64_t potentialTake);

    ECrimeType CrimeType = ECrimeType::GasStation;
    // The mini-game is played out of sight of the place.
    Vec3 GameplayLocation;
    Vec3 CamLocation;
    float CamSize = 5;

    Ref<TextComponent> MoneyText;
    Ref<LocalizedText> ChanceText;
    Ref<Countdown> CountdownText;
    Ref<Object> CountdownPlate;
    std::vector<Ref<Object>> StealHints;
};

}  // namespace game
