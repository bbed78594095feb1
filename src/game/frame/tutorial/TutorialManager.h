#pragma once

#include "game/frame/Singleton.h"
#include "game/frame/tutorial/TutorialHelper.h"

namespace game {

// Leads a new player along the first activities, by letting through only the taps that the present step allows. Once
// the tutorial is complete, all of this does nothing.
class TutorialManager : public SceneDirector<TutorialManager> {
public:
    static constexpr int FIRST_STEP = 1;

    static bool IsCompleted();

    void SetHelper(TutorialHelper& helper);
    void SetMapHelper(TutorialMapHelper& helper);
    bool CanInteractWith(const Object& button) const;

    // Lets the place say and point anew, after a screen has moved the tutorial on.
    void Refresh();
    void ShowMapTutorial();
    // Records the step, here and on the server.
    void UpdateTutorial(int step, bool bIsCompleted = false);

private:
    Ref<TutorialMapHelper> MapHelper;
    Ref<TutorialHelper> CurrentTutorialHelper;
};

}  // namespace game
