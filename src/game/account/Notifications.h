#pragma once

#include <string_view>

// Tells the player when a wait is over. Each kind has a switch, and at most one notification pending; only IMPOUND has
// one for each vehicle.
namespace game::Notifications {

// The numbers are stored with the schedule. 21 is not used.
enum EKind : int {
    SHAKE_AND_WIN,
    SPIN,
    BLUE_CONTAINER,
    VIVUV,
    IMPOUND,
    DEPOSIT_MONEY,
    BLACK_MARKET,
    BLOOD,
    CASINO_VEHICLE,
    ARMS_TRAFFICKING,
    SMUGGLING,
    JAIL,
    HOSPITAL,
    STREET_RACE,
    GAS_STATION,
    CONVENIENCE_STORE,
    MUSEUM,
    MOTORCYCLE_DEALERSHIP,
    JEWELRY_STORE,
    CAR_DEALERSHIP,
    SHOOTING_RANGE,
    DAILY_JOBS = 22,
    SCRATCHCARDS,
    HEIST,
    LAST_NOTIF_INDEX = HEIST
};

// Once the language is in.
void Initialize();

// Plans everything anew when the character or the language is not the one it was planned for.
void OnLogin();
void ResetNotifications();

// Schedules the kind for its time in the account, if it is switched on and that time lies ahead.
// For IMPOUND, `instanceID` names the vehicle; without one, it is every vehicle.
void SetupNotification(int kind, std::string_view instanceID = {});
void SetupDailyNotifications();
void CancelNotification(int kind);
void OnUnimpoundVehicle(std::string_view instanceID);

// The key of a kind's name, which is also the key of its switch. Empty for a number that is no kind.
std::string_view NotificationKey(int kind);
bool GetStatus(int kind);
void ChangeStatus(int kind, bool bIsOn);

int GetNotificationIDFromInstanceID(std::string_view instanceID);

}  // namespace game::Notifications
