#pragma once

#include "game/crime/Confinement.h"

namespace game {

// The cell. It is unguarded until the player has tried to break out of it.
class JailCell : public Confinement {
public:
    void ShowGuardians() { Guards->SetActive(true); }

    void Describe(Fields& fields) override;

private:
    void OnInitialized() override;

    Ref<Object> Guards;
};

}  // namespace game
