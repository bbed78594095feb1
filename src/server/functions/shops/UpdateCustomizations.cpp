#include <algorithm>
#include <string>
#include <vector>

#include "rules/shops/ShopCodes.h"
#include "server/functions/shops/Shopping.h"
#include "server/runner/Function.h"
#include "strings/API.h"

namespace server {
namespace {

constexpr int UNKNOWN_STYLE = 2;
constexpr int WRONG_GENDER = 3;

// The faces and the hairstyles of one gender, by their asset keys.
struct Styles {
    std::vector<std::string> EyesLips;
    std::vector<std::string> Hair;
};
BOOST_DESCRIBE_STRUCT(Styles, (), (EyesLips, Hair))

// Other players' games spawn what is stored here, so it may only ever be one of these.
struct LooksTuning {
    static constexpr std::string_view PATH = "shops/looks.json";

    Styles Male;
    Styles Female;
};
BOOST_DESCRIBE_STRUCT(LooksTuning, (), (Male, Female))

std::string ReadStyle(const Call& call, std::string_view argument, std::vector<std::string> Styles::*kind) {
    const auto& looks = call.Content.Get<LooksTuning>();
    const std::string id = call.Arguments.Text(argument);
    const auto isIn = [&](const Styles& styles) { return std::ranges::count(styles.*kind, id) > 0; };
    RefuseIf(!isIn(looks.Male) && !isIn(looks.Female), UNKNOWN_STYLE);
    RefuseIf(!isIn(call.Player.Gender == EGender::Male ? looks.Male : looks.Female), WRONG_GENDER);
    return id;
}

Reply UpdateCustomizations(Call& call) {
    std::string eyesLips = ReadStyle(call, "EyesLips", &Styles::EyesLips);
    std::string hair = ReadStyle(call, "Hair", &Styles::Hair);
    const int hairColor = ReadColor(call.Arguments, "HairColor");

    call.Player.Customizations = {std::move(eyesLips), std::move(hair), hairColor};
    return LOOKS_SAVED;
}

const Function FUNCTION{API::UpdateCustomizations, UpdateCustomizations};

}  // namespace
}  // namespace server
