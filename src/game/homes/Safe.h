#pragma once

#include "engine/text/TextComponent.h"
#include "game/frame/world/Opener.h"

namespace game {

// The safe in a home. It grows with its level until it becomes a cellar, and opens its upgrade screen.
class Safe : public Opener {
public:
    static constexpr int SAFE_SPRITE_LEVEL_LIMIT = 10;

    static bool IsFullyUpgraded();

    void OnClick(const TapHit& hit) override;
    void UpdateSafe();

    void Describe(Fields& fields) override;

private:
    void OnCreated() override { UpdateSafe(); }

    Ref<Object> SafePicture;
    Ref<Object> CellarPicture;
    Ref<Object> UpgradeBadge;
    Ref<TextComponent> SafeCapacity;
    // The picture's scale at level 0. It is whole at the last level before the cellar.
    float SmallestScale = 1;
};

}  // namespace game
