#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/heist/HeistOnline.h"
#include "game/map/Place.h"

namespace game {
namespace {

// The street from which a heist is started, and the hideout under it.
class Heist : public Place {
public:
    void RefreshHints() override {
        for (const auto& hint : HeistHints) hint->SetActive(HeistOnline::IsUnlocked() && !HeistOnline::IsCoolingDown());
    }

    void Describe(Fields& fields) override {
        Place::Describe(fields);
        FIELDS(HeistHints);
    }

private:
    std::vector<Ref<Object>> HeistHints;
};
REGISTER_COMPONENT(Heist);

}  // namespace
}  // namespace game
