/*
 * Passes the sprite of the chosen frame to the object's renderer.
 */
#include "engine/animation/Flipbook.h"

#include <utility>

#include "engine/render/SpriteRenderer.h"
#include "engine/templates/Fields.h"

namespace engine {

void Flipbook::Show(int frame) {
    if (std::exchange(Shown, frame) == frame) return;
    Owner().Find<SpriteRenderer>()->SetSprite(frame < 0 ? Sprite() : (*Frames)[frame]);
}

void Flipbook::SetFrames(Held<SpriteSet> frames) {
    Frames = std::move(frames);
    // `Shown` is emptied first, or `Show` would take the frame as unchanged and keep the old set's
    // sprite.
    Show(std::exchange(Shown, std::nullopt).value_or(0));
}

void Flipbook::Describe(Fields& fields) {
    FIELDS(Frames);
}
REGISTER_COMPONENT(Flipbook, .Needs = "SpriteRenderer");

}  // namespace engine
