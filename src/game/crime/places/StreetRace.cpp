#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/map/Place.h"

namespace game {
namespace {

// The corner where the racers meet. Its race point arranges the races; it marks when one can be had.
class StreetRace : public Place {
public:
    void RefreshHints() override { RaceHint->SetActive(Account().NextTimes.StreetRace <= Time::Now()); }

    void Describe(Fields& fields) override {
        Place::Describe(fields);
        FIELDS(RaceHint);
    }

private:
    Ref<Object> RaceHint;
};
REGISTER_COMPONENT(StreetRace);

}  // namespace
}  // namespace game
