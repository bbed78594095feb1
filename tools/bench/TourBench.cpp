// A trip to every place, in real time and with every frame drawn.

#include <sys/resource.h>

#include "bench/Benchmarks.h"
#include "engine/templates/TemplateLibrary.h"
#include "engine/window/FramePacer.h"
#include "game/frame/GameManager.h"
#include "game/frame/ui/UIManager.h"
#include "game/map/Map.h"
#include "game/map/Place.h"
#include "playtest/driver/Session.h"
#include "strings/Places.h"

namespace bench {
namespace {

using namespace game;

constexpr int FRAMES_IN_A_PLACE = 180;
constexpr double KILOBYTES_IN_A_MEGABYTE = 1024;

// Every place that can simply be driven to.
std::vector<std::string> Destinations() {
    constexpr std::string_view NO_DESTINATIONS[] = {Places::Opening, Places::JailCell, Places::HospitalRoom};
    std::vector<std::string> places;
    for (const AssetInfo* info : Assets::Index().AllOfKind(Template::KIND)) {
        const bool bIsPlace = TemplateLibrary::Get().Written(info->Key).Get("placeName") == info->Key;
        if (bIsPlace && std::ranges::count(NO_DESTINATIONS, info->Key) == 0) places.push_back(info->Key);
    }
    return places;
}

// The milliseconds of each frame for as long as the condition holds.
std::vector<double> PlayWhile(playtest::Session& session, const std::function<bool(int frame)>& goesOn) {
    std::vector<double> frames;
    for (FramePacer pacer; goesOn(static_cast<int>(frames.size())); pacer.Wait(playtest::Session::FRAMES_PER_SECOND)) {
        frames.push_back(MillisecondsOf([&] {
            session.StepUnwatched();
            session.Draw();
        }));
    }
    return frames;
}

// The frames from doing something until the screen has cleared again.
std::vector<double> PlayThroughFade(playtest::Session& session, const Action& begin) {
    const double beginning = MillisecondsOf(begin);
    auto frames = PlayWhile(session, [](int frame) { return frame == 0 || UIManager::GetCurrentFadeAlpha() > 0; });
    frames.front() += beginning;
    return frames;
}

// By way of the map, as a player travels.
double WorstFrameOfTrip(playtest::Session& session, const std::string& place) {
    const auto toMap = PlayThroughFade(session, [] { GameManager::Instance->OpenMap(); });
    const auto toPlace = PlayThroughFade(session, [&] { GameManager::Instance->CurrentMap->TravelTo(place, {}); });
    if (GameManager::Instance->CurrentPlace->PlaceName != place) throw std::runtime_error("never came to " + place);
    return std::max(Percentile(toMap, 1), Percentile(toPlace, 1));
}

}  // namespace

Figures MeasureTour() {
    playtest::Session session({.bLoadsOnThreads = true});
    session.Run("start veteran");
    // The home's pictures would have been drawn during the start, and belong to no trip.
    PlayWhile(session, [](int frame) { return frame < FRAMES_IN_A_PLACE; });

    double worstTravelFrame = 0;
    double worstPlace = 0;
    for (const std::string& place : Destinations()) {
        const double travel = WorstFrameOfTrip(session, place);
        const double stay = Percentile(PlayWhile(session, [](int frame) { return frame < FRAMES_IN_A_PLACE; }), 0.95);
        fmt::print("{:<22} worst frame of the trip {:5.1f} ms, p95 there {:5.1f} ms\n", place, travel, stay);
        worstTravelFrame = std::max(worstTravelFrame, travel);
        worstPlace = std::max(worstPlace, stay);
    }

    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    return {{"travel_worst_frame_ms", worstTravelFrame},
            {"place_frame_p95_ms", worstPlace},
            {"peak_rss_mb", static_cast<double>(usage.ru_maxrss) / KILOBYTES_IN_A_MEGABYTE}};
}

}  // namespace bench
