#include <algorithm>
#include <limits>

#include "rules/crime/Collectables.h"
#include "server/core/Range.h"
#include "server/runner/Function.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

constexpr int UNKNOWN_TYPE = 2;
constexpr int UNKNOWN_PACKAGE = 3;

// How many packages are hidden in the city, and how much one holds.
struct PackageTuning {
    static constexpr std::string_view PATH = "crime/packages.json";
    void Check(const Content&) const {
        Expect(Count <= std::numeric_limits<int>::digits, "each package needs a bit of its own");
    }

    int Count = 0;
    Range<int> Units;
};
BOOST_DESCRIBE_STRUCT(PackageTuning, (), (Count, Units))

// Pays a hidden package out once, as far as there is room. Its goods wait for a player who has no warehouse yet.
Reply Collect(Call& call) {
    const int type = call.Arguments.Int("Type");
    const int index = call.Arguments.Int("Index");

    const auto& tuning = call.Content.Get<PackageTuning>();
    RefuseIf(type != static_cast<int>(ECollectableType::HiddenPackage), UNKNOWN_TYPE);
    RefuseIf(index >= tuning.Count, UNKNOWN_PACKAGE);
    const int bit = 1 << index;
    RefuseIf(call.Player.HiddenPackages & bit, PACKAGE_ALREADY_COLLECTED);

    call.Player.HiddenPackages |= bit;
    const EGoods goods = call.Luck.Pick(ALL_GOODS);
    WarehouseInventory_Json& warehouse = call.Player.WarehouseInventory;
    const int room = std::max(call.Tuning.WarehouseData.InventoryLimit - TotalStock(warehouse), 0);
    const int amount = std::min(tuning.Units.Draw(call.Luck), room);
    StockOf(warehouse, goods) += amount;
    return {{JsonKeys::HiddenPackage, PackageContents{goods, amount}}};
}

const Function FUNCTION{API::Collect, Collect};

}  // namespace
}  // namespace server
