#include "game/frame/ui/Popup.h"

#include <gtest/gtest.h>

#include "strings/Popup.h"

namespace game {
namespace {

TEST(PopupTest, TellsTheKindOfNewsByItsKey) {
    const std::pair<std::string_view, ETone> CASES[]{
        {PopupKeys::BuyAmmoSuccess, ETone::GoodNews},
        {PopupKeys::StealError, ETone::Failure},
        {PopupKeys::StealResultExeErrorMissingKey, ETone::Failure},
        // Whether the game or the server says no, the player can do something about it.
        {PopupKeys::BuyVehicleGarageFull, ETone::Notice},
        {PopupKeys::WarehouseBuyVehicleExeErrorGarageFull, ETone::Notice},
        // A delivery that ends at a roadblock, although the call went through.
        {"smuggling_sell_caught_success", ETone::Failure}};
    for (const auto& [key, tone] : CASES) EXPECT_EQ(ToneOf(key), tone) << key;
}

}  // namespace
}  // namespace game
