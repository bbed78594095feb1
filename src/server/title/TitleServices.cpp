/*
 * Answers requests for title texts, the catalog, news and leaderboards, and takes in telemetry.
 * Each handler reads what it needs from the request body, fetches from the loaded content or the
 * stores in the context, and wraps the result under one JSON key; telemetry gets an answer without
 * data. Bad input leaves a handler as an exception, so none of them returns an error value itself.
 */
#include "server/title/TitleServices.h"

#include <algorithm>

#include "server/http/ApiError.h"
#include "server/title/Leaderboards.h"

namespace server {
namespace {

constexpr std::string_view CATALOG_VERSION = "Items2";
constexpr int MAX_LEADERBOARD_ROWS = 100;
constexpr int MAX_LEADERBOARD_START = 10'000;
constexpr std::size_t MAX_EVENTS_PER_REQUEST = 10;

// What the mailbox may show. An item is held back until its time has come.
struct NewsTuning {
    static constexpr std::string_view PATH = "homes/news.json";

    std::vector<NewsItem> News;
};
BOOST_DESCRIBE_STRUCT(NewsTuning, (), (News))

Board ReadBoard(const Exchange& exchange) {
    auto board = FindBoard(exchange.Body.Text("Statistic"), exchange.Now);
    // An empty result becomes an error naming the field, so callers can use the board without
    // testing it.
    if (!board) throw BadField{"Statistic"};
    return *std::move(board);
}

TelemetryEvent ReadEvent(const Fields& event) {
    // Events for this namespace are refused here, so a caller cannot add entries to it through a
    // telemetry request.
    if (event.Text("Namespace") == EventTable::CHEAT_MARKS) throw BadField{"Namespace"};
    // What is too long is cut when it is stored: a shortened report is better than none.
    return {event.Text("Namespace"), event.Text("Name"), event.Text("ID"), event.Long("Timestamp"),
            event.Text("Payload", std::string::npos)};
}

}  // namespace

Outcome GetTitleData(Context& context, Exchange& exchange) {
    return Answer(JsonObject({{"TitleData", context.Content.Title(exchange.Now)->Texts}}));
}

Outcome GetCatalog(Context& context, Exchange& exchange) {
    // Version is optional: leaving it out gives the same listing as "Items2", while "Items1" is
    // answered with NotFound.
    if (exchange.Body.Has("Version") && exchange.Body.Text("Version") != CATALOG_VERSION) {
        throw ApiError{EErrorCode::NotFound, "There is no such catalog."};
    }
    return Answer(JsonObject({{"Items", context.Content.Listing()}}));
}

Outcome GetNews(Context& context, Exchange& exchange) {
    // This is a copy, so the filtering and sorting below leave the loaded tuning untouched for
    // later requests.
    std::vector<NewsItem> news = context.Content.Get<NewsTuning>().News;
    // An item whose time is exactly now is already shown.
    std::erase_if(news, [&](const NewsItem& item) { return FromEpoch(item.Time) > exchange.Now; });
    // Newest first; items with equal times keep the order they have in the tuning.
    std::ranges::stable_sort(news, std::greater{}, &NewsItem::Time);
    return Answer(JsonObject({{"News", news}}));
}

Outcome GetLeaderboard(Context& context, Exchange& exchange) {
    const Board board = ReadBoard(exchange);
    const int start = exchange.Body.Has("Start") ? exchange.Body.Int("Start", 0, MAX_LEADERBOARD_START) : 0;
    const int count = exchange.Body.Int("Count", 1, MAX_LEADERBOARD_ROWS);
    return Answer(JsonObject({{"Entries", context.Data.Scores.List(board, start, count)}}));
}

Outcome GetLeaderboardAroundPlayer(Context& context, Exchange& exchange) {
    const Board board = ReadBoard(exchange);
    const int count = exchange.Body.Int("Count", 1, MAX_LEADERBOARD_ROWS);
    // Counted before the scores are searched, so a lookup that then fails still counts.
    context.Attempts.Count(exchange.Request.Peer, {{Limits::RANKS_OF_PLAYER, exchange.Caller.ID}}, exchange.Now);
    return Answer(JsonObject({{"Entries", context.Data.Scores.ListAround(board, exchange.Caller.ID, count)}}));
}

Outcome WriteTelemetry(Context& context, Exchange& exchange) {
    const std::vector<Fields> events = exchange.Body.Objects("Events");
    if (events.size() > MAX_EVENTS_PER_REQUEST) throw BadField{"Events"};
    // A batch weighs as much as its events: ten events count as 10, not 1. The size check above
    // also keeps the cast to int in range.
    context.Attempts.Count(exchange.Request.Peer, EventQuotas(exchange), exchange.Now, static_cast<int>(events.size()));
    for (const Fields& event : events) context.Data.Events.Add(exchange.Caller.ID, ReadEvent(event), exchange.Now);
    return Answer();
}

}  // namespace server
