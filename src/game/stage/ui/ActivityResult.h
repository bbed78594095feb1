#pragma once

#include <boost/json/value.hpp>

#include "game/frame/Game.h"
#include "game/stage/hud/HudHold.h"

namespace game {

class Reply;

enum class ECardType : uint8_t { CrimeWin, CrimeLose, VehicleWin, VehicleLose };

// What the player is shown after an activity. The feature has already booked the reward.
struct ActivityResult {
    ECardType CardType = ECardType::CrimeWin;
    // As the server sent it: {"Type", "Reward"}.
    boost::json::value CardDrop;
    bool bLevelUp = false;
    // Runs when the player leaves the last screen.
    Action OnShowEnd;
    // What the activity itself paid, apart from the card.
    int64_t Take = 0;
    // The key of the words over the cards, where the usual ones for the card type do not fit.
    std::string_view Verdict;
    // The HUD would give the reward away, so its messages wait until then.
    HudHold Suspense{EHud::Messages};
};

// Enters all that an activity ends with: the "Experience", whichever of "SP" and "DrivingSkill" were sent, and the
// card. Returns what there is to show for it.
ActivityResult BookRewards(const Reply& reply, ECardType card, int64_t take = 0);

}  // namespace game
