#include "engine/render/SpriteRenderer.h"
#include "engine/templates/Fields.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/TutorialManager.h"

namespace game {
namespace {

// Greys out a marker for as long as the first tutorial has it ignore taps.
class TutorialVeil : public SpriteRenderer {
public:
    void Draw(DrawList& list, const Affine& view) const override {
        // A mini-game takes its taps without asking the tutorial.
        if (!TutorialManager::Instance || GameManager::Instance->CurrentGameplay) return;
        if (!TutorialManager::Instance->CanInteractWith(Owner())) SpriteRenderer::Draw(list, view);
    }
};
REGISTER_COMPONENT(TutorialVeil);

}  // namespace
}  // namespace game
