#pragma once

#include "game/frame/world/Interactable.h"

namespace game {

// The arrow on a door of a cleared room. It keeps its size on the screen, and when its door is out of view it waits at
// the edge.
class HitmanJobRaidMove : public Component, public IInteractable {
public:
    void Show(int roomIndex);
    void OnClick(const TapHit& hit) override;

    // The room that it leads to.
    int RoomIndex = 0;

private:
    void OnCreated() override { Door = Owner().LocalPosition(); }
    void OnLateFrame() override;

    Vec3 Door;
    float Grown = 0;
};

}  // namespace game
