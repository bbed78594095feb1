/*
 * Redraws the card of one crew member on each frame while the overlay is visible. `OnFrame` takes
 * the room's `Crew`, `Draw` picks the side by `bIsShowingLeaderInfo`, and `DrawLeader` or
 * `DrawDriver` gets the same crew object as its own kind of record. The click handlers change only
 * the flag, the visibility or the status, so a new card shows with the next frame.
 */
#include "game/heist/crew/HeistCrewPanel.h"

#include "engine/templates/Fields.h"
#include "game/account/items/Items.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/Phrases.h"
#include "game/heist/crew/HeistGameplayUI.h"
#include "rules/Limits.h"
#include "strings/Localization.h"

namespace game {
namespace {

constexpr std::string_view LEADER = "leader";
constexpr std::string_view DRIVER = "driver";
const std::string NONE{Formats::EmptyField};

void DrawSkill(Slider& bar, TextComponent& figure, float skill) {
    bar.SetValue(skill / MAX_SKILL);
    figure.SetText(AsPercent(skill));
}

std::string WeaponName(const LeaderRecord& leader) {
    if (!leader.LeaderWeapon) return NONE;
    const std::string& name = leader.LeaderWeapon->ItemName;
    return leader.bIsLeaderWeaponDualWield ? Format(Formats::DualWieldWeaponName, name) : name;
}

}  // namespace

void HeistCrewPanel::OnFrame() {
    if (Overlay->IsVisible()) Draw(HeistGameplayUI::Around(*this).Crew);
}

void HeistCrewPanel::Draw(const HeistCrew& crew) {
    // Without a driver the leader's card is forced, even if the driver left while theirs was open
    // or an arrow has just cleared the flag. The flag then stays set, so a new driver doesn't flip
    // the card back.
    bIsShowingLeaderInfo |= !crew.HasDriver();
    Crew_Leader->SetActive(bIsShowingLeaderInfo);
    Crew_Driver->SetActive(!bIsShowingLeaderInfo);
    Crew_PlayerNameRoleText->SetLiteral(Format(Formats::TextAndParenthesis,
                                               bIsShowingLeaderInfo ? crew.LeaderName : crew.DriverName,
                                               Localization::Text(bIsShowingLeaderInfo ? LEADER : DRIVER)));
    bIsShowingLeaderInfo ? DrawLeader(crew) : DrawDriver(crew);
}

void HeistCrewPanel::DrawLeader(const LeaderRecord& leader) {
    Crew_LeaderLevelText->SetText(NameOfLevel(leader.LeaderLevel));
    DrawSkill(*Crew_LeaderShootingSkillSlider, *Crew_LeaderShootingSkillPercentText, leader.LeaderShootingSkill);
    Crew_LeaderHealthPointsSlider->SetValue(leader.LeaderHealthPointsRatio);
    // Rounding up keeps a leader who is barely alive from showing 0: a ratio of 0.004 gives 0.4
    // and shows as 1 percent.
    const auto health = static_cast<int>(std::ceil(leader.LeaderHealthPointsRatio * 100));
    Crew_LeaderHealthPointsPercentText->SetText(Localization::Text(TextKeys::Percent, health));
    // The bar is either full or empty, since the points are not measured against a maximum here.
    // The text carries the amount.
    Crew_LeaderArmorPointsSlider->SetValue(leader.LeaderArmorPoints > 0 ? 1 : 0);
    Crew_LeaderArmorPointsText->SetText(Format(Formats::Number, leader.LeaderArmorPoints));
    Crew_LeaderWeaponText->SetText(WeaponName(leader));
    // The ammo count gives way to the empty mark when there is no weapon or it sits in the melee
    // slot.
    const bool bShoots = leader.LeaderWeapon && leader.LeaderWeapon->Slot != Weapon::MELEE_SLOT;
    Crew_LeaderAmmoText->SetText(bShoots ? Format(Formats::Number, leader.LeaderAmmo) : NONE);
}

void HeistCrewPanel::DrawDriver(const DriverRecord& driver) {
    const Vehicle* vehicle = driver.DriverVehicle;
    const float armor = static_cast<float>(driver.DriverVehicleArmor);
    Crew_DriverLevelText->SetText(NameOfLevel(driver.DriverLevel));
    Crew_DriverSPText->SetText(Format(Formats::Number, driver.DriverSP));
    DrawSkill(*Crew_DriverDrivingSkillSlider, *Crew_DriverDrivingSkillPercentText, driver.DriverDrivingSkill);
    Crew_DriverVehicleText->SetText(vehicle ? GetVehicleName(*vehicle) : NONE);
    // The divisor is at least 1, so a vehicle whose full armor is 0 doesn't divide by zero. With
    // 30 of 120 left the bar stands at 0.25.
    Crew_DriverVehicleArmorSlider->SetValue(vehicle ? armor / static_cast<float>(std::max(vehicle->Armor, 1)) : 0);
    Crew_DriverVehicleArmorText->SetText(Format(Formats::Number, driver.DriverVehicleArmor));
    // `HeistInventory::UpdateDriverVehicle` stores at least one seat even without a vehicle, so
    // the pointer has to decide here, not the count.
    Crew_DriverSeatsText->SetText(vehicle ? std::to_string(driver.DriverVehicleSeats) : NONE);
}

void HeistCrewPanel::OnClick_Crew_ChangePlayer(int increment) {
    // With two cards, either arrow leads to the other one. The direction matters only to the
    // sound.
    bIsShowingLeaderInfo = !bIsShowingLeaderInfo;
    SoundManager::PlayBrowseSFX(increment);
}

void HeistCrewPanel::OnClick_Crew_Close() {
    Close();
    // This replaces the `CheckingCrew` status, set when the panel was opened, with ready or not
    // ready in both games.
    HeistGameplayUI::Around(*this).SetStatus();
}

void HeistCrewPanel::Describe(Fields& fields) {
    FIELDS(Overlay, Crew_PlayerNameRoleText, Crew_Leader, Crew_Driver);
    FIELDS(Crew_LeaderLevelText, Crew_LeaderShootingSkillSlider, Crew_LeaderShootingSkillPercentText);
    FIELDS(Crew_LeaderHealthPointsSlider, Crew_LeaderHealthPointsPercentText, Crew_LeaderArmorPointsSlider);
    FIELDS(Crew_LeaderArmorPointsText, Crew_LeaderWeaponText, Crew_LeaderAmmoText);
    FIELDS(Crew_DriverLevelText, Crew_DriverSPText, Crew_DriverDrivingSkillSlider, Crew_DriverDrivingSkillPercentText);
    FIELDS(Crew_DriverVehicleText, Crew_DriverVehicleArmorSlider, Crew_DriverVehicleArmorText, Crew_DriverSeatsText);
    HANDLERS(OnClick_Crew_ChangePlayer, OnClick_Crew_Close);
}
REGISTER_COMPONENT(HeistCrewPanel);

}  // namespace game
