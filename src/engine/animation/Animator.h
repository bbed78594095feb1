#pragma once

#include <string_view>
#include <vector>

#include "engine/animation/AnimatedRig.h"
#include "engine/animation/AnimationController.h"
#include "engine/scene/Component.h"

namespace engine {

// Plays a controller's clips on the objects under it, whether or not they are seen. Every event of a clip fires once
// and in order, however long the frame; a clip that has been left fires no more, even while it still fades out.
class Animator : public Component {
public:
    static void StepAll(float seconds);

    // Multiplies the speed of every clip.
    float Speed = 1;
    // Nobody sees the difference in a small figure, which need not take a new pose in every frame.
    int FramesPerPose = 1;
    // Whether it starts afresh, with default parameters, after its object has been inactive.
    bool bResetsOnDisable = true;

    // A transition that the new value allows is taken at once, so a value that lasts less than a frame still counts.
    void SetFloat(std::string_view parameter, float value);
    void SetInt(std::string_view parameter, int value) { SetFloat(parameter, static_cast<float>(value)); }
    void SetBool(std::string_view parameter, bool bValue) { SetFloat(parameter, bValue); }
    float GetFloat(std::string_view parameter) const { return Parameters[Controller->FindParameter(parameter)]; }

    // Cuts to a clip, a fraction of the way through it. The events before that point do not fire.
    void Play(std::string_view clip, float normalizedTime = 0, int layer = 0);
    std::string_view CurrentClip(int layer = 0) const { return Layers.at(layer).Clip->Name; }
    // How many times over the clip has played; it goes on growing after the clip's end.
    float NormalizedTime(int layer = 0) const { return Layers.at(layer).Progress(); }

    void Describe(Fields& fields) override;

private:
    // Where one layer is in its clip.
    struct Playhead {
        const AnimationClip* Clip = nullptr;
        float Time = 0;
        float Elapsed = 0;
        size_t NextEvent = 0;
        // Counts the clips entered, so that a handler's change of clip is noticed.
        uint32_t Entries = 0;

        void Enter(const AnimationClip& clip, float time);
        void Seek(float time);
        float Progress() const { return Elapsed / Clip->Length; }
    };

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

    void Reset();
    void Step(float seconds);
    void Advance(Playhead& playhead, float seconds);
    bool FireDueEvents(Playhead& playhead);
    bool Applies(const AnimationController::Transition& transition, const Playhead& playhead) const;
    void FollowTransitions();
    void BeginFade(float seconds);
    void ShowPose();

    Held<AnimationController> Controller;
    AnimatedRig Rig;
    std::vector<float> Parameters;
    std::vector<Playhead> Layers;
    // A value for each channel. A fade begins from the pose last shown, so one that is interrupted does not jump.
    std::vector<float> Pose;
    std::vector<float> FadeFrom;
    float FadeLength = 0;
    float FadeTime = 0;
    int FramesInPose = 0;
};

}  // namespace engine
