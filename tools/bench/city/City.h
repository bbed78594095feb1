#pragma once

#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "local/LocalServer.h"
#include "local/SignUp.h"
#include "strings/API.h"

namespace bench {

// A server on a file full of veterans, who are in gangs and on every leaderboard. The caller ranks last on all of them.
class City {
public:
    using Members = std::initializer_list<rules::JsonField>;

    City(const std::filesystem::path& file, int players);

    // The players are numbered from 0, and the caller is none of them.
    const std::string& ID(int player) const { return IDs.at(player); }
    static std::string Name(int player);
    static std::string GangName(int player);
    // There are as many gangs again that stand empty, which makes one for every ten players.
    static std::string EmptyGangName(int number);
    int Size() const { return static_cast<int>(IDs.size()); }

    // The caller's requests.
    backend::Request Route(std::string_view path, Members body = {}) const;
    backend::Request Function(std::string_view name, Members arguments = {}) const;
    // Runs `work` as a function of the caller's.
    void Edit(const std::function<void(server::Call&)>& work) { Server.Edit(Caller.PlayerID, work); }

    // For `Edit`: makes the player a member of the first gang.
    static void JoinGang(server::Call& call);

    // Gives the caller back the record that they began with, and the server fair dice.
    void Reset();

    server::LocalServer Server;
    const server::Session Caller;
    // How often the call at hand has been timed.
    int Round = 0;

private:
    void AddPlayer(int number);
    void AddGang(int firstMember);
    void RankEverybody();

    server::Player Veteran;
    std::vector<std::string> IDs;
};

// A call that `brackenfold-bench city` times. Defining one at namespace scope, in any file of this folder, adds it.
// `Prepare` runs before every round and is not timed.
struct CityCall {
    using Preparation = backend::Request (*)(City&);

    CityCall(std::string_view name, Preparation prepare) : Name(name), Prepare(prepare) { All().push_back(this); }

    static std::vector<const CityCall*>& All();

    std::string_view Name;
    Preparation Prepare;
};

}  // namespace bench
