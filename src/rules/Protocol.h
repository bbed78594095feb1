#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// What travels between the game and the server, apart from the arguments and results of server functions.
namespace rules {

using TextMap = std::map<std::string, std::string, std::less<>>;

// Why a call failed. The numbers are part of the wire format.
enum class EErrorCode {
    InvalidParams = 1000,
    AccountNotFound = 1001,
    AccountBanned = 1002,
    InvalidUsernameOrPassword = 1003,
    InvalidEmailAddress = 1005,
    EmailAddressNotAvailable = 1006,
    InvalidUsername = 1007,
    InvalidPassword = 1008,
    UsernameNotAvailable = 1009,
    NameNotAvailable = 1058,
    ServiceUnavailable = 1123,
    InvalidEmailOrPassword = 1142,
    NotAuthenticated = 2000,
    NotFound = 2001,
    RequestTooLarge = 2002,
    TooManyRequests = 2003,
    AccountAlreadyLinked = 2004,
    LastLoginMethod = 2005,
    InternalError = 2006,
    UnreadableAnswer = 2007,
};

// The enumerator's own name, for reports.
std::string_view NameOf(EErrorCode code);

// One kind of item that can be owned. CustomData is the text of a JSON object.
struct CatalogItem {
    std::string ItemID;
    std::string Class;
    std::string DisplayName;
    std::vector<std::string> Tags;
    std::string CustomData;
    std::map<std::string, std::int32_t, std::less<>> Prices;
};
BOOST_DESCRIBE_STRUCT(CatalogItem, (), (ItemID, Class, DisplayName, Tags, CustomData, Prices))

// One entry of a player's inventory. PurchaseDate is in epoch milliseconds.
struct InventoryItem {
    std::string ItemID;
    std::string InstanceID;
    std::string Class;
    std::int64_t PurchaseDate = 0;
    std::optional<std::int32_t> RemainingUses;
    TextMap CustomData;
};
BOOST_DESCRIBE_STRUCT(InventoryItem, (), (ItemID, InstanceID, Class, PurchaseDate, RemainingUses, CustomData))

// Everything that a login tells the game. DisplayName is empty until the player has chosen one.
struct PlayerInfo {
    std::string DisplayName;
    TextMap TitleData;
    TextMap ReadOnlyData;
    TextMap Data;
    std::map<std::string, std::int32_t, std::less<>> Statistics;
    std::map<std::string, std::int32_t, std::less<>> Currency;
    std::vector<InventoryItem> Inventory;
};
BOOST_DESCRIBE_STRUCT(PlayerInfo, (), (DisplayName, TitleData, ReadOnlyData, Data, Statistics, Currency, Inventory))

struct NewsText {
    std::string Title;
    std::string Body;
};
BOOST_DESCRIBE_STRUCT(NewsText, (), (Title, Body))

// One item of the title news, in American English. Translations are by language, with "uk" for British English. Time is
// in epoch milliseconds.
struct NewsItem : NewsText {
    std::int64_t Time = 0;
    std::map<std::string, NewsText, std::less<>> Translations;
};
BOOST_DESCRIBE_STRUCT(NewsItem, (NewsText), (Time, Translations))

// One row of a leaderboard. Position counts from 0.
struct LeaderboardEntry {
    std::string PlayerID;
    std::string DisplayName;
    std::int32_t Position = 0;
    std::int32_t Value = 0;
};
BOOST_DESCRIBE_STRUCT(LeaderboardEntry, (), (PlayerID, DisplayName, Position, Value))

// One report of the game. Timestamp is in epoch milliseconds and Payload is the text of a JSON object.
struct TelemetryEvent {
    std::string Namespace;
    std::string Name;
    std::string ID;
    std::int64_t Timestamp = 0;
    std::string Payload;
};
BOOST_DESCRIBE_STRUCT(TelemetryEvent, (), (Namespace, Name, ID, Timestamp, Payload))

// How a server function broke down.
struct ScriptError {
    std::string Error;
    std::string Message;
    std::string StackTrace;
};
BOOST_DESCRIBE_STRUCT(ScriptError, (), (Error, Message, StackTrace))

namespace Paths {
inline constexpr std::string_view HEALTH = "/health";
inline constexpr std::string_view LOGIN_DEVICE = "/v1/login/device";
inline constexpr std::string_view LOGIN_USERNAME = "/v1/login/username";
inline constexpr std::string_view LOGIN_EMAIL = "/v1/login/email";
inline constexpr std::string_view LOGOUT = "/v1/logout";
inline constexpr std::string_view RECOVERY = "/v1/recovery";
inline constexpr std::string_view RESET_FORM = "/reset";
inline constexpr std::string_view DISPLAY_NAME = "/v1/account/display-name";
inline constexpr std::string_view CREDENTIALS = "/v1/account/credentials";
inline constexpr std::string_view UNLINK_DEVICE = "/v1/account/unlink-device";
inline constexpr std::string_view CONTACT_EMAIL = "/v1/account/contact-email";
inline constexpr std::string_view LANGUAGE = "/v1/account/language";
inline constexpr std::string_view TAGS = "/v1/account/tags";
inline constexpr std::string_view LOOKUP = "/v1/account/lookup";
inline constexpr std::string_view REALTIME_TOKEN = "/v1/account/realtime-token";
inline constexpr std::string_view TITLE_DATA = "/v1/title-data";
inline constexpr std::string_view CATALOG = "/v1/catalog";
inline constexpr std::string_view NEWS = "/v1/news";
inline constexpr std::string_view LEADERBOARD = "/v1/leaderboard";
inline constexpr std::string_view LEADERBOARD_AROUND = "/v1/leaderboard/around";
inline constexpr std::string_view TELEMETRY = "/v1/telemetry";
inline constexpr std::string_view FUNCTIONS = "/v1/functions/";
}  // namespace Paths

}  // namespace rules
