// Buying health back, and the two ways out of the hospital room.
#include "rules/crime/Hospital.h"

#include "server/runner/Function.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

Reply BuyBlood(Call& call) {
    const int units = call.Arguments.Int("Units", 1);
    const EPaymentMethod method = ReadPaymentMethod(call, "PaymentMethod");

    RefuseWithPenalty(call);
    Player& player = call.Player;
    const int missing = call.Tuning.GetMaxHealthPoints(call.Level()) - player.HealthPoints;
    RefuseIf(units > missing, {{JsonKeys::HP, player.HealthPoints}});

    PayOrRefuse(call, InBulk(BloodUnitPrices(call.Tuning), units), method);
    player.HealthPoints += units;
    return BLOOD_BOUGHT;
}

// The player is still in the room afterwards, until UpdateHospitalCheck says otherwise.
Reply HospitalDischarge(Call& call) {
    DateTime& end = call.Player.Penalties.HospitalEnd;
    end = std::min(end, call.Now);
    return DISCHARGED;
}

Reply UpdateHospitalCheck(Call& call) {
    int& checked = call.Player.Penalties.HospitalChecked;
    checked = 1;
    return checked;
}

const Function BUY_BLOOD{API::BuyBlood, BuyBlood};
const Function HOSPITAL_DISCHARGE{API::HospitalDischarge, HospitalDischarge};
const Function UPDATE_HOSPITAL_CHECK{API::UpdateHospitalCheck, UpdateHospitalCheck};

}  // namespace
}  // namespace server
