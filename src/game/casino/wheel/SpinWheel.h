#pragma once

#include <vector>

#include "engine/render/ParticleSystem.h"
#include "engine/render/SpriteRenderer.h"
#include "game/casino/GameOfChance.h"
#include "game/casino/wheel/WheelPrize.h"
#include "game/frame/text/Countdown.h"
#include "game/frame/text/LocalizedText.h"
#include "game/map/Place.h"
#include "game/stage/hud/HudHold.h"
#include "rules/records/TitleRecords.h"

namespace game {

// The prize wheel: a free spin for this week's prizes, once in a while. The first one ends the step tutorial.
class SpinWheel : public GameOfChance, public IPlacePart {
public:
    void Initialize(Action onReady) override;
    void OnClick(const TapHit& hit) override;

    void Describe(Fields& fields) override;

private:
    bool OnRequestSuccess(const Reply& reply) override;
    Routine Spin() override;
    void OnAbandoned() override;

    void Label(size_t section, const Prize_Json& prize);
    void Pull(const backend::FunctionRequest& request);
    void Turn(float degrees);
    void SetBusy(bool bIsBusy);
    void CloseFor(TimeSpan cooldown);
    void ShowCooldown();

    Sprite CashIcon, CoinsIcon, XPIcon, ContainerIcon, YellowContainerIcon, MotorcycleIcon, CarIcon;
    Ref<Object> Wheel;
    // The light in the section that has won, until the next spin.
    Ref<Object> Winner;
    // The sign on the hub that asks for a tap, with its hint mark and the tutorial's pointer.
    Ref<Object> Invitation;
    Ref<Object> SpinText;
    std::vector<Ref<SpriteRenderer>> PrizeIcons;
    std::vector<Ref<LocalizedText>> PrizeTexts;
    Ref<Countdown> CountdownText;
    Ref<ParticleSystem> Confetti;
    HudHold Hud;

    WheelPrize Prize;
    int Section = 0;
};

}  // namespace game
