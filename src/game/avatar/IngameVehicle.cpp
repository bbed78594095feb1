#include "game/avatar/IngameVehicle.h"

#include "engine/audio/AudioListener.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"

namespace game {
namespace {

constexpr int LIGHTS_PICTURE = 5;
constexpr float MUFFLED_VOLUME = 0.5f;

}  // namespace

REGISTER_COMPONENT(IngameVehicle);

void IngameVehicle::Describe(Fields& fields) {
    FIELDS(VehicleSprites, CarRenderer, CarLightsRenderer, Listener, Engine, Physics, Type);
}

void IngameVehicle::Initialize(const Vehicle* item, const VehicleInstance* instance,
                               const Action& onInitializeCompleted) {
    Item = item;
    InstanceID = instance ? instance->InstanceID : "";
    bIsInitialized = true;
    Invoke(onInitializeCompleted);
}

void IngameVehicle::UpdatePlacement(std::string_view placeName) {
    const VehiclePlacement* placement = PlacementList::Find(placeName, Type);
    ChangeVisibility(placement != nullptr);
    if (!placement) return;

    CarRenderer->SetSprite(Picture(placement->CarRotation));
    TurnOnOffLights(placement->bIsLightsOn);
    Owner().SetPosition(placement->Location);
    Owner().SetRotation(placement->Rotation);
    Owner().SetLocalScale(placement->Scale);
    // Unless a placement gives a window, it means its layer exactly.
    UpdateLayerOrder(placement->MinLayerOrder, std::max(placement->MinLayerOrder, placement->MaxLayerOrder));
}

void IngameVehicle::UpdateLayerOrder(int min, int max) {
    if (CurrentLayer >= min && (max < min || CurrentLayer <= max)) return;
    CurrentLayer = min;
    CarRenderer->SetSortingOrder(min);
    CarLightsRenderer->SetSortingOrder(min + 1);
}

void IngameVehicle::ChangeVisibility(bool bIsVisible) {
    CarRenderer->Owner().SetActive(bIsVisible);
}

void IngameVehicle::TurnOnOffLights(bool bIsOn) {
    const bool bIsLit = bIsOn && VehicleSprites->Count() > LIGHTS_PICTURE;
    CarLightsRenderer->SetSprite(bIsLit ? (*VehicleSprites)[LIGHTS_PICTURE] : Sprite());
}

void IngameVehicle::SetupTopView(bool bIsMyVehicle) {
    const int armor = InstanceID.empty() ? Item->Armor : Account().MyVehicles.at(InstanceID).CurrentArmor;
    Physics->Initialize(*Item, armor, bIsMyVehicle);
    Engine->StartEngine();
    Listener->SetActive(bIsMyVehicle);
}

void IngameVehicle::DisableTopView() {
    Engine->StopEngine();
    DeactivateReverbZone();
    Listener->SetActive(false);
    Physics->Terminate();
}

void IngameVehicle::ActivateReverbZone() {
    SetReverb(EReverbPreset::SewerPipe, MUFFLED_VOLUME);
}

void IngameVehicle::DeactivateReverbZone() {
    SetReverb(EReverbPreset::Off, 1);
}

void IngameVehicle::SetReverb(EReverbPreset preset, float volume) {
    if (!Listener->IsActiveSelf()) return;
    Listener->Find<ReverbZone>()->Preset = preset;
    AudioListener::SetVolume(volume);
}

}  // namespace game
