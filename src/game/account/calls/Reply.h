#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "backend/Client.h"
#include "game/frame/Game.h"
#include "rules/Json.h"
#include "strings/JsonKeys.h"

namespace game {

// What came of calling a server function: a failure, a function that broke down, a bare code, or an object.
class Reply {
public:
    explicit Reply(const backend::Error& failure) : Failure(failure) {}
    explicit Reply(const backend::FunctionResult& answer);

    bool HasResult() const { return !Result.is_null(); }
    // The result, when it is an integer.
    std::optional<int> Code() const { return FromJson<int>(Result); }
    // The integer under "Result", when the result is an object.
    std::optional<int> ResultCode() const { return Int(JsonKeys::Result); }
    // The whole result as a record.
    template <class T>
    std::optional<T> As() const {
        return FromJson<T>(Result);
    }

    // Whether it sends the player to jail or to hospital.
    bool IsPenalty() const;
    bool Has(std::string_view key) const { return !Part(key).is_null(); }
    // A member as it came; null when it is absent.
    const Json& Part(std::string_view key) const;

    // These are empty when the member is absent or of another type.
    template <class T>
    std::optional<T> Get(std::string_view key) const {
        return Member<T>(Result, key);
    }
    std::optional<int> Int(std::string_view key) const { return Get<int>(key); }
    std::optional<int64_t> Int64(std::string_view key) const { return Get<int64_t>(key); }
    std::optional<float> Float(std::string_view key) const { return Get<float>(key); }
    std::optional<TimeSpan> Duration(std::string_view key) const { return Get<TimeSpan>(key); }
    // Also empty for the "0" that stands for nothing.
    std::optional<std::string> Text(std::string_view key) const;

    // For a member that this kind of reply always has. Without it, it throws DataError, which `ReplyLadder::Send` takes
    // for an unexpected reply: so read everything before changing anything.
    template <class T>
    T Require(std::string_view key) const {
        return rules::Require<T>(Result, key);
    }

    std::optional<backend::Error> Failure;
    std::optional<ScriptError> ExeError;
    Json Result;
};

using ReplyHandler = std::function<void(const Reply&)>;

}  // namespace game
