#pragma once

#include <vector>

#include "engine/templates/TemplateLibrary.h"
#include "game/avatar/Character.h"
#include "game/frame/assets/PendingLoads.h"

namespace game {

// The arrest that plays before jail. Each of the two has a template, which is staged far below every place.
class BustedScene : public Component {
public:
    enum EScene { ON_FOOT, AFTER_CHASE };

    // Spawns the scene, plays it, calls back behind a black screen and then destroys it.
    static void Play(EScene scene, Action onSceneCompleted);

    void Describe(Fields& fields) override;

private:
    struct Officer {
        Ref<Character> Figure;
        int Order = 0;
        EAnimationState Pose{};
        // A face and perhaps hair, so that he is not the image of the player.
        std::vector<AssetKey<Template>> Looks;
        bool bWearsHat = true;
        Sprite Gun;
        Socket Grip;

        void Describe(Fields& fields);
    };
    // Takes something from where the template has it to `End`, as the scene begins.
    struct Motion {
        Ref<Object> Mover;
        Socket End;
        float Duration = 1;
        // It comes in fast and slows down.
        bool bBrakes = false;

        void Describe(Fields& fields);
    };

    Routine Perform(Action onSceneCompleted);
    void CastCriminal();
    void DressCriminal(Character& figure);
    void DressOfficer(const Officer& officer);
    void Begin();
    Routine Move(Motion motion);
    void OnLateFrame() override;

    // The figure's template and its spot, for a man and for a woman.
    AssetKey<Template> MaleCriminal, FemaleCriminal;
    Ref<Object> MaleSpot, FemaleSpot;
    int CriminalOrder = 0;
    EAnimationState CriminalPose{};
    std::vector<Officer> Officers;
    std::vector<Motion> Motions;
    // The camera goes with it.
    Ref<Object> Viewpoint;
    AssetKey<SoundClip> MaleSound, FemaleSound;
    float Length = 0;

    Ref<Character> Criminal;
    PendingLoads Loads;
    bool bIsStarted = false;
};

}  // namespace game
