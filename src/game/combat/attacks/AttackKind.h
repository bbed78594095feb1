#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "game/account/calls/ReplyLadder.h"
#include "rules/combat/Attacks.h"

namespace game {

// All that sets one kind of attack apart from the other four.
struct AttackKind {
    struct OutcomePopups {
        std::string_view Success, SuccessGang, Fail, Escape;
    };
    struct MoneyLines {
        std::string_view FoundMoney, FoundNoMoney, LoseMoney, LoseNoMoney;
    };
    struct LootLines {
        std::string_view OtherWeapons, OtherMeleeOnly, OtherVehicle, MarriageEnded;
    };

    // `id` is the offer's or the gang target's, for the kinds that have one. Empty for a circle that is no attack.
    static std::optional<AttackKind> Of(ECircleType type, const std::string& id);

    bool bSendsID = false;
    ReplyLadder Ladder;
    OutcomePopups Outcomes;
    MoneyLines Money;
    // None where the victim can only be the partner.
    std::optional<LootLines> Loot;
    // What a win pays besides the victim's cash.
    int64_t Bounty = 0;
    // Takes out of the account what the fight has used up.
    Action UseUp;
    // For what it may be answered besides a code or a fight.
    ReplyLadder::Handler OnOtherReply;
};

// Where the OK of every refusal leads.
void ReturnHome();
void WarnOfHoneymoon(TimeSpan left, Action afterOK = {});

}  // namespace game
