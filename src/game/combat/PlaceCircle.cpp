/*
 * Turns a circle on the map into either a hitman's job or an attack that the server settles.
 * StartShooting sends the attack and books its reply at once; ShowFight then only plays what has
 * been booked. So the account is up to date even if the place is gone before the show.
 */
#include "game/combat/PlaceCircle.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/combat/attacks/FightOutcome.h"
#include "game/combat/attacks/Shootout.h"
#include "game/combat/jobs/HitmanJobGameplay.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {
namespace {

// However quick the server, the player gets this long to see where they are.
constexpr double LOOK_AROUND_SECONDS = 1.5;

}  // namespace

void PlaceCircle::Prepare() {
    Hud = {EHud::MenuBar, EHud::Statistics};
}

void PlaceCircle::SpawnGameplay(const Message_Json& job) {
    SoundManager::StopMusic(false);
    HitmanJobGameplay::Spawn(job);
}

void PlaceCircle::StartShooting(ECircleType type, const std::string& extras) {
    const std::optional<AttackKind> kind = AttackKind::Of(type, extras);
    if (!kind) return;
    const TimeSpan honeymoon = Utility::TimeUntil(Account().NextTimes.HoneymoonMurder);
    if (type == ECircleType::Partner && honeymoon > 0s) return WarnOfHoneymoon(honeymoon);

    Arguments arguments{{"Type", type}};
    if (kind->bSendsID) arguments.Set("ID", extras);
    // The place may be gone when the reply comes, hence the Ref and its test below. The kind is
    // copied in, as the reply may come after this call has returned.
    const auto onReply = [place = Ref(this), kind = *kind, arrival = Time::Elapsed()](const Reply& reply) {
        const auto outcome = FightOutcome::Book(kind, reply);
        if (!outcome) return kind.OnOtherReply && kind.OnOtherReply(reply);
        if (place) place->StartRoutine(place->ShowFight(*outcome, arrival));
        return true;
    };
    kind->Ladder.Send(arguments, onReply, ReturnHome);
}

// Takes the outcome by value, since the handler's own is gone while the routine waits.
Routine PlaceCircle::ShowFight(FightOutcome outcome, double arrival) {
    Exit->SetActive(false);
    UIManager::HideLoading();
    // A reply after 0.4 s waits another 1.1 s; one after 2 s goes straight on.
    co_await Until([&] { return Time::Elapsed() >= arrival + LOOK_AROUND_SECONDS; });
    co_await Window->Play(outcome.GetResult(), outcome.GetBrawl());
    outcome.ShowPopup();
}

void PlaceCircle::Describe(Fields& fields) {
    Place::Describe(fields);
    FIELDS(Window, Exit);
}
REGISTER_COMPONENT(PlaceCircle);

}  // namespace game
