#include "engine/render/SpriteRenderer.h"
#include "game/stage/ui/UIManager.h"

namespace game {
namespace {

// The ring around what the first tutorial wants tapped in a place. While a screen lies over the place, that would only
// draw the eye away from the screen.
class TutorialIndicator : public SpriteRenderer {
public:
    void Draw(DrawList& list, const Affine& view) const override {
        if (UIManager::GetDynamicUITransform().ChildCount() == 0) SpriteRenderer::Draw(list, view);
    }
};
REGISTER_COMPONENT(TutorialIndicator);

}  // namespace
}  // namespace game
