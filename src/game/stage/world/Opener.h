#pragma once

#include "engine/templates/FieldValues.h"
#include "engine/templates/TemplateLibrary.h"
#include "game/frame/world/Interactable.h"
#include "game/stage/hud/HudHold.h"

namespace game {

class Opener;

// The base of a screen that a thing in the world opens.
class OpenedScreen : public Component {
public:
    void Close();

    // What opened it. The screen never outlives that.
    Ref<Opener> IngameUI;

    void Describe(Fields& fields) override;

protected:
    friend class Opener;

    // Once it has its opener.
    virtual void Initialize() {}
    virtual void OnClick_Close() { Close(); }

    // The menu bar, to begin with.
    HudHold Hud;
};

// A thing in the world whose tap opens one screen: `<Marker opens="MailboxUI"/>`. The character menu steps aside while
// the screen is open. Derive from it for a gate, or for more to do around the screen.
class Opener : public Component, public IInteractable {
public:
    void OnClick(const TapHit&) override { Open(); }
    void Open();
    // Also a screen that is still on its way.
    void Close();

    Ref<OpenedScreen> UI;

    void Describe(Fields& fields) override;

protected:
    virtual void OnOpened() {}
    virtual void OnClosed() {}
    void OnDestroyed() override;

private:
    AssetKey<Template> Opens;
    // The jail's or the hospital's countdown steps aside too.
    bool bHidesPenalty = false;
    bool bIsAwaitingScreen = false;
};

}  // namespace game
