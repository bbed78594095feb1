#pragma once

#include <optional>

#include "engine/render/Sprite.h"
#include "engine/scene/Component.h"

namespace engine {

// The sprites among which a clip chooses with `frame` keys. They are shown by the object's `SpriteRenderer`.
class Flipbook : public Component {
public:
    // A negative frame shows nothing.
    void Show(int frame);
    int Frame() const { return Shown.value_or(0); }
    // Goes on at the same frame of another set.
    void SetFrames(Held<SpriteSet> frames);

    void Describe(Fields& fields) override;

private:
    void OnCreated() override { Show(0); }

    Held<SpriteSet> Frames;
    std::optional<int> Shown;
};

}  // namespace engine
