#include "game/account/ads/HouseAds.h"

#include "game/account/ads/AdCard.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/frame/ui/SceneUI.h"

namespace game {
namespace {

constexpr std::string_view CARD = "AdCard";
constexpr double REWARD_AMOUNT = 1;

}  // namespace

// The card comes with the game, so there is nothing to fetch.
void HouseAds::Load(std::string_view, Action onLoaded, OnError) {
    Invoke(onLoaded);
}

void HouseAds::Show(std::string_view adUnit, ShowEvents events) {
    const auto onSpawned = [reward = AdReward{REWARD_AMOUNT, std::string(adUnit)}, events](AdCard* card) {
        if (!card) return Invoke(events.OnFailedToShow, "The card could not be built");
        card->Play([reward, events] { Invoke(events.OnRewardEarned, reward); }, events.OnClosedEarly);
        Invoke(events.OnOpening);
    };
    // Last in the interface, so that it covers the loading indicator too.
    SpawnHelper::Spawn<AdCard>(CARD, &SceneUI::Instance->Owner(), onSpawned);
}

}  // namespace game
