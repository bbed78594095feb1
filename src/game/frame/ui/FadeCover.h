#pragma once

#include "engine/ui/CanvasGroup.h"
#include "game/frame/Game.h"

namespace game {

// The black sheet over the screen. It swallows touches for as long as any of it shows.
class FadeCover : public Component {
public:
    void Black();
    // The latest request wins. One that interrupts the other goes on from where that had got to.
    void Darken();
    void Reveal();

    float Alpha() const { return Opacity; }
    bool IsFading() const { return bIsFadingIn || bIsFadingOut; }

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void OnFrame() override;
    void Cover(float opacity);

    Ref<CanvasGroup> FadeEffectCanvas;
    float FadeSpeed = 1;
    float Opacity = 1;
    bool bIsFadingIn = false;
    bool bIsFadingOut = false;
};

}  // namespace game
