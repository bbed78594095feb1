#pragma once

#include "game/frame/ui/Menu.h"
#include "game/stage/world/Opener.h"

namespace game {

// The root of a shop's screen. It brings its room into the world and slides its first panel in, and it ends when that
// panel has slid out again. Other panels take turns with the first.
class ShopScreen : public OpenedScreen {
public:
    // For whoever spawns the screen without an entrance. Destroying it is then up to `onExit`.
    void Enter(Action onExit);
    // The panel slides in when the first has slid out, and the other way round when it hides.
    void SwitchTo(Menu& panel);
    // Slides a panel out. If it is the first, that ends the screen.
    void Dismiss(Menu& panel);

    void Describe(Fields& fields) override;

protected:
    void Initialize() override;

private:
    void OnDestroyed() override;

    Ref<Menu> FirstPanel;
    // The scenery behind the panels, if there is any. It is written in the screen's template, in world coordinates.
    Ref<Object> Room;
    Action OnExit;
};

}  // namespace game
