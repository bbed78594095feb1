#pragma once

#include "engine/text/TextComponent.h"
#include "engine/ui/controls/Button.h"
#include "game/frame/text/Countdown.h"
#include "rules/trading/Containers.h"

namespace game {

// One kind of container on the selection panel: how many there are, or how long until the next.
class ContainerCard : public Component {
public:
    void Refresh();

    void Describe(Fields& fields) override;

private:
    void ShowCooldown();
    void ShowStack();

    EContainer Kind = EContainer::Blue;
    Ref<Button> OpenButton;
    Ref<Object> Hint;
    // The free one's.
    Ref<Countdown> CountdownText;
    Ref<Object> Waiting;
    Ref<Object> Ready;
    // The bought ones'.
    Ref<TextComponent> NumberofContainerText;
    Ref<Button> BuyButton;
    Ref<TextComponent> PriceText;
};

}  // namespace game
