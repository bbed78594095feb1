#include "engine/render/ParticleSystem.h"
#include "game/crime/robbery/StealGameplay.h"
#include "game/stage/GameManager.h"
#include "game/stage/world/GameplayTouch.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// The robbery of a jeweller: smash the case, and empty it piece by piece.
class JewelryStoreGameplay : public StealGameplay {
public:
    void Notify(int status) override;
    void Describe(Fields& fields) override;

private:
    // Taps report the first of the first two rows, and the clips the rest.
    enum EStatus {
        TAP_GLASS,
        ARM_OVER_CASE,
        GLASS_BREAKS,
        SMASH_ENDS,
        TAP_JEWELS,
        HAND_IN_CASE,
        ARM_OUT_OF_CASE,
        JEWEL_STASHED,
        ARM_BACK_OVER_CASE,
        GRAB_ENDS = BETWEEN_GRABS,
        TURNS_TO_RUN
    };

    struct Shard {
        Ref<Object> Piece;
        Vec2 Velocity;
        float Spin = 0;
    };

    static constexpr int PLAYER_LAYER = 300;
    // Lifts the player's upper body over the back of the case.
    static constexpr int IN_FRONT_ORDER = 400;
    static constexpr Rect SHARD_VELOCITIES{{-3, -10}, {3, -7}};
    static constexpr float MAX_SHARD_SPIN = 600;
    static constexpr float SHARD_REST_Y = -3;
    static const SpotByGender PLAYER;
    // In the order of `Jewels`.
    static const std::array<SpotByGender, 3> JEWEL_IN_HAND;

    void OnBegin() override;
    void OnEnd() override;
    void Enter(int status);
    void PutPlayerInFront(bool bInFront);
    Routine BreakGlass();
    void OnShowJewelry();

    Ref<GameplayTouch> CaseCollider;
    Ref<Object> GlassTop;
    Ref<Object> GlassParts;
    Ref<Object> Wreck;
    Ref<ParticleSystem> Splinters;
    // A ring, diamonds and a bracelet.
    std::array<Sprite, 3> Jewels;
    // They leave the case as the take grows.
    std::vector<Ref<Object>> Exhibits;
    bool bIsCharacterInFront = false;
};

const StealGameplay::SpotByGender JewelryStoreGameplay::PLAYER{{{-3.61f, -2.01f}, 0, {-1.5f, 1.5f, 1}},
                                                               {{-4.2f, -2.7f}, 0, {-1.5f, 1.5f, 1}}};
const std::array<StealGameplay::SpotByGender, 3> JewelryStoreGameplay::JEWEL_IN_HAND{{
    {{{1.519f, 0.011f}, 101.728f}, {{1.298f, -0.003f}, 113.44f}},
    {{{1.59f, 0.01f}, 88.993f}, {{1.298f, -0.003f}, 80}},
    {{{1.616f, 0.022f}, 88.993f, {0.5f, 0.5f, 1}}, {{1.343f, -0.008f}, 80, {0.5f, 0.5f, 1}}},
}};

void JewelryStoreGameplay::OnBegin() {
    PlacePlayer(PLAYER, PLAYER_LAYER);
    Pose(EAnimationState::JewelryStoreIdle);
    Player().FlipRightHandIK(true);
    CaseCollider->UpdateActive(true);
}

void JewelryStoreGameplay::Notify(int status) {
    if (status == RUNNING) return SoundManager::PlayOneShotSFX(GameManager::RunAwaySound());
    if (status == TAP_JEWELS ? TapToGrab(status) : AdvanceTo(status)) Enter(status);
}

void JewelryStoreGameplay::Enter(int status) {
    switch (status) {
        case TAP_GLASS: return Pose(EAnimationState::JewelryStoreHit);
        case ARM_OVER_CASE:
        case ARM_BACK_OVER_CASE: return PutPlayerInFront(true);
        case ARM_OUT_OF_CASE:
        case TURNS_TO_RUN: return PutPlayerInFront(false);
        case GLASS_BREAKS:
            StartTheClock();
            StartRoutine(BreakGlass());
            return;
        case TAP_JEWELS: return Pose(EAnimationState::TakeJewelry);
        case HAND_IN_CASE: return OnShowJewelry();
        case JEWEL_STASHED: RightHand().SetSprite({}); return CreditGrab();
        case GRAB_ENDS: return bIsLastTake ? End() : Pose(EAnimationState::TakeJewelryIdle);
    }
}

void JewelryStoreGameplay::PutPlayerInFront(bool bInFront) {
    if (std::exchange(bIsCharacterInFront, bInFront) == bInFront) return;
    for (const auto& part : Player().UpperBodyRenderers) {
        part->SetSortingOrder(part->SortingOrder() + (bInFront ? IN_FRONT_ORDER : -IN_FRONT_ORDER));
    }
}

Routine JewelryStoreGameplay::BreakGlass() {
    Random& random = Random::Looks();
    SoundManager::PlayOneShotSFX(random.Pick(Sounds::BreakGlass));
    GlassTop->SetActive(false);
    GlassParts->SetActive(true);
    Wreck->SetActive(true);
    Splinters->Play();

    std::vector<Shard> falling;
    const auto [slowest, fastest] = SHARD_VELOCITIES;
    for (Object& piece : GlassParts->Children()) {
        const Vec2 velocity{random.Range(slowest.x, fastest.x), random.Range(slowest.y, fastest.y)};
        falling.push_back({&piece, velocity, random.Range(-MAX_SHARD_SPIN, MAX_SHARD_SPIN)});
    }
    while (!falling.empty()) {
        co_await NextFrame();
        for (const auto& [piece, velocity, spin] : falling) {
            piece->SetLocalPosition(piece->LocalPosition() + velocity * Time::Delta());
            piece->SetLocalAngle(piece->LocalAngle() + spin * Time::Delta());
        }
        std::erase_if(falling, [](const Shard& shard) { return shard.Piece->LocalPosition().y < SHARD_REST_Y; });
    }
    // All are behind the desk by now, or would hang in the air beside it.
    GlassParts->SetActive(false);
}

void JewelryStoreGameplay::OnShowJewelry() {
    Grab();
    const int kind = Random::Looks().Index(Jewels);
    RightHand().SetSprite(Jewels[kind]);
    JEWEL_IN_HAND[kind].ForPlayer().Place(RightHand().Owner());
    SoundManager::PlayOneShotSFX(Random::Looks().Pick(Sounds::TakeJewelry));

    // The very first grab leaves a gap, and the last piece goes with the last of the take.
    const int64_t share = std::ssize(Exhibits) * (CurrentTake + LastTake) / std::max<int64_t>(PotentialTake, 1);
    for (const auto& exhibit : Exhibits | std::views::take(std::max<int64_t>(share, 1))) exhibit->SetActive(false);
}

void JewelryStoreGameplay::OnEnd() {
    Pose(EAnimationState::JewelryStoreRunAway);
    CaseCollider->UpdateActive(false);
}

void JewelryStoreGameplay::Describe(Fields& fields) {
    StealGameplay::Describe(fields);
    FIELDS(CaseCollider, GlassTop, GlassParts, Wreck, Splinters, Jewels, Exhibits);
}
REGISTER_COMPONENT(JewelryStoreGameplay);

}  // namespace
}  // namespace game
