#pragma once

#include "engine/render/SpriteRenderer.h"
#include "game/heist/crew/HeistCrew.h"
#include "game/heist/crew/PlayerHUD.h"

namespace game {

class Character;
class IngameVehicle;

enum class EHeistRole { Leader, Driver };

// The crew room's part of the world: the two figures with their plates, the vehicle, the map with its areas, and the
// spots from which the camera sees them.
class HeistStage : public Component {
public:
    struct CameraSpot {
        Vec3 Location;
        float Size = 5;

        void Describe(Fields& fields);
    };

    static void FadeTo(const CameraSpot& spot);

    // The local player stands close, and the other further back.
    PlayerHUD& Plate(EHeistRole role, bool bIsClose) const;
    // `onArrived` is for what the figure is to carry by then.
    void ShowFigure(EHeistRole role, bool bIsClose, EGender gender, const HeistLooks& looks, Action onArrived = {});
    void RemovePlayer(EHeistRole role);
    // Each does nothing until the leader's figure is there.
    void ShowLeaderGear(const LeaderGear& gear);
    void ShowLeaderWeapon(const Weapon* weapon, bool bIsDualWield);
    // Null for none.
    void ShowVehicle(const Vehicle* vehicle);
    void Clear();

    void PaintAreas(int selected, int suggested);
    // NO_AREA outside them all.
    int GetArea(Vec2 worldPoint) const;

    void Describe(Fields& fields) override;

    CameraSpot RoomListCamera, GameplayCamera, MapCamera, InventoryLeaderCamera, InventoryDriverCamera;
    Ref<IngameVehicle> ShownVehicle;
    // Stands in for the driver until there is one, and names the room to the leader, who may have to tell them.
    Ref<Object> Vacancy;
    Ref<LocalizedText> VacancyText;

private:
    // An empty object to spawn under, in place of the last. A spawn that is still under way goes with that.
    Object& Renew(Ref<Object>& spot);

    Ref<PlayerHUD> LeaderCloseHUD, LeaderFarHUD, DriverCloseHUD, DriverFarHUD;
    std::vector<Ref<SpriteRenderer>> HeistAreas;

    Ref<Object> LeaderSpot, DriverSpot, VehicleSpot;
    Ref<Character> Leader;
};

}  // namespace game
