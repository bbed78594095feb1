#pragma once

#include "engine/audio/SoundClip.h"
#include "game/frame/world/Interactable.h"

namespace game {

// Money that lies about until it is tapped: a gang member's share, or the case in a raid. Its object is the tap area.
// What a tap brings is up to whoever offers it.
class Take : public Component, public IInteractable {
public:
    // Shows it, and lets it be tapped.
    void Initialize(Action onTapped);
    // It stays in view, but takes no more taps.
    void Withdraw() { Owner().SetActive(false); }
    void HideCollectable() { Collectable->SetActive(false); }
    // It is gone, with its sound.
    void Collect();

    void OnClick(const TapHit&) override { Invoke(OnTapped); }
    void Describe(Fields& fields) override;

private:
    Ref<Object> Collectable;
    Held<SoundClip> TakeSound;
    Action OnTapped;
};

}  // namespace game
