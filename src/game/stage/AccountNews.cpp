// What the account's news change on the stage.

#include "game/account/AccountListener.h"
#include "game/map/Map.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Places.h"

namespace game {
namespace {

// An empty message means a plain update of the statistic; `color` matters only when there is a
// text to show.
void ShowStatistic(EStatisticType type, const std::string& message, Color color) {
    message.empty() ? UIManager::UpdateStatistic(type) : UIManager::ShowNotification(type, message, color);
}

void ShowHealth() {
    UIManager::OnHealthUpdated();
    UIManager::CheckHealthStatisticHint();
}

void ShowGang() {
    const auto& director = GameManager::Instance;
    if (!director) return;
    // The cast gives null when there is no current place and when the place is no IGangPlace, so
    // one test covers both.
    if (auto* place = dynamic_cast<IGangPlace*>(director->CurrentPlace.Get())) place->OnGangChanged();
    if (director->CurrentMap) director->CurrentMap->OnRefreshGangData();
}

void ShowMarriage() {
    const auto& director = GameManager::Instance;
    if (!director) return;
    if (director->CurrentMap) director->CurrentMap->OnRefreshMarriage();
    const Ref<Place> place = director->CurrentPlace;
    // Any other place is left alone here, while the map is told of the marriage wherever the
    // player is.
    if (place && place->PlaceName == Places::WeddingHall) place->RefreshHints();
}

// The answer of CheckHospitalJailTimeFromJson is dropped, as no caller here waits to go on with a
// reply.
void CarryOutPenalty(const Json& penalty) {
    if (GameManager::Instance) GameManager::Instance->CheckHospitalJailTimeFromJson(penalty);
}

// Designated initializers must keep the order in which the members are declared, so a new listener
// cannot go just anywhere.
const AccountListeners STAGE{{.OnStatistic = ShowStatistic,
                              .OnHealth = ShowHealth,
                              .OnDailyUpdate = UIManager::UpdateCharMenuHints,
                              .OnGang = ShowGang,
                              .OnMarriage = ShowMarriage,
                              .OnWaitEnded = UIManager::HidePayment,
                              .OnPenalty = CarryOutPenalty}};

}  // namespace
}  // namespace game
