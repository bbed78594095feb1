#pragma once

#include <vector>

#include "game/frame/Game.h"

namespace engine {
class Slider;
}

namespace game {

class LocalizedText;

// Shows one of its posters over everything until its time is up or the player gives up, and then goes.
class AdCard : public Component {
public:
    void Play(Action onWatched, Action onClosedEarly);

    void Describe(Fields& fields) override;

private:
    Routine Count(Action onWatched);
    void OnClick_Close();
    void End(Action outcome);

    std::vector<Ref<Object>> Posters;
    Ref<Slider> ProgressBar;
    Ref<LocalizedText> RemainingText;
    Action OnClosedEarly;
};

}  // namespace game
