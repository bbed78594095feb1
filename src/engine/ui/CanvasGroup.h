#pragma once

#include "engine/scene/Component.h"

namespace engine {

// Fades, disables or lets touches through everything on and under its object. The three are independent.
class CanvasGroup : public Component {
public:
    float Alpha = 1;
    bool bInteractable = true;
    bool bBlocksTouches = true;

    // Switches all three together.
    void SetVisible(bool bIsVisible);
    bool IsVisible() const { return Alpha > 0; }

    void Describe(Fields& fields) override;
};

}  // namespace engine
