/*
 * Tests the free green container: one for each cooldown, added to a single stack until that is
 * full.
 */
#include "server/steps/Inventory.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

// Shakes, and looks at the green containers.
class ShakeAndWinTest : public FunctionTest {
protected:
    // Throws if the player owns no container, which fails the test.
    LootBoxInstance Stack() { return AllOwned<LootBoxInstance>(Me(), Items()).at(0); }
};

TEST_F(ShakeAndWinTest, GivesOneGreenContainerForEachCooldown) {
    const Json won = Invoke(API::ShakeAndWin);
    EXPECT_EQ(Require<std::string>(won, JsonKeys::InstanceID), Stack().InstanceID);
    EXPECT_EQ(Stack().ItemID, Catalog::GREEN_CONTAINER_ID);

    Server.Skip(Title().CooldownTimes.ShakeAndWin - 1s);
    EXPECT_EQ(Require<TimeSpan>(Refused(API::ShakeAndWin), JsonKeys::Time), 1s);

    Server.Skip(1s);
    // An equal answer means the same instance ID, so the second container joined the first stack.
    EXPECT_EQ(Invoke(API::ShakeAndWin), won);
    EXPECT_EQ(Stack().NumofInstances, 2);
}

TEST_F(ShakeAndWinTest, AFullStackCostsNoCooldown) {
    Edit([](Call& call) { Grant(call, call.Items.AllLootBoxes.At(Catalog::GREEN_CONTAINER_ID), MAX_CONTAINERS - 1); });
    Invoke(API::ShakeAndWin);
    EXPECT_EQ(Stack().NumofInstances, MAX_CONTAINERS);

    Server.Skip(Title().CooldownTimes.ShakeAndWin);
    // The cooldown is over, so this refusal comes from the full stack and carries no remaining
    // time.
    EXPECT_EQ(Refused(API::ShakeAndWin), 0);
}

}  // namespace
}  // namespace server
