#pragma once

#include "game/frame/text/Countdown.h"
#include "game/map/Place.h"
#include "game/stage/world/Opener.h"

namespace game {

// The desk at which goods are traded. It shows how long the roads are still being watched.
class TradeTerminal : public Opener, public IPlacePart {
public:
    void Initialize(Action onReady) override;
    // Follows the time of the next delivery anew.
    void StartTimer();
    virtual DateTime NextTime() const = 0;

    void Describe(Fields& fields) override;

protected:
    void OnOpened() override;

private:
    void OnClosed() override;

    Ref<Countdown> CountdownText;
};

}  // namespace game
