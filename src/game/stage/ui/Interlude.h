#pragma once

#include "engine/render/Sprite.h"
#include "game/frame/Game.h"
#include "game/frame/Singleton.h"

namespace engine {
class CanvasGroup;
}

namespace game {

class Cameo;
class LocalizedText;

// A short film over the black cover, for a wait in which the player is up to something. It holds nothing up: it begins
// once the screen is black, and goes with the cover.
class Interlude : public SceneDirector<Interlude> {
public:
    // `stage` and `prop` are a `Cameo`'s.
    static void Play(std::string_view stage, std::string_view captionKey, const Sprite& prop = {});

    void Describe(Fields& fields) override;

private:
    Routine FollowCover();

    Ref<CanvasGroup> Reel;
    Ref<Cameo> Film;
    Ref<LocalizedText> Caption;
};

}  // namespace game
