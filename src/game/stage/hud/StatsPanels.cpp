// What each of the HUD's four panels shows. Only their templates name them.
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Gauge.h"
#include "game/stage/hud/HealthBar.h"
#include "game/stage/hud/StatsPanel.h"
#include "strings/Localization.h"

namespace game {
namespace {

// The level, the way to the next, and the speed points.
class StatsProgress : public StatsPanel {
public:
    void UpdateStats() override {
        const AccountManager& account = Account();
        LevelNumberText->UpdateParameters({account.Level});
        TabSlider->SetValue(account.GetLevelProgress());
        LevelNameText->Show(Format(TextKeys::LevelName, account.Level));
        LevelProgress->ShowPercent(account.GetLevelProgress());
        SpeedPointsText->SetText(Format(Formats::Number, account.SpeedPoints));
    }

    void Describe(Fields& fields) override {
        StatsPanel::Describe(fields);
        FIELDS(LevelNumberText, TabSlider, LevelNameText, LevelProgress, SpeedPointsText);
    }

private:
    Ref<LocalizedText> LevelNumberText;
    Ref<Slider> TabSlider;
    Ref<LocalizedText> LevelNameText;
    Ref<Gauge> LevelProgress;
    Ref<TextComponent> SpeedPointsText;
};
REGISTER_COMPONENT(StatsProgress, .Needs = "RectTransform");

// The three skills.
class StatsSkill : public StatsPanel {
public:
    void UpdateStats() override {
        ShootingSkill->ShowPercent(Account().ShootingSkill);
        DrivingSkill->ShowPercent(Account().DrivingSkill);
        JailbreakSkill->ShowPercent(Account().JailbreakSkill);
    }

    void Describe(Fields& fields) override {
        StatsPanel::Describe(fields);
        FIELDS(ShootingSkill, DrivingSkill, JailbreakSkill);
    }

private:
    Ref<Gauge> ShootingSkill;
    Ref<Gauge> DrivingSkill;
    Ref<Gauge> JailbreakSkill;
};
REGISTER_COMPONENT(StatsSkill, .Needs = "RectTransform");

// Health and armour.
class StatsHealth : public StatsPanel {
public:
    void UpdateStats() override {
        const AccountManager& account = Account();
        for (const auto& gauge : HealthGauges) gauge->ShowRatio(account.HealthPoints, account.GetMaxHealthPoints());
        HealthDetail->OnHealthUpdated();
        ArmorGauge->ShowRatio(account.ArmorPoints, account.MaxArmorPoints);
        HealthAdvice->SetActive(account.IsHurt());
        ArmorAdvice->SetActive(account.NeedsArmor());
    }

    void Describe(Fields& fields) override {
        StatsPanel::Describe(fields);
        FIELDS(HealthGauges, HealthDetail, ArmorGauge, HealthAdvice, ArmorAdvice);
    }

private:
    // On the tab and in the details.
    std::vector<Ref<Gauge>> HealthGauges;
    // The colour of the second. UIManager sees to that of the tab.
    Ref<HealthBar> HealthDetail;
    Ref<Gauge> ArmorGauge;
    // Where to get what is missing.
    Ref<Object> HealthAdvice;
    Ref<Object> ArmorAdvice;
};
REGISTER_COMPONENT(StatsHealth, .Needs = "RectTransform");

// Cash, the home safe, the bank and coins. The tab adds up the money, since gains go to the safe first.
class StatsFinance : public StatsPanel {
public:
    void UpdateStats() override {
        const AccountManager& account = Account();
        TotalText->SetText(Format(Formats::Number, account.GetTotalMoney()));
        ShowAmount(*CashText, account.Money.Cash, CASH_SHRINK);
        ShowAmount(*SafeText, account.Money.Safe, CASH_SHRINK);
        if (account.Money.Safe == account.SafeCapacity.Capacity) {
            SafeText->SetText(SafeText->GetText() + Localization::Text(TextKeys::Full));
        }
        ShowAmount(*BankText, account.Bank, BANK_SHRINK);
        CoinsText->SetText(Format(Formats::Number, account.Coins));
    }

    void Describe(Fields& fields) override {
        StatsPanel::Describe(fields);
        FIELDS(TotalText, CashText, SafeText, BankText, CoinsText);
    }

private:
    static constexpr float CASH_SHRINK = 2;
    static constexpr float BANK_SHRINK = 1;

    static void ShowAmount(TextComponent& label, int64_t amount, float shrinkPerCharacter) {
        label.SetText(Format(Formats::Number, amount));
        label.SetFontSize(HudFontSize(label.GetText(), shrinkPerCharacter));
    }

    Ref<TextComponent> TotalText;
    Ref<TextComponent> CashText;
    Ref<TextComponent> SafeText;
    Ref<TextComponent> BankText;
    Ref<TextComponent> CoinsText;
};
REGISTER_COMPONENT(StatsFinance, .Needs = "RectTransform");

}  // namespace
}  // namespace game
