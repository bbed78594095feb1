#pragma once

#include <array>
#include <span>

#include "engine/text/TextComponent.h"
#include "game/frame/Game.h"
#include "rules/gang/Gangs.h"

namespace game {

// A list of bounties: a name and a price in each row, or a notice that there is none.
class BountyRows : public Component {
public:
    void Show(std::span<const BountyItem_Json> bounties);

    void Describe(Fields& fields) override;

private:
    Ref<Object> NoBounty;
    // The outlines that show how many more there is room for.
    Ref<Object> Slots;
    std::array<Ref<Object>, MAX_BOUNTIES> Rows;
    std::array<Ref<TextComponent>, MAX_BOUNTIES> NameTexts, BountyTexts;
};

}  // namespace game
