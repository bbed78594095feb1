#pragma once

#include <optional>
#include <vector>

#include "engine/render/ParticleSystem.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/text/TextComponent.h"
#include "game/casino/CasinoTable.h"

namespace game {

// The slot machine: three bets to choose from, and three reels that stop from left to right.
class PlaySlots : public CasinoTable {
public:
    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void OnOpened() override { ShowBet(); }
    bool OnRequestSuccess(const Reply& reply) override;
    Routine Spin() override;
    void OnAbandoned() override;

    void OnClick_Bet(int index);
    void OnClick_Spin();

    int64_t CurrentBet() const;
    void ShowBet();
    void TurnReels(size_t first);
    Routine StopReel(size_t reel, std::optional<float> target);
    void Settle();

    std::vector<Ref<Object>> SlotMachineReelTransforms;
    std::vector<Ref<SpriteRenderer>> BetButtonRenderers;
    std::vector<Ref<TextComponent>> BetTexts;
    // For each row of the pay table: what it pays, and the light that marks it when it has come up.
    std::vector<Ref<TextComponent>> PayoutTexts;
    std::vector<Ref<Object>> PayoutLights;
    Ref<ParticleSystem> CoinShower;

    int CurrentBetIndex = 0;
    int Result = 0;
    int64_t Win = 0;
};

}  // namespace game
