/*
 * Plays a set of scratchcards one at a time: it deals the pictures, waits until enough of every
 * cover is rubbed off, shows the outcome, and pays as the player goes on. Deal starts the first
 * card, FillCard starts PercentCheck, and that ends in ShowResult and unlocks the button to the
 * next card or to OnFinished. CurrentCard also marks what has been paid: prizes before it are in
 * the bank, and those from it on are not.
 */
#include "game/casino/scratchcards/CardMenu.h"

#include <numeric>

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "strings/Formats.h"
#include "strings/Localization.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr int SCRATCH_AREA_COMPLETED_PERCENTAGE = 50;
// Of the pictures that did not win, beside three that did.
constexpr float FADED = 0.25f;

constexpr std::string_view NEXT_CARD = "next_card";
constexpr std::string_view CONTINUE = "continue";
constexpr std::string_view HOW_TO_SCRATCH = "scratchcards_how";
constexpr std::string_view WON = "scratchcards_won";
constexpr std::string_view BLANK = "scratchcards_blank";

// Empty for a blank, and also for a sum that the table does not list, so the card then shows no
// three alike.
std::optional<int> RowOf(int64_t prize) {
    const std::vector<ScratchcardPrize_Json>& table = Account().Scratchcards.Prizes;
    const auto row = std::ranges::find(table, prize, &ScratchcardPrize_Json::Prize);
    return prize == 0 || row == table.end() ? std::nullopt : std::optional<int>(row - table.begin());
}

}  // namespace

void CardMenu::Deal(std::vector<int64_t> prizes, Action onFinished) {
    Prizes = std::move(prizes);
    OnFinished = std::move(onFinished);
    CurrentCard = 0;
    Owner().SetActive(true);
    FillCard();
}

void CardMenu::FillCard() {
    Pictures = DealPictures(RowOf(Prizes.at(CurrentCard)));
    for (size_t i = 0; i < Pictures.size(); ++i) {
        // This must come before PercentCheck starts, or the last card's percentages would finish
        // the new card at once.
        ScratchAreas.at(i)->Initialize();
        CardPrizes.at(i)->SetSprite((*PrizeIcons)[Pictures[i]]);
        CardPrizes[i]->SetOpacity(1);
    }
    CardNumberText->SetText(Format(Formats::Ratio, CurrentCard + 1, Prizes.size()));
    ScratchAreaDescriptionText->Show(HOW_TO_SCRATCH,
                                     {Localization::Text(TextKeys::Percent, SCRATCH_AREA_COMPLETED_PERCENTAGE)});
    NextCardContinueButtonText->UpdateText(CurrentCard + 1 < Prizes.size() ? NEXT_CARD : CONTINUE);
    NextCardContinueButtonHighlighter->ToggleHighlight(false);
    // PercentCheck unlocks it again, so a card cannot be left early and no two checks run side by
    // side.
    NextCardContinueButton->SetInteractable(false);
    Winnings->SetActive(false);
    StartRoutine(PercentCheck());
}

Routine CardMenu::PercentCheck() {
    for (size_t completed = 0; completed < ScratchAreas.size();) {
        // Counted afresh each frame, so the loop ends only when one pass finds all the covers far
        // enough gone.
        completed = 0;
        for (size_t i = 0; i < ScratchAreas.size(); ++i) {
            const bool bIsCompleted = ScratchAreas[i]->GetPercent() >= SCRATCH_AREA_COMPLETED_PERCENTAGE;
            ScratchAreaCompletedIcons.at(i)->SetActive(bIsCompleted);
            completed += bIsCompleted;
        }
        co_await NextFrame();
    }

    ShowResult();
    NextCardContinueButtonHighlighter->ToggleHighlight(true);
    NextCardContinueButton->SetInteractable(true);
}

void CardMenu::ShowResult() {
    const int64_t prize = Prizes.at(CurrentCard);
    ScratchAreaDescriptionText->Show(prize > 0 ? WON : BLANK, {Format(Formats::Money, prize)});
    if (prize == 0) return;
    WinningsText->SetText(Format(Formats::Money, prize));
    Winnings->SetActive(true);
    SoundManager::PlayOneShotSFX(Sounds::SlotMachineWin);
    for (size_t i = 0; i < Pictures.size(); ++i) {
        if (Pictures[i] != RowOf(prize)) CardPrizes.at(i)->SetOpacity(FADED);
    }
}

void CardMenu::OnClick_NextCardContinue() {
    // CurrentCard moves on in the same step as the payment, so CollectRest cannot pay this card
    // again.
    Account().UpdateBankAccount(Prizes.at(CurrentCard++));
    if (CurrentCard < Prizes.size()) return FillCard();

    for (const auto& area : ScratchAreas) area->Stop();
    Owner().SetActive(false);
    Invoke(OnFinished);
}

void CardMenu::CollectRest() {
    // With prizes of 0, 50 and 200 and the first card left, this pays 250. With every card left,
    // or none dealt, it adds 0.
    Account().UpdateBankAccount(std::reduce(Prizes.begin() + CurrentCard, Prizes.end()));
    CurrentCard = Prizes.size();
}

void CardMenu::Describe(Fields& fields) {
    FIELDS(PrizeIcons, ScratchAreas, CardPrizes, ScratchAreaCompletedIcons, ScratchAreaDescriptionText, CardNumberText);
    FIELDS(Winnings, WinningsText);
    FIELDS(NextCardContinueButton, NextCardContinueButtonText, NextCardContinueButtonHighlighter);
    HANDLERS(OnClick_NextCardContinue);
}
REGISTER_COMPONENT(CardMenu);

}  // namespace game
