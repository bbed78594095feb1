#include "game/launch/CharacterCreation.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/templates/Fields.h"
#include "engine/ui/controls/InputField.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/calls/ServerLink.h"
#include "game/avatar/Character.h"
#include "game/frame/Configurations.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/LocalizedText.h"
#include "game/launch/Login.h"
#include "game/launch/MainMenuManager.h"
#include "game/launch/Panels.h"
#include "game/stage/ui/UIManager.h"
#include "rules/AccountCodes.h"
#include "rules/AccountRules.h"
#include "strings/CharacterCreation.h"
#include "strings/Places.h"
#include "strings/Popup.h"

namespace game {
namespace {

namespace Keys = CharacterCreationKeys;

// What a gender starts with, and what its preview holds. It wears just what the character will arrive in.
struct Look {
    std::string_view Label, EyesLips, Hair, Weapon;
};

constexpr Look MALE{Keys::Male, Keys::DefaultMaleEyesLips, Keys::DefaultMaleHair, "03_041"};
constexpr Look FEMALE{Keys::Female, Keys::DefaultFemaleEyesLips, Keys::DefaultFemaleHair, "03_035"};

const ReplyLadder INITIALIZE_LADDER{
    .Function = API::InitializeCharacter,
    .Errors = {PopupKeys::InitializeCharError, PopupKeys::InitializeCharExeError,
               PopupKeys::InitializeCharExeErrorReturnInt, PopupKeys::InitializeCharExeErrorReturnIntParse},
    .Codes = {{0, PopupKeys::InitializeCharExeErrorParams, EReport::Bug},
              {1, PopupKeys::InitializeCharExeErrorWrongParams, EReport::Bug}}};

const ReplyLadder REINITIALIZE_LADDER{
    .Function = API::InitializeCharacter,
    .Errors = {PopupKeys::ReinitializeCharError, PopupKeys::ReinitializeCharExeError,
               PopupKeys::ReinitializeCharExeErrorReturnInt, PopupKeys::ReinitializeCharExeErrorReturnIntParse},
    .Codes = {{0, PopupKeys::ReinitializeCharExeErrorParams, EReport::Bug},
              {1, PopupKeys::ReinitializeCharExeErrorWrongParams, EReport::Bug}}};

const Look& LookOf(EGender gender) {
    return gender == EGender::Male ? MALE : FEMALE;
}

void DressPreview(Character& figure) {
    const Look& look = LookOf(figure.Gender);
    figure.UpdateCustomization(look.EyesLips, Color());
    figure.UpdateCustomization(look.Hair, Color());
    figure.UpdateWeapon(look.Weapon, false);
    figure.UpdatePlacement(Places::CharacterCreation);
}

}  // namespace

void CharacterCreation::OnSetUp() {
    Menu::OnSetUp();
    OnShowBegin = Bound(this, &CharacterCreation::ResetUI);
    OnShowEnd = Bound(this, &CharacterCreation::AwaitName);
    DressPreview(*MaleCharacter);
    DressPreview(*FemaleCharacter);
    CharacterReset();
}

void CharacterCreation::ResetUI() {
    CharacterReset();
    bIsAccountCreated = false;
    PlayerID = Account().ID;
    Create->SetActive(!bIsReinitializing);
    Reinitialize->SetActive(bIsReinitializing);
    NameSection->SetActive(!bIsReinitializing || bIsFullReinitializing);
    CharacterNameInput->SetTextWithoutNotify("");
}

// A phone's keyboard would cover the panel.
void CharacterCreation::AwaitName() {
    if (Input::HasKeyboard()) CharacterNameInput->Focus();
}

void CharacterCreation::SelectGender(EGender gender) {
    CurrentGender = gender;
    MaleCharacter->Owner().SetActive(gender == EGender::Male);
    FemaleCharacter->Owner().SetActive(gender == EGender::Female);
    GenderSelectionText->UpdateText(LookOf(gender).Label);
}

void CharacterCreation::OnClick_ChangeGender(int increment) {
    if (bIsMoving) return;
    SelectGender(EGender(Utility::LoopNumber(int(CurrentGender), increment, int(EGender::Male), int(EGender::Female))));
    SoundManager::PlayBrowseSFX(increment);
    if (CharacterNameInput->GetText().empty()) AwaitName();
}

void CharacterCreation::OnClick_CreateCharacter() {
    if (bIsMoving || !CheckName()) return;
    UIManager::ShowLoading();
    bIsAccountCreated ? ChangeName() : RegisterCharacter();
}

void CharacterCreation::OnClick_Initialize() {
    if (bIsMoving || (bIsFullReinitializing && !CheckName())) return;
    UIManager::ShowLoading();
    bIsFullReinitializing ? RenameCharacter() : ReinitializeCharacter();
}

void CharacterCreation::OnClick_Back() {
    if (!bIsMoving) ReturnMainMenuAfterCreation();
}

bool CharacterCreation::CheckName() const {
    const std::string name = CharacterNameInput->GetText();
    if (IsCharacterName(name)) return true;
    UIManager::Warn(HasNameLength(name) ? PopupKeys::InvalidCharName : PopupKeys::InvalidCharNameLength);
    return false;
}

void CharacterCreation::RegisterCharacter() {
    const auto onRegistered = [this](const backend::LoginResult& login) {
        bIsAccountCreated = true;
        PlayerID = login.PlayerID;
        ChangeName();
    };
    Account().Logout();
    Backend().LoginWithDevice(Configurations::DeviceID, true, Bound(this, onRegistered),
                              [](const backend::Error&) { UIManager::Warn(BadNews(PopupKeys::CharCreationError)); });
}

void CharacterCreation::ChangeName() {
    const auto onNamed = [this] { InitializeCharacter(INITIALIZE_LADDER, PopupKeys::CharCreationSuccess); };
    Backend().SetDisplayName(CharacterNameInput->GetText(), Bound(this, onNamed), [](const backend::Error& error) {
        switch (error.Code) {
            case EErrorCode::InvalidParams: return UIManager::Warn(BadNews(PopupKeys::InvalidParamsCreateChar));
            case EErrorCode::NameNotAvailable: return UIManager::Warn(PopupKeys::NameNotAvailable);
            default: return UIManager::Warn(BadNews(PopupKeys::CharCreationError));
        }
    });
}

void CharacterCreation::RenameCharacter() {
    const auto onRefused = [](const backend::Error& error) {
        const bool bIsTaken = error.Code == EErrorCode::NameNotAvailable;
        UIManager::Warn(bIsTaken ? PopupKeys::NameNotAvailable : BadNews(PopupKeys::ReinitializeCharError));
    };
    Backend().SetDisplayName(CharacterNameInput->GetText(), Bound(this, &CharacterCreation::ReinitializeCharacter),
                             onRefused);
}

void CharacterCreation::ReinitializeCharacter() {
    InitializeCharacter(REINITIALIZE_LADDER, PopupKeys::ReinitializeCharSuccess);
    bIsReinitializing = bIsFullReinitializing = false;
}

void CharacterCreation::InitializeCharacter(const ReplyLadder& ladder, std::string_view successPopup) {
    const auto onReply = [successPopup, logIn = Bound(this, &CharacterCreation::AutomaticLogin)](const Reply& reply) {
        if (reply.Code() != CHARACTER_INITIALIZED) return false;
        UIManager::SpawnPopup(GoodNews(successPopup), logIn);
        return true;
    };
    const Look& look = LookOf(CurrentGender);
    ladder.Send({{"Gender", CurrentGender}, {"EyesLips", look.EyesLips}, {"Hair", look.Hair}}, onReply,
                Bound(this, &CharacterCreation::ReturnMainMenuAfterCreation));
}

void CharacterCreation::AutomaticLogin() {
    Account().Logout();
    Backend().LoginWithDevice(Configurations::DeviceID, false, Bound(this, &CharacterCreation::OnAutomaticLogin),
                              Bound(this, [this](const backend::Error&) { AskToLogInManually(); }));
}

void CharacterCreation::OnAutomaticLogin(const backend::LoginResult& login) {
    if (login.PlayerID != PlayerID) return AskToLogInManually();
    LoadAccount(login, Bound(this, &CharacterCreation::OnAutomaticLoginCompleted),
                Bound(this, &CharacterCreation::ReturnMainMenuAfterCreation));
}

void CharacterCreation::AskToLogInManually() {
    Account().Logout();
    UIManager::SpawnPopup(PopupKeys::LoginManually, Bound(this, &CharacterCreation::ReturnMainMenuAfterCreation));
}

void CharacterCreation::OnAutomaticLoginCompleted() {
    UIManager::HideLoading();
    SwitchPanels(*this, *Login);
    MainMenuManager::Instance->MoveCamera(LOGIN_CAM_LOCATION);
}

void CharacterCreation::ReturnMainMenuAfterCreation() {
    UIManager::HideLoading();
    Account().Logout();
    bIsReinitializing = bIsFullReinitializing = false;
    SwitchPanels(*this, *Main);
    MainMenuManager::Instance->MoveCamera(MAIN_MENU_CAM_LOCATION);
}

void CharacterCreation::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(Main, Login, MaleCharacter, FemaleCharacter);
    FIELDS(Create, Reinitialize, NameSection, CharacterNameInput, GenderSelectionText);
    HANDLERS(OnClick_ChangeGender, OnClick_CreateCharacter, OnClick_Initialize, OnClick_Back);
}
REGISTER_COMPONENT(CharacterCreation, .Needs = "RectTransform");

}  // namespace game
