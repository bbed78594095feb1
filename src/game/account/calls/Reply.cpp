#include "game/account/calls/Reply.h"

#include "rules/Penalties.h"

namespace game {

Reply::Reply(const backend::FunctionResult& answer) : ExeError(answer.ScriptError), Result(Structure(answer.Result)) {
    if (Result.is_null()) Result = answer.Result;
}

bool Reply::IsPenalty() const {
    const auto kind = Get<EPenalty>(JsonKeys::Penalty);
    return kind == EPenalty::Jail || kind == EPenalty::Hospital;
}

const Json& Reply::Part(std::string_view key) const {
    static const Json ABSENT;
    const Json* member = Result.is_object() ? Result.get_object().if_contains(key) : nullptr;
    return member ? *member : ABSENT;
}

std::optional<std::string> Reply::Text(std::string_view key) const {
    return IsNone(Part(key)) ? std::nullopt : Get<std::string>(key);
}

}  // namespace game
