#pragma once

#include "engine/text/TextComponent.h"
#include "game/homes/GrowingSafe.h"
#include "game/stage/world/Opener.h"

namespace game {

// Opens the upgrade of the gang's safe, and is there only while the safe can grow. It also keeps the safe's picture and
// its figures up to date, which every member sees.
class GangSafe : public Opener {
public:
    static bool CanGrow();
    void Refresh();

    void Describe(Fields& fields) override;

private:
    Ref<GrowingSafe> Picture;
    Ref<TextComponent> SafeMoneyText;
};

}  // namespace game
