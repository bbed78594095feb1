/*
 * Checks OperatingSystem and the services that it makes reachable through Get(): preferences,
 * credentials, notifications and links. The desktop behind them is a fake that notes requests or
 * one that hangs. Requests reach it away from the calling thread, so a test steps until an answer
 * has come, or shuts the system down before it reads the notes. Restart stands for quitting and
 * starting again with the same folder and desktop, and the time is handed to Step, so no schedule
 * depends on the real clock.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <cstdlib>
#include <fstream>
#include <future>
#include <map>
#include <optional>
#include <thread>

#include "engine/core/Log.h"
#include "engine/os/OperatingSystem.h"
#include "engine/os/SecureRandom.h"

namespace engine {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
namespace fs = std::filesystem;

// A fixed moment, which keeps schedules independent of the day the tests run.
constexpr DateTime NOON = std::chrono::sys_days(2030y / 1 / 15) + 12h;

// Notes what it is asked to do. Read it only after the system has shut down.
struct FakeDesktop : Desktop {
    void StoreSecret(const std::string& name, const std::string& secret) override { Secrets[name] = secret; }
    std::optional<std::string> FindSecret(const std::string& name) override {
        return Secrets.contains(name) ? std::optional(Secrets[name]) : std::nullopt;
    }
    void RemoveSecret(const std::string& name) override { Secrets.erase(name); }
    void Notify(const std::string& title, const std::string& text, EImportance importance) override {
        // A leading "!" marks high importance, so one string shows the text and the channel's
        // importance together.
        Shown.push_back((importance == EImportance::High ? "!" : "") + title + ": " + text);
    }
    void Browse(const std::string& address) override { Opened.push_back(address); }

    std::map<std::string, std::string> Secrets;
    std::vector<std::string> Shown;
    std::vector<std::string> Opened;
};

// A keyring whose prompt nobody answers, and a notification service that hangs.
struct StuckDesktop : Desktop {
    void StoreSecret(const std::string&, const std::string&) override { GivenUp.wait(); }
    void Notify(const std::string&, const std::string&, EImportance) override { GivenUp.wait(); }
    // Frees every call that waits above. A promise can be fulfilled only once, so a second call
    // would throw.
    void GiveUp() override { Patience.set_value(); }

    std::promise<void> Patience;
    // Taken from the promise, which therefore has to be declared first. It is shared because more
    // than one call may wait on it.
    const std::shared_future<void> GivenUp = Patience.get_future();
};

class OperatingSystemTest : public testing::Test {
protected:
    OperatingSystemTest() {
        // Comes before Restart so that warnings from the very first start are caught too.
        Log::Redirect([this](Log::ELevel, std::string_view line) { Warnings.emplace_back(line); });
        Restart();
    }
    ~OperatingSystemTest() override {
        // The system goes first, as it may still save and log while it shuts down. Then the log
        // lets go of this object, and only then is the folder removed.
        System.reset();
        Log::Redirect({});
        fs::remove_all(Root);
    }

    // emplace destroys the old system before it builds the new one, so the new one finds all that
    // was saved on quitting.
    void Restart() { System.emplace(Host{.DataFolder = Folder, .Session = Session}); }

    void StepUntil(const std::function<bool()>& isDone) {
        // Gives up after 10,000 rounds of at least a millisecond, so about ten seconds or more.
        // The time handed over stays at NOON, so waiting here doesn't move a schedule on.
        for (int i = 0; i < 10'000 && !isDone(); ++i) {
            std::this_thread::sleep_for(1ms);
            System->Step(NOON);
        }
        EXPECT_TRUE(isDone());
    }

    std::optional<std::string> LoadPassword() {
        // The outer optional tells whether an answer has come, the inner one whether there was a
        // secret.
        std::optional<std::optional<std::string>> answer;
        Credentials::Get().Load("Password", [&](const auto& secret) { answer = secret; });
        // The answer must not come from within Load, only from a later step.
        EXPECT_FALSE(answer.has_value());
        StepUntil([&] { return answer.has_value(); });
        return answer.value_or("no answer");
    }

    // The random name keeps runs at the same time apart. The profile lies one level below, so that
    // a test can put a file in the way of its parent.
    const fs::path Root = fs::temp_directory_path() / fmt::format("os-test-{}", SecureRandom::Below(1u << 31));
    const fs::path Folder = Root / "profile";
    const std::shared_ptr<FakeDesktop> Session = std::make_shared<FakeDesktop>();
    std::vector<std::string> Warnings;
    // Declared last, so it's destroyed before the desktop and the warnings that it uses.
    std::optional<OperatingSystem> System;
};

TEST_F(OperatingSystemTest, PreferencesOutliveTheRunAndArePrivate) {
    // Holds tabs, line breaks and backslashes, which mean something in the file's own format, and
    // letters outside ASCII.
    const std::string awkward = "tab\tline\nend\\\\ çğş \\";
    Preferences::Get().SetInt("Language", -3);
    Preferences::Get().SetString("Name", awkward);
    System->Step(NOON);
    Restart();

    const Preferences& preferences = Preferences::Get();
    EXPECT_EQ(preferences.GetInt("Language"), -3);
    // -3 is no index into 7 entries, so the fallback 1 is returned.
    EXPECT_EQ(preferences.GetIndex("Language", 7, 1), 1);
    EXPECT_EQ(preferences.GetString("Name"), awkward);
    // The key exists but holds a string, so a request for a number gets the default.
    EXPECT_EQ(preferences.GetInt("Name", 9), 9);
    EXPECT_EQ(fs::status(Folder).permissions(), fs::perms::owner_all);
    EXPECT_EQ(fs::status(Folder / "preferences").permissions(), fs::perms::owner_read | fs::perms::owner_write);
    EXPECT_THAT(Warnings, IsEmpty());
}

TEST_F(OperatingSystemTest, DamagedPreferencesGiveDefaultsAndAWarning) {
    fs::create_directories(Folder);
    // The first line is fine each time, yet "a" must be gone too: a damaged file is dropped as a
    // whole. The cases include a missing "end", a line cut short, a number too large for an int,
    // and a byte that never occurs in UTF-8.
    for (const char* rest : {"", "b\tint\t2", "b\tint\t99999999999\t\nend", "b\tfloat\t1\t\nend", "\xff\n\\"}) {
        std::ofstream(Folder / "preferences") << "a\tint\t1\t\n" << rest;
        Warnings.clear();
        Restart();
        EXPECT_FALSE(Preferences::Get().HasKey("a")) << rest;
        EXPECT_THAT(Warnings, SizeIs(1)) << rest;
    }
}

TEST_F(OperatingSystemTest, AFailedSaveWarnsAndKeepsTheValueForThisRun) {
    // A file in the parent's place makes creating the folder fail whatever rights the user has.
    std::ofstream(Root) << "a file where the folder should be";
    Preferences::Get().SetInt("a", 1);
    StepUntil([&] { return !Warnings.empty(); });
    EXPECT_EQ(Preferences::Get().GetInt("a"), 1);
}

TEST_F(OperatingSystemTest, APasswordIsRememberedOnlyByAKeyring) {
    Credentials::Get().Store("Password", "swordfish");
    Restart();
    EXPECT_EQ(LoadPassword(), "swordfish");
    // The password came back from the desktop's keyring, and nothing was written to disk.
    EXPECT_FALSE(fs::exists(Folder));
    Credentials::Get().Remove("Password");
    EXPECT_EQ(LoadPassword(), std::nullopt);

    // Without a desktop there is no keyring. Storing is allowed but remembers nothing, not even
    // for this run.
    System.emplace(Host{});
    Credentials::Get().Store("Password", "swordfish");
    EXPECT_EQ(LoadPassword(), std::nullopt);
}

TEST_F(OperatingSystemTest, AStuckServiceHoldsUpNeitherSavingNorQuitting) {
    const std::function<void()> requests[] = {[] { Credentials::Get().Store("Password", "swordfish"); },
                                              [this] {
                                                  // Puts the clock a minute before the notification is
                                                  // due. The steps at NOON in StepUntil then make it
                                                  // fire and hang.
                                                  System->Step(NOON - 1min);
                                                  LocalNotifications::Get().Schedule({1, "low", "Jail", "free", NOON});
                                              }};
    for (const auto& request : requests) {
        System.emplace(Host{.DataFolder = Folder, .Session = std::make_shared<StuckDesktop>()});
        request();
        Preferences::Get().SetInt("a", 1);
        // The file must appear while the service is still stuck.
        StepUntil([&] { return fs::exists(Folder / "preferences"); });
        // Has to return as well. It is GiveUp that lets the waiting call go.
        System.reset();
        // Otherwise the next round would find the old file and pass at once.
        fs::remove_all(Folder);
    }
}

TEST_F(OperatingSystemTest, NotificationsFireOnceInOrderAndReplaceByID) {
    System->Step(NOON);
    LocalNotifications& notifications = LocalNotifications::Get();
    notifications.RegisterChannel({.ID = "high", .Importance = EImportance::High});
    // The second entry with ID 1 takes the place of this one, so nothing is shown after one
    // minute. Of the two due after two minutes, "d" sorts before "f", which puts the wheel first.
    // The two "Daily" ones share a group and a time and become one notification, with the first
    // title and both texts.
    notifications.Schedule({1, "high", "Jail", "replaced", NOON + 1min});
    notifications.Schedule({1, "high", "Jail", "free", NOON + 2min, "", "f"});
    notifications.Schedule({2, "high", "Wheel", "ready", NOON + 2min, "", "d"});
    notifications.Schedule({3, "low", "Jobs", "new", NOON + 3min, "Daily"});
    notifications.Schedule({4, "low", "Blood", "cheap", NOON + 3min, "Daily"});
    notifications.Schedule({5, "low", "Race", "cancelled", NOON + 1min});
    notifications.Schedule({6, "low", "Heist", "not yet", NOON + 5min});
    notifications.Cancel(5);
    // Steps at one, two, three and four minutes, so the one due after five must not show.
    for (auto time = 1min; time < 5min; ++time) System->Step(NOON + time);
    System.reset();

    EXPECT_THAT(Session->Shown, ElementsAre("!Wheel: ready", "!Jail: free", "Jobs: new\ncheap"));
}

TEST_F(OperatingSystemTest, TheScheduleOutlivesTheRunButWhatWasMissedIsDropped) {
    LocalNotifications::Get().Schedule({1, "low", "Jail", "missed", NOON + 1min});
    LocalNotifications::Get().Schedule({2, "low", "Heist", "kept", NOON + 2h});
    Restart();
    // The first step after the restart comes when "missed" is long overdue, so it's dropped rather
    // than shown late. The other fires an hour later, exactly when due.
    System->Step(NOON + 1h);
    System->Step(NOON + 2h);
    Restart();

    EXPECT_THAT(Session->Shown, ElementsAre("Heist: kept"));
    // What has fired is also gone from the saved schedule, or it would be pending again after the
    // last restart.
    EXPECT_THAT(LocalNotifications::Get().GetPending(), IsEmpty());
}

TEST_F(OperatingSystemTest, OnlyWebAddressesAreOpened) {
    // Besides other schemes, this covers text that a command would take for an option, and web
    // addresses with a space or a line break in them.
    for (const char* address :
         {"", "file:///etc/passwd", "--help", "javascript:alert(1)", "http://a b", "http://a\n"}) {
        EXPECT_FALSE(System->OpenLink(address)) << address;
    }
    EXPECT_TRUE(System->OpenLink("https://example.org/?a=1&b=$(x)"));
    System.reset();
    // The characters that mean something to a shell must arrive unchanged.
    EXPECT_THAT(Session->Opened, ElementsAre("https://example.org/?a=1&b=$(x)"));
}

TEST(Locale, ReadsLanguageRegionAndConventionsFromAName) {
    using Facts = std::tuple<std::string, std::string, bool, bool>;
    // Case, the separator and the suffix after "." or "@" don't matter. "C" counts as English
    // without a region, and an empty region gets metric units and the 24-hour clock.
    const std::map<std::string, Facts> cases{{"en_US.UTF-8", {"en", "US", false, false}},
                                             {"en-us", {"en", "US", false, false}},
                                             {"fr_FR@euro", {"fr", "FR", true, true}},
                                             {"tr", {"tr", "", true, true}},
                                             {"C.UTF-8", {"en", "", true, true}}};
    for (const auto& [name, facts] : cases) {
        const Locale locale = Locale::FromName(name);
        EXPECT_EQ(Facts(locale.Language, locale.Region, locale.bIsMetric, locale.bIs24Hour), facts) << name;
    }
}

TEST(Locale, OnlyTheSystemLocaleFollowsTheEnvironment) {
    // Each of these would take precedence over LANG, so a value from the machine running the test
    // could change the outcome.
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LC_MEASUREMENT"}) unsetenv(variable);
    setenv("LANG", "en_US.UTF-8", true);
    setenv("LC_TIME", "it_IT.UTF-8", true);
    // Five hours behind UTC with no daylight saving. The C library notices the change through
    // tzset.
    setenv("TZ", "EST5", true);
    tzset();

    const Locale system = Locale::FromSystem();
    EXPECT_EQ(system.Region, "US");
    EXPECT_FALSE(system.bIsMetric);
    // The clock follows LC_TIME, which is Italian, while region and units come from LANG.
    EXPECT_TRUE(system.bIs24Hour);
    EXPECT_EQ(system.ToLocal(NOON).time_since_epoch(), NOON.time_since_epoch() - 5h);
    // A default locale ignores the time zone and leaves the time in UTC.
    EXPECT_EQ(Locale{}.ToLocal(NOON).time_since_epoch(), NOON.time_since_epoch());
}

}  // namespace
}  // namespace engine
