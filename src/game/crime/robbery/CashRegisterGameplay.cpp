#include "engine/render/ParticleSystem.h"
#include "game/crime/robbery/StealGameplay.h"
#include "game/frame/Utility.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "game/stage/world/GameplayTouch.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// The robbery of a till: punch the clerk down, knock the drawer open, and grab.
class CashRegisterGameplay : public StealGameplay {
public:
    void Notify(int status) override;
    void Describe(Fields& fields) override;

private:
    // Taps report the first of each row, and the clips the rest.
    enum EStatus {
        TAP_CLERK,
        PUNCH_LANDS,
        PUNCH_ENDS,
        TAP_REGISTER,
        HIT_LANDS,
        HIT_ENDS,
        TAP_DRAWER,
        HAND_IN_DRAWER,
        HAND_IN_FRONT,
        GRAB_ENDS = BETWEEN_GRABS,
        CLERK_FALLS
    };

    static constexpr int CLERK_LAYER = 100;
    static constexpr int PLAYER_LAYER = 400;
    static constexpr int BUNDLE_IN_DRAWER_ORDER = 302;
    static constexpr int BUNDLE_IN_FRONT_ORDER = 401;
    static constexpr float DRAWER_OPEN_X = 2.34f;
    static constexpr float DRAWER_TIME = 0.5f;
    static const SpotByGender PLAYER;
    static const SpotByGender MONEY_STACK_HAND;
    static const SpotByGender SPLASH;

    void OnBegin() override;
    void OnEnd() override;
    void Enter(int status);
    void AttackClerk();
    void TakeMoney();
    Routine OpenDrawer();

    Ref<Character> Clerk;
    Ref<GameplayTouch> ClerkCollider;
    Ref<GameplayTouch> RegisterCollider;
    Ref<Object> CashRegisterDrawer;
    Ref<Object> MoneyStack1;
    Ref<Object> MoneyStack2;
    Ref<ParticleSystem> Splash;
    Ref<ParticleSystem> Impact;
    Ref<ParticleSystem> LooseChange;
    Sprite MoneyStack;
};

const StealGameplay::SpotByGender CashRegisterGameplay::PLAYER{{{-2.94f, -1.67f}, 0, {-1.5f, 1.5f, 1}},
                                                               {{-2.94f, -2.45f}, 0, {-1.5f, 1.5f, 1}}};
const StealGameplay::SpotByGender CashRegisterGameplay::MONEY_STACK_HAND{
    {{1.759f, 0.186f}, -186.322f, {0.75f, 0.75f, 1}}, {{1.709f, 0.011f}, -199.117f, {0.75f, 0.75f, 1}}};
const StealGameplay::SpotByGender CashRegisterGameplay::SPLASH{{{3, 3.49f}, 78.903f},
                                                               {{3.095f, 3.079f}, 76.896f, {0.8f, 0.8f, 1}}};

void CashRegisterGameplay::OnBegin() {
    UIManager::ShowTutorial(ETutorialType::Steal);
    PlacePlayer(PLAYER, PLAYER_LAYER);
    Pose(EAnimationState::CashRegisterIdle);
    MONEY_STACK_HAND.ForPlayer().Place(RightHand().Owner());
    SPLASH.ForPlayer().Place(Splash->Owner());
    Clerk->UpdateLayerOrder(CLERK_LAYER, CLERK_LAYER);
    Clerk->AnimInstance->UpdateAnimationState(EAnimationState::CashRegisterIdle);
    ClerkCollider->UpdateActive(true);
}

void CashRegisterGameplay::Notify(int status) {
    if (status == CLERK_FALLS) return SoundManager::PlayOneShotSFX(Sounds::BodyFall);
    if (status == RUNNING) return SoundManager::PlayOneShotSFX(GameManager::RunAwaySound());
    if (status == TAP_DRAWER ? TapToGrab(status) : AdvanceTo(status)) Enter(status);
}

void CashRegisterGameplay::Enter(int status) {
    switch (status) {
        case TAP_CLERK: return AttackClerk();
        case PUNCH_LANDS:
            StartTheClock();
            Splash->Play();
            Impact->Play();
            return SoundManager::PlayOneShotSFX(Sounds::Punch);
        case PUNCH_ENDS: return RegisterCollider->UpdateActive(true);
        case TAP_REGISTER: return Pose(EAnimationState::CashRegisterHit);
        case HIT_LANDS:
            StartRoutine(OpenDrawer());
            LooseChange->Play();
            return SoundManager::PlayOneShotSFX(Sounds::CashRegisterHit);
        case TAP_DRAWER: return Pose(EAnimationState::TakeMoney);
        case HAND_IN_DRAWER: return TakeMoney();
        case HAND_IN_FRONT: return RightHand().SetSortingOrder(BUNDLE_IN_FRONT_ORDER);
        case GRAB_ENDS:
            Pose(EAnimationState::TakeMoneyIdle);
            RightHand().SetSprite({});
            return CreditGrab();
    }
}

void CashRegisterGameplay::AttackClerk() {
    Pose(EAnimationState::AttackClerk);
    Clerk->AnimInstance->UpdateAnimationState(EAnimationState::AttackClerk);
    ClerkCollider->UpdateActive(false);
}

Routine CashRegisterGameplay::OpenDrawer() {
    const Vec3 closed = CashRegisterDrawer->LocalPosition();
    for (float time = 0; time <= DRAWER_TIME;) {
        co_await NextFrame();
        time += Time::Delta();
        const float x = Utility::LinearGraph(0, closed.x, DRAWER_TIME, DRAWER_OPEN_X, time, true);
        CashRegisterDrawer->SetLocalPosition({x, closed.y, closed.z});
    }
}

// One bundle goes when half the money is in hand, and the other with the last grab.
void CashRegisterGameplay::TakeMoney() {
    Grab();
    if (bIsLastTake) {
        MoneyStack2->SetActive(false);
    } else if (2 * (CurrentTake + LastTake) >= PotentialTake) {
        MoneyStack1->SetActive(false);
    }
    RightHand().SetSprite(MoneyStack);
    RightHand().SetSortingOrder(BUNDLE_IN_DRAWER_ORDER);
    SoundManager::PlayOneShotSFX(Random::Looks().Pick(Sounds::TakeMoney));
}

void CashRegisterGameplay::OnEnd() {
    Pose(EAnimationState::CashRegisterRunAway);
    RightHand().SetSprite({});
    RegisterCollider->UpdateActive(false);
}

void CashRegisterGameplay::Describe(Fields& fields) {
    StealGameplay::Describe(fields);
    FIELDS(Clerk, ClerkCollider, RegisterCollider, CashRegisterDrawer, MoneyStack1, MoneyStack2);
    FIELDS(Splash, Impact, LooseChange, MoneyStack);
}
REGISTER_COMPONENT(CashRegisterGameplay);

}  // namespace
}  // namespace game
