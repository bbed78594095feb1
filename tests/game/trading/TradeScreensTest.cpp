/*
 * Plays the warehouse and gang trading screens while the server's records change underneath them.
 * A test usually opens a screen, edits the server's copy, then confirms a deal the game still
 * believes in, and checks the popup and what the screen shows afterwards. The fixtures restart the
 * game after their own edits so that it begins with the same state as the server. Edits made later
 * are deliberately not followed by a restart, since the difference is what is being tested.
 */
#include "game/account/AccountManager.h"
#include "game/stage/hud/HudHold.h"
#include "game/stage/ui/UIManager.h"
#include "local/LocalServer.h"
#include "server/steps/Penalties.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

class TradeScreensTest : public GameTest {
protected:
    // Works directly on the server's record of the player, so the game learns of the change only
    // when it next hears from the server.
    void Edit(const std::function<void(server::Call&)>& work) { Session.Server().Edit(Session.PlayerID(), work); }
    // The sentence is 600 seconds, which is why a test that wants the player free again skips 601.
    void Jail() {
        Edit([](server::Call& call) { SendToJail(call.Player, call.Now, {.Seconds = 600, .Bail = {10, 1}}); });
    }
    // Waiting for the popup's own words before tapping OK makes a test fail when a different
    // refusal turns up.
    void Answer(std::string_view popup) { Play(fmt::format("until text \"{}\"\n tap OK", popup)); }
};

class WarehouseTest : public TradeScreensTest {
protected:
    // The warehouse, its goods and its van are written on the server, so the restart is needed
    // before the game can go there.
    void SetUp() override {
        Play("start veteran");
        Edit([](server::Call& call) {
            call.Player.bWarehouse = true;
            call.Player.WarehouseInventory.Heroin = 100;
            call.Player.WarehouseGarage.Vehicles = {{"van", "02_001"}};
        });
        Play("restart\n goto Warehouse");
    }
};

TEST_F(WarehouseTest, NoDealIsMadeAtYesterdaysPrices) {
    Play("tap Move\n tap Smuggle\n tap ToBuy\n tap Buy/Good1/Amount\n type 10");
    // The last entry of the price list is the current price; both values are kept to compare with
    // those after the day has changed.
    const int64_t money = Account().GetTotalMoney(), oldPrice = Account().SmugglingPrices.Coke.back();
    // Only the server's clock moves on here, which leaves the open screen with yesterday's price.
    Session.Server().Skip(24h);
    Play("tap Buy/Confirm");
    Answer("new prices");
    EXPECT_EQ(Account().GetTotalMoney(), money);

    const int64_t newPrice = Account().SmugglingPrices.Coke.back();
    // With equal prices the checks below would pass without proving anything, so the test stops
    // here.
    ASSERT_NE(newPrice, oldPrice);
    EXPECT_TRUE(IsTextShown(Format("${0:n0}", 10 * newPrice)));
    // The refused order is still filled in, so a second tap buys the same ten units, now at the
    // new price.
    Play("tap Buy/Confirm");
    Answer("The goods are in");
    EXPECT_EQ(Account().GetTotalMoney(), money - 10 * newPrice);
}

TEST_F(WarehouseTest, TheDaysNewPricesAppearWhileTheScreenIsOpen) {
    Play("tap Move\n tap Smuggle");
    const int64_t oldPrice = Account().SmugglingPrices.Coke.back();
    // A whole day passes and nothing is tapped, so the new price has to reach the open screen by
    // itself.
    Play("skip 86400\n wait 15");
    const int64_t newPrice = Account().SmugglingPrices.Coke.back();
    ASSERT_NE(newPrice, oldPrice);
    EXPECT_TRUE(IsTextShown(Format("${0:n0}", newPrice)));
}

