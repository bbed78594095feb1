#pragma once

#include <array>
#include <optional>
#include <vector>

#include "engine/assets/Held.h"
#include "game/casino/CasinoTable.h"
#include "game/casino/roulette/RouletteWheel.h"
#include "rules/casino/Roulette.h"

namespace game {

// In rising order of value.
enum class ECasinoChipType : uint8_t { White, Yellow, Red, Blue, Gray, Orange, Black, Pink, Purple, Brown };

// The roulette table: the chips that the player picks, the bets on the layout, and their spin.
class PlayRoulette : public CasinoTable {
public:
    void Describe(Fields& fields) override;

private:
    using Bets = std::array<std::optional<Roulette::RouletteBet>, Roulette::MAX_NUM_OF_BETS>;

    void OnOpened() override;
    void OnFrame() override;
    bool OnRequestSuccess(const Reply& reply) override;
    Routine Spin() override;
    void OnAbandoned() override;

    void OnClick_Chip(ECasinoChipType type);
    void OnClick_Bet(int index);
    void OnClick_Play();

    bool TakesTaps() const;
    int64_t Stake() const;
    void ShowBets();
    void ShowChips(const Bets& bets);
    void ClearBets();
    Routine ShowWinners(Bets winners);

    Ref<RouletteWheel> Wheel;
    // The outlines of the spots, from the first to the last.
    std::vector<Ref<SpriteRenderer>> BetButtons;
    std::vector<Ref<SpriteRenderer>> ChipButtonBackgrounds;
    // One for each of the `CurrentBets`.
    std::vector<Ref<SpriteRenderer>> Chips;
    Held<SpriteSet> CasinoChipsSprite;
    Ref<TextComponent> StakeText;
    // It stands on the winning number until the next bet.
    Ref<Object> Dolly;

    Bets CurrentBets;
    ECasinoChipType CurrentChipType = ECasinoChipType::White;
    float CurrentSelectionHighlightTime = 0;

    int Result = 0;
    int64_t TotalWin = 0;
};

}  // namespace game
