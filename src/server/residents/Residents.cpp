/*
 * Gives every resident in the census a player record and marries the pairs. HouseResidents takes
 * each household both ways round, and each turn is a Perform of its own inside one transaction. A
 * Residency in the private state marks a record as a resident's, and whatever is done to a record
 * that already exists depends on it. Become writes the record from the census, both at the start
 * and when RecoverIfResident finds that a hospital stay is over.
 */
#include "server/residents/Residents.h"

#include <algorithm>

#include "rules/AccountRules.h"
#include "rules/TutorialSteps.h"
#include "server/steps/Inventory.h"
#include "server/steps/Scores.h"

namespace server {
namespace {

// A piece of clothing from the catalog, and its colour as 0xRRGGBB.
struct Garment {
    std::string Item;
    int Color = WHITE_COLOR_CODE;
};
BOOST_DESCRIBE_STRUCT(Garment, (), (Item, Color))

// One resident, as they begin and as they return from the hospital.
struct Resident {
    std::string Name;
    EGender Gender{};
    // No valid level, so an entry that is left at 0 fails Check.
    int Level = 0;
    std::int64_t Cash = 0;
    float ShootingSkill = 0, DrivingSkill = 0;
    Customizations_Json Looks;
    std::vector<Garment> Clothes;
    // The catalog ids of their weapons, gear and vehicle, all in use.
    std::vector<std::string> Equipment;
    Defense_Json Defense;
    // Best scores by the name of their statistic.
    std::map<std::string, int, std::less<>> Scores;
};
BOOST_DESCRIBE_STRUCT(Resident, (),
                      (Name, Gender, Level, Cash, ShootingSkill, DrivingSkill, Looks, Clothes, Equipment, Defense,
                       Scores))

// A married pair.
struct Household {
    Resident First, Second;
};
BOOST_DESCRIBE_STRUCT(Household, (), (First, Second))

// All of them.
struct Census {
    static constexpr std::string_view PATH = "computer/residents.json";

    void Check(const Content& content) const {
        for (const Household& household : Households) {
            CheckResident(household.First, content);
            CheckResident(household.Second, content);
        }
    }

    // The result points into this census and lives no longer than it does. It is null for a name
    // that the census does not have.
    const Resident* Find(std::string_view name) const {
        for (const Household& household : Households) {
            if (household.First.Name == name) return &household.First;
            if (household.Second.Name == name) return &household.Second;
        }
        return nullptr;
    }

    std::vector<Household> Households;

private:
    static void CheckResident(const Resident& resident, const Content& content) {
        const Catalog& items = content.Items();
        const auto isEquipment = [&](const std::string& id) {
            return items.AllWeapons.Find(id) || items.AllGear.Find(id) || items.AllVehicles.Find(id);
        };
        const auto isClothing = [&](const Garment& garment) { return items.AllClothes.Find(garment.Item) != nullptr; };
        Expect(IsCharacterName(resident.Name), resident.Name + " is no name for a player");
        // Become reads the limits at Level - 1. With 10 limits, levels 1 to 9 pass and indices 0
        // to 8 are read.
        Expect(resident.Level >= 1 && resident.Level < std::ssize(content.Tuning().ExperienceLimits),
               resident.Name + " has no such level");
        Expect(
            std::ranges::all_of(resident.Equipment, isEquipment) && std::ranges::all_of(resident.Clothes, isClothing),
            resident.Name + " has something that is not in the catalog");
    }
};
BOOST_DESCRIBE_STRUCT(Census, (), (Households))

// Tells a resident from a player who had the name first.
struct Residency {
    // The name under which Remember and Recall keep it in a player's private state. Changing it
    // would make the residents already stored look like ordinary players.
    static constexpr std::string_view KEY = "Resident";

