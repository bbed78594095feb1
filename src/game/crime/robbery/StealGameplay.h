#pragma once

#include "game/avatar/Character.h"
#include "game/frame/world/FloatingText.h"
#include "game/stage/world/GameplayBase.h"
#include "rules/Tuning.h"

namespace game {

class Steal;
class StealGameplayUI;

// What the robbery mini-games share: the take grows grab by grab while the chance of getting away falls, until the
// store is empty or the player runs. Each game is a machine of numbered steps, moved on by taps and animation events.
class StealGameplay : public GameplayBase {
public:
    void Initialize(Steal& point, const Tuning::CrimeGameplay& crime, int64_t potentialTake);
    // At once between two grabs; otherwise when the grab under way is done.
    void RunAway();
    void FreeMemory() override;

    void Describe(Fields& fields) override;

protected:
    // Where something goes, in its parent's space.
    struct Spot {
        Vec3 Location;
        float Angle = 0;
        Vec3 Scale{1, 1, 1};

        void Place(Object& object) const { object.SetLocalPlacement(Location, {0, 0, Angle}, Scale); }
    };
    struct SpotByGender {
        Spot Male;
        Spot Female;

        const Spot& ForPlayer() const { return Player().Gender == EGender::Male ? Male : Female; }
    };

    // The steps that both games number alike.
    static constexpr int NOT_STARTED = -1;
    static constexpr int BETWEEN_GRABS = 9;
    static constexpr int RUNNING = 11;

    // The screen is up: pose the player and offer the first tap.
    virtual void OnBegin() = 0;
    // The player runs: pose them and take the markers away.
    virtual void OnEnd() = 0;

    static Character& Player();
    static SpriteRenderer& RightHand();
    static void Pose(EAnimationState state) { Player().AnimInstance->UpdateAnimationState(state); }
    void PlacePlayer(const SpotByGender& spot, int layer) const;

    // Steps come in order, so a stray tap or event cannot skip one. True when `status` is next, and it is then current.
    bool AdvanceTo(int status);
    // From here on the chance falls.
    void StartTheClock();
    // Every tap speeds the player up. True when it also starts a grab, which it does only between two.
    bool TapToGrab(int firstGrabStatus);
    // Draws what the hand comes out with.
    void Grab();
    // Adds that to the take, and ends the robbery if it was the last.
    void CreditGrab();
    void End();

    int64_t PotentialTake = 0;
    int64_t CurrentTake = 0;
    int64_t LastTake = 0;
    bool bIsLastTake = false;

private:
    void OnFrame() override;
    void OnScreenOpened(StealGameplayUI& screen);
    void ChangeSpeed(float change);
    Routine DecreaseChanceofSuccess();

    Ref<Object> FloatingTextTransform;
    int FloatingTextOrder = 0;

    Ref<Steal> IngameUI;
    Ref<StealGameplayUI> GameplayUI;
    CrimeGameplay_Json Crime;
    FloatingTextPool PoolFloatingText;
    RoutineHandle ChanceRoutine;
    int CurrentStatus = NOT_STARTED;
    float Speed = 1;
    float ChanceofSuccess = 0;
    bool bIsGameStarted = false;
    bool bAreInputsActive = false;
    bool bIsRunningAway = false;
};

}  // namespace game
