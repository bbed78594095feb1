/*
 * Reads and writes the accounts table, one Account at a time. Each lookup by another column first
 * finds the id and then goes through Find, so the columns are turned into an Account in one place
 * only. Save writes all the fields but the id, so a caller changes an account by finding it,
 * editing the copy and saving that.
 */
#include "server/store/AccountTable.h"

#include <fmt/format.h>

namespace server {

Account AccountTable::Create(std::string_view deviceHash, DateTime now) {
    // Raising and reading the counter in one statement gives each account its own number, and an
    // erased account's number is not used again. The counter starts at 0, so the first id is
    // P0000001.
    const auto serial =
        Data.QueryInteger("UPDATE counters SET value = value + 1 WHERE name = 'accounts' RETURNING value");
    Account account{.ID = fmt::format("P{:07}", serial), .DeviceHash = std::string{deviceHash}};
    Data.Execute("INSERT INTO accounts (id, created_at, device_hash) VALUES (?, ?, ?)", account.ID, ToEpoch(now),
                 deviceHash);
    return account;
}

// What is empty is stored as NULL, which the unique columns may hold any number of times.
void AccountTable::Save(const Account& account) {
    // An id that is not in the table changes no row and raises no error.
    Data.Execute(
        "UPDATE accounts SET device_hash = nullif(?, ''), display_name = nullif(?, ''), username = nullif(?, ''),"
        " email = nullif(?, ''), password_hash = ?, contact_email = ?, language = ?, ban_reason = ?, banned_until = ?,"
        " delete_at = nullif(?, 0) WHERE id = ?",
        account.DeviceHash, account.DisplayName, account.Username, account.Email, account.PasswordHash,
        account.ContactEmail, account.Language, account.BanReason, ToEpoch(account.BannedUntil),
        ToEpoch(account.DeleteAt.value_or(DateTime{})), account.ID);
}

void AccountTable::Erase(std::string_view id) {
    // Foreign keys cascade this to the player's tokens, record, scores and events, which works
    // only once EnableWriting has switched them on.
    Data.Execute("DELETE FROM accounts WHERE id = ?", id);
}

int AccountTable::LiftEndedBans(DateTime now, int most) {
    // Setting the time to 0 fires the trigger that clears the banned mark on the player's scores.
    // The inner SELECT caps how many bans one call lifts.
    return Data.Execute(
        "UPDATE accounts SET banned_until = 0"
        " WHERE id IN (SELECT id FROM accounts WHERE banned_until > 0 AND banned_until <= ? LIMIT ?)",
        ToEpoch(now), most);
}

std::optional<Account> AccountTable::Find(std::string_view id) {
    Rows row = Data.Query(
        "SELECT id, device_hash, display_name, username, email, password_hash, contact_email, language, ban_reason,"
        " banned_until, delete_at FROM accounts WHERE id = ?",
        id);
    if (!row.Next()) return std::nullopt;
    int column = 0;
    const auto text = [&] { return row.Text(column++); };
    const auto time = [&] { return FromEpoch(row.Integer(column++)); };
    // Braces evaluate from left to right, so the SELECT's columns must stay in the order of
    // Account's fields.
    Account account{text(), text(), text(), text(), text(), text(), text(), text(), text(), time(), time()};
    // SQLite reads NULL as 0, which here means that no deletion is set.
    if (account.DeleteAt == DateTime{}) account.DeleteAt.reset();
    return account;
}

std::optional<Account> AccountTable::FindDueForErasure(DateTime now) {
    // A NULL delete_at never satisfies the comparison, so accounts without the deletion tag are
    // passed over.
    const auto id = Data.QueryText("SELECT id FROM accounts WHERE delete_at <= ? LIMIT 1", ToEpoch(now));
    return id ? Find(*id) : std::nullopt;
}

std::optional<Account> AccountTable::FindByDevice(std::string_view deviceHash) {
    return FindThrough("SELECT id FROM accounts WHERE device_hash = ?", deviceHash);
}

std::optional<Account> AccountTable::FindByDisplayName(std::string_view name) {
    return FindThrough("SELECT id FROM accounts WHERE display_name = ?", name);
}

std::optional<Account> AccountTable::FindByUsername(std::string_view name) {
    return FindThrough("SELECT id FROM accounts WHERE username = ?", name);
}

std::optional<Account> AccountTable::FindByEmail(std::string_view email) {
    return FindThrough("SELECT id FROM accounts WHERE email = ?", email);
}

std::optional<Account> AccountTable::FindThrough(Sql selectID, std::string_view key) {
    const auto id = Data.QueryText(selectID, key);
    return id ? Find(*id) : std::nullopt;
}

}  // namespace server
