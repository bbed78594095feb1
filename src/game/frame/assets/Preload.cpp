#include "engine/audio/SoundClip.h"
#include "engine/render/Sprite.h"
#include "engine/templates/Fields.h"
#include "game/frame/Game.h"

namespace game {
namespace {

// Keeps assets in memory for as long as its object lives, so that code which asks for them by key gets them at once.
class Preload : public Component {
public:
    void Describe(Fields& fields) override { FIELDS(Sounds, Sprites); }

private:
    std::vector<Held<SoundClip>> Sounds;
    std::vector<Held<SpriteSet>> Sprites;
};
REGISTER_COMPONENT(Preload);

}  // namespace
}  // namespace game
