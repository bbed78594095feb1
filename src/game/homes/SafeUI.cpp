#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/text/LocalizedText.h"
#include "game/homes/Safe.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/payment/Purchase.h"
#include "game/stage/ui/UIManager.h"
#include "rules/homes/Homes.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder UPGRADE_LADDER{
    .Function = API::UpgradeSafe,
    .Errors = {PopupKeys::UpgradeSafeError, PopupKeys::UpgradeSafeExeError, PopupKeys::UpgradeSafeExeErrorReturnInt,
               PopupKeys::UpgradeSafeExeErrorReturn},
    .Codes = {{0, PopupKeys::UpgradeSafeExeErrorParams, EReport::Bug},
              {1, PopupKeys::UpgradeSafeExeErrorWrongParams, EReport::Bug},
              {SAFE_FULLY_UPGRADED, PopupKeys::UpgradeSafeFullyUpgraded}},
    .NotEnough = {PopupKeys::UpgradeSafeExeErrorNotEnoughMoney, PopupKeys::UpgradeSafeExeErrorNotEnoughCoins},
    .bReadsPenalty = true,
    .bKeepsPaymentOpen = true};

// Sells the safe's next level.
class SafeUI : public OpenedScreen {
public:
    void Describe(Fields& fields) override {
        OpenedScreen::Describe(fields);
        FIELDS(CurrentCapacityText, NextCapacityText, CurrentPicture, NextPicture, UpgradeCostText,
               UpgradeCostText_Coins);
        HANDLERS(OnClick_Upgrade);
    }

private:
    void Initialize() override { UpdateDetails(); }

    void UpdateDetails() {
        if (Safe::IsFullyUpgraded()) return Close();
        const auto show = [](LocalizedText& text, GrowingSafe& picture, const SafeCapacity_Json& safe) {
            text.UpdateParameters({safe.Level, Format(Formats::Money, safe.Capacity)});
            picture.ShowLevel(safe.Level);
        };
        show(*CurrentCapacityText, *CurrentPicture, Account().SafeCapacity);
        show(*NextCapacityText, *NextPicture, NextSafe(Account().SafeCapacity));

        const Prices_Json cost = SafeUpgradeCost(Account().SafeCapacity);
        UpgradeCostText->SetText(Format(Formats::Money, cost.Money));
        UpgradeCostText_Coins->SetText(Format(Formats::Number, cost.Coins));
    }

    void OnClick_Upgrade() {
        if (GameManager::WarnIfConfined()) return;

        const auto onReply = [safe = Ref(IngameUI->Owner().Find<Safe>()),
                              afterOK = Bound(this, &SafeUI::UpdateDetails)](const Reply& reply,
                                                                             const Purchase& purchase) {
            if (reply.Code() != SAFE_UPGRADED) return false;
            purchase.Pay();
            EnlargeSafe(Account());
            UIManager::UpdateStatistic(EStatisticType::Finance);
            if (safe) safe->UpdateSafe();
            GameManager::Instance->CurrentPlace->RefreshHints();
            ShowOutcome(GoodNews(PopupKeys::UpgradeSafeSuccess), afterOK);
            SoundManager::PlayOneShotSFX(Sounds::Upgrade);
            return true;
        };
        Buy(UPGRADE_LADDER, {"safe", SafeUpgradeCost(Account().SafeCapacity)}, {}, onReply);
    }

    Ref<LocalizedText> CurrentCapacityText;
    Ref<LocalizedText> NextCapacityText;
    Ref<GrowingSafe> CurrentPicture, NextPicture;
    Ref<TextComponent> UpgradeCostText;
    Ref<TextComponent> UpgradeCostText_Coins;
};
REGISTER_COMPONENT(SafeUI);

}  // namespace
}  // namespace game
