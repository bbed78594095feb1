#pragma once

#include <deque>
#include <string>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "game/frame/Game.h"

namespace game {

// Shows short messages one after another, each fading in and out.
class InfoStrip : public Component {
public:
    void Add(std::string message) { Waiting.push_back(std::move(message)); }

    void Describe(Fields& fields) override;

private:
    void OnFrame() override;

    Ref<CanvasGroup> InfoCanvas;
    Ref<Label> InfoMessageText;
    // The first is the one that shows.
    std::deque<std::string> Waiting;
    float Age = 0;
};

}  // namespace game
