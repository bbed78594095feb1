/*
 * Puts the caller into the state that each marriage call starts from, then returns the request for
 * it.
 */
#include "bench/city/City.h"
#include "server/steps/Marriage.h"

namespace bench {
namespace {

using namespace server;

// Each round has somebody else, since the last one remembers.
constexpr int FIRST_COURTED = 100;
// In round 3, Propose names ID 103 and Divorce marries 203; the two ranges stay apart while the
// round is below 100.
constexpr int FIRST_SPOUSE = 200;

backend::Request Propose(City& city) {
    city.Edit([](Call& call) { call.Player.Gender = EGender::Female; });
    return city.Function(API::Propose, {{"ID", city.ID(FIRST_COURTED + city.Round)}});
}

backend::Request Divorce(City& city) {
    city.Edit(
        [&](Call& call) { Marry(call, call.Player, *call.World.FindPlayer(city.ID(FIRST_SPOUSE + city.Round))); });
    return city.Function(API::Divorce);
}

const CityCall MARRIAGE_CALLS[]{{API::Propose, Propose}, {API::Divorce, Divorce}};

}  // namespace
}  // namespace bench
