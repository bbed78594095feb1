/*
 * Follows players into and out of a gang: founding, applying, being accepted, given permissions,
 * kicked, leaving and being erased. Invoke speaks for the leader and InvokeAs for anybody else, so
 * most tests differ in who asks as much as in what is asked. A reply is either a bare code or an
 * object that carries fresh figures, sometimes with the code under "Result". After a refusal the
 * tests often read the stored gang again, because a list is applied as a whole or not at all.
 */
#include "GangTest.h"
#include "rules/Requests.h"
#include "server/steps/Rewards.h"

namespace server {
namespace {

using enum ERequestStatus;

TEST_F(GangTest, FoundingNeedsAFreeNameALevelAndThePrice) {
    const auto found = [&](const Session& who, std::string_view name) {
        return InvokeAs(who, API::CreateGang, {{"Name", name}, {"PaymentMethod", 0}});
    };
    // Length is judged before characters: "a!" breaks both rules and answers 2, as does a name of
    // sixteen letters. A space or an accent answers 3. "wOLVES" is taken, since case does not make
    // a name different.
    const std::pair<std::string_view, int> names[] = {
        {"a!", 2}, {"SixteenLettersXX", 2}, {"Two Words", 3}, {"Café", 3}, {"wOLVES", 6}};
    for (const auto& [name, code] : names) EXPECT_EQ(found(Dora, name), code) << name;
    EXPECT_EQ(found(Bob, "Foxes"), CreateGangReply::ALREADY_IN);
    EXPECT_EQ(found(AddPlayer("Novice"), "Foxes"), CreateGangReply::LEVEL_TOO_LOW);

    const Session pauper = AddVeteran("Pauper");
    // Empties the purse. Whoever cannot pay gets an object with the current cash instead of a
    // code.
    Server.Edit(pauper.PlayerID, [](Call& call) { call.Player.AddMoney(-MAX_MONEY, true); });
    EXPECT_EQ(found(pauper, "Foxes").at("Cash"), 0);

    const std::int64_t before = MoneyOf(Dora);
    EXPECT_EQ(found(Dora, "Foxes"), CreateGangReply::CREATED);
    EXPECT_EQ(before - MoneyOf(Dora), Title().GangHQData.InitialCost.Money);
    const Gang foxes = FromJson<Gang>(InvokeAs(Dora, API::GetGang)).value();
    // The founder leads with 255, which is all eight permission bits.
    EXPECT_EQ(std::tuple(foxes.Members.Members.at(0).Role, foxes.Members.Members.at(0).Permissions),
              std::tuple("leader", 255));
}

TEST_F(GangTest, EveryFunctionChecksMembershipAndItsPermission) {
    // Rows that leave out the last two fields need membership only: Needs is then empty and
    // Forbidden 0.
    const struct {
        std::string_view Function, Argument;
        Json Value;
        std::optional<EGangPermissions> Needs;
        int Forbidden;
    } calls[] = {
        {API::GangUpgradeHQ, "None", 0, EGangPermissions::UpgradeHQ, 0},
        {API::GangUpgradeSafe, "None", 0, EGangPermissions::Safe, 0},
        {API::GangShareMoney, "Shares", List<GangShare_Json>("Shares", {{Bob.PlayerID, 100}}), EGangPermissions::Share,
         2},
        {API::GangKickMember, "ID", ToJson(Carl.PlayerID), EGangPermissions::Members, 2},
        {API::GangUpdateMembers, "Members", List<UpdateMember>("Members", {{Bob.PlayerID, 255}}),
         EGangPermissions::Members, 2},
        {API::GangApplications, "Applications", List<ConcludedRequest>("Applications", {{Dora.PlayerID, "", Accept}}),
         EGangPermissions::Applications, 2},
        {API::GangBountyList, "BountyList", List<BountyItem_Json>("List", {}), EGangPermissions::BountyList, 3},
        {API::GangCollectBounty, "None"},
        {API::GangTakeShare, "None"},
        {API::RefreshGangMembers, "None"},
        {API::LeaveGang, "None"},
        {API::Donate, "Amount", 5}};
    for (const auto& [function, argument, value, needs, forbidden] : calls) {
        SCOPED_TRACE(function);
        // Dora is in no gang, so each function answers her with her own cash, whatever the
        // argument.
        EXPECT_EQ(InvokeAs(Dora, function, {{argument, value}}).at("Cash"), Server.Read(Dora.PlayerID).Money.Cash);
        // Skipping here also keeps Bob a member, as LeaveGang is never called in his name.
        if (!needs) continue;
        // Bob holds every permission except the one needed, so a function that checked the wrong
        // bit would let him through. A needed bit of 128, for instance, leaves him 127.
        EditWolves([&](Gang& gang) { gang.FindMember(Bob.PlayerID)->Permissions = 255 & ~static_cast<int>(*needs); });
        EXPECT_EQ(InvokeAs(Bob, function, {{argument, value}}), forbidden);
    }
}

TEST_F(GangTest, ApplicationsAreAnsweredWholeAndJoiningWithdrawsTheRest) {
    const Session eve = AddVeteran("Eve"), finn = AddVeteran("Finn"), rival = AddVeteran("Rival");
    InvokeAs(rival, API::CreateGang, {{"Name", "Foxes"}, {"PaymentMethod", 0}});
    for (const Session& each : {Dora, eve, finn})
        EXPECT_EQ(InvokeAs(each, API::GangSendRequest, {{"Name", "wolves"}}), 9);
    // The first request said "wolves", and this one counts as a repetition of it. Waiting at a
    // second gang is still allowed.
    EXPECT_EQ(InvokeAs(Dora, API::GangSendRequest, {{"Name", "Wolves"}}), SendRequestReply::APPLIED);
    EXPECT_EQ(InvokeAs(Dora, API::GangSendRequest, {{"Name", "Foxes"}}), SendRequestReply::SENT);

    const auto answer = [&](std::vector<ConcludedRequest> answers) {
        return Invoke(API::GangApplications, {{"Applications", List("Applications", answers)}}).at("Result");
    };
    // The rival never applied, so the whole answer is turned down, Dora's valid entry included.
    EXPECT_EQ(answer({{Dora.PlayerID, "", Accept}, {rival.PlayerID, "", Accept}}), ApplicationsReply::CHANGED);
    // Three more would make six members, which is over the limit for this gang. Nobody is let in,
    // not even as many as would fit.
    EXPECT_EQ(answer({{Dora.PlayerID, "", Accept}, {eve.PlayerID, "", Accept}, {finn.PlayerID, "", Accept}}),
              ApplicationsReply::OVER_LIMIT);
    EXPECT_EQ(Wolves().Members.Members.size(), 3u);

    // The name in an answer is ignored: the new member is stored as "Dora". With Eve denied, only
    // Finn is left waiting.
    EXPECT_EQ(answer({{Dora.PlayerID, "<b>Forged", Accept}, {eve.PlayerID, "", Deny}}), ApplicationsReply::SAVED);
    const GangMember_Json dora = Wolves().Members.Members.at(3);
    EXPECT_EQ(std::tuple(dora.Name, dora.Role, dora.Permissions), std::tuple("Dora", "member", 0));
    EXPECT_EQ(Wolves().Applications.Applications.size(), 1u);
    // Joining the Wolves has also taken Dora's application out of the Foxes' queue.
    EXPECT_EQ(Invoke(API::SearchGang, {{"Name", "Foxes"}, {"Apply", 0}}).at("NumofApp"), 0);
    EXPECT_EQ(InvokeAs(Dora, API::GangCancelRequest, {{"Name", "Wolves"}}), CancelRequestReply::ALREADY_IN);
}

TEST_F(GangTest, NobodyWaitsInMoreThanTenQueues) {
    // Eleven requests go out and each is accepted. The eleventh pushes out the oldest, so Gang0
    // has lost Dora's application while Gang1 still has it.
    for (int i = 0; i <= 10; ++i) {
        const std::string name = "Gang" + std::to_string(i);
        InvokeAs(AddVeteran("Boss" + name), API::CreateGang, {{"Name", name}, {"PaymentMethod", 0}});
        EXPECT_EQ(InvokeAs(Dora, API::GangSendRequest, {{"Name", name}}), SendRequestReply::SENT);
    }
    EXPECT_EQ(InvokeAs(Dora, API::SearchGang, {{"Name", "Gang0"}, {"Apply", 1}}).at("Applied"), 0);
    EXPECT_EQ(InvokeAs(Dora, API::SearchGang, {{"Name", "Gang1"}, {"Apply", 1}}).at("Applied"), 1);
}

TEST_F(GangTest, NobodyTouchesTheLeaderAndABadListChangesNobody) {
    // This single bit is enough for Bob to update and kick members without being the leader.
    EditWolves([&](Gang& gang) { gang.FindMember(Bob.PlayerID)->Permissions = 128; });
    // Each entry breaks one rule: changing the leader, a third field of -1 or 4, permissions
    // outside 0 to 255, or naming Carl twice.
    const std::pair<UpdateMember, int> spoilers[] = {{{Caller.PlayerID, 0, 3}, 3}, {{Bob.PlayerID, 0, -1}, 4},
                                                     {{Bob.PlayerID, 0, 4}, 4},    {{Bob.PlayerID, 256, 0}, 5},
                                                     {{Bob.PlayerID, -1, 0}, 5},   {{Carl.PlayerID, 0, 0}, 1}};
    for (const auto& [spoiler, code] : spoilers) {
        // Carl's valid change stands first, so applying entries one by one would already have
        // changed him before the bad one is met. His permissions must still be 0 after the loop.
        EXPECT_EQ(InvokeAs(Bob, API::GangUpdateMembers,
                           {{"Members", List<UpdateMember>("Members", {{Carl.PlayerID, 7, 2}, spoiler})}}),
                  code);
    }
    EXPECT_EQ(Wolves().FindMember(Carl.PlayerID)->Permissions, 0);
    // Whoever has left since is passed over.
    InvokeAs(Bob, API::GangUpdateMembers,
             {{"Members", List<UpdateMember>("Members", {{Dora.PlayerID, 7, 2}, {Carl.PlayerID, 7, 2}})}});
    EXPECT_EQ(Wolves().FindMember(Carl.PlayerID)->Permissions, 7);
    EXPECT_EQ(InvokeAs(Bob, API::GangKickMember, {{"ID", Caller.PlayerID}}), KickMemberReply::IS_LEADER);
    // Kicking oneself has a code of its own, unlike kicking the leader or someone who is not a
    // member.
    EXPECT_EQ(InvokeAs(Bob, API::GangKickMember, {{"ID", Bob.PlayerID}}), 1);
    EXPECT_EQ(InvokeAs(Bob, API::GangKickMember, {{"ID", Dora.PlayerID}}).at("Result"), KickMemberReply::MEMBER_GONE);
}

TEST_F(GangTest, ThoseWhoGoArePaidAndTheLastTakesAllAndFreesTheName) {
    // Shares and bounty leave the safe at once: 10'000 - 700 - 300 - 2000 = 7000.
    Invoke(API::GangShareMoney,
           {{"Shares", List<GangShare_Json>("Shares", {{Carl.PlayerID, 700}, {Caller.PlayerID, 300}})}});
    Invoke(API::GangBountyList, {{"BountyList", List<BountyItem_Json>("List", {{Dora.PlayerID, "", 2000}})}});
    const std::int64_t before = MoneyOf(Carl);
    EXPECT_EQ(Invoke(API::GangKickMember, {{"ID", Carl.PlayerID}}).at("Result"), KickMemberReply::KICKED_WITH_SHARE);
    EXPECT_EQ(MoneyOf(Carl), before + 700);

    EXPECT_EQ(Invoke(API::LeaveGang).at("Money"), 300);
    // Carl is gone and Alice has left, so Bob moves up with full permissions.
    const GangMember_Json heir = Wolves().Members.Members.at(0);
    EXPECT_EQ(std::tuple(heir.Name, heir.Role, heir.Permissions), std::tuple("Bob", "leader", 255));

    InvokeAs(Dora, API::GangSendRequest, {{"Name", "Wolves"}});
    // The last to leave gets the 7000 in the safe and the 2000 of the bounty nobody collected.
    EXPECT_EQ(InvokeAs(Bob, API::LeaveGang).at("Money"), 9000);
    EXPECT_EQ(Invoke(API::CreateGang, {{"Name", "WOLVES"}, {"PaymentMethod", 1}}), CreateGangReply::CREATED);
    // Dora applied to the old Wolves, but the new gang does not know her: her request counts as a
    // first one.
    EXPECT_EQ(InvokeAs(Dora, API::GangSendRequest, {{"Name", "Wolves"}}), SendRequestReply::SENT);
}

TEST_F(GangTest, AnErasedLeaderIsFollowedAndAnErasedApplicantForgotten) {
    InvokeAs(Dora, API::GangSendRequest, {{"Name", "Wolves"}});
    Invoke(API::GangBountyList, {{"BountyList", List<BountyItem_Json>("List", {{Dora.PlayerID, "", 2000}})}});
    Invoke(API::GangShareMoney, {{"Shares", List<GangShare_Json>("Shares", {{Caller.PlayerID, 300}})}});
    // Dora is both applicant and bounty target, so erasing her must clear two lists.
    for (const Session& each : {Caller, Dora})
        Server.Edit(each.PlayerID, [](Call& call) { call.Account.DeleteAt = call.Now; });
    Server.Skip(std::chrono::minutes{2});
    InvokeAs(Bob, API::GetBanMeter);
    InvokeAs(Bob, API::GetGang);

    const Gang gang = Wolves();
    EXPECT_EQ(std::tuple(gang.Members.Members.size(), gang.FindMember(Bob.PlayerID)->Role), std::tuple(2u, "leader"));
    // The bounty on Dora and the share of the erased leader have both returned: 7700 + 2000 + 300.
    EXPECT_EQ(gang.Safe.Money, 10'000);
    EXPECT_TRUE(gang.Applications.Applications.empty());
    EXPECT_TRUE(gang.BountyList.List.empty());
}

TEST_F(GangTest, ExperienceIsReputationAndTheGangKeepsIt) {
    Server.Edit(Bob.PlayerID, [](Call& call) { EarnExperience(call, 40); });
    EXPECT_EQ(Wolves().FindMember(Bob.PlayerID)->Rep, 40);
    // Leaving takes Bob's member entry away, but the 40 he earned stay in the gang's own total.
    // The 5 he earns afterwards do not count for it.
    InvokeAs(Bob, API::LeaveGang);
    Server.Edit(Bob.PlayerID, [](Call& call) { EarnExperience(call, 5); });
    EXPECT_EQ(Wolves().Rep, 40);
}

}  // namespace
}  // namespace server