TEST_F(WarehouseTest, ACooldownThatTheGameMissedStartsItsTimers) {
    Play("tap Move\n tap Smuggle\n tap ToSell\n tap Sell/Good0/Most");
    // The cooldown begins on the server after the sale has been prepared. The refusal must start
    // the game's own timers, so that the hint goes away and returns once the 90 seconds are
    // skipped.
    Edit([](server::Call& call) { call.Player.Smuggling = call.Now + 90s; });
    Play("tap Sell/Confirm");
    Answer("being watched");
    Play("tap Back\n expect NextTimeText\n tap CloseButton\n expect no Smuggle/Hint\n skip 90\n until Smuggle/Hint 2");
}

// With low dice that is experience.
TEST_F(WarehouseTest, TheHudAnnouncesTheCardOfASaleAndNotItsEarning) {
    Play("dice low\n tap Move\n tap Smuggle\n tap ToSell\n tap Sell/Good0/Most\n tap Sell/Confirm\n until OK\n tap OK");
    Play(
        "until CardSelectionUI\n wait 2.3\n tap Card2\n tap CardSelectionUI/Continue\n tap SmugglingUI/CloseButton\n "
        "until text \" XP\"");
    // The earning would be announced with a plus and a dollar sign. The check waits for the XP
    // text first, because before that neither would be visible.
    EXPECT_FALSE(IsTextShown("+$"));
}

TEST_F(WarehouseTest, APenaltyLeavesNothingOfTheScreensOverTheCell) {
    Play("tap Garage\n tap ToShop\n tap Shop/Slot1\n until 02_002\n tap Shop/Buy");
    Jail();
    Play("tap PayMoney\n at JailCell\n expect no PayMoney\n expect no WarehouseGarageUI\n expect no 02_002");

    Play("skip 601\n restart\n goto Warehouse\n tap Move\n tap Smuggle\n tap ToSell\n tap Sell/Good0/Most");
    // The trade screen holds the statistics while it is open. Checking this first gives meaning to
    // the later check that prison has released them.
    EXPECT_TRUE(HudHold::IsHeld(EHud::Statistics));
    Jail();
    Play("tap Sell/Confirm\n at JailCell\n expect no SmugglingUI");
    EXPECT_FALSE(HudHold::IsHeld(EHud::Statistics));
}

TEST_F(WarehouseTest, ASaleThatFindsTheVanImpoundedShowsItsImpound) {
    Play("tap Garage\n tap ToOwned\n tap Owned/Slot0");
    Edit([](server::Call& call) {
        // The vehicle keeps its id, so the sale still finds it, but it is now impounded for an
        // hour at a fee of $7 or 3 coins.
        call.Player.WarehouseGarage.Vehicles = {{"van", "02_001", true, call.Now + 1h, {7, 3}}};
    });
    Play("tap Owned/Sell\n tap Yes");
    Answer("The cops have that vehicle");
    Play("expect RemainingTimeText\n expect no text \"$7\"\n tap Unimpound\n tap PayCoins");
    Answer("Fee paid");
}

// The gang has three vans and 20 boxes of weapons. What the server's copy loses, another member has taken.
class GangTradeTest : public TradeScreensTest {
protected:
    // The safe gets far more capacity than the 100,000 in it, so that ordinary sales have room for
    // their earnings. The restart makes the game read these stores.
    void SetUp() override {
        Play("start veteran\n player Vera veteran\n gang Wolves level 2 safe 100000");
        EditGang([](server::Gang& gang) {
            gang.Safe.Capacity = 1'000'000;
            gang.Inventory.Weapon = 20;
            gang.Garage.Vehicles = {{"a", "02_001"}, {"b", "02_001"}, {"c", "02_001"}};
        });
        Play("restart\n goto Gang");
    }

    // Looks the gang up by name and dereferences the result at once, so it may be used only after
    // the gang has been created.
    void EditGang(const std::function<void(server::Gang&)>& work) {
        Edit([&](server::Call& call) { work(*call.World.FindGang("Wolves")); });
    }
    // Expects the selling page to be open already, since it only picks a vehicle and as many of
    // the first good as possible.
    void Load() { Play("tap Select\n tap Sell/Good0/Most"); }
};

