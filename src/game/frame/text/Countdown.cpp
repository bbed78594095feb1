#include "game/frame/text/Countdown.h"

#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"
#include "game/frame/text/LocalizedText.h"

namespace game {
namespace {

// Rounded up, so that zero shows only when the time is really over.
TimeSpan WholeSecondsUntil(DateTime end) {
    return std::chrono::ceil<std::chrono::seconds>(Utility::TimeUntil(end));
}

}  // namespace

void Countdown::Start(DateTime end, Action onFinished) {
    Stop();
    if (end > Time::Now()) {
        Ticking = StartRoutine(Count(end, std::move(onFinished)));
        return;
    }
    Draw(Utility::ZeroTime);
    Invoke(onFinished);
}

void Countdown::ShowUntil(DateTime end, Action refresh) {
    const bool bIsAhead = end > Time::Now();
    Owner().SetActive(bIsAhead);
    if (bIsAhead) Start(end, std::move(refresh));
}

Routine Countdown::Count(DateTime end, Action onFinished) {
    for (TimeSpan shown = WholeSecondsUntil(end); shown > Utility::ZeroTime; shown = WholeSecondsUntil(end)) {
        Draw(shown);
        co_await Until([&] { return WholeSecondsUntil(end) != shown; });
    }
    Draw(Utility::ZeroTime);
    Stop();
    Invoke(onFinished);
}

void Countdown::Draw(TimeSpan remaining) {
    const std::string time = GetCountdownText(remaining, Style);
    auto* localized = Owner().Find<LocalizedText>();
    if (localized && !localized->GetKey().empty()) return localized->UpdateParameters({time});
    Ref(Owner().Find<TextComponent>())->SetText(time);
}

void Countdown::Describe(Fields& fields) {
    fields.Add("Countdown", Style);
}
REGISTER_COMPONENT(Countdown, .ImpliedBy = "countdown");

}  // namespace game
