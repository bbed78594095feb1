#include "server/service/Endpoint.h"

#include <boost/json/serialize.hpp>

namespace server {

HttpResponse Answer(const boost::json::object& body) {
    return {.Body = boost::json::serialize(body)};
}

}  // namespace server
