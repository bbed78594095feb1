#pragma once

#include "game/driving/Drive.h"

namespace game {

class RaceUI;

// The spot where street races are arranged. The player races their own car for a bet, and comes back here afterwards
// unless the police get them.
class Race : public Drive {
public:
    // These two are for the race screen.
    void StartRace(const Vehicle& rival, int64_t bet);
    void Close();

private:
    Kind GetKind() const override;
    void OnTapped() override;
    bool Settle(const Reply& reply, const RunReport& report) override;
    void OnResultFail(std::string_view popup) override;

    bool OnRequestSuccess(const Reply& reply, const Vehicle& rival);
    void SettleArrest(const Reply& reply, const RunReport& report, ERaceResult result);
    ActivityResult BookLoss(const Reply& reply) const;
    void GoBack();

    Ref<RaceUI> RivalUI;
    std::string RacingVehicle;
    int64_t CurrentBet = 0;
    Vec3 PreviousCamLocation;
    float PreviousCamSize = 0;
};

}  // namespace game
