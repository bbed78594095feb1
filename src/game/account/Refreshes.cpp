#include "game/account/Refreshes.h"

#include <algorithm>

#include "game/account/AccountListener.h"
#include "game/account/AccountManager.h"
#include "game/account/BankHold.h"
#include "game/account/Notifications.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/GangBooking.h"
#include "game/account/calls/ServerCall.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"
#include "rules/homes/Bank.h"
#include "strings/Formats.h"
#include "strings/Localization.h"

namespace game {
namespace {

constexpr std::string_view GIFT = "hud_gift";
constexpr std::string_view SPOILS = "hud_spoils";
constexpr std::string_view ATTACKED = "hud_attacked";
constexpr std::string_view PROPOSED = "hud_proposed";
constexpr std::string_view MARRIED = "hud_married";
constexpr std::string_view MARRIAGE_OVER = "hud_marriage_over";
constexpr std::string_view IN_GANG = "hud_in_gang";
constexpr std::string_view OUT_OF_GANG = "hud_out_of_gang";
constexpr std::string_view LEADS_GANG = "hud_leads_gang";
constexpr double DATA_PERIOD = std::chrono::duration<double>(Utility::LocalCooldown).count();

// The data bears no year. Around New Year its date may lie in the last one, or in the next.
DateTime NearestMidnight(int month, int day) {
    using namespace std::chrono;
    const year thisYear = year_month_day(floor<days>(Time::Now())).year();
    const auto in = [&](year when) { return DateTime(sys_days(when / std::clamp(month, 1, 12) / day)); };
    return std::ranges::min({in(thisYear - years(1)), in(thisYear), in(thisYear + years(1))}, {},
                            [](DateTime date) { return abs(date - Time::Now()); });
}

// What others have decided about the player.
void AnnounceTie(std::string_view textKey, Color color, const std::string& name = {}) {
    AccountListeners::Tell(&AccountListener::OnStatistic, EStatisticType::Progress, Localization::Text(textKey, name),
                           color);
}

void BookMarriage(const Reply& reply) {
    using MaritalStatus = AccountManager::MaritalStatus;
    const MaritalStatus former = Account().Marriage;
    const auto partner = reply.Text(JsonKeys::PartnerName);
    BookMaritalStatus(partner ? MaritalStatus::Married(*partner, reply.Get<PartnerTarget_Json>(JsonKeys::PartnerTarget))
                              : MaritalStatus::Single(reply.Get<Proposals_Json>(JsonKeys::Proposals)));
    for (const auto& [id, name] : Account().Marriage.Proposals) {
        if (std::ranges::count(former.Proposals, id, &Identifier_Json::ID) == 0)
            AnnounceTie(PROPOSED, ColorLibrary::GreenTextColor, name);
    }
    if (partner == former.PartnerName) return;
    if (former.PartnerName) AnnounceTie(MARRIAGE_OVER, ColorLibrary::RedTextColor);
    if (partner) AnnounceTie(MARRIED, ColorLibrary::GreenTextColor, *partner);
}

void BookMembership(const Reply& reply) {
    std::optional<GangRecord>& gang = Account().MyGang;
    const auto name = reply.Text(JsonKeys::GangName);
    if (gang && name != gang->Name) {
        // Who is put out is paid their share, so this must wait until the balances can be taken as they are.
        if (BankHold::IsHeld()) return;
        AnnounceTie(OUT_OF_GANG, ColorLibrary::RedTextColor, gang->Name);
        gang.reset();
        AnnounceGang();
    }
    if (!name) return;
    if (!gang) {
        return Account().RefreshGang([](bool bHasGang) {
            if (bHasGang) AnnounceTie(IN_GANG, ColorLibrary::GreenTextColor, MyGang().Name);
            AnnounceGang();
        });
    }

    // The first of them leads, until they leave.
    const std::vector<GangMember_Json> formerMembers = gang->Members;
    const auto role = reply.Text(JsonKeys::Role);
    if (role) gang->MyMembership().Role = *role;
    gang->MyShare = reply.Int64(JsonKeys::Share).value_or(0);
    BookGang(reply);
    if (role == TextKeys::Leader && !formerMembers.empty() && formerMembers.front().ID != Account().ID)
        AnnounceTie(LEADS_GANG, ColorLibrary::GreenTextColor, formerMembers.front().Name);
}

void AnnounceAttack(std::string_view points, int lost) {
    const std::string loss = Format(Formats::Reduced, Localization::Text(points, lost));
    AccountListeners::Tell(&AccountListener::OnStatistic, EStatisticType::Health, Localization::Text(ATTACKED, loss),
                           ColorLibrary::RedTextColor);
}

// A player who got away from an attack is told of it nowhere else, even if their armor stopped it all.
void BookWounds(int health, int armor) {
    const auto lost = [](int before, int now) { return now < 0 ? 0 : std::max(before - now, 0); };
    const int lostHealth = lost(Account().HealthPoints, health);
    const int lostArmor = lostHealth > 0 ? 0 : lost(Account().ArmorPoints, armor);
    if (lostHealth > 0) AnnounceAttack(TextKeys::HealthPointsShort, lostHealth);
    if (lostArmor > 0) AnnounceAttack(TextKeys::ArmorPointsShort, lostArmor);
    Account().SyncHealthPoints(health, lostHealth == 0);
    Account().SyncArmorPoints(armor, lostArmor == 0);
}

// Returns how much they come to.
int64_t AnnounceGifts(const Reply& reply) {
    int64_t total = 0;
    const auto gifts = reply.Get<std::vector<Gift_Json>>(JsonKeys::Gifts).value_or(std::vector<Gift_Json>{});
    for (const auto& [sender, money] : gifts) {
        const std::string message = sender.empty() ? Localization::Text(SPOILS, Format(Formats::AddedMoney, money))
                                                   : Localization::Text(GIFT, sender, Format(Formats::Money, money));
        AccountListeners::Tell(&AccountListener::OnStatistic, EStatisticType::Finance, message,
                               ColorLibrary::GreenTextColor);
        total = SaturatingAdd(total, money);
    }
    return total;
}

int64_t MoneyIn(const Reply& reply) {
    int64_t total = 0;
    for (const auto key : {JsonKeys::Cash, JsonKeys::Safe, JsonKeys::Bank}) total += reply.Int64(key).value_or(0);
    return total;
}

// All that others can have done to the player. They may have logged out since they asked.
void OnRefreshSuccess(const Reply& reply) {
    const auto health = reply.Int(JsonKeys::HP);
    if (!health || !Account().bIsInitialized) return;
    BookWounds(*health, reply.Int(JsonKeys::AP).value_or(AccountManager::NOT_SENT));
    BookMarriage(reply);
    BookMembership(reply);
    const int64_t gifts = AnnounceGifts(reply);
    if (BankHold::IsHeld()) return;
    // What was announced with its sender's name is not announced again as a bare sum.
    BookBalances(reply, MoneyIn(reply) - Account().GetTotalMoney() != gifts);
    if (!Account().IsConfined()) AccountListeners::Tell(&AccountListener::OnPenalty, reply.Result);
}

}  // namespace

void BookMaritalStatus(PlayerContacts::MaritalStatus status) {
    // Who proposed learns of the wedding late, and the honeymoon seems that much longer.
    if (status.PartnerName && !Account().Marriage.PartnerName)
        Account().NextTimes.HoneymoonMurder = Time::Now() + Account().CooldownTimes.HoneymoonMurder;
    Account().Marriage = std::move(status);
    AccountListeners::Tell(&AccountListener::OnMarriage);
}

DateTime Refreshes::Rollover::PlanFrom(int month, int day) {
    bIsUpdating = false;
    const DateTime change = NearestMidnight(month, day) + Period + Utility::FifteenMinutes;
    if (change > Time::Now()) {
        DueTime = change + Margin;
        return change;
    }
    // The server has not turned the page yet.
    PlanRetry();
    return Time::Now() + Utility::ErrorDelay;
}

void Refreshes::Rollover::PlanRetry() {
    bIsUpdating = false;
    DueTime = Time::Now() + Retry;
}

bool Refreshes::Rollover::IsDue() {
    return Time::Now() > DueTime && !std::exchange(bIsUpdating, true);
}

void Refreshes::Start() {
    RefreshDataCountdown = DATA_PERIOD;
    PlanDaily();
    PlanCasinoWheel();
}

void Refreshes::Step() {
    if (!Account().bIsInitialized) return;
    if (Daily.IsDue())
        CallServer(API::GetDailyUpdates, {}, [](const Reply& reply) { Account().Refresh.OnDailyUpdates(reply); });
    if (Weekly.IsDue())
        CallServer(API::GetCasinoWheel, {}, [](const Reply& reply) { Account().Refresh.OnCasinoWheel(reply); });
}

void Refreshes::StepData() {
    if (!Account().bIsInitialized) return;
    RefreshDataCountdown -= Time::UnscaledDelta();
    if (RefreshDataCountdown >= 0) return;
    RefreshDataCountdown = DATA_PERIOD;
    CallServer(API::RefreshData, {}, OnRefreshSuccess);
}

void Refreshes::OnDailyUpdates(const Reply& reply) {
    const auto blood = reply.Get<Prices_Json>(JsonKeys::Blood);
    const auto arms = reply.Get<ArmsTraffickingPrices_Json>(JsonKeys::ArmsTrafficking);
    const auto smuggling = reply.Get<SmugglingPrices_Json>(JsonKeys::Smuggling);
    const auto jobs = reply.Get<DailyJobs_Json>(JsonKeys::DailyJobs);
    if (!blood || !arms || !smuggling || !jobs) return Daily.PlanRetry();

    AccountManager& account = Account();
    account.BloodPrice = *blood;
    account.ArmsTraffickingPrices = *arms;
    account.SmugglingPrices = *smuggling;
    account.DailyJobsProperties = *jobs;
    account.DailyJobProgresses = {*jobs, reply.Get<DailyJobsProgress_Json>(JsonKeys::MyJobs)};
    PlanDaily();

    AccountListeners::Tell(&AccountListener::OnDailyUpdate);
    Notifications::SetupDailyNotifications();
}

void Refreshes::OnCasinoWheel(const Reply& reply) {
    const auto wheel = reply.Get<CasinoWheel_Json>(JsonKeys::Result);
    if (!wheel) return Weekly.PlanRetry();
    Account().CasinoWheel = *wheel;
    PlanCasinoWheel();
}

void Refreshes::PlanDaily() {
    const ArmsTraffickingPrices_Json& prices = Account().ArmsTraffickingPrices;
    Account().DailyUpdateTime = Daily.PlanFrom(prices.Month, prices.Day);
}

void Refreshes::PlanCasinoWheel() {
    const CasinoWheel_Json& wheel = Account().CasinoWheel;
    Account().CasinoVehicleUpdateTime = Weekly.PlanFrom(wheel.Month, wheel.Day);
}

}  // namespace game
