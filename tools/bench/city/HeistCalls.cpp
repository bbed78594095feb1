/*
 * Builds the requests for the two heist calls, one function for each entry of HEIST_CALLS, after
 * reading or editing the player state that the request depends on.
 */
#include "bench/city/City.h"
#include "server/functions/heist/Registration.h"

namespace bench {
namespace {

using namespace server;

backend::Request SignOn(City& city) {
    const EquipmentSlot vehicle = city.Server.Read(city.Caller.PlayerID).CurrentVehicle;
    return city.Function(API::HeistDriver,
                         {{"Leader", city.ID(1)}, {"Override", 1}, {"Vehicle", vehicle}, {"Area", 0}});
}

backend::Request LeadHeist(City& city) {
    const std::string& driverID = city.ID(city.Round);
    Json params = ToJson(CurrentGear_Json{});
    // The edit has to run before the request is built, since it both stores the registration on
    // the driver and adds the caller's secondary weapon to the params.
    city.Edit([&](Call& call) {
        Player& driver = *call.World.FindPlayer(driverID);
        driver.Remember(
            HeistRegistration{call.Player.ID, driver.CurrentVehicle, 0, call.Now + HEIST_REGISTRATION_LIFETIME});
        for (const auto& member :
             JsonObject({{"Driver", driverID}, {"Time", 0}, {"Weapon", call.Player.CurrentWeapons.Secondary}})) {
            params.as_object().insert(member);
        }
    });
    return city.Function(API::Heist, {{"Params", params}});
}

const CityCall HEIST_CALLS[]{{API::HeistDriver, SignOn}, {API::Heist, LeadHeist}};

}  // namespace
}  // namespace bench
