/*
 * A prop of an opened container that hands its tap up to the ContainerLoot above it, which then
 * hides it and plays its sound.
 */
#include "game/trading/port/ContainerItem.h"

#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/trading/port/ContainerLoot.h"

namespace game {

// Switches the prop back on, since pocketing it in an earlier drop switched it off.
void ContainerItem::Initialize(std::string text) {
    CollectText = std::move(text);
    Owner().SetActive(true);
}

void ContainerItem::OnClick(const TapHit& hit) {
    Owner().FindInParents<ContainerLoot>()->OnCollect(*this, hit.Point);
}

void ContainerItem::PlaySFX() const {
    SoundManager::PlayOneShotSFX(Utility::GetRandomAmong(CollectSoundKeys).Key);
}

void ContainerItem::Describe(Fields& fields) {
    FIELDS(TextColor, CollectSoundKeys, Highlight, Prize);
}
REGISTER_COMPONENT(ContainerItem);

}  // namespace game
