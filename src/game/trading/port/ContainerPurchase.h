#pragma once

#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/controls/InputField.h"
#include "game/frame/text/LocalizedText.h"
#include "rules/trading/Containers.h"

namespace game {

// The panel on which a number of containers of one kind is bought, for coins.
class ContainerPurchase : public Component {
public:
    void Show(EContainer kind);

    void Describe(Fields& fields) override;

private:
    void OnChange_NumberofContainer();
    void OnEndEdit_NumberofContainer();
    void OnClick_BuyContainer();
    void OnClick_BuyClose();

    void Buy(int number, int totalPrice);
    void ClearNumber();
    int EnteredNumber() const;
    int64_t TotalPrice() const;
    int Room() const;

    Held<SpriteSet> ContainerIcons;
    Ref<Image> ContainerIcon;
    Ref<LocalizedText> ContainerNameText;
    Ref<TextComponent> PriceText;
    Ref<InputField> NumberofContainerInput;
    Ref<LocalizedText> TotalPriceText;
    Ref<LocalizedText> DiscountContainerText;
    // When the player has read that the purchase went through.
    Event<> OnBought;

    const LootBox* CurrentContainer = nullptr;
};

}  // namespace game
