#include "game/casino/roulette/PlayRoulette.h"

#include <algorithm>

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/ColorLibrary.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "rules/JSArray.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace Roulette;

constexpr int MIN_SPIN_SECONDS = 7;
// What can be tapped brightens for this long, and dims again for as long.
constexpr float SELECTION_HIGHLIGHT_TIME = 1.5f;
constexpr float SELECTION_ALPHA_MAX = 180 / 255.f;
constexpr double WINNERS_SHOWN_SECONDS = 3;

const ReplyLadder ROULETTE_LADDER{
    .Function = API::PlayRoulette,
    .Errors = {PopupKeys::CasinoRouletteError, PopupKeys::CasinoRouletteExeError,
               PopupKeys::CasinoRouletteExeErrorReturnInt, PopupKeys::CasinoRouletteExeErrorReturnJson,
               PopupKeys::CasinoRouletteExeErrorReturnJsonInt, PopupKeys::CasinoRouletteExeErrorReturnJsonIntParse},
    .Codes = {{0, PopupKeys::CasinoRouletteExeErrorParams, EReport::Bug},
              {1, PopupKeys::CasinoRouletteExeErrorBets, EReport::Bug},
              {2, PopupKeys::CasinoRouletteExeErrorWrongParams, EReport::Bug}},
    .NotEnough = {.Money = PopupKeys::CasinoRouletteNotEnoughMoney}};

}  // namespace

void PlayRoulette::OnOpened() {
    ClearBets();
    Wheel->HideResult();
    CurrentSelectionHighlightTime = 0;
}

void PlayRoulette::OnFrame() {
    CasinoTable::OnFrame();
    if (!bIsSelected) return;
    CurrentSelectionHighlightTime = IsSpinning() ? 0 : CurrentSelectionHighlightTime + Time::Delta();
    const float pulse = std::abs(std::remainder(CurrentSelectionHighlightTime / SELECTION_HIGHLIGHT_TIME, 2.f));
    const float alpha = pulse * SELECTION_ALPHA_MAX;

    for (const auto& spot : BetButtons) spot->SetColor(ColorLibrary::RouletteYellow.WithAlpha(alpha));
    for (const auto& chip : ChipButtonBackgrounds) chip->SetColor(ColorLibrary::RouletteWhite.WithAlpha(alpha));
    if (!IsSpinning()) ChipButtonBackgrounds.at(int(CurrentChipType))->SetColor(ColorLibrary::RouletteYellow);
}

bool PlayRoulette::TakesTaps() const {
    return !IsSpinning() && !UIManager::IsStatsOpen();
}

void PlayRoulette::OnClick_Chip(ECasinoChipType type) {
    if (!TakesTaps() || type == CurrentChipType) return;
    CurrentChipType = type;
    SoundManager::PlayOneShotSFX(Sounds::RouletteChip);
}

void PlayRoulette::OnClick_Bet(int index) {
    if (!TakesTaps()) return;
    const auto placed = std::ranges::find_if(CurrentBets, [&](const auto& bet) { return bet && bet->Index == index; });
    const auto free = std::ranges::find_if(CurrentBets, [](const auto& bet) { return !bet; });
    if (placed != CurrentBets.end()) {
        placed->reset();
        SoundManager::PlayOneShotSFX(Sounds::RouletteRemoveBet);
    } else if (free != CurrentBets.end()) {
        *free = {index, BETS.at(int(CurrentChipType))};
        SpriteRenderer& chip = *Chips.at(free - CurrentBets.begin());
        chip.Owner().SetPosition(BetButtons.at(index - FIRST_SPOT)->Owner().Position());
        chip.SetSprite((*CasinoChipsSprite)[int(CurrentChipType)]);
        SoundManager::PlayOneShotSFX(Sounds::RouletteBet);
    } else {
        UIManager::Warn(PopupKeys::CasinoRouletteBetsFull);
    }
    ShowBets();
}

