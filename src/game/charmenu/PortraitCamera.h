#pragma once

#include "game/frame/Game.h"
#include "rules/records/ProfileRecords.h"

namespace game {

class Character;

// A camera far from any place, which films one other player's figure for the menu. It runs only while it has one.
class PortraitCamera : public Component {
public:
    // In place of the figure before. `onDressed` does not run if this one is replaced or removed first.
    void RenderCharacter(EGender gender, const Appearance_Json& look, Action onDressed);
    void RemoveRenderedObject();

private:
    void Present(Character& figure, const Appearance_Json& look, Action onDressed);

    Ref<Character> RenderedCharacter;
    // Only the latest request counts.
    int Request = 0;
};

}  // namespace game
