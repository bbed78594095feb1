#include "server/runner/Function.h"
#include "strings/Tutorial.h"

namespace server {
namespace {

constexpr int STORED = 2;
constexpr int LAST_TYPE = StringLibrary::Tutorial::TutorialTexts.size() - 1;
// The sign bit stays unused.
constexpr int TYPES_PER_WORD = 31;

// Marks one series of tutorial texts as seen.
Reply UpdateTutorial(Call& call) {
    const int type = call.Arguments.Int("Type", 0, LAST_TYPE);
    int& seen = type < TYPES_PER_WORD ? call.Player.Tutorial2 : call.Player.Tutorial3;
    seen |= 1 << (type % TYPES_PER_WORD);
    return STORED;
}

const Function FUNCTION{API::UpdateTutorial, UpdateTutorial};

}  // namespace
}  // namespace server
