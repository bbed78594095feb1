#pragma once

#include <vector>

#include "engine/text/TextComponent.h"
#include "engine/ui/Image.h"
#include "game/account/state/GangRecord.h"
#include "game/frame/text/Countdown.h"
#include "game/frame/ui/PagedList.h"

namespace game {

// The gang's vehicles, one a page, to choose which of them makes an arms run.
class TransportPicker : public Component {
public:
    // Starts at the first, with the garage as it is now.
    void Show(const GangRecord& gang);
    // Null while the garage is empty.
    const GangGarageInstance* CurrentVehicleInstance() const;

    void Describe(Fields& fields) override;

private:
    void UpdateVehicle();
    void ShowTimer(Countdown& timer, DateTime end);

    Ref<PagedList> Pages;
    Ref<Image> VehiclePreview;
    Ref<TextComponent> VehicleName, PayloadBox, PayloadUnit;
    Ref<Countdown> CooldownTimeText, ImpoundTimeText;
    Ref<Object> ImpoundedText;
    Ref<Button> SelectButton;

    std::vector<GangGarageInstance> Vehicles;
};

}  // namespace game
