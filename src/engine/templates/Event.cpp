#include "engine/templates/Event.h"

namespace engine {
namespace {

Component& FindHandlerOwner(Object& subject, std::string_view name) {
    for (Object* scope = &subject; scope; scope = scope->Parent()) {
        for (const auto& component : scope->Components()) {
            if (Fields::Of(*component).FindHandler(name)) return *component;
        }
    }
    throw TemplateError(fmt::format("nothing around here has the handler '{}'", name));
}

}  // namespace

std::vector<HandlerLink> HandlerLink::ReadAll(std::string_view text, const FieldContext& context) {
    std::vector<HandlerLink> links;
    for (const std::string_view call : Split(text, ";")) {
        const size_t open = call.find('(');
        const std::string_view name = call.substr(0, open);
        HandlerLink& link =
            links.emplace_back(HandlerLink{&FindHandlerOwner(context.Subject, name), std::string(name)});
        if (open == call.npos) continue;
        if (!call.ends_with(')')) throw TemplateError(fmt::format("'{}' lacks its closing bracket", call));
        link.Argument = call.substr(open + 1, call.size() - open - 2);
    }
    return links;
}

void HandlerLink::Call(const HandlerArgument& argument) const {
    if (!Target) return;
    Target->Guard(Name, [&] { Fields::Of(*Target).FindHandler(Name)->Call(Argument ? *Argument : argument); });
}

void CopyField(HandlerLink& to, const HandlerLink& from, const CloneMap& clones) {
    to = from;
    CopyField(to.Target, from.Target, clones);
}

}  // namespace engine
