#include "game/launch/StartGame.h"

#include "engine/os/Credentials.h"
#include "engine/os/Preferences.h"
#include "engine/templates/Fields.h"
#include "engine/ui/controls/InputField.h"
#include "engine/ui/controls/Toggle.h"
#include "game/account/calls/ServerLink.h"
#include "game/frame/Configurations.h"
#include "game/frame/text/TimeText.h"
#include "game/launch/Login.h"
#include "game/launch/MainMenuManager.h"
#include "game/launch/Panels.h"
#include "game/stage/ui/UIManager.h"
#include "rules/AccountRules.h"
#include "strings/PlayerPreferences.h"
#include "strings/Popup.h"

namespace game {
namespace {

std::optional<std::string_view> FindInputError(std::string_view name, std::string_view password) {
    if (name.empty()) return PopupKeys::LoginUsernameInput;
    if (password.empty()) return PopupKeys::LoginPasswordInput;
    if (!IsPassword(password)) return PopupKeys::InvalidPasswordLength;
    return std::nullopt;
}

// A ban whose end is not given, or cannot be read, has none.
void ShowBan(std::string_view end) {
    const auto moment = Utility::GetDateTimeFromString(end);
    if (!moment) return UIManager::Warn(PopupKeys::PermanentBan);
    const auto left = std::chrono::floor<std::chrono::seconds>(Utility::TimeUntil(*moment));
    UIManager::Warn(PopupKeys::BanInfo, {GetTimeTextInHMS(left.count())});
}

void ShowBans(const backend::Error& error) {
    if (error.Details.empty()) ShowBan(Formats::InfiniteTime);
    for (const auto& [reason, ends] : error.Details) ShowBan(ends.empty() ? Formats::InfiniteTime : ends.front());
}

}  // namespace

void StartGame::ResetUI() {
    ActiveMenu = LoginType;
    LoginType->Show();
}

void StartGame::GotoCharacterCreation() {
    Leave(*CharCreation, CHAR_CREATION_CAM_LOCATION);
}

void StartGame::OnConceptArtShown() {
    LoggedInMenu->ChangeVisibility(false);
}

void StartGame::Turn(Menu& from, Menu& to) {
    if (from.bIsMoving) return;
    ActiveMenu = &to;
    SwitchPanels(from, to);
}

void StartGame::Leave(Menu& next, Vec3 camLocation) {
    if (const auto shown = std::exchange(ActiveMenu, {})) {
        SwitchPanels(*shown, next);
    } else {
        next.Show();
    }
    MainMenuManager::Instance->MoveCamera(camLocation);
    UIManager::HideLoading();
}

void StartGame::OnClick_QuickStart() {
    if (LoginType->bIsMoving) return;
    if (Configurations::DeviceID.empty()) return UIManager::Warn(PopupKeys::DeviceIDCantUse);
    UIManager::ShowLoading();
    Backend().LoginWithDevice(Configurations::DeviceID, false, Bound(this, &StartGame::OnLoginSuccess),
                              Bound(this, &StartGame::OnLoginFailDeviceID));
}

void StartGame::OnClick_LoginMenu() {
    if (LoginType->bIsMoving) return;
    const std::string savedLogin = Preferences::Get().GetString(PlayerPreferences::SavedLogin);
    bAutoLogin = !savedLogin.empty();
    Login_CharNameEmailInput->SetTextWithoutNotify(savedLogin);
    Login_PasswordInput->SetTextWithoutNotify(bAutoLogin ? PlayerPreferences::Password_Placeholder : "");
    Login_RememberMeToggle->SetOnWithoutNotify(bAutoLogin);
    Turn(*LoginType, *LoginAccount);
}

void StartGame::OnClick_LoginTypeBack() {
    if (!LoginType->bIsMoving) Leave(*Main, MAIN_MENU_CAM_LOCATION);
}

void StartGame::OnClick_LoginAccountBack() {
    Turn(*LoginAccount, *LoginType);
}

void StartGame::OnClick_ForgotPassword() {
    Turn(*LoginAccount, *ForgotPassword);
}

void StartGame::OnClick_ForgotPasswordBack() {
    Turn(*ForgotPassword, *LoginAccount);
}

void StartGame::OnClick_Login() {
    if (LoginAccount->bIsMoving) return;
    const std::string password = Login_PasswordInput->GetText();
    if (const auto error = FindInputError(Login_CharNameEmailInput->GetText(), password))
        return UIManager::Warn(*error);

    UIManager::ShowLoading();
    if (!bAutoLogin) return SendLogin(password);
    Credentials::Get().Load(PlayerPreferences::Password, Bound(this, &StartGame::OnPasswordRecalled));
}

// A desktop may have no keyring, or a locked one. The player then types the password after all.
void StartGame::OnPasswordRecalled(const std::optional<std::string>& password) {
    if (password) return SendLogin(*password);
    bAutoLogin = false;
    Login_PasswordInput->SetTextWithoutNotify("");
    UIManager::Warn(PopupKeys::LoginPasswordInput);
}

void StartGame::SendLogin(const std::string& password) {
    const std::string name = Login_CharNameEmailInput->GetText();
    const auto login =
        Utility::IsEmailAddress(name) ? &backend::Client::LoginWithEmail : &backend::Client::LoginWithUsername;
    (Backend().*login)(name, password, Bound(this, &StartGame::OnLoginSuccess), Bound(this, &StartGame::OnLoginFail));
}

void StartGame::OnLoginSuccess(const backend::LoginResult& login) {
    LoadAccount(login, Bound(this, &StartGame::OnLoginCompleted), UIManager::HideLoading);
}

void StartGame::OnLoginFail(const backend::Error& error) {
    const bool bIsEmail = Utility::IsEmailAddress(Login_CharNameEmailInput->GetText());
    switch (error.Code) {
        case EErrorCode::AccountBanned: return ShowBans(error);
        case EErrorCode::AccountNotFound:
            return UIManager::Warn(bIsEmail ? PopupKeys::WrongEmailOrPassword : PopupKeys::WrongUsernameOrPassword);
        case EErrorCode::InvalidUsernameOrPassword: return UIManager::Warn(PopupKeys::WrongUsernameOrPassword);
        case EErrorCode::InvalidEmailOrPassword: return UIManager::Warn(PopupKeys::WrongEmailOrPassword);
        default: return UIManager::Warn(BadNews(PopupKeys::LoginError));
    }
}

void StartGame::OnLoginFailDeviceID(const backend::Error& error) {
    switch (error.Code) {
        case EErrorCode::AccountBanned: return ShowBans(error);
        case EErrorCode::AccountNotFound: return OnDeviceUnknown();
        default: return UIManager::Warn(BadNews(PopupKeys::LoginError));
    }
}

// Either it is new, or its character has moved to a login.
void StartGame::OnDeviceUnknown() {
    const std::string character = Preferences::Get().GetString(PlayerPreferences::SecuredCharacter);
    if (character.empty()) return GotoCharacterCreation();
    const auto openLogin = [this, character] {
        UIManager::HideLoading();
        OnClick_LoginMenu();
        if (!bAutoLogin) Login_CharNameEmailInput->SetTextWithoutNotify(character);
    };
    UIManager::SpawnQuestionPopup(PopupKeys::LoginAsSecured, Bound(this, openLogin),
                                  Bound(this, &StartGame::GotoCharacterCreation), {character}, UIManager::HideLoading);
}

void StartGame::OnLoginCompleted() {
    RememberLogin();
    Leave(*LoggedInMenu, LOGIN_CAM_LOCATION);
}

void StartGame::RememberLogin() {
    const bool bRemembers = Login_RememberMeToggle->IsOn();
    Preferences::Get().SetString(PlayerPreferences::SavedLogin, bRemembers ? Login_CharNameEmailInput->GetText() : "");
    if (!bRemembers) {
        Credentials::Get().Remove(PlayerPreferences::Password);
    } else if (!bAutoLogin) {
        Credentials::Get().Store(PlayerPreferences::Password, Login_PasswordInput->GetText());
    }
}

void StartGame::OnClick_SendResetPassword() {
    if (ForgotPassword->bIsMoving) return;
    UIManager::ShowLoading();
    const auto onSendResetSuccess = [] { UIManager::Warn(GoodNews(PopupKeys::ResetPasswordSuccess)); };
    const auto onSendResetFail = [](const backend::Error& error) {
        const bool bIsUnknown = error.Code == EErrorCode::InvalidEmailAddress;
        UIManager::Warn(bIsUnknown ? PopupKeys::ResetPasswordNoEmail : BadNews(PopupKeys::ResetPasswordError));
    };
    Backend().SendRecoveryEmail(ForgotPassword_EmailInput->GetText(), onSendResetSuccess, onSendResetFail);
}

void StartGame::Describe(Fields& fields) {
    FIELDS(Main, CharCreation, LoggedInMenu, LoginType, LoginAccount, ForgotPassword);
    FIELDS(Login_CharNameEmailInput, Login_PasswordInput, Login_RememberMeToggle, ForgotPassword_EmailInput);
    HANDLERS(OnClick_QuickStart, OnClick_LoginMenu, OnClick_LoginTypeBack);
    HANDLERS(OnClick_Login, OnClick_LoginAccountBack, OnClick_ForgotPassword, OnChange_Password);
    HANDLERS(OnClick_SendResetPassword, OnClick_ForgotPasswordBack);
}
REGISTER_COMPONENT(StartGame);

}  // namespace game