TEST_F(GangTradeTest, TheStoresAreAsTheOthersHaveLeftThem) {
    // No restart follows, so opening the screen must itself fetch the stores; four boxes for a van
    // that takes ten give "4 / 10".
    EditGang([](server::Gang& gang) {
        gang.Inventory.Weapon = 4;
        gang.Garage.Vehicles = {{"d", "02_001"}};
    });
    Play("tap MoveInside\n tap Traffic\n wait 0.5\n tap ToSell");
    Load();
    Play("expect text \"4 / 10\"\n dice low\n tap Sell/Confirm\n until text \"Delivered, no trouble\"\n tap OK");
}

TEST_F(GangTradeTest, ARunThatAnotherMemberForestalledBringsTheGangsStoresUpToDate) {
    Play("tap MoveInside\n tap Traffic\n tap ToSell");
    // The order of the cases matters, as each one starts from the garage that the refusal before
    // it has brought to the game. Losing "a" leaves "b" as the first choice, the next case sends
    // "b" out, and the last impounds "c", which was then the free one. "d" remains for the loads
    // after the loop.
    const std::pair<std::function<void(server::Gang&)>, std::string_view> cases[] = {
        {[](server::Gang& gang) { gang.Garage.Vehicles.erase(gang.Garage.Vehicles.begin()); }, "isn't in the garage"},
        {[](server::Gang& gang) {
             gang.Garage.Vehicles = {{"c", "02_001"}, {"b", "02_001", Time::Now() + 1h}};
         },
         "has that vehicle out"},
        {[](server::Gang& gang) {
             gang.Garage.Vehicles = {{"d", "02_001"}, {"c", "02_001", {}, true}};
         },
         "The cops have that vehicle"}};
    for (const auto& [forestall, popup] : cases) {
        Load();
        EditGang(forestall);
        Play("tap Sell/Confirm");
        Answer(popup);
    }

    Load();
    // The load was chosen from a larger store, so the server refuses it; choosing again must offer
    // the three boxes that are left.
    EditGang([](server::Gang& gang) { gang.Inventory.Weapon = 3; });
    Play("tap Sell/Confirm");
    Answer("what you don't have");
    Play("tap Sell/Good0/Most\n expect text \"3 / 10\"");
}

TEST_F(GangTradeTest, AFullSafeIsAskedAboutAndAnArrestCanBringAnOffer) {
    // With both chances at zero the run ends in an arrest, and the low dice then settle that it
    // brings a job offer.
    Play("tune ArmsTraffickingExperience '{\"MinChance\": 0, \"MaxChance\": 0, \"TopXP\": 1}'\n dice low");
    // Leaves room for a single dollar, so that the sale has to ask whether the rest may be lost.
    EditGang([](server::Gang& gang) { gang.Safe.Capacity = gang.Safe.Money + 1; });
    Play("restart\n goto Gang\n tap MoveInside\n tap Traffic\n tap ToSell");
    Load();
    Play("tap Sell/Confirm\n until text \"the rest is lost\"\n tap Yes");
    Answer("Roadblock");
    Play("at JailCell\n clear");
    EXPECT_EQ(Account().ComputerInbox.Messages.at(0).Type, EMessageType::HitmanJob);
    EXPECT_TRUE(Account().MyGang->Garage.at("a").bIsImpounded);
    EXPECT_FALSE(HudHold::IsHeld(EHud::Statistics));
}

