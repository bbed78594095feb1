#pragma once

#include <string_view>

namespace server {

// All that a player with a forgotten password reads outside the game, in one language.
struct RecoveryTexts {
    std::string_view Language;
    // Plain ASCII, since a mail header takes nothing else as it stands.
    std::string_view Subject;
    // {0} is the user name, {1} the minutes that the link works, {2} the link.
    std::string_view Letter;
    std::string_view ChoosePassword;
    std::string_view NewPassword;
    std::string_view ChangePassword;
    std::string_view PasswordChanged;
    std::string_view DeadLink;
};

// English for any language that the game does not speak.
const RecoveryTexts& FindRecoveryTexts(std::string_view language);

}  // namespace server
