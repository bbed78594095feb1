/*
 * Lists for three places which test decides each of their map signs. The entries hold functions,
 * not results, so they can be asked again as the account changes.
 */
#include "game/map/SignRules.h"
#include "game/trading/port/Container.h"
#include "game/trading/property/PropertyHints.h"

namespace game {
namespace {

using namespace SignRules;

bool OwnsWarehouse() {
    return Account().MyWarehouse.bHasBought;
}

bool OwnsContainer() {
    return CanOpen(EContainer::Green) || CanOpen(EContainer::Yellow);
}

// The warehouse's discount depends on ownership: vehicle offers count once it is bought, property
// offers until then.
const MapSigns SIGNS{
    {.Place = Places::Port,
     .HasNews = OwnsContainer,
     .HasComeDue = IsDue<&NextTime::BlueContainer>,
     .HasDiscount = IsOff<&Discount::DiscountContainer>},
    {.Place = Places::Business,
     .HasNews = WantsBusiness,
     .HasDiscount = [] { return IsPropertyOff() && HasBusinessForSale(); }},
    {.Place = Places::Warehouse,
     .HasNews = CanBuyWarehouse,
     .HasComeDue = CanSmuggle,
     .HasBonus = OwnsWarehouse,
     .HasDiscount = [] { return OwnsWarehouse() ? AreVehiclesOff() : IsPropertyOff(); }},
};

}  // namespace
}  // namespace game
