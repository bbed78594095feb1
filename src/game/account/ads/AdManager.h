#pragma once

#include <array>
#include <functional>
#include <memory>
#include <optional>

#include "engine/templates/FieldValues.h"
#include "game/account/ads/AdService.h"
#include "game/frame/Singleton.h"

namespace game {

enum class ERewardedAdType { BlueContainer, Jail, Hospital, Double, ExtraCards };
ENUM_NAMES(ERewardedAdType, BlueContainer, Jail, Hospital, Double, ExtraCards);

// Lets the player watch an ad in place of paying or waiting. It keeps at most one ad of each type ready.
class AdManager : public GameService<AdManager> {
public:
    using OnReward = std::function<void(const AdReward&)>;

    // Starts the service that is given, or else the game's own unless one is running already.
    void Initialize(std::unique_ptr<AdService> service = nullptr);

    // Fetches an ad ahead of time. A failure is silent.
    void LoadRewardedAd(ERewardedAdType type);

    // Shows the loading indicator, and the ad as soon as it is there; while ads are off, it grants the reward at once.
    // The indicator is still up for `onClaimRewards`. When the ad fails (which a popup says) or is closed early, the
    // indicator is hidden and `onNoReward` runs.
    void ShowAd(ERewardedAdType type, OnReward onClaimRewards, Action onNoReward = {}, Action onShowAd = {});

    bool bIsInitialized = false;

private:
    enum class EAdState { None, Loading, Loaded };

    struct Request {
        ERewardedAdType Type;
        OnReward OnClaimRewards;
        Action OnNoReward;
        Action OnShowAd;
    };

    void OnFrame() override;
    void OnLoadFailed(ERewardedAdType type, const std::string& error);
    void ShowWaiting();
    EAdState& StateOf(ERewardedAdType type) { return Ads.at(static_cast<size_t>(type)); }

    std::unique_ptr<AdService> Provider;
    std::array<EAdState, static_cast<size_t>(ERewardedAdType::ExtraCards) + 1> Ads{};
    // The one request whose ad is still on its way. A newer one takes its place.
    std::optional<Request> Waiting;
};

}  // namespace game
