#pragma once

#include <optional>
#include <vector>

#include "engine/ui/controls/InputField.h"
#include "game/frame/Game.h"

namespace game {

// The base of the forms on the bank's screen.
class BankPanel : public Component {
public:
    // Starts with every input empty.
    void Open(Action backToMenu);

    void Describe(Fields& fields) override;

protected:
    // What an OK does that empties those inputs, if they are still there.
    static Action Clearing(std::vector<Ref<InputField>> inputs);
    // Empty after a popup that says what is wrong with it.
    static std::optional<int64_t> ReadAmount(InputField& input, std::string_view belowMinimum);
    static bool CheckPin(InputField& input, std::string_view invalid);
    // For the reply that the player has no account after all.
    static void ShowNoAccount(const Action& backToMenu);

    virtual void OnOpened() {}

    std::vector<Ref<InputField>> Inputs;
    Action BackToMenu;
};

}  // namespace game
