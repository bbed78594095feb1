#include "engine/scene/Scene.h"
#include "engine/ui/controls/Button.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ServerCall.h"
#include "game/account/items/Items.h"
#include "game/avatar/IngameVehicle.h"
#include "game/avatar/pieces/CharacterCustomization.h"
#include "game/avatar/pieces/IngameClothes.h"
#include "game/shops/armory/ArmoryUI.h"
#include "game/shops/garage/GarageUI.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "local/LocalServer.h"
#include "server/steps/Inventory.h"
#include "strings/API.h"
#include "strings/UI.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

class ShopScreens : public GameTest {
protected:
    template <class T>
    static T& The() {
        T* found = UIManager::GetDynamicUITransform().FindInChildren<T>();
        if (!found) throw std::logic_error("the screen is not open");
        return *found;
    }

    static Character& Figure() { return *The<FigurePreview>().CharacterPreview; }

    // The catalog ids of the clothes on the preview figure.
    static std::vector<std::string> Worn() {
        std::vector<std::string> ids;
        for (const IngameClothes* piece : Figure().Worn(Character::CLOTHES_SLOTS)) ids.push_back(piece->ItemID);
        return ids;
    }

    void TryOnAVest() {
        Play(R"(start veteran
                own 05_002
                tap ArmoryDoor
                tap Category/Gear
                tap GearPanel/BodyTab
                tap GearPanel/Slot0
                wait 1)");
    }

    server::Player Stored() { return Session.Server().Read(Session.PlayerID()); }
};

using IDs = std::vector<std::string>;

TEST_F(ShopScreens, ACarThatIsSoldFromTheOtherTabLeavesItsOwnList) {
    Play(R"(start veteran
            own 01_001
            tap GarageDoor
            tap Slot0
            tap Motorcycles
            tap Sell
            tap Yes
            tap OK
            expect Slot0
            tap Cars
            expect no Slot0)");
    EXPECT_FALSE(GameManager::Instance->CurrentVehicle);
}

TEST_F(ShopScreens, AbandoningTheVehicleInUseLeavesNoneToSave) {
    Play(R"(start veteran
            own 00_004 impounded 600
            tap GarageDoor
            tap Slot0
            tap UseReturn
            tap Slot0
            tap UseReturn)");
    Session.Server().Edit(Session.PlayerID(), [](server::Call& call) {
        auto car = server::FindOwned<VehicleInstance>(call, *call.Player.CurrentVehicle).value();
        car.Impound(call.Now + 1h, {100, 1});
        server::Put(call.Player, car);
    });
    Play(R"(tap Sell
            tap Yes
            tap OK
            tap Abandon
            tap Yes
            tap OK
            tap GarageUI/Close
            tap Yes
            until no GarageUI 5)");
    EXPECT_FALSE(Stored().CurrentVehicle);
    EXPECT_EQ(Account().SafehouseInventory.Garage, 1);
}

TEST_F(ShopScreens, TheSearchKnowsANicknamedVehicleOnlyByItsNickname) {
    Play(R"(start veteran
            own 00_001 00_004
            tap GarageDoor
            tap Slot0
            tap NicknameInput
            type ab
            key Return
            tap OK
            tap NicknameInput
            type Marlene
            key Return
            tap SearchInput
            type PIP
            key Return
            expect no Slot1
            tap SearchInput
            type marl
            key Return
            expect Slot1
            expect no Slot2
            tap GarageUI/Close
            tap No
            until no GarageUI 5)");
    EXPECT_FALSE(Account().MyVehicles.at(*Account().CurrentVehicle).Nickname);
}

TEST_F(ShopScreens, TheLatestOfSeveralQuickSelectionsIsTheOneOnShow) {
    Play(R"(start veteran
            goto CarDealership
            tap Buy
            until BuyVehicleUI/Slot0
            wait 1
            slow assets 1
            tap Slot1
            tap Slot0
            tap Slot2
            tap BuyVehicleUI/Close
            wait 3
            expect BuyVehicleUI)");
    IDs shown;
    for (const IngameVehicle* vehicle : Scene::Get().Root().FindAllInChildren<IngameVehicle>()) {
        if (GameManager::Instance->CurrentVehicle != vehicle) shown.push_back(vehicle->Owner().Name);
    }
    EXPECT_EQ(shown, IDs{AllItems().AllCars_SortedByPrice.at(2)});
}

