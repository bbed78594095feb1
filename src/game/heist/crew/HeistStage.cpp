/*
 * Puts the crew room's figures, plates, vehicle and map areas into the world and answers which
 * area a point falls on. Each figure and the vehicle spawn under a spot object of their own, and
 * Renew replaces that spot to take the old one away. Spawns end in a callback, so the leader's
 * gear and weapon can be shown once that callback has stored the figure in Leader. What depends on
 * the figure therefore belongs in ShowFigure's onArrived.
 */
#include "game/heist/crew/HeistStage.h"

#include "engine/physics/TapShape.h"
#include "engine/templates/Fields.h"
#include "game/avatar/Character.h"
#include "game/avatar/IngameVehicle.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/stage/GameManager.h"
#include "strings/Characters.h"

namespace game {
namespace {

using ColorLibrary::ConvertColorCodeToColorNoAlpha;

constexpr std::string_view GAMEPLAY_LEADER_CLOSE_PLACEMENT = "HeistLeaderClose";
constexpr std::string_view GAMEPLAY_LEADER_FAR_PLACEMENT = "HeistLeaderFar";
constexpr std::string_view GAMEPLAY_DRIVER_CLOSE_PLACEMENT = "HeistDriverClose";
constexpr std::string_view GAMEPLAY_DRIVER_FAR_PLACEMENT = "HeistDriverFar";
constexpr std::string_view GAMEPLAY_VEHICLE_PLACEMENT = "HeistLobby";

std::string_view PlacementOf(EHeistRole role, bool bIsClose) {
    if (role == EHeistRole::Leader) return bIsClose ? GAMEPLAY_LEADER_CLOSE_PLACEMENT : GAMEPLAY_LEADER_FAR_PLACEMENT;
    return bIsClose ? GAMEPLAY_DRIVER_CLOSE_PLACEMENT : GAMEPLAY_DRIVER_FAR_PLACEMENT;
}

// Eyes and hair are applied whatever their ids hold, while a clothing slot with an empty id is
// skipped. SLOTS pairs an id member with its colour member, so a slot added there is dressed here
// too.
void Dress(Character& figure, const HeistLooks& looks) {
    figure.UpdateCustomization(looks.Eyes, Color());
    figure.UpdateCustomization(looks.Hair, ConvertColorCodeToColorNoAlpha(looks.HairColor));
    for (const auto& [id, color] : HeistLooks::SLOTS) {
        if (!(looks.*id).empty()) figure.UpdateClothes(looks.*id, ConvertColorCodeToColorNoAlpha(looks.*color));
    }
}

}  // namespace

void HeistStage::FadeTo(const CameraSpot& spot) {
    GameManager::Instance->FadeToView(spot.Location, spot.Size);
}

PlayerHUD& HeistStage::Plate(EHeistRole role, bool bIsClose) const {
    if (role == EHeistRole::Leader) return bIsClose ? *LeaderCloseHUD : *LeaderFarHUD;
    return bIsClose ? *DriverCloseHUD : *DriverFarHUD;
}

void HeistStage::ShowFigure(EHeistRole role, bool bIsClose, EGender gender, const HeistLooks& looks, Action onArrived) {
    // The callback has its own copies of looks and onArrived, because the caller's may be gone
    // when the figure arrives. Leader is set before onArrived runs, since ShowLeaderGear and
    // ShowLeaderWeapon return at once without it. If the spawn yields null, onArrived is not run.
    const auto onSpawned = [=, this](Character* figure) {
        if (!figure) return;
        if (role == EHeistRole::Leader) Leader = figure;
        figure->UpdatePlacement(PlacementOf(role, bIsClose));
        Dress(*figure, looks);
        Invoke(onArrived);
    };
    SpawnHelper::Spawn<Character>(gender == EGender::Male ? Characters::MaleCharacter : Characters::FemaleCharacter,
                                  &Renew(role == EHeistRole::Leader ? LeaderSpot : DriverSpot), Bound(this, onSpawned));
}

void HeistStage::RemovePlayer(EHeistRole role) {
    // The fresh spot stays empty. Both plates are hidden because the caller does not say whether
    // the player stood close or far.
    Renew(role == EHeistRole::Leader ? LeaderSpot : DriverSpot);
    for (const bool bIsClose : {false, true}) Plate(role, bIsClose).Owner().SetActive(false);
}

void HeistStage::ShowLeaderGear(const LeaderGear& gear) {
    if (!Leader) return;
    // GEAR_SLOTS is read in step with LeaderGear::SLOTS, so both must list the categories in the
    // same order: the third pair goes with GEAR_SLOTS[2]. A category without chosen gear has its
    // worn piece taken off.
    for (size_t category = 0; const auto& [id, color] : LeaderGear::SLOTS) {
        const Ref<IngameGear> worn = (*Leader).*Character::GEAR_SLOTS[category++];
        if (gear.*id) {
            Leader->UpdateGear(*(gear.*id), ConvertColorCodeToColorNoAlpha(gear.*color));
        } else if (worn) {
            worn->Unequip();
        }
    }
}

// The same gun may have become a pair, which only a new one shows.
void HeistStage::ShowLeaderWeapon(const Weapon* weapon, bool bIsDualWield) {
    if (!Leader) return;
    Leader->RemoveWeapon();
    if (weapon) Leader->UpdateWeapon(weapon->ID, bIsDualWield);
}

void HeistStage::ShowVehicle(const Vehicle* vehicle) {
    Object& spot = Renew(VehicleSpot);
    ShownVehicle = nullptr;
    if (!vehicle) return;
    // The callback keeps the pointer and not a copy, so the vehicle's data must outlive the spawn.
    // Until it runs, ShownVehicle is empty.
    SpawnHelper::Spawn<IngameVehicle>(vehicle->ID, &spot, Bound(this, [this, vehicle](IngameVehicle* spawned) {
                                          if (!spawned) return;
                                          ShownVehicle = spawned;
                                          spawned->Initialize(vehicle, nullptr);
                                          spawned->UpdatePlacement(GAMEPLAY_VEHICLE_PLACEMENT);
                                      }));
}

void HeistStage::Clear() {
    RemovePlayer(EHeistRole::Leader);
    RemovePlayer(EHeistRole::Driver);
    ShowVehicle(nullptr);
}

Object& HeistStage::Renew(Ref<Object>& spot) {
    if (spot) spot->Destroy();
    spot = &Owner().AddChild("Spot");
    return *spot;
}

// An area's position in HeistAreas is its index, here and in GetArea. Selection is tested first:
// with both arguments 2, area 2 gets the selected colour.
void HeistStage::PaintAreas(int selected, int suggested) {
    for (int index = 0; index < std::ssize(HeistAreas); ++index) {
        HeistAreas[index]->SetColor(index == selected    ? ColorLibrary::HeistSelectedAreaColor
                                    : index == suggested ? ColorLibrary::HeistSuggestedAreaColor
                                                         : ColorLibrary::HeistAreaColor);
    }
}

int HeistStage::GetArea(Vec2 worldPoint) const {
    // The first hit wins, so where two shapes overlap the lower index is returned.
    for (int index = 0; index < std::ssize(HeistAreas); ++index) {
        if (HeistAreas[index]->Owner().FindInChildren<TapShape>()->Contains(worldPoint)) return index;
    }
    return NO_AREA;
}

void HeistStage::CameraSpot::Describe(Fields& fields) {
    FIELDS(Location, Size);
}

void HeistStage::Describe(Fields& fields) {
    FIELDS(RoomListCamera, GameplayCamera, MapCamera, InventoryLeaderCamera, InventoryDriverCamera);
    FIELDS(LeaderCloseHUD, LeaderFarHUD, DriverCloseHUD, DriverFarHUD, HeistAreas, Vacancy, VacancyText);
}
REGISTER_COMPONENT(HeistStage);

}  // namespace game
