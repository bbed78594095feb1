#include "engine/templates/Event.h"
#include "game/frame/world/Interactable.h"

namespace game {
namespace {

// Passes a tap on to a handler, for things in the world that need no class of their own: `onTap="OnClick_Counter"`.
class WorldButton : public Component, public IInteractable {
public:
    void OnClick(const TapHit&) override { OnTap.Raise(); }
    void Describe(Fields& fields) override { FIELDS(OnTap); }

private:
    Event<> OnTap;
};
REGISTER_COMPONENT(WorldButton, .ImpliedBy = "onTap");

}  // namespace
}  // namespace game
