#pragma once

#include <boost/json/value.hpp>
#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "rules/Limits.h"

namespace server {

// Thrown when a member of a request is absent, or is not what was asked for.
struct BadField {
    std::string Name;
    bool bMissing = false;
};

// Reads the members of a JSON object that came from outside. Each read gives a value of the kind and within the
// bounds asked for, both ends included, or throws BadField. Amounts are not negative unless the bounds say so.
class Fields {
public:
    static constexpr std::int32_t INT_LIMIT = std::numeric_limits<std::int32_t>::max();
    static constexpr std::size_t TEXT_LIMIT = 256;

    // The object must outlive this view of it.
    explicit Fields(const boost::json::object& object) : Members(&object) {}

    // A null counts as absent.
    bool Has(std::string_view name) const;
    bool IsEmpty() const { return Members->empty(); }
    // For whatever must outlive the object.
    boost::json::object Copy() const { return *Members; }

    // A number may also come as its text.
    std::int32_t Int(std::string_view name, std::int32_t min = 0, std::int32_t max = INT_LIMIT) const;
    std::int64_t Long(std::string_view name, std::int64_t min = 0, std::int64_t max = rules::MAX_MONEY) const;
    double Number(std::string_view name, double min = 0, double max = rules::MAX_MONEY) const;
    // 0 or 1, false or true.
    bool Flag(std::string_view name) const;
    // At most so many bytes, and without NUL.
    std::string Text(std::string_view name, std::size_t maxBytes = TEXT_LIMIT) const;

    template <class E>
    E Enum(std::string_view name, E first, E last) const {
        return static_cast<E>(Int(name, static_cast<int>(first), static_cast<int>(last)));
    }

    Fields Object(std::string_view name) const;
    // Empty for the "0" that stands for nothing.
    std::optional<Fields> ObjectOrNone(std::string_view name) const;
    std::vector<Fields> Objects(std::string_view name) const;

private:
    const boost::json::value& Member(std::string_view name) const;
    const boost::json::array& List(std::string_view name) const;

    const boost::json::object* Members;
};

}  // namespace server
