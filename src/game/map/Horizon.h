#pragma once

#include <optional>
#include "game/frame/Game.h"

namespace game {

// Where the floor of a place or a room runs to, as a height in its object's space. The size of whatever stands there
// follows from how far below the horizon its foot is. A place that gives none has the horizon of the city's streets.
class Horizon : public Component {
public:
    // The scales of a figure and of a vehicle on that ground. They are 1 for what is on no place's floor, such as a
    // preview, which has a scale of its own.
    static float FigureScale(const Object& object, Vec3 ground);
    static float VehicleScale(const Object& object, Vec3 ground);

    void Describe(Fields& fields) override;

private:
    static std::optional<float> ScaleAt(const Object& object, Vec3 ground);

    float Height = 0;
};

}  // namespace game
