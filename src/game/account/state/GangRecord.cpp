#include "game/account/state/GangRecord.h"

#include <algorithm>

#include "strings/JsonKeys.h"
#include "strings/Localization.h"

namespace game {
namespace {

template <class Record>
std::optional<Record> ReadPart(const Json& part) {
    return IsNone(part) ? Record{} : FromJson<Record>(part);
}

}  // namespace

GangRecord::GangRecord(std::string name, const Identifier_Json& founder)
    : GangRecord({.ID = founder.ID,
                  .Name = founder.Name,
                  .Role = std::string(TextKeys::Leader),
                  .Permissions = static_cast<int>(EGangPermissions::All)}) {
    Name = std::move(name);
    Members = {LastMembership};
    NextBountyListUpdate = Time::Now();
}

std::optional<GangRecord> GangRecord::Read(const Json& gang, const std::string& playerID) {
    const auto name = Member<std::string>(gang, JsonKeys::Name);
    if (!name) return std::nullopt;
    const auto part = [&](std::string_view key) { return Member<Json>(gang, key).value_or(Json()); };

    GangRecord record({.ID = playerID});
    record.Name = *name;
    record.Level = Member<int>(gang, JsonKeys::Level).value_or(record.Level);
    record.Reputation = Member<int64_t>(gang, JsonKeys::Rep).value_or(0);
    record.Safe = Member<GangSafe_Json>(gang, JsonKeys::Safe).value_or(record.Safe);
    record.RefreshMembers(part(JsonKeys::Members));
    record.RefreshApplications(part(JsonKeys::Applications));
    record.RefreshInventory(part(JsonKeys::Inventory));
    record.RefreshShares(part(JsonKeys::Shares));
    record.RefreshTargets(part(JsonKeys::Targets));
    record.FillGarage(Member<GangGarage_Json>(gang, JsonKeys::Garage).value_or(GangGarage_Json{}));

    const auto bounties = Member<BountyList_Json>(gang, JsonKeys::BountyList).value_or(BountyList_Json{});
    record.BountyList = bounties.List;
    record.NextBountyListUpdate = std::max(bounties.NextTime, Time::Now());
    return record;
}

void GangRecord::RefreshMembers(const Json& members) {
    auto record = FromJson<GangMemberList_Json>(members);
    if (!record) return;
    LastMembership = MyMembership();
    Members = std::move(record->Members);
}

void GangRecord::RefreshApplications(const Json& applications) {
    if (auto record = ReadPart<GangApplications_Json>(applications)) Applications = std::move(record->Applications);
}

void GangRecord::RefreshInventory(const Json& inventory) {
    Inventory = ReadPart<GangInventory_Json>(inventory).value_or(Inventory);
}

void GangRecord::RefreshBountyList(const Json& bountyList) {
    if (auto record = ReadPart<BountyList_Json>(bountyList)) BountyList = std::move(record->List);
}

void GangRecord::RefreshShares(const Json& shares) {
    auto record = ReadPart<GangShares_Json>(shares);
    if (!record) return;
    Shares = std::move(record->Shares);
    const auto mine = std::ranges::find(Shares, LastMembership.ID, &GangShare_Json::ID);
    MyShare = mine == Shares.end() ? 0 : mine->Money;
}

void GangRecord::RefreshTargets(const Json& targets) {
    auto record = ReadPart<GangTargets_Json>(targets);
    if (!record) return;
    Targets = std::move(record->Targets);
    std::erase_if(Targets, [](const GangTarget& target) { return target.EndTime <= Time::Now(); });
}

void GangRecord::RemoveTarget(std::string targetID) {
    if (const auto target = std::ranges::find(Targets, targetID, &GangTarget::ID); target != Targets.end()) {
        Targets.erase(target);
    }
}

bool GangRecord::IsMember(std::string_view playerID) const {
    return std::ranges::count(Members, playerID, &GangMember_Json::ID) > 0;
}

bool GangRecord::IsMemberName(std::string_view name) const {
    return std::ranges::count(Members, name, &GangMember_Json::Name) > 0;
}

const GangMember_Json& GangRecord::MyMembership() const {
    const auto me = std::ranges::find(Members, LastMembership.ID, &GangMember_Json::ID);
    return me == Members.end() ? LastMembership : *me;
}

GangMember_Json& GangRecord::MyMembership() {
    return const_cast<GangMember_Json&>(std::as_const(*this).MyMembership());
}

GangRecord::Ranking GangRecord::RankedBy(int64_t GangMember_Json::*score) const {
    Ranking ranking = Members;
    std::ranges::stable_sort(ranking, std::greater(), score);
    return ranking;
}

}  // namespace game
