/*
 * Tests bank accounts through the server's functions: opening one with a PIN, deposits with their
 * tax and limit, and transfers between players. OpenAccount sets up a veteran with an account and
 * writes the balance straight into the record, so that neither tax nor limit touches it. The other
 * helpers fill in the arguments, and those named Refused are for calls that must be turned down.
 * Replies are either a plain code or an object that also carries amounts.
 */
#include "rules/homes/Bank.h"

#include <gmock/gmock.h>

#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;
using testing::HasSubstr;
using testing::Not;

// The leading zeros belong to the PIN, so it has to travel as text; as a number it would be 42.
constexpr std::string_view PIN = "0042";
constexpr std::string_view OTHER_PIN = "7310";

class BankTest : public FunctionTest {
protected:
    // Makes the player a veteran, so a test that needs a low level has to set it afterwards. A
    // failed ASSERT_EQ leaves just this helper, and the test goes on.
    void OpenAccount(const Session& player, std::int64_t balance = 0) {
        Server.MakeVeteran(player.PlayerID);
        ASSERT_EQ(InvokeAs(player, API::OpenBankAccount, {{"Password", PIN}}), OpenAccountCode::Opened);
        Server.Edit(player.PlayerID, [&](Call& call) { call.Player.Bank = balance; });
    }

    Json Deposit(std::int64_t amount) { return Invoke(API::DepositMoney, {{"Type", 0}, {"Amount", amount}}); }
    Json RefusedDeposit(std::int64_t amount) { return Refused(API::DepositMoney, {{"Type", 0}, {"Amount", amount}}); }
    Json ChangePin(std::string_view from, std::string_view to) {
        return Invoke(API::BankChangePassword, {{"OldPassword", from}, {"NewPassword", to}});
    }
    Json Transfer(const Session& to, std::int64_t amount, std::string_view pin = PIN) {
        return Invoke(API::TransferMoney, {{"ID", to.PlayerID}, {"Amount", amount}, {"Password", pin}});
    }
    Json RefusedTransfer(std::string_view to, std::int64_t amount) {
        return Refused(API::TransferMoney, {{"ID", to}, {"Amount", amount}, {"Password", PIN}});
    }

    Session Bob = AddPlayer("Bob");
};

TEST_F(BankTest, AnAccountTakesTheLevelAndFourDigitsWhichAreStoredOnlySalted) {
    EXPECT_EQ(Refused(API::OpenBankAccount, {{"Password", PIN}}), OpenAccountCode::LevelTooLow);
    EXPECT_EQ(RefusedDeposit(100), DepositCode::NoAccount);
    EXPECT_EQ(ChangePin(PIN, OTHER_PIN), ChangePinCode::NoAccount);
    MakeVeteran();
    // "-123" and "1 23" have the right length but three digits. The last one takes four bytes in
    // UTF-8, yet is two characters and no ASCII digits.
    for (const char* pin : {"", "123", "12345", "12a4", "-123", "1 23", "١٢"}) {
        EXPECT_EQ(Refused(API::OpenBankAccount, {{"Password", pin}}), 1) << pin;
    }

    OpenAccount(Caller);
    OpenAccount(Bob);
    EXPECT_EQ(Refused(API::OpenBankAccount, {{"Password", OTHER_PIN}}), OpenAccountCode::AlreadyHave);
    // The quotes are part of the search, so the same four digits inside a longer stored value do
    // not count as a find.
    EXPECT_THAT(ToText(Me()), Not(HasSubstr("\"0042\"")));
    // Both chose the same PIN, so the stored values differ by their salt.
    EXPECT_NE(Me().Private.at("BankPin"), Server.Read(Bob.PlayerID).Private.at("BankPin"));
}

TEST_F(BankTest, WrongGuessesAtEitherCounterShutOutEvenTheRightPinForAWhile) {
    OpenAccount(Caller, 1000);
    OpenAccount(Bob);
    EXPECT_EQ(ChangePin(PIN, OTHER_PIN), ChangePinCode::Changed);
    // Four wrong guesses do not shut the account yet. The right PIN after them does not clear the
    // count, so the single wrong one at the other counter is the fifth and closes both.
    for (int i = 0; i < 4; ++i) EXPECT_EQ(Transfer(Bob, 100), TransferCode::WrongPin);
    EXPECT_EQ(Transfer(Bob, 100, OTHER_PIN).at("Bank"), 900);
    EXPECT_EQ(ChangePin(PIN, PIN), ChangePinCode::WrongPin);

    Server.Skip(14min);
    // These PINs are right but are answered like wrong ones. Trying them does not prolong the
    // wait, which ends 15 minutes after the fifth guess.
    EXPECT_EQ(Transfer(Bob, 100, OTHER_PIN), TransferCode::WrongPin);
    EXPECT_EQ(ChangePin(OTHER_PIN, PIN), ChangePinCode::WrongPin);
    Server.Skip(1min);
    EXPECT_EQ(Transfer(Bob, 100, OTHER_PIN).at("Bank"), 800);
}

