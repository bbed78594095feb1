#include "server/runner/Call.h"

namespace server {

void Perform(Store& store, const Content& content, Random& luck, DateTime now, const Account& caller,
             const Fields& arguments, const std::function<void(Call&)>& work) {
    Transaction transaction = store.Begin();
    Workspace world{store};
    Account account = caller;
    const auto title = content.Title(now);
    Call call{world.PlayerOf(account), account,         arguments, now,   luck,
              title->Tuning,           content.Items(), content,   world, store};
    work(call);
    world.Save();
    if (account != caller) store.Accounts.Save(account);
    transaction.Commit();
}

}  // namespace server
