/*
 * Simulates short-lived sprites and draws them in the order they were born. Play only resets the
 * clock and turns emission on; Advance does the rest, once a late frame or repeatedly when
 * prewarming. It moves and ages what exists, removes what has expired, then emits what is due.
 * Draw changes no particle: sway, spin, growth and colour are worked out from age each time.
 */
#include "engine/render/ParticleSystem.h"

#include "engine/core/Random.h"
#include "engine/core/Time.h"

namespace engine {
namespace {

constexpr int MAX_PARTICLES = 1000;
constexpr float PREWARM_STEP = 0.1f;
// Radians a second.
constexpr float SWAY_SPEED = 2.2f;

float Pick(Vec2 range) {
    return Random::Looks().Range(range.x, range.y);
}

float PickAround(float middle, float width) {
    return middle + Pick({-width / 2, width / 2});
}

}  // namespace

void ParticleSystem::Play() {
    if (bIsEmitting) return;
    bIsEmitting = true;
    Elapsed = Owed = 0;
    // Steps through the longest possible lifetime. The first step also releases the burst, so a
    // later frame does not repeat it.
    for (float warmed = 0; bPrewarms && warmed < Lifetime.y; warmed += PREWARM_STEP) Advance(PREWARM_STEP);
}

void ParticleSystem::Emit(int count) {
    // At the cap the remainder is dropped, not postponed, because Advance has already taken it off
    // Owed.
    for (; count > 0 && ParticleCount() < MAX_PARTICLES; --count) {
        Particles.push_back({.Birthplace = Owner().LocalToWorld(),
                             .Position = {PickAround(0, Area.x), PickAround(0, Area.y)},
                             .Velocity = Vec2::FromAngle(PickAround(Direction, Spread)) * Pick(Speed),
                             .Size = Pick(Size),
                             .Angle = Pick(Angle),
                             .Spin = Pick(Spin),
                             .SwayPhase = Pick({0, 2 * PI}),
                             .Lifetime = Pick(Lifetime)});
    }
}

void ParticleSystem::OnEnabled() {
    Drawn::OnEnabled();
    if (bPlaysOnEnable) Play();
}

void ParticleSystem::OnDisabled() {
    Drawn::OnDisabled();
    Stop();
    Clear();
}

void ParticleSystem::OnLateFrame() {
    if (IsPlaying()) Advance(Time::Delta());
}

void ParticleSystem::Advance(float seconds) {
    // An exponential makes the damping of two half steps multiply to that of one whole step,
    // whatever the frame rate.
    const float slowing = std::exp(-Drag * seconds);
    for (Particle& particle : Particles) {
        particle.Velocity = (particle.Velocity + Gravity * seconds) * slowing;
        particle.Position += particle.Velocity * seconds;
        particle.Age += seconds;
    }
    // Removal comes before emission, which frees room under the cap and lets newborns start at age
    // 0.
    std::erase_if(Particles, [](const Particle& particle) { return particle.Age >= particle.Lifetime; });
    // Nothing is born before the first step, by when whoever started the effect has put it in its place.
    if (!bIsEmitting || seconds <= 0) return;

    // Only Play sets Elapsed back to 0, so a looping effect still bursts once.
    if (Elapsed == 0) Emit(Burst);
    Elapsed += seconds;
    // At a rate of 25 and steps of 0.1, the first step owes 2.5, emits 2 and carries 0.5; the next
    // emits 3.
    Owed += Rate * seconds;
    Emit(static_cast<int>(Owed));
    Owed -= std::floor(Owed);
    // With no rate and no loop, emission ends after this first step.
    bIsEmitting = bLoops || (Rate > 0 && Elapsed < Duration);
}

Color ParticleSystem::ColorAt(float life) const {
    if (Colors.size() < 2) return Colors.empty() ? Color{} : Colors.front();
    const float position = life * (Colors.size() - 1);
    // The cap keeps a pair to blend even at life 1. With three colours, life 0.75 gives position
    // 1.5: halfway from the second to the third.
    const size_t index = std::min<size_t>(position, Colors.size() - 2);
    return Lerp(Colors[index], Colors[index + 1], position - index);
}

void ParticleSystem::Draw(DrawList& list, const Affine& view) const {
    // Copied before the loop, which overwrites the list's transform for each particle.
    const Affine emitter = list.Transform();
    // Scaled to a width of 1, so a particle's size is its width and the height follows the
    // picture's shape.
    const Rect area = Picture.BoundsAt(Picture ? Picture.Size / Picture.Size.x : Vec2{1, 1});
    for (const Particle& particle : Particles) {
        const float life = particle.Age / particle.Lifetime;
        // Subtracting the sine at birth makes the drift start at 0, so no particle jumps aside
        // when it appears.
        const float drift = std::sin(particle.SwayPhase + particle.Age * SWAY_SPEED) - std::sin(particle.SwayPhase);
        const Vec2 axis =
            Vec2::FromAngle(particle.Angle + particle.Spin * particle.Age) * particle.Size * Lerp(1.f, Growth, life);
        const Affine local{
            .AxisX = axis, .AxisY = {-axis.y, axis.x}, .Origin = particle.Position + Vec2{Sway * drift, 0}};
        list.SetTransform((bFollowsEmitter ? emitter : view * particle.Birthplace) * local);
        list.AddSprite(Picture, area, ColorAt(life));
    }
}

// Otherwise a cloud of smoke would take a call for every change of size.
DrawList::Brush ParticleSystem::Brush() const {
    DrawList::Brush brush = Drawn::Brush();
    brush.bSharesMipmap = true;
    return brush;
}

void ParticleSystem::Describe(Fields& fields) {
    Drawn::Describe(fields);
    fields.Add("Sprite", Picture);
    fields.Add("Loop", bLoops);
    fields.Add("Autoplay", bPlaysOnEnable);
    fields.Add("Prewarm", bPrewarms);
    fields.Add("Follow", bFollowsEmitter);
    FIELDS(Burst, Rate, Duration, Area, Direction, Spread, Lifetime, Speed);
    FIELDS(Size, Angle, Spin, Gravity, Drag, Sway, Growth, Colors);
    HANDLERS(Play, Stop);
}
REGISTER_COMPONENT(ParticleSystem, .Aliases = "Particles");

}  // namespace engine
