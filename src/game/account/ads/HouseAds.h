#pragma once

#include "game/account/ads/AdService.h"

namespace game {

// The game's own ad service: each ad is a poster for something on sale in the city, to be looked at for ten seconds.
class HouseAds : public AdService {
public:
    void Initialize(Action onCompleted) override { Invoke(onCompleted); }
    void Load(std::string_view adUnit, Action onLoaded, OnError onFailedToLoad) override;
    void Show(std::string_view adUnit, ShowEvents events) override;
};

}  // namespace game
