#include "engine/render/SpriteRenderer.h"
#include "engine/templates/Fields.h"
#include "game/stage/tutorial/TutorialManager.h"

namespace game {
namespace {

// The mark on something in the world that is worth a tap. During the first tutorial most of those ignore taps, so the
// marks stay away and leave the pointing to the pointer.
class WorldHint : public SpriteRenderer {
public:
    void Draw(DrawList& list, const Affine& view) const override {
        if (TutorialManager::IsCompleted()) SpriteRenderer::Draw(list, view);
    }
};
REGISTER_COMPONENT(WorldHint);

}  // namespace
}  // namespace game
