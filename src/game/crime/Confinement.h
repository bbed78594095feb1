#pragma once

#include "engine/templates/TemplateLibrary.h"
#include "game/avatar/AnimationState.h"
#include "game/frame/text/Countdown.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Highlighter.h"
#include "game/map/Place.h"
#include "game/stage/hud/HudHold.h"

namespace game {

class Confinement;

// What the screens of the jail cell and the hospital room share: the time that is left, a quick way out that is not
// worth offering for the last seconds, and the way home, which is open at any time.
class ConfinementUI : public Component {
public:
    virtual void Initialize(Confinement& room);

    void Describe(Fields& fields) override;

protected:
    // Changes place behind a black screen. `onArrival` runs once the loading indicator has been hidden.
    static void GoHome(Action onArrival = {});

    void StartCountdown(DateTime end);
    // Leaves nothing on the screen but the way home.
    void ShowFree();
    virtual void OnTimeOver() = 0;
    virtual void OnClick_GotoSafehouseMansion() { GoHome(); }

    Ref<Object> WatchAd;

private:
    void OnFrame() override;

    // All that is shown only while the stay lasts, and what takes its place.
    Ref<Object> Stay;
    Ref<Object> FreeNotice;
    Ref<Countdown> TimeText;
    Ref<Highlighter> SafehouseMansionHighlighter;
    Ref<LocalizedText> GotoSafehouseMansionText;
    DateTime End;
};

// A place that the player is put in, and leaves only through its screen: the jail cell or the hospital room.
class Confinement : public Place {
public:
    void Describe(Fields& fields) override;

protected:
    void Prepare() override;
    void OnInitialized() override;
    void OnDestroyed() override;

private:
    Routine Explain();

    AssetKey<Template> Screen;
    EAnimationState Pose{};
    Ref<ConfinementUI> UI;
    HudHold Hud;
};

}  // namespace game
