#include "game/account/AccountManager.h"
#include "game/account/Refreshes.h"
#include "game/frame/world/CameraController.h"
#include "game/map/Map.h"
#include "game/map/PlaceSigns.h"
#include "game/map/circles/MapCircle.h"
#include "game/stage/GameManager.h"
#include "strings/Places.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

class MapTest : public GameTest {
protected:
    void SetUp() override { Play("start veteran"); }

    void Marry() {
        Play("player Vera female veteran\n marry Vera");
        BookMaritalStatus(AccountManager::MaritalStatus::Married("Vera", {}));
    }

    static Map& City() { return *GameManager::Instance->CurrentMap; }

    // The spot of each circle that is shown, by the name on it.
    static std::map<std::string, Vec3> Circles() {
        std::map<std::string, Vec3> spots;
        for (const MapCircle* circle : City().Owner().FindAllInChildren<MapCircle>()) {
            if (circle->Target) spots[circle->Target->Name] = circle->Owner().Position();
        }
        return spots;
    }

    static Message_Json Location(const std::string& name, TimeSpan left) {
        return {.ID = name,
                .Type = EMessageType::PlayerLocation,
                .Name = name,
                .bIsAccepted = true,
                .EndTime = Time::Now() + left};
    }

    void ExpectPopup(std::string_view words) {
        Play(fmt::format("until text \"{}\" 2\n tap OK", words));
        EXPECT_TRUE(City().bIsOpen);
    }
};

TEST_F(MapTest, TheCameraNeverSeesPastTheCityAndReturnsToWhereItWas) {
    const Rect picture{{-18, 10.375f}, {18, 30.625f}};
    const CameraController& camera = *GameManager::Instance->CamController;
    Play("tap Exit\n wait 2");
    for (const int notches : {-20, 5, 20}) {
        for (const char* drag : {"drag 300 300 1800 1000 0.1", "drag 1800 1000 300 300 0.1"}) {
            Play(fmt::format("pinch {}\n {}\n {}\n {}\n {}", notches, drag, drag, drag, drag));
            const Vec2 centre{camera.GetCameraLocation().x, camera.GetCameraLocation().y};
            const Vec2 half = Vec2(16 / 9.f, 1) * camera.GetCameraSize();
            EXPECT_TRUE(picture.Contains(centre - half) && picture.Contains(centre + half)) << notches << drag;
        }
    }
    Play("tap JewelryStore\n at JewelryStore\n tap Exit");
    EXPECT_TRUE(IsTextShown("Jewelry Store"));
    EXPECT_EQ(camera.GetCameraSize(), 4);
}

TEST_F(MapTest, AHintLightsUpAsItsTimeComesAndStaysUntilTheNextOpening) {
    Account().NextTimes.GasStation = Time::Now() + 10s;
    Play("tap Exit\n wait 5\n expect no GasStation/Hint\n until GasStation/Hint 6");
    Account().NextTimes.GasStation = Time::Now() + 1h;
    Play("wait 1\n expect GasStation/Hint\n tap USA/Safehouse\n tap Exit\n expect no GasStation/Hint");
}

TEST_F(MapTest, ABonusShowsOnlyWhereItPays) {
    Play("tune MoneyBonus 50\n restart\n at Safehouse\n tap Exit");
    EXPECT_TRUE(IsShown("GasStation/BonusIcon"));
    EXPECT_FALSE(IsShown("CarDealership/BonusIcon"));
    Play("tune XPBonus 50\n restart\n at Safehouse\n tap Exit");
    EXPECT_TRUE(IsShown("CarDealership/BonusIcon"));
    EXPECT_FALSE(IsShown("Mansion/BonusIcon"));
}

TEST_F(MapTest, TheGangsSignsFollowItsLevelAndThePlayersRights) {
    const PlaceSigns& signs = SignsOf(Places::Gang);
    Account().Discounts.DiscountProperty = 10;
    EXPECT_TRUE(signs.HasNews() && signs.HasDiscount());

    GangRecord& gang = Account().MyGang.emplace("Crows", Identifier_Json{Account().ID, Account().CharacterName});
    EXPECT_FALSE(signs.HasNews() || signs.HasComeDue() || signs.HasBonus() || signs.HasDiscount());

    gang.Level = 2;
    Account().Discounts.DiscountVehicle = 10;
    EXPECT_TRUE(signs.HasComeDue() && signs.HasBonus() && signs.HasDiscount());

    gang.Applications.push_back({});
    EXPECT_TRUE(signs.HasNews());
    gang.MyMembership().Permissions = 0;
    EXPECT_FALSE(signs.HasNews() || signs.HasComeDue() || signs.HasBonus() || signs.HasDiscount());
}

