#include "engine/render/ParticleSystem.h"
#include "engine/templates/TemplateLibrary.h"
#include "game/avatar/Extra.h"
#include "game/avatar/FigureTest.h"
#include "game/map/PedestrianPath.h"
#include "game/stage/GameManager.h"
#include "game/stage/world/GameplayBase.h"

namespace game {
namespace {

using enum EAnimationState;

TEST_F(FigureTest, KeepsItsLayerWhileThatLiesInTheWindow) {
    const struct {
        int From, Min, Max, To;
    } CASES[] = {{7, 5, 10, 7}, {12, 5, 10, 5}, {900, 5, 1, 900}, {3, 5, 1, 5}, {7, 300, 300, 300}};
    Character& figure = NewFigure();
    const int hairOrder = figure.GetSocket("Hair").SortingOrder() - figure.GetLayerOrder();
    for (const auto& [from, min, max, to] : CASES) {
        figure.UpdateLayerOrder(from, from);
        figure.UpdateLayerOrder(min, max);
        EXPECT_EQ(figure.GetLayerOrder(), to);
        EXPECT_EQ(figure.GetSocket("Hair").SortingOrder(), hairOrder + to);
    }
}

TEST_F(FigureTest, BothGendersStandOnAPlacementAndAnUnknownPlaceHidesThem) {
    Session.Spawn("DefaultPlacements");
    for (const auto kind : {Characters::MaleCharacter_Side, Characters::FemaleCharacter_Side}) {
        Character& figure = NewFigure(kind);
        figure.UpdatePlacement("Nowhere");
        EXPECT_FALSE(IsDrawn(figure, "EyesLips"));
        figure.UpdatePlacement("Default");
        EXPECT_TRUE(IsDrawn(figure, "EyesLips"));
        EXPECT_NEAR(figure.Owner().FindChild("Shadow")->Position().y, -4, 0.02);
    }
}

TEST_F(FigureTest, PoseFlagsFollowTheStateAndSurviveDeactivation) {
    Character& man = NewFigure();
    Character& woman = NewFigure(Characters::FemaleCharacter);
    const auto flags = [](Character& figure, EAnimationState state) {
        figure.AnimInstance->UpdateAnimationState(state);
        figure.Owner().SetActive(false);
        figure.Owner().SetActive(true);
        const Animator& animator = *figure.AnimInstance->AnimController;
        return fmt::format("{}{}{}", animator.GetFloat("WeaponPose"), animator.GetFloat("CoverPose"),
                           animator.GetFloat("EnemyPose"));
    };
    EXPECT_EQ(flags(man, SMG), "100");
    EXPECT_EQ(flags(man, CoverSMG), "010");
    EXPECT_EQ(flags(man, EnemyStand), "001");
    EXPECT_EQ(flags(woman, EnemyStand), "000");
    EXPECT_EQ(flags(man, Idle), "000");
}

// Notes what a mini-game would be told.
struct StatusLog : GameplayBase {
    void Notify(int status) override { Statuses.push_back(status); }
    std::vector<int> Statuses;
};

TEST_F(FigureTest, TheRobberyClipsReportTheirSteps) {
    const struct {
        std::string_view Kind;
        EAnimationState State;
        std::vector<int> Statuses;
    } CASES[] = {
        {Characters::MaleCharacter_Side, AttackClerk, {1, 2}},
        {Characters::CivilianMale, AttackClerk, {10}},
        {Characters::MaleCharacter_Side, CashRegisterHit, {4, 5}},
        {Characters::FemaleCharacter_Side, TakeMoney, {7, 8, 9}},
        {Characters::MaleCharacter_Side, CashRegisterRunAway, {11}},
        {Characters::FemaleCharacter_Side, JewelryStoreHit, {1, 2, 3}},
        {Characters::MaleCharacter_Side, TakeJewelry, {5, 6, 7, 8, 9}},
        {Characters::MaleCharacter_Side, JewelryStoreRunAway, {10, 11}},
    };
    for (const auto& [kind, state, statuses] : CASES) {
        Character& figure = NewFigure(kind);
        StatusLog& log = figure.Owner().Add<StatusLog>();
        GameManager::Instance->CurrentGameplay = &log;
        figure.AnimInstance->UpdateAnimationState(state);
        Session.Wait(3);
        EXPECT_EQ(log.Statuses, statuses) << "state " << static_cast<int>(state);

        figure.AnimInstance->UpdateAnimationState(Idle);
        Session.RunFrames(1);
        EXPECT_EQ(figure.Owner().FindChild("Rig")->LocalPosition().x, 0);
        figure.Owner().Destroy();
    }
}

TEST_F(FigureTest, BlinksSmokesAndComesToRestAfterASpin) {
    Character& figure = NewFigure(Characters::CivilianMale);
    const Object& eyelids = figure.GetSocket("Eyelids").Owner();
    EXPECT_FALSE(Session.RunUntil(2.9, [&] { return eyelids.LocalScale().y > 0; }));
    EXPECT_TRUE(Session.RunUntil(1.3, [&] { return eyelids.LocalScale().y == 0.2f; }));
    EXPECT_TRUE(Session.RunUntil(0.2, [&] { return eyelids.LocalScale().y == 0; }));

    figure.AnimInstance->UpdateAnimationState(Smoke);
    EXPECT_TRUE(
        Session.RunUntil(7, [&] { return figure.Owner().FindInChildren<ParticleSystem>()->ParticleCount() > 0; }));

    figure.AnimInstance->UpdateAnimationState(Spin);
    Session.Wait(2);
    EXPECT_EQ(figure.AnimInstance->GetAnimationState(), Idle);
}

TEST_F(FigureTest, AFaceTakesTheLookOfItsClipAndANewFaceKeepsIt) {
    Character& figure = NewFigure(Characters::FemaleCharacter);
    figure.AnimInstance->UpdateAnimationState(Busted1Criminal);
    Session.Wait(0.5);
    EXPECT_TRUE(Shows(figure, "EyesLips", "FemaleEyeslips01#2"));

    figure.UpdateCustomization("FemaleEyeslips03", Color());
    Load();
    EXPECT_TRUE(Shows(figure, "EyesLips", "FemaleEyeslips03#2"));
    EXPECT_TRUE(Shows(figure, "EyesExtra", "FemaleEyeslips03Pupils#1"));

    figure.AnimInstance->UpdateAnimationState(Idle);
    Session.Wait(0.5);
    EXPECT_TRUE(Shows(figure, "EyesLips", "FemaleEyeslips03#0"));
}

TEST_F(FigureTest, AnExtraReportsOnceDressedAndOnlyComesWithItsCompany) {
    TemplateLibrary::Get().Define(R"(<Template key="TestCrowd">
        <Extra name="Follower" with="Absent"/>
        <Extra name="Absent" chance="0"/>
        <Extra without="Absent" kind="FemaleCharacter-Side" pose="DrinkAndTalk" hair="FemaleHair03" top="08_001"/>
    </Template>)",
                                  "test.xml");
    const std::vector<Extra*> extras = Session.Spawn("TestCrowd").FindAllInChildren<Extra>();
    PendingLoads loads;
    for (Extra* extra : extras) extra->Initialize(loads.Expect());
    Session.Until("the extras", [&] { return loads.IsDone(); });

