#pragma once

#include <string>
#include <vector>

#include "game/map/Place.h"

namespace game {

// The casino: a hall with the tables, and a lounge behind it with the prize wheel and the vehicles of the week.
class Casino : public Place {
public:
    void RefreshHints() override;

    void Describe(Fields& fields) override;

private:
    void Prepare() override;
    void Showcase(const std::string& itemID, std::string_view placement);

    std::vector<Ref<Object>> WheelSpinHints;
    std::vector<Ref<Object>> ScratchcardsHints;
};

}  // namespace game
