#pragma once

#include <optional>

#include "game/account/state/PlayerState.h"
#include "game/combat/attacks/AttackKind.h"
#include "game/combat/attacks/Shootout.h"
#include "game/stage/ui/ActivityResult.h"

namespace game {

// A fight that has been entered into the account, and what is left to tell the player about it.
class FightOutcome {
public:
    // Empty when the reply is not that of a fight. One that lacks a member throws DataError before anything is booked.
    static std::optional<FightOutcome> Book(const AttackKind& kind, const Reply& reply);

    EAttackResult GetResult() const { return Result; }
    const std::optional<Brawl>& GetBrawl() const { return InBrawl; }
    // Its OK leads home, or after a loss to the hospital.
    void ShowPopup() const;

private:
    void Leave() const;

    EAttackResult Result{};
    std::optional<Brawl> InBrawl;
    News Popup;
    FormatArguments Lines;
    ActivityResult Card;
    HospitalStay Stay;
};

}  // namespace game