    EXPECT_FALSE(extras[0]->Figure || extras[1]->Figure);
    const Character& guest = *extras[2]->Figure;
    EXPECT_TRUE(guest.Dress && guest.Hair);
    EXPECT_TRUE(Shows(guest, "RightHand", "GlassofWine"));
}

TEST_F(FigureTest, WhoeverStandsFurtherBelowTheHorizonIsLarger) {
    TemplateLibrary::Get().Define(R"(<Template key="TestFloor" horizon="10">
        <Extra position="0 -2"/>
        <Extra position="3 -8" scale="-1 1"/>
    </Template>)",
                                  "test.xml");
    const std::vector<Extra*> extras = Session.Spawn("TestFloor").FindAllInChildren<Extra>();
    PendingLoads loads;
    for (Extra* extra : extras) extra->Initialize(loads.Expect());
    Session.Until("the extras", [&] { return loads.IsDone(); });

    const auto scale = [](const Extra* extra) { return extra->Figure->Owner().LocalScale().y; };
    EXPECT_NEAR(scale(extras[1]) / scale(extras[0]), 18 / 12.f, 0.001f);
    for (const Extra* extra : extras) {
        const float soles = extra->Figure->Owner().Position().y - extra->Figure->FeetDepth * scale(extra);
        EXPECT_NEAR(soles, extra->Owner().Position().y, 0.001f);
    }
}

TEST_F(FigureTest, ALaneSendsOneWalkerAgainAndAgainFacingTheWayItGoes) {
    TemplateLibrary::Get().Define(
        R"(<Template key="TestLane" component="PedestrianPath" kinds="FemaleCharacter-Side" left="-2 0" right="2 0"/>)",
        "test.xml");
    PedestrianPath& lane = *Session.Spawn("TestLane").Find<PedestrianPath>();
    lane.Initialize({});
    EXPECT_FALSE(Session.RunUntil(0.95, [&] { return static_cast<bool>(lane.Pedestrian); }));
    Session.Until(
        "a passer-by", [&] { return static_cast<bool>(lane.Pedestrian); }, 1.2);

    const Ref<Character> walker = lane.Pedestrian;
    for (int walk = 0; walk < 4; ++walk) {
        Session.Until(
            "a walk", [&] { return walker->AnimInstance->GetAnimationState() == Walk; }, 2.2);
        EXPECT_TRUE(walker->Hair && walker->TopClothes && walker->BottomClothes);
        const float start = walker->Owner().Position().x;
        EXPECT_GT(start * walker->Owner().LocalScale().x, 0);
        Session.Until(
            "its end", [&] { return walker->AnimInstance->GetAnimationState() == Idle; }, 4.1);
        EXPECT_NEAR(walker->Owner().Position().x, -start, 0.02);
    }
}

}  // namespace
}  // namespace game
