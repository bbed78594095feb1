#pragma once

#include <optional>

#include "game/frame/text/Countdown.h"
#include "game/map/Place.h"
#include "game/stage/world/Opener.h"
#include "rules/casino/Scratchcards.h"

namespace game {

// The scratchcard stand, with the time until the next set over it.
class Scratchcards : public Opener, public IPlacePart {
public:
    // When the running period ends. Empty when none runs.
    static std::optional<DateTime> PeriodEnd();
    // What the player could take just now.
    static std::optional<EScratchcardSet> SetOnOffer();

    void Initialize(Action onReady) override;

    void Describe(Fields& fields) override;

private:
    void OnClosed() override { ShowCooldown(); }
    void ShowCooldown();

    Ref<Countdown> CountdownText;
};

}  // namespace game
