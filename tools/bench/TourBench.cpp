// A trip to every place, with every frame drawn.

#include "bench/Benchmarks.h"
#include "bench/Frames.h"
#include "engine/templates/TemplateLibrary.h"
#include "game/map/Map.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "playtest/driver/Session.h"
#include "strings/Places.h"

namespace bench {
namespace {

using namespace game;

constexpr int FRAMES_IN_A_PLACE = 180;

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

// By way of the map, as a player travels.
double WorstFrameOfTrip(playtest::Session& session, const std::string& place) {
    const auto toMap = PlayThroughFade(session, [] { GameManager::Instance->OpenMap(); });
    const auto toPlace = PlayThroughFade(session, [&] { GameManager::Instance->CurrentMap->TravelTo(place, {}); });
    if (GameManager::Instance->CurrentPlace->PlaceName != place) throw std::runtime_error("never came to " + place);
    return std::max(Percentile(toMap, 1), Percentile(toPlace, 1));
}

}  // namespace

Figures MeasureTour() {
    playtest::Session session({.bLoadsInBackground = true});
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

    return {{"travel_worst_frame_ms", worstTravelFrame}, {"place_frame_p95_ms", worstPlace}};
}

}  // namespace bench
