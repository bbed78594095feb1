/*
 * Covers the screen with a countdown while the player is in jail or hospital, and ends the stay
 * when it runs out. The account's flags and end times decide everything, and Check brings the
 * overlay, the character and the countdown in line with them. When the time is up, OnTimeIsUp
 * looks at the account again before it calls Release.
 */
#include "game/charmenu/hud/Penalty.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/GameManager.h"
#include "game/frame/ui/UIManager.h"
#include "strings/Places.h"

namespace game {
namespace {

constexpr std::string_view IN_JAIL = "still_in_jail";
constexpr std::string_view IN_HOSPITAL = "still_in_hospital";

bool IsServing() {
    return Account().bIsInJail || Account().bIsInHospital;
}

// Jail comes first, here and below.
DateTime EndOfStay() {
    return Account().bIsInJail ? Account().NextTimes.Jail : Account().NextTimes.Hospital;
}

void Release(AccountManager& account) {
    if (account.bIsInJail) {
        account.NextTimes.Jail = Time::Now();
        account.BailMoney = account.BailCoins = 0;
        account.bIsInJail = account.bHasTriedEscape = false;
    } else if (account.bIsInHospital) {
        account.NextTimes.Hospital = Time::Now();
        account.bIsInHospital = false;
    }
}

}  // namespace

void Penalty::OnSetUp() {
    PenaltyCanvas->SetVisible(IsServing());
    if (IsServing()) StartCountdown();
}

void Penalty::Check() {
    PenaltyCanvas->SetVisible(IsServing());
    GameManager::Instance->SetCharacterVisibility(!IsServing());
    // Without a stay the countdown is stopped, so that it does not go on towards the end of one
    // that is over.
    IsServing() ? StartCountdown() : TimeText->Stop();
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
    if (IsServing() && EndOfStay() > Time::Now()) return StartCountdown();
    Hide();
    // Has to follow the check above, because it sets the end of the stay to now and clears the
    // flag that the check reads.
    Release(Account());
    GameManager::Instance->SetCharacterVisibility(true);
}

void Penalty::OnClick_GoBack() {
    if (!IsServing()) return;
    UIManager::ShowLoading();
    UIManager::BlackScreen();
    // The callback holds the countdown itself and not this overlay, and tests it before use, as it
    // may be gone once the place has changed. The jail flag is read again because the stay can end
    // during loading.
    GameManager::Instance->ChangePlace(Account().bIsInJail ? Places::JailCell : Places::Hospital, [time = TimeText] {
        // The hospital's lobby has no countdown of its own.
        if (time && Account().bIsInJail) time->Stop();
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
