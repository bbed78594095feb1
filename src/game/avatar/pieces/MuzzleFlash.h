#pragma once

#include "engine/render/SpriteRenderer.h"
#include "game/frame/Game.h"

namespace game {

// The flash at a muzzle while a weapon fires: another picture, angle and size in every frame.
class MuzzleFlash : public Component {
public:
    void Initialize(int sortingOrder, float minScale, float maxScale);
    void Play();
    void Stop();
    bool IsPlaying() const { return bIsPlaying; }
    void SetLayerOrder(int sortingOrder) { Renderer->SetSortingOrder(sortingOrder); }

    void Describe(Fields& fields) override;

private:
    void OnFrame() override;

    Ref<SpriteRenderer> Renderer;
    Held<SpriteSet> MuzzleFlashes;
    float MinScale = 0;
    float MaxScale = 0;
    bool bIsPlaying = false;
};

}  // namespace game
