/*
 * Shows money lying in the scene and hides it again: the owner's active state decides whether it
 * takes taps, the collectable's whether it is seen.
 */
#include "game/frame/world/Take.h"

#include "engine/templates/Fields.h"
#include "game/frame/sound/SoundManager.h"

namespace game {

void Take::Initialize(Action onTapped) {
    OnTapped = std::move(onTapped);
    Collectable->SetActive(true);
    Owner().SetActive(true);
}

void Take::Collect() {
    HideCollectable();
    Withdraw();
    SoundManager::PlayOneShotSFX(TakeSound.Key());
}

void Take::Describe(Fields& fields) {
    FIELDS(Collectable, TakeSound);
}
REGISTER_COMPONENT(Take);

}  // namespace game
