#include "game/account/login/AccountLoader.h"

#include <algorithm>
#include <memory>
#include <utility>

#include "game/account/AccountManager.h"
#include "game/frame/ColorLibrary.h"
#include "rules/TuningSteps.h"
#include "strings/JsonKeys.h"
#include "strings/UserData.h"
#include "strings/UserStatistics.h"
#include "strings/VirtualCurrencies.h"

namespace game {
namespace {

template <class T>
T ReadOrDefault(const TextMap& data, std::string_view key) {
    return Lookup<T>(data, key).value_or(T{});
}

PlayerStatistics ReadStatistics(const PlayerInfo& info) {
    const TextMap& data = info.ReadOnlyData;
    const int* coins = FindByID(info.Currency, VirtualCurrencies::Coins);
    if (!coins) throw DataError(VirtualCurrencies::Coins);
    const auto statistic = [&](std::string_view name) {
        const int* value = FindByID(info.Statistics, name);
        return value ? *value : 0;
    };

    PlayerStatistics statistics{{.Money = Require<Money_Json>(data, UserData::Money),
                                 .SafeCapacity = Require<SafeCapacity_Json>(data, UserData::SafeCapacity),
                                 .Bank = Require<int64_t>(data, UserData::Bank),
                                 .Coins = *coins}};
    statistics.HealthPoints = Require<int>(data, UserData::HealthPoints);
    statistics.ArmorPoints = Require<int>(data, UserData::ArmorPoints);
    statistics.ShootingSkill = ReadOrDefault<float>(data, UserData::ShootingSkill);
    statistics.DrivingSkill = ReadOrDefault<float>(data, UserData::DrivingSkill);
    statistics.JailbreakSkill = ReadOrDefault<float>(data, UserData::JailbreakSkill);
    statistics.Experience = statistic(UserStatistics::Experience);
    statistics.SpeedPoints = statistic(UserStatistics::SpeedPoints);
    statistics.ShootingRangeScore = statistic(UserStatistics::ShootingRange);
    statistics.SpeedRecordScore = statistic(UserStatistics::SpeedRecord);
    statistics.KDScore = statistic(UserStatistics::KDScore);
    return statistics;
}

void LoadBelongings(Belongings& belongings, const PlayerInfo& info) {
    const TextMap& data = info.ReadOnlyData;
    belongings.LoadInventory(info.Inventory);
    belongings.CurrentVehicle = ReadOrDefault<EquipmentSlot>(data, UserData::CurrentVehicle);
    belongings.CurrentWeapons = ReadOrDefault<CurrentWeapons_Json>(data, UserData::CurrentWeapons);
    belongings.CurrentGear = ReadOrDefault<CurrentGear_Json>(data, UserData::CurrentGear);
    belongings.CurrentClothes = ReadOrDefault<CurrentClothes_Json>(data, UserData::CurrentClothes);
    belongings.DropInvalidEquipment();
    belongings.SafehouseInventory = {.Level = ReadOrDefault<int>(data, UserData::InventoryLevel),
                                     .Armory = ReadOrDefault<int>(data, UserData::Armory),
                                     .Garage = ReadOrDefault<int>(data, UserData::Garage)};
}

PlayerTimers::NextTime ReadNextTimes(const TextMap& data, const Penalties_Json& penalties) {
    const auto fromNowOn = [](DateTime time) { return std::max(time, Time::Now()); };
    const auto bare = [&](std::string_view key) { return fromNowOn(ReadOrDefault<DateTime>(data, key)); };
    // The records of the activities differ, but all have their "Time".
    const auto recorded = [&](std::string_view key) {
        return fromNowOn(
            Member<DateTime>(Structure(ReadOrDefault<Json>(data, key)), JsonKeys::Time).value_or(DateTime()));
    };
    return {.Deposit = recorded(UserData::Deposit),
            .ShakeAndWin = bare(UserData::ShakeAndWin),
            .CarDealership = recorded(UserData::CarDealership),
            .MotorcycleDealership = recorded(UserData::MotorcycleDealership),
            .WheelSpin = bare(UserData::SpinWheel),
            .ConvenienceStore = recorded(UserData::ConvenienceStore),
            .GasStation = recorded(UserData::GasStation),
            .JewelryStore = recorded(UserData::JewelryStore),
            .ShootingRange = recorded(UserData::ShootingRange),
            .StreetRace = recorded(UserData::StreetRace),
            .Smuggling = bare(UserData::Smuggling),
            .ArmsTrafficking = bare(UserData::ArmsTrafficking),
            .Museum = recorded(UserData::Museum),
            .Hospital = fromNowOn(penalties.HospitalEnd),
            .Jail = fromNowOn(penalties.JailEnd),
            .BlueContainer = bare(UserData::BlueContainer),
            .HoneymoonMurder = bare(UserData::HoneymoonMurder),
            .Heist = bare(UserData::Heist)};
}

PlayerTimers ReadTimers(const TextMap& data) {
    const DateTime now = Time::Now();
    const auto penalties = ReadOrDefault<Penalties_Json>(data, UserData::Penalties);
    const auto cards = ReadOrDefault<ScratchcardStatus_Json>(data, UserData::Scratchcards);
    const bool bIsInJail = penalties.JailEnd > now;

    PlayerTimers timers{.NextTimes = ReadNextTimes(data, penalties),
                        .bIsInHospital = penalties.HospitalEnd > now || penalties.HospitalChecked == 0,
                        .HospitalReason = penalties.HospitalReason,
                        .HospitalLoss = penalties.HospitalLoss,
                        .bIsInJail = bIsInJail,
                        .bHasTriedEscape = bIsInJail && penalties.bEscape,
                        .BailMoney = penalties.BailMoney,
                        .BailCoins = penalties.BailCoins};
    if (cards.Time > now) timers.MyStratchcards = {cards.Time, cards.bAd};
    timers.PartnerInfoCooldown = timers.LeaderboardCooldown = timers.SearchCooldown = timers.GangMembersCooldown = now;
    return timers;
}

PlayerProgress::Warehouse ReadWarehouse(const TextMap& data) {
    PlayerProgress::Warehouse warehouse{ReadOrDefault<WarehouseInventory_Json>(data, UserData::WarehouseInventory)};
    warehouse.bHasBought = ReadOrDefault<bool>(data, UserData::Warehouse);
    warehouse.FillGarage(ReadOrDefault<WarehouseGarage_Json>(data, UserData::WarehouseGarage));
    return warehouse;
}

PlayerProgress ReadProgress(const PlayerInfo& info, const DailyJobs_Json& today) {
    const TextMap& data = info.ReadOnlyData;
    const auto tutorial = Lookup<Tutorial_Json>(data, UserData::Tutorial1).value_or(Tutorial_Json{.Step = 1});
    const auto looks = Require<Customizations_Json>(info.Data, UserData::Customizations);
    const auto deposit = Require<Deposit_Json>(data, UserData::Deposit);
    return {
        .Tutorial1 = {tutorial.Step, tutorial.bIsCompleted},
        .Tutorial2 = ReadOrDefault<int>(data, UserData::Tutorial2),
        .Tutorial3 = ReadOrDefault<int>(data, UserData::Tutorial3),
        .MuseumLoot = ReadOrDefault<AutoSteal_Json>(data, UserData::Museum).Loot,
        .HiddenPackages = ReadOrDefault<int>(data, UserData::HiddenPackages),
        .Businesses = ReadOrDefault<int>(data, UserData::Businesses),
        .DailyJobProgresses = {today, Lookup<DailyJobsProgress_Json>(data, UserData::DailyJobs)},
        .Customizations = {looks.EyesLips, looks.Hair, ColorLibrary::ConvertColorCodeToColorNoAlpha(looks.HairColor)},
        .Preferences = {ReadOrDefault<Attack_Json>(data, UserData::Attack),
                        ReadOrDefault<Defense_Json>(data, UserData::Defense)},
        .bHasBoughtMansion = ReadOrDefault<int>(data, UserData::InventoryLevel) > 0,
        .bHasBankAccount = Require<bool>(data, UserData::HasBankAccount),
        .DepositMoney = {deposit.Limit, deposit.Amount},
        .MyWarehouse = ReadWarehouse(data)};
}

// The gang and the news come from calls of their own.
void LoadContacts(PlayerContacts& contacts, const TextMap& data) {
    contacts.ComputerInbox.Messages = ReadOrDefault<Inbox_Json>(data, UserData::Inbox).Messages;
    std::erase_if(contacts.ComputerInbox.Messages,
                  [](const Message_Json& message) { return message.bIsAccepted && message.EndTime <= Time::Now(); });

    contacts.ComputerVIVUV = ReadOrDefault<VIVUVInbox_Json>(data, UserData::VIVUV);
    if (contacts.ComputerVIVUV.EndTime <= Time::Now()) contacts.ComputerVIVUV.State = EVIVUVState::None;

    using MaritalStatus = PlayerContacts::MaritalStatus;
    const auto partner = Lookup<Married_Json>(data, UserData::Married);
    contacts.Marriage =
        partner ? MaritalStatus::Married(partner->Name, Lookup<PartnerTarget_Json>(data, UserData::PartnerTarget))
                : MaritalStatus::Single(Lookup<Proposals_Json>(data, UserData::Proposals));
    contacts.LastKills = ReadOrDefault<LastKills_Json>(data, UserData::LastKills);
}

}  // namespace

std::vector<LoadStep> TitleDataSteps() {
    const auto tuning = std::make_shared<Tuning>();
    std::vector<LoadStep> steps;
    for (const auto read : rules::TUNING_STEPS) {
        steps.emplace_back([tuning, read](AccountManager&, const PlayerInfo& info) { read(info.TitleData, *tuning); });
    }
    steps.emplace_back(
        [tuning](AccountManager& account, const PlayerInfo&) { static_cast<Tuning&>(account) = std::move(*tuning); });
    return steps;
}

std::vector<LoadStep> PlayerDataSteps() {
    return {[](AccountManager& account, const PlayerInfo& info) {
                static_cast<PlayerStatistics&>(account) = ReadStatistics(info);
                static_cast<PlayerTimers&>(account) = ReadTimers(info.ReadOnlyData);
            },
            [](AccountManager& account, const PlayerInfo& info) {
                static_cast<PlayerProgress&>(account) = ReadProgress(info, account.DailyJobsProperties);
            },
            [](AccountManager& account, const PlayerInfo& info) {
                LoadBelongings(account, info);
                account.Level = account.GetLevel(account.Experience);
                account.MaxArmorPoints = account.GetWornArmor();
            },
            [](AccountManager& account, const PlayerInfo& info) { LoadContacts(account, info.ReadOnlyData); }};
}

}  // namespace game
