#include "engine/os/OperatingSystem.h"
#include "engine/templates/Fields.h"
#include "game/frame/Game.h"
#include "strings/Links.h"

namespace game {
namespace {

// The button that leads to the players' community. It is there only once the publisher has set that link.
class CommunityLink : public Component {
public:
    void Describe(Fields& fields) override { HANDLERS(OnClick_Discord); }

private:
    void OnCreated() override { Owner().SetActive(!Links::Discord.empty()); }
    void OnClick_Discord() { OperatingSystem::Get().OpenLink(Links::Discord); }
};
REGISTER_COMPONENT(CommunityLink);

}  // namespace
}  // namespace game
