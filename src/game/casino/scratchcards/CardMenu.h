#pragma once

#include <vector>

#include "engine/assets/Held.h"
#include "engine/ui/controls/Button.h"
#include "game/casino/scratchcards/CardPictures.h"
#include "game/casino/scratchcards/ScratchArea.h"
#include "game/frame/ui/Highlighter.h"

namespace game {

// The scratchcards of one set, one after another. Each card's prize goes to the bank as the player leaves it.
class CardMenu : public Component {
public:
    // One prize for each card, and 0 for a blank.
    void Deal(std::vector<int64_t> prizes, Action onFinished);
    // Pays what is on the cards that the player has not left yet, as the server already has.
    void CollectRest();

    void Describe(Fields& fields) override;

private:
    void FillCard();
    Routine PercentCheck();
    void ShowResult();
    void OnClick_NextCardContinue();

    Held<SpriteSet> PrizeIcons;
    std::vector<Ref<ScratchArea>> ScratchAreas;
    std::vector<Ref<Image>> CardPrizes;
    std::vector<Ref<Object>> ScratchAreaCompletedIcons;
    // How to scratch, and in the end what came of it.
    Ref<LocalizedText> ScratchAreaDescriptionText;
    Ref<TextComponent> CardNumberText;
    // The sum in large, over a card that has won.
    Ref<Object> Winnings;
    Ref<TextComponent> WinningsText;
    Ref<Button> NextCardContinueButton;
    Ref<LocalizedText> NextCardContinueButtonText;
    Ref<Highlighter> NextCardContinueButtonHighlighter;

    std::vector<int64_t> Prizes;
    CardPictures Pictures{};
    size_t CurrentCard = 0;
    Action OnFinished;
};

}  // namespace game
