#pragma once

#include "game/map/Place.h"

namespace game {

// Where a single player proposes and answers proposals, and a married one gets divorced.
class WeddingHall : public Place {
public:
    // Whatever brings news of proposals can also bring a marriage or its end, so this redoes the marital state too.
    void RefreshHints() override;
    void RefreshMaritalStatus();
    void OnTravelTransitionCompleted() override;
    // The player and their partner, dressed for it, before the door.
    void GatherCouple();
    // Reveals the hall anew to a player who has just been married.
    void Celebrate();

    void Describe(Fields& fields) override;

private:
    void EndCelebration();
    void RecognizePartner();

    Ref<Object> ProposalsHint, Marriage, Divorce, Celebration, Couple;
};

// Tells the player whom they have just married. The hall celebrates after the OK.
void AnnounceWedding(const Action& afterOK = {});

}  // namespace game