TEST_F(ShopScreens, ChangingTheCategoryDropsTheSelectionAndItsTryOn) {
    TryOnAVest();
    EXPECT_TRUE(Figure().BulletproofVest);
    Play("tap GearPanel/HeadTab\n wait 1\n expect no GearPanel/Equip");
    EXPECT_FALSE(Figure().BulletproofVest);
}

TEST_F(ShopScreens, WhatIsSoldLeavesItsSlotThoughASecondFingerHasOpenedAnotherTab) {
    TryOnAVest();
    Play("tap GearPanel/Equip\n wait 1\n tap GearPanel/Sell");
    The<ArmoryUI>().Owner().FindChild("GearPanel/Pages/GearTabs/HeadTab")->Find<Button>()->OnClick.Raise();
    Play("tap Yes\n tap OK\n tap GearPanel/Back\n tap Yes\n until Category/Gear");
}

TEST_F(ShopScreens, ATryOnKeepsWhatGoesWithItAndAFailedSaveKeepsNothing) {
    Play(R"(start veteran female
            own 08_010 08_002 08_003 08_001
            tap ArmoryDoor
            tap Category/Clothes
            tap ClothesPanel/Slot0
            tap Wear
            tap TopTab
            tap ClothesPanel/Slot0
            tap Wear
            tap BottomTab
            tap ClothesPanel/Slot0
            tap Wear
            tap DressTab
            tap ClothesPanel/Slot0
            wait 1)");
    EXPECT_EQ(Worn(), (IDs{"08_010", "08_001"}));
    Play("tap ClothesPanel/Slot0\n wait 1");
    EXPECT_EQ(Worn(), (IDs{"08_010", "08_002", "08_003"}));

    Play("fail UpdateClothes 1000\n tap ClothesPanel/Back\n tap Yes\n tap OK\n wait 1");
    EXPECT_EQ(Worn(), IDs{});
    EXPECT_FALSE(Account().CurrentClothes.TopClothes);
}

TEST_F(ShopScreens, APieceThatCannotBePutOnIsTriedOnceAndPassedOver) {
    Play("start veteran\n tap ArmoryDoor\n wait 2");
    Outfit outfit = Outfit::Mine();
    outfit.WornClothes[0] = {.ItemID = "no such thing"};
    outfit.WornClothes[1] = {.ItemID = "08_022"};
    outfit.HeldWeapon = "not owned";
    The<FigurePreview>().Wear(outfit);
    Play("wait 1");
    EXPECT_FALSE(The<FigurePreview>().IsLoading());
    EXPECT_EQ(Worn(), IDs{"08_022"});
}

TEST_F(ShopScreens, ButtonsWaitForThePreviewFigure) {
    Play(R"(start veteran
            slow assets 2
            tap ArmoryDoor
            tap Category/Looks
            wait 0.5
            expect no text "Face"
            wait 10
            tap Category/Looks
            until text "Face" 2
            slow assets 0
            goto ClothingStore
            slow assets 2
            tap Counter
            tap Slot0
            expect no BuyClothesUI/Buy
            wait 10
            tap Slot0
            expect BuyClothesUI/Buy)");
}

TEST_F(ShopScreens, ADyeIsKeptOnlyOnWhatIsPutOnAndSurvivesALogin) {
    Play(R"(start veteran
            own 08_022 08_023
            tap ArmoryDoor
            wait 1
            tap Category/Clothes
            tap TopTab
            tap ClothesPanel/Slot0
            drag ClothesPanel/Red 960 1079
            tap ClothesPanel/Slot1
            drag ClothesPanel/Green 960 1079
            tap Wear
            wait 1
            tap ClothesPanel/Back
            tap Yes
            wait 1
            restart
            until GarageDoor)");
    const IDs& owned = Account().MyClothes_SortedByDate;
    EXPECT_EQ(Account().MyClothes.at(owned.at(0)).ClothesColor, WHITE_COLOR_CODE);
    EXPECT_EQ(Account().MyClothes.at(owned.at(1)).ClothesColor, 0xFF00FF);
    EXPECT_EQ(Account().CurrentClothes.TopClothes, owned.at(1));
}

