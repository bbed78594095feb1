/*
 * Moves the running animators forward by a frame and writes the result to their rigs. `Step` first
 * advances the layers, firing events on the way, then follows transitions, and last samples the
 * tracks into `Pose`. Event handlers run in the midst of this and may change clips or stop the
 * animator, so the playhead and `IsRunning` are looked at again after they return. One fade is
 * shared by all layers, because it blends whole poses and not single clips.
 */
#include "engine/animation/Animator.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"

namespace engine {

void Animator::StepAll(float seconds) {
    const auto& running = Roster<Animator>::All();
    // A copy, because handlers called from a step can enable or disable animators and so change
    // the roster.
    for (const Ref<Animator>& animator : std::vector<Ref<Animator>>(running.begin(), running.end())) {
        if (animator && animator->IsRunning()) animator->Guard("animation", [&] { animator->Step(seconds); });
    }
}

void Animator::SetFloat(std::string_view parameter, float value) {
    Parameters[Controller->FindParameter(parameter)] = value;
    FollowTransitions();
}

void Animator::Play(std::string_view clip, float normalizedTime, int layer) {
    const AnimationClip& chosen = Controller->Clips[Controller->FindClip(clip)];
    Layers.at(layer).Enter(chosen, std::clamp(normalizedTime, 0.f, 1.f) * chosen.Length);
    BeginFade(0);
}

void Animator::Describe(Fields& fields) {
    FIELDS(Controller, Speed);
}
REGISTER_COMPONENT(Animator, .ImpliedBy = "controller");

void Animator::OnCreated() {
    Rig = AnimatedRig(Owner(), Controller->Channels);
    Layers.resize(Controller->Layers.size());
    Reset();
}

void Animator::OnEnabled() {
    Roster<Animator>::Join(*this);
}

void Animator::OnDisabled() {
    Roster<Animator>::Leave(*this);
    if (bResetsOnDisable) Reset();
}

void Animator::Reset() {
    Parameters.clear();
    for (const auto& parameter : Controller->Parameters) Parameters.push_back(parameter.Default);
    for (size_t i = 0; i < Layers.size(); ++i) Layers[i].Enter(Controller->Clips[Controller->Layers[i].Start], 0);
    // With no pose to fade from, `BeginFade` cuts, until `ShowPose` has filled it again.
    Pose.clear();
    BeginFade(0);
}

void Animator::Step(float seconds) {
    seconds *= Speed;
    FadeTime += seconds;
    for (Playhead& playhead : Layers) {
        if (!IsRunning()) return;
        Advance(playhead, seconds);
    }
    FollowTransitions();
    if (++FramesInPose < FramesPerPose) return;
    FramesInPose = 0;
    ShowPose();
}

void Animator::Advance(Playhead& playhead, float seconds) {
    const AnimationClip& clip = *playhead.Clip;
    // Time does not run backwards here, since `NextEvent` only moves forward between seeks.
    float left = std::max(0.f, seconds * (clip.SpeedParameter ? Parameters[*clip.SpeedParameter] : 1));
    playhead.Elapsed += left;
    // With a length of 2, a loop start of 0.5 and 0.5 seconds to go from 1.8, the first round
    // stops at 2 and the second goes from 0.5 to 0.8. The loop start must lie before the end, or
    // the rounds would use up no time.
    while (true) {
        const float toEnd = clip.Length - playhead.Time;
        playhead.Time = left < toEnd ? playhead.Time + left : clip.Length;
        if (!FireDueEvents(playhead) || left < toEnd || !clip.LoopStart) return;
        left -= toEnd;
        playhead.Seek(*clip.LoopStart);
    }
}

// False when a handler has left the clip or stopped the animator.
bool Animator::FireDueEvents(Playhead& playhead) {
    const std::vector<AnimationEvent>& events = playhead.Clip->Events;
    // The count is compared and not the clip, because a handler may enter the same clip anew.
    const uint32_t entry = playhead.Entries;
    while (playhead.NextEvent < events.size() && events[playhead.NextEvent].Time <= playhead.Time) {
        // `NextEvent` moves on before the call, as a handler that plays a clip sets it afresh.
        const AnimationEvent& event = events[playhead.NextEvent++];
        if (!SendToHandlers(Owner(), event.Handler, event.Argument ? *event.Argument : HandlerArgument())) {
            Log::Error("{} has no handler for the animation event '{}'", Owner().Path(), event.Handler);
        }
        if (playhead.Entries != entry || !IsRunning()) return false;
    }
    return true;
}

bool Animator::Applies(const AnimationController::Transition& transition, const Playhead& playhead) const {
    using Condition = AnimationController::Condition;
    if (transition.From && &Controller->Clips[*transition.From] != playhead.Clip) return false;
    return std::ranges::all_of(transition.Conditions, [&](const Condition& condition) {
        if (condition.Subject == Condition::ELAPSED) return condition.Accepts(playhead.Elapsed);
        if (condition.Subject == Condition::PROGRESS) return condition.Accepts(playhead.Progress());
        return condition.Accepts(Parameters[condition.Subject]);
    });
}

void Animator::FollowTransitions() {
    for (size_t i = 0; i < Layers.size(); ++i) {
        const auto& transitions = Controller->Layers[i].Transitions;
        const auto taken = std::ranges::find_if(transitions, [&](auto& each) { return Applies(each, Layers[i]); });
        // A first match that leads to the clip already playing still ends the search, so later
        // rules are not tried.
        if (taken == transitions.end() || &Controller->Clips[taken->To] == Layers[i].Clip) continue;
        Layers[i].Enter(Controller->Clips[taken->To], 0);
        BeginFade(taken->Fade);
    }
}

void Animator::BeginFade(float seconds) {
    FadeFrom = Pose;
    FadeLength = Pose.empty() ? 0 : seconds;
    FadeTime = 0;
}

void Animator::ShowPose() {
    const std::vector<AnimationChannel>& channels = Controller->Channels;
    Pose.resize(channels.size());
    // Channels for which no current clip has a track go back to neutral; where layers share a
    // channel, the last one wins.
    std::ranges::transform(channels, Pose.begin(), &AnimationChannel::Neutral);
    for (const Playhead& playhead : Layers) {
        for (const AnimationTrack& track : playhead.Clip->Tracks) {
            Pose[track.Channel] = track.Sample(playhead.Time, channels[track.Channel].IsStepped());
        }
    }
    if (FadeTime < FadeLength) {
        const float t = FadeTime / FadeLength;
        const float weight = t * t * (3 - 2 * t);
        for (size_t i = 0; i < Pose.size(); ++i) {
            // Stepped channels switch over halfway: a quarter into the fade the weight is about
            // 0.156, which rounds to 0.
            Pose[i] = Lerp(FadeFrom[i], Pose[i], channels[i].IsStepped() ? std::round(weight) : weight);
        }
    }
    Rig.Show(Pose);
}

void Animator::Playhead::Enter(const AnimationClip& clip, float time) {
    Clip = &clip;
    Elapsed = time;
    ++Entries;
    Seek(time);
}

void Animator::Playhead::Seek(float time) {
    Time = time;
    // An event exactly at `time` is still due, which lets one at the loop start fire again.
    NextEvent = std::ranges::lower_bound(Clip->Events, time, {}, &AnimationEvent::Time) - Clip->Events.begin();
}

}  // namespace engine
