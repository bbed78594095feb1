#include "server/functions/charmenu/Profiles.h"

#include <algorithm>
#include <array>

#include "rules/JSArray.h"
#include "server/steps/Inventory.h"

namespace server {
namespace {

constexpr std::string_view TOP_LEVEL_BADGE = "Legend";

}  // namespace

Appearance_Json AppearanceOf(const Call& call, const Player& player) {
    const auto [eyesLips, hair, hairColor] = player.Customizations.value_or(Customizations_Json{});
    Appearance_Json look{.EyesLips = eyesLips, .Hair = hair, .HairColor = hairColor};

    const auto wardrobe = AllOwned<ClothesInstance>(player, call.Items);
    const auto wear = [&wardrobe](const EquipmentSlot& slot, std::optional<std::string>& itemID, int& color) {
        const auto worn = std::ranges::find(wardrobe, slot, &ClothesInstance::InstanceID);
        if (worn == wardrobe.end()) return;
        itemID = worn->ItemID;
        color = worn->ClothesColor;
    };
    CurrentClothes_Json clothes = player.CurrentClothes;
    clothes.TakeOffCovered();
    wear(clothes.Eyewear, look.Eyewear, look.EyewearColor);
    wear(clothes.TopClothes, look.TopClothes, look.TopClothesColor);
    wear(clothes.BottomClothes, look.BottomClothes, look.BottomClothesColor);
    wear(clothes.Dress, look.Dress, look.DressColor);
    wear(clothes.SpecialClothes, look.SpecialClothes, look.SpecialClothesColor);
    return look;
}

std::optional<std::string> BadgeOf(const Call& call, const Player& player) {
    const Tuning& tuning = call.Tuning;
    if (tuning.GetLevel(player.Experience) < tuning.GetLevel(tuning.GetMaxExperience())) return std::nullopt;
    return std::string{TOP_LEVEL_BADGE};
}

std::optional<std::string> MembershipOf(Call& call, const Player& player) {
    const Gang* gang = call.World.FindGangOf(player);
    const GangMember_Json* member = gang ? gang->FindMember(player.ID) : nullptr;
    if (!member) return std::nullopt;
    return CreateJSArray(std::array{gang->Name, member->Role});
}

}  // namespace server
