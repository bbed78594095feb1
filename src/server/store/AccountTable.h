#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "server/core/Time.h"
#include "server/store/Database.h"

namespace server {

// Who a player is and how they log in. What has not been set is empty.
struct Account {
    static constexpr DateTime FOREVER = DateTime::max();

    bool IsBanned(DateTime now) const { return BannedUntil > now; }
    bool operator==(const Account&) const = default;

    std::string ID;
    std::string DeviceHash;
    std::string DisplayName;
    std::string Username;
    std::string Email;
    std::string PasswordHash;
    std::string ContactEmail;
    std::string Language;
    std::string BanReason;
    DateTime BannedUntil;
    // While set, the account carries the deletion tag. When it passes, the account and all it owns are erased.
    std::optional<DateTime> DeleteAt;
};

// The stored accounts. Names and addresses are matched without regard to case.
class AccountTable {
public:
    explicit AccountTable(Database& database) : Data(database) {}

    Account Create(std::string_view deviceHash, DateTime now);
    void Save(const Account& account);
    // With all that it owns.
    void Erase(std::string_view id);
    // A ban ends by itself, but this puts its player back on the leaderboards. Returns how many it lifted.
    int LiftEndedBans(DateTime now, int most);

    std::optional<Account> Find(std::string_view id);
    std::optional<Account> FindDueForErasure(DateTime now);
    std::optional<Account> FindByDevice(std::string_view deviceHash);
    std::optional<Account> FindByDisplayName(std::string_view name);
    std::optional<Account> FindByUsername(std::string_view name);
    std::optional<Account> FindByEmail(std::string_view email);

private:
    std::optional<Account> FindThrough(Sql selectID, std::string_view key);

    Database& Data;
};

}  // namespace server
