#pragma once

#include <deque>
#include <functional>

#include "engine/scene/Component.h"
#include "engine/ui/CanvasGroup.h"
#include "game/frame/Game.h"

namespace game {

// Shows the selection of a list, one load at a time, and the latest selection wins. A change is a plan of steps, which
// replaces whatever is left of the plan before. Each step is taken once, so one that achieves nothing ends all the
// same.
class Preview : public Component {
public:
    // It calls `onDone` exactly once, at once or later.
    using Step = std::function<void(Action onDone)>;
    using Plan = std::deque<Step>;

    bool IsLoading() const { return bIsLoading; }

    void Describe(Fields& fields) override;

protected:
    void Follow(Plan plan);

private:
    void OnFrame() override;
    void Advance();

    Ref<CanvasGroup> Loading;
    Plan Steps;
    bool bIsLoading = false;
    float LoadingTime = 0;
};

}  // namespace game
