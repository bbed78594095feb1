/*
 * Matches keys to a button's shortcuts in upper or lower case alike, and lists its events and
 * settings for templates. Without shortcuts it answers to no key.
 */
#include "engine/ui/controls/Button.h"

#include <algorithm>

namespace engine {

bool Button::HasShortcut(std::string_view key) const {
    return std::ranges::any_of(Shortcut, [&](const std::string& own) { return EqualsIgnoringCase(own, key); });
}

void Button::Describe(Fields& fields) {
    Control::Describe(fields);
    FIELDS(OnClick, OnPress, OnRelease, OnEnter, OnExit, Shortcut, bPassesFingersOn);
}
REGISTER_COMPONENT(Button, .Needs = "RectTransform", .ImpliedBy = "onClick onPress");

}  // namespace engine
