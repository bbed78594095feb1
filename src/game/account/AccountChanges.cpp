// The operations of AccountManager that change a statistic and tell the HUD.

#include <array>
#include <cmath>

#include "game/account/AccountListener.h"
#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/Phrases.h"
#include "strings/Formats.h"
#include "strings/Localization.h"

namespace game {
namespace {

// How the change of a statistic reads on the HUD.
struct Wording {
    EStatisticType Panel;
    std::string_view Gain = Formats::Added;
    // Which of the two formats is used tells the direction; the amount put into it carries no
    // sign.
    std::string_view Loss = Formats::Reduced;
    // A text that the amount is put into first, and the amount's format there.
    std::string_view NameKey;
    std::string_view Amount = Formats::Number;
};

// With no `NameKey`, the amount goes straight into the gain or loss format, and `Amount` is not
// used.
constexpr Wording MONEY{EStatisticType::Finance, Formats::AddedMoney, Formats::ReducedMoney};
constexpr Wording COINS{.Panel = EStatisticType::Finance, .NameKey = TextKeys::CoinsShort};
constexpr Wording ONE_COIN{.Panel = EStatisticType::Finance, .NameKey = TextKeys::OneCoinShort};
constexpr Wording SPEED_POINTS{EStatisticType::Progress, Formats::AddedSP, Formats::ReducedSP};
constexpr Wording EXPERIENCE{.Panel = EStatisticType::Progress, .NameKey = TextKeys::ExperienceShort};
constexpr Wording HEALTH{.Panel = EStatisticType::Health, .NameKey = TextKeys::HealthPointsShort, .Amount = "{0}"};
constexpr Wording ARMOR{.Panel = EStatisticType::Health, .NameKey = TextKeys::ArmorPointsShort};
// By ESkillType.
constexpr std::array SKILL_NAMES{TextKeys::ShootingSkillShort, TextKeys::DrivingSkillShort,
                                 TextKeys::JailbreakSkillShort};

// Listeners are told even when `bShow` is false. They then get an empty message, which lets them
// refresh the panel without a word.
void Announce(const Wording& wording, bool bIsLoss, const FormatArgument& amount, bool bShow) {
    std::string message;
    if (bShow) {
        // Where there is a name, the text is built in two layers: the amount goes into the
        // localized name, and the result goes into the gain or loss format.
        const FormatArgument inner = wording.NameKey.empty() ? amount : Localization::Text(wording.NameKey, amount);
        message = Format(bIsLoss ? wording.Loss : wording.Gain, inner);
    }
    AccountListeners::Tell(&AccountListener::OnStatistic, wording.Panel, message,
                           bIsLoss ? ColorLibrary::RedTextColor : ColorLibrary::GreenTextColor);
}

// Splits a signed change into a direction and a size: -250 becomes a loss of 250. A change of 0
// counts as a gain.
void Announce(const Wording& wording, int64_t change, bool bShow) {
    const int64_t amount = std::abs(change);
    Announce(wording, change < 0, wording.NameKey.empty() ? FormatArgument(amount) : Format(wording.Amount, amount),
             bShow);
}

void AnnounceCoins(int64_t change, bool bShow) {
    Announce(std::abs(change) == 1 ? ONE_COIN : COINS, change, bShow);
}

void AnnounceSkill(ESkillType type, float change, bool bShow) {
    // The type is used as an index without a check, so SKILL_NAMES must match the order of
    // ESkillType. Callers go through `FindSkill` first, which turns down unknown types.
    const Wording wording{.Panel = EStatisticType::Skill, .NameKey = SKILL_NAMES[static_cast<size_t>(type)]};
    const std::string percent = bShow ? AsPercent(std::abs(change)) : "";
    Announce(wording, change < 0, percent, bShow);
}

// A change of 0 only drops the message; the listeners still hear of the statistic.
void AnnounceIfChanged(const Wording& wording, int64_t change, bool bShow) {
    Announce(wording, change, bShow && change != 0);
}

// Stores a value that was sent, and returns by how much it differs.
template <class T>
int64_t Replace(T& field, T value) {
    // A negative value means that nothing was sent, so the field stays and the change is 0. With
    // 500 stored and 650 sent, the field becomes 650 and the result is 150. The subtraction is
    // done in 64 bits, so two ints cannot overflow it.
    return value < 0 ? 0 : int64_t{value} - std::exchange(field, value);
}

}  // namespace

void AccountManager::SyncMoney(int64_t cash, int64_t safe, int64_t bank, bool bShowNotification) {
    // The three changes are summed into one message. If 1000 moves from cash to the bank, -1000
    // and 1000 cancel out and nothing is shown, though all the fields are stored.
    AnnounceIfChanged(MONEY, Replace(Money.Cash, cash) + Replace(Money.Safe, safe) + Replace(Bank, bank),
                      bShowNotification);
}

void AccountManager::SyncBankAccount(int64_t bank, bool bShowNotification) {
    SyncMoney(NOT_SENT, NOT_SENT, bank, bShowNotification);
}

void AccountManager::SyncCoins(int coins, bool bShowNotification) {
    const int64_t change = Replace(Coins, coins);
    // `AnnounceCoins` chooses between the singular and the plural wording, so the check for 0 is
    // made here instead of in `AnnounceIfChanged`.
    AnnounceCoins(change, bShowNotification && change != 0);
}

void AccountManager::SyncSpeedPoints(int speedPoints, bool bShowNotification) {
    AnnounceIfChanged(SPEED_POINTS, Replace(SpeedPoints, speedPoints), bShowNotification);
}

void AccountManager::SyncHealthPoints(int healthPoints, bool bShowNotification) {
    AnnounceIfChanged(HEALTH, Replace(HealthPoints, healthPoints), bShowNotification);
    // This follows even when the value is the same or was not sent.
    OnHealthChanged();
}

void AccountManager::SyncArmorPoints(int armorPoints, bool bShowNotification) {
    AnnounceIfChanged(ARMOR, Replace(ArmorPoints, armorPoints), bShowNotification);
    AccountListeners::Tell(&AccountListener::OnHealth);
}

void AccountManager::SyncSkill(ESkillType type, float skill, bool bShowNotification) {
    float* field = FindSkill(type);
    if (!field) return;
    // Skills do not go through `Replace`: any value is stored, negative ones included, and the
    // difference stays a float.
    const float change = skill - std::exchange(*field, skill);
    AnnounceSkill(type, change, bShowNotification && change != 0);
}

bool AccountManager::SyncExperience(int experience, bool bShowNotification) {
    const int64_t change = Replace(Experience, experience);
    // The level is brought up to date before the announcement, so listeners that read the account
    // find the new one. When no experience was sent, the level is left alone and the result is
    // false.
    const bool bHasRisen = experience >= 0 && UpdateLevel();
    AnnounceIfChanged(EXPERIENCE, change, bShowNotification);
    return bHasRisen;
}

void AccountManager::UpdateMoney(int64_t amount, bool bShowNotification, bool bBankAccount) {
    // An amount of 0 returns before the listeners are told, unlike in the Sync methods.
    if (amount == 0) return;
    const int64_t moved = AddMoney(amount, bBankAccount);
    // The direction comes from the amount asked for and the figure from what `AddMoney` returned.
    Announce(MONEY, amount < 0, std::abs(moved), bShowNotification);
}

void AccountManager::UpdateBankAccount(int64_t amount, bool bShowNotification) {
    AnnounceIfChanged(MONEY, AddToBank(amount), bShowNotification);
}

void AccountManager::UpdateCoins(int amount, bool bShowNotification) {
    AnnounceCoins(AddCoins(amount), bShowNotification);
}

void AccountManager::UpdateHealthPoints(int amount, bool bShowNotification) {
    // The message shows the change that `AddClamped` returns, not the amount asked for, which the
    // limits may have cut short.
    AnnounceIfChanged(HEALTH, AddClamped(HealthPoints, amount, MIN_HEALTH_POINTS, GetMaxHealthPoints()),
                      bShowNotification);
    OnHealthChanged();
}

void AccountManager::UpdateArmorPoints(int amount, bool bShowNotification) {
    AnnounceIfChanged(ARMOR, AddClamped(ArmorPoints, amount, 0, MAX_ARMOR_POINTS), bShowNotification);
    AccountListeners::Tell(&AccountListener::OnHealth);
}

void AccountManager::UpdateSkill(ESkillType type, float amount, bool bShowNotification) {
    if (float* field = FindSkill(type))
        AnnounceSkill(type, AddClamped(*field, amount, 0, MAX_SKILL), bShowNotification);
}

bool AccountManager::UpdateExperience(int amount, bool bShowNotification) {
    const int change = AddClamped(Experience, amount, 0, GetMaxExperience());
    const bool bHasRisen = UpdateLevel();
    // A change of 0 is announced here too, whereas `SyncExperience` keeps quiet about it.
    Announce(EXPERIENCE, change, bShowNotification);
    return bHasRisen;
}

// Returns a pointer into this account, through which callers change the skill in place, or null
// for a type that is none of the three.
float* AccountManager::FindSkill(ESkillType type) {
    switch (type) {
        case ESkillType::ShootingSkill: return &ShootingSkill;
        case ESkillType::DrivingSkill: return &DrivingSkill;
        case ESkillType::JailbreakSkill: return &JailbreakSkill;
    }
    return nullptr;
}

bool AccountManager::UpdateLevel() {
    // The level is always recomputed from the experience, so it can also fall. A fall is stored,
    // but only a rise returns true.
    const int before = std::exchange(Level, GetLevel(Experience));
    return Level > before;
}

void AccountManager::OnHealthChanged() {
    AccountListeners::Tell(&AccountListener::OnHealth);
    // At full health the pending BLOOD notification has no more use. The level sets the limit, so
    // the test asks for the current one.
    if (HealthPoints >= GetMaxHealthPoints()) Notifications::CancelNotification(Notifications::BLOOD);
}

}  // namespace game
