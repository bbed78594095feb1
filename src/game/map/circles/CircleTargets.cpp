#include "game/map/circles/CircleTargets.h"

#include <ranges>

#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/frame/text/Localization.h"
#include "rules/computer/Tracker.h"
#include "strings/Localization.h"

namespace game {
namespace {

bool HasPassed(DateTime moment) {
    return moment <= Time::Now();
}

// A tracked player is found only for the last minutes of the deal.
void AddTracked(CircleTargets& targets, CircleTarget target) {
    const ETrackingPhase phase = GetTrackingPhase(*target.EndTime, Time::Now(), Account());
    if (phase == ETrackingPhase::Searching) targets.bAreMoreComing = true;
    if (phase == ETrackingPhase::Found) targets.Ready.push_back(std::move(target));
}

void AddOffer(CircleTargets& targets, const Message_Json& message) {
    if (!message.bIsAccepted || HasPassed(message.EndTime)) return;
    if (message.Type == EMessageType::HitmanJob) {
        std::string sender = Localization::Text(Format(TextKeys::RandomName, message.Sender));
        targets.Ready.push_back({ECircleType::HitmanJob, message.ID, std::move(sender), message.EndTime});
    } else if (message.Type == EMessageType::PlayerLocation) {
        targets.Ready.push_back({ECircleType::PlayerLocation, message.ID, message.Name, message.EndTime});
    }
}

}  // namespace

CircleTargets CircleTargets::Collect() {
    const AccountManager& account = Account();
    CircleTargets targets;
    if (const auto& marriage = account.Marriage; marriage.PartnerName) {
        targets.Ready.push_back({.Type = ECircleType::Partner, .Name = *marriage.PartnerName});
        if (const auto& name = marriage.PartnerTargetName; name && marriage.PartnerTargetEndTime)
            AddTracked(targets, {ECircleType::TargetOverPartner, {}, *name, marriage.PartnerTargetEndTime});
    }
    AddTracked(targets, {ECircleType::Target, {}, account.ComputerVIVUV.Name, account.ComputerVIVUV.EndTime});
    for (const auto& message : account.ComputerInbox.Messages | std::views::reverse) AddOffer(targets, message);
    if (!account.MyGang) return targets;
    for (const GangTarget& target : account.MyGang->Targets | std::views::reverse)
        AddTracked(targets, {ECircleType::TargetOverGang, target.ID, target.Name, target.EndTime});
    return targets;
}

void ForgetExpiredTargets() {
    AccountManager& account = Account();
    if (HasPassed(account.ComputerVIVUV.EndTime)) EndTrackerDeal();
    if (auto& marriage = account.Marriage; HasPassed(marriage.PartnerTargetEndTime.value_or(DateTime()))) {
        marriage.PartnerTargetName.reset();
        marriage.PartnerTargetEndTime.reset();
    }
    if (account.MyGang)
        std::erase_if(account.MyGang->Targets, [](const GangTarget& target) { return HasPassed(target.EndTime); });
}

void ForgetExpiredOffers() {
    std::erase_if(Account().ComputerInbox.Messages,
                  [](const Message_Json& message) { return message.bIsAccepted && HasPassed(message.EndTime); });
}

}  // namespace game
