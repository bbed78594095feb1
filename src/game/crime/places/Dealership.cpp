#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/map/Place.h"
#include "strings/PlayerPreferences.h"

namespace game {
namespace {

// The car or the motorcycle dealership. Its theft point and its buy point look after themselves; it marks which of them
// is worth a tap.
class Dealership : public Place {
public:
    void RefreshHints() override {
        const auto& next = Account().NextTimes;
        const bool bCanSteal = (bSellsMotorcycles ? next.MotorcycleDealership : next.CarDealership) <= Time::Now();
        const bool bHasNews = AllItems().NewItems.HasUnseen(bSellsMotorcycles ? PlayerPreferences::NewMotorcycles
                                                                              : PlayerPreferences::NewCars);
        for (const auto& hint : StealHints) hint->SetActive(bCanSteal);
        for (const auto& hint : NewVehicleHints) hint->SetActive(bHasNews);
    }

    void Describe(Fields& fields) override {
        Place::Describe(fields);
        FIELDS(bSellsMotorcycles, StealHints, NewVehicleHints);
    }

private:
    bool bSellsMotorcycles = false;
    std::vector<Ref<Object>> StealHints;
    std::vector<Ref<Object>> NewVehicleHints;
};
REGISTER_COMPONENT(Dealership);

}  // namespace
}  // namespace game
