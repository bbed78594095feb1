/*
 * Plays queued messages one at a time: each frame ages the front message, sets its opacity from
 * that age and drops it once its time is up.
 */
#include "game/driving/ui/InfoStrip.h"

#include "engine/core/Time.h"
#include "engine/templates/Fields.h"

namespace game {
namespace {

constexpr float MESSAGE_TIME = 4;
constexpr float FADE_TIME = 0.5f;

}  // namespace

REGISTER_COMPONENT(InfoStrip);

void InfoStrip::Describe(Fields& fields) {
    FIELDS(InfoCanvas, InfoMessageText);
}

void InfoStrip::OnFrame() {
    if (Waiting.empty()) return;
    if (Age == 0) InfoMessageText->SetText(Waiting.front());
    Age += Time::Delta();
    // The nearer end decides: at 0.25 s or 3.75 s the alpha is 0.5, and from 0.5 s to 3.5 s it
    // stays at 1.
    InfoCanvas->Alpha = std::clamp(std::min(Age, MESSAGE_TIME - Age) / FADE_TIME, 0.f, 1.f);
    if (Age < MESSAGE_TIME) return;
    Waiting.pop_front();
    Age = 0;
}

}  // namespace game
