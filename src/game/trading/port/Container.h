#pragma once

#include "game/stage/hud/HudHold.h"
#include "game/stage/world/Opener.h"
#include "game/trading/port/ContainerLoot.h"

namespace game {

// The free one when its time has come, and the others while the player has one.
bool CanOpen(EContainer kind);

// The pile at the port. A tap on it leads to the close-up with the container screen, and from there to each drop.
class Container : public Opener {
public:
    // Shows a drop that has been booked. `onCollectedAll` runs when the player has tapped its last prop.
    void OpenContainer(EContainer kind, const Drops_Json& drops, Action onCollectedAll);
    void OnCollectAll() { Loot->CollectAll(); }
    // Back from the drop to the selection.
    void OnCollected();
    // After the free container's time has changed.
    void StartTimer();

    void Describe(Fields& fields) override;

private:
    void OnCreated() override { StartTimer(); }
    void OnOpened() override;
    void OnClosed() override;
    Routine AwaitBlueContainer();

    Vec3 CamLocation;
    float CamSize = 5;
    Vec3 OpenContainerCamLocation;
    float OpenContainerCamSize = 5;
    Ref<ContainerLoot> Loot;
    HudHold Hud;

    RoutineHandle Timer;
};

}  // namespace game
