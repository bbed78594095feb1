// Collecting what is free, and keeping money safe.

#include <bit>

#include "playtest/driver/Survey.h"
#include "playtest/driver/career/Pursuits.h"
#include "strings/Places.h"

namespace playtest {
namespace {

using namespace game;

// The home safe is enlarged once the player carries so many times what it holds.
constexpr int SAFES_IN_POCKET = 3;
constexpr int64_t WORTH_A_DEPOSIT = 10'000;

// The game warns first when the garage or the armory is full.
void OpenContainer(Session& session) {
    // Needs a NextTime::BlueContainer that is due. CollectAll is tapped again once the popups are
    // cleared, and Back leaves the pile.
    session.Run("tap Pile\n tap Blue/Open\n wait 1");
    if (IsShown("Yes")) session.Run("tap Yes");
    session.Run("wait 2.5\n tap CollectAll\n wait 2\n clear\n tap CollectAll\n tap Back");
}

// The one after the last job is the bonus.
std::optional<int> JobToCollect() {
    // Bit number job of Collected marks what has been paid out. With three jobs, bits 0 to 2 stand
    // for the jobs and bit 3 for the bonus, hence the loop runs up to and including count.
    const DailyJobProgress& mine = Account().DailyJobProgresses;
    const auto& jobs = Account().DailyJobsProperties.Jobs;
    const int count = static_cast<int>(jobs.size());
    for (int job = 0; job <= count; ++job) {
        // The bonus has no entry in jobs, so its index must not reach jobs[job].
        const bool bIsDone = job < count ? mine.Progress[job] >= jobs[job].Limit : mine.CountDone() == count;
        if (bIsDone && !(mine.Collected & 1 << job)) return job;
    }
    return std::nullopt;
}

// Dereferences without a check, so it may run only right after the pursuit was found ready. It
// collects one reward a turn, and the next turn finds the next.
void CollectJob(Session& session) {
    session.Run(fmt::format("tap MenuButton\n tap DailyJobsButton\n tap Job{}/Collect", *JobToCollect()));
    session.Run("tap OK\n tap CloseMenu");
}

bool WantsAccount() {
    return !Account().bHasBankAccount && Account().Level >= Account().LevelLimits.BankAccount;
}

void OpenAccount(Session& session) {
    Do(session, "tap BankTalk\n tap ToOpenAccount\n tap PasswordInput\n type 7310\n tap Confirm\n tap OK");
    Do(session, "tap CloseButton");
}

// Only cash can be lost in a fight.
bool WantsToDeposit() {
    // With a limit of 50,000 the trip is made from 25,000 in cash, and with one of 12,000 from
    // 10,000.
    return Account().bHasBankAccount && IsDue<&NextTime::Deposit>() &&
           Account().Money.Cash >= std::max(WORTH_A_DEPOSIT, Account().DepositMoney.Limit / 2);
}

void Deposit(Session& session) {
    Do(session, "tap BankTalk\n tap ToDeposit\n tap AmountInput\n type {}\n tap Confirm\n tap OK\n tap CloseButton",
       std::min(Account().Money.Cash, Account().DepositMoney.Limit));
}

void EnlargeHomeSafe(Session& session) {
    Do(session, "tap GoInside\n tap Safe\n tap Upgrade\n tap PayMoney\n tap OK\n tap UpgradeSafeUI/CloseButton");
    Do(session, "tap GoOutside");
}

void BuyBusiness(int page, Session& session) {
    Do(session, "tap BuyBusiness");
    if (page > 0) Do(session, "tap Next times {}", page);
    Do(session, "tap Confirm\n tap PayMoney\n tap OK\n tap CloseButton");
}

}  // namespace

std::vector<Pursuit> Chores() {
    // The career takes the first that is ready. Both bank pursuits share a name, so the ledger
    // adds them up in one row, and they are never ready together, as one needs the account that
    // the other opens.
    return {{DAILY_JOBS, {}, [] { return JobToCollect().has_value(); }, CollectJob},
            {"container", Places::Port, IsDue<&NextTime::BlueContainer>, OpenContainer},
            {"bank", Places::Bank, WantsAccount, OpenAccount},
            {"bank", Places::Bank, WantsToDeposit, Deposit}};
}

void WishForProperty(std::vector<Wish>& wishes) {
    const AccountManager& account = Account();
    // The current level serves as the unlock level, so the wish is never dropped as locked.
    if (const int64_t capacity = account.SafeCapacity.Capacity; account.Money.Cash > SAFES_IN_POCKET * capacity)
        wishes.push_back({"home safe", account.Level, capacity, Places::Safehouse, EnlargeHomeSafe});

    // Businesses holds one bit for each business owned. The trailing ones give the first not yet
    // owned: 0b0111 gives page 3, and 0b0101 gives page 1. When all are owned the page equals the
    // size, and the return keeps it from being used as an index.
    const int page = std::countr_one(static_cast<unsigned>(account.Businesses));
    if (page == std::ssize(account.BusinessesData)) return;
    const BusinessData& business = account.BusinessesData[page];
    wishes.push_back(
        {business.Name, business.Unlock, business.Price, Places::Business, std::bind_front(BuyBusiness, page), true});
}

}  // namespace playtest
