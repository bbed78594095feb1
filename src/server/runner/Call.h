#pragma once

#include <functional>
#include <string_view>

#include "server/core/Fields.h"
#include "server/core/Random.h"
#include "server/runner/Hashes.h"
#include "server/runner/Reply.h"
#include "server/runner/Workspace.h"
#include "server/title/Content.h"

namespace server {

// All that a server function may know and change. What it has changed when it returns is stored as one; if it
// refuses or fails, nothing is.
struct Call {
    int Level() const { return Tuning.GetLevel(Player.Experience); }

    // The same call with another player of its `World` in the caller's place, so that every step can act on them:
    // `Call victim = call.For(target); Settle(victim, ...);`
    Call For(server::Player& other) const;

    // The caller: whoever the ticket says.
    server::Player& Player;
    server::Account& Account;
    // Claims, until checked.
    const Fields Arguments;
    const DateTime Now;
    Random& Luck;

    // Today's title data, as the game has it.
    const rules::Tuning& Tuning;
    const Catalog& Items;
    // For a feature's own tuning file: Content.Get<T>().
    const server::Content& Content;

    // Other players, and gangs.
    Workspace& World;
    Store& Data;
    const server::Hashes& Hashes;
    // Empty unless a request has named it.
    std::string_view FunctionName;
};

// Gives `work` a call on behalf of an account, and stores what it changed unless it throws.
void Perform(Store& store, const Content& content, Random& luck, DateTime now, const Account& caller,
             const Fields& arguments, const std::function<void(Call&)>& work, const Hashes& hashes = {});

}  // namespace server
