#include "rules/items/ItemInstances.h"

#include <algorithm>
#include <cmath>

#include "rules/Limits.h"
#include "strings/ItemKeys.h"

namespace rules {
namespace {

namespace Key = StringLibrary::ItemKeys;

std::optional<std::string> ReadNickname(const TextMap& data) {
    return Lookup<std::optional<std::string>>(data, Key::Nickname).value_or(std::nullopt);
}

TextMap AsTexts(std::initializer_list<JsonField> fields) {
    TextMap texts;
    for (const JsonField& field : fields) texts.emplace(field.Key, TextOf(field.Value));
    return texts;
}

}  // namespace

WantedLevel GetConditionLevel(float condition, const Tuning& tuning) {
    WantedLevel wanted{.Level = 0};
    int below = 0;
    for (const Tuning::ConditionLevel& level : tuning.ConditionLevels) {
        ++wanted.Level;
        wanted.PursuitTime = condition - static_cast<float>(below);
        wanted.Progress = wanted.PursuitTime / static_cast<float>(level.PursuitTime);
        below += level.PursuitTime;
        if (condition < static_cast<float>(below)) break;
    }
    return wanted;
}

VehicleInstance::VehicleInstance(const Vehicle& definition, const InventoryItem& item)
    : ItemInstance(definition, item),
      Nickname(ReadNickname(item.CustomData)),
      CurrentArmor(Lookup<int>(item.CustomData, Key::CurrentArmor).value_or(definition.Armor)),
      Condition(Lookup<float>(item.CustomData, Key::Condition).value_or(0)),
      SpeedPoints(Lookup<std::int64_t>(item.CustomData, Key::SpeedPoints).value_or(0)) {
    const auto impound = Lookup<Impound_Json>(item.CustomData, Key::Impound);
    if (!impound || !impound->bIsImpounded) return;
    bIsImpounded = true;
    ImpoundTime = impound->Time;
    UnimpoundFee = Lookup<Prices_Json>(item.CustomData, Key::UnimpoundFee).value_or(Prices_Json{});
}

TextMap VehicleInstance::CustomData() const {
    return AsTexts({{Key::Nickname, Nickname},
                    {Key::CurrentArmor, CurrentArmor},
                    {Key::Condition, Condition},
                    {Key::SpeedPoints, SpeedPoints},
                    {Key::Impound, Impound_Json{bIsImpounded, ImpoundTime.value_or(DateTime{})}},
                    {Key::UnimpoundFee, UnimpoundFee}});
}

void VehicleInstance::ReduceArmor(int armor) {
    CurrentArmor = std::max(CurrentArmor - armor, 0);
}

void VehicleInstance::IncreaseCondition(float additional, const Tuning& tuning) {
    // The heat of a drive travels to the server with two decimals.
    constexpr double HUNDREDTHS = 100;
    const auto rounded = static_cast<float>(std::round(additional * HUNDREDTHS) / HUNDREDTHS);
    AddClamped(Condition, rounded, 0, static_cast<float>(tuning.MaxConditionProgress));
}

void VehicleInstance::Impound(DateTime until, const Prices_Json& fee) {
    bIsImpounded = true;
    ImpoundTime = until;
    UnimpoundFee = fee;
    Condition = 0;
}

void VehicleInstance::Unimpound() {
    bIsImpounded = false;
    ImpoundTime.reset();
    UnimpoundFee = {};
}

std::int64_t VehicleInstance::GetSalePrice(const Tuning& tuning) const {
    return Truncate<std::int64_t>(tuning.Rates.SaleRate / 100 * static_cast<float>(Definition->Price) * ArmorShare());
}

Prices_Json VehicleInstance::GetRepairCosts(const Tuning& tuning) const {
    if (!IsDamaged()) return {};
    const float share = tuning.Rates.RepairRate / 100 * (1 - ArmorShare());
    return AtLeastOne(share * static_cast<float>(Definition->Price), share * static_cast<float>(Definition->Coins));
}

Prices_Json VehicleInstance::GetLowerLevelCosts(const Tuning& tuning) const {
    if (Condition <= 0) return {};
    const auto level = static_cast<float>(GetConditionLevel(tuning).Level);
    return AtLeastOne(Condition * tuning.Rates.LowerLevelRate * level,
                      Condition * tuning.Rates.LowerLevelRate_Coins * level);
}

float VehicleInstance::ArmorShare() const {
    return static_cast<float>(CurrentArmor) / static_cast<float>(GetMaxArmor());
}

WeaponInstance::WeaponInstance(const Weapon& definition, const InventoryItem& item)
    : ItemInstance(definition, item),
      Nickname(ReadNickname(item.CustomData)),
      CurrentAmmo(Lookup<int>(item.CustomData, Key::CurrentAmmo).value_or(0)),
      bIsDualWield(item.RemainingUses == PAIR) {}

TextMap WeaponInstance::CustomData() const {
    return AsTexts({{Key::Nickname, Nickname}, {Key::CurrentAmmo, CurrentAmmo}});
}

void WeaponInstance::AddAmmo(int ammo) {
    CurrentAmmo = std::min(SaturatingAdd(CurrentAmmo, ammo), Definition->MaxAmmo);
}

void WeaponInstance::ReduceAmmo(int ammo) {
    CurrentAmmo = std::max(CurrentAmmo - ammo, 0);
}

std::int64_t WeaponInstance::GetSalePrice(const Tuning& tuning) const {
    return PercentOf(tuning.Rates.SaleRate, Count() * Definition->Price + CurrentAmmo * Definition->AmmoPrice);
}

GearInstance::GearInstance(const Gear& definition, const InventoryItem& item)
    : ItemInstance(definition, item), GearColor(Lookup<int>(item.CustomData, Key::Color).value_or(WHITE_COLOR_CODE)) {}

TextMap GearInstance::CustomData() const {
    return AsTexts({{Key::Color, GearColor}});
}

ClothesInstance::ClothesInstance(const Clothes& definition, const InventoryItem& item)
    : ItemInstance(definition, item) {
    if (definition.bIsColorChangeable)
        ClothesColor = Lookup<int>(item.CustomData, Key::Color).value_or(WHITE_COLOR_CODE);
}

TextMap ClothesInstance::CustomData() const {
    return AsTexts({{Key::Color, ClothesColor}});
}

LootBoxInstance::LootBoxInstance(const LootBox& definition, const InventoryItem& item)
    : ItemInstance(definition, item), NumofInstances(item.RemainingUses.value_or(1)) {}

}  // namespace rules