TEST_F(BankTest, DepositsAreTaxedAndShareTheLimitOfOneWindow) {
    OpenAccount(Caller);
    Edit([](Call& call) {
        call.Player.Money = {.Cash = 50, .Safe = 2000};
        call.Player.Deposit.Limit = 500;
    });
    // The smallest deposit is 100.
    EXPECT_EQ(RefusedDeposit(99), 1);
    EXPECT_EQ(RefusedDeposit(501).at("Result"), DepositResult::OverLimit);
    // Of the 101, 5 are kept as tax and 96 arrive. The 50 in cash go first and the safe gives the
    // other 51, which leaves 1949.
    EXPECT_EQ(Deposit(101), Json(JsonObject({{"Result", 4}, {"Time", 1}})));
    EXPECT_EQ(Me().Bank, 96);
    EXPECT_EQ(Me().Money, (Money_Json{0, 1949}));

    Server.Skip(Title().CooldownTimes.Deposit - 1s);
    // The limit counts amounts before tax: 101 + 400 = 501 is too much, while 399 fills the 500
    // exactly. The window runs from the first deposit, so one second later the whole limit is free
    // again.
    EXPECT_EQ(RefusedDeposit(400), Json(JsonObject({{"Result", 0}, {"Limit", 500}, {"Amount", 101}})));
    EXPECT_EQ(Deposit(399).at("Time"), 0);
    Server.Skip(1s);
    EXPECT_EQ(Deposit(500).at("Time"), 1);
}

TEST_F(BankTest, ADepositNeedsMoneyAtHomeAndRoomInTheAccount) {
    OpenAccount(Caller, MAX_MONEY - 95);
    // After tax the 101 would add 96, one more than the 95 that fit.
    EXPECT_EQ(RefusedDeposit(101), Json(JsonObject({{"Result", 2}, {"Limit", 95}})));
    // 49 + 50 = 99, one short of the deposit.
    Edit([](Call& call) { call.Player.Money = {.Cash = 49, .Safe = 50}; });
    EXPECT_EQ(RefusedDeposit(100).at("Result"), DepositResult::MoneyShort);
}

TEST_F(BankTest, ATransferMovesAllOfItsAmountOrNothing) {
    // The caller has no account yet either, but what is wrong with the receiver is named first.
    EXPECT_EQ(RefusedTransfer(Caller.PlayerID, 100), TransferCode::ToSelf);
    EXPECT_EQ(RefusedTransfer("nobody", 100), TransferCode::NoReceiver);
    EXPECT_EQ(RefusedTransfer(Bob.PlayerID, 100), TransferCode::ReceiverHasNoAccount);
    OpenAccount(Bob, MAX_MONEY - 500);
    EXPECT_EQ(RefusedTransfer(Bob.PlayerID, 100), TransferCode::NoAccount);
    OpenAccount(Caller, 600);
    EXPECT_EQ(RefusedTransfer(Bob.PlayerID, 99), 1);
    // The caller's 600 would cover this, but Bob's account has room for 500.
    EXPECT_EQ(RefusedTransfer(Bob.PlayerID, 501), TransferCode::ReceiverFull);

    // Result 1 inside an object means success, unlike the plain 1 for too small an amount.
    EXPECT_EQ(Transfer(Bob, 450), Json(JsonObject({{"Result", 1}, {"Bank", 150}})));
    // Empties Bob's account as well, so that the refusal of 151 can come just from the caller's
    // 150.
    Server.Edit(Bob.PlayerID, [](Call& call) { EXPECT_EQ(std::exchange(call.Player.Bank, 0), MAX_MONEY - 50); });
    EXPECT_EQ(RefusedTransfer(Bob.PlayerID, 151), Json(JsonObject({{"Result", 0}, {"Bank", 150}})));
}

TEST_F(BankTest, ATransfersSenderIsNamedOnce) {
    OpenAccount(Caller, 1000);
    OpenAccount(Bob, 0);
    Transfer(Bob, 100);
    Transfer(Bob, 250);
    // Transfers from one sender are added up, 100 + 250 = 350. Reading the list clears it, so the
    // second refresh finds it empty.
    const auto gifts = Require<std::vector<Gift_Json>>(InvokeAs(Bob, API::RefreshData), JsonKeys::Gifts);
    ASSERT_EQ(gifts.size(), 1);
    EXPECT_EQ(std::pair(gifts[0].Name, gifts[0].Money), std::pair(Me().Name, std::int64_t{350}));
    EXPECT_TRUE(InvokeAs(Bob, API::RefreshData).at(JsonKeys::Gifts).as_array().empty());
}

TEST_F(BankTest, WhatANewcomerIsGivenStaysWithThemButForSmallGifts) {
    OpenAccount(Caller, 20'000);
    OpenAccount(Bob, 10'000);
    // Has to follow OpenAccount, which would raise the level again.
    Edit([](Call& call) { call.Player.Experience = call.Tuning.ExperienceLimits[call.Tuning.LevelLimits.Murder - 2]; });
    EXPECT_EQ(Transfer(Bob, 1500).at("Result"), TransferResult::Transferred);
    // Small gifts are limited in sum: 1500 + 501 = 2001 is over 2000.
    EXPECT_EQ(RefusedTransfer(Bob.PlayerID, 501), TransferCode::LevelTooLow);

    // What others have given them is theirs to give.
    InvokeAs(Bob, API::TransferMoney, {{"ID", Caller.PlayerID}, {"Amount", 5000}, {"Password", PIN}});
    // Bob's 5000 raise what may go out to 2000 + 5000 = 7000. With 1500 + 5500 that is used up, so
    // even 100 more is refused.
    EXPECT_EQ(Transfer(Bob, 5500).at("Result"), TransferResult::Transferred);
    EXPECT_EQ(RefusedTransfer(Bob.PlayerID, 100), TransferCode::LevelTooLow);
    MakeVeteran();
    // The balance stood at 20,000 - 1500 + 5000 - 5500 = 18,000, so it was the level and not the
    // money that held the caller back.
    EXPECT_EQ(Transfer(Bob, 10'000).at("Result"), TransferResult::Transferred);
}

}  // namespace
}  // namespace server
