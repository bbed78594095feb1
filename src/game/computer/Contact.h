#pragma once

#include <string>
#include <string_view>

#include "engine/render/Sprite.h"
#include "game/frame/Game.h"
#include "game/stage/tutorial/TutorialType.h"
#include "rules/records/PlayerRecords.h"

namespace game {

class ComputerUI;

// Somebody on the other end of a conversation, as the inbox and the chat present them.
struct Contact {
    static Contact Of(const Message_Json& offer, const ComputerUI& screen);
    static Contact Tracker(const ComputerUI& screen);

    Sprite Face;
    // The keys of two texts, the second with its parameters.
    std::string Name;
    std::string_view Subject;
    FormatArguments SubjectParameters;
    // The conversation's template, and what explains it the first time.
    std::string_view FlowKey;
    ETutorialType Tutorial{};
};

}  // namespace game
