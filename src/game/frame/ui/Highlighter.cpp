/*
 * Blinks an image or sprite between a brighter and a darker form of its starting colour.
 * Initialize finds the target and derives both colours, or locks the component, after which
 * toggling and frames do nothing. OnFrame eases toward one colour and turns to the other after
 * each HighlightTime.
 */
#include "game/frame/ui/Highlighter.h"

#include "engine/templates/Fields.h"

namespace game {
namespace {

constexpr float MAX_BLEND = 0.12f;

Color WithBrightness(Color color, float brightest, float wanted) {
    // One factor for all three channels keeps their proportions: (0.5, 0.25, 0) raised to 1
    // becomes (1, 0.5, 0). Black has nothing to scale and stays black. Alpha is kept.
    const float factor = brightest > 0 ? wanted / brightest : 1;
    return color * Color{factor, factor, factor, 1};
}

}  // namespace

void Highlighter::OnSetUp() {
    if (!bIsManual) Initialize();
}

void Highlighter::Initialize() {
    if (!UI && !Picture) {
        UI = Owner().Find<Image>();
        Picture = Owner().Find<SpriteRenderer>();
    }
    bIsLocked |= HighlightTime <= 0 || MaxValue <= 0 || MaxValue < MinValue || (!UI && !Picture);
    if (bIsLocked) return;

    InitialColor = CurrentColor = UI ? UI->GetColor() : Picture->GetColor();
    const float brightest = std::max({InitialColor.r, InitialColor.g, InitialColor.b});
    // The bounds never cross the starting colour: if its brightest channel is 0.5, a MinValue of
    // 153, or 0.6, leaves the dark end at 0.5.
    MaxColor = WithBrightness(InitialColor, brightest, std::max(brightest, MaxValue / 255));
    MinColor = WithBrightness(InitialColor, brightest, std::min(brightest, MinValue / 255));
    bIsStarted = !bIsManual;
    bIsHighlighting = true;
}

void Highlighter::ToggleHighlight(bool bIsOn) {
    if (!UI && !Picture) Initialize();
    if (bIsLocked) return;
    // Needed when switching off as well, since OnFrame then stops and would leave a half-blended
    // colour.
    Apply(InitialColor);
    CurrentHighlightTime = 0;
    bIsStarted = bIsOn;
    bIsHighlighting = true;
}

void Highlighter::OnFrame() {
    if (bIsLocked || !bIsStarted) return;
    const float blend = MAX_BLEND * std::min(CurrentHighlightTime / HighlightTime, 1.f);
    // Blends from the present colour, not the starting one, with a share that grows from 0 to
    // MAX_BLEND during each half blink.
    Apply(Lerp(CurrentColor, bIsHighlighting ? MaxColor : MinColor, blend));
    CurrentHighlightTime += Time::Delta();
    if (CurrentHighlightTime < HighlightTime) return;
    CurrentHighlightTime = 0;
    bIsHighlighting = !bIsHighlighting;
}

void Highlighter::Apply(Color color) {
    CurrentColor = color;
    if (UI) return UI->SetColor(color);
    Picture->SetColor(color);
}

void Highlighter::Describe(Fields& fields) {
    FIELDS(UI, Picture, MaxValue, MinValue, HighlightTime, bIsManual);
}
REGISTER_COMPONENT(Highlighter);

}  // namespace game
