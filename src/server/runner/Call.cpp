/*
 * Runs work for an account on a workspace of its own. Its changes last only if it returns, because
 * an exception skips both the save and the commit.
 */
#include "server/runner/Call.h"

namespace server {

// FunctionName is not passed on, so it is empty in the new call.
Call Call::For(server::Player& other) const {
    return {other, World.AccountOf(other), Arguments, Now, Luck, Tuning, Items, Content, World, Data, Hashes};
}

void Perform(Store& store, const Content& content, Random& luck, DateTime now, const Account& caller,
             const Fields& arguments, const std::function<void(Call&)>& work, const Hashes& hashes) {
    Transaction transaction = store.Begin();
    Workspace world{store};
    Player& player = world.PlayerOf(caller);
    // Held here because the call refers to its tuning until the work is done.
    const auto title = content.Title(now);
    Call call{player,        world.AccountOf(player), arguments, now,   luck,
              title->Tuning, content.Items(),         content,   world, store,
              hashes};
    work(call);
    world.Save();
    transaction.Commit();
}

}  // namespace server
