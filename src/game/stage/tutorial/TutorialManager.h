#pragma once

#include "game/frame/Singleton.h"
#include "game/stage/tutorial/TutorialHelper.h"
#include "rules/TutorialSteps.h"

namespace game {

// Leads a new player along the first activities, by letting through only the taps that the present step allows. Once
// the tutorial is complete, all of this does nothing.
class TutorialManager : public SceneDirector<TutorialManager> {
public:
    static bool IsCompleted();
    static bool IsAt(int step);

    void SetHelper(TutorialHelper& helper);
    void SetMapHelper(TutorialMapHelper& helper);
    bool CanInteractWith(const Object& button) const;

    // Lets the place say and point anew.
    void Refresh();
    void ShowMapTutorial();
    // Records the step, here and on the server.
    void UpdateTutorial(int step, bool bIsCompleted = false);
    // The same, and the place at once says and points at what comes next.
    void MoveOnTo(int step);
    // Shows the series as soon as the player has been through the cards, popups and fades that come first.
    void SayWhenClear(ETutorialType type) { StartRoutine(AwaitClearScreen(type)); }

private:
    Routine AwaitClearScreen(ETutorialType type);

    Ref<TutorialMapHelper> MapHelper;
    Ref<TutorialHelper> CurrentTutorialHelper;
};

}  // namespace game
