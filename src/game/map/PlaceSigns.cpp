#include "game/map/PlaceSigns.h"

#include <map>

namespace game {
namespace {

std::map<std::string_view, PlaceSigns>& Registered() {
    static std::map<std::string_view, PlaceSigns> signs;
    return signs;
}

}  // namespace

MapSigns::MapSigns(std::initializer_list<PlaceSigns> places) {
    for (const PlaceSigns& signs : places) Registered().emplace(signs.Place, signs);
}

const PlaceSigns& SignsOf(std::string_view place) {
    static constexpr PlaceSigns NONE;
    const auto found = Registered().find(place);
    return found == Registered().end() ? NONE : found->second;
}

}  // namespace game
