/*
 * Plays through proposals, answers, marriage and divorce between the caller and other players.
 * Suitors propose to the caller, who answers with a list of accepted and denied proposers; the
 * tests then read both players back, since a marriage or its end has to change the two together.
 * The order of steps matters inside a test, because later expectations build on the proposals and
 * marriages that earlier lines left behind.
 */
#include "rules/homes/Marriage.h"

#include <fmt/format.h>

#include "rules/Requests.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using enum ERequestStatus;

class MarriageTest : public FunctionTest {
protected:
    // The caller needs the level for marrying; a player fresh from AddPlayer gets LevelTooLow.
    MarriageTest() { MakeVeteran(); }

    Session AddSingle(std::string_view name, EGender gender = EGender::Male) {
        const Session player = AddPlayer(name, gender);
        Server.MakeVeteran(player.PlayerID);
        return player;
    }

    Json Propose(const Session& from, const Session& to) { return InvokeAs(from, API::Propose, {{"ID", to.PlayerID}}); }

    // Adds a single player whose proposal is already waiting with the caller.
    Session AddSuitor(std::string_view name) {
        const Session suitor = AddSingle(name);
        EXPECT_EQ(Propose(suitor, Caller), ProposeCode::Sent);
        return suitor;
    }

    // The name is wrong on purpose. The tests expect the partner to be called Bob afterwards, so
    // the server must go by the ID and not by the name that the client sends.
    static ConcludedRequest To(const Session& proposer, ERequestStatus status) {
        return {proposer.PlayerID, "Impostor", status};
    }
    static Json ListOf(const std::vector<ConcludedRequest>& answers) { return JsonObject({{"Proposals", answers}}); }
    Json Answer(const Session& player, const std::vector<ConcludedRequest>& answers) {
        return InvokeAs(player, API::UpdateProposals, {{"Proposals", ListOf(answers)}});
    }
    Json RefusedAnswer(const std::vector<ConcludedRequest>& answers) {
        return Refused(API::UpdateProposals, {{"Proposals", ListOf(answers)}});
    }

    // Makes the account due for deletion now, moves the clock past that time and then sends a
    // call, so that the server has handled a request before a test looks at the result.
    void Erase(const Session& player) {
        Server.Edit(player.PlayerID, [](Call& call) { call.Account.DeleteAt = call.Now; });
        Server.Skip(std::chrono::minutes{2});
        Invoke(API::GetBanMeter);
    }
};

TEST_F(MarriageTest, AProposalNeedsTwoWhoCanMarry) {
    const Session junior = AddPlayer("Junior");
    const Session bob = AddSuitor("Bob");
    EXPECT_EQ(Propose(Caller, Caller), ProposeCode::ToSelf);
    EXPECT_EQ(Propose(junior, Caller), ProposeCode::LevelTooLow);
    EXPECT_EQ(Propose(Caller, {"nobody"}), ProposeCode::NoSuchPlayer);
    EXPECT_EQ(Propose(Caller, junior), ProposeCode::OtherLevelTooLow);
    EXPECT_EQ(Propose(Caller, AddSingle("Carol", EGender::Female)), ProposeCode::SameGender);
    EXPECT_EQ(Propose(bob, Caller), ProposeCode::AlreadyProposed);
    // Proposing to someone who has already proposed sends nothing and returns the caller's own
    // waiting proposals instead.
    EXPECT_EQ(Require<Proposals_Json>(Propose(Caller, bob), "Proposals").Proposals.at(0).Name, "Bob");

    // With Bob these make five waiting proposals, and the sixth suitor is turned away.
    for (const char* name : {"Dan", "Eli", "Fred", "Gus"}) AddSuitor(name);
    const Session late = AddSingle("Late");
    EXPECT_EQ(Propose(late, Caller), ProposeCode::OtherIsFull);
    ASSERT_EQ(Answer(Caller, {To(bob, Accept)}), AnswerCode::Married);
    EXPECT_EQ(Propose(late, Caller), ProposeCode::OtherIsMarried);
    // A married caller gets the partner's record as the refusal.
    EXPECT_EQ(Propose(Caller, late).at("Name"), "Bob");
}

