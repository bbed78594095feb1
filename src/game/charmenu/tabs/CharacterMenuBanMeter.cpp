#include "engine/templates/Fields.h"
#include "engine/ui/controls/Slider.h"
#include "game/account/AccountManager.h"
#include "game/charmenu/tabs/CharacterMenuTab.h"
#include "game/frame/text/LocalizedText.h"

namespace game {
namespace {

// How near the player is to a ban for cheating, and how many there have been.
class CharacterMenuBanMeter : public CharacterMenuTab {
public:
    void Describe(Fields& fields) override {
        CharacterMenuTab::Describe(fields);
        FIELDS(BanSlider, BanSliderPercentText, TotalBanText);
    }

private:
    void Show() override {
        const auto [meter, total] = Account().BanMeter;
        BanSlider->SetValue(meter);
        BanSliderPercentText->UpdateParameters({meter});
        TotalBanText->SetText(std::to_string(total));
    }

    Ref<Slider> BanSlider;
    Ref<LocalizedText> BanSliderPercentText;
    Ref<TextComponent> TotalBanText;
};
REGISTER_COMPONENT(CharacterMenuBanMeter);

}  // namespace
}  // namespace game
