#pragma once

#include "game/frame/Game.h"

namespace game {

// The picture of a safe, which grows with its level until it becomes a cellar.
class GrowingSafe : public Component {
public:
    void ShowLevel(int level);

    void Describe(Fields& fields) override;

private:
    static constexpr int CELLAR_LEVEL = 10;

    Ref<Object> SafePicture;
    Ref<Object> CellarPicture;
    // The safe's scale at level 0. It is whole at the last level before the cellar.
    float SmallestScale = 1;
};

}  // namespace game
