/*
 * Drives one whole police chase for each wanted level with the autopilot, then compares the
 * server's player with the game's. A run ends by itself or is quit after 45 s; either way the
 * reward card must be up before the server is read, because the comparison needs the settled
 * result.
 */
#include "game/driving/DriveTest.h"
#include "game/driving/Road.h"
#include "game/driving/run/DriveFinishLine.h"

namespace game {
namespace {

struct Chase {
    int Level;
    std::string_view Vehicle;
    uint64_t Seed;
};

class LongChase : public DriveTest, public testing::WithParamInterface<Chase> {
protected:
    // Runs after the base constructor and so replaces its stride of 4.
    LongChase() : DriveTest({.Seed = GetParam().Seed}) { Session.SetStride(6); }
};

// However it ends, the server believes it, and both sides are left with the same car.
TEST_P(LongChase, IsSettledWithoutACheatMark) {
    StartRace("on", GetParam().Vehicle, GetParam().Level);
    const DriveGameplay& run = Run();
    Play("drive 8");
    SendFirstCop();
    // Nearer, so that the line is crossed with the police behind; the server's clock makes up for the road.
    Play("skip 40");
    Object& finish = run.FinishLine->Owner();
    // Halving x brings the line closer to zero: one at -4000 moves to -2000.
    finish.SetPosition({finish.Position().x / 2, Road::CENTER_Y});
    playtest::Autopilot driver;
    Session.RunUntil(45, [&] {
        driver.Drive(run);
        const Vec2 place = run.Player().Position();
        EXPECT_LT(std::abs(place.y - Road::CENTER_Y), Road::LANES_EACH_WAY * Road::LANE_WIDTH) << "left the road";
        // The car drives towards lower x. With the line at -2000 it may reach -2005 before the run
        // has to count as finished.
        EXPECT_TRUE(place.x > finish.Position().x - 5 || run.HasPlayerFinished()) << "skipped the line";
        return run.HasEnded() || HasFailure();
    });
    if (!run.HasEnded()) Play("tap WayOut\n tap Quit");
    AwaitCards();

    const server::Player player = OnServer();
    EXPECT_EQ(ToJson(player.BanMeter), ToJson(BanMeter_Json{}));
    // Rebuilt from the server's item with the game's own definition, so both cars can be compared
    // field by field.
    const VehicleInstance stored(*Newest().Definition, player.Inventory.back());
    const auto state = [](const VehicleInstance& car) {
        return std::tuple(car.CurrentArmor, car.Condition, car.SpeedPoints, car.bIsImpounded, car.UnimpoundFee.Money);
    };
    EXPECT_EQ(state(stored), state(Newest()));
    EXPECT_EQ(player.CurrentVehicle, Account().CurrentVehicle);
}

constexpr Chase EVERY_LEVEL[] = {{1, "00_027", 1}, {2, "00_001", 2}, {3, "00_019", 3}, {4, "00_004", 4},
                                 {5, "00_015", 5}, {6, "00_001", 6}, {7, "00_019", 7}};

// Gives each case a readable name, such as Level1In00_027.
INSTANTIATE_TEST_SUITE_P(Driving, LongChase, testing::ValuesIn(EVERY_LEVEL), [](const auto& test) {
    return fmt::format("Level{}In{}", test.param.Level, test.param.Vehicle);
});

}  // namespace
}  // namespace game
