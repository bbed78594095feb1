#include "playtest/driver/career/Career.h"

#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/Failure.h"

namespace playtest {
namespace {

using namespace game;
using Seconds = std::chrono::duration<double>;

// What a person spends looking around, reading and making up their mind before each activity.
constexpr Seconds PAUSE{25};
constexpr Seconds IDLE_WAIT{5};
// Twenty frames a second, to save time. Whatever needs reflexes asks for more.
constexpr int STRIDE = 3;
// Something that costs so many times less than what the player saves for is bought on the way.
constexpr int SAVINGS_TO_TRIFLE = 3;
constexpr Minutes SITTING = 2h;
constexpr Minutes NIGHT = 24h - SITTING;

// It counts all wear, so whatever causes some is charged for it, and not the repair.
int64_t Worth() {
    return Account().GetTotalMoney() + WorthOfContraband() + WorthOfArms() + WorthOfVehicles() + WorthOfFitness();
}

}  // namespace

Career::Career(Session& session) : Game(session) {
    for (const auto list : {Chores, CarCare, GunCare, Trades, Contracts})
        std::ranges::copy(list(), std::back_inserter(Errands));
    for (const auto list : {Drives, Robberies, Gunplay}) std::ranges::copy(list(), std::back_inserter(Round));
}

Minutes Career::Age() const {
    return Game.Now() - server::LocalServer::START - Nights * NIGHT;
}

void Career::TakeTurn() {
    Books.Reach(Account().Level, Age());
    if (Age() >= (Nights + 1) * SITTING) {
        ComeBackTomorrow();
    } else if (const auto wish = AffordableWish()) {
        Fulfil(*wish);
    } else if (const auto pursuit = ChoosePursuit()) {
        Follow(*pursuit);
    } else {
        Game.Skip(IDLE_WAIT.count());
        Books.Book(Account().Level, Ledger::IDLE, {.Spent = IDLE_WAIT});
    }
    Books.Reach(Account().Level, Age());
}

// The cheapest first. While saving for something new, the player buys better ones of the old only if they cost little.
std::optional<Wish> Career::AffordableWish() const {
    std::vector<Wish> wishes;
    for (const auto add : {WishForArms, WishForCar, WishForProperty, WishForFleets}) add(wishes);
    std::erase_if(wishes, [](const Wish& wish) { return wish.Unlock > Account().Level; });

    const int64_t money = Account().GetTotalMoney();
    int64_t mostForBetter = money;
    for (const Wish& wish : wishes) {
        if (wish.bIsNew) mostForBetter = std::min(mostForBetter, wish.Price / SAVINGS_TO_TRIFLE);
    }
    std::erase_if(wishes, [&](const Wish& wish) { return wish.Price > (wish.bIsNew ? money : mostForBetter); });
    return wishes.empty() ? std::nullopt : std::optional(std::ranges::min(wishes, {}, &Wish::Price));
}

std::optional<Pursuit> Career::ChoosePursuit() {
    const auto isReady = [](const Pursuit& pursuit) { return pursuit.IsReady(); };
    const auto isWorthIt = [](const Pursuit& pursuit) {
        return Account().Level < pursuit.OutgrownAt && pursuit.IsReady();
    };
    if (const auto errand = std::ranges::find_if(Errands, isReady); errand != Errands.end()) return *errand;

    auto next = std::ranges::find_if(Round, isWorthIt);
    if (next == Round.end()) next = std::ranges::find_if(Round, isReady);
    if (next == Round.end()) return std::nullopt;
    std::rotate(next, next + 1, Round.end());
    return Round.back();
}

void Career::Fulfil(const Wish& wish) {
    const Minutes start = Age();
    const int64_t money = Account().GetTotalMoney() + WorthOfArms();
    Visit(wish.Place, wish.Buy);
    if (Account().GetTotalMoney() + WorthOfArms() >= money) throw Failure("{} was not bought", wish.Name);
    Books.Book(Account().Level, "shopping", {.Times = 1, .Spent = Age() - start});
    Books.Book({wish.Name, wish.Unlock, wish.Price, Age()});
}

void Career::Follow(const Pursuit& pursuit) {
    const int level = Account().Level;
    const Ledger::Entry before{.Spent = Age(), .Experience = Account().Experience, .Earned = Worth()};
    Visit(pursuit.Place, pursuit.Play);
    const bool bIsSetback = Account().IsConfined();
    if (bIsSetback) SitOutConfinement();
    Books.Book(
        level, pursuit.Name,
        {1, bIsSetback, Age() - before.Spent, Account().Experience - before.Experience, Worth() - before.Earned});
}

void Career::Visit(std::string_view place, const std::function<void(Session&)>& errand) {
    Game.SetStride(STRIDE);
    if (!place.empty() && GameManager::Instance->CurrentPlace->PlaceName != place)
        Game.Run(fmt::format("tap Exit\n tap USA/{0}\n at {0}\n clear", place));
    errand(Game);
    Game.Run("clear");
    Game.Skip(PAUSE.count());
}

void Career::SitOutConfinement() {
    const DateTime end = Account().bIsInJail ? Account().NextTimes.Jail : Account().NextTimes.Hospital;
    Game.Skip(std::max(Seconds(end - Game.Now()).count(), 0.0));
    Do(Game, "wait 2\n clear\n tap GoHome\n at Safehouse");
}

// What the night did to the price of the stock is what the trades earn.
void Career::ComeBackTomorrow() {
    const int64_t contraband = WorthOfContraband();
    const int64_t arms = WorthOfArms();
    Game.Skip(Seconds(NIGHT).count());
    ++Nights;
    Game.Restart();
    Game.Run("at Safehouse\n clear");
    if (contraband > 0) Books.Book(Account().Level, SMUGGLING, {.Earned = WorthOfContraband() - contraband});
    if (arms > 0) Books.Book(Account().Level, ARMS_TRAFFICKING, {.Earned = WorthOfArms() - arms});
}

}  // namespace playtest
