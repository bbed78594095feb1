#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/avatar/Socket.h"

namespace rules {
ENUM_NAMES(EVehicleType, Car, Motorcycle);
}

namespace game {

// The pictures in a vehicle's sprite set. At 20 and 45 degrees it faces left, at 200 right, and at 110 the viewer.
enum class EVehicleRotation : uint8_t { Degrees20, Degrees45, Degrees200, Degrees110, TopView };
ENUM_NAMES(EVehicleRotation, Degrees20, Degrees45, Degrees200, Degrees110, TopView);

// Where the figure stands in one place. `Location` is the ground under its feet.
struct CharacterPlacement : Socket {
    std::string PlaceName;
    int MinLayerOrder = 1;
    // The same as the minimum unless given.
    std::optional<int> MaxLayerOrder;
    // The figures that it is meant for.
    ECharacterSide View = ECharacterSide::Side;
    std::optional<EGender> Gender;

    void Describe(Fields& fields);
};

// Where and how a vehicle stands in one place. `Location` is the ground under its middle.
struct VehiclePlacement {
    std::string PlaceName;
    Vec3 Location;
    Vec3 Rotation;
    float Scale = 1;
    int MinLayerOrder = 1;
    int MaxLayerOrder = 0;
    EVehicleRotation CarRotation = EVehicleRotation::Degrees20;
    bool bIsLightsOn = false;
    // The vehicles that it is meant for.
    std::optional<EVehicleType> Type;

    void Describe(Fields& fields);
};

// Where the player's figure and vehicle stand in the place or on the stage that this is part of. The placements hold
// for as long as it is in the scene. Of several that suit, the last one counts.
class PlacementList : public Component {
public:
    // Null when there is none.
    static const CharacterPlacement* Find(std::string_view place, ECharacterSide view, EGender gender);
    static const VehiclePlacement* Find(std::string_view place, EVehicleType type);

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void OnDestroyed() override;

    std::vector<CharacterPlacement> Figures;
    std::vector<VehiclePlacement> Vehicles;
};

}  // namespace game
