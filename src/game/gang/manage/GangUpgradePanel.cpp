#include "engine/templates/Fields.h"
#include "engine/ui/Image.h"
#include "engine/ui/controls/Button.h"
#include "game/account/AccountManager.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Prize.h"
#include "game/gang/GangHints.h"
#include "game/gang/GangLadder.h"
#include "game/gang/manage/ManagePanel.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "rules/gang/GangCodes.h"
#include "rules/gang/Gangs.h"
#include "strings/Formats.h"
#include "strings/GangTexts.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const GangLadder UPGRADE_LADDER{
    .Ladder = {.Function = API::GangUpgradeHQ,
               .Errors = {PopupKeys::GangUpgradeHQError, PopupKeys::GangUpgradeHQExeError,
                          PopupKeys::GangUpgradeHQExeErrorReturnInt, PopupKeys::GangUpgradeHQExeErrorReturnJson,
                          PopupKeys::GangUpgradeHQExeErrorReturnJsonInt,
                          PopupKeys::GangUpgradeHQExeErrorReturnJsonIntParse},
               .Results = {{UpgradeHQReply::FULLY_UPGRADED, PopupKeys::GangUpgradeHQExeErrorFullyUpgraded,
                            EReport::None, BookGang},
                           {UpgradeHQReply::SAFE_SHORT, PopupKeys::GangUpgradeHQNotEnoughMoney, EReport::None,
                            BookGang}}},
    .NoGang = PopupKeys::GangUpgradeHQExeErrorNoGang,
    .Needs = {EGangPermissions::UpgradeHQ, UpgradeHQReply::FORBIDDEN, PopupKeys::GangUpgradeHQExeErrorPermission}};

using LevelPictures = std::array<Sprite, MAX_GANG_LEVEL>;

// The builders are heard in the dark, and then their work is seen.
bool OnUpgradeSuccess(const Reply& reply, const LevelPictures& pictures) {
    if (reply.ResultCode() != UpgradeHQReply::UPGRADED) return false;
    BookGang(reply);
    UIManager::BlackScreen();
    SoundManager::StopMusic(false);
    GameManager::Instance->PlaySFXCallback(Sounds::UpgradeHQ, false, [picture = pictures[MyGang().Level - 1]] {
        UIManager::StartFadeOutScreen();
        GameManager::Instance->DefaultMusic();
        ShowPrize({Headlines::Bought, picture}, PopupKeys::GangUpgradeHQSuccess);
    });
    return true;
}

// Members, vehicles, crates and the safe's level.
FormatArguments LimitsAt(int level) {
    const Tuning::GangHQ& hq = Account().GangHQData;
    return {hq.MemberLimits.at(level), hq.GarageLimits.at(level), hq.InventoryLimits.at(level),
            hq.SafeLimits.at(level)};
}

// Shows the headquarters beside its next level, and buys that from the safe.
class GangUpgradePanel : public ManagePanel {
public:
    void UpdateDetails() override {
        const int level = std::clamp(MyGang().Level, 1, MAX_GANG_LEVEL);
        const auto cost = HQUpgradeCost(Account(), level);
        ShowCurrent(level);
        if (cost) {
            NextLevel->Show(level == 1 ? GangTexts::UPGRADE_LEVEL_1_NEXT : GangTexts::UPGRADE_LEVEL_X_NEXT,
                            LimitsAt(level + 1));
            NextPicture->SetSprite(Pictures[level]);
            CostText->SetText(Format(Formats::Money, *cost));
        } else {
            NextLevel->Show(GangTexts::UPGRADE_FULLY_UPGRADED);
        }
        NextPicture->Owner().SetActive(cost.has_value());
        UpgradeCost->SetActive(cost.has_value());
        UpgradeButton->SetInteractable(cost.has_value());
        CapitalMoneyText->SetText(Format(Formats::Money, MyGang().Safe.Money));
    }

    void Describe(Fields& fields) override {
        ManagePanel::Describe(fields);
        FIELDS(Pictures, CurrentPicture, NextPicture, CurrentLevel, NextLevel, CapitalMoneyText, UpgradeCost, CostText,
               UpgradeButton);
        HANDLERS(OnClick_UpgradeHQ);
    }

private:
    void ShowCurrent(int level) {
        CurrentPicture->SetSprite(Pictures[level - 1]);
        FormatArguments limits = LimitsAt(level);
        if (level == 1) return CurrentLevel->Show(GangTexts::UPGRADE_LEVEL_1_CURRENT, {limits.front(), limits.back()});
        limits.insert(limits.begin(), level);
        CurrentLevel->Show(GangTexts::UPGRADE_LEVEL_X_CURRENT, limits);
    }

    void OnClick_UpgradeHQ() {
        if (UPGRADE_LADDER.WarnIfForbidden(Leaver())) return;
        if (!GangHints::CanAffordUpgrade()) return UIManager::Warn(PopupKeys::GangUpgradeHQNotEnoughMoney);
        UPGRADE_LADDER.Send({}, [pictures = Pictures](const Reply& reply) { return OnUpgradeSuccess(reply, pictures); },
                            {.AfterForbidden = Leaver()});
    }

    LevelPictures Pictures;
    Ref<Image> CurrentPicture, NextPicture;
    Ref<LocalizedText> CurrentLevel, NextLevel;
    Ref<TextComponent> CapitalMoneyText, CostText;
    Ref<Object> UpgradeCost;
    Ref<Button> UpgradeButton;
};
REGISTER_COMPONENT(GangUpgradePanel);

}  // namespace
}  // namespace game
