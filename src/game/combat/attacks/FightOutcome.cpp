/*
 * Enters a settled fight into the account and words the popup about it. Book recognises the reply,
 * reads the members it cannot do without, then books rewards, losses, wear and score, and last
 * picks the texts. ShowPopup and Leave work only from what the outcome has kept, so they can run
 * long after the reply is gone.
 */
#include "game/combat/attacks/FightOutcome.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/account/items/Items.h"
#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"
#include "game/frame/ui/Prize.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Formats.h"

namespace game {
namespace {

using enum EAttackResult;

// The figure says which number to set: with &WeaponInstance::CurrentAmmo and 12 left, the weapon
// in the slot ends at 12. An empty slot, an unknown item or a missing number changes nothing.
template <class Instance>
void BookWear(ByID<Instance>& owned, const EquipmentSlot& slot, int Instance::*figure, std::optional<int> left) {
    if (Instance* item = slot ? FindByID(owned, *slot) : nullptr; item && left) item->*figure = *left;
}

void BookEquipment(const Reply& reply) {
    AccountManager& account = Account();
    const CurrentWeapons_Json& guns = account.CurrentWeapons;
    BookWear(account.MyWeapons, guns.Primary, &WeaponInstance::CurrentAmmo, reply.Int(JsonKeys::PrimaryAmmo));
    BookWear(account.MyWeapons, guns.Secondary, &WeaponInstance::CurrentAmmo, reply.Int(JsonKeys::SecondaryAmmo));
    BookWear(account.MyVehicles, account.CurrentVehicle, &VehicleInstance::CurrentArmor,
             reply.Int(JsonKeys::VehicleArmor));
}

void BookScore(EAttackResult result, const Reply& reply) {
    AccountManager& account = Account();
    // The score stops at 0; an escape leaves it as it is.
    if (result == Lose && account.KDScore > 0) --account.KDScore;
    if (result != Win) return;
    ++account.KDScore;
    const auto victim = reply.Text(JsonKeys::LastKillID);
    const auto time = reply.Get<DateTime>(JsonKeys::LastKillTime);
    if (victim && time) account.UpdateLastKill(*victim, *time);
}

std::string MoneyLine(const AttackKind::MoneyLines& lines, EAttackResult result, int64_t money) {
    if (money == 0) return Localization::Text(result == Win ? lines.FoundNoMoney : lines.LoseNoMoney);
    if (result == Win) return Localization::Text(lines.FoundMoney, Format(Formats::Money, money));
    // A loss comes in negative: -500 is shown as 500.
    return Localization::Text(lines.LoseMoney, Format(Formats::Money, -money));
}

// The vehicle is appended to the guns' text, so the popup gets one argument, not two.
std::string LootLine(const AttackKind::LootLines& lines, const Reply& reply) {
    std::vector<std::string> guns;
    for (const std::string_view key : {JsonKeys::OtherPrimary, JsonKeys::OtherSecondary}) {
        if (const Weapon* gun = AllItems().AllWeapons.Find(reply.Text(key).value_or(""))) guns.push_back(gun->ItemName);
    }
    std::string line = guns.empty() ? Localization::Text(lines.OtherMeleeOnly)
                                    : Localization::Text(lines.OtherWeapons, Utility::ConjunctionString(guns));
    if (const Vehicle* vehicle = AllItems().AllVehicles.Find(reply.Text(JsonKeys::OtherVehicle).value_or("")))
        line += Localization::Text(lines.OtherVehicle, vehicle->ItemName);
    return line;
}

News PopupOf(const AttackKind::OutcomePopups& popups, EAttackResult result) {
    if (result == Win) return GoodNews(Account().MyGang ? popups.SuccessGang : popups.Success);
    return result == Lose ? BadNews(popups.Fail) : popups.Escape;
}

}  // namespace

std::optional<FightOutcome> FightOutcome::Book(const AttackKind& kind, const Reply& reply) {
    const auto result = reply.Get<EAttackResult>(JsonKeys::Result);
    // A missing result equals none of the three and also ends here.
    if (result != Win && result != Lose && result != Escape) return std::nullopt;

    FightOutcome outcome;
    outcome.Result = *result;
    if (reply.Get<bool>(JsonKeys::Brawl).value_or(false))
        outcome.InBrawl = {Account().CurrentWeapons.Melee.has_value(), reply.Text(JsonKeys::OtherMelee).has_value()};
    const int health = reply.Require<int>(JsonKeys::HP);
    const int armor = reply.Require<int>(JsonKeys::AP);
    const bool bWasPartner = kind.Loot && reply.Require<bool>(JsonKeys::IsPartner);
    // Negative after a loss. The lower bound keeps -money below from overflowing.
    const int64_t money = result == Escape ? 0 : std::max(reply.Int64(JsonKeys::Money).value_or(0), -MAX_MONEY);
    if (result == Lose)
        outcome.Stay = {reply.Require<TimeSpan>(JsonKeys::Time), reply.Require<int>(JsonKeys::Reason), -money};

    // The account changes from here on, so each Require has to stay above. Money of 300 with a
    // bounty of 1000 puts 1300 on the card, while the popup's line names just the 300.
    outcome.Card = result == Win ? BookRewards(reply, ECardType::CrimeWin, SaturatingAdd(money, kind.Bounty))
                                 : BookRewards(reply, ECardType::CrimeLose);
    if (result == Win) outcome.Card.Verdict = Headlines::WellDone;
    // Apart from the card, which may go into the safe while the loss comes out of the cash.
    if (result == Lose) Account().UpdateMoney(money);
    BookBalances(reply, false);
    if (const auto skill = reply.Float(JsonKeys::ShootingSkill)) Account().SyncSkill(ESkillType::ShootingSkill, *skill);
    BookEquipment(reply);
    Account().SyncHealthPoints(health);
    Account().SyncArmorPoints(armor);
    // Runs for all three results and without a test, so every kind has to set it.
    kind.UseUp();
    BookScore(*result, reply);
    // Comes after UseUp, which may have kept the partner's name.
    if (bWasPartner) BookMaritalStatus({});

    outcome.Popup = PopupOf(kind.Outcomes, *result);
    // An escape has no money line, so a loot line is then the popup's first argument.
    if (result != Escape) outcome.Lines.push_back(MoneyLine(kind.Money, *result, money));
    if (kind.Loot)
        outcome.Lines.push_back(bWasPartner ? Localization::Text(kind.Loot->MarriageEnded)
                                            : LootLine(*kind.Loot, reply));
    return outcome;
}

void FightOutcome::ShowPopup() const {
    // Binds a copy, as the outcome in ShowFight may be gone by the time OK is pressed.
    ShowOutcome(Popup, std::bind_front(&FightOutcome::Leave, *this), Lines);
}

void FightOutcome::Leave() const {
    UIManager::BlackScreen();
    GameManager& director = *GameManager::Instance;
    if (Result == Lose) return director.GoToHospital(Stay, Card);
    director.GotoSafehouse(Card);
}

}  // namespace game
