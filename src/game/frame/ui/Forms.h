#pragma once

#include <cstdint>

#include "engine/core/Parse.h"
#include "engine/ui/controls/InputField.h"
#include "game/frame/Game.h"

// What the screens with several panels, and with fields to fill in, have in common.
namespace game {

// The panels of a screen are the children of one object, and take turns.
inline void ShowPanel(Object& panel) {
    for (Object& each : panel.Parent()->Children()) each.SetActive(&each == &panel);
}

// 0 for what is not a number, or too large for one.
template <class Number = int64_t>
Number TypedAmount(const InputField& field) {
    return TryParse<Number>(Trim(field.GetText())).value_or(0);
}

}  // namespace game
