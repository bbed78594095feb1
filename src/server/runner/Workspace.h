#pragma once

#include <deque>
#include <map>
#include <optional>
#include <string>
#include <string_view>

#include "server/runner/Gang.h"
#include "server/runner/Player.h"
#include "server/store/Store.h"

namespace server {

// The players and gangs that one call touches. Each is loaded once and stays where it is, so two ways of reaching
// the same player reach the same record. Nothing is stored before Save.
class Workspace {
public:
    explicit Workspace(Store& store) : Data(store) {}

    // A blank record if the account has no character yet.
    Player& PlayerOf(const Account& account);
    // Of a player who was found here.
    Account& AccountOf(const Player& player);
    // Null unless there is such a player, with a character.
    Player* FindPlayer(std::string_view id);
    Player* FindPlayerNamed(std::string_view name);

    Gang* FindGang(std::string_view name);
    Gang* FindGangOf(const Player& player);
    // Null if the name is taken.
    Gang* FoundGang(std::string_view name);
    void DisbandGang(const Gang& gang);

    // Writes the records that have changed.
    void Save();

private:
    // A record, and its text as it was found.
    template <class T>
    struct Loaded {
        T Record;
        std::string Text;
        bool bIsErased = false;
    };

    // An account, and how it was found.
    struct LoadedAccount {
        Account Record;
        Account Found;
    };

    Player* FindCharacter(const std::optional<Account>& account);

    Store& Data;
    std::map<std::string, Loaded<Player>> Players;
    std::map<std::string, LoadedAccount> Accounts;
    std::deque<Loaded<Gang>> Gangs;
};

}  // namespace server
