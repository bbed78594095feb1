#pragma once

#include <string>
#include <vector>

#include "engine/audio/ReverbZone.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/templates/FieldValues.h"
#include "game/avatar/PlacementList.h"
#include "game/avatar/RoadBody.h"
#include "game/avatar/VehicleEngine.h"
#include "game/frame/Game.h"
#include "rules/items/ItemInstances.h"

namespace game {

// A car or motorcycle as the game shows it: parked in a place, as a preview, or from above on the road. It is spawned
// under its catalog id, and shows nothing until it is placed.
class IngameVehicle : public Component {
public:
    // Either may be null. The pictures came with the spawn, so the completion runs inside the call.
    void Initialize(const Vehicle* item, const VehicleInstance* instance, const Action& onInitializeCompleted = {});

    // A place that has no placement hides the vehicle.
    void UpdatePlacement(std::string_view placeName);
    // Keeps the present sorting order if it lies in the window, and otherwise takes `min`. With `max` below `min` the
    // window has no upper end.
    void UpdateLayerOrder(int min, int max);
    void ChangeVisibility(bool bIsVisible);
    // The lights fit the 45-degree picture.
    void TurnOnOffLights(bool bIsOn);
    const Sprite& Picture(EVehicleRotation rotation) const { return (*VehicleSprites)[static_cast<int>(rotation)]; }
    const Sprite& GetPreviewSprite() const { return Picture(EVehicleRotation::Degrees45); }

    // Puts it on the road, where its top view stands, and takes it off again. It must have a catalog item.
    void SetupTopView(bool bIsMyVehicle);
    void DisableTopView();
    // For a vehicle that will never be seen but from above. Its other pictures are by far the larger.
    void KeepOnlyTopView() { VehicleSprites = {}; }
    // Muffles the world for the player in this vehicle. They do nothing on any other.
    void ActivateReverbZone();
    void DeactivateReverbZone();

    void Describe(Fields& fields) override;

    const Vehicle* Item = nullptr;
    // The owned copy that this shows; empty for a vehicle that is not the player's.
    std::string InstanceID;
    Ref<VehicleEngine> Engine;
    // On the top view's object, which is active only while the vehicle is on the road.
    Ref<RoadBody> Physics;
    int CurrentLayer = 1;
    bool bIsInitialized = false;

private:
    void OnDestroyed() override { DeactivateReverbZone(); }

    void SetReverb(EReverbPreset preset, float volume);

    Held<SpriteSet> VehicleSprites;
    Ref<SpriteRenderer> CarRenderer;
    Ref<SpriteRenderer> CarLightsRenderer;
    // Active while the player drives this vehicle. It takes the hearing over from the camera, and carries the reverb.
    Ref<Object> Listener;
    // Some placements are for one type only.
    EVehicleType Type = EVehicleType::Car;
};

}  // namespace game
