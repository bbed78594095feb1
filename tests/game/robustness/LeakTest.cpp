#include <malloc.h>
#include <sqlite3.h>

#include <cstdlib>

#include "engine/assets/Assets.h"
#include "engine/core/Random.h"
#include "engine/scene/Scene.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/map/MapIcon.h"
#include "game/stage/GameManager.h"
#include "playtest/driver/Autopilot.h"
#include "playtest/driver/monkey/Accomplice.h"
#include "strings/Places.h"
#include "support/game/GameTest.h"

// It is there only under the sanitizers, whose heap is their own.
extern "C" [[gnu::weak]] size_t __sanitizer_get_current_allocated_bytes();

namespace game {
namespace {

constexpr int PLACE_CHANGES = 200;
constexpr int WARM_UP_ROUNDS = 2;
// Lists that keep their room may still grow a little, and new figures bring new glyphs. A place that left a hundred
// bytes behind would exceed the one, and twenty rounds that each left two kilobytes the other. After mini-games the
// count of assets wavers by one, either way, however many rounds there were.
struct Slack {
    double Bytes = 0;
    double Assets = 0;
};
constexpr Slack TOUR_SLACK{.Bytes = 16 * 1024};
constexpr Slack ROUNDS_SLACK{.Bytes = 40 * 1024, .Assets = 1};
// More than the fullest skyline brings at once.
constexpr int MOST_COMPONENTS = 8000;

// One round shows a lost object. Memory takes more, which are too slow for every check: set LEAK_ROUNDS=20.
int Rounds() {
    const char* asked = std::getenv("LEAK_ROUNDS");
    return asked ? std::stoi(asked) : 2;
}

// Without the server's database, which is in memory here and keeps a log.
size_t AllocatedBytes() {
    const size_t all = __sanitizer_get_current_allocated_bytes ? __sanitizer_get_current_allocated_bytes()
                                                               : mallinfo2().uordblks + mallinfo2().hblkhd;
    return all - sqlite3_memory_used();
}

class LeakTest : public GameTest {
protected:
    struct Census {
        size_t Objects = Scene::Get().Top().Tree().size();
        size_t HeldAssets = Assets::Get().HeldCount();
        size_t Bytes = AllocatedBytes();
    };

    void Visit(std::string_view place) {
        GameManager::Instance->ChangePlace(place);
        Session.Until(place, [] { return !GameManager::Instance->bIsLoadingPlace && !Assets::Get().IsLoading(); });
        Session.RunFrames(2);
    }

    // It always ends in the same place with the same bystanders, so that two counts can be compared.
    Census Tour(int changes) {
        std::vector<std::string> places;
        for (const MapIcon* icon : Scene::Get().Root().FindAllInChildren<MapIcon>()) places.push_back(icon->PlaceName);
        for (int i = 0; i < changes; ++i) Visit(places.at(i % places.size()));
        Visit(Places::JailCell);
        Random::Looks() = Random();
        Visit(Places::GunStore);
        return {};
    }

    static void ExpectSame(const Census& after, const Census& before, Slack slack) {
        EXPECT_EQ(after.Objects, before.Objects);
        EXPECT_NEAR(after.HeldAssets, before.HeldAssets, slack.Assets);
        EXPECT_NEAR(after.Bytes, before.Bytes, slack.Bytes);
    }
};

TEST_F(LeakTest, ChangingPlaceLeavesNothingBehind) {
    Play("start veteran");
    // The first visits fill what is kept on purpose, such as glyphs.
    const Census before = Tour(PLACE_CHANGES / 5);
    ExpectSame(Tour(PLACE_CHANGES), before, TOUR_SLACK);
}

// Each round plays for a moment and takes the quickest end.
class MiniGameLeakTest : public LeakTest {
protected:
    MiniGameLeakTest() {
        Play("start veteran\n dice low\n slow frames 0.25");
        // The scene's lists of components keep their room, and so must not grow while bytes are counted.
        Object& crowd = Scene::Get().Root().AddChild("Crowd");
        for (int i = 0; i < MOST_COMPONENTS; ++i) crowd.Add<Component>();
        crowd.Destroy();
        Session.RunFrames(2);
    }

