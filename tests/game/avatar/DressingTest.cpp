#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/avatar/FigureTest.h"

namespace game {
namespace {

using enum EAnimationState;
using testing::ElementsAre;

std::vector<std::string> ClothesOf(const Character& figure) {
    std::vector<std::string> ids;
    for (const IngameClothes* piece : figure.Worn(Character::CLOTHES_SLOTS)) ids.push_back(piece->ItemID);
    return ids;
}

TEST_F(FigureTest, AnOutfitAndSeparatesExcludeEachOtherAndThePlainLookFillsTheGaps) {
    Character& woman = NewFigure(Characters::FemaleCharacter);
    const auto wear = [&](std::string_view id) {
        woman.UpdateClothes(id, RED);
        Load();
        return ClothesOf(woman);
    };
    wear("08_010");
    wear("08_002");
    EXPECT_THAT(wear("08_003"), ElementsAre("08_010", "08_002", "08_003"));
    EXPECT_THAT(wear("08_001"), ElementsAre("08_010", "08_001"));
    EXPECT_FALSE(IsDrawn(woman, "Clothes_TopBody"));
    EXPECT_THAT(wear("08_006"), ElementsAre("08_010", "08_006"));
    EXPECT_EQ(woman.GetSocket("Dress").GetColor(), RED);
    EXPECT_EQ(woman.SpecialClothes->ClothesColor, Color());

    EXPECT_THAT(wear("08_004"), ElementsAre("08_010", "08_004"));
    EXPECT_FALSE(IsDrawn(woman, "Dress"));
    EXPECT_TRUE(Shows(woman, "Clothes_BottomBody", "08_005#0"));
    woman.TopClothes->Takeoff();
    EXPECT_TRUE(Shows(woman, "Clothes_TopBody", "FemalePlainTop#0"));
}

TEST_F(FigureTest, WhatNeedsNoNewPieceAnswersInsideTheCall) {
    Character& figure = NewFigure(Characters::MaleCharacter_Side);
    figure.UpdateClothes("08_022", Color());
    figure.UpdateCustomization("MaleHair02", RED);
    Load();

    int answers = 0;
    const Action count = [&] { ++answers; };
    figure.UpdateClothes("08_022", RED, count);
    figure.UpdateCustomization("MaleHair02", RED, count);
    figure.UpdateMyWeapon("not owned", count);
    figure.UpdateGear("05_001", RED, count);
    figure.UpdateWeapon("03_005", false, count);
    EXPECT_EQ(answers, 5);

    figure.UpdateClothes("no such thing", RED, count);
    Load();
    EXPECT_EQ(answers, 6);
    EXPECT_EQ(figure.TopClothes->ClothesColor, RED);
    EXPECT_EQ(figure.Hair->CustomizationColor, RED);
    EXPECT_FALSE(figure.BulletproofVest || figure.CurrentWeapon);
}

TEST_F(FigureTest, TheStoredLookYieldsToWhatWasPutOnMeanwhile) {
    const Belongings before = Account();
    Account().NewClothes("08_021", "shades");
    Account().NewClothes("08_022", "shirt");
    Account().NewGear("05_002", "vest");
    Account().NewWeapon("03_001", "bat");
    Account().NewWeapon("03_024", "pair", 2);
    Account().CurrentClothes = {.Eyewear = "shades", .TopClothes = "shirt"};
    Account().CurrentGear = {.Vest = "vest"};
    Account().CurrentWeapons = {.Secondary = "pair", .Melee = "bat"};

    Character& figure = NewFigure();
    figure.UpdateClothes("08_031", RED);
    Load();
    figure.InitializeMyClothes();
    figure.InitializeMyGear();
    figure.InitializeMyWeapon();
    Load();
    EXPECT_THAT(ClothesOf(figure), ElementsAre("08_021", "08_031"));
    EXPECT_EQ(figure.SpecialClothes->ClothesColor, RED);
    EXPECT_EQ(figure.GetGear(1), "vest");
    EXPECT_FALSE(figure.GetGear(0) || figure.GetGear(6));
    EXPECT_EQ(figure.AnimInstance->GetAnimationState(), SMGDualWield);
    static_cast<Belongings&>(Account()) = before;
}

TEST_F(FigureTest, AFullMaskHidesTheFaceAndTheHairWhileItIsSeen) {
    Character& figure = NewFigure();
    figure.UpdateGear("05_008", Color());
    Load();
    figure.UpdateCustomization("MaleHair04", RED);
    Load();
    EXPECT_FALSE(IsDrawn(figure, "EyesLips") || IsDrawn(figure, "Hair"));

    figure.ChangeVisibilityofGear(false);
    EXPECT_FALSE(IsDrawn(figure, "MaskHelmet"));
    EXPECT_TRUE(IsDrawn(figure, "EyesLips") && IsDrawn(figure, "Hair"));
    figure.ChangeVisibilityofGear(true);
    EXPECT_FALSE(IsDrawn(figure, "EyesLips") || IsDrawn(figure, "Hair"));
    figure.BulletproofFaceWear->Unequip();
    EXPECT_TRUE(Shows(figure, "Hair", "MaleHair04#0"));
}

TEST_F(FigureTest, AWeaponChoosesThePosesAndTheHands) {
    const struct {
        std::string_view Item;
        bool bIsPair;
        EAnimationState Pose, Cover, Reload;
    } CASES[] = {{"03_005", true, PistolDualWield, CoverSMG, CoverDualWieldReload},
                 {"03_009", false, Pistol, CoverPistol, CoverPistolReload},
                 {"03_024", false, SMG, CoverSMG, CoverSMGReload},
                 {"03_030", false, Shotgun, CoverRifle, CoverShotgunReload}};
    Character& figure = NewFigure();
    for (const auto& [item, bIsPair, pose, cover, reload] : CASES) {
        SCOPED_TRACE(item);
        figure.UpdateWeapon(item, bIsPair);
        Load();
        EXPECT_TRUE(Shows(figure, "RightHand", item));
        EXPECT_EQ(IsDrawn(figure, "LeftHand"), bIsPair);
        EXPECT_EQ(figure.AnimInstance->GetAnimationState(), pose);
        EXPECT_EQ(figure.CurrentWeapon->GetCoverWeaponPose(), cover);
        EXPECT_EQ(figure.CurrentWeapon->GetCoverReloadPose(), reload);
    }
    figure.ChangeVisibilityofWeapon(false);
    EXPECT_FALSE(IsDrawn(figure, "RightHand"));
    EXPECT_EQ(figure.AnimInstance->GetAnimationState(), Idle);
}

TEST_F(FigureTest, EveryItemOfTheCatalogHasAMatchingTemplateAnIconAndAName) {
    const auto check = [&]<class Piece>(const auto& table, std::string_view icons, auto compare) {
        for (const auto& item : table) {
            SCOPED_TRACE(item.ID);
            EXPECT_TRUE(Sprite::Named(fmt::format("{}#{}", icons, item.IconIndex)));
            compare(item, *Session.Spawn(item.ID).template Find<Piece>());
        }
    };
    check.operator()<IngameClothes>(AllItems().AllClothes, "ClothesIcons", [](auto& item, auto& piece) {
        EXPECT_EQ(piece.Placement, item.Placement);
        EXPECT_NE(GetClothesName(item), "");
    });
    check.operator()<IngameGear>(AllItems().AllGear, "GearIcons", [](auto& item, auto& piece) {
        EXPECT_EQ(piece.Placement, item.Placement);
        EXPECT_TRUE(piece.GetStoreSprite());
        EXPECT_NE(GetGearName(item), "");
    });
    check.operator()<IngameWeapon>(AllItems().AllWeapons, "WeaponIcons", [](auto& item, auto& piece) {
        EXPECT_EQ(piece.GetWeaponPose() == Melee, item.Slot == Weapon::MELEE_SLOT);
        EXPECT_EQ(piece.GetWeaponPose() == Pistol || piece.GetWeaponPose() == SMG, item.bCanDualWield);
    });
}

TEST_F(FigureTest, DestroyedAtAnyMomentOfItsDressingItLeavesNothingHeld) {
    Session.Wait(5);
    const size_t heldBefore = Assets::Get().HeldCount();
    Assets::Get().SetLatency(2);
    for (int frames = 0; frames <= LOADING_FRAMES; ++frames) {
        Character& figure = NewFigure(frames % 2 ? Characters::MaleCharacter : Characters::FemaleCharacter);
        int answers = 0;
        const Action count = [&] { ++answers; };
        for (const Clothes& item : AllItems().AllClothes) figure.UpdateClothes(item.ID, RED, count);
        for (const Gear& item : AllItems().AllGear) figure.UpdateGear(item.ID, RED, count);
        for (const Weapon& item : AllItems().AllWeapons) figure.UpdateWeapon(item.ID, item.bCanDualWield, count);
        for (const auto type : {ECustomizationType::EyesLips, ECustomizationType::Hair}) {
            for (const std::string& id : CharacterCustomization::AllOf(figure.Gender, type))
                figure.UpdateCustomization(id, RED, count);
        }
        Session.RunFrames(frames);
        if (frames == LOADING_FRAMES) {
            EXPECT_TRUE(figure.CurrentWeapon && figure.LegProtectors && figure.Eyewear && figure.Hair);
        }

        const int answersInTime = answers;
        figure.Owner().Destroy();
        Load();
        EXPECT_EQ(answers, answersInTime);
        EXPECT_EQ(Assets::Get().HeldCount(), heldBefore) << "after " << frames << " frames";
    }
}

}  // namespace
}  // namespace game
