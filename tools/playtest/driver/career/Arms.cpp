// Buying guns and gear, and staying fit to fight.

#include "game/account/items/Items.h"
#include "playtest/driver/career/Pursuits.h"
#include "strings/Places.h"

namespace playtest {
namespace {

using namespace game;

// By category.
constexpr std::array GUN_TABS{"Primary", "Secondary"};
constexpr std::array GEAR_TABS{"HeadTab", "BodyTab", "ArmTab", "ForearmTab", "ThighTab", "LegTab"};
// A gun is replaced by one that costs so many times as much.
constexpr int STEP_UP = 3;

// The dearer the better, of whatever is of use in a raid. The store has no ammunition for one above the player's level.
int64_t MeritOf(const Weapon& weapon) {
    // A merit of 0 keeps an item from ever being the best, as `BestOf` starts from 0 and wants
    // more.
    const bool bIsUseless = weapon.Slot == Weapon::MELEE_SLOT || weapon.RateofFire == "bolt_action";
    return bIsUseless || weapon.Unlock > Account().Level ? 0 : weapon.Price;
}

int64_t MeritOf(const Gear& gear) {
    return gear.Armor;
}

// Returns null if nothing in the category has any merit. Of two equals the one met first stays, so
// at most one item per category is the best and its double is not.
template <class Instance>
const Instance* BestOf(const ByID<Instance>& owned, int category) {
    const Instance* best = nullptr;
    for (const auto& [id, item] : owned) {
        const int64_t toBeat = best ? MeritOf(*best->Definition) : 0;
        if (item.Definition->GetCategory() == category && MeritOf(*item.Definition) > toBeat) best = &item;
    }
    return best;
}

template <class Instance>
int64_t BestMerit(const ByID<Instance>& owned, int category) {
    const Instance* best = BestOf(owned, category);
    return best ? MeritOf(*best->Definition) : 0;
}

// Finds an item that is the best of its category while another, or none, is in the slot. Null
// means that there is nothing to change.
template <class Instance>
const Instance* FindUnequipped(const ByID<Instance>& owned, EquipmentSlot (Belongings::*inSlot)(int) const) {
    for (const auto& [id, item] : owned) {
        const int category = item.Definition->GetCategory();
        if (BestOf(owned, category) == &item && (Account().*inSlot)(category) != id) return &item;
    }
    return nullptr;
}

const WeaponInstance* GunToTakeUp() {
    return FindUnequipped(Account().MyWeapons, &Belongings::GetCurrentWeapon);
}

const GearInstance* GearToPutOn() {
    return FindUnequipped(Account().MyGear, &Belongings::GetCurrentGear);
}

// Whatever is not the best of its category is spare. That takes in second copies and all weapons
// of no merit, such as melee weapons and guns above the player's level.
const WeaponInstance* SpareWeapon() {
    for (const auto& [id, weapon] : Account().MyWeapons) {
        if (BestOf(Account().MyWeapons, weapon.Definition->GetCategory()) != &weapon) return &weapon;
    }
    return nullptr;
}

const char* TabOf(const Weapon& weapon) {
    return weapon.Slot == Weapon::MELEE_SLOT ? "Melee" : GUN_TABS.at(weapon.GetCategory());
}

// In its tab of the armory.
template <class Instance>
auto RowOf(const Instance& item, const std::vector<std::string>& oldestFirst, const ByID<Instance>& owned) {
    // Counts the older items of the same category, so rows start at 0. With a primary, a secondary
    // and another primary, oldest first, the last is in row 1 of its tab.
    return std::count_if(oldestFirst.begin(), std::ranges::find(oldestFirst, item.InstanceID), [&](const auto& id) {
        return owned.at(id).Definition->GetCategory() == item.Definition->GetCategory();
    });
}

// The way in and out that taking up and selling share. The steps start with the weapon picked and
// must end back at the categories, where the armory can be closed.
void UseWeaponRack(Session& session, const WeaponInstance& weapon, std::string_view steps) {
    Do(session, "tap ArmoryDoor\n wait 1\n tap Category/Weapons\n tap {}", TabOf(*weapon.Definition));
    Pick(session, "WeaponsPanel", RowOf(weapon, Account().MyWeapons_SortedByDate, Account().MyWeapons));
    Do(session, "{}\n tap Category/Close\n until no ArmoryUI", steps);
}

void TakeUpGun(Session& session) {
    // The search runs again here and its result is used unchecked, so this may run only while the
    // condition paired with it in `GunCare` holds. The same goes for selling and loading.
    UseWeaponRack(session, *GunToTakeUp(), "tap WeaponsPanel/Equip\n tap WeaponsPanel/Back\n tap Yes");
}

void SellSpareWeapon(Session& session) {
    UseWeaponRack(session, *SpareWeapon(), "tap WeaponsPanel/Sell\n tap Yes\n tap OK\n tap WeaponsPanel/Back");
}

void DressForWork(Session& session) {
    Do(session, "tap ArmoryDoor\n wait 1\n tap Category/Gear");
    // One visit puts on one piece, so several pieces take several visits. Repairs come only when
    // there is nothing better to put on.
    if (const GearInstance* gear = GearToPutOn()) {
        Do(session, "tap {}", GEAR_TABS.at(gear->Definition->GetCategory()));
        Pick(session, "GearPanel", RowOf(*gear, Account().MyGear_SortedByDate, Account().MyGear));
        Do(session, "tap GearPanel/Equip\n tap GearPanel/Back\n tap Yes");
    } else {
        Do(session, "tap GearPanel/Repair\n tap OK\n tap GearPanel/Back");
    }
    Do(session, "tap Category/Close\n until no ArmoryUI");
}

bool NeedsDressing() {
    // True below two thirds of the full armor, reckoned in whole numbers: of 90 points, 59 gives
    // 177 < 180 and asks for a visit, while 60 does not.
    return GearToPutOn() || 3 * Account().ArmorPoints < 2 * Account().MaxArmorPoints;
}

// Buying a gun and buying ammunition differ only in the steps between picking the gun and paying.
// The steps must end where the choice of payment is open.
void UseGunCounter(Session& session, const Weapon& gun, std::string_view steps) {
    Do(session, "tap Counter\n tap Category/Weapons\n tap {}", TabOf(gun));
    Pick(session, "WeaponCounter", gun.ItemName);
    Do(session, "{}\n tap PayMoney\n tap OK\n tap WeaponCounter/Back", steps);
    Do(session, "tap Category/Close\n until no BuyEquipmentUI");
}

void BuyGun(const Weapon& gun, Session& session) {
    UseGunCounter(session, gun, "tap WeaponCounter/Buy");
}

void BuyGear(const Gear& gear, Session& session) {
    Do(session, "tap Counter\n tap Category/Gear\n tap {}", GEAR_TABS.at(gear.GetCategory()));
    Pick(session, "GearCounter", GetGearName(gear));
    Do(session, "tap GearCounter/Buy\n tap PayMoney\n tap OK\n tap GearCounter/Back");
    Do(session, "tap Category/Close\n until no BuyEquipmentUI");
}

int BulletsMissing(const WeaponInstance& gun) {
    return gun.Definition->MaxAmmo - gun.CurrentAmmo;
}

// Nothing is shot before the level at which players may attack each other.
const WeaponInstance* GunToLoad() {
    if (Account().Level < Account().LevelLimits.Murder) return nullptr;
    for (int category = 0; category < std::ssize(GUN_TABS); ++category) {
        const WeaponInstance* gun = BestOf(Account().MyWeapons, category);
        // True when less than a third is loaded: of 30 bullets, 9 leaves 21 > 18 missing, but 10
        // leaves 20, which is not more than 20. The whole refill must be affordable, or the next
        // category gets its turn.
        if (gun && BulletsMissing(*gun) > 2 * gun->CurrentAmmo &&
            BulletsMissing(*gun) * gun->Definition->AmmoPrice <= Account().GetTotalMoney()) {
            return gun;
        }
    }
    return nullptr;
}

void LoadGun(Session& session) {
    const WeaponInstance& gun = *GunToLoad();
    UseGunCounter(session, *gun.Definition,
                  fmt::format("tap NumberofBulletsInput\n type {}\n key Return\n tap BuyAmmo", BulletsMissing(gun)));
}

int BloodMissing() {
    return Account().GetMaxHealthPoints() - Account().HealthPoints;
}

bool NeedsBlood() {
    // True below two thirds of full health: of 100 points, 66 leaves 34 missing and 68 > 66, while
    // 67 gives 66 and is enough. All that is missing must be affordable, as `BuyBlood` orders it
    // at once.
    return 2 * BloodMissing() > Account().HealthPoints &&
           BloodMissing() * Account().BloodPrice.Money <= Account().GetTotalMoney();
}

void BuyBlood(Session& session) {
    Do(session, "tap Doctor\n tap UnitsInput\n type {}\n tap HospitalUI/Buy\n tap PayMoney\n tap OK", BloodMissing());
    Do(session, "tap HospitalUI/CloseButton");
}

}  // namespace

// Pairs each errand with the place where it is done and the check that calls for it. The checks
// read the account afresh, so they follow what earlier errands changed.
std::vector<Pursuit> GunCare() {
    return {{"armory", Places::Safehouse, [] { return GunToTakeUp() != nullptr; }, TakeUpGun},
            {"armory", Places::Safehouse, [] { return SpareWeapon() != nullptr; }, SellSpareWeapon},
            {"armory", Places::Safehouse, NeedsDressing, DressForWork},
            {"ammunition", Places::GunStore, [] { return GunToLoad() != nullptr; }, LoadGun},
            {"blood", Places::Hospital, NeedsBlood, BuyBlood}};
}

// The ammunition at hand, less the blood that is missing.
int64_t WorthOfFitness() {
    // Can be negative: 10 units of blood missing at 5 each and 20 bullets at 3 each make -50 + 60
    // = 10, and without the bullets -50.
    int64_t worth = -BloodMissing() * Account().BloodPrice.Money;
    for (const auto& [id, weapon] : Account().MyWeapons) worth += weapon.CurrentAmmo * weapon.Definition->AmmoPrice;
    return worth;
}

// While there is a spare weapon nothing at all is wished for, gear included, until it is sold.
void WishForArms(std::vector<Wish>& wishes) {
    // The armory has little room.
    if (SpareWeapon()) return;
    for (const Weapon& gun : AllItems().AllWeapons) {
        // With a best gun worth 1000, one at 3000 is passed over and one at 3001 is wished for.
        // With none, any gun of merit will do. Guns above the player's level have no merit, so
        // they are left out until the level is reached.
        if (MeritOf(gun) <= STEP_UP * BestMerit(Account().MyWeapons, gun.GetCategory())) continue;
        // The wish refers to the gun in the item list and does not copy it, so the list must
        // outlive the wish.
        wishes.push_back(
            {gun.ItemName, gun.Unlock, gun.Price, Places::GunStore, std::bind_front(BuyGun, std::cref(gun))});
    }
    for (const Gear& gear : AllItems().AllGear) {
        // Any gain in armor is enough here. Unlike guns, gear above the player's level is wished
        // for too, with its unlock level in the wish.
        if (MeritOf(gear) <= BestMerit(Account().MyGear, gear.GetCategory())) continue;
        wishes.push_back(
            {GetGearName(gear), gear.Unlock, gear.Price, Places::GunStore, std::bind_front(BuyGear, std::cref(gear))});
    }
}

}  // namespace playtest
