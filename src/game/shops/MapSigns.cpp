#include "game/account/items/Items.h"
#include "game/map/SignRules.h"

namespace game {
namespace {

using namespace SignRules;

const MapSigns SIGNS{
    {.Place = Places::GunStore,
     .HasNews = [] { return AllItems().NewItems.IsGunStoreHintActive(); },
     .HasDiscount = IsOff<&Discount::DiscountWeapon, &Discount::DiscountAmmo, &Discount::DiscountGear>},
    {.Place = Places::ClothingStore, .HasNews = [] { return AllItems().NewItems.IsClothingStoreHintActive(); }},
};

}  // namespace
}  // namespace game
