#include "game/account/state/PlayerState.h"

#include <algorithm>

#include "rules/Limits.h"

namespace game {

void PlayerTimers::SetJailTerm(const JailTerm& term, bool bHasTriedToEscape) {
    NextTimes.Jail = Time::Now() + term.Left;
    BailMoney = term.Bail.Money;
    BailCoins = term.Bail.Coins;
    bHasTriedEscape = bHasTriedToEscape;
    bIsInJail = term.Left > TimeSpan::zero();
}

void PlayerTimers::EndHospitalStay() {
    NextTimes.Hospital = Time::Now();
    bIsInHospital = false;
}

void PlayerProgress::Warehouse::ImpoundVehicle(std::string_view instanceID, DateTime until, const Prices_Json& fee) {
    WarehouseGarageInstance* vehicle = FindByID(Garage, instanceID);
    if (!vehicle) return;
    vehicle->bIsImpounded = true;
    vehicle->ImpoundTime = until;
    vehicle->UnimpoundFee = fee;
}

PlayerContacts::Message* PlayerContacts::Inbox::GetMessage(std::string_view id) {
    const auto message = std::ranges::find(Messages, id, &Message::ID);
    return message == Messages.end() ? nullptr : &*message;
}

void PlayerContacts::Inbox::RemoveMessage(std::string_view id) {
    const auto message = std::ranges::find(Messages, id, &Message::ID);
    if (message != Messages.end()) Messages.erase(message);
}

void PlayerContacts::Inbox::DeactivateMessage(std::string_view id) {
    for (Message& message : Messages) {
        if (message.ID != id) continue;
        message.bIsAccepted = false;
        message.EndTime = {};
    }
}

PlayerContacts::MaritalStatus PlayerContacts::MaritalStatus::Single(const std::optional<Proposals_Json>& proposals) {
    return {.Proposals = proposals.value_or(Proposals_Json{}).Proposals};
}

PlayerContacts::MaritalStatus PlayerContacts::MaritalStatus::Married(std::string partnerName,
                                                                     const std::optional<PartnerTarget_Json>& target) {
    if (!target || target->EndTime <= Time::Now()) return {std::move(partnerName)};
    return {std::move(partnerName), target->Name, target->EndTime};
}

void PlayerContacts::UpdateLastKill(std::string playerID, DateTime time) {
    std::vector<KillInfo>& kills = LastKills.Kills;
    if (kills.size() >= MAX_LAST_KILLS) kills.erase(kills.begin());
    kills.push_back({std::move(playerID), time});
}

}  // namespace game
