#include "game/gang/GangScreen.h"

#include "engine/core/Parse.h"
#include "engine/ui/controls/InputField.h"
#include "game/account/AccountManager.h"
#include "game/frame/ui/UIManager.h"
#include "rules/gang/Gangs.h"
#include "strings/Popup.h"

namespace game {

// The gang can go between the tap and the screen's arrival.
void GangScreen::Initialize() {
    if (!Account().MyGang) return Close();
    UpdateDetails();
    OnOpened();
}

Action GangScreen::Closer() {
    return Bound(this, [this] { Close(); });
}

void ShowPanel(Object& panel) {
    for (Object& each : panel.Parent()->Children()) each.SetActive(&each == &panel);
}

void AskToSave(std::string_view question, Action onSave, Action onDiscard) {
    UIManager::ShowLoading();
    UIManager::SpawnQuestionPopup(question, std::move(onSave), [onDiscard = std::move(onDiscard)] {
        UIManager::HideLoading();
        onDiscard();
    });
}

int64_t TypedAmount(const InputField& field) {
    return TryParse<int64_t>(Trim(field.GetText())).value_or(0);
}

bool WarnIfNoGangName(std::string_view name) {
    const auto fault = FindGangNameFault(name);
    if (fault)
        UIManager::Warn(fault == EGangNameFault::Length ? PopupKeys::InvalidGangNameLength
                                                        : PopupKeys::InvalidGangName);
    return fault.has_value();
}

}  // namespace game
