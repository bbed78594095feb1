/*
 * Makes a usable account by three posts in a fixed order: log in by device, set the display name,
 * initialize the character. The login's answer supplies the ticket that the other two must carry.
 * BodyOf checks the answers and throws on any status but Ok, so a step that fails ends the
 * sequence.
 */
#include "local/SignUp.h"

#include <fmt/format.h>

#include <stdexcept>

#include "backend/desktop/Connection.h"
#include "server/http/Message.h"
#include "strings/API.h"
#include "strings/CharacterCreation.h"

namespace server {

using namespace rules;

Poster ConnectTo(std::string_view url) {
    constexpr std::chrono::seconds TIMEOUT{60};
    const auto connection = std::make_shared<backend::Connection>(backend::Address::Parse(url));
    // The lambda shares ownership of the connection, so copies of one Poster post over the same
    // connection, which closes with the last of them. The deadline is worked out anew for each
    // request.
    return [connection, TIMEOUT](const backend::Request& request) {
        return connection->Exchange(request, backend::Connection::Clock::now() + TIMEOUT);
    };
}

backend::Request FunctionCall(const Session& session, std::string_view function, const boost::json::object& arguments) {
    return {fmt::format("{}{}", Paths::FUNCTIONS, function), session.Ticket,
            TextOf(JsonObject({{"Arguments", arguments}}))};
}

Json BodyOf(const backend::Response& response) {
    if (response.Status != static_cast<int>(EHttpStatus::Ok)) {
        throw std::runtime_error{fmt::format("the server answered {}: {}", response.Status, response.Body)};
    }
    return Structure(Json(response.Body));
}

Session SignUp(const Poster& post, std::string_view name, EGender gender, std::string_view deviceID) {
    using namespace StringLibrary::CharacterCreation;
    // Without a device id, signing up again under the same name asks for the same device.
    const auto device = JsonObject({{"DeviceID", deviceID.empty() ? name : deviceID}, {"Create", true}});
    const Json login = BodyOf(post({std::string{Paths::LOGIN_DEVICE}, {}, TextOf(device)}));
    const Session session{Require<std::string>(login, "PlayerID"), Require<std::string>(login, "Ticket")};
    // BodyOf is called here for its throw alone, and what it returns is dropped.
    BodyOf(post({std::string{Paths::DISPLAY_NAME}, session.Ticket, TextOf(JsonObject({{"Name", name}}))}));

    const bool bIsMale = gender == EGender::Male;
    BodyOf(post(FunctionCall(session, API::InitializeCharacter,
                             JsonObject({{"Gender", gender},
                                         {"EyesLips", bIsMale ? DefaultMaleEyesLips : DefaultFemaleEyesLips},
                                         {"Hair", bIsMale ? DefaultMaleHair : DefaultFemaleHair}}))));
    return session;
}

}  // namespace server