// Loaded dice would always bring a job instead.
TEST_F(GangTradeTest, SoonerOrLaterAnArrestBringsATipOff) {
    constexpr int MOST_ARRESTS = 25;
    // Counts the messages by their type; any count above zero serves as true.
    const auto hasTipOff = [] {
        return std::ranges::count(Account().ComputerInbox.Messages, EMessageType::PlayerLocation, &Message_Json::Type);
    };
    Play("tune ArmsTraffickingExperience '{\"MinChance\": 0, \"MaxChance\": 0, \"TopXP\": 1}'\n slow frames 0.1");
    // Stops at the first tip-off, and the upper bound keeps an unlucky run from going on for ever.
    for (int arrests = 0; arrests < MOST_ARRESTS && !hasTipOff(); ++arrests) {
        // An arrest costs the gang its load and its van, so both are put back before the next
        // attempt.
        EditGang([](server::Gang& gang) {
            gang.Inventory.Weapon = 10;
            gang.Garage.Vehicles = {{"a", "02_001"}};
        });
        // The inbox is emptied only after the loop's condition has looked at it, so a tip-off from
        // the last arrest is not missed.
        Play("set Inbox '{}'\n skip 7200\n restart\n goto Gang\n tap MoveInside\n tap Traffic\n tap ToSell");
        Load();
        Play("tap Sell/Confirm");
        Answer("Roadblock");
        Play("at JailCell\n clear");
    }
    EXPECT_TRUE(hasTipOff());
}

TEST_F(GangTradeTest, LosingTheRightOrTheGangClosesTheScreens) {
    Play("tap MoveInside\n tap Traffic\n tap ToBuy\n tap Buy/Good0/Most");
    // Takes the right from the player, who is the first member, while the order is already filled
    // in.
    EditGang([](server::Gang& gang) { gang.Members.Members[0].Revoke(EGangPermissions::ArmsTrafficking); });
    Play("tap Buy/Confirm");
    Answer("permission");
    Play("until no ArmsTraffickingUI 1\n expect no Traffic\n tap MoveOutside\n tap GangGarage\n tap ToOwned");

    // A gang of "0" reads as no gang at all, so the sale is refused and the screens that belong to
    // the gang have to close.
    Play("tap Owned/Slot0\n until 02_001\n set Gang '\"0\"'\n tap Owned/Sell\n tap Yes");
    Answer("not in that gang");
    Play("expect no GangGarageUI\n expect no 02_001\n tap CreateGang");
}

TEST_F(GangTradeTest, AScreenThatIsOnItsWayAsTheGangIsLostNeverOpens) {
    for (const char* tap : {"tap GangGarage", "tap MoveInside\n tap Traffic", "tap MoveInside\n tap GangStats"}) {
        // Slow assets keep the tapped screen loading long enough for the gang to be lost before it
        // can open.
        Play("restart\n goto Gang\n wait 1\n slow assets 1");
        Play(tap);
        Edit([](server::Call& call) { call.Player.Gang.reset(); });
        // Asks for fresh data straight away, so that the news arrives during the loading.
        Account().Refresh.HurryData();
        Play("until text \"showed you the door\"\n slow assets 0\n tap OK\n wait 1.5\n expect CreateGang");
        // Input blocked for a screen that does not open must be released, or the player could tap
        // nothing more.
        EXPECT_FALSE(UIManager::IsBlockingInput());
        // Puts the player back for the next round, whose restart loads the gang again.
        Edit([](server::Call& call) { call.Player.Gang = "Wolves"; });
    }
}

TEST_F(GangTradeTest, VehiclesThatAnotherMemberHasSoldLeaveTheList) {
    Play("tap GangGarage\n tap ToOwned\n tap Owned/Slot2");
    // Only the third vehicle is left, impounded at a fee of $40, so it must move up to Slot0 and
    // the other slots must go.
    EditGang([](server::Gang& gang) { gang.Garage.Vehicles = {{"c", "02_001", {}, true, {}, 40}}; });
    Play("tap Owned/Sell\n tap Yes");
    Answer("The cops have that vehicle");
    Play("expect no Owned/Slot1\n tap Owned/Slot0\n expect text \"$40\"");

    // The fee is now offered for a vehicle that is gone, and its refusal has to leave the empty
    // list behind.
    EditGang([](server::Gang& gang) { gang.Garage.Vehicles.clear(); });
    Play("tap Unimpound\n tap Yes");
    Answer("isn't in the garage");
    Play("expect text \"No vehicles yet\"");
}

}  // namespace
}  // namespace game
