#pragma once

#include <cstdint>
#include <deque>
#include <string>
#include <vector>

#include "engine/ui/Label.h"
#include "engine/ui/RectTransform.h"
#include "game/frame/Game.h"

namespace game {

enum class EChatMessageType : uint8_t { Send, Receive };

// One speech bubble, with the time at which it was said.
class ChatBubble : public Component {
public:
    void Show(const std::string& markup, DateTime time);

    void Describe(Fields& fields) override;

private:
    Ref<Label> Words;
    Ref<Label> Clock;
};

// The latest lines of a chat: the player's on the right, the others' on the left. It has a fixed number of rows, whose
// contents move up.
class ChatLog : public Component {
public:
    void Print(std::string markup, EChatMessageType type);
    void Clear();

    void Describe(Fields& fields) override;

private:
    struct Line {
        std::string Markup;
        EChatMessageType Type{};
        DateTime Time;
    };

    void OnFrame() override;
    void Redraw();

    // Each row has a bubble on either side, of which at most one shows.
    std::vector<Ref<ChatBubble>> Sent, Received;
    Ref<RectTransform> Rows;
    // Oldest first.
    std::deque<Line> Lines;
};

}  // namespace game
