/*
 * Brings a player into the account and out again, and fetches parts of the state anew.
 * `Initialize` only starts the login sequence as a routine, which finishes later. The refreshes
 * likewise return at once, and their replies are written to the account when they arrive.
 */
#include "game/account/AccountManager.h"

#include "engine/templates/Fields.h"
#include "game/account/Telemetry.h"
#include "game/account/calls/ServerCall.h"
#include "game/account/calls/ServerLink.h"
#include "game/account/login/LoginSequence.h"
#include "game/frame/Utility.h"

namespace game {

REGISTER_COMPONENT(AccountManager);

void AccountManager::Initialize(PlayerInfo characterData, std::string playerID, Action onCompleted) {
    bIsInitialized = false;
    // An earlier login that is still under way is stopped first, so that two sequences never fill
    // the account together. After StartRoutine, this call would stop the new one too.
    StopAllRoutines();
    StartRoutine(LoginSequence::Run(std::move(characterData), std::move(playerID), std::move(onCompleted)));
}

void AccountManager::Logout() {
    StopAllRoutines();
    Backend().ForgetCredentials();
    // Assigning through the base resets the identity alone and leaves the other groups as they
    // are. The right side is built first, so it still reads the old gender and carries it over.
    static_cast<PlayerIdentity&>(*this) = {.Gender = Gender};
}

void AccountManager::GetRealtimeAuthKey(Action onSuccess, Action onFail) {
    const auto onToken = [this, onSuccess](const std::string& token) {
        // The token is stored before `onSuccess` runs, so the callback can already use it.
        RealtimeToken = token;
        bIsRealtimeInitialized = true;
        Invoke(onSuccess);
    };
    const auto onError = [this, onFail](const backend::Error& error) {
        Telemetry::SendRealtimeReport(NameOf(error.Code), error.Message);
        bIsRealtimeInitialized = false;
        Invoke(onFail);
    };
    Backend().GetRealtimeToken(Bound(this, onToken), Bound(this, onError));
}

void AccountManager::RefreshGang(std::function<void(bool)> onRefreshed) {
    CallServer(API::GetGang, {}, [onRefreshed = std::move(onRefreshed)](const Reply& reply) {
        // Without a result `FillGangData` is not called: `MyGang` keeps what it had, and the
        // callback gets false.
        Invoke(onRefreshed, reply.HasResult() && Account().FillGangData(reply.Result));
    });
}

void AccountManager::RefreshBanMeter() {
    CallServer(API::GetBanMeter, {}, [](const Reply& reply) {
        // A result that cannot be read as a ban meter leaves the present one in place.
        if (reply.HasResult()) Account().BanMeter = reply.As<BanMeter_Json>().value_or(Account().BanMeter);
    });
}

bool AccountManager::HasMuseumLoot() const {
    return !Utility::CheckAllSet(MuseumLoot, std::ssize(AutoCrimes.Museum.Valuables));
}

bool AccountManager::FillGangData(const Json& gang) {
    MyGang = GangRecord::Read(gang, ID);
    return MyGang.has_value();
}

}  // namespace game
