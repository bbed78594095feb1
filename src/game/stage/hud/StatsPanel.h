#pragma once

#include <string_view>

#include "engine/text/TextComponent.h"
#include "engine/ui/Image.h"
#include "game/frame/ui/Menu.h"

namespace game {

// The size of a figure or a message on the HUD: a long one is set smaller, but never too small to read.
float HudFontSize(std::string_view text, float shrinkPerCharacter = 2);

// One of the HUD's four panels. Its tab shows the gist and is always in view; a tap slides the details in, over the
// place of the other tab on that side.
class StatsPanel : public Menu {
public:
    virtual void UpdateStats() = 0;
    void Close();

    void Describe(Fields& fields) override;

protected:
    void OnSetUp() override;

private:
    void OnClick_Arrow();
    void Open();
    void OnHideStats();
    void PointArrow();
    void Paint(Color color);

    Ref<Menu> PartnerMenu;
    Ref<Image> Background;
    Ref<Image> ArrowBackground;
    Ref<TextComponent> ArrowText;
    bool bIsOnTheRight = false;
};

}  // namespace game
