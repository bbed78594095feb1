#pragma once

#include "game/casino/GameOfChance.h"
#include "game/frame/ui/Highlighter.h"
#include "game/stage/hud/HudHold.h"
#include "game/stage/tutorial/TutorialType.h"

namespace game {

// A game that the player steps up to. Its tap in the hall takes the camera to a close view, out of sight of the hall,
// where its own buttons are.
class CasinoTable : public GameOfChance {
public:
    void OnClick(const TapHit& hit) override;

    void Describe(Fields& fields) override;

protected:
    void OnFrame() override;
    virtual void OnOpened() = 0;

    // Blinks while the game waits for the player.
    Ref<Highlighter> PlayButtonHighlighter;
    bool bIsSelected = false;

private:
    void OnClick_Close();
    void Walk(Vec3 camLocation, float camSize, Action onArrival = {});

    Ref<Object> View;
    float CamSize = 5;
    ETutorialType FirstVisit = ETutorialType::Casino;

    Vec3 PreviousCamLocation;
    float PreviousCamSize = 5;
    HudHold Hud;
};

}  // namespace game
