#include "game/frame/Utility.h"
#include "game/map/SignRules.h"
#include "game/trading/port/Container.h"

namespace game {
namespace {

using namespace SignRules;

bool HasBusinessForSale() {
    return !Utility::CheckAllSet(Account().Businesses, std::ssize(Account().BusinessesData));
}

bool OwnsWarehouse() {
    return Account().MyWarehouse.bHasBought;
}

bool OwnsContainer() {
    return CanOpen(EContainer::Green) || CanOpen(EContainer::Yellow);
}

const MapSigns SIGNS{
    {.Place = Places::Port,
     .HasNews = OwnsContainer,
     .HasComeDue = IsDue<&NextTime::BlueContainer>,
     .HasDiscount = IsOff<&Discount::DiscountContainer>},
    {.Place = Places::Business,
     .HasNews = [] { return HasLevel(&LevelLimit::BankAccount) && HasBusinessForSale(); },
     .HasDiscount = [] { return IsPropertyOff() && HasBusinessForSale(); }},
    {.Place = Places::Warehouse,
     .HasNews = [] { return !OwnsWarehouse() && HasLevel(&LevelLimit::Warehouse); },
     .HasComeDue = [] { return OwnsWarehouse() && IsDue<&NextTime::Smuggling>(); },
     .HasBonus = OwnsWarehouse,
     .HasDiscount = [] { return OwnsWarehouse() ? AreVehiclesOff() : IsPropertyOff(); }},
};

}  // namespace
}  // namespace game
