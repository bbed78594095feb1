#include "game/driving/DriveTest.h"
#include "game/driving/Road.h"
#include "game/driving/run/DriveFinishLine.h"
#include "rules/Limits.h"

namespace game {
namespace {

struct Chase {
    int Level;
    std::string_view Vehicle;
    uint64_t Seed;
};

class LongChase : public DriveTest, public testing::WithParamInterface<Chase> {
protected:
    LongChase() : DriveTest({.Seed = GetParam().Seed}) {}
};

// However it ends, the server believes it, and both sides are left with the same car.
TEST_P(LongChase, IsSettledWithoutACheatMark) {
    StartRace("on", GetParam().Vehicle, GetParam().Level);
    const DriveGameplay& run = Run();
    playtest::Autopilot driver;
    Session.RunUntil(150, [&] {
        driver.Drive(run);
        const Vec2 place = run.Player().Position();
        EXPECT_LT(std::abs(place.y - Road::CENTER_Y), Road::LANES_EACH_WAY * Road::LANE_WIDTH) << "left the road";
        EXPECT_TRUE(place.x > run.FinishLine->Owner().Position().x - 5 || run.HasPlayerFinished())
            << "skipped the line";
        return run.HasEnded() || HasFailure();
    });
    if (!run.HasEnded()) Play("tap Quit");
    AwaitCards();

    const server::Player player = OnServer();
    EXPECT_EQ(ToJson(player.BanMeter), ToJson(BanMeter_Json{}));
    EXPECT_EQ(player.Inventory.back().CustomData, Newest().CustomData());
    EXPECT_EQ(player.CurrentVehicle, Account().CurrentVehicle);
}

// Each wanted level in a slow car and in a fast one, each with a seed of its own.
std::vector<Chase> EveryLevel() {
    constexpr std::array SLOW{"00_001", "00_004", "00_015"};
    constexpr std::array FAST{"00_019", "00_027"};
    std::vector<Chase> chases;
    for (int level = 1; level <= MAX_CONDITION_LEVEL; ++level) {
        for (const auto vehicle : {SLOW[level % SLOW.size()], FAST[level % FAST.size()]}) {
            chases.push_back({level, vehicle, chases.size() + 1});
        }
    }
    return chases;
}

INSTANTIATE_TEST_SUITE_P(Driving, LongChase, testing::ValuesIn(EveryLevel()), [](const auto& test) {
    return fmt::format("Level{}In{}", test.param.Level, test.param.Vehicle);
});

}  // namespace
}  // namespace game
