/*
 * Runs the slot machine: the player picks a bet, the server decides the row, and the reels are
 * brought to rest to match. OnClick_Spin sends the request, OnRequestSuccess stores Result and
 * Win, and Spin turns the reels until it may stop them one by one. Settle books the money after
 * the last reel rests, so the balance does not change while they turn. The random numbers here
 * shape the looks alone.
 */
#include "game/casino/slots/PlaySlots.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/casino/slots/Reels.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/sound/SoundManager.h"
#include "game/stage/ui/UIManager.h"
#include "rules/casino/Slots.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr int MIN_SPIN_SECONDS = 3;
constexpr float REEL_SPEED = 25;
// Seconds from one reel being told to stop to the next.
constexpr float MIN_STOP_INTERVAL = 1;
constexpr float MAX_STOP_INTERVAL = 2;

const ReplyLadder SLOTS_LADDER{
    .Function = API::PlaySlots,
    .Errors = {PopupKeys::CasinoSlotsError, PopupKeys::CasinoSlotsExeError, PopupKeys::CasinoSlotsExeErrorReturnInt,
               PopupKeys::CasinoSlotsExeErrorReturnJson, PopupKeys::CasinoSlotsExeErrorReturnJsonInt,
               PopupKeys::CasinoSlotsExeErrorReturnJsonIntParse},
    .Codes = {{0, PopupKeys::CasinoSlotsExeErrorParams, EReport::Bug},
              {1, PopupKeys::CasinoSlotsExeErrorBet, EReport::Bug}},
    .NotEnough = {.Money = PopupKeys::CasinoSlotsNotEnoughMoney}};

}  // namespace

void PlaySlots::OnCreated() {
    for (const auto& reel : SlotMachineReelTransforms) {
        reel->SetLocalPosition(
            {0, Random::Looks().Range(Reels::SLOT_MACHINE_REEL_UP_LIMIT, Reels::SLOT_MACHINE_REEL_DOWN_LIMIT)});
    }
}

int64_t PlaySlots::CurrentBet() const {
    return Slots::BETS.at(CurrentBetIndex);
}

void PlaySlots::ShowBet() {
    for (int i = 0; i < std::ssize(Slots::BETS); ++i) {
        BetTexts.at(i)->SetText(Format(Formats::Money, Slots::BETS[i]));
        BetButtonRenderers.at(i)->SetColor(i == CurrentBetIndex ? ColorLibrary::SlotMachineSelectedBlue
                                                                : ColorLibrary::SlotMachineDeselectedBlue);
    }
    for (size_t row = 0; row < Slots::PAYOUTS.size(); ++row) {
        // A payout is a multiple of the bet: 5 times a bet of 200 shows as 1000.
        PayoutTexts.at(row)->SetText(Format(Formats::Money, Slots::PAYOUTS[row] * CurrentBet()));
        PayoutLights.at(row)->SetActive(false);
    }
}

void PlaySlots::OnClick_Bet(int index) {
    // The bet must stay as it was sent, since Settle takes CurrentBet off on a loss.
    if (IsSpinning()) return;
    CurrentBetIndex = index;
    ShowBet();
    SoundManager::PlayOneShotSFX(Sounds::SlotMachineButton);
}

void PlaySlots::OnClick_Spin() {
    if (IsSpinning()) return;
    if (Account().GetTotalMoney() < CurrentBet()) return UIManager::Warn(PopupKeys::CasinoSlotsNotEnoughMoney);
    StartSpin(SLOTS_LADDER, MakeRequest(API::PlaySlots, {{"Bet", CurrentBet()}}), MIN_SPIN_SECONDS);
}

bool PlaySlots::OnRequestSuccess(const Reply& reply) {
    const auto row = reply.ResultCode();
    // Result later picks the reels' places and indexes PayoutLights, so a row outside the table is
    // refused here.
    if (!row || *row < Slots::NO_WIN || *row >= std::ssize(Slots::PAYOUTS)) return false;
    Win = reply.Require<int64_t>(JsonKeys::Win);
    Result = *row;
    // This comes last, so that Result and Win are in place when Spin goes on to use them.
    Decide();
    return true;
}

Routine PlaySlots::Spin() {
    ShowBet();
    PlayButtonHighlighter->ToggleHighlight(false);
    SoundManager::PlaySFX(Sounds::SlotMachineSpinReel, true);
    SoundManager::PlayOneShotSFX(Sounds::SlotMachineStart);
    while (!IsStopping()) {
        TurnReels(0);
        co_await NextFrame();
    }

    const Reels::ReelLocation location = Reels::LocationFor(Result);
    double stopTime = Time::Elapsed();
    for (size_t reel = 0; reel < location.size(); ++reel) {
        while (Time::Elapsed() < stopTime) {
            TurnReels(reel);
            co_await NextFrame();
        }
        co_await StopReel(reel, location[reel]);
        // The interval is added to the planned time and not to the present one, so the time a reel
        // takes to come to rest counts in. Told at 10 with 1.5 drawn, the next is told at 11.5, or
        // once this one rests if that is later.
        stopTime += Random::Looks().Range(MIN_STOP_INTERVAL, MAX_STOP_INTERVAL);
    }
    Settle();
}

// Moves that reel, and those to its right, on by a frame.
void PlaySlots::TurnReels(size_t first) {
    for (const auto& reel : SlotMachineReelTransforms | std::views::drop(first)) {
        reel->SetLocalPosition({0, Reels::Advance(reel->LocalPosition().y, REEL_SPEED * Time::Delta())});
    }
}

Routine PlaySlots::StopReel(size_t reel, std::optional<float> target) {
    Object& strip = *SlotMachineReelTransforms.at(reel);
    for (std::optional<float> rest; !rest;) {
        // Asked before the frame's move, so that a resting place within the coming step is not run
        // past. TurnReels then moves this reel as well, and the position set below overrides that
        // move.
        rest = Reels::RestWithin(strip.LocalPosition().y, REEL_SPEED * Time::Delta(), target);
        TurnReels(reel);
        if (rest) {
            strip.SetLocalPosition({0, *rest});
            SoundManager::PlayOneShotSFX(Sounds::SlotMachineStop);
        }
        // The wait is needed even after the rest: the reels to the right have had this frame's
        // move, and the caller would move them a second time.
        co_await NextFrame();
    }
}

void PlaySlots::Settle() {
    SoundManager::StopSFX(true);
    PlayButtonHighlighter->ToggleHighlight(true);
    if (Result == Slots::NO_WIN) {
        Account().UpdateMoney(-CurrentBet(), true, true);
        SoundManager::PlayOneShotSFX(Sounds::SlotMachineLose);
    } else {
        // Nothing is taken off for the bet on a win, so Win goes in as it came.
        Account().UpdateMoney(Win);
        SoundManager::PlayOneShotSFX(Sounds::SlotMachineWin);
        PayoutLights.at(Result)->SetActive(true);
        CoinShower->Play();
    }
}

void PlaySlots::OnAbandoned() {
    // A spin cut short does not reach Settle, and the reel sound would go on.
    SoundManager::StopSFX(true);
}

void PlaySlots::Describe(Fields& fields) {
    CasinoTable::Describe(fields);
    FIELDS(SlotMachineReelTransforms, BetButtonRenderers, BetTexts, PayoutTexts, PayoutLights, CoinShower);
    HANDLERS(OnClick_Bet, OnClick_Spin);
}
REGISTER_COMPONENT(PlaySlots);

}  // namespace game