    void ExpectNothingLeftBy(const Action& round) {
        const auto play = [&](int rounds) {
            for (int i = 0; i < rounds; ++i) {
                round();
                Play("clear\n skip 3600");
            }
            Play("wait 10 # for the last sounds to end");
            return Tour(0);
        };
        const Census before = play(WARM_UP_ROUNDS);
        ExpectSame(play(Rounds()), before, ROUNDS_SLACK);
    }
    void ExpectNothingLeftBy(const char* steps) {
        ExpectNothingLeftBy([&] { Play(steps); });
    }

    void DriveAndGiveUp() {
        Play("drive 2");
        playtest::Autopilot::CurrentRun()->Abandon();
        Play("until CardSelectionUI");
    }
};

TEST_F(MiniGameLeakTest, Robbery) {
    ExpectNothingLeftBy(
        "goto GasStation\n tap Rob\n tap Punch\n wait 1.2\n tap Register\n wait 1\n tap Register times 3\n"
        "tap RunAway\n at Safehouse");
}

TEST_F(MiniGameLeakTest, Theft) {
    ExpectNothingLeftBy([this] {
        Play("goto CarDealership\n cops on\n tap Theft\n tap Continue");
        if (Session.RunUntil(3, [] { return IsShown("Buttons"); })) Play("tap Buttons");
        DriveAndGiveUp();
    });
}

TEST_F(MiniGameLeakTest, Race) {
    ExpectNothingLeftBy([this] {
        Play("goto StreetRace\n cops on\n tap Race\n tap RaceUI/Start");
        if (Session.RunUntil(3, [] { return IsShown("Buttons"); })) Play("tap Buttons");
        DriveAndGiveUp();
    });
}

TEST_F(MiniGameLeakTest, Raid) {
    ExpectNothingLeftBy(
        "offer medium accepted\n tap Exit\n tap HitmanJobIcon\n tap text Yes\n until HitmanJobRaidUI\n wait 2\n"
        "skip 1800\n tap Continue\n at Safehouse");
}

TEST_F(MiniGameLeakTest, Sniper) {
    ExpectNothingLeftBy(
        "offer easy accepted\n tap Exit\n tap HitmanJobIcon\n until HitmanJobSniperUI\n wait 1.2\n tap OpenScope\n"
        "tap Fire\n tap Continue\n at Safehouse");
}

TEST_F(MiniGameLeakTest, ShootingRange) {
    ExpectNothingLeftBy(
        "goto ShootingRange\n tap Practice\n tap Start\n wait 5\n tap 960 500 times 3\n until Done 120\n tap Done");
}

TEST_F(MiniGameLeakTest, Casino) {
    Play("set HasBankAccount 1\n restart\n at Safehouse\n dice high");
    ExpectNothingLeftBy(R"(goto Casino
                           tap RouletteMarker
                           tap Red
                           tap Play
                           until ResultText
                           tap LeaveRoulette
                           tap SlotsMarker
                           tap Spin
                           wait 11
                           tap LeaveSlots
                           goto Safehouse)");
}

TEST_F(MiniGameLeakTest, Heist) {
    // A knife never runs out.
    Play("own 03_001");
    playtest::Neighbour::MoveIn(Session, "Vera", EGender::Female);
    const playtest::Neighbour vera(Session, "Vera");
    ExpectNothingLeftBy([&] {
        Play("goto Heist\n tap Door\n tap Connect\n tap Create\n until Go");
        playtest::Accomplice driver(Session, vera);
        driver.JoinRoomOf("Marlowe");
        Play(R"(until DriverFarHUD
                tap Equip
                tap Category/Weapons
                tap WeaponsPanel/Melee
                tap WeaponsPanel/Slot0
                tap WeaponsPanel/Equip
                wait 0.5
                tap WeaponsPanel/Back
                tap Yes
                wait 0.5
                tap Category/Close
                tap Go
                until Continue
                tap Continue
                tap Leave
                until no HeistUI)");
    });
}

}  // namespace
}  // namespace game
