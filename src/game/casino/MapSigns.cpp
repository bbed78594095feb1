#include "game/casino/scratchcards/Scratchcards.h"
#include "game/map/SignRules.h"

namespace game {
namespace {

using namespace SignRules;

bool CanPlayForFree() {
    return IsDue<&NextTime::WheelSpin>() || Scratchcards::SetOnOffer();
}

const MapSigns SIGNS{
    {.Place = Places::Casino, .HasComeDue = CanPlayForFree},
};

}  // namespace
}  // namespace game
