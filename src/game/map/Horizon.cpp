#include "game/map/Horizon.h"

#include <optional>

#include "engine/templates/Fields.h"
#include "game/map/Place.h"

namespace game {
namespace {

constexpr float STREET_HORIZON = 3.35f;
// So far below the horizon, a figure has the scale 1.
constexpr float FULL_SIZE_DEPTH = 18.5f;
// The two are drawn to different scales. This is a little short of life, or a car would hide the place.
constexpr float VEHICLE_TO_FIGURE = 2.6f;

// A vehicle that is only scenery.
class ParkedVehicle : public Component {
    void OnCreated() override {
        Owner().SetLocalScale(Owner().LocalScale() * Horizon::VehicleScale(Owner(), Owner().Position()));
    }
};
REGISTER_COMPONENT(ParkedVehicle, .Needs = "Sprite");

}  // namespace

std::optional<float> Horizon::ScaleAt(const Object& object, Vec3 ground) {
    const Horizon* own = object.FindInParents<Horizon>();
    if (!own && !object.FindInParents<Place>()) return std::nullopt;
    const float height = own ? own->Owner().Position().y + own->Height : STREET_HORIZON;
    return (height - ground.y) / FULL_SIZE_DEPTH;
}

float Horizon::FigureScale(const Object& object, Vec3 ground) {
    return ScaleAt(object, ground).value_or(1);
}

float Horizon::VehicleScale(const Object& object, Vec3 ground) {
    const std::optional<float> scale = ScaleAt(object, ground);
    return scale ? *scale * VEHICLE_TO_FIGURE : 1;
}

void Horizon::Describe(Fields& fields) {
    fields.Add("Horizon", Height);
}
REGISTER_COMPONENT(Horizon, .ImpliedBy = "horizon");

}  // namespace game
