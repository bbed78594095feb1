#pragma once

#include "game/frame/ui/Menu.h"

namespace game {

class ShopScreen;

// One panel of a shop's screen. It starts afresh each time it slides in, and takes no touches while it moves.
class ShopPanel : public Menu {
protected:
    void OnCreated() override;
    void OnFrame() override;
    virtual void ResetUI() = 0;

    Ref<ShopScreen> Base;
};

}  // namespace game
