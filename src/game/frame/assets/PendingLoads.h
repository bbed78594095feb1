#pragma once

#include <memory>

#include "game/frame/Game.h"

namespace game {

// The wait for several things that each report when they are ready, in any order and perhaps at once:
//
//     Figure->UpdateClothes(top, Loads.Expect());
//     HiddenPackage->Initialize(Loads.Expect());
//     Loads.WhenAllDone(Bound(this, &Shop::Open));
class PendingLoads {
public:
    // The callback for one more thing. It may be called more than once, and after this wait is gone.
    Action Expect();
    bool IsDone() const { return Shared->Missing == 0; }
    // At once if nothing is missing. It keeps working after this wait is gone, so a local one will do.
    void WhenAllDone(Action onAllDone);

private:
    struct State {
        int Missing = 0;
        Action OnAllDone;
    };

    std::shared_ptr<State> Shared = std::make_shared<State>();
};

}  // namespace game
