#pragma once

#include <array>
#include <optional>
#include <string>

#include "game/frame/Game.h"
#include "rules/Enums.h"
#include "rules/Json.h"

// What the two games of a heist tell each other of their players. It is for show only, and it comes from a stranger:
// `Parse` hands out nothing that names an item of the wrong kind, or a figure out of its range.
namespace game {

enum class EHeistStatus { Ready, NotReady, ChangingPlan, InInventory, CheckingCrew };

// A face, a hairstyle and clothes, by catalog id and colour code. A bare slot has an empty id.
struct HeistLooks {
    static HeistLooks Mine();

    std::string Eyes, Hair;
    int HairColor = 0;
    std::string Eyewear, TClothes, BClothes, Dress, SpecialClothes;
    int EyewearColor = 0, TClothesColor = 0, BClothesColor = 0, DressColor = 0, SpecialClothesColor = 0;

    // By category.
    static constexpr std::array SLOTS{std::pair(&HeistLooks::Eyewear, &HeistLooks::EyewearColor),
                                      std::pair(&HeistLooks::TClothes, &HeistLooks::TClothesColor),
                                      std::pair(&HeistLooks::BClothes, &HeistLooks::BClothesColor),
                                      std::pair(&HeistLooks::Dress, &HeistLooks::DressColor),
                                      std::pair(&HeistLooks::SpecialClothes, &HeistLooks::SpecialClothesColor)};
};
BOOST_DESCRIBE_STRUCT(HeistLooks, (),
                      (Eyes, Hair, HairColor, Eyewear, EyewearColor, TClothes, TClothesColor, BClothes, BClothesColor,
                       Dress, DressColor, SpecialClothes, SpecialClothesColor))

// The leader's gear, by catalog id and colour code.
struct LeaderGear {
    static std::optional<LeaderGear> Parse(const Json& payload);

    std::optional<std::string> Head, Vest, Arm, FArm, Thigh, Leg;
    int HeadColor = 0, VestColor = 0, ArmColor = 0, FArmColor = 0, ThighColor = 0, LegColor = 0;

    // By category.
    static constexpr std::array SLOTS{
        std::pair(&LeaderGear::Head, &LeaderGear::HeadColor),   std::pair(&LeaderGear::Vest, &LeaderGear::VestColor),
        std::pair(&LeaderGear::Arm, &LeaderGear::ArmColor),     std::pair(&LeaderGear::FArm, &LeaderGear::FArmColor),
        std::pair(&LeaderGear::Thigh, &LeaderGear::ThighColor), std::pair(&LeaderGear::Leg, &LeaderGear::LegColor)};
};
BOOST_DESCRIBE_STRUCT(LeaderGear, (),
                      (Head, HeadColor, Vest, VestColor, Arm, ArmColor, FArm, FArmColor, Thigh, ThighColor, Leg,
                       LegColor))

// The driver's speed points and driving skill.
struct DriverFigures {
    EGender Gender = EGender::NonDefined;
    int Level = 0;
    int SP = 0;
    float DS = 0;
};
BOOST_DESCRIBE_STRUCT(DriverFigures, (), (Gender, Level, SP, DS))

// How a driver introduces themselves.
struct InitialData : DriverFigures, HeistLooks {
    static InitialData Mine();
    static std::optional<InitialData> Parse(const Json& payload);
    std::string Text() const;

    bool bVIP = false;
};
BOOST_DESCRIBE_STRUCT(InitialData, (DriverFigures, HeistLooks), (bVIP))

// The leader's shooting skill, health, armour points and weapon, and the plan so far.
struct LeaderFigures {
    EGender Gender = EGender::NonDefined;
    int Level = 0;
    float SS = 0;
    float HPRatio = 0;
    int AP = 0;
    std::optional<std::string> Weapon;
    bool bDualWield = false;
    int Ammo = 0;
    int Time = 0;
    int Area = 0;
};
BOOST_DESCRIBE_STRUCT(LeaderFigures, (), (Gender, Level, SS, HPRatio, AP, Weapon, bDualWield, Ammo, Time, Area))

// All that a driver who has just come in needs to know.
struct SyncData : LeaderFigures, HeistLooks {
    static std::optional<SyncData> Parse(const Json& payload);
    std::string Text() const;

    bool bVIP = false;
    EHeistStatus Status = EHeistStatus::Ready;
    LeaderGear Gear;
};
BOOST_DESCRIBE_STRUCT(SyncData, (LeaderFigures, HeistLooks), (bVIP, Status, Gear))

inline constexpr int NO_AREA = -1;

bool IsStatus(EHeistStatus status);
bool IsTimeOfDay(int index);
bool IsArea(int index);

}  // namespace game
