// A scripted player who goes from one activity to the next, for measuring the balance.

#include <map>

#include "game/account/AccountManager.h"
#include "game/frame/GameManager.h"
#include "game/map/Place.h"
#include "local/LocalServer.h"
#include "playtest/driver/Step.h"
#include "playtest/driver/career/Pursuits.h"

namespace playtest {
namespace {

using namespace game;
using Minutes = std::chrono::duration<double, std::chrono::minutes::period>;

// What a person spends looking around, reading and making up their mind before each activity.
constexpr double PAUSE_SECONDS = 25;
constexpr double IDLE_SECONDS = 5;
constexpr int CURVE_MINUTES = 10;

// The player's money, and what their vehicles would sell for.
int64_t Worth() {
    int64_t worth = Account().GetTotalMoney();
    for (const auto& [id, vehicle] : Account().MyVehicles) worth += vehicle.GetSalePrice(Account());
    return worth;
}

// Plays, and keeps the books of what each activity took and brought.
class Career {
public:
    explicit Career(Session& session) : Game(session) {}

    void PlayUntil(Minutes end) {
        fmt::print("{:>6} {:>5} {:>6} {:>7} {:>7} {:>8}\n", "minute", "level", "xp", "money", "worth", "vehicles");
        for (Minutes nextMark{}; Age() < end; TakeTurn()) {
            if (Age() < nextMark) continue;
            PrintStanding();
            nextMark = Minutes(CURVE_MINUTES * (std::floor(Age().count() / CURVE_MINUTES) + 1));
        }
        PrintStanding();
    }

    void PrintBooks() const {
        fmt::print("\n{:<18} {:>5} {:>5} {:>7} {:>6} {:>7}\n", "activity", "times", "busts", "minutes", "xp", "worth");
        for (const auto& [name, entry] : Books) {
            fmt::print("{:<18} {:>5} {:>5} {:>7.1f} {:>6} {:>7}\n", name, entry.Times, entry.Busts, entry.Spent.count(),
                       entry.Experience, entry.Worth);
        }
        fmt::print("nothing to do for {:.1f} minutes\n", Idle.count());
    }

private:
    // The way there and any time in jail count towards an activity.
    struct Entry {
        int Times = 0;
        int Busts = 0;
        Minutes Spent{};
        int Experience = 0;
        int64_t Worth = 0;
    };

    Minutes Age() const { return Game.Now() - server::LocalServer::START; }

    void TakeTurn() {
        const auto pursuits = AllPursuits();
        const auto ready = std::ranges::find_if(pursuits, [](const Pursuit& pursuit) { return pursuit.IsReady(); });
        if (ready != pursuits.end()) return Follow(*ready);
        Game.Skip(IDLE_SECONDS);
        Idle += std::chrono::duration<double>(IDLE_SECONDS);
    }

    void Follow(const Pursuit& pursuit) {
        const Entry before{.Spent = Age(), .Experience = Account().Experience, .Worth = Worth()};
        Game.Skip(PAUSE_SECONDS);
        if (!pursuit.Place.empty()) TravelTo(pursuit.Place);
        pursuit.Play(Game);
        Game.Run("clear");

        Entry& entry = Books[pursuit.Name];
        ++entry.Times;
        if (Account().bIsInJail) {
            ++entry.Busts;
            ServeSentence();
        }
        entry.Spent += Age() - before.Spent;
        entry.Experience += Account().Experience - before.Experience;
        entry.Worth += Worth() - before.Worth;
    }

    void TravelTo(std::string_view place) {
        if (GameManager::Instance->CurrentPlace->PlaceName == place) return;
        Game.Run(fmt::format("tap Exit\n tap {0}\n at {0}\n clear", place));
    }

    void ServeSentence() {
        Game.Skip(std::max(std::chrono::duration<double>(Account().NextTimes.Jail - Game.Now()).count(), 0.0));
        Game.Run("until FreeNotice\n tap GoHome\n at Safehouse");
    }

    void PrintStanding() const {
        const AccountManager& account = Account();
        fmt::print("{:>6.0f} {:>5} {:>6} {:>7} {:>7} {:>8}\n", Age().count(), account.Level, account.Experience,
                   account.GetTotalMoney(), Worth(), account.MyVehicles.size());
    }

    Session& Game;
    std::map<std::string_view, Entry> Books;
    Minutes Idle{};
};

}  // namespace

PLAYTEST_STEP(Career, "career MINUTES",
              "Plays whatever is ready, as an ordinary player would, until the run is that old; prints the curve and "
              "what each activity paid.") {
    Career career(session);
    career.PlayUntil(Minutes(args.Number()));
    career.PrintBooks();
}

}  // namespace playtest
