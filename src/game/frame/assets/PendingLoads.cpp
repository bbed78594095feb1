#include "game/frame/assets/PendingLoads.h"

#include <utility>

namespace game {

Action PendingLoads::Expect() {
    ++Shared->Missing;
    return [state = Shared, bHasReported = std::make_shared<bool>()] {
        if (std::exchange(*bHasReported, true)) return;
        if (--state->Missing == 0) Invoke(std::exchange(state->OnAllDone, nullptr));
    };
}

void PendingLoads::WhenAllDone(Action onAllDone) {
    if (IsDone()) return Invoke(std::move(onAllDone));
    Shared->OnAllDone = std::move(onAllDone);
}

}  // namespace game
