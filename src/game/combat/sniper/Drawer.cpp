#include "engine/templates/Fields.h"
#include "engine/text/TextComponent.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Menu.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// A panel at the right edge that slides out of the way, all but its handle.
class Drawer : public Menu {
public:
    void Describe(Fields& fields) override {
        Menu::Describe(fields);
        FIELDS(ArrowText);
        HANDLERS(OnClick_ShowHide);
    }

private:
    void OnCreated() override {
        Menu::OnCreated();
        OnShowEnd = [this] { ArrowText->SetLiteral(std::string(Formats::RightArrow)); };
        OnHideEnd = [this] {
            ArrowText->SetLiteral(std::string(Formats::LeftArrow));
            ChangeVisibility(true);
        };
    }

    void OnClick_ShowHide() {
        if (bIsMoving) return;
        SoundManager::PlayOneShotSFX(bIsShown ? Sounds::StatsClose : Sounds::StatsOpen);
        bIsShown ? Hide() : Show();
    }

    Ref<TextComponent> ArrowText;
};
REGISTER_COMPONENT(Drawer, .Needs = "RectTransform");

}  // namespace
}  // namespace game
