// Founding a gang, finding one, asking to join it, and leaving it.

#include "rules/gang/GangCodes.h"
#include "server/functions/gang/Roster.h"
#include "server/runner/Function.h"
#include "server/steps/MoneyMoves.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

bool HasGangLevel(const Call& call) {
    return call.Level() >= call.Tuning.LevelLimits.Gang;
}

Reply CreateGang(Call& call) {
    using namespace CreateGangReply;
    const EPaymentMethod method = ReadPaymentMethod(call, "PaymentMethod");
    const std::string name = ReadGangName(call, NAME_LENGTH, NAME_CHARACTER);

    RefuseWithPenalty(call);
    RefuseIf(FindMembership(call).has_value(), ALREADY_IN);
    RefuseIf(!HasGangLevel(call), LEVEL_TOO_LOW);
    // Founded before the payment, so that a taken name costs nothing.
    Gang& gang = OrRefuse(call.World.FoundGang(name), NAME_TAKEN);
    PayOrRefuse(call, FoundingCost(call.Tuning), method);

    // Enlist crowns a gang's first member, here the founder, and withdraws whatever applications
    // they still had open.
    Enlist(call.World, call.Player, gang);
    return CREATED;
}

// Outsiders learn the members' names and roles, and nothing of the gang's money or plans.
Reply SearchGang(Call& call) {
    using namespace SearchGangReply;
    const bool bWantsToApply = call.Arguments.Flag("Apply");
    const std::string name = ReadGangName(call, NAME_LENGTH, NAME_CHARACTER);

    // Members may search as well; only a search that is meant to lead to an application is refused
    // to them. The search itself files none.
    RefuseIf(bWantsToApply && FindMembership(call), ALREADY_IN);
    const Gang& gang = OrRefuse(call.World.FindGang(name), NOT_FOUND);

    GangSearchMembers_Json members;
    for (const GangMember_Json& member : gang.Members.Members) members.Members.push_back({member.Name, member.Role});
    return {{JsonKeys::Name, gang.Name},
            {JsonKeys::Level, gang.Level},
            {JsonKeys::Members, members},
            {JsonKeys::Rep, gang.Rep},
            {JsonKeys::Applied, HasApplied(call.Player, gang)},
            {JsonKeys::NumofApp, static_cast<int>(gang.Applications.Applications.size())}};
}

Reply GangSendRequest(Call& call) {
    using namespace SendRequestReply;
    const std::string name = ReadGangName(call, NAME_LENGTH, NAME_CHARACTER);

    RefuseIf(FindMembership(call).has_value(), ALREADY_IN);
    RefuseIf(!HasGangLevel(call), LEVEL_TOO_LOW);
    Gang& gang = OrRefuse(call.World.FindGang(name), NOT_FOUND);
    // Apply does not look for an earlier entry, so without this a second request would put the
    // player in the queue twice.
    RefuseIf(HasApplied(call.Player, gang), APPLIED);
    // Applications take up no places, so a gang with one free place may still have a long queue.
    RefuseIf(FreePlaces(call, gang) == 0, GANG_FULL);
    RefuseIf(std::ssize(gang.Applications.Applications) >= MAX_NUMBER_OF_GANG_APPLICATIONS, QUEUE_FULL);

    // A player with ten open applications loses the oldest one here.
    Apply(call.World, call.Player, gang);
    return SENT;
}

Reply GangCancelRequest(Call& call) {
    using namespace CancelRequestReply;
    const std::string name = ReadGangName(call, NAME_LENGTH, NAME_CHARACTER);

    RefuseIf(FindMembership(call).has_value(), ALREADY_IN);
    // Withdraw erases what it finds, so a player who never applied gets WITHDRAWN too.
    Withdraw(call.Player, OrRefuse(call.World.FindGang(name), NOT_FOUND));
    return WITHDRAWN;
}

Reply LeaveGang(Call& call) {
    using namespace LeaveGangReply;
    Gang& gang = MembershipOrRefuse(call).Gang;
    // All or nothing, and before anything changes: with 1500 owed and room for 1400, the player
    // stays. Discharge alone would pay the 1400 and leave the rest to the gang, or to nobody if
    // the gang is dissolved.
    RefuseIf(Severance(call.Player, gang) > Funds::PocketsOf(call.Player).Room(), NO_ROOM_FOR_PAY);

    const std::int64_t paid = Discharge(call.World, call.Player, gang);
    // LEFT is the answer when nothing was owed, since whatever was owed has been found to fit.
    return paid > 0 ? Reply{{JsonKeys::Money, paid}} : Reply(LEFT);
}

// Where 1 says that the name is too long or too short.
constexpr FunctionOptions ONE_CODE_FOR_ARGUMENTS{.WrongArgument = MISSING_ARGUMENT};

const Function FUNCTIONS[] = {{API::CreateGang, CreateGang},
                              {API::SearchGang, SearchGang},
                              {API::GangSendRequest, GangSendRequest, ONE_CODE_FOR_ARGUMENTS},
                              {API::GangCancelRequest, GangCancelRequest, ONE_CODE_FOR_ARGUMENTS},
                              {API::LeaveGang, LeaveGang}};

}  // namespace
}  // namespace server
