#pragma once

#include <string>

#include "game/frame/Game.h"
#include "rules/Json.h"

namespace game {

enum class EStatisticType { Progress, Skill, Health, Finance };

// What the account tells the floors above it, which show it. Leave out what does not matter.
struct AccountListener {
    // A statistic may have changed. There is no message when it is to change without a word.
    void (*OnStatistic)(EStatisticType type, const std::string& message, Color color) = nullptr;
    // Health, its limit or armor may be different.
    void (*OnHealth)() = nullptr;
    void (*OnDailyUpdate)() = nullptr;
    // Anything about the gang may be different, even which one it is or whether there is one.
    void (*OnGang)() = nullptr;
    void (*OnMarriage)() = nullptr;
    // A message has ended the player's wait for a reply, and they have read it.
    void (*OnWaitEnded)() = nullptr;
    // The server has answered with a jail term or a hospital stay.
    void (*OnPenalty)(const Json& penalty) = nullptr;
    // The login found a character that was never finished: all of it, or all but its name.
    void (*OnIncompleteCharacter)(bool bIsFullInitialization) = nullptr;
};

// Defining one at namespace scope is what makes it heard.
struct AccountListeners {
    AccountListeners(const AccountListener& listener) { All().push_back(listener); }

    template <class... Parameters, class... Arguments>
    static void Tell(void (*AccountListener::*news)(Parameters...), const Arguments&... arguments) {
        for (const AccountListener& listener : All()) {
            if (listener.*news) (listener.*news)(arguments...);
        }
    }

private:
    static std::vector<AccountListener>& All() {
        static std::vector<AccountListener> listeners;
        return listeners;
    }
};

}  // namespace game
