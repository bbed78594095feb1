#pragma once

#include <string>
#include <vector>

#include "engine/audio/SoundClip.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/templates/FieldValues.h"
#include "game/frame/world/Interactable.h"

namespace game {

// One prop of an opened container, which a tap pockets.
class ContainerItem : public Component, public IInteractable {
public:
    // Shows it.
    void Initialize(std::string text);
    void OnClick(const TapHit& hit) override;
    void PlaySFX() const;

    std::string CollectText;
    Color TextColor;
    Ref<SpriteRenderer> Highlight;
    // What a key or a box stands for.
    Ref<SpriteRenderer> Prize;

    void Describe(Fields& fields) override;

private:
    std::vector<AssetKey<SoundClip>> CollectSoundKeys;
};

}  // namespace game
