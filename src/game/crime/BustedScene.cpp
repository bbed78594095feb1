/*
 * Plays the cutscene of an arrest and then runs the caller's callback. Play spawns the scene, and
 * its routine dresses the figures, waits until they have loaded, starts poses and motions
 * together, and fades out at the end. While it runs, the camera follows a viewpoint in the scene.
 * The callback is invoked even if the scene can't be spawned, so the caller can rely on it to
 * carry on.
 */
#include "game/crime/BustedScene.h"

#include <cmath>
#include <memory>

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/BankHold.h"
#include "game/avatar/FigureProps.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "game/stage/hud/HudHold.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Characters.h"
#include "strings/Gameplay.h"
#include "strings/Props.h"

namespace game {
namespace {

constexpr float START_DELAY = 1;
// The fade is part of the scene's Length, not added to it, so Length has to be at least this long.
constexpr float FADE_TIME = 1;
constexpr float CAM_SIZE = 5;
constexpr Color OFFICER_HAIR_COLOR = Color::FromBytes(80, 80, 90);

}  // namespace

void BustedScene::Play(EScene scene, Action onSceneCompleted) {
    // The callback itself owns the bank hold, which therefore lasts until the last copy of the
    // callback is gone, and not just until Play returns.
    const Action jail = [onSceneCompleted, untilThen = std::make_shared<BankHold>()] { Invoke(onSceneCompleted); };
    // The player goes to jail even if the scene cannot be had.
    const auto onSpawned = [jail](BustedScene* arrest) {
        if (!arrest) return jail();
        arrest->StartRoutine(arrest->Perform(jail));
    };
    const std::string_view key = scene == ON_FOOT ? GameplayKeys::BustedScene : "BustedAfterChase";
    SpawnHelper::Spawn<BustedScene>(key, nullptr, onSpawned);
}

Routine BustedScene::Perform(Action onSceneCompleted) {
    // Casting and dressing must come before the wait, because they register with Loads what it has
    // to wait for.
    CastCriminal();
    for (const Officer& officer : Officers) DressOfficer(officer);
    co_await Until([this] { return Loads.IsDone(); });
    // Lives in the routine's frame, so the hold on both parts of the display lasts until the
    // routine ends.
    const HudHold hud{EHud::MenuBar, EHud::Statistics};
    co_await Seconds(START_DELAY);

    Begin();
    // With a Length of 8 seconds, the fade starts after 7 and the scene is over after 8.
    co_await Seconds(Length - FADE_TIME);
    UIManager::StartFadeInScreen();
    co_await Seconds(FADE_TIME);

    // Stops the camera from following before the scene goes. The callback runs while the scene
    // still exists, and Destroy comes last because it takes away the object that this routine
    // belongs to.
    bIsStarted = false;
    UIManager::ShowLoading();
    UIManager::BlackScreen();
    SoundManager::StopSFX(false);
    Invoke(onSceneCompleted);
    Owner().Destroy();
}

void BustedScene::CastCriminal() {
    // The load is registered when the callback is made, not when the figure arrives. It is
    // reported as done even without a figure, or the scene would wait forever; Begin then leaves
    // the criminal out.
    const auto onSpawned = Bound(this, [this, onReady = Loads.Expect()](Character* figure) {
        if (figure) DressCriminal(*figure);
        onReady();
    });
    SpawnHelper::Spawn<Character>(Account().ForGender(MaleCriminal, FemaleCriminal),
                                  Account().ForGender(MaleSpot, FemaleSpot).Get(), onSpawned);
}

void BustedScene::DressCriminal(Character& figure) {
    Criminal = &figure;
    figure.UpdateLayerOrder(CriminalOrder, CriminalOrder);
    if (figure.View == ECharacterSide::Front) {
        // Raised hands need the elbows to point outwards.
        figure.FlipRightHandIK(false);
        figure.FlipLeftHandIK(true);
    }
    GiveHandProp(figure, CriminalPose);
    figure.InitializeMyCustomizations();
    figure.InitializeMyClothes();
}

void BustedScene::DressOfficer(const Officer& officer) {
    Character& figure = *officer.Figure;
    figure.UpdateLayerOrder(officer.Order, officer.Order);
    figure.Plain->WearUniform("Police");
    // Each look registers a load of its own, so the scene doesn't start before all of them are on.
    for (const auto& look : officer.Looks) figure.UpdateCustomization(look, OFFICER_HAIR_COLOR, Loads.Expect());
    if (officer.bWearsHat) PutOnHat(figure, StringLibrary::Props::PoliceHat);
    if (officer.Gun) figure.ShowProp(Characters::Socket_LeftHand, officer.Gun, officer.Grip);
}

void BustedScene::Begin() {
    bIsStarted = true;
    GameManager::Instance->CamController->ChangeSize(CAM_SIZE);
    if (Criminal) Criminal->AnimInstance->UpdateAnimationState(CriminalPose);
    for (const Officer& officer : Officers) officer.Figure->AnimInstance->UpdateAnimationState(officer.Pose);
    for (const Motion& motion : Motions) StartRoutine(Move(motion));

    UIManager::HideLoading();
    UIManager::StartFadeOutScreen();
    SoundManager::PlaySFX(Account().ForGender(MaleSound, FemaleSound));
}

// Takes the motion by value, so the routine keeps its own copy between frames. The share grows by
// frame time over duration: at a duration of 2 seconds, a frame of 0.5 adds 0.25. The cap at 1
// makes the mover stop exactly at its end.
Routine BustedScene::Move(Motion motion) {
    Object& mover = *motion.Mover;
    const Vec3 start = mover.LocalPosition();
    const Vec3 startScale = mover.LocalScale();
    for (float share = 0; share < 1;) {
        co_await NextFrame();
        share = std::min(share + Time::Delta() / motion.Duration, 1.f);
        // The square root makes a braking motion fast at first and slow at the end: after a
        // quarter of the time it has covered half the way.
        const float way = motion.bBrakes ? std::sqrt(share) : share;
        mover.SetLocalPosition(Lerp(start, motion.End.Location, way));
        mover.SetLocalScale(Lerp(startScale, motion.End.Scale, way));
    }
}

void BustedScene::OnLateFrame() {
    // Set every late frame rather than once, so the camera keeps up if the viewpoint itself is
    // moving.
    if (bIsStarted) GameManager::Instance->CamController->MoveCamera(Viewpoint->Position());
}

void BustedScene::Officer::Describe(Fields& fields) {
    FIELDS(Figure, Order, Pose, Looks, bWearsHat, Gun);
    // The grip writes into the same fields, so its values stand directly among the officer's own
    // and their names mustn't clash.
    Grip.Describe(fields);
}

void BustedScene::Motion::Describe(Fields& fields) {
    FIELDS(Mover, Duration, bBrakes);
    End.Describe(fields);
}

void BustedScene::Describe(Fields& fields) {
    FIELDS(MaleCriminal, FemaleCriminal, MaleSpot, FemaleSpot, CriminalOrder, CriminalPose);
    FIELDS(Officers, Motions, Viewpoint, MaleSound, FemaleSound, Length);
}
REGISTER_COMPONENT(BustedScene);

}  // namespace game
