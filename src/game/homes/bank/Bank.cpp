#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/map/Place.h"

namespace game {
namespace {

bool CanOpenAccount() {
    return Account().Level >= Account().LevelLimits.BankAccount && !Account().bHasBankAccount;
}

// Where money is safe from other players. It marks its teller while the player could open an account.
class Bank : public Place {
public:
    void RefreshHints() override {
        for (const Ref<Object>& hint : OpenAccountHints) hint->SetActive(CanOpenAccount());
    }

    void Describe(Fields& fields) override {
        Place::Describe(fields);
        FIELDS(OpenAccountHints);
    }

private:
    std::vector<Ref<Object>> OpenAccountHints;
};
REGISTER_COMPONENT(Bank);

}  // namespace
}  // namespace game
