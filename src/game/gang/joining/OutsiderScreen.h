#pragma once

#include "engine/ui/controls/InputField.h"
#include "game/account/calls/Reply.h"
#include "game/frame/text/LocalizedText.h"
#include "game/stage/world/Opener.h"

namespace game {

// The base of the two screens for a player without a gang. Each takes a gang's name, and is open only from a level on.
class OutsiderScreen : public OpenedScreen {
public:
    void Describe(Fields& fields) override;

protected:
    // The popups for when the server knows of a gang that the game does not.
    struct AlreadyInPopups {
        std::string_view Function;
        std::string_view AlreadyIn;
        std::string_view GetGang;
    };

    // Fetches that gang and moves in.
    static void OnAlreadyIn(const AlreadyInPopups& popups);

    void Initialize() override;
    virtual void ShowNotEnoughLevel() = 0;

    Ref<InputField> GangNameInput;
    Ref<Object> NotEnoughLevel;

private:
    Ref<LocalizedText> NotEnoughLevelText;
};

}  // namespace game
