/*
 * Works out from the account which set can be had now, and keeps the stand's countdown on the end
 * of the running period. ShowCooldown hands itself to the countdown, so the stand and the place's
 * hints are renewed when the time is over.
 */
#include "game/casino/scratchcards/Scratchcards.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/stage/GameManager.h"

namespace game {

std::optional<DateTime> Scratchcards::PeriodEnd() {
    const std::optional<DateTime>& end = Account().MyStratchcards.Time;
    // An end that is not set compares as less than any time, so it gives no period.
    return end > Time::Now() ? end : std::nullopt;
}

std::optional<EScratchcardSet> Scratchcards::SetOnOffer() {
    if (!Account().bHasBankAccount) return std::nullopt;
    if (!PeriodEnd()) return EScratchcardSet::Regular;
    return Account().MyStratchcards.bWathcedAd ? std::nullopt : std::optional(EScratchcardSet::Extra);
}

void Scratchcards::Initialize(Action onReady) {
    ShowCooldown();
    onReady();
}

void Scratchcards::ShowCooldown() {
    CountdownText->ShowUntil(PeriodEnd().value_or(Time::Now()), Bound(this, &Scratchcards::ShowCooldown));
    GameManager::Instance->CurrentPlace->RefreshHints();
}

void Scratchcards::Describe(Fields& fields) {
    Opener::Describe(fields);
    FIELDS(CountdownText);
}
REGISTER_COMPONENT(Scratchcards);

}  // namespace game
