#include "server/steps/Tutorial.h"

#include <algorithm>

namespace server {
namespace {

// The last step that the server has seen done. The game may report any step, so its word earns no second try.
struct TutorialRecord {
    static constexpr std::string_view KEY = "Tutorial";

    int Passed = 0;
};
BOOST_DESCRIBE_STRUCT(TutorialRecord, (), (Passed))

}  // namespace

bool OwesTutorialStep(const Player& player, int step) {
    return !player.Tutorial1.bIsCompleted && player.Recall<TutorialRecord>().value_or(TutorialRecord{}).Passed < step;
}

void PassTutorialStep(Player& player, int step) {
    if (!OwesTutorialStep(player, step)) return;
    player.Remember(TutorialRecord{step});
    player.Tutorial1.Step = std::max(player.Tutorial1.Step, step + 1);
}

}  // namespace server
