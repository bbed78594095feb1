#pragma once

#include "engine/ui/CanvasGroup.h"
#include "game/frame/Game.h"

namespace game {

// The button in the corner of the game screen, as the rest of the HUD sees it. What it opens is up to a subclass.
class MenuBar : public Component {
public:
    // Shows or hides the button, and with it the jail's or the hospital's overlay. Not before the first tutorial is
    // over.
    void ChangeVisibility(bool bIsVisible);
    virtual void CheckHints() = 0;

    bool bIsOpen = false;

    void Describe(Fields& fields) override;

protected:
    void OnSetUp() override;
    virtual void Close() = 0;

private:
    Ref<CanvasGroup> CharMenu;
    bool bIsShown = true;
};

}  // namespace game
