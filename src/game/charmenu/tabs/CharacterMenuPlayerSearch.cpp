/*
 * A typed name is checked, resolved to an account ID, and the ID is used to fetch a profile, which
 * is stored and then shown. Stored profiles answer repeated searches without another request until
 * the account's search cooldown has passed. The cooldown lives in the account, and a fetched
 * profile pushes it forward. The result panel needs its profile to be in the map before it is
 * drawn.
 */
#include <map>

#include "engine/templates/Fields.h"
#include "engine/text/Unicode.h"
#include "engine/ui/controls/InputField.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/PlayerLookup.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/charmenu/tabs/ProfileTab.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/text/Phrases.h"
#include "game/stage/ui/UIManager.h"
#include "rules/AccountRules.h"
#include "strings/Localization.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view MARITAL_STATUS_SINGLE = "marital_status_single";
constexpr std::string_view MARITAL_STATUS_MARRIED = "marital_status_married";

// Code 2, for no account, is the one that is not marked as a bug to report.
const ReplyLadder PROFILE_LADDER{
    .Function = API::GetProfile,
    .Errors = {PopupKeys::CharMenuSearchProfileError, PopupKeys::CharMenuSearchProfileExeError,
               PopupKeys::CharMenuSearchProfileExeErrorReturnInt, PopupKeys::CharMenuSearchProfileExeErrorReturnJson},
    .Codes = {{0, PopupKeys::CharMenuSearchProfileExeErrorParams, EReport::Bug},
              {1, PopupKeys::CharMenuSearchProfileExeErrorWrongParams, EReport::Bug},
              {2, PopupKeys::CharMenuSearchProfileExeErrorNoAccount},
              {3, PopupKeys::CharMenuSearchProfileExeErrorInstances, EReport::Bug}}};

constexpr PlayerLookup LOOKUP{PopupKeys::CharMenuSearchAccountNotFound, PopupKeys::CharMenuSearchAccountError};

// Names match whatever their case.
std::string CacheKey(std::string_view name) {
    return ToUpper(name, ECasing::Common);
}

// Finds any player by name, and shows what everybody may know of them.
class CharacterMenuPlayerSearch : public ProfileTab {
public:
    void Describe(Fields& fields) override;

private:
    void Show() override;
    void OnClick_Search();
    void FetchProfile(const std::string& name, const std::string& playerID);
    void ShowResult(const std::string& name);
    void SetResultVisible(bool bIsVisible);

    Ref<InputField> CharacterNameInput;
    Ref<Object> Invitation;
    Ref<Object> Result;
    Ref<Object> Banned;
    Ref<TextComponent> NameText;
    Ref<LocalizedText> LevelText;
    Ref<LocalizedText> MaritalStatusText;

    // Keyed by `CacheKey`, so "Ann" and "ANN" share one entry. A new fetch under the same key
    // overwrites the old profile.
    std::map<std::string, ProfileInfo_Json> Profiles;
};

void CharacterMenuPlayerSearch::Show() {
    SetResultVisible(false);
    CharacterNameInput->SetTextWithoutNotify({});
}

void CharacterMenuPlayerSearch::OnClick_Search() {
    const std::string name = TypedName(*CharacterNameInput);
    // Hidden before the checks, so that a rejected name does not leave the previous player's
    // profile on show.
    SetResultVisible(false);
    if (!HasNameLength(name)) return UIManager::Warn(PopupKeys::InvalidCharNameLength);
    if (!IsCharacterName(name)) return UIManager::Warn(PopupKeys::InvalidCharName);

    SoundManager::PlaySFX(Sounds::CharacterMenuButton);
    // The profiles expire together: once the cooldown is over the whole map is emptied, and the
    // name is looked up afresh.
    if (Account().SearchCooldown <= Time::Now()) Profiles.clear();
    if (Profiles.contains(CacheKey(name))) return ShowResult(name);
    LOOKUP.Find(name, Bound(this, [this, name](const std::string& id) { FetchProfile(name, id); }));
}

void CharacterMenuPlayerSearch::FetchProfile(const std::string& name, const std::string& playerID) {
    PROFILE_LADDER.Send({{"ID", playerID}}, [tab = Ref(this), name](const Reply& reply) {
        const auto profile = reply.As<ProfileInfo_Json>();
        // A level below 1 counts as no profile, so a reply that parses but has level 0 is refused
        // as well.
        if (!profile || profile->Level < 1) return false;
        Account().SearchCooldown = Time::Now() + Utility::LocalCooldown;
        UIManager::HideLoading();
        // The tab can be gone when the reply comes. The cooldown and the loading screen do not
        // belong to it, so they are dealt with first, and the reply still counts as handled.
        if (!tab) return true;
        tab->Profiles[CacheKey(name)] = *profile;
        tab->ShowResult(name);
        return true;
    });
}

void CharacterMenuPlayerSearch::ShowResult(const std::string& name) {
    // `at` throws for a name that is not stored. Both callers make sure of it: the search asks
    // `contains`, and the fetch stores the profile first.
    const ProfileInfo_Json& profile = Profiles.at(CacheKey(name));
    SetResultVisible(true);
    ShowProfile(profile, profile.Gender);
    NameText->SetLiteral(profile.Name);
    LevelText->UpdateParameters(NameAndNumberOfLevel(profile.Level));
    MaritalStatusText->Show(profile.Partner ? MARITAL_STATUS_MARRIED : MARITAL_STATUS_SINGLE,
                            {profile.Partner.value_or("")});
    Banned->SetActive(profile.bBanned);
    // This has to follow `ShowProfile`, which fills the same texts and would put the figures back.
    // The speed points stay visible.
    if (profile.bBanned) HideRecords();
}

void CharacterMenuPlayerSearch::SetResultVisible(bool bIsVisible) {
    Result->SetActive(bIsVisible);
    Invitation->SetActive(!bIsVisible);
}

void CharacterMenuPlayerSearch::Describe(Fields& fields) {
    ProfileTab::Describe(fields);
    FIELDS(CharacterNameInput, Invitation, Result, Banned, NameText, LevelText, MaritalStatusText);
    HANDLERS(OnClick_Search);
}
REGISTER_COMPONENT(CharacterMenuPlayerSearch);

}  // namespace
}  // namespace game
