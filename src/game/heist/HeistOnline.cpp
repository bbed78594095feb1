#include "game/heist/HeistOnline.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/heist/crew/HeistStage.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {
namespace {

Place* CurrentPlace() {
    return GameManager::Instance ? GameManager::Instance->CurrentPlace.Get() : nullptr;
}

}  // namespace

bool HeistOnline::IsUnlocked() {
    return Account().Level >= Account().LevelLimits.Heist;
}

bool HeistOnline::IsCoolingDown() {
    return Account().NextTimes.Heist > Time::Now();
}

void HeistOnline::StartCooldown(TimeSpan length) {
    BookCooldown(Account().NextTimes.Heist, length, Notifications::HEIST);
    Place* place = CurrentPlace();
    if (auto* door = place ? place->Owner().FindInChildren<HeistOnline>() : nullptr) door->StartTimer();
}

void HeistOnline::OnClick(const TapHit&) {
    if (!IsCoolingDown()) Open();
}

void HeistOnline::StartTimer() {
    CountdownText->ShowUntil(Account().NextTimes.Heist, Bound(this, &HeistOnline::StartTimer));
    if (Place* place = CurrentPlace()) place->RefreshHints();
}

void HeistOnline::OnClosed() {
    UIManager::HideLoading();
    GameManager::Instance->DefaultMusic();
}

void HeistOnline::Describe(Fields& fields) {
    Opener::Describe(fields);
    FIELDS(Stage, CountdownText);
}
REGISTER_COMPONENT(HeistOnline);

}  // namespace game
