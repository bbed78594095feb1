/*
 * The first change to a side copies that side from the account, and later changes alter the copy.
 * Drawing prefers the copy and falls back on the account. Saving takes both copies away, sends
 * those that exist, and writes them to the account only when the server confirms. Attack and
 * defense are edited, sent and stored independently of each other.
 */
#include "game/charmenu/tabs/CharacterMenuPreferences.h"

#include "engine/core/Parse.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/stage/ui/UIManager.h"
#include "rules/charmenu/MenuCodes.h"
#include "strings/CharacterMenu.h"
#include "strings/JsonParameterKeys.h"
#include "strings/Sounds.h"

namespace game {
namespace {

namespace TacticKeys = StringLibrary::JsonParameterKeys;

// These numbers arrive in the handlers' parameters, so a new order would change which setting a
// click reaches.
enum ESetting { WEAPON, MELEE, HEALTH, VEHICLE };
constexpr int ATTACK_SIDE = 0;

const ReplyLadder SAVE_LADDER{
    .Function = API::UpdatePreferences,
    .Errors = {PopupKeys::UpdatePreferencesError, PopupKeys::UpdatePreferencesExeError,
               PopupKeys::UpdatePreferencesExeErrorReturnInt, PopupKeys::UpdatePreferencesExeErrorReturn},
    .Codes = {{0, PopupKeys::UpdatePreferencesExeErrorParams, EReport::Bug},
              {1, PopupKeys::UpdatePreferencesExeErrorWrongParams, EReport::Bug},
              {2, PopupKeys::UpdatePreferencesExeErrorAttack, EReport::Bug},
              {3, PopupKeys::UpdatePreferencesExeErrorDefense, EReport::Bug},
              {4, PopupKeys::UpdatePreferencesExeErrorNoUpdate, EReport::Bug}}};

// An edited side is sent whole, even if one setting changed, and an untouched side is left out.
boost::json::object Changes(const std::optional<Attack_Json>& attack, const std::optional<Defense_Json>& defense) {
    boost::json::object changes;
    // This assignment replaces the whole object, so it must come before the defense is inserted.
    if (attack)
        changes = {{TacticKeys::AttackWeapon, attack->Weapon},
                   {TacticKeys::AttackMelee, attack->Melee},
                   {TacticKeys::AttackHealth, attack->Health}};
    if (defense) {
        changes.insert({{TacticKeys::DefenseWeapon, defense->Weapon},
                        {TacticKeys::DefenseMelee, defense->Melee},
                        {TacticKeys::DefenseHealth, defense->Health},
                        {TacticKeys::DefenseVehicle, defense->Vehicle}});
    }
    return changes;
}

// Empty for a negative number, which changes nothing.
std::optional<int> ReadHealth(std::string_view text) {
    // Text that is no number counts as 0, "-5" gives an empty result, and a number above the
    // maximum is cut down to it.
    const int health = TryParse<int>(text).value_or(0);
    return health < 0 ? std::nullopt : std::optional(std::min(health, MAX_RETREAT_HEALTH));
}

}  // namespace

void CharacterMenuPreferences::Show() {
    // Only the info panel is reset. Edits that are not saved yet survive, and are drawn again when
    // the player returns to the tab.
    Info->SetActive(false);
    Redraw();
}

void CharacterMenuPreferences::Redraw() {
    const Attack_Json attack = EditedAttack.value_or(Account().Preferences.AttackPreference);
    // `at` throws for a choice without a text. `Flip` keeps the choices at 0 or 1.
    Attack_WeaponText->Show(CharacterMenuKeys::AttackWeapon.at(attack.Weapon));
    Attack_MeleeText->Show(CharacterMenuKeys::AttackMelee.at(attack.Melee));
    // Set without notifying, so that drawing does not pass for an edit by the player.
    Attack_HealthInput->SetTextWithoutNotify(std::to_string(attack.Health));

    const Defense_Json defense = EditedDefense.value_or(Account().Preferences.DefensePreference);
    Defense_WeaponText->Show(CharacterMenuKeys::DefenseWeapon.at(defense.Weapon));
    Defense_MeleeText->Show(CharacterMenuKeys::DefenseMelee.at(defense.Melee));
    Defense_VehicleText->Show(CharacterMenuKeys::DefenseVehicle.at(defense.Vehicle));
    Defense_HealthInput->SetTextWithoutNotify(std::to_string(defense.Health));
}

// Starts from the account's values, so that the settings the player leaves alone keep theirs when
// the side is sent. The reference points into the optional and is good until `Save` empties it.
Attack_Json& CharacterMenuPreferences::EditAttack() {
    return EditedAttack ? *EditedAttack : EditedAttack.emplace(Account().Preferences.AttackPreference);
}

Defense_Json& CharacterMenuPreferences::EditDefense() {
    return EditedDefense ? *EditedDefense : EditedDefense.emplace(Account().Preferences.DefensePreference);
}

void CharacterMenuPreferences::OnClick_Attack_ChangePreference(std::string_view parameter) {
    const auto [which, step] = Utility::SeperateParameter(parameter);
    // Any number but `WEAPON` means melee here. With "1_-1" and a melee choice of 1, the step
    // leads to 0.
    Flip(which == WEAPON ? EditAttack().Weapon : EditAttack().Melee, step);
}

void CharacterMenuPreferences::OnClick_Defense_ChangePreference(std::string_view parameter) {
    const auto [which, step] = Utility::SeperateParameter(parameter);
    Defense_Json& defense = EditDefense();
    // Health has its own input field, so whatever is neither weapon nor melee flips the vehicle.
    Flip(which == WEAPON ? defense.Weapon : which == MELEE ? defense.Melee : defense.Vehicle, step);
}

// The choice must refer into the edited copy, because `Redraw` reads it back from there.
void CharacterMenuPreferences::Flip(int& choice, int step) {
    choice = Utility::LoopNumber(choice, step, 0, 1);
    Redraw();
    SoundManager::PlayBrowseSFX(step);
}

void CharacterMenuPreferences::OnEndEdit_Attack_Health(std::string_view text) {
    // A negative number starts no edit. The redraw then puts the old figure back in the field, and
    // after a number that was too high it shows the capped one.
    if (const auto health = ReadHealth(text)) EditAttack().Health = *health;
    Redraw();
}

void CharacterMenuPreferences::OnEndEdit_Defense_Health(std::string_view text) {
    if (const auto health = ReadHealth(text)) EditDefense().Health = *health;
    Redraw();
}

void CharacterMenuPreferences::OnClick_Info(std::string_view parameter) {
    const auto [side, setting] = Utility::SeperateParameter(parameter);
    // The parameter "0_2" shows the attack text at 2, and any side other than 0 takes the defense
    // texts.
    InfoText->Show(side == ATTACK_SIDE ? CharacterMenuKeys::AttackInfo.at(setting)
                                       : CharacterMenuKeys::DefenseInfo.at(setting));
    Info->SetActive(true);
    SoundManager::PlaySFX(Sounds::Info);
}

void CharacterMenuPreferences::Save(Action onSaveCompleted) {
    // Emptied before sending, so a second save during the request finds nothing to send and
    // completes at once.
    const auto attack = std::exchange(EditedAttack, std::nullopt);
    const auto defense = std::exchange(EditedDefense, std::nullopt);
    if (!attack && !defense) return onSaveCompleted();

    // Everything is captured by value, since the reply may come after this call has returned.
    const auto onReply = [=](const Reply& reply) {
        // With any other code the account keeps its old preferences.
        if (reply.Code() != PREFERENCES_SAVED) return false;
        if (attack) Account().Preferences.AttackPreference = *attack;
        if (defense) Account().Preferences.DefensePreference = *defense;
        UIManager::HideLoading();
        onSaveCompleted();
        return true;
    };
    SAVE_LADDER.Send({{"Preferences", Json(Changes(attack, defense))}}, onReply, onSaveCompleted);
}

void CharacterMenuPreferences::Describe(Fields& fields) {
    CharacterMenuTab::Describe(fields);
    FIELDS(Info, InfoText, Attack_WeaponText, Attack_MeleeText, Attack_HealthInput);
    FIELDS(Defense_WeaponText, Defense_MeleeText, Defense_VehicleText, Defense_HealthInput);
    HANDLERS(OnClick_Attack_ChangePreference, OnClick_Defense_ChangePreference, OnClick_Info, OnClick_Info_OK);
    HANDLERS(OnEndEdit_Attack_Health, OnEndEdit_Defense_Health);
}
REGISTER_COMPONENT(CharacterMenuPreferences);

}  // namespace game
