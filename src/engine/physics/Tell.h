#pragma once

#include "engine/scene/Component.h"

namespace engine {

// Hands an event to each enabled component of the object that is a `Handler`.
template <class Handler>
void Tell(Object& object, std::string_view event, auto deliver) {
    // By index, since a handler may add components.
    for (size_t i = 0; i < object.Components().size(); ++i) {
        Component& component = *object.Components()[i];
        auto* handler = dynamic_cast<Handler*>(&component);
        if (handler && component.IsEnabled()) component.Guard(event, [&] { deliver(*handler); });
    }
}

}  // namespace engine
