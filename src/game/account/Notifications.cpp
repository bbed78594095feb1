#include "game/account/Notifications.h"

#include <algorithm>
#include <numeric>

#include "engine/os/LocalNotifications.h"
#include "engine/os/Preferences.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"
#include "strings/PlayerPreferences.h"

namespace game::Notifications {
namespace {

constexpr std::string_view HighPriorityChannelID = "BF_High";
constexpr std::string_view LowPriorityChannelID = "BF_Low";
constexpr int FIRST_VEHICLE_ID = 100;
constexpr int NO_LANGUAGE = -1;
constexpr float LOW_HEALTH_SHARE = 0.8f;

// Where a notification goes: urgent ones by their sort key, the others by their group.
struct Placement {
    std::string_view Channel;
    std::string_view Group;
    std::string_view SortKey;
};

constexpr Placement Urgent(std::string_view sortKey) {
    return {HighPriorityChannelID, {}, sortKey};
}
constexpr Placement Quiet(std::string_view group) {
    return {LowPriorityChannelID, group, {}};
}

// When a kind fires. Empty when there is nothing to tell.
using FireTime = std::optional<DateTime>;
using NextTime = AccountManager::NextTime;

template <DateTime NextTime::*Activity>
FireTime At() {
    return Account().NextTimes.*Activity;
}

FireTime TrackingStart() {
    if (Account().ComputerVIVUV.State != EVIVUVState::Deal) return {};
    return Account().ComputerVIVUV.EndTime - std::chrono::minutes(Account().VIVUVTime.TrackTimeInMinutes);
}

FireTime NewMarketPrices() {
    if (!Account().MyGang && !Account().MyWarehouse.bHasBought) return {};
    return Account().DailyUpdateTime - Utility::TimeOffset;
}

FireTime NewBloodPrice() {
    if (Account().HealthPoints >= LOW_HEALTH_SHARE * Account().GetMaxHealthPoints()) return {};
    return Account().DailyUpdateTime - Utility::TimeOffset;
}

FireTime NewCasinoVehicle() {
    return Account().CasinoVehicleUpdateTime - Utility::TimeOffset;
}

FireTime NewDailyJobs() {
    return Account().DailyUpdateTime;
}

FireTime NewScratchcards() {
    return Account().MyStratchcards.Time;
}

// One sort of notification: its text, its place, and how to tell when it is due.
struct Kind {
    EKind ID;
    std::string_view Key;
    Placement Where;
    FireTime (*When)();
    bool bIsOnByDefault = true;
};

constexpr Kind KINDS[] = {
    {SHAKE_AND_WIN, "notif_shake_and_win", Urgent("c"), At<&NextTime::ShakeAndWin>},
    {SPIN, "notif_spin", Urgent("d"), At<&NextTime::WheelSpin>},
    {BLUE_CONTAINER, "notif_blue_container", Quiet("Container"), At<&NextTime::BlueContainer>},
    {VIVUV, "notif_vivuv", Urgent("b"), TrackingStart},
    {IMPOUND, "notif_impound", Quiet("Impound"), nullptr},
    {DEPOSIT_MONEY, "notif_deposit_money", Quiet(""), At<&NextTime::Deposit>},
    {BLACK_MARKET, "notif_black_market_prices", Quiet("Daily"), NewMarketPrices},
    {BLOOD, "notif_blood_price", Quiet("Daily"), NewBloodPrice},
    {CASINO_VEHICLE, "notif_casino_vehicle", Quiet("Weekly"), NewCasinoVehicle},
    {ARMS_TRAFFICKING, "notif_arms_trafficking", Quiet("Crime"), At<&NextTime::ArmsTrafficking>},
    {SMUGGLING, "notif_smuggling", Quiet("Crime"), At<&NextTime::Smuggling>},
    {JAIL, "notif_jail", Urgent("f"), At<&NextTime::Jail>},
    {HOSPITAL, "notif_hospital", Urgent("e"), At<&NextTime::Hospital>},
    {STREET_RACE, "notif_street_race", Quiet("Crime"), At<&NextTime::StreetRace>, false},
    {GAS_STATION, "notif_gas_station", Quiet("Crime"), At<&NextTime::GasStation>, false},
    {CONVENIENCE_STORE, "notif_convenience_store", Quiet("Crime"), At<&NextTime::ConvenienceStore>, false},
    {MUSEUM, "notif_museum", Quiet("Crime"), At<&NextTime::Museum>, false},
    {MOTORCYCLE_DEALERSHIP, "notif_motorcycle_dealership", Quiet("Crime"), At<&NextTime::MotorcycleDealership>, false},
    {JEWELRY_STORE, "notif_jewelry_store", Quiet("Crime"), At<&NextTime::JewelryStore>, false},
    {CAR_DEALERSHIP, "notif_car_dealership", Quiet("Crime"), At<&NextTime::CarDealership>, false},
    {SHOOTING_RANGE, "notif_shooting_range", Quiet("Crime"), At<&NextTime::ShootingRange>, false},
    {DAILY_JOBS, "notif_daily_jobs", Quiet("Daily"), NewDailyJobs},
    {SCRATCHCARDS, "notif_scratchcards", Quiet("Daily"), NewScratchcards},
    {HEIST, "notif_heist", Quiet("Crime"), At<&NextTime::Heist>},
};

const Kind* FindKind(int id) {
    const Kind* kind = std::ranges::find(KINDS, id, &Kind::ID);
    return kind == std::end(KINDS) ? nullptr : kind;
}

// `subject` is what the text names, in the kinds that name something.
void Schedule(const Kind& kind, int id, FireTime time, const std::string& subject) {
    if (!time || *time <= Time::Now()) return;
    LocalNotifications::Get().Schedule({.ID = id,
                                        .ChannelID = std::string(kind.Where.Channel),
                                        .Title = Localization::Text(fmt::format("{}_title", kind.Key)),
                                        .Text = Localization::Text(fmt::format("{}_msg", kind.Key), subject),
                                        .FireTime = *time,
                                        .Group = std::string(kind.Where.Group),
                                        .SortKey = std::string(kind.Where.SortKey)});
}

void SetupImpoundNotifications(const Kind& kind, std::string_view onlyInstanceID) {
    for (const auto& [id, vehicle] : Account().MyVehicles) {
        if (!vehicle.bIsImpounded || (!onlyInstanceID.empty() && id != onlyInstanceID)) continue;
        Schedule(kind, GetNotificationIDFromInstanceID(id), vehicle.ImpoundTime, GetVehicleName(*vehicle.Definition));
    }
}

// True when the pending texts were written for another character or in another language, and so were replaced.
bool ResetIfStale() {
    Preferences& stored = Preferences::Get();
    const int language = static_cast<int>(Localization::Singleton->GetLanguage());
    if (stored.GetString(PlayerPreferences::NotificationCharacterName) == Account().CharacterName &&
        stored.GetInt(PlayerPreferences::NotificationLanguage, NO_LANGUAGE) == language) {
        return false;
    }
    ResetNotifications();
    stored.SetString(PlayerPreferences::NotificationCharacterName, Account().CharacterName);
    stored.SetInt(PlayerPreferences::NotificationLanguage, language);
    return true;
}

void ReplanForLanguage() {
    if (AccountManager::Singleton && Account().bIsInitialized) ResetIfStale();
}

}  // namespace

void Initialize() {
    Localization::Singleton->OnLanguageChanged.Add(ReplanForLanguage);
    LocalNotifications::Get().RegisterChannel(
        {std::string(HighPriorityChannelID), "Brackenfold - High Priority Notifications",
         "High-priority time-based events related to Brackenfold", EImportance::High});
    LocalNotifications::Get().RegisterChannel(
        {std::string(LowPriorityChannelID), "Brackenfold - Low Priority Notifications",
         "Low-priority time-based events related to Brackenfold", EImportance::Low});
}

void OnLogin() {
    if (ResetIfStale()) return;
    SetupDailyNotifications();
    SetupNotification(CASINO_VEHICLE);
}

void ResetNotifications() {
    LocalNotifications::Get().CancelAll();
    for (const Kind& kind : KINDS) SetupNotification(kind.ID);
}

void SetupNotification(int kind, std::string_view instanceID) {
    if (!GetStatus(kind)) return;
    const Kind& found = *FindKind(kind);
    if (kind == IMPOUND) return SetupImpoundNotifications(found, instanceID);
    Schedule(found, kind, found.When(), kind == VIVUV ? Account().ComputerVIVUV.Name : "");
}

void SetupDailyNotifications() {
    for (const int kind : {BLACK_MARKET, BLOOD, DAILY_JOBS}) SetupNotification(kind);
}

void CancelNotification(int kind) {
    if (kind == IMPOUND) {
        for (const std::string& id : Account().MyVehicles_SortedByDate) OnUnimpoundVehicle(id);
    } else if (FindKind(kind)) {
        LocalNotifications::Get().Cancel(kind);
    }
}

void OnUnimpoundVehicle(std::string_view instanceID) {
    LocalNotifications::Get().Cancel(GetNotificationIDFromInstanceID(instanceID));
}

std::string_view NotificationKey(int kind) {
    const Kind* found = FindKind(kind);
    return found ? found->Key : std::string_view();
}

bool GetStatus(int kind) {
    const Kind* found = FindKind(kind);
    if (!found) return false;
    const int stored = Preferences::Get().GetInt(found->Key, -1);
    return stored < 0 ? found->bIsOnByDefault : stored == 1;
}

void ChangeStatus(int kind, bool bIsOn) {
    if (!FindKind(kind)) return;
    Preferences::Get().SetInt(NotificationKey(kind), bIsOn);
    bIsOn ? SetupNotification(kind) : CancelNotification(kind);
}

int GetNotificationIDFromInstanceID(std::string_view instanceID) {
    return std::accumulate(instanceID.begin(), instanceID.end(), FIRST_VEHICLE_ID,
                           [](int sum, unsigned char character) { return sum + character; });
}

}  // namespace game::Notifications