TEST_F(ShopScreens, TheGarageTheGunStoreAndTheArmoryEachMoveTheTutorialOn) {
    Play(R"(start rookie
            set Tutorial1 '{"Step": 3, "IsCompleted": 0}'
            restart
            tap GarageDoor
            tap GarageUI/Close
            wait 2)");
    EXPECT_EQ(Stored().Tutorial1.Step, 4);
    Play("goto GunStore\n tap Counter\n tap Category/Close\n wait 2\n expect Exit/Pointer");
    EXPECT_EQ(Stored().Tutorial1.Step, 5);
    Play("goto Safehouse\n tap ArmoryDoor\n wait 1\n tap Category/Close\n wait 2");
    EXPECT_EQ(Stored().Tutorial1.Step, 6);
}

TEST_F(ShopScreens, AColourStopsShortOfBlack) {
    Play(R"(start veteran
            tap ArmoryDoor
            tap Category/Looks
            tap Hairstyle/Next
            drag LooksPanel/Red 960 1079
            drag LooksPanel/Green 960 1079
            drag LooksPanel/Blue 960 1079
            tap LooksPanel/Back
            tap Yes
            wait 1)");
    EXPECT_EQ(Stored().Customizations->HairColor, 100);
    EXPECT_EQ(GameManager::Instance->CurrentCharacter->Hair->ItemID, "MaleHair02");
}

TEST_F(ShopScreens, TheServerAcceptsEveryStyleThatTheMirrorOffers) {
    Play("start veteran");
    for (const EGender gender : {EGender::Male, EGender::Female}) {
        Session.Server().Edit(Session.PlayerID(), [&](server::Call& call) { call.Player.Gender = gender; });
        for (const auto& face : CharacterCustomization::AllOf(gender, ECustomizationType::EyesLips)) {
            for (const auto& hair : CharacterCustomization::AllOf(gender, ECustomizationType::Hair)) {
                CallServer(API::UpdateCustomizations, {{"EyesLips", face}, {"Hair", hair}, {"HairColor", 0}});
                Play("wait 0.5");
                EXPECT_EQ(Stored().Customizations->EyesLips + Stored().Customizations->Hair, face + hair);
            }
        }
    }
}

TEST_F(ShopScreens, InAHeistTheGarageOnlyHandsBackTheChoice) {
    Play("start veteran\n own 00_004");
    const std::string before = ToText(Stored());
    EquipmentSlot chosen;
    bool bHasLeft = false;
    UIManager::OpenScreen<GarageUI>(UIKeys::Garage, UIManager::Instance.Get(), [&](GarageUI& garage) {
        garage.Initialize(
            std::nullopt, [&](const EquipmentSlot& id) { chosen = id; }, {}, [&] { bHasLeft = true; });
    });
    Play("tap Slot1\n tap UseReturn\n expect no NicknameInput\n wait 1\n tap GarageUI/Close\n wait 1");
    EXPECT_EQ(chosen, Account().MyVehicles_SortedByDate.at(1));
    EXPECT_TRUE(bHasLeft);
    EXPECT_EQ(ToText(Stored()), before);
    The<GarageUI>().Owner().Destroy();
}

TEST_F(ShopScreens, InAHeistTheArmoryHandsBackTheGearAndOneWeapon) {
    Play("start veteran\n own 03_001 05_002");
    const std::string before = ToText(Stored());
    CurrentGear_Json gear;
    EquipmentSlot weapon = Account().CurrentWeapons.Secondary;
    UIManager::OpenScreen<ArmoryUI>(UIKeys::Armory, UIManager::Instance.Get(), [&](ArmoryUI& armory) {
        armory.Initialize({gear, weapon, [&](const auto& ids) { gear = ids; }, [&](const auto& id) { weapon = id; }},
                          {});
    });
    Play(R"(wait 2
            tap Category/Weapons
            tap WeaponsPanel/Melee
            tap WeaponsPanel/Slot0
            tap WeaponsPanel/Equip
            wait 1
            tap WeaponsPanel/Back
            tap Yes
            wait 1
            tap Category/Gear
            tap BodyTab
            tap GearPanel/Slot0
            tap GearPanel/Equip
            wait 1
            tap GearPanel/Back
            tap Yes
            wait 1)");
    EXPECT_EQ(weapon, Account().MyWeapons_SortedByDate.at(1));
    EXPECT_EQ(gear.Vest, Account().MyGear_SortedByDate.at(0));
    EXPECT_EQ(ToText(Stored()), before);
}

}  // namespace
}  // namespace game
