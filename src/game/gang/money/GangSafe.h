#pragma once

#include "engine/text/TextComponent.h"
#include "game/frame/world/Opener.h"

namespace game {

// Opens the upgrade of the gang's safe, and is there only while the safe can grow. It also keeps the safe's picture and
// its figures up to date, which every member sees.
class GangSafe : public Opener {
public:
    static constexpr int SAFE_SPRITE_LEVEL_LIMIT = 10;

    static bool CanGrow();
    void Refresh();

    void Describe(Fields& fields) override;

private:
    Ref<Object> SafePicture;
    Ref<Object> CellarPicture;
    Ref<TextComponent> SafeMoneyText;
    // The picture's scale at level 0. It is whole at the last level before the cellar.
    float SmallestScale = 1;
};

}  // namespace game
