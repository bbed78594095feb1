/*
 * Turns the relay's messages into JSON text and back, and builds the target that a game connects
 * to. Encoding visits the variant and writes the held struct's record with its type name added.
 * Decoding parses the text, then matches that name against each alternative in turn. Requests pass
 * one check that notices do not: the arguments of a call must be plain values.
 */
#include "rules/realtime/Messages.h"

#include <fmt/format.h>

#include <algorithm>
#include <boost/json/parse.hpp>
#include <boost/json/serialize.hpp>
#include <cmath>

#include "strings/Realtime.h"

namespace rules::realtime {
namespace {

constexpr std::string_view TYPE_KEY = "Type";
// The deepest fixed shape is the room list: an object, its array, and an object for each room, so
// three levels. A frame nested beyond this limit fails in the parser.
constexpr std::size_t MAX_DEPTH = 4;

template <class Message>
std::string EncodeMessage(const Message& message) {
    Json record = ToJson(message);
    record.as_object()[TYPE_KEY] = Message::TYPE;
    return boost::json::serialize(record);
}

template <class Messages>
std::optional<Messages> Decode(std::string_view frame) {
    boost::json::error_code error;
    // With an error code passed in, malformed text gives a null value instead of an exception.
    const Json record = boost::json::parse(frame, error, {}, {.max_depth = MAX_DEPTH});
    const auto type = Member<std::string>(record, TYPE_KEY);
    std::optional<Messages> decoded;
    // This default-constructs one message of each kind just to name its type, so every alternative
    // must stay default-constructible and have a `TYPE` of its own.
    boost::mp11::mp_for_each<Messages>([&]<class Message>(const Message&) {
        if (type != Message::TYPE) return;
        if (auto message = FromJson<Message>(record)) decoded = std::move(*message);
    });
    return decoded;
}

// Whatever passes this can be written out and read back, so no call can be made to choke its receiver.
bool IsPlain(const Json& argument) {
    // JSON has no notation for infinity or NaN. Null, booleans, strings and whole numbers pass;
    // arrays and objects do not.
    return argument.is_double() ? std::isfinite(argument.get_double()) : argument.is_primitive();
}

}  // namespace

std::string Encode(const Request& request) {
    return std::visit([](const auto& message) { return EncodeMessage(message); }, request);
}

std::string Encode(const Notice& notice) {
    return std::visit([](const auto& message) { return EncodeMessage(message); }, notice);
}

std::optional<Request> DecodeRequest(std::string_view frame) {
    auto request = Decode<Request>(frame);
    // This points into `request`, so it must not be used after the reset below.
    const auto* call = request ? std::get_if<SendCall>(&*request) : nullptr;
    if (call && !std::ranges::all_of(call->Arguments, IsPlain)) request.reset();
    return request;
}

std::optional<Notice> DecodeNotice(std::string_view frame) {
    return Decode<Notice>(frame);
}

std::string Target(std::string_view region, std::string_view playerID, std::optional<int> heard) {
    const std::string target =
        fmt::format("{}?{}={}&{}={}", PATH, REGION_PARAMETER, region, RealtimeKeys::AuthParam_Username, playerID);
    // A count of 0 is still written: having a value, not its size, marks a return.
    return heard ? fmt::format("{}&{}={}", target, HEARD_PARAMETER, *heard) : target;
}

}  // namespace rules::realtime
