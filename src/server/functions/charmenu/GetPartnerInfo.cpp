#include <fmt/format.h>

#include <algorithm>

#include "rules/charmenu/MenuCodes.h"
#include "server/functions/charmenu/Profiles.h"
#include "server/runner/Function.h"
#include "server/steps/Inventory.h"
#include "server/steps/Marriage.h"
#include "strings/Formats.h"

namespace server {
namespace {

template <class Instance>
std::optional<Instance> InSlot(const Call& call, const Player& owner, const EquipmentSlot& slot) {
    const auto owned = AllOwned<Instance>(owner, call.Items);
    const auto item = std::ranges::find(owned, slot, &Instance::InstanceID);
    return item == owned.end() ? std::nullopt : std::optional{*item};
}

std::optional<std::string> WeaponName(const Call& call, const Player& owner, const EquipmentSlot& slot) {
    const auto weapon = InSlot<WeaponInstance>(call, owner, slot);
    if (!weapon) return std::nullopt;
    const std::string name = weapon->Nickname.value_or(weapon->Definition->ItemName);
    return weapon->bIsDualWield ? fmt::format(Formats::DualWieldWeaponName, name) : name;
}

PartnerInfo_Json InfoOf(Call& call, const Player& partner) {
    auto info = BeginProfile<PartnerInfo_Json>(call, partner);
    info.Experience = partner.Experience;
    info.Cash = partner.Money.Cash;
    info.Bank = partner.Bank;
    info.DepositLimit = partner.Deposit.Limit;
    info.Garage = GarageCount(partner);
    info.Armory = ArmoryCount(partner);
    info.Health = partner.HealthPoints;
    info.Armor = partner.ArmorPoints;
    info.ShootingSkill = partner.ShootingSkill;
    info.DrivingSkill = partner.DrivingSkill;
    info.JailbreakSkill = partner.JailbreakSkill;
    if (const auto ride = InSlot<VehicleInstance>(call, partner, partner.CurrentVehicle)) info.Vehicle = ride->ItemID;
    info.Primary = WeaponName(call, partner, partner.CurrentWeapons.Primary);
    info.Secondary = WeaponName(call, partner, partner.CurrentWeapons.Secondary);
    info.Melee = WeaponName(call, partner, partner.CurrentWeapons.Melee);
    return info;
}

Reply GetPartnerInfo(Call& call) {
    RefuseIf(!call.Player.Married, NOT_MARRIED);
    if (const Player* partner = FindPartner(call.World, call.Player)) return InfoOf(call, *partner);

    // The other half of the marriage is gone.
    EndMarriage(call.World, call.Player);
    return NOT_MARRIED;
}

const Function FUNCTION{API::GetPartnerInfo, GetPartnerInfo};

}  // namespace
}  // namespace server
