#include "game/stage/hud/StatsPanel.h"

#include <algorithm>

#include "engine/templates/Fields.h"
#include "engine/text/Unicode.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/sound/SoundManager.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr float DEFAULT_TEXT_SIZE = 45;
constexpr float SMALLEST_TEXT_SIZE = 28;
constexpr int TEXT_SIZE_THRESHOLD = 20;

}  // namespace

float HudFontSize(std::string_view text, float shrinkPerCharacter) {
    const int excess = static_cast<int>(CountCodePoints(text)) - TEXT_SIZE_THRESHOLD;
    return std::clamp(DEFAULT_TEXT_SIZE - shrinkPerCharacter * excess, SMALLEST_TEXT_SIZE, DEFAULT_TEXT_SIZE);
}

void StatsPanel::OnSetUp() {
    Menu::OnSetUp();
    OnHideEnd = Bound(this, &StatsPanel::OnHideStats);
    Paint(ColorLibrary::UIRed);
    PointArrow();
    UpdateStats();
}

void StatsPanel::OnClick_Arrow() {
    if (bIsMoving) return;
    bIsShown ? Close() : Open();
}

void StatsPanel::Open() {
    Show();
    PointArrow();
    Paint(ColorLibrary::UIDarkRedNoAlpha);
    PartnerMenu->ChangeVisibility(false);
    SoundManager::PlayOneShotSFX(Sounds::StatsOpen);
}

void StatsPanel::Close() {
    if (!bIsShown) return;
    Hide();
    PointArrow();
    SoundManager::PlayOneShotSFX(Sounds::StatsClose);
}

// A menu that has slid out is invisible, but this one's tab must stay.
void StatsPanel::OnHideStats() {
    Paint(ColorLibrary::UIRed);
    ChangeVisibility(true);
    PartnerMenu->ChangeVisibility(true);
}

// The way that a tap would send the panel.
void StatsPanel::PointArrow() {
    ArrowText->SetLiteral(std::string(bIsShown == bIsOnTheRight ? Formats::RightArrow : Formats::LeftArrow));
}

void StatsPanel::Paint(Color color) {
    Background->SetColor(color);
    ArrowBackground->SetColor(color);
}

void StatsPanel::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(PartnerMenu, Background, ArrowBackground, ArrowText, bIsOnTheRight);
    HANDLERS(OnClick_Arrow);
}

}  // namespace game
