#include "game/homes/HomeHints.h"

#include "engine/os/Preferences.h"
#include "engine/templates/TemplateLibrary.h"
#include "game/account/AccountManager.h"
#include "strings/Formats.h"
#include "strings/PlayerPreferences.h"
#include "strings/UI.h"

namespace game::HomeHints {

bool IsSafeFull() {
    return Account().GetTotalMoney() >= Account().SafeCapacity.Capacity;
}

bool IsTracking() {
    const VIVUVInbox_Json& deal = Account().ComputerVIVUV;
    const TimeSpan remaining = deal.EndTime - Time::Now();
    return deal.State == EVIVUVState::Deal && remaining > 0s &&
           remaining <= std::chrono::minutes(Account().VIVUVTime.TrackTimeInMinutes);
}

bool HasUnansweredOffer() {
    // Offers wait unmarked in a home that has no computer to read them on.
    return TemplateLibrary::Get().Has(UIKeys::Computer) &&
           !std::ranges::all_of(Account().ComputerInbox.Messages, &Message_Json::bIsAccepted);
}

bool HasUnreadNews() {
    const std::string& title = Account().NewsTitle;
    return title != Formats::NullStringValue &&
           title != Preferences::Get().GetString(PlayerPreferences::MailboxTitle, Formats::NullStringValue);
}

}  // namespace game::HomeHints
