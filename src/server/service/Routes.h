#pragma once

#include <string_view>

#include "server/service/Endpoint.h"

namespace server {

// What a request must bring.
enum class EAccess {
    // Nothing: a browser or a monitor calls it, or it checks for itself.
    Page,
    // A JSON object as its body.
    Public,
    // That, and a ticket.
    Player,
};

// One thing that the server answers. A path that ends in a slash stands for everything below it.
struct Route {
    std::string_view Method;
    std::string_view Path;
    EAccess Access;
    Endpoint Serve;
};

const Route* FindRoute(std::string_view method, std::string_view target);

}  // namespace server
