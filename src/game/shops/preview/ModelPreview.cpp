#include "game/shops/preview/ModelPreview.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/templates/Fields.h"
#include "engine/ui/RectTransform.h"
#include "game/avatar/IngameVehicle.h"
#include "game/frame/assets/SpawnHelper.h"

namespace game {
namespace {

constexpr float ROLL_TIME = 0.35f;
// Back along the line on which a vehicle stands in its 45-degree picture.
constexpr Vec2 ROLL_FROM{1.6f, 0.28f};

}  // namespace

void ModelPreview::Show(const std::string& itemID, std::function<void(Object&)> onReady) {
    const Step present = [this, onReady = std::move(onReady)](const Action& onDone) {
        // After a failed spawn there is nothing to present, but the step must still report that it
        // is done.
        if (Spawned) onReady(*Spawned);
        onDone();
    };
    Follow({std::bind_front(&ModelPreview::Load, this, itemID), present});
}

void ModelPreview::Clear() {
    Follow({[this](const Action& onDone) {
        Replace(nullptr);
        onDone();
    }});
}

void ModelPreview::OnDestroyed() {
    if (Spawned) Spawned->Destroy();
}

void ModelPreview::Load(const std::string& itemID, const Action& onDone) {
    // The item is on the stage already, so the plan goes straight on to onReady.
    if (itemID == SpawnedID) return onDone();
    const auto onSpawned = [preview = Ref(this), itemID, onDone](Object* model) {
        if (preview) {
            preview->Replace(model, itemID);
            onDone();
        } else if (model) {
            model->Destroy();
        }
    };
    SpawnHelper::Spawn(itemID, nullptr, onSpawned);
}

void ModelPreview::Replace(Object* model, std::string itemID) {
    if (Spawned) Spawned->Destroy();
    Spawned = model;
    SpawnedID = std::move(itemID);
    if (StandIn) StandIn->SetActive(!model);
}

void ModelPreview::Describe(Fields& fields) {
    Preview::Describe(fields);
    FIELDS(StandIn);
}

void VehiclePreview::ShowVehicle(const std::string& itemID, bool bLightsOn) {
    Show(itemID, [this, bLightsOn](Object& model) {
        IngameVehicle& vehicle = *model.Find<IngameVehicle>();
        // A vehicle that was kept from an earlier call only has its lights switched, without
        // rolling in again. A new one is placed before the roll starts, because RollIn takes its
        // position at that time as the goal.
        if (!vehicle.bIsInitialized) {
            vehicle.Initialize(nullptr, nullptr);
            vehicle.UpdatePlacement(Spot);
            StartRoutine(RollIn(&model));
        }
        vehicle.TurnOnOffLights(bLightsOn);
    });
}

IngameVehicle* VehiclePreview::SpawnedVehicle() const {
    return Model() ? Model()->Find<IngameVehicle>() : nullptr;
}

Routine VehiclePreview::RollIn(Ref<Object> vehicle) {
    const Vec3 spot = vehicle->Position();
    // The offset shrinks with the square of the time left. At 0.175 of 0.35 seconds, left is 0.5
    // and a quarter of the way remains, (0.4, 0.07), and at the end the vehicle stands exactly on
    // its spot. The loop also ends if the vehicle is destroyed on the way.
    for (float time = 0; vehicle; time += Time::Delta()) {
        const float left = std::max(1 - time / ROLL_TIME, 0.f);
        vehicle->SetPosition(spot + ROLL_FROM * (left * left));
        if (left == 0) break;
        co_await NextFrame();
    }
}

void VehiclePreview::Describe(Fields& fields) {
    ModelPreview::Describe(fields);
    FIELDS(Spot);
}
REGISTER_COMPONENT(VehiclePreview);

void PicturePreview::ClearPicture() {
    SetPicture({});
    Clear();
}

void PicturePreview::SetPicture(const Sprite& picture) {
    ItemPreview->SetSprite(picture.Centered());
    if (!picture) return;
    const Vec2 frame = ItemPreview->Owner().Find<RectTransform>()->Size();
    const float fittingZoom = std::min(frame.x / picture.Size.x, frame.y / picture.Size.y);
    // In a 400 by 200 frame, a 100 by 50 picture would fit at zoom 4, so a MaxZoom of 1 scales the
    // image to 0.25. An 800 by 200 picture fits at 0.5, and the resulting 2 is capped at 1.
    ItemPreview->Owner().SetLocalScale(std::min(MaxZoom / fittingZoom, 1.f));
}

void PicturePreview::Describe(Fields& fields) {
    ModelPreview::Describe(fields);
    FIELDS(ItemPreview, MaxZoom);
}
REGISTER_COMPONENT(PicturePreview);

}  // namespace game
