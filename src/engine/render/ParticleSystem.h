#pragma once

#include <vector>

#include "engine/render/Drawable.h"

namespace engine {

// Gives off small sprites that drift, grow and fade: smoke, snow, sparks. All its measures are in its object's space,
// and a pair of numbers is a range to pick from.
class ParticleSystem : public Drawn<Component> {
public:
    // Starts giving off, unless it is doing so already.
    void Play();
    // Gives off no more. What is in the air lives out its life.
    void Stop() { bIsEmitting = false; }
    void Clear() { Particles.clear(); }
    void Emit(int count);
    // True until the last particle is gone.
    bool IsPlaying() const { return bIsEmitting || !Particles.empty(); }
    int ParticleCount() const { return static_cast<int>(Particles.size()); }

    // So many at the start, and then so many a second for `Duration`, or for ever if it loops.
    int Burst = 0;
    float Rate = 0;
    float Duration = 1;
    bool bLoops = false;

    void Draw(DrawList& list, const Affine& view) const override;
    DrawList::Brush Brush() const override;
    void Describe(Fields& fields) override;

private:
    struct Particle {
        // The emitter's place when it was born. It stays with that, unless particles follow the emitter.
        Affine Birthplace;
        Vec2 Position;
        Vec2 Velocity;
        float Size = 0;
        float Angle = 0;
        float Spin = 0;
        float SwayPhase = 0;
        float Age = 0;
        float Lifetime = 0;
    };

    void OnEnabled() override;
    void OnDisabled() override;
    void OnLateFrame() override;
    void Advance(float seconds);
    Color ColorAt(float life) const;

    Sprite Picture;
    bool bPlaysOnEnable = false;
    // It starts as if it had been playing for a lifetime already.
    bool bPrewarms = false;
    bool bFollowsEmitter = false;
    // They are born anywhere in a box of this size, and leave within `Spread` degrees around `Direction`.
    Vec2 Area;
    float Direction = 90;
    float Spread = 360;
    Vec2 Lifetime{1, 1};
    Vec2 Speed{1, 1};
    Vec2 Size{0.2f, 0.2f};
    Vec2 Angle;
    Vec2 Spin;
    Vec2 Gravity;
    float Drag = 0;
    // How far they wander from side to side.
    float Sway = 0;
    // The size at the end of life, as a factor.
    float Growth = 1;
    // Spread evenly over a life.
    std::vector<Color> Colors{Color{}, Color{}.WithAlpha(0)};

    std::vector<Particle> Particles;
    bool bIsEmitting = false;
    float Elapsed = 0;
    // The part of a particle that is due but not yet born.
    float Owed = 0;
};

}  // namespace engine
