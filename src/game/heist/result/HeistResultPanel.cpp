#include "game/heist/result/HeistResultPanel.h"

#include "engine/templates/Fields.h"
#include "game/avatar/IngameVehicle.h"
#include "game/heist/result/HeistResultText.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/Interlude.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view GETAWAY_STAGE = "HeistGetawayStage";
constexpr std::string_view SPRINT_STAGE = "GetawayStage";
constexpr std::string_view FLIGHT_STAGE = "FlightStage";
constexpr std::string_view GETAWAY_CAPTION = "heist_getaway";
constexpr std::array HEADLINES{"heist_headline_win", "heist_headline_lose", "heist_headline_neutral"};

// A win whose takings were left behind looks like the loss that it is.
EHeistOutcome LookOf(const HeistResult& result) {
    return result.Loss() == EHeistLoss::None ? result.Outcome() : EHeistOutcome::Lose;
}

// A motorcycle's picture has no rider, so without a car it is the player who is seen running, with the take if any.
void PlayFilm(const IngameVehicle* car, bool bHasTake) {
    if (!car) return Interlude::Play(bHasTake ? SPRINT_STAGE : FLIGHT_STAGE, GETAWAY_CAPTION);
    Sprite picture = car->Picture(EVehicleRotation::Degrees200);
    // However long it is, its dust rises at its rear.
    picture.Pivot.x = 0;
    Interlude::Play(GETAWAY_STAGE, GETAWAY_CAPTION, picture);
}

}  // namespace

void HeistResultPanel::SetupResultUI(const HeistResult& result, const HeistStake& stake, Ref<IngameVehicle> vehicle) {
    bIsInTheDark = true;
    UIManager::ShowLoading();
    UIManager::BlackScreen();
    Hud = {EHud::Messages};
    bHasLevelRisen = BookHeist(result, stake);
    Draw(result);
    PlayFilm(stake.bIsOnMotorcycle ? nullptr : vehicle.Get(), LookOf(result) == EHeistOutcome::Win);
    SoundManager::StopMusic(false);
    StartRoutine(PlayGetaway(stake.bIsOnMotorcycle, vehicle));
}

void HeistResultPanel::Draw(const HeistResult& result) {
    const auto outcome = static_cast<int>(LookOf(result));
    Headline->Show(HEADLINES.at(outcome));
    const Color color = HeadlineColors.at(outcome);
    Headline->UpdateColor(color);
    for (const Ref<Image>& image : Tinted) image->SetColor(color.WithAlpha(image->GetColor().a));
    Party->Owner().SetActive(LookOf(result) == EHeistOutcome::Win);
    Picture->SetSprite((*Pictures)[outcome]);
    std::vector<std::string> parts = DescribeHeist(result);
    parts.resize(Result_HeistText.size());
    for (size_t i = 0; i < parts.size(); ++i) Result_HeistText[i]->SetText(std::move(parts[i]));
    Overlay->SetVisible(true);
}

Routine HeistResultPanel::PlayGetaway(bool bIsOnMotorcycle, Ref<IngameVehicle> vehicle) {
    const std::string_view start = bIsOnMotorcycle ? Sounds::HeistStartMotorcycle : Sounds::HeistStartCar;
    SoundManager::PlaySFX(start);
    co_await Seconds(SoundManager::GetLength(start));
    if (vehicle) {
        vehicle->Engine->PassBy();
        co_await Seconds(vehicle->Engine->GetPassByLength());
    }
    GameManager::Instance->ChangeMusic(SoundManager::HEIST_RESULT);
    Reveal();
}

void HeistResultPanel::Reveal() {
    bIsInTheDark = false;
    UIManager::StartFadeOutScreen();
    UIManager::HideLoading();
    if (bHasLevelRisen) return UIManager::SpawnLevelUpUI(Bound(this, [this] { Hud = {}; }));
    Hud = {};
}

void HeistResultPanel::OnClick_Result_Close() {
    Overlay->SetVisible(false);
    Party->Owner().SetActive(false);
}

// The OK of a popup can close the lobby in the middle of the getaway.
void HeistResultPanel::OnDestroyed() {
    if (bIsInTheDark) Reveal();
}

void HeistResultPanel::Describe(Fields& fields) {
    FIELDS(Overlay, Result_HeistText, Headline, Picture, Pictures, HeadlineColors, Tinted, Party);
    HANDLERS(OnClick_Result_Close);
}
REGISTER_COMPONENT(HeistResultPanel);

}  // namespace game
