#include "engine/templates/Fields.h"
#include "game/stage/world/Opener.h"

namespace game {
namespace {

// The screen that presents this release. All that it says is in its template.
class NewFeatureUI : public OpenedScreen {};
REGISTER_COMPONENT(NewFeatureUI);

}  // namespace
}  // namespace game
