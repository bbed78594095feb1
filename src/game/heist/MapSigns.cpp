#include "game/map/SignRules.h"

namespace game {
namespace {

using namespace SignRules;

const MapSigns SIGNS{
    {.Place = Places::Heist,
     .HasComeDue = [] { return HasLevel(&LevelLimit::Heist) && IsDue<&NextTime::Heist>(); },
     .HasBonus = Always},
};

}  // namespace
}  // namespace game
