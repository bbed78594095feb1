/*
 * Gives world text its starting style and adds the box to the inherited fields.
 */
#include "engine/text/WorldText.h"

namespace engine {

WorldText::WorldText() {
    Style = {.Family = EFont::Title, .Size = 0.36f};
}

void WorldText::Describe(Fields& fields) {
    Drawn::Describe(fields);
    FIELDS(Size);
}
REGISTER_COMPONENT(WorldText);

}  // namespace engine
