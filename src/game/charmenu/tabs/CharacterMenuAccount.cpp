/*
 * Builds the account tab, which shows one of two groups of controls, depending on whether the
 * account has a user name yet. The add and update buttons check the typed text, ask for
 * confirmation and only then call the server. What comes of it is written into
 * Account().AccountStatus, and Show redraws the tab from there, so the status has to be changed
 * before a redraw. Failed backend calls are turned into popups by two free functions, while
 * deletion goes through a ReplyLadder.
 */
#include "engine/os/Preferences.h"
#include "engine/templates/Fields.h"
#include "engine/ui/controls/InputField.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/calls/ServerLink.h"
#include "game/charmenu/CharacterMenu.h"
#include "game/charmenu/tabs/CharacterMenuTab.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/Configurations.h"
#include "game/frame/Utility.h"
#include "game/frame/text/LocalizedText.h"
#include "game/stage/ui/UIManager.h"
#include "rules/AccountCodes.h"
#include "rules/AccountRules.h"
#include "strings/PlayerPreferences.h"

namespace game {
namespace {

constexpr std::string_view VERIFIED_DESC = "account_verified_desc";
constexpr std::string_view NOT_VERIFIED_DESC = "account_not_verified_desc";
constexpr std::string_view EMAIL_VERIFIED = "account_email_verified";
constexpr std::string_view EMAIL_NOT_VERIFIED = "account_email_not_verified";

const ReplyLadder DELETE_LADDER{
    .Function = API::DeletionRequest,
    .Errors = {PopupKeys::DeleteAccountError, PopupKeys::DeleteAccountExeError,
               PopupKeys::DeleteAccountExeErrorReturnInt, PopupKeys::DeleteAccountExeErrorReturnIntParse}};

void DeleteAccount() {
    // An account that was already marked counts as a success too, so asking twice ends in the same
    // popup and the same logout. Any other code returns false, which leaves the reply to the
    // ladder.
    DELETE_LADDER.Send({}, [](const Reply& reply) {
        if (reply.Code() != MARKED_FOR_DELETION && reply.Code() != ALREADY_MARKED_FOR_DELETION) return false;
        ShowOutcome(GoodNews(PopupKeys::DeleteAccountSuccess), CharacterMenu::StartLogout);
        return true;
    });
}

// Tells apart the errors that the player can mend by typing something else. A code that is not
// listed ends in the general popup.
void OnAddAccountInfoFail(const backend::Error& error) {
    switch (error.Code) {
        case EErrorCode::InvalidParams: return ShowOutcome(BadNews(PopupKeys::InvalidParamsCreateChar));
        case EErrorCode::InvalidEmailAddress: return ShowOutcome(PopupKeys::InvalidEmail);
        case EErrorCode::EmailAddressNotAvailable: return ShowOutcome(PopupKeys::EmailNotAvailable);
        case EErrorCode::InvalidUsername: return ShowOutcome(PopupKeys::InvalidUsername);
        case EErrorCode::InvalidPassword: return ShowOutcome(PopupKeys::InvalidPassword);
        default: return ShowOutcome(BadNews(PopupKeys::AddAccountInfoError));
    }
}

void OnUpdateEmailAddressFail(const backend::Error& error) {
    // UpdateEmailAddress sends nothing but the address, so InvalidParams is put down to it as
    // well. OnAddAccountInfoFail can't do that, as its call also sends a name and a password.
    const bool bIsInvalid = error.Code == EErrorCode::InvalidParams || error.Code == EErrorCode::InvalidEmailAddress;
    ShowOutcome(bIsInvalid ? PopupKeys::InvalidEmail : BadNews(PopupKeys::AddEmailError));
}

// Gives an account that is tied to this device a password, keeps its e-mail address, and deletes it.
class CharacterMenuAccount : public CharacterMenuTab {
public:
    void Describe(Fields& fields) override;

private:
    void Show() override;
    void OnClick_Device_Add();
    void AddAccountInfo();
    void OnClick_Email_Update();
    void UpdateEmailAddress();
    // DeleteAccount needs nothing from the tab, so it is passed on without Bound.
    void OnClick_DeleteAccount() { AskFirst(PopupKeys::AreYouSureDeleteAccount, DeleteAccount); }

