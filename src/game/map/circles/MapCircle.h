#pragma once

#include <functional>
#include <optional>

#include "engine/render/SpriteRenderer.h"
#include "game/frame/text/Countdown.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/world/Interactable.h"
#include "game/map/circles/CircleTargets.h"

namespace game {

class CirclePlace;

// A timed mark on the map. A tap checks that the player is fit for the job or the attack, and travels to it.
class MapCircle : public Component, public IInteractable {
public:
    // Until its end time, if it has one.
    void Show(const CircleTarget& target);
    void Hide();
    void OnClick(const TapHit& hit) override;

    ECircleType Type{};
    // Empty while it is hidden.
    std::optional<CircleTarget> Target;
    // The ring that pulses.
    Ref<SpriteRenderer> PlaceIcon;

    void Describe(Fields& fields) override;

private:
    using Arrival = std::function<void(CirclePlace&)>;

    void TakeJob();
    void Attack();
    void Confirm(Arrival onArrival);
    void TravelThere(Arrival onArrival);

    Ref<LocalizedText> PlaceText;
    Ref<Countdown> TimeText;
};

}  // namespace game
