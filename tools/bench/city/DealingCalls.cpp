// The bank, the wedding hall and the gang's arms. Those that take a PIN are left out: their time is the hash's, which
// nobody else waits for.

#include "bench/city/City.h"
#include "rules/Requests.h"
#include "server/steps/Marriage.h"

namespace bench {
namespace {

using namespace server;

// Another for each round, single and of the other gender.
Player& Suitor(City& city, Call& call) {
    Player& suitor = *call.World.FindPlayer(city.ID(city.Round));
    // Taken from the caller's gender at this moment, so the two differ whatever the veteran's
    // record says.
    suitor.Gender = call.Player.Gender == EGender::Male ? EGender::Female : EGender::Male;
    // The city's players are not put back between calls, so an earlier one may have left this
    // player married or with proposals.
    suitor.Married.reset();
    suitor.Proposals.reset();
    return suitor;
}

backend::Request Propose(City& city) {
    city.Edit([&](Call& call) { Suitor(city, call); });
    return city.Function(API::Propose, {{"ID", city.ID(city.Round)}});
}

backend::Request Accept(City& city) {
    // The proposal is written straight into the caller's record. It and the answer below both take
    // their player from `Round`, and they have to agree.
    city.Edit([&](Call& call) { call.Player.Proposals = Proposals_Json{{{Suitor(city, call).ID}}}; });
    const std::vector<ConcludedRequest> answers{{city.ID(city.Round), {}, ERequestStatus::Accept}};
    return city.Function(API::UpdateProposals, {{"Proposals", JsonObject({{"Proposals", answers}})}});
}

backend::Request Divorce(City& city) {
    // The wedding is part of the preparation, so that the timed call has a marriage to end.
    city.Edit([&](Call& call) { Marry(call, call.Player, Suitor(city, call)); });
    return city.Function(API::Divorce);
}

void StockGang(Call& call) {
    // Comes first, because the member looked up below is used without a check.
    City::JoinGang(call);
    Gang& gang = *call.World.FindGang(City::GangName(0));
    gang.FindMember(call.Player.ID)->Permissions = static_cast<int>(EGangPermissions::All);
    gang.Level = 4;
    // These are assignments, not additions, so each round starts from the same full safe and
    // stock, whatever the last one bought or sold.
    gang.Safe.Money = gang.Safe.Capacity;
    gang.Inventory = {.Weapon = 10};
    // The ID and the item must be the ones that `AskAsTrader` sends.
    gang.Garage.Vehicles = {{"van", "02_001"}};
}

backend::Request AskAsTrader(City& city, std::string_view function) {
    city.Edit(StockGang);
    // One set of arguments goes to all four functions, which is why the van is named under two
    // keys.
    return city.Function(
        function,
        {{"Arms", JsonObject({{"WeaponBox", 1}})}, {"VehicleID", "van"}, {"ID", "van"}, {"ItemID", "02_001"}});
}

const CityCall DEALING_CALLS[]{
    {API::Propose, Propose},
    {API::UpdateProposals, Accept},
    {API::Divorce, Divorce},
    {API::ArmsTraffickingBuy, [](City& city) { return AskAsTrader(city, API::ArmsTraffickingBuy); }},
    {API::ArmsTraffickingSell, [](City& city) { return AskAsTrader(city, API::ArmsTraffickingSell); }},
    {API::GangBuyVehicle, [](City& city) { return AskAsTrader(city, API::GangBuyVehicle); }},
    {API::GangSellVehicle, [](City& city) { return AskAsTrader(city, API::GangSellVehicle); }},
};

}  // namespace
}  // namespace bench
