/*
 * Prepares timed calls about accounts, leaderboards, profiles, partners, gang data and an arrest.
 * Each table entry pairs a label with a function that brings the city into the needed state, by
 * edits or by posting earlier calls, and returns one last request unsent. Constructing the table
 * puts its entries on the shared list.
 */
#include <fmt/format.h>

#include "bench/city/City.h"
#include "rules/Driving.h"

namespace bench {
namespace {

using namespace server;

backend::Request AskAsMember(City& city, std::string_view function) {
    city.Edit(City::JoinGang);
    return city.Function(function);
}

// The caller ranks last on the board, so the ranks around them lie at its far end.
backend::Request AskRank(City& city, std::string_view board) {
    return city.Route(Paths::LEADERBOARD_AROUND, {{"Statistic", board}, {"Count", 100}});
}

backend::Request AskPage(City& city, int start) {
    return city.Route(Paths::LEADERBOARD, {{"Statistic", "SpeedPoints"}, {"Start", start}, {"Count", 100}});
}

backend::Request NameNewAccount(City& city) {
    const std::string name = fmt::format("Newcomer{}", city.Round);
    // The account is made here, outside the timed part. The round in its name makes it a new one
    // each time.
    const Json login =
        BodyOf(city.Server.Post(city.Route(Paths::LOGIN_DEVICE, {{"DeviceID", name}, {"Create", true}})));
    backend::Request request = city.Route(Paths::DISPLAY_NAME, {{"Name", name}});
    // `Route` fills in the caller's ticket. Without this line the caller would be renamed instead
    // of the newcomer.
    request.Ticket = Require<std::string>(login, "Ticket");
    return request;
}

backend::Request AskAboutPartner(City& city) {
    city.Edit([&](Call& call) {
        Player& partner = *call.World.FindPlayer(city.ID(1));
        // Both records must name each other. The partner is the same in all rounds, so repeating
        // this changes nothing.
        call.Player.Married.emplace().ID = partner.ID;
        partner.Married.emplace().ID = call.Player.ID;
    });
    return city.Function(API::GetPartnerInfo);
}

// An arrest, with the luck that brings the offer of another player's location.
backend::Request GetArrested(City& city) {
    city.Server.LoadDice(EDice::Low);
    // The theft has to be under way before its result can be sent, and only the result is left to
    // be timed.
    city.Server.Post(city.Function(API::VehicleTheft, {{"Type", 0}}));
    return city.Function(API::VehicleTheftResult, {{"Type", 0},
                                                   {"Result", EDriveOutcome::Busted},
                                                   {"Damage", 0},
                                                   {"PursuitTime", 0},
                                                   {"SP", 0},
                                                   {"AvgSpeed", 0}});
}

backend::Request CallAsDeletionsFallDue(City& city) {
    constexpr int LEAVING = 200;
    // The accounts are marked once, and the clock then moves a minute past their time, so the
    // request of round 0 is the first to come after it. In a city of 10,000 these are players 9800
    // to 9999. A city of fewer than 200 makes `ID` throw.
    if (city.Round == 0) {
        for (int player = city.Size() - LEAVING; player < city.Size(); ++player) {
            city.Server.Edit(city.ID(player), [](Call& call) { call.Account.DeleteAt = call.Now; });
        }
        city.Server.Skip(std::chrono::minutes{1});
    }
    return city.Route(Paths::TAGS);
}

// The last page starts 100 before the number of players, but no further than 10,000: a city of
// 3000 is asked from 2900, one of 50,000 from 10,000.
const CityCall ACCOUNT_CALLS[]{
    {"login/device",
     [](City& city) {
         return city.Route(Paths::LOGIN_DEVICE, {{"DeviceID", "Caller"}});
     }},
    {"account/display-name", NameNewAccount},
    {"account/lookup",
     [](City& city) {
         return city.Route(Paths::LOOKUP, {{"Name", City::Name(city.Round)}});
     }},
    {"leaderboard, first page", [](City& city) { return AskPage(city, 0); }},
    {"leaderboard, last page", [](City& city) { return AskPage(city, std::min(city.Size() - 100, 10'000)); }},
    {"leaderboard/around, last", [](City& city) { return AskRank(city, "SpeedPoints_Monthly"); }},
    {"leaderboard/around, all tied", [](City& city) { return AskRank(city, "KDScore_Monthly"); }},
    {API::GetProfile,
     [](City& city) {
         return city.Function(API::GetProfile, {{"ID", city.ID(city.Round)}});
     }},
    {API::GetPartnerInfo, AskAboutPartner},
    {API::GetGang, [](City& city) { return AskAsMember(city, API::GetGang); }},
    {API::RefreshData, [](City& city) { return AskAsMember(city, API::RefreshData); }},
    {"a result with a location offer", GetArrested},
    {"a call as 200 deletions fall due", CallAsDeletionsFallDue},
};

}  // namespace
}  // namespace bench
