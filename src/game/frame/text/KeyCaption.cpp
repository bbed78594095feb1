#include "engine/input/Input.h"
#include "engine/templates/Fields.h"
#include "engine/text/TextComponent.h"
#include "engine/window/Keyboard.h"
#include "game/frame/Game.h"

namespace game {
namespace {

// Shows what is printed on a key.
class KeyCaption : public Component {
public:
    void Describe(Fields& fields) override { FIELDS(Letter); }

private:
    void OnCreated() override { Owner().Find<TextComponent>()->SetLiteral(PrintedKey(Letter)); }

    std::string Letter;
};
REGISTER_COMPONENT(KeyCaption);

// For what speaks of keys: it is gone where there are none.
class ForKeyboards : public Component {
private:
    void OnCreated() override { Owner().SetActive(Input::HasKeyboard()); }
};
REGISTER_COMPONENT(ForKeyboards);

}  // namespace
}  // namespace game