    DateTime Since;
};
BOOST_DESCRIBE_STRUCT(Residency, (), (Since))

void Equip(Call& call, const std::string& itemID) {
    Player& player = call.Player;
    if (const Weapon* weapon = call.Items.AllWeapons.Find(itemID)) {
        WeaponInstance owned = Grant(call, *weapon);
        // `owned` is a copy, so the ammunition reaches the player's inventory only through Put.
        owned.AddAmmo(weapon->MaxAmmo);
        Put(player, owned);
        *FindSlot(player.CurrentWeapons, weapon->GetCategory()) = owned.InstanceID;
    } else if (const Gear* gear = call.Items.AllGear.Find(itemID)) {
        *FindSlot(player.CurrentGear, gear->GetCategory()) = Grant(call, *gear).InstanceID;
    } else {
        // Whatever is neither a weapon nor gear is taken for a vehicle. CheckResident accepts no
        // fourth kind.
        player.CurrentVehicle = Grant(call, call.Items.AllVehicles.At(itemID)).InstanceID;
    }
}

// The colour is set on a copy and handed back with Put, as the ammunition is in Equip. Two
// garments of one category would share a slot, and the later one would be worn.
void Dress(Call& call, const Garment& garment) {
    const Clothes& clothes = call.Items.AllClothes.At(garment.Item);
    ClothesInstance worn = Grant(call, clothes);
    worn.ClothesColor = garment.Color;
    Put(call.Player, worn);
    *FindSlot(call.Player.CurrentClothes, clothes.GetCategory()) = worn.InstanceID;
}

void EnterScores(Call& call, const Resident& resident) {
    for (const auto& [statistic, score] : resident.Scores) RecordBest(call, call.Player, statistic, score);
}

// Starts the record over in an order that matters: the property is cleared first, because it holds
// the money and the slots that the later steps fill. The player's relations are not reset, apart
// from the defense, so a marriage or a gang outlasts a stay in hospital.
void Become(Call& call, const Resident& resident) {
    Player& player = call.Player;
    static_cast<PlayerProperty&>(player) = {};
    // Members that are not named here return to their defaults. That includes the penalties, so
    // nothing of the hospital stay is left.
    static_cast<PlayerProgress&>(player) = {.HealthPoints = call.Tuning.GetMaxHealthPoints(resident.Level),
                                            .ShootingSkill = resident.ShootingSkill,
                                            .DrivingSkill = resident.DrivingSkill,
                                            .Tutorial1 = {TutorialSteps::FINISHED, true}};
    player.bIsCreated = true;
    player.Gender = resident.Gender;
    player.Customizations = resident.Looks;
    // The list counts from 0 and levels from 1: a resident of level 3 gets the entry at index 2.
    player.Experience = call.Tuning.ExperienceLimits.at(resident.Level - 1);
    player.Money.Cash = resident.Cash;
    player.Defense = resident.Defense;
    // LastSerial is kept, so IDs from NewID do not repeat those of the items dropped here.
    player.Inventory.clear();
    for (const std::string& itemID : resident.Equipment) Equip(call, itemID);
    for (const Garment& garment : resident.Clothes) Dress(call, garment);
    // Runs once the gear is in its slots, since the new progress above left the armor points at 0.
    ResetArmorPoints(call);
    EnterScores(call, resident);
}

// Without a device or a password.
Account OpenAccount(Store& store, const std::string& name, DateTime now) {
    // The new account has no name yet. It is given one on this copy and saved, so that it can be
    // found by that name the next time.
    Account account = store.Accounts.Create({}, now);
    account.DisplayName = name;
    store.Accounts.Save(account);
    return account;
}

// Does one resident's turn, which is repeated whenever HouseResidents runs. A new one is marked
// and written in full, while a known one is only recovered if due, entered on the leaderboards and
// married.
void House(Call& call, const Resident& resident, const Resident& spouse, bool bIsNew) {
    Player& player = call.Player;
    if (bIsNew) {
        player.Remember(Residency{call.Now});
        Become(call, resident);
    }
    // The account was there before and bears no mark, so it belongs to a player who had the name
    // first.
    if (!player.Recall<Residency>()) return;
    RecoverIfResident(call);
    EnterScores(call, resident);

    // When both are new, the first turn finds no partner and marries nobody. The second turn, with
    // the roles swapped, finds the first resident and sets both sides. If a player has the
    // spouse's name, the resident is not married to them.
    Player* partner = call.World.FindPlayerNamed(spouse.Name);
    if (!partner || !partner->Recall<Residency>()) return;
    player.Married = {partner->ID, partner->Name};
    partner->Married = {player.ID, player.Name};
}

}  // namespace

void HouseResidents(Store& store, const Content& content, Random& luck, DateTime now) {
    const boost::json::object noArguments;
    const auto house = [&](const Resident& resident, const Resident& spouse) {
        const auto known = store.Accounts.FindByDisplayName(resident.Name);
        // OpenAccount runs only if the name is unknown, and `known` stays empty afterwards, which
        // is how House learns that the resident is new.
        Perform(store, content, luck, now, known ? *known : OpenAccount(store, resident.Name, now), Fields{noArguments},
                [&](Call& call) { House(call, resident, spouse, !known); });
    };
    // Spans all households, so an exception in any of them leaves the commit below unreached.
    Transaction transaction = store.Begin();
    for (const auto& [first, second] : content.Get<Census>().Households) {
        house(first, second);
        house(second, first);
    }
    transaction.Commit();
}

void RecoverIfResident(Call& someone) {
    const Penalties_Json& penalties = someone.Player.Penalties;
    // A stay that ends exactly now counts as over. The mark is looked up last, as it has to be
    // read from JSON.
    if (penalties.HospitalChecked || penalties.HospitalEnd > someone.Now || !someone.Player.Recall<Residency>()) return;
    // A marked resident whom the census no longer names is left as they are.
    if (const Resident* resident = someone.Content.Get<Census>().Find(someone.Player.Name)) Become(someone, *resident);
}

}  // namespace server
