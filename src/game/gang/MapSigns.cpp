/*
 * Gives the map its rules for the gang's sign, mostly by combining the questions in GangHints.
 */
#include "game/gang/GangHints.h"
#include "game/map/SignRules.h"

namespace game {
namespace {

using namespace SignRules;
using namespace GangHints;

bool HasGangNews() {
    return CanJoin() || HasShare() || HasBounties() || NeedsBiggerSafe() || HasApplications() || CanAffordUpgrade();
}

bool HasGangDiscount() {
    // A member's sign goes by vehicle prices and needs the garage permission. Without a gang it
    // goes by property, as the building is then for sale.
    return Account().MyGang ? AreVehiclesOff() && MayUse(EGangPermissions::Garage) : IsPropertyOff();
}

const MapSigns SIGNS{
    {.Place = Places::Gang,
     .HasNews = HasGangNews,
     .HasComeDue = CanRunArms,
     .HasBonus = [] { return MayUse(EGangPermissions::ArmsTrafficking); },
     .HasDiscount = HasGangDiscount},
};

}  // namespace
}  // namespace game