int64_t PlayRoulette::Stake() const {
    int64_t stake = 0;
    for (const auto& bet : CurrentBets) stake += bet ? bet->Bet : 0;
    return stake;
}

void PlayRoulette::ShowBets() {
    Dolly->SetActive(false);
    ShowChips(CurrentBets);
    StakeText->SetText(Format(Formats::Money, Stake()));
}

void PlayRoulette::ShowChips(const Bets& bets) {
    for (size_t slot = 0; slot < bets.size(); ++slot) Chips.at(slot)->Owner().SetActive(bets[slot].has_value());
}

void PlayRoulette::ClearBets() {
    CurrentBets = {};
    ShowBets();
}

void PlayRoulette::OnClick_Play() {
    if (!TakesTaps()) return;
    if (Stake() == 0) return UIManager::Warn(PopupKeys::CasinoRouletteNoBet);
    if (Account().GetTotalMoney() < Stake()) return UIManager::Warn(PopupKeys::CasinoRouletteNotEnoughMoney);

    std::vector<int> usedIndexes;
    std::vector<int64_t> usedBets;
    for (const auto& bet : CurrentBets) {
        if (!bet) continue;
        usedIndexes.push_back(bet->Index);
        usedBets.push_back(bet->Bet);
    }
    const Arguments arguments{{"Indexes", CreateJSArray(usedIndexes)}, {"Bets", CreateJSArray(usedBets)}};
    StartSpin(ROULETTE_LADDER, MakeRequest(API::PlayRoulette, arguments), MIN_SPIN_SECONDS);

    const auto rollOn = [this] {
        if (IsSpinning()) SoundManager::PlaySFX(Sounds::RouletteSpin, true);
    };
    GameManager::Instance->PlaySFXCallback(Sounds::RouletteStart, false, Bound(this, rollOn));
}

bool PlayRoulette::OnRequestSuccess(const Reply& reply) {
    const auto number = reply.ResultCode();
    if (!number || *number < DOUBLE_ZERO_NUMBER || *number > HIGHEST_NUMBER) return false;
    TotalWin = reply.Require<int64_t>(JsonKeys::Win);
    Result = *number;
    Decide();
    return true;
}

Routine PlayRoulette::Spin() {
    PlayButtonHighlighter->ToggleHighlight(false);
    Wheel->Launch();
    while (!IsStopping()) {
        Wheel->Roll();
        co_await NextFrame();
    }
    SoundManager::PlaySFX(Sounds::RouletteStop);
    co_await Wheel->DropInto(Result);

    Bets winners = CurrentBets;
    for (auto& bet : winners) {
        if (bet && NetWin(*bet, Result) < 0) bet.reset();
    }
    ClearBets();
    StartRoutine(ShowWinners(winners));
    Dolly->SetPosition(BetButtons.at(Result - FIRST_SPOT)->Owner().Position());
    Dolly->SetActive(true);
    Account().UpdateMoney(TotalWin, true, true);
    PlayButtonHighlighter->ToggleHighlight(true);
}

// They are no longer bets, but tell the player which of them have paid.
Routine PlayRoulette::ShowWinners(Bets winners) {
    ShowChips(winners);
    co_await Seconds(WINNERS_SHOWN_SECONDS);
    ShowChips(CurrentBets);
}

// The bets stay, for another try.
void PlayRoulette::OnAbandoned() {
    Wheel->TakeBallOut();
    SoundManager::StopSFX(true);
}

void PlayRoulette::Describe(Fields& fields) {
    CasinoTable::Describe(fields);
    FIELDS(Wheel, BetButtons, ChipButtonBackgrounds, Chips, CasinoChipsSprite, StakeText, Dolly);
    HANDLERS(OnClick_Chip, OnClick_Bet, OnClick_Play);
}
REGISTER_COMPONENT(PlayRoulette);

}  // namespace game
