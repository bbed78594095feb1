#pragma once

#include <vector>

#include "game/avatar/Character.h"
#include "game/frame/assets/PendingLoads.h"

namespace game {

// The people at the windows, each with an outfit and something to do, and the photo of the one who is wanted.
class SniperCrowd : public Component {
public:
    // `loads` waits until the figure is there and dressed.
    void Add(Object& window, int order, bool bIsTarget, PendingLoads& loads);
    // Stands the target's double in front of the camera.
    void TakePortrait(Object& camera, PendingLoads& loads);
    // From afar they move a little less smoothly, which halves the work.
    void ShowClosely(bool bIsClose);
    // The key of the words for what the target is doing.
    std::string_view Clue() const;

    void Describe(Fields& fields) override;

    std::vector<Ref<Character>> Characters;
    Ref<Character> Target;

private:
    void Arrange(Character& figure, int order) const;

    Sprite BottleSprite;
};

}  // namespace game
