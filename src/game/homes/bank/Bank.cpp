#include "engine/templates/Fields.h"
#include "game/homes/bank/BankHints.h"
#include "game/map/Place.h"

namespace game {
namespace {

// Where money is safe from other players. It marks its teller while the player could open an account.
class Bank : public Place {
public:
    void RefreshHints() override {
        for (const Ref<Object>& hint : OpenAccountHints) hint->SetActive(BankHints::CanOpenAccount());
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
