/*
 * Pages through a gang's vehicles and shows for the current one its payload, timers and whether it
 * can be chosen. Show copies the garage into Vehicles in date order, and the pager calls
 * UpdateVehicle, which reads that copy. A countdown that runs out calls UpdateVehicle again, so
 * the button and the fields follow the clock.
 */
#include "game/trading/market/TransportPicker.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/account/items/Portraits.h"
#include "game/frame/text/Phrases.h"
#include "rules/trading/Transports.h"
#include "strings/Formats.h"

namespace game {

void TransportPicker::Show(const GangRecord& gang) {
    Vehicles.clear();
    for (const std::string& id : gang.Garage_SortedByDate) Vehicles.push_back(gang.Garage.at(id));
    Pages->Show(static_cast<int>(Vehicles.size()), [this](int, int) { UpdateVehicle(); });
}

// The pointer leads into Vehicles, so it holds until the next Show, which clears the list.
const GangGarageInstance* TransportPicker::CurrentVehicleInstance() const {
    return Vehicles.empty() ? nullptr : &Vehicles.at(Pages->CurrentPage());
}

void TransportPicker::UpdateVehicle() {
    const GangGarageInstance* vehicle = CurrentVehicleInstance();
    if (!vehicle) return;
    const Vehicle& model = AllItems().AllVehicles.At(vehicle->ItemID);
    const TransportVehicle_Json payload = PayloadOf(Account(), model.ID);
    VehiclePreview->SetSprite(PortraitOf(model));
    VehicleName->SetLiteral(GetVehicleName(model));
    PayloadBox->SetText(InCrates(payload.CapacityBox));
    PayloadUnit->SetText(InUnits(payload.CapacityUnit));

    ShowTimer(*CooldownTimeText, vehicle->NextTime);
    // A vehicle that is not impounded gets a default DateTime, so that an old ImpoundTime is not
    // counted down.
    ShowTimer(*ImpoundTimeText, vehicle->bIsImpounded ? vehicle->ImpoundTime : DateTime());
    ImpoundedText->SetActive(vehicle->bIsImpounded);
    SelectButton->SetInteractable(!vehicle->bIsImpounded && vehicle->NextTime <= Time::Now());
}

// An end equal to now counts as over, which agrees with the `<=` for SelectButton.
void TransportPicker::ShowTimer(Countdown& timer, DateTime end) {
    if (end > Time::Now()) return timer.Start(end, Bound(this, &TransportPicker::UpdateVehicle));
    // Stopped before the empty mark is written, since the timer may still be running for the
    // vehicle shown before.
    timer.Stop();
    timer.Owner().Find<TextComponent>()->SetText(std::string(Formats::EmptyField));
}

void TransportPicker::Describe(Fields& fields) {
    FIELDS(Pages, VehiclePreview, VehicleName, PayloadBox, PayloadUnit, CooldownTimeText, ImpoundTimeText);
    FIELDS(ImpoundedText, SelectButton);
}
REGISTER_COMPONENT(TransportPicker);

}  // namespace game
