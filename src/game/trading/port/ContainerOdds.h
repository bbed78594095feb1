#pragma once

#include <vector>

#include "game/frame/text/LocalizedText.h"
#include "rules/trading/Containers.h"

namespace game {

// The panel with a kind's drop table: the very one that the server draws from.
class ContainerOdds : public Component {
public:
    void Show(EContainer kind);

    void Describe(Fields& fields) override;

private:
    void OnClick_InfoOK();

    Ref<LocalizedText> NameText;
    Ref<LocalizedText> MoneyChance;
    Ref<LocalizedText> CoinsChance;
    Ref<TextComponent> MoneyDescription;
    Ref<TextComponent> CoinsDescription;
    std::vector<Ref<LocalizedText>> CarKeyChances;
    std::vector<Ref<LocalizedText>> WeaponBoxChances;
};

}  // namespace game
