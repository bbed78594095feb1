/*
 * Spawns a clip under a child of this object, where the camera here films it. `Prepare` replaces
 * the earlier stage and leaves the new one inactive, and `Play` and `Stop` then switch it on and
 * off. Without a stage, before `Prepare` or after `Clear`, both do nothing.
 */
#include "engine/render/VideoPlayer.h"

#include "engine/render/Camera.h"
#include "engine/scene/Spawner.h"
#include "engine/templates/Fields.h"

namespace engine {
namespace {

constexpr Vec2 DEFAULT_PICTURE_SIZE{1920, 1080};
constexpr Vec3 STAGE_POSITION{0, 0, 10};

}  // namespace

void VideoPlayer::Prepare(std::string_view clip, std::function<void(bool)> onPrepared) {
    Clear();
    Stage = &Owner().AddChild("Stage");
    // Inactive before the spawn, or the clip would start to animate on arrival.
    Stage->SetActive(false);
    Stage->SetLocalPosition(STAGE_POSITION);
    Spawner::Get().Spawn(clip, Stage.Get(),
                         [onPrepared = std::move(onPrepared)](Object* film) { onPrepared(film != nullptr); });
}

void VideoPlayer::Play() {
    if (Stage) Stage->SetActive(true);
}

void VideoPlayer::Stop() {
    if (Stage) Stage->SetActive(false);
}

void VideoPlayer::Clear() {
    Stop();
    if (Stage) Stage->Destroy();
    Stage = {};
}

bool VideoPlayer::IsPlaying() const {
    // An active stage without children is still waiting for its clip, or has none.
    return Stage && Stage->IsActive() && Stage->ChildCount() > 0;
}

const Sprite& VideoPlayer::Picture() const {
    return Owner().Find<Camera>()->Picture();
}

void VideoPlayer::OnCreated() {
    Camera& camera = *Owner().Find<Camera>();
    if (camera.DrawsToScreen()) camera.PictureSize = DEFAULT_PICTURE_SIZE;
}

REGISTER_COMPONENT(VideoPlayer, .Needs = "Camera");

}  // namespace engine
