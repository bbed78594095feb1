#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/templates/Fields.h"

namespace engine {

// A handler that a template named: `OnClick_Buy`, or `OnClick_Tab(2)` with an argument in place of the event's own.
struct HandlerLink {
    Ref<Component> Target;
    std::string Name;
    std::optional<std::string> Argument;

    // Several may be given, with semicolons between them. Each is looked for on the subject and then on its ancestors.
    static std::vector<HandlerLink> ReadAll(std::string_view text, const FieldContext& context);
    void Call(const HandlerArgument& argument) const;
};

void CopyField(HandlerLink& to, const HandlerLink& from, const CloneMap& clones);

// Something that a component announces, with at most one bool, int, float or string. Templates link handlers to it,
// and code adds listeners.
template <class... Value>
class Event {
public:
    using Listener = std::function<void(const Value&...)>;

    void Add(Listener listener) { Listeners.push_back(std::move(listener)); }
    // In place of the listeners added before. The template's handlers stay.
    void Set(Listener listener) { Listeners = {std::move(listener)}; }
    void Clear() { *this = {}; }
    bool IsEmpty() const { return Links.empty() && Listeners.empty(); }

    // Over copies, since a listener may change the event.
    void Raise(const Value&... value) const {
        for (const HandlerLink& link : std::vector(Links)) link.Call(HandlerArgument(value...));
        for (const Listener& listener : std::vector(Listeners))
            Guarded("a listener", [&] { Invoke(listener, value...); });
    }

    friend void ReadField(Event& event, std::string_view text, const FieldContext& context) {
        event.Links = HandlerLink::ReadAll(text, context);
    }
    friend void CopyField(Event& to, const Event& from, const CloneMap& clones) {
        CopyField(to.Links, from.Links, clones);
    }

private:
    std::vector<HandlerLink> Links;
    std::vector<Listener> Listeners;
};

}  // namespace engine
