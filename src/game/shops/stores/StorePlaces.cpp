// The two stores as places. Their scenery, staff and badges are in their templates; only their hint marks need code.

#include <vector>

#include "engine/templates/Fields.h"
#include "game/account/items/Items.h"
#include "game/map/Place.h"

namespace game {
namespace {

// Marks its counter while there are weapons or gear that the player has not seen.
class GunStore : public Place {
public:
    void RefreshHints() override {
        for (const auto& hint : NewEquipmentHints) hint->SetActive(AllItems().NewItems.IsGunStoreHintActive());
    }

    void Describe(Fields& fields) override {
        Place::Describe(fields);
        FIELDS(NewEquipmentHints);
    }

private:
    std::vector<Ref<Object>> NewEquipmentHints;
};
REGISTER_COMPONENT(GunStore);

// The same for the clothes of the player's gender.
class ClothingStore : public Place {
public:
    void RefreshHints() override {
        for (const auto& hint : NewClothesHints) hint->SetActive(AllItems().NewItems.IsClothingStoreHintActive());
    }

    void Describe(Fields& fields) override {
        Place::Describe(fields);
        FIELDS(NewClothesHints);
    }

private:
    std::vector<Ref<Object>> NewClothesHints;
};
REGISTER_COMPONENT(ClothingStore);

}  // namespace
}  // namespace game
