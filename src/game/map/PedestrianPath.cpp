#include "game/map/PedestrianPath.h"

#include <array>

#include "game/avatar/Character.h"
#include "game/avatar/Extra.h"
#include "game/frame/Utility.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/map/Horizon.h"

namespace game {
namespace {

constexpr std::array HAIRS{"FemaleHair02", "FemaleHair03"};
constexpr std::array TOP_CLOTHES{"08_002", "08_004"};
constexpr std::array BOTTOM_CLOTHES{"08_003", "08_005"};

// How far the walk takes a figure of scale 1 in a second.
constexpr float WALK_PACE = 3.8f;

}  // namespace

void PedestrianPath::Initialize(Action onReady) {
    StopAllRoutines();
    StartRoutine(SendPedestrians());
    Invoke(onReady);
}

Routine PedestrianPath::SendPedestrians() {
    const Place* place = Owner().FindInParents<Place>();
    co_await Until([place] { return !place || place->bIsInitialized; });
    while (true) {
        co_await Seconds(Random::Looks().Range(MinSpawnTime, MaxSpawnTime));
        const int kind = Random::Looks().Index(CharacterTypes);
        if (kind != CurrentCharacterType) co_await Replace(kind);
        co_await Prepare();
        co_await Cross();
    }
}

// The newcomer stays hidden until it is dressed and at its start.
Routine PedestrianPath::Replace(int kind) {
    CurrentCharacterType = kind;
    if (Pedestrian) std::exchange(Pedestrian, nullptr)->Owner().Destroy();
    SpawnHelper::Spawn<Character>(CharacterTypes[kind], &Owner(), Bound(this, [this](Character* figure) {
                                      // A lane whose figure cannot be had stays empty.
                                      if (!figure) return;
                                      Pedestrian = figure;
                                      Pedestrian->UpdateLayerOrder(LayerOrder, LayerOrder);
                                      Pedestrian->ChangeVisibility(false);
                                      Pedestrian->AnimInstance->ResetControllerOnDeactivate(false);
                                  }));
    co_await Until([this] { return static_cast<bool>(Pedestrian); });
}

// Men come in hair and clothes of their own.
Routine PedestrianPath::Prepare() {
    PendingLoads loads;
    Pedestrian->UpdateCustomization(StrangersFace(Pedestrian->Gender), Color(), loads.Expect());
    if (Pedestrian->Gender == EGender::Female) {
        Pedestrian->UpdateCustomization(Random::Looks().Pick(HAIRS), RandomMutedColor(), loads.Expect());
        Pedestrian->UpdateClothes(Random::Looks().Pick(TOP_CLOTHES), RandomMutedColor(), loads.Expect());
        Pedestrian->UpdateClothes(Random::Looks().Pick(BOTTOM_CLOTHES), RandomMutedColor(), loads.Expect());
    }
    co_await Until([&loads] { return loads.IsDone(); });
}

Routine PedestrianPath::Cross() {
    const bool bGoesLeft = Utility::GetRandomBoolean();
    const float scale = Horizon::FigureScale(Owner(), Owner().Position() + TargetLeft);
    const Vec2 hips{0, Pedestrian->FeetDepth * scale};
    const Vec3 start = (bGoesLeft ? TargetRight : TargetLeft) + hips;
    const Vec3 end = (bGoesLeft ? TargetLeft : TargetRight) + hips;
    const float speed = Random::Looks().Range(MinSpeed, MaxSpeed);

    Object& walker = Pedestrian->Owner();
    walker.SetLocalPlacement(start, {}, {bGoesLeft ? scale : -scale, scale, 1});
    Pedestrian->ChangeVisibility(true);
    Pedestrian->AnimInstance->UpdateAnimationState(EAnimationState::Walk);
    Pedestrian->AnimInstance->UpdateSpeed(speed / (WALK_PACE * scale));
    while ((end - walker.LocalPosition()).Length() >= Utility::MovementTolerance) {
        co_await NextFrame();
        walker.SetLocalPosition(MoveToward(walker.LocalPosition(), end, speed * Time::Delta()));
    }
    Pedestrian->AnimInstance->UpdateAnimationState(EAnimationState::Idle);
}

void PedestrianPath::Describe(Fields& fields) {
    fields.Add("Kinds", CharacterTypes);
    fields.Add("Left", TargetLeft);
    fields.Add("Right", TargetRight);
    fields.Add("Order", LayerOrder);
    FIELDS(MinSpeed, MaxSpeed, MinSpawnTime, MaxSpawnTime);
}
REGISTER_COMPONENT(PedestrianPath);

}  // namespace game