TEST_F(MapTest, CirclesKeepTheirSpotsAndGoWhenTheirTimeIsUp) {
    Account().ComputerInbox.Messages = {Location("Late", -1s), Location("Brief", 20s), Location("Long", 1h)};
    Marry();
    Play("tap Exit");
    const auto spots = Circles();
    EXPECT_EQ(spots.size(), 3u);
    EXPECT_EQ(Account().ComputerInbox.Messages.size(), 2u);

    Play("tap USA/Safehouse\n tap Exit");
    EXPECT_EQ(Circles(), spots);
    Play("wait 20");
    Account().Marriage = {};
    City().OnRefreshMarriage();
    EXPECT_EQ(Circles(), (decltype(spots){{"Long", spots.at("Long")}}));
}

TEST_F(MapTest, OpensAtWhateverTargetIsNew) {
    auto& inbox = Account().ComputerInbox.Messages;
    for (int i = 0; i < 5; ++i) {
        const std::string name = fmt::format("Mark {}", i);
        inbox.push_back(Location(name, 1h));
        Play("tap Exit");
        const Vec3 spot = Circles().at(name);
        EXPECT_TRUE(Camera::Main()->WorldBounds().Contains({spot.x, spot.y})) << name;
        // Another opening stays where the player has left the map.
        Play("drag 300 300 1800 1000 0.1");
        const Vec3 left = SceneCamera().GetCameraLocation();
        Play("tap CloseMap\n tap Exit");
        EXPECT_EQ(SceneCamera().GetCameraLocation(), left);
        Play("tap CloseMap");
    }
}

TEST_F(MapTest, ATrackedTargetAppearsForTheLastMinutesOfTheDeal) {
    const TimeSpan window = std::chrono::minutes(Account().VIVUVTime.TrackTimeInMinutes);
    Account().ComputerVIVUV = {.State = EVIVUVState::Deal, .Name = "Mark", .EndTime = Time::Now() + window + 10s};
    Play("tap Exit\n wait 5");
    EXPECT_TRUE(Circles().empty());
    Play("wait 6");
    EXPECT_TRUE(Circles().contains("Mark"));
}

TEST_F(MapTest, CirclesThatComeAndGoNeverRunOutOfSpots) {
    Play("tap Exit");
    auto& inbox = Account().ComputerInbox.Messages;
    for (int i = 0; i < 60; ++i) {
        inbox = {Location("Stays", 1h), Location(std::to_string(i), 1h)};
        City().NewPlayerLocation(inbox.back());
        ASSERT_NE(Circles().at("Stays"), Circles().at(std::to_string(i)));
    }
}

TEST_F(MapTest, AnAttackNeedsHealthAWeaponAndTheEndOfTheHoneymoon) {
    AccountManager& account = Account();
    Marry();
    const auto attack = [this](std::string_view refusal) {
        Play("tap PartnerIcon");
        ExpectPopup(refusal);
    };
    Play("tap Exit");
    attack("honeymoon");

    account.NextTimes.HoneymoonMurder = {};
    Play("tap PartnerIcon\n until text \"Attack?\" 2\n tap No");

    Attack_Json& tactic = account.Preferences.AttackPreference;
    tactic = {.Melee = 0, .Health = account.HealthPoints};
    attack("where you'd run");

    const auto equipped = account.CurrentWeapons;
    account.CurrentWeapons = {};
    attack("harsh words");
    account.CurrentWeapons.Melee = "knife";
    attack("You only have a melee weapon");
    tactic.Health = 0;
    account.CurrentWeapons.Primary = "empty";
    attack("your tactics rule out melee");
    account.CurrentWeapons.Melee.reset();
    attack("Buy ammo at the gun store");
    account.CurrentWeapons = equipped;
}

}  // namespace
}  // namespace game
