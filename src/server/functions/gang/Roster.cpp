/*
 * Keeps two records in step: the gang's lists of members and applicants, and each player's own
 * gang name and open applications. Enlist ends a player's applications before it adds them as a
 * member. Discharge pays and removes a member, then crowns the first one left or dissolves the
 * gang, and ForgetPlayer goes through the same steps when a player is erased. The order of the
 * member list matters, since its first entry leads.
 */
#include "server/functions/gang/Roster.h"

#include "server/functions/gang/Treasury.h"
#include "server/runner/Erasure.h"
#include "server/steps/MoneyMoves.h"

namespace server {
namespace {

// So that nobody can sit in every queue in town, nor make joining slow. One more withdraws the oldest.
constexpr std::size_t MAX_OPEN_APPLICATIONS = 10;

// The gangs that a player is waiting for, oldest first.
struct OpenApplications {
    static constexpr std::string_view KEY = "GangApplications";
    std::vector<std::string> Gangs;
};
BOOST_DESCRIBE_STRUCT(OpenApplications, (), (Gangs))

std::vector<std::string> AppliedTo(const Player& player) {
    return player.Recall<OpenApplications>().value_or(OpenApplications{}).Gangs;
}

// Those that were made last are kept.
void WithdrawAllBut(std::size_t kept, Workspace& world, Player& player) {
    const std::vector<std::string> names = AppliedTo(player);
    // `names` is a copy, since Withdraw rewrites the player's list during the loop. With 10 names
    // and 9 to keep, only index 0 passes the test; with 3 names none does, where `names.size() -
    // kept` would wrap around to a huge number.
    for (std::size_t i = 0; i + kept < names.size(); ++i) {
        if (Gang* gang = world.FindGang(names[i])) Withdraw(player, *gang);
    }
}

void Crown(GangMember_Json& member) {
    member.Role = TextKeys::Leader;
    member.Permissions = static_cast<int>(EGangPermissions::All);
}

void Dissolve(Workspace& world, Gang& gang) {
    // Copied, because each Withdraw erases from the list that is being walked. The applicants go
    // first, so that none of them keeps the name of a gang that is gone.
    for (const Identifier_Json& waiting : std::vector(gang.Applications.Applications)) {
        if (Player* applicant = world.FindPlayer(waiting.ID)) Withdraw(*applicant, gang);
    }
    world.DisbandGang(gang);
}

void ForgetPlayer(Call& leaving) {
    WithdrawAllBut(0, leaving.World, leaving.Player);
    const auto membership = FindMembership(leaving);
    if (!membership) return;
    Gang& gang = membership->Gang;
    // Paid out, it would be erased with them.
    const std::int64_t share = RemoveShare(gang, leaving.Player.ID);
    Discharge(leaving.World, leaving.Player, gang);
    if (!gang.Members.Members.empty()) ReturnToGang(gang, share);
}

const OnErasure TIDY{ForgetPlayer};

}  // namespace

std::string ReadGangName(const Call& call, int wrongLength, int wrongCharacter) {
    std::string name = call.Arguments.Text("Name");
    const auto fault = FindGangNameFault(name);
    RefuseIf(fault.has_value(), fault == EGangNameFault::Length ? wrongLength : wrongCharacter);
    return name;
}

int FreePlaces(const Call& call, const Gang& gang) {
    // Not below zero: a gang of 12 with a limit of 10 has 0 places.
    return std::max(MemberLimit(call.Tuning, gang.Level) - static_cast<int>(gang.Members.Members.size()), 0);
}

bool HasApplied(const Player& player, const Gang& gang) {
    return std::ranges::count(gang.Applications.Applications, player.ID, &Identifier_Json::ID) > 0;
}

void Apply(Workspace& world, Player& player, Gang& gang) {
    // Leaves at most nine, so that the new one makes ten.
    WithdrawAllBut(MAX_OPEN_APPLICATIONS - 1, world, player);
    gang.Applications.Applications.push_back({player.ID, player.Name});
    OpenApplications open{AppliedTo(player)};
    open.Gangs.push_back(gang.Name);
    player.Remember(open);
}

void Withdraw(Player& player, Gang& gang) {
    std::erase_if(gang.Applications.Applications, [&](const Identifier_Json& each) { return each.ID == player.ID; });
    OpenApplications open{AppliedTo(player)};
    if (std::erase(open.Gangs, gang.Name) > 0) player.Remember(open);
}

void Enlist(Workspace& world, Player& player, Gang& gang) {
    WithdrawAllBut(0, world, player);
    player.Gang = gang.Name;
    auto& members = gang.Members.Members;
    members.push_back({.ID = player.ID, .Name = player.Name, .Role = std::string(TextKeys::Member)});
    // A list of one means that the gang was empty before, so the newcomer leads it.
    if (members.size() == 1) Crown(members.front());

    std::erase_if(gang.Targets.Targets, [&](const GangTarget_Json& target) { return target.ID == player.ID; });
    // Needs the new member in the list already, since ReturnToGang may have to pay the first
    // member.
    ReturnToGang(gang, RemoveBounties(gang, [&](const BountyItem_Json& bounty) { return bounty.ID == player.ID; }));
}

std::int64_t Severance(const Player& player, const Gang& gang) {
    const bool bIsLast = gang.Members.Members.size() == 1;
    // With a share of 300, 1000 in the safe and 200 in bounties, the last member is owed 1500, and
    // anybody else with that share 300.
    return ShareOf(gang, player.ID) + (bIsLast ? gang.Safe.Money + TotalBounty(gang.BountyList.List) : 0);
}

std::int64_t Discharge(Workspace& world, Player& player, Gang& gang) {
    std::int64_t owed = Severance(player, gang);
    // `owed` shrinks by what is moved: of 1500 with room for 1400, 100 remain in it. It includes
    // the share, which is therefore removed next, or the gang would hold that money twice.
    const std::int64_t paid = MoveWhatFits(Funds::Pot(owed), Funds::PocketsOf(player), owed);
    RemoveShare(gang, player.ID);

    auto& members = gang.Members.Members;
    std::erase_if(members, [&](const GangMember_Json& member) { return member.ID == player.ID; });
    player.Gang.reset();
    if (members.empty()) {
        Dissolve(world, gang);
    } else {
        // The erasure keeps the order, so this changes nothing while the leader is in front, and
        // promotes the next member once they are gone.
        Crown(members.front());
        ReturnToGang(gang, owed);
    }
    return paid;
}

}  // namespace server
