/*
 * Exercises logins, names, credentials, recovery, bans, leaderboards and telemetry against a local
 * server, mostly through the game's client. The client takes a callback for success and one for
 * failure, and Poll delivers them; Try turns this into an error code and Fetch into an answer.
 * Tests that concern web pages, raw tickets or stored data talk to the server directly. Time
 * passes by Server.Skip, which lets links, tickets, bans and boards run out at once. The last test
 * covers the two ways of sending mail and needs no server.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include <fstream>
#include <map>

#include "backend/Client.h"
#include "local/ScratchFolder.h"
#include "server/steps/BanMeter.h"
#include "server/steps/Scores.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;
using backend::Client;
using backend::LoginResult;
using enum EErrorCode;
using testing::ElementsAre;
using testing::HasSubstr;

// Holds no value, because a call that succeeds leaves no error code to compare with.
constexpr std::optional<EErrorCode> OK;
constexpr std::string_view EMAIL = "alice@example.org";

// The account calls, made through the game's own client, which begins logged in as Alice.
class Accounts : public FunctionTest {
protected:
    // Logs in without creating anything: the account for this device must already exist when the
    // fixture starts.
    Accounts() { EXPECT_EQ(Try(&Client::LoginWithDevice, "Alice", false), OK); }

    // Returns the error code of a call, or OK. The old failure is cleared first, since a
    // successful call would otherwise seem to repeat it. Without a Poll before the check, the
    // outcome would not have arrived yet.
    template <class Method, class... Values>
    std::optional<EErrorCode> Try(Method method, const Values&... values) {
        Failure.reset();
        (Game.*method)(values..., {}, [this](const backend::Error& error) { Failure = error; });
        Game.Poll();
        return Failure ? std::optional{Failure->Code} : OK;
    }

    // Passes no failure callback: if the call fails, the result stays empty and value() throws,
    // which fails the test.
    template <class T, class Method, class... Values>
    T Fetch(Method method, const Values&... values) {
        std::optional<T> result;
        (Game.*method)(values..., [&](const T& answer) { result = answer; }, {});
        Game.Poll();
        return result.value();
    }

    void AddCredentials() { ASSERT_EQ(Try(&Client::AddUsernamePassword, "Alice", EMAIL, "first pass"), OK); }

    // Returns the last letter's token up to the end of its line, with the leading "token=" kept,
    // so that the text can serve both as a query string and as the start of a form.
    std::string MailedToken() {
        EXPECT_EQ(Try(&Client::SendRecoveryEmail, EMAIL), OK);
        const std::string& body = Server.Outbox().back().Body;
        const auto start = body.find("token=");
        return body.substr(start, body.find('\n', start) - start);
    }

    EHttpStatus Reset(const std::string& form) { return Server.Handle({"POST", "/reset", {}, {}, form}).Status; }

    std::vector<std::string> Ranking(std::string_view board) {
        std::vector<std::string> names;
        for (const auto& entry : Fetch<std::vector<LeaderboardEntry>>(&Client::GetLeaderboard, board, 0, 100)) {
            names.push_back(entry.DisplayName);
        }
        return names;
    }

    Client Game{Server.Connect()};
    // Written by the failure callback of Try and kept until the next Try, so a test can look at
    // the details behind the code it was given.
    std::optional<backend::Error> Failure;
};

TEST_F(Accounts, ALoginCarriesAllThatTheGameRequires) {
    MakeVeteran();
    const PlayerInfo info = Fetch<LoginResult>(&Client::LoginWithDevice, "Alice", false).Info;
    EXPECT_NO_THROW(Tuning::Parse(info.TitleData));
    EXPECT_NO_THROW(Catalog::Parse(Fetch<std::vector<CatalogItem>>(&Client::GetCatalog, "Items2")));
    for (const char* key :
         {"Money", "Bank", "SafeCapacity", "HealthPoints", "ArmorPoints", "HasBankAccount", "Deposit"}) {
        EXPECT_TRUE(info.ReadOnlyData.contains(key)) << key;
    }
    // These are left out altogether when there is nothing to tell, instead of being sent empty.
    for (const char* key : {"Married", "Private", "BanMeter"}) EXPECT_FALSE(info.ReadOnlyData.contains(key)) << key;
    // The level is expected as a quoted string inside the JSON text, not as a bare number.
    EXPECT_THAT(info.ReadOnlyData.at("CurrentWeapons"), HasSubstr(R"("Melee":"0")"));
    EXPECT_EQ(info.ReadOnlyData.at("Garage"), "1");
    EXPECT_EQ(info.Inventory.size(), 2u);
    EXPECT_EQ(info.Currency.at("CO"), Me().Coins);
    EXPECT_EQ(Require<Customizations_Json>(info.Data, "Customizations").Hair, "FemaleHair02");
    EXPECT_THAT(Fetch<std::vector<std::string>>(&Client::GetTags), ElementsAre("title.Brackenfold.Female"));
}

// An account exists from its first login on, before it has a name or a character. Logging in again
// must then work and bring the title data, but no player data.
TEST_F(Accounts, AHalfCreatedAccountCanLogIn) {
    EXPECT_EQ(Try(&Client::LoginWithDevice, "new", false), AccountNotFound);
    EXPECT_EQ(Try(&Client::LoginWithDevice, "new", true), OK);
    const PlayerInfo info = Fetch<LoginResult>(&Client::LoginWithDevice, "new", false).Info;
    EXPECT_TRUE(info.DisplayName.empty() && info.ReadOnlyData.empty() && info.TitleData.contains("VersionCheck"));
    EXPECT_TRUE(Fetch<std::vector<std::string>>(&Client::GetTags).empty());
    // The call itself succeeds, or Fetch would throw; the error is inside the function's result.
    EXPECT_TRUE(
        Fetch<backend::FunctionResult>(&Client::CallFunction, backend::FunctionRequest{"RefreshData"}).ScriptError);
}

TEST_F(Accounts, NamesFollowTheRuleAndAreUniqueInAnyCase) {
    AddPlayer("Bob");
    for (const char* name : {"", "0", "ab", "a b c", "a_b", "Zoë", "abcdefghijklmnopqrstuvwxyz"}) {
        EXPECT_EQ(Try(&Client::SetDisplayName, name), InvalidParams) << name;
    }
    // The caller already has a name and could not take a new one anyway, yet the clash with Bob is
    // what gets reported.
    EXPECT_EQ(Try(&Client::SetDisplayName, "bOB"), NameNotAvailable);
    // Repeating one's own name counts neither as a clash nor as a change.
    EXPECT_EQ(Try(&Client::SetDisplayName, "Alice"), OK);
    EXPECT_EQ(Fetch<std::string>(&Client::FindPlayer, "alice"), Caller.PlayerID);
    EXPECT_EQ(Try(&Client::FindPlayer, "Carol"), AccountNotFound);
}

TEST_F(Accounts, OnlyACharacterInTheMakingOrWithoutANameTakesOne) {
    EXPECT_EQ(Try(&Client::SetDisplayName, "Alicia"), InvalidParams);
    Edit([](Call& call) { call.Account.DisplayName.clear(); });
    EXPECT_EQ(Try(&Client::SetDisplayName, "Alicia"), OK);

    // Until the character is made, the name can still be changed, so a slip such as Bbo can be put
    // right.
    EXPECT_EQ(Try(&Client::LoginWithDevice, "new", true), OK);
    EXPECT_EQ(Try(&Client::SetDisplayName, "Bbo"), OK);
    EXPECT_EQ(Try(&Client::SetDisplayName, "Bob"), OK);
}

TEST_F(Accounts, CredentialsAreCheckedAndThenReplaceTheDevice) {
    // The device is the only way into the account so far, and unlinking it would shut the player
    // out.
    EXPECT_EQ(Try(&Client::UnlinkDevice, "Alice"), LastLoginMethod);
    // In turn: no domain, a domain without a dot, a leading hyphen that a mail program could take
    // for an option, and a line break that would start another header.
    for (const char* email : {"a.b@", "a@b", "-f@b.c", "a@b.c\nBcc: x@y.z"}) {
        EXPECT_EQ(Try(&Client::AddUsernamePassword, "Alice", email, "first pass"), InvalidEmailAddress) << email;
    }
    EXPECT_EQ(Try(&Client::AddUsernamePassword, "A", EMAIL, "first pass"), InvalidUsername);
    // Five characters but ten bytes in UTF-8. The length must be counted in characters, for the
    // accepted password on the next line has ten bytes as well.
    EXPECT_EQ(Try(&Client::AddUsernamePassword, "Alice", EMAIL, "ééééé"), InvalidPassword);
    AddCredentials();
    EXPECT_EQ(Try(&Client::AddUsernamePassword, "Alice", "b@example.org", "other pass"), AccountAlreadyLinked);
    EXPECT_EQ(Invoke(API::GetAccountInfo).at("IsEmailVerified"), 1);
    // Changes the contact address alone. The login by e-mail further down still uses the address
    // given with the credentials, in any case.
    EXPECT_EQ(Try(&Client::SetContactEmail, "other@example.org"), OK);
    EXPECT_EQ(Invoke(API::GetAccountInfo).at("IsEmailVerified"), 0);
    EXPECT_EQ(Try(&Client::UnlinkDevice, "Alice"), OK);

    EXPECT_EQ(Try(&Client::LoginWithDevice, "Alice", false), AccountNotFound);
    EXPECT_EQ(Try(&Client::LoginWithUsername, "Alice", "wrong pass"), InvalidUsernameOrPassword);
    EXPECT_EQ(Try(&Client::LoginWithEmail, EMAIL, "wrong pass"), InvalidEmailOrPassword);
    EXPECT_EQ(Try(&Client::LoginWithUsername, "Nobody", "first pass"), AccountNotFound);
    EXPECT_EQ(Try(&Client::LoginWithEmail, "Alice@Example.org", "first pass"), OK);

    // From here on the client acts for a second account, which cannot take an address that is in
    // use.
    EXPECT_EQ(Try(&Client::LoginWithDevice, "second", true), OK);
    EXPECT_EQ(Try(&Client::AddUsernamePassword, "Bob", EMAIL, "first pass"), EmailAddressNotAvailable);
}

TEST_F(Accounts, SecretsAreStoredOnlyAsHashesAndUnusedTicketsEnd) {
    AddCredentials();
    const Account stored = Server.Stored().Accounts.Find(Caller.PlayerID).value();
    // The encoded Argon2id hash names its own cost: 19456 KiB of memory and two passes.
    EXPECT_THAT(stored.PasswordHash, testing::StartsWith("$argon2id$v=19$m=19456,t=2,"));
    EXPECT_NE(stored.DeviceHash, "Alice");
    // The client got a ticket of its own at its login, so ending the fixture's ticket does not log
    // the client out.
    EXPECT_EQ(Server.Post({"/v1/logout", Caller.Ticket}).Status, 200);
    EXPECT_EQ(Server.Post({"/v1/news", Caller.Ticket}).Status, 401);
    // Each use renews the ticket. It lasts 87 days in three steps of 29, and then ends after 31
    // days without a call.
    for (int i = 0; i < 3; ++i) {
        Server.Skip(24h * 29);
        EXPECT_EQ(Try(&Client::GetNews), OK);
    }
    Server.Skip(24h * 31);
    EXPECT_EQ(Try(&Client::GetNews), NotAuthenticated);
}

TEST_F(Accounts, ARecoveryLinkWorksOnceAndNotForLong) {
    // No address belongs to the account yet, so there is nowhere to send a link.
    EXPECT_EQ(Try(&Client::SendRecoveryEmail, EMAIL), InvalidEmailAddress);
    AddCredentials();
    const std::string stale = MailedToken();
    Server.Skip(61min);
    EXPECT_EQ(Reset(stale + "&password=new+pass"), EHttpStatus::NotFound);

    const std::string token = MailedToken();
    EXPECT_THAT(Server.Handle({"GET", "/reset?" + token}).Body, HasSubstr("<form"));
    // What the query holds must not be repeated in the page as markup.
    EXPECT_THAT(Server.Handle({"GET", "/reset?token=<script>"}).Body, testing::Not(HasSubstr("script")));
    // A password that is refused does not use up the link: the next line succeeds with the same
    // token.
    EXPECT_EQ(Reset(token + "&password=short"), EHttpStatus::BadRequest);
    // The form is URL-encoded: the plus is a space, %C3%A4 is ä and %26 is an ampersand, as the
    // last login of this test confirms.
    EXPECT_EQ(Reset(token + "&password=new+p%C3%A4ss%26"), EHttpStatus::Ok);
    EXPECT_EQ(Reset(token + "&password=third+pass"), EHttpStatus::NotFound);

    // The reset also ended the client's ticket, the device login and the old password.
    EXPECT_EQ(Try(&Client::GetNews), NotAuthenticated);
    EXPECT_EQ(Try(&Client::LoginWithDevice, "Alice", false), AccountNotFound);
    EXPECT_EQ(Try(&Client::LoginWithUsername, "Alice", "first pass"), InvalidUsernameOrPassword);
    EXPECT_EQ(Try(&Client::LoginWithUsername, "Alice", "new päss&"), OK);
}

TEST_F(Accounts, ARecoverySpeaksThePlayersLanguage) {
    AddCredentials();
    const std::map<std::string_view, std::string_view> words{{"en", "password"},     {"es", "contraseña"},
                                                             {"fr", "mot de passe"}, {"it", "password"},
                                                             {"pt", "senha"},        {"tr", "şifre"}};
    for (const auto& [language, word] : words) {
        SCOPED_TRACE(language);
        ASSERT_EQ(Try(&Client::SetLanguage, language), OK);
        const std::string link = "/reset?" + MailedToken();
        const auto marked = HasSubstr(fmt::format(R"(lang="{}")", language));
        EXPECT_THAT(Server.Outbox().back().Body, HasSubstr(word));
        EXPECT_THAT(Server.Handle({"GET", link}).Body, AllOf(marked, HasSubstr(word), HasSubstr("<form")));
        // Past its time the link still opens a page in the player's language, only without the
        // form.
        Server.Skip(61min);
        EXPECT_THAT(Server.Handle({"GET", link}).Body, AllOf(marked, testing::Not(HasSubstr("<form"))));
    }
}

TEST_F(Accounts, AFullBanMeterBansForLongerAndThenForGood) {
    // Adds cheat marks until the number of bans goes up by one, so the test need not know how many
    // marks fill the meter.
    const auto fillMeter = [&] {
        for (const int bans = Me().BanMeter.Total; Me().BanMeter.Total == bans;) {
            Edit([](Call& call) { static_cast<void>(MarkCheat(call, 0)); });
        }
    };
    fillMeter();
    EXPECT_EQ(Try(&Client::GetNews), AccountBanned);
    ASSERT_EQ(Try(&Client::LoginWithDevice, "Alice", false), AccountBanned);
    EXPECT_THAT(Failure->Details.at("Cheating"), ElementsAre("2025-06-11T13:00:00"));
    Server.Skip(1h);
    // The meter starts again from zero after the ban, while the count of bans stays.
    EXPECT_EQ(TextOf(Invoke(API::GetBanMeter)), R"({"Meter":0,"Total":1})");

    // Three more bans make four in all, and the fourth has no end.
    for (int i = 0; i < 3; ++i) fillMeter();
    ASSERT_EQ(Try(&Client::LoginWithDevice, "Alice", false), AccountBanned);
    EXPECT_THAT(Failure->Details.at("Cheating"), ElementsAre("Indefinite"));
}

TEST_F(Accounts, LeaderboardsRankAndReset) {
    // The second that passes after each score gives equal scores different times. Bob and Alice
    // both have 200, and Bob ranks higher for having reached it first.
    const auto score = [&](const Session& player, int value) {
        Server.Edit(player.PlayerID, [=](Call& call) { RecordBest(call, call.Player, "SpeedRecord", value); });
        Server.Skip(1s);
    };
    const auto own = [&] {
        return Fetch<std::vector<LeaderboardEntry>>(&Client::GetLeaderboardAroundPlayer, "SpeedRecord", 1);
    };
    score(AddPlayer("Bob"), 200);
    score(AddPlayer("Carol"), 300);
    // A player without a score gets an empty list, not an error.
    EXPECT_TRUE(own().empty());
    score(Caller, 200);
    EXPECT_THAT(Ranking("SpeedRecord_Weekly"), ElementsAre("Carol", "Bob", "Alice"));
    // Positions count from zero, so third place is 2.
    EXPECT_EQ(own().at(0).Position, 2);
    EXPECT_EQ(own().at(0).PlayerID, Caller.PlayerID);

    Server.Skip(24h * 7);
    // Lower than her record of 200, but the weekly board has been reset and keeps its own best.
    // After two more weeks the monthly board is empty too, and the lasting one still says 200.
    score(Caller, 100);
    EXPECT_THAT(Ranking("SpeedRecord_Weekly"), ElementsAre("Alice"));
    EXPECT_EQ(Ranking("SpeedRecord_Monthly").size(), 3u);
    Server.Skip(24h * 14);
    EXPECT_TRUE(Ranking("SpeedRecord_Monthly").empty());
    EXPECT_EQ(own().at(0).Value, 200);
    // Not every statistic can be read as a leaderboard.
    EXPECT_EQ(Try(&Client::GetLeaderboard, "Experience", 0, 10), InvalidParams);
}

TEST_F(Accounts, EventsHoldNoArgumentsAndAreBounded) {
    Game.CallFunction({"UpdateTutorial", {{"Type", 1}, {"PIN", "4711"}}, -1, true}, {}, {});
    Game.SendTelemetry({"custom", "Steal", "steal_error", 1, std::string(30'000, 'x')});
    const std::vector<TelemetryEvent> events = Server.Stored().Events.List();
    ASSERT_EQ(events.size(), 2u);
    // The logged call keeps its result but neither of its arguments, one of which is a PIN.
    EXPECT_EQ(events[0].Payload, R"({"Result":2})");
    // The 30,000 characters are cut to 2000.
    EXPECT_EQ(events[1].Payload.size(), 2000u);
    Server.Skip(24h * 31);
    // Old events are gone once the server has handled a request after their time, and any simple
    // one will do here.
    Server.Handle({"GET", "/health"});
    EXPECT_TRUE(Server.Stored().Events.List().empty());
}

TEST_F(Accounts, TheLocalServerCanStandInTheWay) {
    Server.FailNext("news");
    // The failure is set for the news alone, so another call in between neither meets it nor uses
    // it up.
    EXPECT_EQ(Try(&Client::GetTags), OK);
    EXPECT_EQ(Try(&Client::GetNews), ServiceUnavailable);
    Server.AnswerNext("GetGang", 7);
    EXPECT_EQ(Fetch<backend::FunctionResult>(&Client::CallFunction, backend::FunctionRequest{"GetGang"}).Result, 7);
    Server.TimeOutNext();
    // The code is ignored, as there is none yet: the call is still pending. Its callback fills
    // Failure later, at the Poll after the timeout.
    Try(&Client::GetNews);
    EXPECT_EQ(Game.PendingCalls(), 1);
    Server.Skip(LocalServer::TIMEOUT);
    Game.Poll();
    EXPECT_EQ(Failure.value().Code, ServiceUnavailable);
}

TEST(Mail, ReachesTheProgramOrTheOutbox) {
    const ScratchFolder folder;
    const auto textOf = [](const std::filesystem::path& file) {
        std::ifstream stream{file};
        return std::string{std::istreambuf_iterator{stream}, {}};
    };
    const Letter letter{"o'hara@example.org", "Subject", "Body"};
    const std::filesystem::path program = folder.Path() / "sendmail";
    std::ofstream{program} << "#!/bin/sh\n{ echo \"$@\"; cat; } > \"$0.out\"\n";
    permissions(program, std::filesystem::perms::owner_all);

    SendmailMailer{program}.Send(letter);
    // The double hyphen ends the options, so that what follows can only be an address. The
    // apostrophe must arrive unchanged.
    EXPECT_THAT(textOf(folder.Path() / "sendmail.out"), testing::StartsWith("-i -- o'hara@example.org\nTo: o'hara"));
    // This program does nothing but exit with an error, which must not pass for a letter sent.
    EXPECT_THROW(SendmailMailer{"/bin/false"}.Send(letter), std::runtime_error);
    OutboxMailer{folder.Path() / "outbox"}.Send(letter);
    EXPECT_THAT(textOf(*std::filesystem::directory_iterator{folder.Path() / "outbox"}), testing::EndsWith("\n\nBody"));
}

}  // namespace
}  // namespace server
