#pragma once

#include "engine/templates/Fields.h"
#include "game/frame/Game.h"
#include "rules/Enums.h"

namespace rules {
ENUM_NAMES(EGender, NonDefined, Male, Female);
}

namespace game {

// Only figures seen from the front wear gear and hold weapons.
enum class ECharacterSide : uint8_t { Front, Side };
ENUM_NAMES(ECharacterSide, Front, Side);

// Where something sits in its parent's space.
struct Socket {
    Vec3 Location;
    Vec3 Rotation;
    Vec3 Scale{1, 1, 1};

    void ApplyTo(Object& object) const { object.SetLocalPlacement(Location, Rotation, Scale); }

    void Describe(Fields& fields) {
        fields.Add("At", Location);
        fields.Add("Turn", Rotation.z);
        FIELDS(Scale);
    }
};

}  // namespace game
