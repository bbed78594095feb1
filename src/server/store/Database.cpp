#include "server/store/Database.h"

#include <sqlite3.h>

#include "server/core/Log.h"

namespace server {
namespace {

constexpr int BUSY_TIMEOUT_MS = 5000;

void Check(sqlite3* connection, int code) {
    if (code != SQLITE_OK) throw StoreError{sqlite3_errmsg(connection)};
}

void SetCheckpointOnClose(sqlite3* connection, bool bCheckpoint) {
    Check(connection, sqlite3_db_config(connection, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, !bCheckpoint, nullptr));
}

bool TryScript(Database& database, const std::string& script) try {
    database.RunScript(script);
    return true;
} catch (const StoreError& error) {
    Log("{} failed: {}", script, error.what());
    return false;
}

}  // namespace

bool Rows::Next() {
    const int code = sqlite3_step(Statement.get());
    if (code != SQLITE_ROW && code != SQLITE_DONE) Check(sqlite3_db_handle(Statement.get()), code);
    return code == SQLITE_ROW;
}

std::int64_t Rows::Integer(int column) const {
    return sqlite3_column_int64(Statement.get(), column);
}

std::string Rows::Text(int column) const {
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(Statement.get(), column));
    return text ? std::string(text, sqlite3_column_bytes(Statement.get(), column)) : std::string{};
}

void Rows::Reset::operator()(sqlite3_stmt* statement) const {
    sqlite3_reset(statement);
}

void Rows::Bind(int index, std::int64_t value) {
    Check(sqlite3_db_handle(Statement.get()), sqlite3_bind_int64(Statement.get(), index, value));
}

void Rows::Bind(int index, std::string_view value) {
    // An empty view may point nowhere, which SQLite would take for NULL.
    const char* text = value.empty() ? "" : value.data();
    Check(sqlite3_db_handle(Statement.get()),
          sqlite3_bind_text64(Statement.get(), index, text, value.size(), SQLITE_TRANSIENT, SQLITE_UTF8));
}

Database::Database(const std::filesystem::path& file) {
    // Nobody asks SQLite how much memory it takes, and to know it costs a lock for every allocation.
    [[maybe_unused]] static const int CONFIGURED = sqlite3_config(SQLITE_CONFIG_MEMSTATUS, 0);
    sqlite3* connection = nullptr;
    const int code = sqlite3_open_v2(file.c_str(), &connection,
                                     SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE | SQLITE_OPEN_NOMUTEX, nullptr);
    Connection.reset(connection);
    Check(connection, code);
    Check(connection, sqlite3_busy_timeout(connection, BUSY_TIMEOUT_MS));
    // Merely closing would fold a leftover log into a file that may yet be refused.
    SetCheckpointOnClose(connection, false);
    if (QueryText("PRAGMA quick_check(1)") != "ok") throw StoreError{"it is damaged"};
}

void Database::EnableWriting() {
    SetCheckpointOnClose(Connection.get(), true);
    // 32 MiB of cache keep a large city's leaderboards from being read anew for every rank.
    RunScript(
        "PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON;"
        "PRAGMA temp_store = MEMORY; PRAGMA cache_size = -32768;");
}

void Database::RunScript(const std::string& script) {
    Check(Connection.get(), sqlite3_exec(Connection.get(), script.c_str(), nullptr, nullptr, nullptr));
}

bool Database::IsInTransaction() const {
    return sqlite3_get_autocommit(Connection.get()) == 0;
}

void Database::Release::operator()(sqlite3* connection) const {
    sqlite3_close(connection);
}

void Database::Release::operator()(sqlite3_stmt* statement) const {
    sqlite3_finalize(statement);
}

sqlite3_stmt* Database::Prepare(Sql sql) {
    auto& kept = Statements[sql.Text];
    if (!kept) {
        sqlite3_stmt* statement = nullptr;
        Check(Connection.get(),
              sqlite3_prepare_v3(Connection.get(), sql.Text, -1, SQLITE_PREPARE_PERSISTENT, &statement, nullptr));
        kept.reset(statement);
    }
    return kept.get();
}

int Database::Changes() const {
    return sqlite3_changes(Connection.get());
}

Transaction::Transaction(Database& database) : Data(database), bNested(database.IsInTransaction()) {
    Data.Execute(bNested ? Sql{"SAVEPOINT nested"} : Sql{"BEGIN IMMEDIATE"});
}

Transaction::~Transaction() {
    if (bCommitted || !IsAlive()) return;
    // If a part cannot be undone alone, the whole must go, or half a call would be committed with the others.
    if (!bNested || !TryScript(Data, "ROLLBACK TO nested; RELEASE nested")) TryScript(Data, "ROLLBACK");
}

void Transaction::Commit() {
    Data.Execute(bNested ? Sql{"RELEASE nested"} : Sql{"COMMIT"});
    bCommitted = true;
}

}  // namespace server
