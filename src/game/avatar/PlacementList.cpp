#include "game/avatar/PlacementList.h"

#include "engine/scene/Roster.h"
#include "game/map/Horizon.h"

namespace game {
namespace {

template <class Placement>
const Placement* FindLast(std::vector<Placement> PlacementList::*placements, auto suits) {
    const Placement* last = nullptr;
    for (const PlacementList* list : Roster<PlacementList>::All()) {
        for (const Placement& each : list->*placements) {
            if (suits(each)) last = &each;
        }
    }
    return last;
}

}  // namespace

void CharacterPlacement::Describe(Fields& fields) {
    Socket::Describe(fields);
    fields.Add("Place", PlaceName);
    fields.Add("Layer", MinLayerOrder);
    fields.Add("MaxLayer", MaxLayerOrder);
    FIELDS(View, Gender);
}

void VehiclePlacement::Describe(Fields& fields) {
    fields.Add("Place", PlaceName);
    fields.Add("At", Location);
    fields.Add("Layer", MinLayerOrder);
    fields.Add("MaxLayer", MaxLayerOrder);
    fields.Add("View", CarRotation);
    fields.Add("Lights", bIsLightsOn);
    FIELDS(Rotation, Scale, Type);
}

const CharacterPlacement* PlacementList::Find(std::string_view place, ECharacterSide view, EGender gender) {
    return FindLast(&PlacementList::Figures, [&](const CharacterPlacement& each) {
        return each.PlaceName == place && each.View == view && each.Gender.value_or(gender) == gender;
    });
}

const VehiclePlacement* PlacementList::Find(std::string_view place, EVehicleType type) {
    return FindLast(&PlacementList::Vehicles, [&](const VehiclePlacement& each) {
        return each.PlaceName == place && each.Type.value_or(type) == type;
    });
}

void PlacementList::OnCreated() {
    for (CharacterPlacement& each : Figures) each.Scale = each.Scale * Horizon::FigureScale(Owner(), each.Location);
    for (VehiclePlacement& each : Vehicles) each.Scale *= Horizon::VehicleScale(Owner(), each.Location);
    Roster<PlacementList>::Join(*this);
}

void PlacementList::OnDestroyed() {
    Roster<PlacementList>::Leave(*this);
}

void PlacementList::Describe(Fields& fields) {
    fields.Add("FigurePlacement", Figures);
    fields.Add("VehiclePlacement", Vehicles);
}
REGISTER_COMPONENT(PlacementList);

}  // namespace game
