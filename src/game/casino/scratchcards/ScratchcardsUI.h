#pragma once

#include <optional>
#include <vector>

#include "game/account/BankHold.h"
#include "game/account/calls/Reply.h"
#include "game/casino/scratchcards/CardMenu.h"
#include "game/frame/text/Countdown.h"
#include "game/stage/world/Opener.h"
#include "rules/casino/Scratchcards.h"

namespace game {

// The scratchcard stand's screen: it hands out the sets, and shows what can be won.
class ScratchcardsUI : public OpenedScreen {
public:
    void Describe(Fields& fields) override;

private:
    void Initialize() override;
    void OnClick_Close() override;
    void OnClick_PrizeTable() { PrizeTable->SetActive(true); }
    void OnClick_PrizeTableOK() { PrizeTable->SetActive(false); }
    void OnClick_BuyWatch();

    void ResetUI();
    void Request(EScratchcardSet set);
    bool OnBuySuccess(EScratchcardSet set, const Reply& reply);

    Ref<Object> NoBankAccount;
    Ref<Object> BuyMenu;
    Ref<Object> PrizeTable;
    Ref<CardMenu> Cards;

    Ref<LocalizedText> TimeText;
    Ref<Countdown> TimeCountdown;
    Ref<Button> BuyWatchButton;
    Ref<LocalizedText> BuyWatchButtonText;
    Ref<Object> AdIcon;

    std::vector<Ref<Object>> PrizeRows;
    std::vector<Ref<TextComponent>> PrizeTexts;
    std::vector<Ref<LocalizedText>> ChanceTexts;

    // The server pays for a whole set at once, and the game for one card at a time.
    std::optional<BankHold> UnbookedCards;
};

}  // namespace game
