#include "game/shops/preview/Preview.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/templates/Fields.h"

namespace game {
namespace {

// Most loads are over in a frame or two, and should not make the indicator flash.
constexpr float INDICATOR_DELAY = 0.2f;
constexpr float INDICATOR_FADE = 0.2f;

}  // namespace

void Preview::Follow(Plan plan) {
    Steps = std::move(plan);
    if (!bIsLoading) Advance();
}

void Preview::Advance() {
    bIsLoading = !Steps.empty();
    if (!bIsLoading) return;
    const Step step = std::move(Steps.front());
    Steps.pop_front();
    step(Bound(this, &Preview::Advance));
}

void Preview::OnFrame() {
    LoadingTime = bIsLoading ? LoadingTime + Time::Delta() : 0;
    Loading->Alpha = std::clamp((LoadingTime - INDICATOR_DELAY) / INDICATOR_FADE, 0.f, 1.f);
}

void Preview::Describe(Fields& fields) {
    FIELDS(Loading);
}

}  // namespace game
