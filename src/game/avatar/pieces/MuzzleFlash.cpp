#include "game/avatar/pieces/MuzzleFlash.h"

namespace game {

void MuzzleFlash::Initialize(int sortingOrder, float minScale, float maxScale) {
    MinScale = minScale;
    MaxScale = maxScale;
    SetLayerOrder(sortingOrder);
}

void MuzzleFlash::Play() {
    if (bIsPlaying) return;
    bIsPlaying = true;
    OnFrame();
}

void MuzzleFlash::Stop() {
    bIsPlaying = false;
    Renderer->SetSprite({});
}

void MuzzleFlash::OnFrame() {
    if (!bIsPlaying) return;
    Random& random = Random::Looks();
    Renderer->SetSprite(random.Pick(MuzzleFlashes->All()));
    Renderer->Owner().SetLocalAngle(random.Range(0.f, 360.f));
    Renderer->Owner().SetLocalScale({random.Range(MinScale, MaxScale), random.Range(MinScale, MaxScale), 1});
}

void MuzzleFlash::Describe(Fields& fields) {
    FIELDS(Renderer, MuzzleFlashes);
}
REGISTER_COMPONENT(MuzzleFlash);

}  // namespace game
