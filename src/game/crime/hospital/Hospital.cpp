#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/map/Place.h"

namespace game {
namespace {

// Where health is bought back. It marks its reception while the player is hurt.
class Hospital : public Place {
public:
    void RefreshHints() override { BloodHint->SetActive(Account().IsHurt()); }

    void Describe(Fields& fields) override {
        Place::Describe(fields);
        FIELDS(BloodHint);
    }

private:
    Ref<Object> BloodHint;
};
REGISTER_COMPONENT(Hospital);

}  // namespace
}  // namespace game
