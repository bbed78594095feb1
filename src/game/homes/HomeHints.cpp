#include "game/homes/HomeHints.h"

#include "engine/os/Preferences.h"
#include "game/account/AccountManager.h"
#include "rules/computer/Tracker.h"
#include "strings/Formats.h"
#include "strings/PlayerPreferences.h"

namespace game::HomeHints {

bool IsSafeFull() {
    return Account().GetTotalMoney() >= Account().SafeCapacity.Capacity;
}

bool IsTracking() {
    const VIVUVInbox_Json& deal = Account().ComputerVIVUV;
    return deal.State == EVIVUVState::Deal &&
           GetTrackingPhase(deal.EndTime, Time::Now(), Account()) == ETrackingPhase::Found;
}

bool HasUnansweredOffer() {
    return !std::ranges::all_of(Account().ComputerInbox.Messages, &Message_Json::bIsAccepted);
}

bool HasUnreadNews() {
    const std::string& title = Account().NewsTitle;
    return title != Formats::NullStringValue &&
           title != Preferences::Get().GetString(PlayerPreferences::MailboxTitle, Formats::NullStringValue);
}

}  // namespace game::HomeHints
