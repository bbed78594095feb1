#pragma once

#include <optional>
#include <string>

#include "backend/Client.h"
#include "game/frame/ui/Menu.h"

namespace engine {
class InputField;
class Toggle;
}  // namespace engine

namespace game {

// Logs the player in, by device or by account, through three panels: the choice, the form and the password recovery.
class StartGame : public Component {
public:
    // Opens the first of the panels.
    void ResetUI();
    // From whichever of the panels shows, if any does.
    void GotoCharacterCreation();
    void OnConceptArtShown();

    void Describe(Fields& fields) override;

private:
    void OnClick_QuickStart();
    void OnClick_LoginMenu();
    void OnClick_LoginTypeBack();
    void OnClick_Login();
    void OnClick_LoginAccountBack();
    void OnClick_ForgotPassword();
    void OnClick_SendResetPassword();
    void OnClick_ForgotPasswordBack();
    void OnChange_Password() { bAutoLogin = false; }

    // Between two of the three panels, unless the first is still sliding.
    void Turn(Menu& from, Menu& to);
    // From them to a screen on another stretch of the street.
    void Leave(Menu& next, Vec3 camLocation);

    void OnPasswordRecalled(const std::optional<std::string>& password);
    void SendLogin(const std::string& password);
    void OnLoginSuccess(const backend::LoginResult& login);
    void OnLoginFail(const backend::Error& error);
    void OnLoginFailDeviceID(const backend::Error& error);
    void OnDeviceUnknown();
    void OnLoginCompleted();
    void RememberLogin();

    Ref<Menu> Main;
    Ref<Menu> CharCreation;
    Ref<Menu> LoggedInMenu;
    Ref<Menu> LoginType;
    Ref<Menu> LoginAccount;
    Ref<Menu> ForgotPassword;
    Ref<InputField> Login_CharNameEmailInput;
    Ref<InputField> Login_PasswordInput;
    Ref<Toggle> Login_RememberMeToggle;
    Ref<InputField> ForgotPassword_EmailInput;

    // The one of the three that shows.
    Ref<Menu> ActiveMenu;
    // The password field holds a placeholder, which stands for the remembered password.
    bool bAutoLogin = false;
};

}  // namespace game
