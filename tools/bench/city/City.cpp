/*
 * Fills a server's database with players, gangs and scores, and builds requests in the name of one
 * caller. The constructor makes the caller a veteran, gives the others copies of that record, then
 * adds the gangs and the scores, which both need the players' IDs. The kept record later serves to
 * undo what a timed call did to the caller. The list on which timed calls enter themselves is here
 * too.
 */
#include "bench/city/City.h"

#include <fmt/format.h>

#include "server/title/Leaderboards.h"

namespace bench {
namespace {

using namespace server;

constexpr int GANG_SIZE = 20;
constexpr int BEST_SCORE = 50'000;

}  // namespace

// `Server` is declared before `Caller`, so it is already there when the sign-up posts to it.
City::City(const std::filesystem::path& file, int players)
    : Server(1, {}, file), Caller(SignUp(std::bind_front(&LocalServer::Post, &Server), "Caller")) {
    Transaction transaction = Server.Stored().Begin();
    Server.MakeVeteran(Caller.PlayerID);
    // Has to be read before the first `AddPlayer`, which copies it.
    Veteran = Server.Read(Caller.PlayerID);
    for (int number = 0; number < players; ++number) AddPlayer(number);
    // Only full groups of 20 get a gang. With 45 players this runs for 0 and 20, so use a multiple
    // of 20 to leave nobody over.
    for (int first = 0; first + GANG_SIZE <= players; first += GANG_SIZE) AddGang(first);
    RankEverybody();
    transaction.Commit();
}

std::string City::Name(int player) {
    return fmt::format("Player{}", player);
}

backend::Request City::Route(std::string_view path, Members body) const {
    return {std::string{path}, Caller.Ticket, TextOf(JsonObject(body))};
}

backend::Request City::Function(std::string_view name, Members arguments) const {
    return FunctionCall(Caller, name, JsonObject(arguments));
}

void City::JoinGang(Call& call) {
    Gang& gang = *call.World.FindGang(GangName(0));
    call.Player.Gang = gang.Name;
    // `Reset` leaves gangs as they are, so the caller may still be listed from an earlier round
    // and must not be entered twice.
    if (!gang.FindMember(call.Player.ID)) gang.Members.Members.push_back({call.Player.ID, call.Player.Name});
}

void City::Reset() {
    // Only the caller's record goes back. Changes to other players and to gangs stay, which is why
    // many preparations pick new ones by `Round`.
    Edit([this](Call& call) { call.Player = Veteran; });
    Server.LoadDice(EDice::Fair);
}

void City::AddPlayer(int number) {
    Store& store = Server.Stored();
    Account account = store.Accounts.Create(Name(number), Server.Now());
    account.DisplayName = Name(number);
    store.Accounts.Save(account);
    Player player = Veteran;
    player.Gang = GangName(number);
    store.Records.SavePlayer(account.ID, ToText(player));
    store.Events.Add(account.ID, {"function", "Steal"}, Server.Now());
    // Players are added in order from 0, which makes a player's number the index of their ID.
    IDs.push_back(account.ID);
}

std::string City::GangName(int player) {
    // Players 0 to 19 give Gang0, and player 20 is the first of Gang1.
    return fmt::format("Gang{}", player / GANG_SIZE);
}

std::string City::EmptyGangName(int number) {
    return fmt::format("Empty{}", number);
}

void City::AddGang(int firstMember) {
    Gang gang{.Name = GangName(firstMember)};
    for (int member = firstMember; member < firstMember + GANG_SIZE; ++member) {
        gang.Members.Members.push_back({.ID = ID(member), .Name = Name(member)});
    }
    for (const Gang& each : {gang, Gang{.Name = EmptyGangName(firstMember / GANG_SIZE)}}) {
        Server.Stored().Records.SaveGang(each.Name, ToText(each));
    }
}

void City::RankEverybody() {
    // The fixed seed gives the same scores in each run, so that figures can be compared.
    SeededRandom luck{1};
    for (const std::string_view statistic : RANKED_STATISTICS) {
        for (const Board& board : BoardsOf(statistic, Server.Now())) {
            // With kills, it is common for very many to have the same score.
            const int best = statistic == UserStatistics::KDScore ? 1 : BEST_SCORE;
            for (const std::string& id : IDs)
                Server.Stored().Scores.Save(board, id, luck.Between(1, best), Server.Now());
            // 1 is the lowest score that the others can draw, and the later time sets the caller
            // apart from those who drew it too.
            Server.Stored().Scores.Save(board, Caller.PlayerID, 1, Server.Now() + TimeSpan{1});
        }
    }
}

std::vector<const CityCall*>& CityCall::All() {
    // Calls are constructed at namespace scope in several files, in no order to rely on. A static
    // inside the function exists as soon as the first of them needs it.
    static std::vector<const CityCall*> calls;
    return calls;
}

}  // namespace bench
