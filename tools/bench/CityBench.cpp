/*
 * Times the registered city calls against a small town and a full city, to show how their cost
 * grows with the number of players. TimeAll builds a database of the given size in a scratch
 * folder, and Time plays the rounds of one call on it. MeasureCity prints both runs side by side
 * and returns the slowest median of the full city.
 */
#include <fmt/format.h>

#include "bench/Benchmarks.h"
#include "bench/city/City.h"
#include "local/ScratchFolder.h"

namespace bench {
namespace {

using namespace server;

constexpr int TOWN = 1000;
constexpr int FULL_CITY = 100'000;
constexpr int ROUNDS = 15;

// A call's milliseconds, commit included, and its last answer, by which to see that it was not merely refused.
struct Timing {
    double Median = 0;
    double Worst = 0;
    std::string Answer;
};

Timing Time(City& city, const CityCall& call) {
    std::vector<double> times;
    backend::Response response;
    for (city.Round = 0; city.Round < ROUNDS; ++city.Round) {
        city.Reset();
        const backend::Request request = call.Prepare(city);
        // Resetting the city and preparing the request stay outside the measured work.
        times.push_back(MillisecondsOf([&] { response = city.Server.Post(request); }));
        if (Member<Json>(BodyOf(response), "ScriptError")) {
            throw std::runtime_error{fmt::format("{} failed: {}", call.Name, response.Body)};
        }
    }
    // What is left of them would be put down to the next call.
    while (city.Server.Stored().Accounts.FindDueForErasure(city.Server.Now())) city.Server.Handle({"GET", "/health"});
    // With 15 rounds the median is the sample of rank 7 counted from 0, and a share of 1 gives
    // rank 14, the slowest.
    return {Percentile(times, 0.5), Percentile(times, 1), response.Body};
}

std::vector<Timing> TimeAll(const Settings& settings, int players) {
    const ScratchFolder folder{settings.Folder};
    City city{folder.Path() / "city.db", players};
    std::vector<Timing> timings;
    for (const CityCall* call : CityCall::All()) timings.push_back(Time(city, *call));
    return timings;
}

}  // namespace

Figures MeasureCity(const Settings& settings) {
    const std::vector<Timing> town = TimeAll(settings, TOWN);
    const std::vector<Timing> city = TimeAll(settings, FULL_CITY);
    fmt::print("{:34}{:>9}{:>9}{:>9}  {}\n", "median ms, by players", TOWN, FULL_CITY, "worst", "answer");
    // Both runs follow the order of CityCall::All(), so one index names the same call in all three
    // lists.
    for (std::size_t i = 0; i < city.size(); ++i) {
        fmt::print("{:34}{:9.2f}{:9.2f}{:9.2f}  {:.50}\n", CityCall::All()[i]->Name, town[i].Median, city[i].Median,
                   city[i].Worst, city[i].Answer);
    }
    return {{"slowest_call_ms", std::ranges::max(city, {}, &Timing::Median).Median}};
}

}  // namespace bench
