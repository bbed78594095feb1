#pragma once

#include <initializer_list>
#include <string_view>

namespace game {

// When a place's icon on the map shows its hint mark and its badges.
struct PlaceSigns {
    using Rule = bool (*)();

    static bool Never() { return false; }

    std::string_view Place;
    // Either lights the hint. The first is asked as the map opens, the second for as long as it stays open.
    Rule HasNews = Never;
    Rule HasComeDue = Never;
    // Whether there is something here for a bonus to apply to. The badge itself knows if one is on.
    Rule HasBonus = Never;
    Rule HasDiscount = Never;
};

// The signs of a feature's places. Defining one at namespace scope is what puts them on the map.
struct MapSigns {
    MapSigns(std::initializer_list<PlaceSigns> places);
};

// A place that has no rules shows none of them.
const PlaceSigns& SignsOf(std::string_view place);

}  // namespace game
