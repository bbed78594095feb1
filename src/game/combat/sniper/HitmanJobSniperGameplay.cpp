#include "game/combat/sniper/HitmanJobSniperGameplay.h"

#include "engine/input/Input.h"
#include "engine/physics/TapShape.h"
#include "game/combat/sniper/HitmanJobSniperUI.h"
#include "game/frame/world/Interactable.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Sounds.h"
#include "strings/UI.h"

namespace game {
namespace {

using Building = HitmanJobSniperBuilding;

constexpr int FIGURES_AT_A_TIME = 3;
constexpr float SPLASH_SPEED = 2;
// In a figure's units, behind it.
constexpr float STAIN_OFFSET = 0.9f;

void LeaveMark(SpriteRenderer& mark, Vec2 point, int order) {
    mark.Owner().SetPosition(point);
    mark.SetSortingOrder(order);
    mark.Owner().SetActive(true);
}

}  // namespace

// The scene is built a little in each frame, while the sound of the rifle being put together covers the wait.
Routine HitmanJobSniperGameplay::InitializeGameplay() {
    PendingLoads opening, loads;
    const auto isLoaded = [&] { return loads.IsDone(); };
    GameManager::Instance->PlaySFXCallback(Sounds::HitmanJobSniper, true, opening.Expect());

    const Skyline skyline(Design, Random::Play());
    if (skyline.Crowd.empty()) co_return GameManager::Instance->AbandonUnloadedGameplay(Owner().Name);
    ShowSky(skyline);
    for (int index = 0; index < std::ssize(skyline.Buildings); ++index) {
        Buildings.emplace_back(&Owner().AddChild("Building").Add<Building>())->Initialize(skyline, index, Pictures);
        co_await NextFrame();
    }
    for (int placed = 0; const Skyline::Window& window : skyline.Crowd) {
        Building& building = *Buildings[window.Building];
        const int order = building.GetLayerOrder() + Building::FIGURE_ORDER;
        Crowd->Add(building.AddWindow(window), order, placed == skyline.Target, loads);
        if (++placed % FIGURES_AT_A_TIME == 0) co_await Until(isLoaded);
    }
    co_await Until(isLoaded);
    Crowd->TakePortrait(RenderCamera->Owner(), loads);
    co_await Until([&] { return loads.IsDone() && opening.IsDone(); });
    UIManager::OpenScreen<HitmanJobSniperUI>(UIKeys::HitmanJobSniper, this, &HitmanJobSniperGameplay::OnScreenOpened);
}

// In strips down to the roofs, as more than half of it lies behind the buildings.
void HitmanJobSniperGameplay::ShowSky(const Skyline& skyline) {
    const Rect sky = Background->LocalBounds();
    for (const Rect& strip : skyline.SkyOver(sky)) {
        auto& renderer = Background->Owner().AddChild("Strip").Add<SpriteRenderer>();
        renderer.SetSprite(Background->GetSprite());
        renderer.SetVisiblePart(strip.InFractionsOf(sky));
        renderer.SetSortingOrder(Background->SortingOrder());
    }
    Background->SetSprite({});
}

void HitmanJobSniperGameplay::OnScreenOpened(HitmanJobSniperUI& screen) {
    GameplayUI = &screen;
    View->Reset();
    screen.Initialize(*this);
    Input::SetMultiTouch(true);
    Begin(*screen.TimerText, Bound(this, &HitmanJobSniperGameplay::OnTimeUp), ETutorialType::HitmanJobSniper,
          SoundManager::HITMAN_JOB_SNIPER, Sounds::HitmanJobSniperRandom);
}

void HitmanJobSniperGameplay::FreeMemory() {
    Input::SetMultiTouch(false);
    if (GameplayUI) GameplayUI->Owner().Destroy();
}

TapShape* HitmanJobSniperGameplay::ShapeAt(Vec2 point) {
    return TapShape::At(point, ELayers::Building | ELayers::Head | ELayers::Body);
}

void HitmanJobSniperGameplay::Fire() {
    if (!CeaseFire()) return;
    const Vec2 point = View->Aim();
    const TapShape* shape = ShapeAt(point);
    const Building* building = shape ? shape->Owner().FindInParents<Building>() : nullptr;
    Character* victim = building ? shape->Owner().FindInParents<Character>() : nullptr;
    if (building) {
        const int order = building->GetLayerOrder() + Building::EFFECT_ORDER;
        LeaveMark(building->HasGlassAt(point) ? *Cracks : *Hole, point, order);
        victim ? HitFigure(*victim, shape->Owner().IsInLayers(ELayers::Head), point) : HitWall(*building, point);
    }

    const bool bShotTarget = victim == Crowd->Target.Get();
    if (!bShotTarget) Crowd->Target->AnimInstance->UpdateAnimationState(EAnimationState::Hide);
    GameplayUI->Recoil();
    GameplayUI->Result->Conclude(Message, bShotTarget ? EJobOutcome::Done : EJobOutcome::Failed);
    GameManager::Instance->PlaySFXCallback(
        Sounds::HitmanJobFire, true, Bound(this, [this, bShotTarget] {
            GameplayUI->ShowResult(bShotTarget ? "hitman_job_sniper_success" : "hitman_job_sniper_fail");
        }));
}

void HitmanJobSniperGameplay::HitFigure(Character& figure, bool bInTheHead, Vec2 point) {
    figure.AnimInstance->StopSmokeParticle();
    figure.AnimInstance->UpdateAnimationState(bInTheHead ? EAnimationState::DeathHead : EAnimationState::DeathBody);

    // The splash takes the figure's size and its mirroring, so it always sprays behind it.
    const Affine& body = figure.Owner().LocalToWorld();
    HitEffect->Owner().SetLocalScale({body.AxisX.x, body.AxisY.y, 1});
    HitEffect->SetSpeed(SPLASH_SPEED);
    HitEffect->Play(point, figure.GetLayerOrder() + Building::EFFECT_ORDER);
    Stain->Owner().SetLocalScale({body.AxisX.x, body.AxisY.y, 1});
    LeaveMark(*Stain, point + body.AxisX.XY() * STAIN_OFFSET, figure.GetLayerOrder() - 1);
}

void HitmanJobSniperGameplay::HitWall(const Building& building, Vec2 point) {
    // The further the wall, the smaller the dust.
    MissEffect->Owner().SetLocalScale(Utility::LinearGraph(0, 0.2f, 10, 0.1f, building.Owner().Position().z, true));
    MissEffect->Play(point, building.GetLayerOrder() + Building::EFFECT_ORDER);
}

void HitmanJobSniperGameplay::OnTimeUp() {
    if (!CeaseFire()) return;
    GameplayUI->Result->Conclude(Message, EJobOutcome::TimeUp);
    GameplayUI->ShowResult("hitman_job_time_up");
}

bool HitmanJobSniperGameplay::CeaseFire() {
    if (!End()) return false;
    Input::SetMultiTouch(false);
    GameplayUI->Freeze();
    return true;
}

void HitmanJobSniperGameplay::Describe(Fields& fields) {
    FIELDS(Design, Pictures, Crowd, View, RenderCamera, Background, HitEffect, MissEffect, Hole, Cracks, Stain);
}
REGISTER_COMPONENT(HitmanJobSniperGameplay);

}  // namespace game
