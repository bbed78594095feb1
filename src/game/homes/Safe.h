#pragma once

#include "engine/text/TextComponent.h"
#include "game/homes/GrowingSafe.h"
#include "game/stage/world/Opener.h"

namespace game {

// The safe in a home, which opens its upgrade screen.
class Safe : public Opener {
public:
    static bool IsFullyUpgraded();

    void OnClick(const TapHit& hit) override;
    void UpdateSafe();

    void Describe(Fields& fields) override;

private:
    void OnCreated() override { UpdateSafe(); }

    Ref<GrowingSafe> Picture;
    Ref<Object> UpgradeBadge;
    Ref<TextComponent> SafeCapacity;
};

}  // namespace game
