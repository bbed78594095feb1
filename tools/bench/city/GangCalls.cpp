/*
 * Prepares calls about founding, finding, joining and running a gang. Those for a leader first
 * build the same costly gang anew, out of fixed ranges of the city's players, and the lists they
 * send are made from these ranges too. The others work on the city's own gangs or found a new one.
 */
#include "bench/city/City.h"
#include "rules/Requests.h"
#include "server/functions/gang/Roster.h"

namespace bench {
namespace {

using namespace server;

constexpr std::string_view GANG_NAME = "Benchers";
// Ranges of the city's players.
constexpr int FIRST_MEMBER = 100, MEMBERS = 14;
constexpr int FIRST_APPLICANT = 200;
// The ranges must not overlap, or an applicant could also be an enemy. This one needs a city of at
// least 300 players and `MAX_BOUNTIES` more.
constexpr int FIRST_ENEMY = 300;
// And of its empty gangs.
constexpr int FIRST_OTHER_QUEUE = 20, OTHER_QUEUES = 9;

void QueueElsewhere(Call& call, Player& player) {
    for (int queue = 0; queue < OTHER_QUEUES; ++queue) {
        // The last queue is Empty28. There is one empty gang for every 20 players, so the city
        // needs at least 580 for this lookup to succeed.
        Gang& gang = *call.World.FindGang(City::EmptyGangName(FIRST_OTHER_QUEUE + queue));
        // An application from an earlier round may still be there, and is taken back before the
        // new one.
        Withdraw(player, gang);
        Apply(call.World, player, gang);
    }
}

// The costliest gang to deal with: rich, with a full queue of applicants who each wait in as many more as they may.
void LeadGang(City& city, Call& call) {
    call.World.FoundGang(GANG_NAME);
    Gang& gang = *call.World.FindGang(GANG_NAME);
    // Assigning a whole new gang drops the members, applicants and spending of the round before.
    // Only the name is carried over.
    gang = {.Name = gang.Name, .Level = MAX_GANG_LEVEL, .Safe = {.Money = 40'000, .Level = 1, .Capacity = 50'000}};
    Enlist(call.World, call.Player, gang);
    // With the caller, this makes 15 members.
    for (int i = 0; i < MEMBERS; ++i) Enlist(call.World, *call.World.FindPlayer(city.ID(FIRST_MEMBER + i)), gang);
    for (int i = 0; i < MAX_NUMBER_OF_GANG_APPLICATIONS; ++i) {
        Player& applicant = *call.World.FindPlayer(city.ID(FIRST_APPLICANT + i));
        // The city's players start out in gangs, and an applicant must have none.
        applicant.Gang.reset();
        QueueElsewhere(call, applicant);
        Apply(call.World, applicant, gang);
    }
}

backend::Request AskAsLeader(City& city, std::string_view function, City::Members arguments = {}) {
    city.Edit([&](Call& call) { LeadGang(city, call); });
    return city.Function(function, arguments);
}

// {key: [entry, ...]} for so many players from the first.
template <class Make>
Json ListOf(const City& city, std::string_view key, int first, int count, Make make) {
    // The entry type is whatever `make` returns for an ID, so one function serves answers, shares
    // and bounties.
    std::vector<std::invoke_result_t<Make, std::string>> entries;
    for (int player = first; player < first + count; ++player) entries.push_back(make(city.ID(player)));
    return JsonObject({{key, entries}});
}

backend::Request Found(City& city) {
    city.Edit([](Call& call) { QueueElsewhere(call, call.Player); });
    // The round keeps the name unused: round 3 founds Founded3.
    return city.Function(API::CreateGang, {{"Name", "Founded" + std::to_string(city.Round)}, {"PaymentMethod", 0}});
}

backend::Request Search(City& city) {
    // In a city of 1000 this is the gang of player 500, Gang25.
    return city.Function(API::SearchGang, {{"Name", City::GangName(city.Size() / 2)}, {"Apply", 1}});
}

backend::Request AskToJoin(City& city) {
    // A new empty gang for each round, so there can be no more rounds than a twentieth of the
    // players.
    return city.Function(API::GangSendRequest, {{"Name", City::EmptyGangName(city.Round)}});
}

backend::Request AdmitAll(City& city) {
    const auto accept = [](std::string id) { return ConcludedRequest{id, "", ERequestStatus::Accept}; };
    // The same range as in `LeadGang`, so each answer meets a waiting applicant.
    const Json answers = ListOf(city, "Applications", FIRST_APPLICANT, MAX_NUMBER_OF_GANG_APPLICATIONS, accept);
    return AskAsLeader(city, API::GangApplications, {{"Applications", answers}});
}

backend::Request PayAll(City& city) {
    // 14 shares of 100 come to 1400, well within the 40,000 in the safe.
    const Json shares = ListOf(city, "Shares", FIRST_MEMBER, MEMBERS, [](std::string id) {
        return GangShare_Json{id, 100};
    });
    return AskAsLeader(city, API::GangShareMoney, {{"Shares", shares}});
}

backend::Request PostBounties(City& city) {
    const Json list = ListOf(city, "List", FIRST_ENEMY, MAX_BOUNTIES, [](std::string id) {
        return BountyItem_Json{id, "", 100};
    });
    return AskAsLeader(city, API::GangBountyList, {{"BountyList", list}});
}

const CityCall GANG_CALLS[]{
    {API::CreateGang, Found},
    {API::SearchGang, Search},
    {API::GangSendRequest, AskToJoin},
    {API::GangApplications, AdmitAll},
    {API::GangShareMoney, PayAll},
    {API::GangBountyList, PostBounties},
    {API::RefreshGangMembers, [](City& city) { return AskAsLeader(city, API::RefreshGangMembers); }},
    {API::GangKickMember,
     [](City& city) {
         // The first player that `LeadGang` enlists after the caller. The next round enlists them
         // again.
         return AskAsLeader(city, API::GangKickMember, {{"ID", city.ID(FIRST_MEMBER)}});
     }},
    {API::LeaveGang, [](City& city) { return AskAsLeader(city, API::LeaveGang); }},
};

}  // namespace
}  // namespace bench
