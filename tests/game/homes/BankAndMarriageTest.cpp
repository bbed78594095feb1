#include <gmock/gmock.h>

#include "game/account/AccountManager.h"
#include "local/LocalServer.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

class BankScreenTest : public GameTest {
protected:
    void SetUp() override {
        Play("start veteran\n goto Bank\n tap BankTalk");
        Play("tap ToOpenAccount\n tap PasswordInput\n type 9157\n tap Confirm\n tap OK");
    }

    void Deposit(std::string_view amount, std::string_view answer) {
        Play(fmt::format("tap AmountInput\n type {}\n tap Confirm\n until text \"{}\"\n tap OK", amount, answer));
    }
};

TEST_F(BankScreenTest, BothSidesTaxADepositAlikeWhereSinglePrecisionLosesDigits) {
    Play("set Money.Cash 900000000\n set Deposit.Limit 900000000\n restart\n goto Bank\n tap BankTalk\n tap ToDeposit");
    Deposit("0", "amount");
    Deposit("99", "$100 at least");
    Deposit("777777779", "nice and clean");
    EXPECT_NE(Account().Bank, 777'777'779 - 777'777'779 / 20);
}

TEST_F(BankScreenTest, ARefusalBringsTheServersLimitAndBalances) {
    Play("tap ToDeposit");
    Deposit("1000", "nice and clean");
    Play("set Deposit.Amount 24800");
    Deposit("1000", "up to $200");
    Play("expect text \"$200 left\"\n set Money '{\"Cash\": 60, \"Safe\": 60}'");
    Deposit("200", "Deposit less");
    EXPECT_EQ(Account().Money, (Money_Json{60, 60}));

    Play("set HasBankAccount 0");
    Deposit("100", "need a bank account");
    Play("expect ToOpenAccount");
}

TEST_F(BankScreenTest, NeitherALoggedCallNorAReportHoldsThePin) {
    Play("player Vera veteran\n for Vera set HasBankAccount 1\n tap ToDeposit");
    Deposit("1000", "nice and clean");
    Play("tap Back\n tap ToTransfer\n tap UsernameInput\n type Vera\n tap AmountInput\n type 100");
    Play("tap PasswordInput\n type 9157\n reply TransferMoney 99\n tap Confirm\n tap OK\n tap Confirm\n tap OK");

    const auto events = Session.Server().Stored().Events.List();
    EXPECT_EQ(std::ranges::count(events, "TransferMoney", &TelemetryEvent::Name), 2);
    for (const TelemetryEvent& event : events) EXPECT_THAT(event.Payload, Not(testing::HasSubstr("9157")));
}

class WeddingHallTest : public GameTest {
protected:
    void SetUp() override {
        Play("start veteran female");
        for (const char* suitor : {"Anton", "Bruno", "Carl"}) {
            Play(fmt::format("player {} veteran", suitor));
            Suitors.push_back({Session.IDOf(suitor), suitor});
        }
        SetProposals(Suitors);
        Play("restart\n goto WeddingHall\n tap Marry\n tap ToProposals");
    }

    void SetProposals(const std::vector<Identifier_Json>& proposers) {
        Session.Server().Edit(Session.PlayerID(), [&](server::Call& call) { call.Player.Proposals = {proposers}; });
    }

    std::vector<Identifier_Json> Suitors;
};

TEST_F(WeddingHallTest, AMarkStaysWithItsPlayerThroughARefresh) {
    Play("tap Request1/Accept");
    SetProposals({Suitors[1], Suitors[2]});
    Play("slow frames 0.1\n wait 605");
    ASSERT_EQ(Account().Marriage.Proposals.size(), 2);
    Play("tap Done\n tap Yes\n until text \"You married Bruno\"\n tap OK");
    EXPECT_EQ(Session.Server().Read(Session.PlayerID()).Married->Name, "Bruno");
}

TEST_F(WeddingHallTest, NewsOfProposalsComesWithoutTheTenMinutes) {
    SetProposals({});
    Play("tap Done\n tap ToProposals\n until text \"Nobody has asked\" 1");
    SetProposals({Suitors[0]});
    Play("tap Done\n until ToProposals/Hint 1");
}

TEST_F(WeddingHallTest, WhoProposedIsToldOfTheYes) {
    Play("tap Done\n tap ToPropose\n marry Carl\n tap Back");
    Play("until text \"You married Carl\" 2\n tap OK\n until Divorce");
}

TEST_F(WeddingHallTest, MarksOutliveANoOrEscapeButNeverAReply) {
    Play("tap Request2/Deny\n tap Done\n until text \"Send your answers\"\n key Escape\n wait 0.5");
    Play("tap Done\n tap No\n tap CloseButton\n until text \"Send your answers\"\n tap No");
    Play("tap Marry\n tap ToProposals\n tap Request2/Accept");
    SetProposals({});
    Play("reply UpdateProposals 3\n tap Done\n tap Yes\n tap OK");
    Play("expect no ToProposals/Hint\n tap CloseButton\n until no MarriageUI 1");
}

TEST_F(WeddingHallTest, AYesThatIsSentOnClosingIsAnnouncedOnce) {
    Play("tap Request0/Accept\n tap Done\n tap No\n tap CloseButton\n tap Yes");
    Play("until text \"You married\"\n tap OK\n wait 1\n expect no text \"You married\"\n expect Divorce");
}

TEST_F(WeddingHallTest, TheHallFollowsAMarriageAndADivorceMadeElsewhere) {
    Play("marry Carl\n tap Request0/Accept\n tap Done\n tap Yes\n until text \"To Carl\"\n tap OK\n expect Divorce");
    Play("for Carl set Married '\"0\"'\n tap MenuButton\n tap PartnerButton\n until Single");
    EXPECT_TRUE(IsShown("Marry"));
}

}  // namespace
}  // namespace game
