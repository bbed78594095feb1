#include "game/account/items/Items.h"
#include "game/map/SignRules.h"

namespace game {
namespace {

using namespace SignRules;

bool HasMuseumLoot() {
    return Account().HasMuseumLoot();
}

const MapSigns SIGNS{
    {.Place = Places::GasStation, .HasComeDue = IsDue<&NextTime::GasStation>, .HasBonus = Always},
    {.Place = Places::ConvenienceStore, .HasComeDue = IsDue<&NextTime::ConvenienceStore>, .HasBonus = Always},
    {.Place = Places::JewelryStore, .HasComeDue = IsDue<&NextTime::JewelryStore>, .HasBonus = Always},
    {.Place = Places::Museum,
     .HasComeDue = [] { return HasMuseumLoot() && IsDue<&NextTime::Museum>(); },
     .HasBonus = HasMuseumLoot},
    {.Place = Places::CarDealership,
     .HasNews = [] { return AllItems().NewItems.HasUnseen(PlayerPreferences::NewCars); },
     .HasComeDue = IsDue<&NextTime::CarDealership>,
     .HasBonus = Always,
     .HasDiscount = AreVehiclesOff},
    {.Place = Places::MotorcycleDealership,
     .HasNews = [] { return AllItems().NewItems.HasUnseen(PlayerPreferences::NewMotorcycles); },
     .HasComeDue = IsDue<&NextTime::MotorcycleDealership>,
     .HasBonus = Always,
     .HasDiscount = AreVehiclesOff},
    {.Place = Places::StreetRace, .HasComeDue = IsDue<&NextTime::StreetRace>, .HasBonus = Always},
    {.Place = Places::Hospital,
     .HasNews = [] { return Account().IsHurt(); },
     .HasDiscount = IsOff<&Discount::DiscountBlood>},
};

}  // namespace
}  // namespace game
