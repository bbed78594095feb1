#include "game/account/items/WhatsNew.h"

#include <algorithm>
#include <array>
#include <span>

#include "engine/os/Preferences.h"
#include "game/account/AccountManager.h"
#include "game/frame/Configurations.h"
#include "rules/JSArray.h"

namespace game {
namespace {

using namespace StringLibrary::PlayerPreferences;
using Group = std::span<const std::string_view>;

constexpr std::array VEHICLES{NewCars, NewMotorcycles};
constexpr std::array WEAPONS{NewPrimaryWeapons, NewSecondaryWeapons, NewMeleeWeapons};
constexpr std::array GEAR{NewFaceArmors,        NewBulletproofVests, NewArmProtectors,
                          NewForearmProtectors, NewThighProtectors,  NewLegProtectors};
constexpr std::array MALE_LOOKS{NewMaleEyesLips, NewMaleHairs};
constexpr std::array FEMALE_LOOKS{NewFemaleEyesLips, NewFemaleHairs};
constexpr std::array MALE_CLOTHES{NewMaleEyewears, NewMaleTopClothes, NewMaleBottomClothes, NewMaleSpecialClothes};
constexpr std::array FEMALE_CLOTHES{NewFemaleEyewears, NewFemaleTopClothes, NewFemaleBottomClothes, NewFemaleDresses,
                                    NewFemaleSpecialClothes};
constexpr std::array PERFORMANCE_PARTS{NewEngines, NewTurbos, NewTransmissions, NewSuspensions, NewBrakes, NewTires};
constexpr std::array<Group, 8> ALL_GROUPS{VEHICLES,     WEAPONS,      GEAR,           MALE_LOOKS,
                                          FEMALE_LOOKS, MALE_CLOTHES, FEMALE_CLOTHES, PERFORMANCE_PARTS};

bool HasUnseenIn(const WhatsNew& lists, Group group) {
    return std::ranges::any_of(group, [&](std::string_view category) { return lists.HasUnseen(category); });
}

Group ForGender(Group male, Group female) {
    return Account().Gender == EGender::NonDefined ? Group() : Account().ForGender(male, female);
}

}  // namespace

WhatsNew::Lists WhatsNew::ThisRelease() {
    return {{NewCars, {"00_003", "00_027"}},   {NewMotorcycles, {"01_002"}},      {NewPrimaryWeapons, {"03_030"}},
            {NewSecondaryWeapons, {"03_009"}}, {NewBulletproofVests, {"05_001"}}, {NewMaleTopClothes, {"08_028"}},
            {NewFemaleTopClothes, {"08_013"}}};
}

void WhatsNew::Initialize(const Lists& release) {
    Preferences& stored = Preferences::Get();
    const bool bIsNewVersion = stored.GetString(WhatsNewVersion) != Configurations::Version;
    if (bIsNewVersion) stored.SetString(WhatsNewVersion, Configurations::Version);

    Remaining = bIsNewVersion ? release : Lists();
    for (const std::string_view category : ALL_GROUPS | std::views::join) {
        if (bIsNewVersion) {
            Store(category);
        } else if (auto items = SplitJSArray(stored.GetString(category))) {
            Remaining[category] = std::move(*items);
        }
    }
}

bool WhatsNew::IsUnseen(std::string_view item) const {
    return std::ranges::any_of(Remaining, [&](const auto& list) { return std::ranges::count(list.second, item) > 0; });
}

bool WhatsNew::HasUnseen(std::string_view category) const {
    const auto* items = FindByID(Remaining, category);
    return items && !items->empty();
}

void WhatsNew::MarkSeen(std::string_view item) {
    for (auto& [category, items] : Remaining) {
        if (std::erase(items, item) > 0) Store(category);
    }
}

bool WhatsNew::IsWeaponsHintActive() const {
    return HasUnseenIn(*this, WEAPONS);
}

bool WhatsNew::IsGearHintActive() const {
    return HasUnseenIn(*this, GEAR);
}

bool WhatsNew::IsPerformancePartHintActive() const {
    return HasUnseenIn(*this, PERFORMANCE_PARTS);
}

bool WhatsNew::IsCustomizationHintActive() const {
    return HasUnseenIn(*this, ForGender(MALE_LOOKS, FEMALE_LOOKS));
}

bool WhatsNew::IsClothingStoreHintActive() const {
    return HasUnseenIn(*this, ForGender(MALE_CLOTHES, FEMALE_CLOTHES));
}

void WhatsNew::Store(std::string_view category) {
    Preferences::Get().SetString(category, HasUnseen(category) ? CreateJSArray(Remaining.at(category)) : "");
}

}  // namespace game
