#pragma once

#include <string>

#include "backend/Client.h"
#include "game/frame/ui/Menu.h"
#include "rules/Enums.h"

namespace engine {
class InputField;
}

namespace game {

class Character;
class LocalizedText;
struct ReplyLadder;

// Makes a character for this device from a name and a gender, or completes one that lacks them, and then logs it in.
class CharacterCreation : public Menu {
public:
    // Back to the man.
    void CharacterReset() { SelectGender(EGender::Male); }

    void Describe(Fields& fields) override;

    // Set before the panel shows. The full form asks for a name too.
    bool bIsReinitializing = false;
    bool bIsFullReinitializing = false;

private:
    void OnSetUp() override;
    void ResetUI();
    void AwaitName();
    void SelectGender(EGender gender);

    void OnClick_ChangeGender(int increment);
    void OnClick_CreateCharacter();
    void OnClick_Initialize();
    void OnClick_Back();

    // Tells the player what is wrong with it.
    bool CheckName() const;
    void RegisterCharacter();
    void ChangeName();
    void RenameCharacter();
    void InitializeCharacter(const ReplyLadder& ladder, std::string_view successPopup);
    void ReinitializeCharacter();

    void AutomaticLogin();
    void OnAutomaticLogin(const backend::LoginResult& login);
    void AskToLogInManually();
    void OnAutomaticLoginCompleted();
    void ReturnMainMenuAfterCreation();

    Ref<Menu> Main;
    Ref<Menu> Login;
    Ref<Character> MaleCharacter;
    Ref<Character> FemaleCharacter;
    // The parts in which the three forms differ.
    Ref<Object> Create;
    Ref<Object> Reinitialize;
    Ref<Object> NameSection;
    Ref<InputField> CharacterNameInput;
    Ref<LocalizedText> GenderSelectionText;

    EGender CurrentGender = EGender::Male;
    // The device has been registered since the panel opened.
    bool bIsAccountCreated = false;
    // Whom the automatic login must reach. The device may belong to another account than the one that is completed.
    std::string PlayerID;
};

}  // namespace game
