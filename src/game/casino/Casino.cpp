#include "game/casino/Casino.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/avatar/IngameVehicle.h"
#include "game/casino/scratchcards/Scratchcards.h"
#include "game/frame/assets/SpawnHelper.h"
#include "strings/Places.h"

namespace game {

// The vehicles stand in the lounge, and are seen once more from the hall, through its arch.
void Casino::Prepare() {
    for (const std::string_view placement : {Places::CasinoShowcaseFar, Places::CasinoShowcaseNear}) {
        Showcase(Account().CasinoWheel.Car, placement);
        Showcase(Account().CasinoWheel.Motorcycle, placement);
    }
}

// A vehicle that this version of the game does not have leaves its spot empty.
void Casino::Showcase(const std::string& itemID, std::string_view placement) {
    const Vehicle* item = AllItems().AllVehicles.Find(itemID);
    if (!item) return;

    const auto onSpawned = [item, placement, onReady = Loads.Expect()](IngameVehicle* vehicle) {
        if (vehicle) {
            vehicle->Initialize(item, nullptr);
            vehicle->UpdatePlacement(placement);
        }
        onReady();
    };
    SpawnHelper::Spawn<IngameVehicle>(itemID, &Owner(), onSpawned);
}

void Casino::RefreshHints() {
    for (const auto& hint : WheelSpinHints) hint->SetActive(Account().NextTimes.WheelSpin <= Time::Now());
    for (const auto& hint : ScratchcardsHints) hint->SetActive(Scratchcards::SetOnOffer().has_value());
}

void Casino::Describe(Fields& fields) {
    Place::Describe(fields);
    FIELDS(WheelSpinHints, ScratchcardsHints);
}
REGISTER_COMPONENT(Casino);

}  // namespace game
