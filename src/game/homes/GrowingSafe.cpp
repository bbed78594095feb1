#include "game/homes/GrowingSafe.h"

#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"

namespace game {

void GrowingSafe::ShowLevel(int level) {
    SafePicture->SetActive(level < CELLAR_LEVEL);
    SafePicture->SetLocalScale(Utility::LinearGraph(0, SmallestScale, CELLAR_LEVEL - 1, 1, level, true));
    CellarPicture->SetActive(level >= CELLAR_LEVEL);
}

void GrowingSafe::Describe(Fields& fields) {
    FIELDS(SafePicture, CellarPicture, SmallestScale);
}
REGISTER_COMPONENT(GrowingSafe);

}  // namespace game
