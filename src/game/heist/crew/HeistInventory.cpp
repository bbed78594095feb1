/*
 * Turns the items picked in the armory or garage into the figures that the crew, the stage and the
 * other game need. A click asks for a screen, whose spawn handler hands it the current picks and
 * the callbacks for new ones. Each callback looks up the owned item by its instance ID, passes the
 * result to an `Update` method and then sends it. The `Update` methods store and show but don't
 * send, so applying a choice from the other game causes no echo. `Screen` and `bIsAwaitingScreen`
 * track the screen from request to closing.
 */
#include "game/heist/crew/HeistInventory.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/heist/crew/HeistGameplayUI.h"
#include "game/heist/crew/HeistStart.h"
#include "game/heist/lobby/HeistOnlineUI.h"
#include "game/shops/armory/ArmoryUI.h"
#include "game/shops/garage/GarageUI.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Heist.h"
#include "strings/UI.h"

namespace game {
namespace {

// An empty value tells the other game that nothing is chosen any more.
Json IdOrNone(const ItemBase* item) {
    return ToJson(item ? std::optional(item->ID) : std::nullopt);
}

}  // namespace

void HeistInventory::UpdateLeaderGear(const LeaderGear& gear, int armorPoints) {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    room.Crew.LeaderGear = gear;
    room.Crew.LeaderArmorPoints = armorPoints;
    room.Stage().ShowLeaderGear(gear);
}

void HeistInventory::UpdateLeaderWeapon(const Weapon* weapon, bool bIsDualWield, int ammo) {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    room.Crew.LeaderWeapon = weapon;
    // The flag holds only for a weapon that allows it, so readers of `Crew` need not check again.
    room.Crew.bIsLeaderWeaponDualWield = bIsDualWield && weapon && weapon->bCanDualWield;
    room.Crew.LeaderAmmo = ammo;
    room.Stage().ShowLeaderWeapon(weapon, room.Crew.bIsLeaderWeaponDualWield);
}

void HeistInventory::UpdateDriverVehicle(const Vehicle* vehicle, int armor, int seats) {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    // The stage is touched only when the vehicle differs from the last one, so a repair doesn't
    // show the same vehicle anew.
    if (std::exchange(room.Crew.DriverVehicle, vehicle) != vehicle) room.Stage().ShowVehicle(vehicle);
    // Armor is capped at what the vehicle can have: 150 on a vehicle with 120 is stored as 120.
    // Seats never fall below 1, even without a vehicle.
    room.Crew.DriverVehicleArmor = vehicle ? std::min(armor, vehicle->Armor) : 0;
    room.Crew.DriverVehicleSeats = std::max(seats, 1);
    ShowDriverNotReady();
}

void HeistInventory::UpdateDriverVehicleArmor(int armor) {
    const HeistCrew& crew = HeistGameplayUI::Around(*this).Crew;
    // Passing the same vehicle and seats on leaves only the armor to change, but the driver still
    // loses their readiness.
    if (crew.DriverVehicle) UpdateDriverVehicle(crew.DriverVehicle, armor, crew.DriverVehicleSeats);
}

void HeistInventory::ShowDriverNotReady() {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    room.Crew.bIsDriverReady = false;
    // The second argument is true in the driver's own game and false in the leader's, so the
    // driver's plate is found in both.
    room.Stage().Plate(EHeistRole::Driver, !room.Crew.bIsLeader).SetStatus(EHeistStatus::NotReady);
}

void HeistInventory::Close() {
    // Clearing the flag makes a screen that is still on its way destroy itself on arrival.
    // `Screen` is emptied before the old object is destroyed, so it never points to one that is
    // going.
    bIsAwaitingScreen = false;
    if (Screen) std::exchange(Screen, nullptr)->Destroy();
    HeistGameplayUI::Around(*this).BaseUI->ChangeVisiblity(true);
}

// A penalty can take the whole lobby away.
void HeistInventory::OnDestroyed() {
    // Only the screen is removed, since `Close` would also reach for the room's `BaseUI`, which
    // may be going too.
    if (Screen) Screen->Destroy();
}

void HeistInventory::OnClick_Main_Inventory() {
    const HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    if (room.Main->bIsMoving) return;
    if (room.Crew.bIsLeader) return Open(UIKeys::HeistInventoryLeader, &HeistInventory::OnSpawnInventoryLeader);
    Open(UIKeys::HeistInventoryDriver, &HeistInventory::OnSpawnInventoryDriver);
}

// The screen arrives later through the callback, and the first arrival uses up the flag. If two
// clicks ask for two screens, the second finds it false and is destroyed; the same happens after
// `Close`.
template <class T>
void HeistInventory::Open(std::string_view key, void (HeistInventory::*onSpawned)(T&)) {
    bIsAwaitingScreen = true;
    UIManager::OpenScreen<T>(key, this, [this, onSpawned](T& screen) {
        if (!std::exchange(bIsAwaitingScreen, false)) return screen.Owner().Destroy();
        // It is stored before the handler runs, so `Close` can already find the screen from there
        // on.
        Screen = &screen.Owner();
        (this->*onSpawned)(screen);
    });
}

void HeistInventory::OnSpawnInventoryLeader(ArmoryUI& armory) {
    const HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    armory.Initialize({room.Crew.LeaderGearInstanceIDs, room.Crew.LeaderWeaponInstanceID,
                       Bound(this, &HeistInventory::OnGearUpdated), Bound(this, &HeistInventory::OnWeaponUpdated)},
                      Bound(this, &HeistInventory::OnExitInventory));
    Enter(room.Stage().InventoryLeaderCamera, ETutorialType::HeistLeaderInventory);
}

void HeistInventory::OnSpawnInventoryDriver(GarageUI& garage) {
    const HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    garage.Initialize(room.Crew.DriverVehicleInstanceID, Bound(this, &HeistInventory::OnVehicleChanged),
                      Bound(this, &HeistInventory::OnVehicleRepaired), Bound(this, &HeistInventory::OnExitInventory));
    Enter(room.Stage().InventoryDriverCamera, ETutorialType::HeistDriverInventory);
}

// `Close` brings back the visibility taken away here, and `OnExitInventory` looks for the status
// set here to tell whether anything has replaced it.
void HeistInventory::Enter(const HeistStage::CameraSpot& spot, ETutorialType tutorial) {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    room.BaseUI->ChangeVisiblity(false);
    room.SetStatus(EHeistStatus::InInventory);
    HeistStage::FadeTo(spot);
    UIManager::CloseStats();
    UIManager::ShowTutorial(tutorial);
}

void HeistInventory::OnExitInventory() {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    Close();
    HeistStage::FadeTo(room.Stage().GameplayCamera);
    // A change of vehicle has put "not ready" on both plates already.
    if (room.OwnPlate().Status() == EHeistStatus::InInventory) room.SetStatus();
}

void HeistInventory::OnGearUpdated(const CurrentGear_Json& instanceIDs) {
    LeaderGear gear;
    int armorPoints = 0;
    // `category` counts along with `SLOTS`, so the order of the two must agree. It rises within
    // the lookup, before a slot can be skipped, so an empty slot doesn't shift those after it.
    for (int category = 0; const auto& [id, color] : LeaderGear::SLOTS) {
        const auto* owned = FindByID(Account().MyGear, FindSlot(instanceIDs, category++)->value_or(""));
        // A slot without an owned item keeps its default look and adds no armor: pieces of 10 and
        // 5 around an empty slot make 15.
        if (!owned) continue;
        gear.*id = owned->ItemID;
        gear.*color = owned->GearColor;
        armorPoints += owned->Definition->Armor;
    }
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    // The instance IDs stay here for the next opening of the armory. The other game gets item IDs,
    // colors and the total.
    room.Crew.LeaderGearInstanceIDs = instanceIDs;
    UpdateLeaderGear(gear, armorPoints);
    room.Send(HeistKeys::RPC_UpdateLeaderGear, {ToJson(ToText(gear)), ToJson(armorPoints)});
}

void HeistInventory::OnWeaponUpdated(const EquipmentSlot& instanceID) {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    HeistCrew& crew = room.Crew;
    // The exchange stores the new pick and compares the old one, so choosing the same weapon again
    // sends nothing.
    if (std::exchange(crew.LeaderWeaponInstanceID, instanceID) == instanceID) return;
    const auto* owned = FindByID(Account().MyWeapons, instanceID.value_or(""));
    // Without an owned match a default instance stands in, so the update and the call need no
    // branch of their own.
    const WeaponInstance weapon = owned ? *owned : WeaponInstance();
    UpdateLeaderWeapon(weapon.Definition, weapon.bIsDualWield, weapon.CurrentAmmo);
    room.Send(HeistKeys::RPC_UpdateLeaderWeapon,
              {IdOrNone(weapon.Definition), Json(weapon.bIsDualWield), ToJson(weapon.CurrentAmmo)});
}

void HeistInventory::OnVehicleChanged(const EquipmentSlot& instanceID) {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    if (std::exchange(room.Crew.DriverVehicleInstanceID, instanceID) == instanceID) return;
    const auto* owned = FindByID(Account().MyVehicles, instanceID.value_or(""));
    const Vehicle* vehicle = owned ? owned->Definition : nullptr;
    const int armor = owned ? owned->CurrentArmor : 0;
    const int seats = vehicle ? vehicle->Seats : 0;
    UpdateDriverVehicle(vehicle, armor, seats);
    // `Start` is told only after `Crew` holds the new vehicle.
    room.Start->OnVehicleUpdated();
    room.Send(HeistKeys::RPC_UpdateDriverVehicle, {IdOrNone(vehicle), ToJson(armor), ToJson(seats)});
}

void HeistInventory::OnVehicleRepaired(const std::string& instanceID) {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    // The garage can repair any vehicle owned, but only the one chosen for the heist concerns the
    // crew.
    if (instanceID != room.Crew.DriverVehicleInstanceID || !room.Crew.DriverVehicle) return;
    // A repair restores full armor, so 40 of 120 becomes 120. The call below sends the value
    // stored by this update.
    UpdateDriverVehicleArmor(room.Crew.DriverVehicle->Armor);
    room.Start->OnVehicleUpdated();
    room.Send(HeistKeys::RPC_UpdateDriverVehicleArmor, {ToJson(room.Crew.DriverVehicleArmor)});
}

void HeistInventory::Describe(Fields& fields) {
    HANDLERS(OnClick_Main_Inventory);
}
REGISTER_COMPONENT(HeistInventory);

}  // namespace game
