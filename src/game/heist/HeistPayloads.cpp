#include "game/heist/HeistPayloads.h"

#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/frame/ColorLibrary.h"
#include "rules/heist/Heist.h"
#include "strings/CharacterCreation.h"

namespace game {
namespace {

constexpr std::string_view DIGITS = "0123456789";

// The styles of one kind differ only in the number at their end.
void KeepIfLike(std::string& style, std::string_view example) {
    const std::string_view kind = example.substr(0, example.find_first_of(DIGITS));
    const bool bIsLike = style.starts_with(kind) && style.find_first_not_of(DIGITS, kind.size()) == std::string::npos;
    if (!bIsLike) style.clear();
}

void Vet(HeistLooks& looks, EGender gender) {
    namespace Defaults = StringLibrary::CharacterCreation;
    const bool bIsMale = gender == EGender::Male;
    KeepIfLike(looks.Eyes, bIsMale ? Defaults::DefaultMaleEyesLips : Defaults::DefaultFemaleEyesLips);
    KeepIfLike(looks.Hair, bIsMale ? Defaults::DefaultMaleHair : Defaults::DefaultFemaleHair);
    const auto& wardrobe =
        bIsMale ? AllItems().AllMaleClothes_SortedByPrice : AllItems().AllFemaleClothes_SortedByPrice;
    for (int category = 0; const auto& [id, color] : HeistLooks::SLOTS) {
        const bool bFits = std::ranges::count(wardrobe, looks.*id) > 0;
        if (!bFits || AllItems().AllClothes.At(looks.*id).GetCategory() != category) (looks.*id).clear();
        ++category;
    }
}

void Vet(LeaderGear& gear) {
    for (int category = 0; const auto& [id, color] : LeaderGear::SLOTS) {
        const Gear* piece = AllItems().AllGear.Find((gear.*id).value_or(""));
        if (!piece || piece->GetCategory() != category) (gear.*id).reset();
        ++category;
    }
}

int WithinLevels(int level) {
    return std::clamp(level, 1, Account().GetLevel(Account().GetMaxExperience()));
}

// Flags are numbers everywhere else.
std::string WithBooleans(Json record, std::initializer_list<std::string_view> flags) {
    for (const std::string_view flag : flags) record.as_object()[flag] = Require<bool>(record, flag);
    return TextOf(record);
}

}  // namespace

HeistLooks HeistLooks::Mine() {
    const auto& own = Account().Customizations;
    HeistLooks looks{own.EyesLips, own.Hair, ColorLibrary::ConvertColorToColorCodeNoAlpha(own.HairColor)};
    for (int category = 0; const auto& [id, color] : SLOTS) {
        const auto* worn = FindByID(Account().MyClothes, Account().GetCurrentClothes(category++).value_or(""));
        if (!worn) continue;
        looks.*id = worn->ItemID;
        looks.*color = worn->ClothesColor;
    }
    return looks;
}

std::optional<LeaderGear> LeaderGear::Parse(const Json& payload) {
    auto gear = FromJson<LeaderGear>(payload);
    if (gear) Vet(*gear);
    return gear;
}

InitialData InitialData::Mine() {
    return {
        {Account().Gender, Account().Level, Account().SpeedPoints, Account().DrivingSkill}, HeistLooks::Mine(), true};
}

std::optional<InitialData> InitialData::Parse(const Json& payload) {
    auto data = FromJson<InitialData>(payload);
    if (!data) return data;
    Vet(*data, data->Gender);
    data->Level = WithinLevels(data->Level);
    data->SP = std::max(data->SP, 0);
    data->DS = std::clamp(data->DS, 0.f, MAX_SKILL);
    return data;
}

std::string InitialData::Text() const {
    return WithBooleans(ToJson(*this), {"VIP"});
}

std::optional<SyncData> SyncData::Parse(const Json& payload) {
    auto data = FromJson<SyncData>(payload);
    if (!data) return data;
    Vet(*data, data->Gender);
    Vet(data->Gear);
    data->Level = WithinLevels(data->Level);
    data->SS = std::clamp(data->SS, 0.f, MAX_SKILL);
    data->HPRatio = std::clamp(data->HPRatio, 0.f, 1.f);
    data->AP = std::max(data->AP, 0);
    data->Ammo = std::max(data->Ammo, 0);
    if (!AllItems().AllWeapons.Find(data->Weapon.value_or(""))) data->Weapon.reset();
    if (!IsTimeOfDay(data->Time)) data->Time = 0;
    if (!IsArea(data->Area)) data->Area = NO_AREA;
    if (!IsStatus(data->Status)) data->Status = EHeistStatus::NotReady;
    return data;
}

std::string SyncData::Text() const {
    return WithBooleans(ToJson(*this), {"DualWield", "VIP"});
}

bool IsStatus(EHeistStatus status) {
    return status >= EHeistStatus::Ready && status <= EHeistStatus::CheckingCrew;
}

bool IsTimeOfDay(int index) {
    return index >= 0 && index < NUM_OF_TIMES_OF_DAY;
}

bool IsArea(int index) {
    return index >= 0 && index < NUM_OF_HEIST_AREAS;
}

}  // namespace game
