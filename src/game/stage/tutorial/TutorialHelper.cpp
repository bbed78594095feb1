#include "game/stage/tutorial/TutorialHelper.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/stage/tutorial/TutorialManager.h"

namespace game {

namespace {

bool Covers(const std::vector<Ref<Object>>& buttons, const Object* tapped) {
    return tapped && (std::ranges::count(buttons, tapped, &Ref<Object>::Get) > 0 || Covers(buttons, tapped->Parent()));
}

}  // namespace

void TutorialHelper::OnSetUp() {
    if (TutorialManager::Instance) TutorialManager::Instance->SetHelper(*this);
}

void TutorialHelper::Show() {
    Hide();
    const TutorialElements* element = CurrentElement();
    if (!element) return;
    // The opening has the first step's say.
    if (element->TutorialText && element->Step != TutorialSteps::ROBBERY)
        TutorialManager::Instance->SayWhenClear(*element->TutorialText);
    for (const auto& indicator : element->Indicators) indicator->SetActive(true);
}

void TutorialHelper::Hide() {
    for (const TutorialElements& element : Elements) {
        for (const auto& indicator : element.Indicators) indicator->SetActive(false);
    }
}

bool TutorialHelper::CanInteract(const Object& button) const {
    const TutorialElements* element = CurrentElement();
    return (element && Covers(element->Buttons, &button)) || Covers(AllowedButtons, &button);
}

const TutorialHelper::TutorialElements* TutorialHelper::CurrentElement() const {
    const auto found = std::ranges::find(Elements, Account().Tutorial1.Step, &TutorialElements::Step);
    return found == Elements.end() ? nullptr : &*found;
}

void TutorialHelper::TutorialElements::Describe(Fields& fields) {
    FIELDS(Step, TutorialText, Buttons, Indicators);
}

void TutorialHelper::Describe(Fields& fields) {
    FIELDS(AllowedButtons, Elements);
}
REGISTER_COMPONENT(TutorialHelper);

// The map is hidden until it is opened, and must be known before that.
void TutorialMapHelper::OnCreated() {
    TutorialHelper::OnCreated();
    if (TutorialManager::Instance) TutorialManager::Instance->SetMapHelper(*this);
}
REGISTER_COMPONENT(TutorialMapHelper);

}  // namespace game
