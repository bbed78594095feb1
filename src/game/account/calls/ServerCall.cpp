#include "game/account/calls/ServerCall.h"

#include <algorithm>
#include <array>

#include "game/account/calls/ServerLink.h"
#include "game/frame/Configurations.h"

namespace game {
namespace {

// The server keeps a record of these calls: they make or move wealth.
constexpr std::array LOGGED_FUNCTIONS{API::ArmsTraffickingBuy,
                                      API::ArmsTraffickingSell,
                                      API::AttackPlayer,
                                      API::AutoSteal,
                                      API::BuyAmmo,
                                      API::BuyBlood,
                                      API::BuyBusiness,
                                      API::BuyClothes,
                                      API::BuyContainer,
                                      API::BuyGear,
                                      API::BuyMansion,
                                      API::BuyVehicle,
                                      API::BuyWarehouse,
                                      API::BuyWeapon,
                                      API::CreateGang,
                                      API::Heist,
                                      API::HitmanJob,
                                      API::InitializeCharacter,
                                      API::OpenContainer,
                                      API::RedeemCode,
                                      API::Scratchcards,
                                      API::ShootingRangeResult,
                                      API::SmugglingBuy,
                                      API::SmugglingSell,
                                      API::SpinWheel,
                                      API::StealResult,
                                      API::StreetRaceResult,
                                      API::TransferMoney,
                                      API::UpgradeSafe,
                                      API::VIVUVTargetDeal,
                                      API::VehicleTheftResult};

}  // namespace

backend::FunctionRequest MakeRequest(std::string_view function, const Arguments& arguments) {
    // A character is created before the login has chosen a revision.
    const bool bRunsLatest = Configurations::bDebugRequests || function == API::InitializeCharacter;
    return {.Name = std::string(function),
            .Arguments = arguments.Values,
            .Revision = bRunsLatest ? std::nullopt : Configurations::Revision,
            .bLogEvent = Configurations::bDebugRequests || std::ranges::count(LOGGED_FUNCTIONS, function) > 0};
}

void CallServer(const backend::FunctionRequest& request, ReplyHandler onReply) {
    const auto deliver = [name = request.Name, onReply = std::move(onReply)](const auto& answer) {
        Guarded(name, [&] { Invoke(onReply, Reply(answer)); });
    };
    Backend().CallFunction(request, deliver, deliver);
}

void CallServer(std::string_view function, const Arguments& arguments, ReplyHandler onReply) {
    CallServer(MakeRequest(function, arguments), std::move(onReply));
}

}  // namespace game
