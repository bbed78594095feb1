#include "game/account/calls/GangBooking.h"

#include "game/account/AccountListener.h"
#include "game/account/AccountManager.h"
#include "rules/gang/Gangs.h"

namespace game {
namespace {

const std::pair<std::string_view, void (GangRecord::*)(const Json&)> PARTS[] = {
    {JsonKeys::Members, &GangRecord::RefreshMembers},       {JsonKeys::Applications, &GangRecord::RefreshApplications},
    {JsonKeys::BountyList, &GangRecord::RefreshBountyList}, {JsonKeys::Shares, &GangRecord::RefreshShares},
    {JsonKeys::Targets, &GangRecord::RefreshTargets},       {JsonKeys::Inventory, &GangRecord::RefreshInventory},
    {JsonKeys::Garage, &GangRecord::RefreshGarage}};

void BookSafe(const Reply& reply, GangSafe_Json& safe) {
    const auto money = reply.Int64(JsonKeys::Money);
    const auto level = reply.Int(JsonKeys::Level);
    const auto capacity = reply.Int64(JsonKeys::Capacity);
    if (!money || !level || !capacity) return;
    safe = {std::clamp<int64_t>(*money, 0, MAX_MONEY), *level, std::clamp<int64_t>(*capacity, 0, MAX_MONEY)};
}

}  // namespace

GangRecord& MyGang() {
    if (!Account().MyGang) throw DataError(JsonKeys::GangName);
    return *Account().MyGang;
}

void BookGang(const Reply& reply) {
    GangRecord& gang = MyGang();
    BookSafe(reply, gang.Safe);
    gang.Level = std::clamp(reply.Int(JsonKeys::HQLevel).value_or(gang.Level), 1, MAX_GANG_LEVEL);
    gang.Reputation = reply.Int64(JsonKeys::Rep).value_or(gang.Reputation);
    for (const auto& [key, refresh] : PARTS) {
        if (reply.Has(key)) (gang.*refresh)(reply.Part(key));
    }
    AnnounceGang();
}

bool SaysNoGang(const Reply& reply) {
    return reply.Has(JsonKeys::Cash) && !reply.Has(JsonKeys::Result);
}

void AnnounceGang() {
    AccountListeners::Tell(&AccountListener::OnGang);
}

}  // namespace game
