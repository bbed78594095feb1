/*
 * Lights one hint on the container pile while at least one of the green, yellow and blue
 * containers can be opened, and puts it out when none of the three can.
 */
#include "engine/templates/Fields.h"
#include "game/map/Place.h"
#include "game/trading/port/Container.h"

namespace game {
namespace {

// The quay on which the container pile stands.
class Port : public Place {
public:
    void RefreshHints() override {
        ContainerHint->SetActive(CanOpen(EContainer::Green) || CanOpen(EContainer::Yellow) ||
                                 CanOpen(EContainer::Blue));
    }

    void Describe(Fields& fields) override {
        Place::Describe(fields);
        FIELDS(ContainerHint);
    }

private:
    Ref<Object> ContainerHint;
};
REGISTER_COMPONENT(Port);

}  // namespace
}  // namespace game
