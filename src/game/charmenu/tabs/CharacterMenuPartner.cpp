/*
 * Shows the profile of the player's spouse, or a notice for a player who has none. Show decides
 * between the stored profile and a new request. When the reply arrives, Fetch stores it and calls
 * Show again, which then finds it fresh and passes it to ShowPartner. The profile and the name it
 * belongs to are kept in the tab, but the cooldown is kept in Account().
 */
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Refreshes.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/items/Items.h"
#include "game/charmenu/tabs/ProfileTab.h"
#include "game/frame/Utility.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Gauge.h"
#include "game/stage/hud/HealthBar.h"
#include "game/stage/ui/UIManager.h"
#include "rules/charmenu/MenuCodes.h"
#include "strings/Localization.h"

namespace game {
namespace {

const ReplyLadder PARTNER_LADDER{
    .Function = API::GetPartnerInfo,
    .Errors = {PopupKeys::CharMenuPartnerError, PopupKeys::CharMenuPartnerExeError,
               PopupKeys::CharMenuPartnerExeErrorReturnInt, PopupKeys::CharMenuPartnerExeErrorReturnJson},
    .Codes = {{1, PopupKeys::CharMenuPartnerExeErrorInstances, EReport::Bug}}};

// All about the player's spouse, from whom there are no secrets.
class CharacterMenuPartner : public ProfileTab {
public:
    void Describe(Fields& fields) override;

private:
    void Show() override;
    void Fetch();
    void ShowPartner(const PartnerInfo_Json& partner);
    void ShowBelongings(const PartnerInfo_Json& partner);

    Ref<Object> Single;
    Ref<Object> Married;
    Ref<LocalizedText> PartnerNameText;
    Ref<LocalizedText> LevelText;
    Ref<Gauge> LevelProgress, ShootingSkill, DrivingSkill, JailbreakSkill, HealthGauge;
    Ref<HealthBar> HealthFill;
    Ref<TextComponent> CashText, BankText, DepositLimitText, NumofVehiclesText, NumofWeaponsText, ArmorText;
    Ref<TextComponent> CurrentVehicleText, PrimaryWeaponText, SecondaryWeaponText, MeleeWeaponText;

    // Set together with FetchedName, so a name there means that a profile is here.
    std::optional<PartnerInfo_Json> PartnerInfo;
    // Whose profile that is: the player may have married again since.
    std::optional<std::string> FetchedName;
};

void CharacterMenuPartner::Show() {
    const auto& name = Account().Marriage.PartnerName;
    Single->SetActive(!name);
    // Hidden until ShowPartner has filled it, so an outdated profile isn't seen while a new one is
    // being fetched.
    Married->SetActive(false);
    if (!name) return;
    // The name is compared for two reasons: a new spouse makes the old profile useless, and a tab
    // that has fetched nothing has no FetchedName. In that case the test fails even while the
    // account's cooldown is running, and PartnerInfo isn't read while empty.
    const bool bIsFresh = name == FetchedName && Account().PartnerInfoCooldown > Time::Now();
    bIsFresh ? ShowPartner(*PartnerInfo) : Fetch();
}

void CharacterMenuPartner::Fetch() {
    // The tab may be gone when the reply comes, so it is held by a Ref that is tested before each
    // use.
    PARTNER_LADDER.Send({}, [tab = Ref(this)](const Reply& reply) {
        const auto partner = reply.As<PartnerInfo_Json>();
        // The server has the last word on the marriage. The new status is booked even without a
        // tab, as it belongs to the account.
        if (reply.Code() == NOT_MARRIED) {
            // A reply that can't be read as a profile, or has no EyesLips, is not accepted and
            // goes back to the ladder.
            BookMaritalStatus(AccountManager::MaritalStatus::Single({}));
        } else if (!partner || partner->EyesLips.empty()) {
            return false;
        } else if (tab) {
            tab->PartnerInfo = partner;
            // Profile, name and cooldown must all be set before Show is called below, or it would
            // find the profile stale and send another request.
            tab->FetchedName = Account().Marriage.PartnerName;
            Account().PartnerInfoCooldown = Time::Now() + Utility::LocalCooldown;
        }
        UIManager::HideLoading();
        if (tab) tab->Show();
        return true;
    });
}

void CharacterMenuPartner::ShowPartner(const PartnerInfo_Json& partner) {
    const AccountManager& account = Account();
    // The level is not taken from the reply but worked out from the experience. The maximum health
    // in turn depends on that level.
    const int level = account.GetLevel(partner.Experience);
    Married->SetActive(true);
    // The gender comes from the player's own and not from the partner's profile.
    ShowProfile(partner, account.ForGender(EGender::Female, EGender::Male));
    // The name is read without a check, so this may be called only while the player has a spouse,
    // as Show makes sure.
    PartnerNameText->UpdateParameters({*account.Marriage.PartnerName});
    LevelText->Show(Format(TextKeys::LevelName, level));
    LevelProgress->ShowPercent(account.GetLevelProgress(level, partner.Experience));
    HealthGauge->ShowRatio(partner.Health, account.GetMaxHealthPoints(level));
    HealthFill->Show(partner.Health, account.GetMaxHealthPoints(level));
    ArmorText->SetText(Format(Formats::Number, partner.Armor));
    ShootingSkill->ShowPercent(partner.ShootingSkill);
    DrivingSkill->ShowPercent(partner.DrivingSkill);
    JailbreakSkill->ShowPercent(partner.JailbreakSkill);
    ShowBelongings(partner);
}

void CharacterMenuPartner::ShowBelongings(const PartnerInfo_Json& partner) {
    CashText->SetText(Format(Formats::Money, partner.Cash));
    BankText->SetText(Format(Formats::Money, partner.Bank));
    DepositLimitText->SetText(Format(Formats::Money, partner.DepositLimit));
    NumofVehiclesText->SetText(Format(Formats::Number, partner.Garage));
    NumofWeaponsText->SetText(Format(Formats::Number, partner.Armory));

    const std::string none(Formats::EmptyField);
    // The vehicle comes as an ID and has to be looked up for its name. If nothing is found, the
    // field shows the same text as for an empty weapon slot.
    const Vehicle* vehicle = AllItems().AllVehicles.Find(partner.Vehicle.value_or(""));
    CurrentVehicleText->SetLiteral(vehicle ? GetVehicleName(*vehicle) : none);
    PrimaryWeaponText->SetLiteral(partner.Primary.value_or(none));
    SecondaryWeaponText->SetLiteral(partner.Secondary.value_or(none));
    MeleeWeaponText->SetLiteral(partner.Melee.value_or(none));
}

void CharacterMenuPartner::Describe(Fields& fields) {
    ProfileTab::Describe(fields);
    FIELDS(Single, Married, PartnerNameText, LevelText, LevelProgress, ShootingSkill, DrivingSkill, JailbreakSkill);
    FIELDS(HealthGauge, HealthFill, ArmorText, CashText, BankText, DepositLimitText, NumofVehiclesText,
           NumofWeaponsText);
    FIELDS(CurrentVehicleText, PrimaryWeaponText, SecondaryWeaponText, MeleeWeaponText);
}
REGISTER_COMPONENT(CharacterMenuPartner);

}  // namespace
}  // namespace game
