// Who is let in, who is put out, and who may do what.

#include "rules/gang/GangCodes.h"
#include "server/functions/gang/Lists.h"
#include "server/functions/gang/Roster.h"
#include "server/functions/gang/Treasury.h"
#include "server/runner/Function.h"
#include "server/steps/Requests.h"

namespace server {
namespace {

Reply MemberList(const Gang& gang) {
    return SafeFigures(gang).With({{JsonKeys::Members, gang.Members}});
}

Reply RefreshGangMembers(Call& call) {
    // Membership alone is enough here; the other functions below ask for a permission.
    const Gang& gang = MembershipOrRefuse(call).Gang;
    return MemberList(gang).With({{JsonKeys::Rep, gang.Rep}});
}

Reply GangApplications(Call& call) {
    using namespace ApplicationsReply;
    const Answers answers = ReadAnswers(call, JsonKeys::Applications);

    Gang& gang = MembershipOrRefuse(call, EGangPermissions::Applications, FORBIDDEN).Gang;
    // A bounty on a new member is called off, so the money may have moved too.
    const auto outcome = [&](Result result) {
        // Built anew at each call, so a refusal shows the gang as it stands, and the last reply
        // shows it after the changes.
        return MemberList(gang).With({{JsonKeys::Result, result},
                                      {JsonKeys::Applications, gang.Applications},
                                      {JsonKeys::BountyList, gang.BountyList},
                                      {JsonKeys::Shares, gang.Shares}});
    };
    // One stale ID refuses the whole answer. An ID is stale if no such player is found, or if they
    // no longer wait in this gang's queue.
    const auto findApplicants = [&](const std::vector<std::string>& ids) {
        std::vector<Player*> applicants;
        for (const std::string& id : ids) {
            Player* player = applicants.emplace_back(call.World.FindPlayer(id));
            if (!player || !HasApplied(*player, gang)) Refuse(outcome(CHANGED));
        }
        return applicants;
    };
    const std::vector<Player*> accepted = findApplicants(answers.Accepted);
    const std::vector<Player*> denied = findApplicants(answers.Denied);
    // Both lists have been looked up by now, and nothing has changed yet. Denials free no places,
    // so with 2 free and 3 accepted the answer is OVER_LIMIT, however many are denied.
    if (std::ssize(accepted) > FreePlaces(call, gang)) Refuse(outcome(OVER_LIMIT));

    for (Player* player : denied) Withdraw(*player, gang);
    // Enlist takes the player out of every queue, this one included, so no Withdraw is needed
    // here.
    for (Player* player : accepted) Enlist(call.World, *player, gang);
    return outcome(SAVED);
}

Reply GangKickMember(Call& call) {
    using namespace KickMemberReply;
    const std::string id = call.Arguments.Text("ID");

    Gang& gang = MembershipOrRefuse(call, EGangPermissions::Members, FORBIDDEN).Gang;
    const auto outcome = [&](Result result) { return MemberList(gang).With({{JsonKeys::Result, result}}); };
    const GangMember_Json* member = gang.FindMember(id);
    Player* kicked = member ? call.World.FindPlayer(id) : nullptr;
    // Null stands for both cases, no such member and no such player, so `member` can be followed
    // from here on.
    if (!kicked) Refuse(outcome(MEMBER_GONE));
    RefuseIf(RoleIndex(member->Role) == LEADER_ROLE, IS_LEADER);
    // Leaving goes through LeaveGang, which first makes sure that the pay fits.
    RefuseIf(kicked == &call.Player, WRONG_ARGUMENT);

    // Read first, because Discharge removes the share and the member's record, after which
    // `member` must not be used.
    const bool bHadShare = ShareOf(gang, id) > 0;
    Discharge(call.World, *kicked, gang);
    return bHadShare ? outcome(KICKED_WITH_SHARE).With({{JsonKeys::Shares, gang.Shares}}) : outcome(KICKED);
}

// Numbers out of range have answers of their own.
UpdateMember ReadUpdate(const Fields& entry) {
    // The low limit lets a role of -1 through to GangUpdateMembers, which answers WRONG_ROLE
    // instead of the general code for a bad argument.
    return {.ID = entry.Text("ID"),
            .Permissions = entry.Int("Permissions", -Fields::INT_LIMIT),
            .Role = entry.Int("Role", -Fields::INT_LIMIT)};
}

Reply GangUpdateMembers(Call& call) {
    using namespace UpdateMembersReply;
    const auto updates = ReadList(call, "Members", JsonParameterKeys::Members, ReadUpdate);
    RefuseIf(updates.empty() || NamesAnyoneTwice(updates), WRONG_ARGUMENT);

    Gang& gang = MembershipOrRefuse(call, EGangPermissions::Members, FORBIDDEN).Gang;
    for (const auto& [id, permissions, role] : updates) {
        // Tested before the member is looked up, so a bad number is refused even for somebody who
        // has left. The role is an index into GANG_ROLES.
        RefuseIf(role < 0 || role >= std::ssize(GANG_ROLES), WRONG_ROLE);
        RefuseIf(permissions < 0 || permissions > static_cast<int>(EGangPermissions::All), WRONG_PERMISSIONS);
        GangMember_Json* member = gang.FindMember(id);
        // Somebody who has left meanwhile is no reason to lose the other changes.
        if (!member) continue;
        // Leadership passes on in Discharge, when the leader goes, and not by an update.
        RefuseIf(RoleIndex(member->Role) == LEADER_ROLE, IS_LEADER);
        member->Role = GANG_ROLES[role];
        member->Permissions = permissions;
    }
    return MemberList(gang);
}

const Function FUNCTIONS[] = {{API::RefreshGangMembers, RefreshGangMembers},
                              {API::GangApplications, GangApplications},
                              {API::GangKickMember, GangKickMember},
                              {API::GangUpdateMembers, GangUpdateMembers}};

}  // namespace
}  // namespace server
