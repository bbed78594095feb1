/*
 * Running zones are listed in a roster, which the audio step searches for the listener's position
 * to choose the device's one reverb.
 */
#include "engine/audio/ReverbZone.h"

#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"

namespace engine {

ENUM_NAMES(EReverbPreset, Off, SewerPipe);

EReverbPreset ReverbZone::PresetAt(Vec2 point) {
    for (const ReverbZone* zone : Roster<ReverbZone>::All()) {
        const bool bIsInside = (zone->Owner().Position().XY() - point).Length() <= zone->Radius;
        // The first match in the roster wins. A zone set to Off is passed over, so it does not
        // silence another that overlaps it.
        if (bIsInside && zone->Preset != EReverbPreset::Off) return zone->Preset;
    }
    return EReverbPreset::Off;
}

void ReverbZone::OnEnabled() {
    Roster<ReverbZone>::Join(*this);
}

void ReverbZone::OnDisabled() {
    Roster<ReverbZone>::Leave(*this);
}

void ReverbZone::Describe(Fields& fields) {
    FIELDS(Preset, Radius);
}
REGISTER_COMPONENT(ReverbZone);

}  // namespace engine
