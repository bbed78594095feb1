#include "game/map/circles/MapCircle.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/Utility.h"
#include "game/map/Map.h"
#include "game/map/circles/CirclePlace.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Places.h"
#include "strings/Popup.h"

namespace rules {
ENUM_NAMES(ECircleType, HitmanJob, PlayerLocation, Partner, Target, TargetOverPartner, TargetOverGang);
}

namespace game {
namespace {

// The popup that says why not; empty when nothing is in the way.
using Refusal = std::optional<std::string_view>;

const std::map<int, std::string_view> ATTACK_OBSTACLES{
    {AttackCodes::NO_WEAPON, PopupKeys::AttackNoWeapon},
    {AttackCodes::WRONG_TACTIC_MELEE, PopupKeys::AttackWrongTacticMelee},
    {AttackCodes::WRONG_TACTIC_HP, PopupKeys::AttackWrongTacticHP},
    {AttackCodes::NO_AMMO_MELEE, PopupKeys::AttackNoAmmoMelee},
    {AttackCodes::NO_AMMO_TACTIC, PopupKeys::AttackNoAmmoTactic}};

bool HasGun() {
    return Account().CurrentWeapons.Primary || Account().CurrentWeapons.Secondary;
}

bool HasAmmo() {
    const auto isLoaded = [](const EquipmentSlot& slot) {
        const WeaponInstance* weapon = slot ? FindByID(Account().MyWeapons, *slot) : nullptr;
        return weapon && weapon->CurrentAmmo > 0;
    };
    return isLoaded(Account().CurrentWeapons.Primary) || isLoaded(Account().CurrentWeapons.Secondary);
}

Refusal CheckRaid() {
    if (!HasGun()) return PopupKeys::HitmanJobRaidNoWeapon;
    if (!HasAmmo()) return PopupKeys::HitmanJobRaidNoAmmo;
    return {};
}

Refusal CheckAttack() {
    const AccountManager& account = Account();
    const Readiness player{HasGun(), HasAmmo(), account.CurrentWeapons.Melee.has_value(), account.HealthPoints};
    const auto obstacle = FindAttackObstacle(player, account.Preferences.AttackPreference);
    return obstacle ? Refusal(ATTACK_OBSTACLES.at(*obstacle)) : std::nullopt;
}

}  // namespace

void MapCircle::Show(const CircleTarget& target) {
    Target = target;
    Owner().SetActive(true);
    PlaceText->UpdateParameters({target.Name});
    TimeText->Owner().SetActive(target.EndTime.has_value());
    if (target.EndTime) TimeText->Start(*target.EndTime, [this] { Hide(); });
}

void MapCircle::Hide() {
    Target.reset();
    TimeText->Stop();
    Owner().SetActive(false);
}

void MapCircle::OnClick(const TapHit&) {
    if (Type == ECircleType::HitmanJob) return TakeJob();
    Attack();
}

void MapCircle::TakeJob() {
    const Message_Json* offer = Account().ComputerInbox.GetMessage(Target->Extras);
    if (!offer) return Hide();
    const auto start = [job = *offer](CirclePlace& place) {
        UIManager::ShowLoading();
        UIManager::BlackScreen();
        place.SpawnGameplay(job);
    };
    // The sniper is handed a rifle.
    if (offer->Difficulty == EDifficulty::Easy) return TravelThere(start);
    if (const Refusal refusal = CheckRaid()) return UIManager::Warn(*refusal);
    Confirm(start);
}

void MapCircle::Attack() {
    if (const Refusal refusal = CheckAttack()) return UIManager::Warn(*refusal);
    if (const TimeSpan honeymoon = Utility::TimeUntil(Account().NextTimes.HoneymoonMurder);
        Type == ECircleType::Partner && honeymoon > 0s)
        return UIManager::Warn(PopupKeys::KillPartnerExeErrorTime, {GetTimeTextInHMS(honeymoon / 1s)});
    if (Type == ECircleType::TargetOverGang && Target->Name == Account().Marriage.PartnerName)
        return UIManager::Warn(PopupKeys::TargetOverGangExeErrorYourPartner);

    Confirm([type = Type, extras = Target->Extras](CirclePlace& place) { place.StartShooting(type, extras); });
}

void MapCircle::Confirm(Arrival onArrival) {
    AskFirst(PopupKeys::AreYouSureAttack, Bound(this, [this, onArrival] {
                 UIManager::HideLoading();
                 TravelThere(onArrival);
             }));
}

void MapCircle::TravelThere(Arrival onArrival) {
    GameManager::Instance->CurrentMap->TravelTo(Places::PlaceCircle, [onArrival] {
        if (auto* place = dynamic_cast<CirclePlace*>(GameManager::Instance->CurrentPlace.Get())) onArrival(*place);
    });
}

void MapCircle::Describe(Fields& fields) {
    FIELDS(Type, PlaceIcon, PlaceText, TimeText);
}
REGISTER_COMPONENT(MapCircle);

}  // namespace game
