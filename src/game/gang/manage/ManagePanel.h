#pragma once

#include "game/frame/Game.h"

namespace game {

// One of the panels behind the management screen's tiles.
class ManagePanel : public Component {
public:
    // Takes the place of the tiles, and starts afresh.
    void Open();
    // Draws what it shows of the gang, without touching what the player has entered.
    virtual void UpdateDetails() {}

    void Describe(Fields& fields) override;

protected:
    virtual void OnOpened() {}
    virtual void OnClick_Back();
    // For the OK of a popup: back to the tiles.
    Action Leaver();

private:
    Ref<Object> Main;
};

}  // namespace game
