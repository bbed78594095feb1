#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/account/state/GangRecord.h"
#include "game/account/state/TransportGarage.h"
#include "game/frame/Game.h"
#include "rules/DailyJobProgress.h"
#include "rules/Enums.h"
#include "rules/Protocol.h"
#include "rules/Purse.h"
#include "rules/records/PlayerRecords.h"

// The groups of plain values that make up an account. A moment that has passed means "now": nothing is waited for.
namespace game {

using WarehouseGarageInstance = WarehouseGarageInstance_Json;

// Who is logged in.
struct PlayerIdentity {
    struct AccountInfo {
        std::optional<std::string> Email;
        bool bIsEmailVerified = false;
        bool bHasUsername = false;
    };

    // Whichever of the two goes with the player's gender.
    template <class T>
    T ForGender(T male, T female) const {
        return Gender == EGender::Male ? male : female;
    }

    std::string ID;
    std::string CharacterName;
    EGender Gender = EGender::NonDefined;
    AccountInfo AccountStatus;
    BanMeter_Json BanMeter;
    // What the relay of the online heist takes as the password of `ID`, while `bIsRealtimeInitialized`.
    std::string RealtimeToken;
    bool bIsRealtimeInitialized = false;
    bool bIsInitialized = false;
};

// The figures on the HUD and the leaderboards. Change them through AccountManager, which keeps the HUD in step.
struct PlayerStatistics : Purse {
    bool NeedsArmor() const { return ArmorPoints < MaxArmorPoints; }

    int Experience = 0;
    int Level = 0;
    int SpeedPoints = 0;
    int HealthPoints = 0;
    int ArmorPoints = 0;
    int MaxArmorPoints = 0;
    float ShootingSkill = 0;
    float DrivingSkill = 0;
    float JailbreakSkill = 0;
    int ShootingRangeScore = 0;
    int SpeedRecordScore = 0;
    int KDScore = 0;
};

// How long the player is locked up, and what it costs to leave sooner.
struct JailTerm {
    TimeSpan Left{};
    Prices_Json Bail;
};

// How long the player is in hospital, why (an EHospitalReason), and the cash that it has cost.
struct HospitalStay {
    TimeSpan Time{};
    int Reason = 0;
    int64_t Loss = 0;
};

// What the player has to wait for.
struct PlayerTimers {
    // When each activity is open again; for the hospital, the jail and the deposit limit, when the period ends.
    struct NextTime {
        DateTime Deposit, ShakeAndWin, CarDealership, MotorcycleDealership, WheelSpin, ConvenienceStore, GasStation,
            JewelryStore, ShootingRange, StreetRace, Smuggling, ArmsTrafficking, Museum, Hospital, Jail, BlueContainer,
            HoneymoonMurder, Heist;
    };

    struct ScratchcardStatus {
        std::optional<DateTime> Time;  // Empty when cards can be had now.
        bool bWathcedAd = false;
    };

    bool IsConfined() const { return bIsInJail || bIsInHospital; }
    // With no time left, the player is free.
    void SetJailTerm(const JailTerm& term, bool bHasTriedToEscape);
    void EndJailTerm() { SetJailTerm({}, false); }
    void EndHospitalStay();

    NextTime NextTimes;
    ScratchcardStatus MyStratchcards;

    bool bIsInHospital = false;
    int HospitalReason = 0;
    int64_t HospitalLoss = 0;
    bool bIsInJail = false;
    bool bHasTriedEscape = false;
    int64_t BailMoney = 0;
    int BailCoins = 0;

    // Until then, what was fetched about other players counts as fresh.
    DateTime PartnerInfoCooldown, LeaderboardCooldown, SearchCooldown, GangMembersCooldown;

    // When the daily prices and the weekly wheel change next.
    DateTime DailyUpdateTime, CasinoVehicleUpdateTime;
};

// What the player has done, chosen and acquired.
struct PlayerProgress {
    struct TutorialStatus {
        int Step = 1;
        bool bIsCompleted = false;
    };

    struct Customization {
        std::string EyesLips;
        std::string Hair;
        Color HairColor;
    };

    struct Preference {
        Attack_Json AttackPreference;
        Defense_Json DefensePreference;
    };

    struct Deposit {
        int64_t Limit = 0;
        int64_t Amount = 0;
    };

    struct Warehouse : WarehouseInventory_Json, TransportGarage<WarehouseGarage_Json> {
        void ImpoundVehicle(std::string_view instanceID, DateTime until, const Prices_Json& fee);

        bool bHasBought = false;
    };

    TutorialStatus Tutorial1;
    // A bit for each hint that was seen, museum valuable taken, package found and business owned.
    int Tutorial2 = 0;
    int Tutorial3 = 0;
    int MuseumLoot = 0;
    int HiddenPackages = 0;
    int Businesses = 0;

    DailyJobProgress DailyJobProgresses;
    Customization Customizations;
    Preference Preferences;
    bool bHasBoughtMansion = false;
    bool bHasBankAccount = false;
    Deposit DepositMoney;
    Warehouse MyWarehouse;
};

// The player's dealings with others.
struct PlayerContacts {
    using Gang = GangRecord;
    using Message = Message_Json;
    using VIVUVInbox = VIVUVInbox_Json;

    // The job offers on the home computer. A message's `EndTime` counts only while it is accepted.
    struct Inbox {
        Message* GetMessage(std::string_view id);
        void RemoveMessage(std::string_view id);
        void DeactivateMessage(std::string_view id);

        std::vector<Message> Messages;
    };

    struct MaritalStatus {
        static MaritalStatus Single(const std::optional<Proposals_Json>& proposals);
        // A target whose time is over is dropped.
        static MaritalStatus Married(std::string partnerName, const std::optional<PartnerTarget_Json>& target);

        std::optional<std::string> PartnerName;
        std::optional<std::string> PartnerTargetName;
        std::optional<DateTime> PartnerTargetEndTime;
        std::vector<Identifier_Json> Proposals;
    };

    // Only the latest few are kept, oldest first.
    void UpdateLastKill(std::string playerID, DateTime time);

    Inbox ComputerInbox;
    VIVUVInbox ComputerVIVUV;
    MaritalStatus Marriage;
    std::optional<Gang> MyGang;
    LastKills_Json LastKills;

    // The newest item of the title news, and its translations. The title is "0" when there is none.
    std::string NewsTitle;
    std::string NewsContent;
    std::map<std::string, NewsText, std::less<>> NewsTranslations;
};

}  // namespace game
