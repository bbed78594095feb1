#pragma once

#include <initializer_list>
#include <vector>

#include "game/frame/Game.h"

namespace game {

using HintMarks = std::vector<Ref<Object>>;

// Some of a place's hint marks, and whether there is a reason to show them.
struct HintRule {
    const HintMarks& Marks;
    bool bHolds;
};

// A mark may be under several rules, and shows when any of them holds.
inline void ShowHintMarks(std::initializer_list<HintRule> rules) {
    for (const auto& [marks, bHolds] : rules) {
        for (const auto& mark : marks) mark->SetActive(false);
    }
    for (const auto& [marks, bHolds] : rules) {
        for (const auto& mark : marks) mark->SetActive(bHolds || mark->IsActiveSelf());
    }
}

}  // namespace game
