#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "rules/Enums.h"
#include "rules/Prices.h"
#include "rules/Time.h"

// The shapes of what the server stores for each player. In the record of an activity, `Time` is when it is next
// allowed.
namespace rules {

// Another player.
struct Identifier_Json {
    std::string ID;
    std::string Name;
};
BOOST_DESCRIBE_STRUCT(Identifier_Json, (), (ID, Name))

struct Money_Json {
    std::int64_t Cash = 0;
    std::int64_t Safe = 0;

    bool operator==(const Money_Json&) const = default;
};
BOOST_DESCRIBE_STRUCT(Money_Json, (), (Cash, Safe))

struct SafeCapacity_Json {
    int Level = 0;
    std::int64_t Capacity = 0;

    bool operator==(const SafeCapacity_Json&) const = default;
};
BOOST_DESCRIBE_STRUCT(SafeCapacity_Json, (), (Level, Capacity))

struct Tutorial_Json {
    int Step = 0;
    bool bIsCompleted = false;
};
BOOST_DESCRIBE_STRUCT(Tutorial_Json, (), (Step, bIsCompleted))

// The asset keys of the face and the hair, and the hair's colour as 0xRRGGBB.
struct Customizations_Json {
    std::string EyesLips;
    std::string Hair;
    int HairColor = 0;
};
BOOST_DESCRIBE_STRUCT(Customizations_Json, (), (EyesLips, Hair, HairColor))

// `Amount` of at most `Limit` has been deposited in the period that ends at `Time`.
struct Deposit_Json {
    DateTime Time;
    std::int64_t Limit = 0;
    std::int64_t Amount = 0;
};
BOOST_DESCRIBE_STRUCT(Deposit_Json, (), (Time, Limit, Amount))

struct VehicleTheft_Json {
    DateTime Time;
    std::string Vehicle;
};
BOOST_DESCRIBE_STRUCT(VehicleTheft_Json, (), (Time, Vehicle))

struct Crime_Json {
    DateTime Time;
    std::int64_t PotentialTake = 0;
};
BOOST_DESCRIBE_STRUCT(Crime_Json, (), (Time, PotentialTake))

struct ShootingRange_Json {
    DateTime Time;
    int Result = 0;
};
BOOST_DESCRIBE_STRUCT(ShootingRange_Json, (), (Time, Result))

struct StreetRace_Json {
    DateTime Time;
    std::string MyVehicle;
    std::int64_t Bet = 0;
};
BOOST_DESCRIBE_STRUCT(StreetRace_Json, (), (Time, MyVehicle, Bet))

// `Loot` has a bit for each museum valuable that was taken.
struct AutoSteal_Json {
    DateTime Time;
    int Loot = 0;
};
BOOST_DESCRIBE_STRUCT(AutoSteal_Json, (), (Time, Loot))

// `HospitalChecked` is 0 until the player has left the hospital room. `HospitalLoss` is the cash that the winner took.
struct Penalties_Json {
    DateTime HospitalStart;
    DateTime HospitalEnd;
    int HospitalReason = 0;
    int HospitalChecked = 1;
    std::int64_t HospitalLoss = 0;
    DateTime JailStart;
    DateTime JailEnd;
    std::int64_t BailMoney = 0;
    int BailCoins = 0;
    bool bEscape = false;
};
BOOST_DESCRIBE_STRUCT(Penalties_Json, (),
                      (HospitalStart, HospitalEnd, HospitalReason, HospitalChecked, HospitalLoss, JailStart, JailEnd,
                       BailMoney, BailCoins, bEscape))

struct Attack_Json {
    int Weapon = 0;
    int Melee = 1;
    int Health = 25;
};
BOOST_DESCRIBE_STRUCT(Attack_Json, (), (Weapon, Melee, Health))

struct Defense_Json {
    int Weapon = 0;
    int Melee = 1;
    int Health = 25;
    int Vehicle = 1;
};
BOOST_DESCRIBE_STRUCT(Defense_Json, (), (Weapon, Melee, Health, Vehicle))

// A job offer. `Name` and `PlayerID` are the target's.
struct Message_Json {
    std::string ID;
    EMessageType Type{};
    int Sender = 0;
    std::string Name;
    std::string PlayerID;
    EDifficulty Difficulty{};
    std::int64_t Bounty = 0;
    bool bIsAccepted = false;
    DateTime EndTime;
};
BOOST_DESCRIBE_STRUCT(Message_Json, (), (ID, Type, Sender, Name, PlayerID, Difficulty, Bounty, bIsAccepted, EndTime))

struct Inbox_Json {
    std::vector<Message_Json> Messages;
};
BOOST_DESCRIBE_STRUCT(Inbox_Json, (), (Messages))

struct VIVUVInbox_Json {
    EVIVUVState State{};
    std::string Name;
    std::string ID;
    std::int64_t Money = 0;
    int Coins = 0;
    EPaymentMethod PaymentMethod{};
    DateTime EndTime;
};
BOOST_DESCRIBE_STRUCT(VIVUVInbox_Json, (), (State, Name, ID, Money, Coins, PaymentMethod, EndTime))

struct Married_Json {
    std::string ID;
    std::string Name;
};
BOOST_DESCRIBE_STRUCT(Married_Json, (), (ID, Name))

struct PartnerTarget_Json {
    std::string ID;
    std::string Name;
    DateTime EndTime;
};
BOOST_DESCRIBE_STRUCT(PartnerTarget_Json, (), (ID, Name, EndTime))

struct Proposals_Json {
    std::vector<Identifier_Json> Proposals;
};
BOOST_DESCRIBE_STRUCT(Proposals_Json, (), (Proposals))

struct WarehouseInventory_Json {
    int Heroin = 0;
    int Coke = 0;
    int Marijuana = 0;
    int Meth = 0;
};
BOOST_DESCRIBE_STRUCT(WarehouseInventory_Json, (), (Heroin, Coke, Marijuana, Meth))

struct WarehouseGarageInstance_Json {
    std::string ID;
    std::string ItemID;
    bool bIsImpounded = false;
    DateTime ImpoundTime;
    Prices_Json UnimpoundFee;
};
BOOST_DESCRIBE_STRUCT(WarehouseGarageInstance_Json, (), (ID, ItemID, bIsImpounded, ImpoundTime, UnimpoundFee))

struct WarehouseGarage_Json {
    std::vector<WarehouseGarageInstance_Json> Vehicles;
    std::string NextID;
};
BOOST_DESCRIBE_STRUCT(WarehouseGarage_Json, (), (Vehicles, NextID))

struct KillInfo {
    std::string ID;
    DateTime Time;
};
BOOST_DESCRIBE_STRUCT(KillInfo, (), (ID, Time))

struct LastKills_Json {
    std::vector<KillInfo> Kills;
};
BOOST_DESCRIBE_STRUCT(LastKills_Json, (), (Kills))

// `Collected` has a bit for each job's prize, and one more for the bonus.
struct DailyJobsProgress_Json {
    int Collected = 0;
    std::vector<int> Progress;
    int Code = 0;
};
BOOST_DESCRIBE_STRUCT(DailyJobsProgress_Json, (), (Collected, Progress, Code))

struct ScratchcardStatus_Json {
    DateTime Time;
    bool bAd = false;
};
BOOST_DESCRIBE_STRUCT(ScratchcardStatus_Json, (), (Time, bAd))

// `Meter` is a percentage, `Total` the number of bans so far.
struct BanMeter_Json {
    int Meter = 0;
    int Total = 0;
};
BOOST_DESCRIBE_STRUCT(BanMeter_Json, (), (Meter, Total))

}  // namespace rules
