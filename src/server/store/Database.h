#pragma once

#include <concepts>
#include <cstdint>
#include <filesystem>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>

struct sqlite3;
struct sqlite3_stmt;

namespace server {

// The database could not do what was asked: a full disk, say, or a damaged file.
class StoreError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// A statement's text. Only a literal will do, so nothing from outside can ever become SQL.
struct Sql {
    consteval Sql(const char* text) : Text(text) {}

    const char* Text;
};

// The rows of a running statement.
class Rows {
public:
    bool Next();
    std::int64_t Integer(int column) const;
    // Empty for NULL.
    std::string Text(int column) const;

private:
    friend class Database;

    // Makes the statement ready for its next use.
    struct Reset {
        void operator()(sqlite3_stmt* statement) const;
    };

    explicit Rows(sqlite3_stmt* statement) : Statement(statement) {}
    void Bind(int index, std::int64_t value);
    void Bind(int index, std::string_view value);

    std::unique_ptr<sqlite3_stmt, Reset> Statement;
};

// One SQLite connection, for one thread at a time. Statements are prepared once and kept.
class Database {
public:
    static constexpr std::string_view IN_MEMORY = ":memory:";

    // Opens the file without changing it, and throws if it is damaged.
    explicit Database(const std::filesystem::path& file);

    // From here on the file is written to, and a commit is on the disk when it returns.
    void EnableWriting();

    template <class... Values>
    Rows Query(Sql sql, const Values&... values) {
        Rows rows{Prepare(sql)};
        [[maybe_unused]] int index = 0;
        (rows.Bind(++index, values), ...);
        return rows;
    }

    // Returns how many rows it changed.
    template <class... Values>
    int Execute(Sql sql, const Values&... values) {
        Query(sql, values...).Next();
        return Changes();
    }

    // The first column of the first row, if there is one.
    template <class... Values>
    std::optional<std::string> QueryText(Sql sql, const Values&... values) {
        Rows rows = Query(sql, values...);
        return rows.Next() ? std::optional{rows.Text(0)} : std::nullopt;
    }

    // The same for a statement that always yields a number.
    template <class... Values>
    std::int64_t QueryInteger(Sql sql, const Values&... values) {
        Rows rows = Query(sql, values...);
        if (!rows.Next()) throw StoreError{"a statement gave no result"};
        return rows.Integer(0);
    }

    void RunScript(const std::string& script);
    bool IsInTransaction() const;

private:
    // Gives SQLite's objects back to it.
    struct Release {
        void operator()(sqlite3* connection) const;
        void operator()(sqlite3_stmt* statement) const;
    };

    sqlite3_stmt* Prepare(Sql sql);
    int Changes() const;

    std::unique_ptr<sqlite3, Release> Connection;
    std::unordered_map<const char*, std::unique_ptr<sqlite3_stmt, Release>> Statements;
};

// Undoes what was written during its life, unless committed. One inside another is kept only if both commit.
class Transaction {
public:
    explicit Transaction(Database& database);
    Transaction(const Transaction&) = delete;
    Transaction& operator=(const Transaction&) = delete;
    ~Transaction();

    // False once a failure of the disk has made SQLite abandon it.
    bool IsAlive() const { return Data.IsInTransaction(); }
    void Commit();

private:
    Database& Data;
    bool bNested;
    bool bCommitted = false;
};

}  // namespace server
