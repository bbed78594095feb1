/*
 * Gives the map its shooting range sign, due by NextTime::ShootingRange, its bonus unconditional.
 */
#include "game/map/SignRules.h"

namespace game {
namespace {

using namespace SignRules;

const MapSigns SIGNS{
    {.Place = Places::ShootingRange, .HasComeDue = IsDue<&NextTime::ShootingRange>, .HasBonus = Always},
};

}  // namespace
}  // namespace game
