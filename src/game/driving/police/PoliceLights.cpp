/*
 * Shows one light at a time from a sequence of letters and plays siren clips, each on its own
 * random timer. Enabling sets both timers to 0, so the first frame picks a sequence before it
 * reads one.
 */
#include "game/driving/police/PoliceLights.h"

#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "engine/templates/Fields.h"

namespace game {
namespace {

constexpr float CHANGE_SEQUENCE_MIN_TIME = 5;
constexpr float CHANGE_SEQUENCE_MAX_TIME = 10;
constexpr float SIREN_MIN_TIME = 20;
constexpr float SIREN_MAX_TIME = 50;
constexpr char DARK = '-';

}  // namespace

REGISTER_COMPONENT(PoliceLights);

void PoliceLights::Describe(Fields& fields) {
    FIELDS(RedLight, BlueLight, WhiteLight, Siren, SirenSounds, Sequences, BeatsPerSecond);
}

void PoliceLights::OnDisabled() {
    Show(DARK);
    Siren->Stop();
}

void PoliceLights::OnFrame() {
    Random& random = Random::Looks();
    if ((CurrentLightTime -= Time::Delta()) <= 0) {
        Sequence = random.Pick(Sequences);
        CurrentLightTime = random.Range(CHANGE_SEQUENCE_MIN_TIME, CHANGE_SEQUENCE_MAX_TIME);
    }
    // The clock runs down, so a sequence plays from back to front: at 2 beats a second, 5.2
    // seconds left is beat 10, index 2 of four letters, and index 1 follows. No sequence may be
    // empty, as its length is the divisor.
    Show(Sequence[static_cast<size_t>(CurrentLightTime * BeatsPerSecond) % Sequence.size()]);

    if ((CurrentSirenTime -= Time::Delta()) <= 0) {
        Siren->SetClip(random.Pick(SirenSounds));
        Siren->Play();
        CurrentSirenTime = random.Range(SIREN_MIN_TIME, SIREN_MAX_TIME);
    }
}

void PoliceLights::Show(char light) {
    RedLight->SetOpacity(light == 'R');
    BlueLight->SetOpacity(light == 'B');
    WhiteLight->SetOpacity(light == 'W');
}

}  // namespace game
