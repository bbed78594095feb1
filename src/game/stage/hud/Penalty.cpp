#include "game/stage/hud/Penalty.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Places.h"

namespace game {
namespace {

constexpr std::string_view IN_JAIL = "still_in_jail";
constexpr std::string_view IN_HOSPITAL = "still_in_hospital";

// Jail comes first, here and below.
DateTime EndOfStay() {
    return Account().bIsInJail ? Account().NextTimes.Jail : Account().NextTimes.Hospital;
}

void EndStay() {
    if (Account().bIsInJail) return Account().EndJailTerm();
    if (Account().bIsInHospital) Account().EndHospitalStay();
}

}  // namespace

void Penalty::OnSetUp() {
    PenaltyCanvas->SetVisible(Account().IsConfined());
    if (Account().IsConfined()) StartCountdown();
}

void Penalty::Check() {
    PenaltyCanvas->SetVisible(Account().IsConfined());
    GameManager::Instance->SetCharacterVisibility(!Account().IsConfined());
    Account().IsConfined() ? StartCountdown() : TimeText->Stop();
}

void Penalty::StartCountdown() {
    const bool bIsInJail = Account().bIsInJail;
    InfoText->Show(bIsInJail ? IN_JAIL : IN_HOSPITAL);
    JailIcon->SetActive(bIsInJail);
    HospitalIcon->SetActive(!bIsInJail);
    TimeText->Start(EndOfStay(), Bound(this, &Penalty::OnTimeIsUp));
}

void Penalty::OnTimeIsUp() {
    // A failed escape may have added to the sentence while the overlay was hidden.
    if (Account().IsConfined() && EndOfStay() > Time::Now()) return StartCountdown();
    Hide();
    EndStay();
    GameManager::Instance->SetCharacterVisibility(true);
}

void Penalty::OnClick_GoBack() {
    if (!Account().IsConfined()) return;
    UIManager::ShowLoading();
    UIManager::BlackScreen();
    GameManager::Instance->ChangePlace(Account().bIsInJail ? Places::JailCell : Places::HospitalRoom,
                                       [time = TimeText] {
                                           if (time) time->Stop();
                                           GameManager::Instance->DefaultMusic();
                                           UIManager::HideLoading();
                                           UIManager::StartFadeOutScreen();
                                       });
}

void Penalty::Describe(Fields& fields) {
    FIELDS(PenaltyCanvas, InfoText, TimeText, JailIcon, HospitalIcon);
    HANDLERS(OnClick_GoBack);
}
REGISTER_COMPONENT(Penalty);

}  // namespace game
