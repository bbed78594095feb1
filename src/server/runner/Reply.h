#pragma once

#include <initializer_list>
#include <utility>

#include "rules/Json.h"
#include "server/core/Time.h"

namespace server {

// What a function answers: a code, a record, or an object written on the spot as {{key, value}, ...}.
class Reply {
public:
    template <class T>
    Reply(const T& value) : Value(ToJson(value)) {}
    Reply(std::initializer_list<JsonField> fields) : Value(JsonObject(fields)) {}

    // This object with the members of another besides.
    [[nodiscard]] Reply With(const Reply& more) const {
        Reply sum = *this;
        for (const auto& member : more.Value.as_object()) sum.Value.as_object()[member.key()] = member.value();
        return sum;
    }

    Json Value;
};

// Carries a reply out of a function, undoing everything that the function did.
struct Refusal {
    Reply Answer;
};

[[noreturn]] inline void Refuse(Reply answer) {
    throw Refusal{std::move(answer)};
}

inline void RefuseIf(bool bRefused, Reply answer) {
    if (bRefused) Refuse(std::move(answer));
}

// What a search found, or the refusal.
template <class T>
T& OrRefuse(T* found, Reply answer) {
    RefuseIf(!found, std::move(answer));
    return *found;
}

template <class T>
T OrRefuse(std::optional<T> found, Reply answer) {
    RefuseIf(!found, std::move(answer));
    return *std::move(found);
}

}  // namespace server
