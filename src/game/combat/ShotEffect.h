#pragma once

#include <vector>

#include "engine/animation/Animator.h"
#include "engine/render/ParticleSystem.h"
#include "engine/render/SpriteRenderer.h"
#include "game/frame/Game.h"
#include "game/frame/assets/ObjectPool.h"

namespace game {

// What is seen where a bullet lands: dust, sparks or blood. It shows nothing until it is played, and can be played
// again at any time. At scale 1 it suits a figure of scale 1.
class ShotEffect : public Component {
public:
    void Play(Vec2 point, int sortingOrder);
    bool IsPlaying() const;
    // Of the splash, if it has one.
    void SetSpeed(float speed);

    void Describe(Fields& fields) override;

private:
    std::vector<Ref<ParticleSystem>> Particles;
    Ref<Animator> Splash;
};

// Copies of one effect, each of which goes back once it has finished.
class ShotEffectPool : public ObjectPool<ShotEffect> {
public:
    void Initialize(std::string_view key, int initialSize, int incrementSize, Object* parent) {
        ObjectPool::Initialize(key, initialSize, incrementSize, parent, ReturnWhenDone<ShotEffect>);
    }
};

}  // namespace game
