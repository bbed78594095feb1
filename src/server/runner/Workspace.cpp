/*
 * Holds the records that a call works on, between reading them from the store and writing them
 * back. The finders load a record at first use and hand out references into the containers, which
 * stay valid because neither a map nor a deque moves its elements when one is added at the end.
 * Save then compares each record with how it was found and writes the differences. Founding and
 * disbanding a gang go to the store at once instead.
 */
#include "server/runner/Workspace.h"

#include <algorithm>

namespace server {
namespace {

// A record that cannot be read must fail the call. Starting afresh would overwrite it.
template <class T>
T ParseRecord(const std::string& text) {
    if (auto record = FromText<T>(text)) return *std::move(record);
    throw StoreError{"a stored record cannot be read"};
}

}  // namespace

// The account's ID and name replace those in the stored text, so a changed display name makes the
// record differ and Save writes it. For a new player the text is taken after both are set, so a
// blank record that nobody touches is not stored.
Player& Workspace::PlayerOf(const Account& account) {
    if (const auto loaded = Players.find(account.ID); loaded != Players.end()) return loaded->second.Record;
    auto text = Data.Records.FindPlayer(account.ID);
    Player player = text ? ParseRecord<Player>(*text) : Player{};
    player.ID = account.ID;
    player.Name = account.DisplayName;
    if (!text) text = ToText(player);
    Accounts.emplace(account.ID, LoadedAccount{account, account});
    return Players.emplace(account.ID, Loaded<Player>{std::move(player), *std::move(text)}).first->second.Record;
}

// Throws std::out_of_range for a player whom PlayerOf has not loaded, since only that method fills
// Accounts.
Account& Workspace::AccountOf(const Player& player) {
    return Accounts.at(player.ID).Record;
}

Player* Workspace::FindPlayer(std::string_view id) {
    return FindCharacter(Data.Accounts.Find(id));
}

Player* Workspace::FindPlayerNamed(std::string_view name) {
    return FindCharacter(Data.Accounts.FindByDisplayName(name));
}

Player* Workspace::FindCharacter(const std::optional<Account>& account) {
    if (!account) return nullptr;
    Player& player = PlayerOf(*account);
    return player.IsCharacter() ? &player : nullptr;
}

Gang* Workspace::FindGang(std::string_view name) {
    auto text = Data.Records.FindGang(name);
    if (!text) return nullptr;
    // The stored name decides whether it is loaded already, since the one asked for may differ in case.
    Gang stored = ParseRecord<Gang>(*text);
    // Erased entries are passed over, so a gang founded under the same name later in the call gets
    // an entry of its own.
    const auto loaded = std::ranges::find_if(
        Gangs, [&](const Loaded<Gang>& gang) { return !gang.bIsErased && gang.Record.Name == stored.Name; });
    return loaded != Gangs.end() ? &loaded->Record : &Gangs.emplace_back(std::move(stored), *std::move(text)).Record;
}

Gang* Workspace::FindGangOf(const Player& player) {
    return player.Gang ? FindGang(*player.Gang) : nullptr;
}

// Saved at once because FindGang asks the store first and would not find a gang that exists only
// here.
Gang* Workspace::FoundGang(std::string_view name) {
    if (Data.Records.FindGang(name)) return nullptr;
    Data.Records.SaveGang(name, ToText(Gang{.Name = std::string{name}}));
    return FindGang(name);
}

void Workspace::DisbandGang(const Gang& gang) {
    // Compared by address, so the gang must be the very record that was handed out, not a copy.
    // The entry is only marked, which keeps references to it valid.
    for (Loaded<Gang>& loaded : Gangs) loaded.bIsErased |= &loaded.Record == &gang;
    Data.Records.EraseGang(gang.Name);
}

void Workspace::Save() {
    for (const auto& [id, player] : Players) {
        if (const std::string text = ToText(player.Record); text != player.Text) Data.Records.SavePlayer(id, text);
    }
    for (const auto& [id, account] : Accounts) {
        if (account.Record != account.Found) Data.Accounts.Save(account.Record);
    }
    for (const Loaded<Gang>& gang : Gangs) {
        const std::string text = ToText(gang.Record);
        // Without the check for erasure, a gang that was changed and then disbanded would be
        // written back.
        if (!gang.bIsErased && text != gang.Text) Data.Records.SaveGang(gang.Record.Name, text);
    }
}

}  // namespace server