TEST_F(MarriageTest, AtMostOneWaitingProposalIsAcceptedAndOnlyBetweenSingles) {
    const Session bob = AddSuitor("Bob"), dan = AddSuitor("Dan"), eli = AddSuitor("Eli");
    const Session stranger = AddSingle("Stranger"), carol = AddSingle("Carol", EGender::Female);
    EXPECT_EQ(RefusedAnswer({}), 1);
    EXPECT_EQ(RefusedAnswer({To(bob, Accept), To(bob, Deny)}), 1);
    EXPECT_EQ(RefusedAnswer({To(bob, Accept), To(dan, Accept)}), AnswerCode::TooManyAccepted);
    // One bad entry refuses the whole list. Bob's denial must not be stored here, or accepting him
    // further down would fail.
    EXPECT_EQ(RefusedAnswer({To(stranger, Accept), To(bob, Deny)}), AnswerCode::NoProposal);
    // Denying someone who never proposed does no harm, whereas accepting them is an error.
    EXPECT_EQ(Answer(Caller, {To(stranger, Deny), To(eli, Deny)}), AnswerCode::Stored);
    EXPECT_EQ(RefusedAnswer({To(eli, Accept)}), AnswerCode::NoProposal);

    // Dan's proposal to the caller is still waiting when he marries Carol, so accepting it fails
    // for a different reason than a missing proposal.
    Propose(dan, carol);
    ASSERT_EQ(Answer(carol, {To(dan, Accept)}), AnswerCode::Married);
    EXPECT_EQ(RefusedAnswer({To(dan, Accept)}), AnswerCode::ProposerIsMarried);

    EXPECT_EQ(Answer(Caller, {To(bob, Accept)}), AnswerCode::Married);
    EXPECT_EQ(Me().Married->Name, "Bob");
    EXPECT_FALSE(Me().Proposals);
    EXPECT_EQ(Server.Read(bob.PlayerID).Married->ID, Caller.PlayerID);
    EXPECT_EQ(Server.Read(bob.PlayerID).HoneymoonMurder, Server.Now() + Title().CooldownTimes.HoneymoonMurder);
    EXPECT_EQ(RefusedAnswer({To(dan, Accept)}).at("Name"), "Bob");
}

TEST_F(MarriageTest, ADivorceOrAnErasureClearsBothSidesAndTheirTargets) {
    // The assertion inside returns from the lambda alone, which is why the lambda has to return
    // nothing.
    const auto marryWithTargets = [&](const Session& groom) {
        ASSERT_EQ(Answer(Caller, {To(groom, Accept)}), AnswerCode::Married);
        for (const Session& each : {Caller, groom}) {
            Server.Edit(each.PlayerID, [](Call& call) { call.Player.PartnerTarget.emplace(); });
        }
    };
    const auto isFree = [](const Player& player) { return !player.Married && !player.PartnerTarget; };

    const Session bob = AddSuitor("Bob");
    marryWithTargets(bob);
    EXPECT_EQ(InvokeAs(bob, API::Divorce), DivorceCode::Divorced);
    EXPECT_TRUE(isFree(Me()) && isFree(Server.Read(bob.PlayerID)));
    EXPECT_EQ(Refused(API::Divorce), DivorceCode::NotMarried);

    const Session dan = AddSuitor("Dan");
    marryWithTargets(dan);
    Erase(dan);
    EXPECT_TRUE(isFree(Me()));
}

TEST_F(MarriageTest, ProposalsLapseWithTheirSenderOrBehindTenLaterOnes) {
    Erase(AddSuitor("Bob"));
    EXPECT_FALSE(Me().Proposals);

    const Session flirt = AddSuitor("Flirt");
    // The check comes before each new proposal: Flirt's first one is still there after nine later
    // ones and gone after the tenth.
    for (int i = 0; i < 10; ++i) {
        EXPECT_TRUE(Me().Proposals);
        EXPECT_EQ(Propose(flirt, AddSingle(fmt::format("Single{}", i), EGender::Female)), ProposeCode::Sent);
    }
    EXPECT_FALSE(Me().Proposals);
}

}  // namespace
}  // namespace server
