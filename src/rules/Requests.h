#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>

// Answers to the players who ask for something: for one's hand, or for a place in one's gang.
namespace rules {

// How many requests can wait for one player or gang.
inline constexpr int MAX_WAITING_REQUESTS = 5;

enum class ERequestStatus : std::uint8_t { Waiting, Accept, Deny };

// `ID` and `Name` are the asker's. The server goes by the id alone.
struct ConcludedRequest {
    std::string ID;
    std::string Name;
    ERequestStatus Status{};
};
BOOST_DESCRIBE_STRUCT(ConcludedRequest, (), (ID, Name, Status))

}  // namespace rules
