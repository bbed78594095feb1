#pragma once

#include "game/frame/assets/PendingLoads.h"
#include "game/stage/ui/ActivityResult.h"

namespace game {

// The parent of the screens that follow an activity: the cards, then the new level, then what that level brings.
class ResultScreens : public Component {
public:
    void SpawnResultUI(const ActivityResult& result);
    // Unlike the whole result, this leaves the HUD's messages as they are.
    void SpawnLevelUpUI(Action onShowEnd);
    // From the moment when the cards are called for: over a slow network, their pictures take a while.
    bool IsOpen() const { return !Cards.IsDone() || Owner().ChildCount() > 0; }

private:
    void SpawnCards(const ActivityResult& result, Action next);
    void SpawnLevelUp(Action onShowEnd);

    PendingLoads Cards;
};

}  // namespace game
