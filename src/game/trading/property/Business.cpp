#include "engine/templates/Fields.h"
#include "game/map/Place.h"
#include "game/trading/property/PropertyHints.h"

namespace game {
namespace {

// The broker's office. It marks the secretary while there is a business left to buy.
class Business : public Place {
public:
    void RefreshHints() override {
        for (const Ref<Object>& hint : BusinessHints) hint->SetActive(WantsBusiness());
    }

    void Describe(Fields& fields) override {
        Place::Describe(fields);
        FIELDS(BusinessHints);
    }

private:
    std::vector<Ref<Object>> BusinessHints;
};
REGISTER_COMPONENT(Business);

}  // namespace
}  // namespace game
