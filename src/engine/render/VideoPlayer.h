#pragma once

#include <functional>
#include <string_view>

#include "engine/render/Sprite.h"
#include "engine/scene/Component.h"

namespace engine {

// Plays a clip into a picture that an image can show. A clip is a template that animates itself from the moment it is
// active, and is filmed by the camera on this object, which should stand well away from the rest of the scene.
class VideoPlayer : public Component {
public:
    // Answers in a later frame, with whether there is such a clip, ready to play.
    void Prepare(std::string_view clip, std::function<void(bool bIsReady)> onPrepared);
    void Play();
    void Stop();
    // Stops, and lets go of the clip.
    void Clear();
    bool IsPlaying() const;

    const Sprite& Picture() const;

private:
    void OnCreated() override;

    Ref<Object> Stage;
};

}  // namespace engine
