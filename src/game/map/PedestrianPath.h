#pragma once

#include <vector>

#include "engine/templates/TemplateLibrary.h"
#include "game/map/Place.h"

namespace game {

class Character;

// A lane along which passers-by cross a place, one at a time, from either end to the other. It begins once its place is
// in. A figure stays where it stopped until the next is sent, so both ends should be out of sight.
class PedestrianPath : public Component, public IPlacePart {
public:
    void Initialize(Action onReady) override;

    void Describe(Fields& fields) override;

    Ref<Character> Pedestrian;

private:
    Routine SendPedestrians();
    Routine Replace(int kind);
    Routine Prepare();
    Routine Cross();

    std::vector<AssetKey<Template>> CharacterTypes;
    // The ground at the two ends, in this object's space.
    Vec2 TargetLeft, TargetRight;
    int LayerOrder = 100;
    // In world units a second.
    float MinSpeed = 1;
    float MaxSpeed = 2;
    float MinSpawnTime = 1;
    float MaxSpawnTime = 2;
    int CurrentCharacterType = -1;
};

}  // namespace game
