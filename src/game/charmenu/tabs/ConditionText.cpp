/*
 * A localized text for the wanted level is filled from a list of parameters that are matched by
 * position. `Forces` supplies the first ones in an order that depends on the level, and
 * `GetConditionDescription` appends earnings, backup and times. A change to either order must be
 * made in the localized texts too. The figures are read from the account's tuning on each call.
 */
#include "game/charmenu/tabs/ConditionText.h"

#include <ranges>

#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/driving/police/Roadblock.h"
#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/TimeText.h"
#include "rules/Driving.h"

namespace game {
namespace {

// The number is the index plus 1, so index 0 reads "condition_1_desc".
constexpr std::string_view CONDITION_LEVEL_FORMAT = "condition_{0}_desc";
constexpr std::string_view CONDITION_BACKUP_NO_COPS = "condition_backup_no_cops";
constexpr std::string_view CONDITION_BACKUP_ONE_COP = "condition_backup_one_cop";
constexpr std::string_view CONDITION_BACKUP_COPS = "condition_backup_cops";

// From this level on the text names two weapons, and from that one what a roadblock earns.
constexpr int FIRST_WITH_TWO_WEAPONS = 4;
constexpr int FIRST_WITH_ROADBLOCK_POINTS = 5;

// An unknown ID gives a placeholder, so that the parameter keeps its place and the later ones do
// not shift.
std::string VehicleName(std::string_view itemID) {
    const Vehicle* vehicle = AllItems().AllVehicles.Find(itemID);
    return vehicle ? GetVehicleName(*vehicle) : std::string(Formats::EmptyField);
}

std::string WeaponNames(const std::vector<std::string>& itemIDs, int count) {
    std::vector<std::string> names;
    // The limit applies before the lookup: with a count of 2 and an unknown second ID, one weapon
    // is named and the third is not tried.
    for (const std::string& id : itemIDs | std::views::take(count)) {
        if (const Weapon* weapon = AllItems().AllWeapons.Find(id)) names.push_back(weapon->ItemName);
    }
    return names.empty() ? std::string(Formats::EmptyField) : Utility::ConjunctionString(names);
}

std::string GetRoadblockText(ERoadblockType type) {
    switch (type) {
        case ERoadblockType::ChromeSunset:
        case ERoadblockType::ChromeSunsetWithSpike: return VehicleName(Roadblock::CHROME_SUNSET);
        case ERoadblockType::CarbonAV500WithSpike: return VehicleName(Roadblock::CARBON_AV500);
        // Other types name no vehicle, but the empty text still takes up its position.
        default: return {};
    }
}

// None and one have phrases of their own, and larger thresholds share one that takes the number.
std::string GetBackupThresholdText(int threshold) {
    if (threshold == 0) return Localization::Text(CONDITION_BACKUP_NO_COPS);
    return Localization::Text(threshold == 1 ? CONDITION_BACKUP_ONE_COP : CONDITION_BACKUP_COPS, threshold);
}

// The first parameters, whose order differs from level to level.
FormatArguments Forces(const Tuning::ConditionLevel& level, int index) {
    const std::string car = VehicleName(level.Car);
    // The index is one less than the level in the text's key, so index 4, for "condition_5_desc",
    // is the first with two weapons.
    const std::string weapons = WeaponNames(level.Weapons, index < FIRST_WITH_TWO_WEAPONS ? 1 : 2);
    const std::string roadblock = GetRoadblockText(static_cast<ERoadblockType>(level.RoadblockType));
    const std::string dogs = VehicleName(level.K9Type);
    const int cars = level.NumofCars;
    // The row is the index. At index 3, for instance, the number of cars comes before the car's
    // name. `at` throws if there is no such row.
    const std::array<FormatArguments, MAX_CONDITION_LEVEL> orders{{{car, weapons, cars},
                                                                   {car, weapons, cars},
                                                                   {car, weapons, cars, roadblock},
                                                                   {cars, car, weapons, roadblock},
                                                                   {car, cars, weapons, roadblock, dogs},
                                                                   {car, cars, weapons, dogs, roadblock},
                                                                   {car, cars, weapons, roadblock, dogs}}};
    return orders.at(index);
}

}  // namespace

std::string GetConditionDescription(int index) {
    const Tuning::ConditionLevel& level = Account().ConditionLevels.at(index);
    FormatArguments parameters = Forces(level, index);
    // The fold over the comma runs from left to right, so parameters are appended in the order
    // they are written.
    const auto add = [&parameters](const auto&... texts) { (parameters.emplace_back(texts), ...); };
    const auto points = [](int amount) { return Format(Formats::SpeedPoints, amount); };

    add(points(level.TimeSP), GetTimeTextInHMS(TIME_SP_FREQUENCY), points(level.CarSP));
    // This extra parameter shifts those after it. Counted from 0, the backup text is parameter 8
    // at index 4, but 9 at index 5.
    if (index >= FIRST_WITH_ROADBLOCK_POINTS) add(points(level.RoadblockSP));
    add(GetBackupThresholdText(level.BackupThreshold), GetTimeTextInHMS(level.BackupTime));
    add(GetTimeTextInHMS(level.PursuitTime), GetTimeTextInHMS(level.Cooldown));
    return Localization::TextList(Format(CONDITION_LEVEL_FORMAT, index + 1), parameters);
}

}  // namespace game
