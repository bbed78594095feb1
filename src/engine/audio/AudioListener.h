#pragma once

#include <optional>

#include "engine/scene/Component.h"

namespace engine {

// The ears: spatial sounds are heard from its object. Of several, the one that was enabled last counts.
class AudioListener : public Component {
public:
    // Empty while no listener runs. Only sounds that are not spatial are heard then.
    static std::optional<Vec2> Position();

    // The volume of everything, from 0 to 1.
    static float Volume();
    static void SetVolume(float volume);

private:
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
