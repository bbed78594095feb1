#include "rules/TutorialSteps.h"
#include "server/runner/Function.h"

namespace server {
namespace {

constexpr int STORED = 2;
constexpr int ALREADY_COMPLETED = 3;

// A step may also go back: the game reports each event whenever it happens.
Reply UpdateTutorialStep(Call& call) {
    const Tutorial_Json reported{call.Arguments.Int("Step", TutorialSteps::ROBBERY, TutorialSteps::FINISHED),
                                 call.Arguments.Flag("IsCompleted")};
    RefuseIf(call.Player.Tutorial1.bIsCompleted, ALREADY_COMPLETED);
    call.Player.Tutorial1 = reported;
    return STORED;
}

const Function FUNCTION{API::UpdateTutorialStep, UpdateTutorialStep};

}  // namespace
}  // namespace server