    // For an account without a user name...
    Ref<Object> Device;
    Ref<InputField> Device_EmailInput;
    Ref<InputField> Device_PasswordInput;
    // ...and for one that has it.
    Ref<Object> Email;
    Ref<TextComponent> Account_Username;
    Ref<LocalizedText> Account_Description;
    Ref<InputField> Account_EmailInput;
    Ref<Button> Account_UpdateButton;
    Ref<Object> Account_EmailVerification;
    Ref<LocalizedText> Account_EmailVerificationText;
};

void CharacterMenuAccount::Show() {
    const auto& [address, bIsVerified, bHasUsername] = Account().AccountStatus;
    Device->SetActive(!bHasUsername);
    // Both inputs are emptied at each redraw, so a typed password doesn't stay in its field after
    // the account has been given it.
    Device_EmailInput->SetTextWithoutNotify({});
    Device_PasswordInput->SetTextWithoutNotify({});

    Email->SetActive(bHasUsername);
    Account_Username->SetLiteral(Account().CharacterName);
    Account_Description->Show(bIsVerified ? VERIFIED_DESC : NOT_VERIFIED_DESC);
    Account_EmailInput->SetTextWithoutNotify(address.value_or(""));
    // A verified address is locked together with its button. One that is missing or still
    // unverified can be typed anew.
    Account_EmailInput->SetInteractable(!bIsVerified);
    Account_UpdateButton->SetInteractable(!bIsVerified);
    // With no address and no verification there is nothing to report, so the label is hidden. An
    // unverified address shows it in yellow, a verified one in green.
    Account_EmailVerification->SetActive(bIsVerified || address);
    Account_EmailVerificationText->Show(bIsVerified ? EMAIL_VERIFIED : EMAIL_NOT_VERIFIED);
    Account_EmailVerificationText->UpdateColor(bIsVerified ? ColorLibrary::GreenTextColor
                                                           : ColorLibrary::YellowTextColor);
}

void CharacterMenuAccount::OnClick_Device_Add() {
    const std::string email = Device_EmailInput->GetText();
    const std::string password = Device_PasswordInput->GetText();
    // Empty fields are caught first, so that they get a popup of their own instead of being called
    // invalid. A failed check returns before AskFirst, so nothing is sent.
    if (email.empty()) return UIManager::Warn(PopupKeys::EmailIsEmpty);
    if (password.empty()) return UIManager::Warn(PopupKeys::LoginPasswordInput);
    if (!Utility::IsEmailAddress(email)) return UIManager::Warn(PopupKeys::InvalidEmail);
    if (!IsPassword(password)) return UIManager::Warn(PopupKeys::InvalidPasswordLength);
    AskFirst(PopupKeys::AreYouSureAddAccountInfo, Bound(this, &CharacterMenuAccount::AddAccountInfo));
}

void CharacterMenuAccount::AddAccountInfo() {
    const std::string email = Device_EmailInput->GetText();
    // The address is copied, because the reply comes later and Show empties the input. The device
    // is unlinked in here, after the server has accepted the name and password: done earlier, a
    // failed call could leave the account without a way in.
    const auto onSuccess = [email, redraw = Bound(this, &CharacterMenuAccount::Show)] {
        Account().AccountStatus = {.Email = email, .bIsEmailVerified = true, .bHasUsername = true};
        ShowOutcome(GoodNews(PopupKeys::AddAccountInfoSuccess), redraw);
        Preferences::Get().SetString(PlayerPreferences::SecuredCharacter, Account().CharacterName);
        // Should this fail, the account merely keeps both ways in.
        Backend().UnlinkDevice(Configurations::DeviceID, {}, {});
    };
    // The character's name doubles as the user name, which is why Show puts it into
    // Account_Username.
    Backend().AddUsernamePassword(Account().CharacterName, email, Device_PasswordInput->GetText(), onSuccess,
                                  OnAddAccountInfoFail);
}

void CharacterMenuAccount::OnClick_Email_Update() {
    const std::string email = Account_EmailInput->GetText();
    if (email.empty()) return UIManager::Warn(PopupKeys::EmailIsEmpty);
    if (!Utility::IsEmailAddress(email)) return UIManager::Warn(PopupKeys::InvalidEmail);
    AskFirst(PopupKeys::AreYouSureAddMail, Bound(this, &CharacterMenuAccount::UpdateEmailAddress));
}

void CharacterMenuAccount::UpdateEmailAddress() {
    const std::string email = Account_EmailInput->GetText();
    const auto onSuccess = [email, redraw = Bound(this, &CharacterMenuAccount::Show)] {
        // A new address starts out unverified, so the redraw leaves the input and the button
        // usable. Both values must be set before it, as Show reads them.
        Account().AccountStatus.Email = email;
        Account().AccountStatus.bIsEmailVerified = false;
        redraw();
        ShowOutcome(GoodNews(PopupKeys::AddEmailSuccess));
    };
    Backend().SetContactEmail(email, onSuccess, OnUpdateEmailAddressFail);
}

void CharacterMenuAccount::Describe(Fields& fields) {
    CharacterMenuTab::Describe(fields);
    FIELDS(Device, Device_EmailInput, Device_PasswordInput, Email, Account_Username, Account_Description);
    FIELDS(Account_EmailInput, Account_UpdateButton, Account_EmailVerification, Account_EmailVerificationText);
    HANDLERS(OnClick_Device_Add, OnClick_Email_Update, OnClick_DeleteAccount);
}
REGISTER_COMPONENT(CharacterMenuAccount);

}  // namespace
}  // namespace game
