#include "game/map/Map.h"

#include "engine/templates/Fields.h"

namespace game {

REGISTER_COMPONENT(Map);

}  // namespace game
