#include "game/map/PlaceSigns.h"

#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/casino/scratchcards/Scratchcards.h"
#include "game/frame/Utility.h"
#include "game/homes/HomeHints.h"
#include "game/trading/port/Container.h"
#include "strings/Places.h"

namespace game {
namespace {

using NextTime = PlayerTimers::NextTime;
using Discount = Tuning::Discount;
using LevelLimit = Tuning::LevelLimit;

// From this level of its headquarters a gang has a garage, and can run arms.
constexpr int GANG_TRADING_LEVEL = 2;
constexpr int LAST_UPGRADABLE_GANG_LEVEL = 3;

bool Always() {
    return true;
}

template <DateTime NextTime::*ACTIVITY>
bool IsDue() {
    return Account().NextTimes.*ACTIVITY <= Time::Now();
}

template <int Discount::*... KINDS>
bool IsOff() {
    return ((Account().Discounts.*KINDS > 0) || ...);
}

constexpr auto AreVehiclesOff = IsOff<&Discount::DiscountVehicle>;
constexpr auto IsPropertyOff = IsOff<&Discount::DiscountProperty>;

bool HasLevel(int LevelLimit::*feature) {
    return Account().Level >= Account().LevelLimits.*feature;
}

bool HasMuseumLoot() {
    return Account().HasMuseumLoot();
}

bool HasBusinessForSale() {
    return !Utility::CheckAllSet(Account().Businesses, std::ssize(Account().BusinessesData));
}

bool OwnsWarehouse() {
    return Account().MyWarehouse.bHasBought;
}

bool OwnsContainer() {
    return CanOpen(EContainer::Green) || CanOpen(EContainer::Yellow);
}

bool CanPlayForFree() {
    return IsDue<&NextTime::WheelSpin>() || Scratchcards::SetOnOffer();
}

// Unlike the safe's own mark, this one stays when the safe can grow no more.
bool HasNewsAtHome() {
    return AllItems().NewItems.IsSafehouseMansionHintActive() || HomeHints::IsSafeFull() || Account().NeedsArmor() ||
           HomeHints::HasUnreadNews() || HomeHints::HasUnansweredOffer();
}

template <EGangPermissions PERMISSION>
bool MayTrade() {
    const auto& gang = Account().MyGang;
    return gang && gang->Level >= GANG_TRADING_LEVEL && gang->MyMembership().May(PERMISSION);
}

bool HasGangNews() {
    if (!Account().MyGang) return HasLevel(&LevelLimit::Gang);
    const GangRecord& gang = *Account().MyGang;
    const Tuning::GangHQ& hq = Account().GangHQData;
    const GangMember_Json& me = gang.MyMembership();

    const bool bNeedsSafe = gang.Safe.Money >= gang.Safe.Capacity && gang.Level < std::ssize(hq.SafeLimits) &&
                            gang.Safe.Level < hq.SafeLimits[gang.Level];
    const bool bCanAffordHQ = gang.Level <= LAST_UPGRADABLE_GANG_LEVEL &&
                              gang.Level + 1 < std::ssize(hq.UpgradeCosts) &&
                              gang.Safe.Money >= hq.UpgradeCosts[gang.Level + 1];
    return gang.MyShare > 0 || !gang.BountyList.empty() || (me.May(EGangPermissions::Safe) && bNeedsSafe) ||
           (me.May(EGangPermissions::Applications) && !gang.Applications.empty()) ||
           (me.May(EGangPermissions::UpgradeHQ) && bCanAffordHQ);
}

constexpr PlaceSigns ALL_SIGNS[] = {
    {.Place = Places::Safehouse, .HasNews = HasNewsAtHome, .HasComeDue = HomeHints::IsTracking},
    {.Place = Places::Mansion,
     .HasNews = [] { return Account().bHasBoughtMansion && HasNewsAtHome(); },
     .HasComeDue = [] { return Account().bHasBoughtMansion && HomeHints::IsTracking(); },
     .HasDiscount = [] { return IsPropertyOff() && !Account().bHasBoughtMansion; }},

    {.Place = Places::GasStation, .HasComeDue = IsDue<&NextTime::GasStation>, .HasBonus = Always},
    {.Place = Places::ConvenienceStore, .HasComeDue = IsDue<&NextTime::ConvenienceStore>, .HasBonus = Always},
    {.Place = Places::JewelryStore, .HasComeDue = IsDue<&NextTime::JewelryStore>, .HasBonus = Always},
    {.Place = Places::Museum,
     .HasComeDue = [] { return HasMuseumLoot() && IsDue<&NextTime::Museum>(); },
     .HasBonus = HasMuseumLoot},
    {.Place = Places::Heist,
     .HasComeDue = [] { return HasLevel(&LevelLimit::Heist) && IsDue<&NextTime::Heist>(); },
     .HasBonus = Always},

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
    {.Place = Places::GunStore,
     .HasNews = [] { return AllItems().NewItems.IsGunStoreHintActive(); },
     .HasDiscount = IsOff<&Discount::DiscountWeapon, &Discount::DiscountAmmo, &Discount::DiscountGear>},
    {.Place = Places::ClothingStore, .HasNews = [] { return AllItems().NewItems.IsClothingStoreHintActive(); }},

    {.Place = Places::StreetRace, .HasComeDue = IsDue<&NextTime::StreetRace>, .HasBonus = Always},
    {.Place = Places::ShootingRange, .HasComeDue = IsDue<&NextTime::ShootingRange>, .HasBonus = Always},
    {.Place = Places::Casino, .HasComeDue = CanPlayForFree},

    {.Place = Places::Hospital,
     .HasNews = [] { return Account().IsHurt(); },
     .HasDiscount = IsOff<&Discount::DiscountBlood>},
    {.Place = Places::Bank, .HasNews = [] { return HasLevel(&LevelLimit::BankAccount) && !Account().bHasBankAccount; }},
    {.Place = Places::WeddingHall, .HasNews = [] { return !Account().Marriage.Proposals.empty(); }},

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
    {.Place = Places::Gang,
     .HasNews = HasGangNews,
     .HasComeDue = [] { return MayTrade<EGangPermissions::ArmsTrafficking>() && IsDue<&NextTime::ArmsTrafficking>(); },
     .HasBonus = MayTrade<EGangPermissions::ArmsTrafficking>,
     .HasDiscount =
         [] { return Account().MyGang ? AreVehiclesOff() && MayTrade<EGangPermissions::Garage>() : IsPropertyOff(); }},
};

}  // namespace

const PlaceSigns& SignsOf(std::string_view place) {
    static constexpr PlaceSigns NONE;
    const PlaceSigns* found = std::ranges::find(ALL_SIGNS, place, &PlaceSigns::Place);
    return found == std::end(ALL_SIGNS) ? NONE : *found;
}

}  // namespace game
