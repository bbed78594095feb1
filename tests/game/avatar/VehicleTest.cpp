#include "game/account/items/Items.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/Road.h"
#include "game/driving/physics/VehiclePhysics.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

class VehicleTest : public GameTest {
protected:
    VehicleTest() { Play("start veteran"); }

    IngameVehicle& Spawn(std::string_view itemID) {
        auto& vehicle = *Session.Spawn(itemID).Find<IngameVehicle>();
        vehicle.Initialize(&AllItems().AllVehicles.At(itemID), nullptr);
        return vehicle;
    }
};

TEST_F(VehicleTest, EveryOneHasItsPicturesAndABoxThatFitsItAndALane) {
    std::map<EVehicleType, int> listed;
    for (const Vehicle& item : AllItems().AllVehicles) {
        SCOPED_TRACE(item.ID);
        IngameVehicle& vehicle = Spawn(item.ID);
        vehicle.SetupTopView(false);
        const Vec2 box = VehiclePhysics::Of(vehicle).CarBody->Size;
        const Vec2 picture = vehicle.Physics->Owner().Find<SpriteRenderer>()->LocalBounds().Size();
        EXPECT_LT(box.y, Road::LANE_WIDTH);
        // The picture has a shadow and a margin round the body.
        EXPECT_NEAR(picture.x - box.x, 0.35f, 0.2f);
        EXPECT_NEAR(picture.y - box.y, 0.4f, 0.2f);
        EXPECT_GT(vehicle.Engine->GetPassByLength(), 0);
        EXPECT_EQ(item.IconIndex, listed[item.Type]++);
        vehicle.Owner().Destroy();
    }
    EXPECT_EQ(Assets::HoldNow<SpriteSet>("CarIcons")->Count(), listed[EVehicleType::Car]);
    EXPECT_EQ(Assets::HoldNow<SpriteSet>("MotorcycleIcons")->Count(), listed[EVehicleType::Motorcycle]);
    for (int tier = 1; tier < Vehicle::NUM_OF_RACE_TIERS; ++tier) {
        EXPECT_FALSE(AllItems().AllVehicles_SortedByRaceTier[tier].empty()) << "tier " << tier;
    }
}

TEST_F(VehicleTest, KeepsItsLayerInsideTheWindowAndHidesWhereItHasNoPlace) {
    IngameVehicle& vehicle = Spawn("00_001");
    for (const auto [min, max, expected] : {std::array{7, 7, 7}, {5, 10, 7}, {100, 0, 100}, {50, 0, 100}, {5, 10, 5}}) {
        vehicle.UpdateLayerOrder(min, max);
        EXPECT_EQ(vehicle.CurrentLayer, expected);
    }

    const Object& body = *vehicle.Owner().FindChild("CarRenderer");
    Session.Spawn("DefaultPlacements");
    vehicle.UpdatePlacement("Default");
    EXPECT_TRUE(body.IsActive());
    vehicle.UpdatePlacement("Nowhere");
    EXPECT_FALSE(body.IsActive());
}

}  // namespace
}  // namespace game
