#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "game/frame/Game.h"

namespace game {

// What the player earned by watching an ad. The server is told both.
struct AdReward {
    double Amount = 0;
    std::string Type;
};

// A provider of rewarded ads. It raises every event on the main thread.
class AdService {
public:
    using OnError = std::function<void(const std::string& message)>;

    // A showing fails, or it opens and then ends in exactly one of the last two.
    struct ShowEvents {
        OnError OnFailedToShow;
        Action OnOpening;
        std::function<void(const AdReward&)> OnRewardEarned;
        Action OnClosedEarly;
    };

    virtual ~AdService() = default;

    virtual void Initialize(Action onCompleted) = 0;
    virtual void Load(std::string_view adUnit, Action onLoaded, OnError onFailedToLoad) = 0;
    // Uses up the unit's loaded ad.
    virtual void Show(std::string_view adUnit, ShowEvents events) = 0;
};

}  // namespace game
