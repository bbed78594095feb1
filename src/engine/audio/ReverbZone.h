#pragma once

#include "engine/audio/AudioDevice.h"
#include "engine/scene/Component.h"

namespace engine {

// While the listener is within its radius, all effects reverberate.
class ReverbZone : public Component {
public:
    static EReverbPreset PresetAt(Vec2 point);

    EReverbPreset Preset = EReverbPreset::Off;
    float Radius = 15;

    void Describe(Fields& fields) override;

private:
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
