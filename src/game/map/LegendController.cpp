#include "game/map/LegendController.h"

#include "engine/templates/Fields.h"
#include "game/frame/ColorLibrary.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr float HALF_TURN = 180;

bool IsMapOpen() {
    const auto& map = GameManager::Instance->CurrentMap;
    return map && map->bIsOpen;
}

}  // namespace

void LegendController::OnCreated() {
    Menu::OnCreated();
    OnShowBegin = [this] { OnShowBeginLegend(); };
    OnHideBegin = [this] { OnHideBeginLegend(); };
    OnHideEnd = [this] { OnHideEndLegend(); };
    Pages->Show(std::ssize(LegendElements), [this](int row, int entry) { DrawEntry(row, LegendElements[entry]); });
}

void LegendController::DrawEntry(int row, const LegendElement& entry) {
    Icons[row]->SetSprite(entry.Icon);
    Icons[row]->SetColor(entry.IconColor);
    Symbols[row]->Owner().SetActive(static_cast<bool>(entry.Symbol));
    Symbols[row]->SetSprite(entry.Symbol);
    Symbols[row]->SetColor(entry.SymbolColor);
    IconNameTexts[row]->Show(entry.IconName.Key);
}

bool LegendController::Covers(const Rect& area) const {
    return std::ranges::any_of(Covering, [&area](const auto& part) {
        return part->Owner().LocalToWorld().Bounds(part->Box()).Overlaps(area);
    });
}

void LegendController::OnClick_Arrow() {
    SoundManager::PlayOneShotSFX(bIsShown ? Sounds::StatsClose : Sounds::StatsOpen);
    if (bIsShown) return Hide();
    Show();
}

void LegendController::OnClick_CloseMap() {
    if (IsMapOpen()) GameManager::Instance->CurrentMap->OnSamePlaceSelected();
}

void LegendController::OnShowBeginLegend() {
    Arrow->SetLocalAngle(HALF_TURN);
    Background->SetColor(ColorLibrary::UIBlackNoAlpha);
    ArrowBackground->SetColor(ColorLibrary::UIBlackNoAlpha);
}

void LegendController::OnHideBeginLegend() {
    Arrow->SetLocalAngle(0);
    if (!IsMapOpen()) ChangeVisibility(false);
}

void LegendController::OnHideEndLegend() {
    Background->SetColor(ColorLibrary::UIBlack);
    ArrowBackground->SetColor(ColorLibrary::UIBlack);
    ChangeVisibility(IsMapOpen());
}

void LegendController::LegendElement::Describe(Fields& fields) {
    FIELDS(IconName, Icon, IconColor, Symbol, SymbolColor);
}

void LegendController::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(Covering, LegendElements, Pages, Background, ArrowBackground, Arrow, Icons, Symbols, IconNameTexts);
    HANDLERS(OnClick_Arrow, OnClick_CloseMap);
}
REGISTER_COMPONENT(LegendController, .Needs = "RectTransform");

}  // namespace game
