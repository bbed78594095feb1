#include "engine/templates/Fields.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/LocalizedText.h"
#include "game/gang/GangLadder.h"
#include "game/gang/GangScreen.h"
#include "game/gang/money/GangSafe.h"
#include "game/stage/ui/UIManager.h"
#include "rules/gang/GangCodes.h"
#include "rules/gang/Gangs.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const GangLadder UPGRADE_LADDER{
    .Ladder = {.Function = API::GangUpgradeSafe,
               .Errors = {PopupKeys::UpgradeSafeGangError, PopupKeys::UpgradeSafeGangExeError,
                          PopupKeys::UpgradeSafeGangExeErrorReturnInt, PopupKeys::UpgradeSafeGangExeErrorReturnJson,
                          PopupKeys::UpgradeSafeGangExeErrorReturnJsonInt,
                          PopupKeys::UpgradeSafeGangExeErrorReturnJsonIntParse},
               .Results = {{UpgradeGangSafeReply::FULLY_UPGRADED, PopupKeys::UpgradeSafeGangExeErrorFullyUpgraded,
                            EReport::None, BookGang},
                           {UpgradeGangSafeReply::SAFE_SHORT, PopupKeys::UpgradeSafeGangNotEnoughMoney, EReport::None,
                            BookGang}}},
    .NoGang = PopupKeys::UpgradeSafeGangExeErrorNoGang,
    .Needs = {EGangPermissions::Safe, UpgradeGangSafeReply::FORBIDDEN, PopupKeys::UpgradeSafeGangExeErrorPermission}};

// Doubles the gang's safe, for all that is in it when it is full.
class GangSafeUI : public GangScreen {
public:
    void UpdateDetails() override {
        const GangSafe_Json& safe = MyGang().Safe;
        const auto show = [](LocalizedText& text, GrowingSafe& picture, const GangSafe_Json& shown) {
            text.UpdateParameters({shown.Level, Format(Formats::Money, shown.Capacity)});
            picture.ShowLevel(shown.Level);
        };
        show(*CurrentCapacityText, *CurrentPicture, safe);
        show(*NextCapacityText, *NextPicture, NextGangSafe(safe));
        UpgradeCostText->SetText(Format(Formats::Money, safe.Capacity));
        CapitalText->SetText(Format(Formats::Money, safe.Money));
    }

    void Describe(Fields& fields) override {
        GangScreen::Describe(fields);
        FIELDS(CurrentCapacityText, NextCapacityText, CurrentPicture, NextPicture, UpgradeCostText, CapitalText);
        HANDLERS(OnClick_Upgrade);
    }

private:
    void OnClick_Upgrade() {
        if (UPGRADE_LADDER.WarnIfForbidden(Closer())) return;
        const GangSafe_Json& safe = MyGang().Safe;
        if (safe.Money < safe.Capacity) return UIManager::Warn(PopupKeys::UpgradeSafeGangNotEnoughMoney);

        const auto onReply = [close = Closer()](const Reply& reply) {
            if (reply.ResultCode() != UpgradeGangSafeReply::UPGRADED) return false;
            BookGang(reply);
            ShowOutcome(GoodNews(PopupKeys::UpgradeSafeGangSuccess), close);
            SoundManager::PlayOneShotSFX(Sounds::Upgrade);
            return true;
        };
        UPGRADE_LADDER.Send({}, onReply, {Bound(this, &GangSafeUI::CloseIfFullyGrown), Closer()});
    }

    void CloseIfFullyGrown() {
        if (!GangSafe::CanGrow()) Close();
    }

    Ref<LocalizedText> CurrentCapacityText, NextCapacityText;
    Ref<GrowingSafe> CurrentPicture, NextPicture;
    Ref<TextComponent> UpgradeCostText, CapitalText;
};
REGISTER_COMPONENT(GangSafeUI);

}  // namespace
}  // namespace game
