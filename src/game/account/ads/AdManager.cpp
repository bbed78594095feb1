#include "game/account/ads/AdManager.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Telemetry.h"
#include "game/account/ads/HouseAds.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/ui/SceneUI.h"

namespace game {
namespace {

// A type's name is also its ad unit.
std::string_view NameOf(ERewardedAdType type) {
    return EnumNames(type)[static_cast<size_t>(type)].Name;
}

void OnShowFail(ERewardedAdType type, const Action& onNoReward, const std::string& error) {
    ShowOutcome(BadNews(PopupKeys::RewardedAdShowFail), onNoReward);
    Telemetry::SendAdReport(NameOf(type), error);
}

}  // namespace

REGISTER_COMPONENT(AdManager);

void AdManager::Initialize(std::unique_ptr<AdService> service) {
    if (Provider && !service) return;
    Provider = service ? std::move(service) : std::make_unique<HouseAds>();
    Provider->Initialize(Bound(this, [this] { bIsInitialized = true; }));
}

void AdManager::LoadRewardedAd(ERewardedAdType type) {
    if (!Account().bAreAdsOn || !Provider || StateOf(type) != EAdState::None) return;
    StateOf(type) = EAdState::Loading;
    Provider->Load(NameOf(type), Bound(this, [this, type] { StateOf(type) = EAdState::Loaded; }),
                   Bound(this, &AdManager::OnLoadFailed, type));
}

void AdManager::ShowAd(ERewardedAdType type, OnReward onClaimRewards, Action onNoReward, Action onShowAd) {
    SceneUI::ShowLoading();
    if (!Account().bAreAdsOn) return Invoke(onClaimRewards, AdReward{});
    if (!Provider) return ShowOutcome(BadNews(PopupKeys::RewardedAdShowFail), onNoReward);

    Waiting = {type, std::move(onClaimRewards), std::move(onNoReward), std::move(onShowAd)};
    if (StateOf(type) == EAdState::Loaded) return ShowWaiting();
    LoadRewardedAd(type);
}

void AdManager::OnFrame() {
    if (Waiting && StateOf(Waiting->Type) == EAdState::Loaded) ShowWaiting();
}

void AdManager::OnLoadFailed(ERewardedAdType type, const std::string& error) {
    StateOf(type) = EAdState::None;
    if (Waiting && Waiting->Type == type) OnShowFail(type, std::exchange(Waiting, std::nullopt)->OnNoReward, error);
}

void AdManager::ShowWaiting() {
    const Request request = *std::exchange(Waiting, std::nullopt);
    StateOf(request.Type) = EAdState::None;
    Provider->Show(NameOf(request.Type),
                   {.OnFailedToShow = std::bind_front(OnShowFail, request.Type, request.OnNoReward),
                    .OnOpening = request.OnShowAd,
                    .OnRewardEarned = request.OnClaimRewards,
                    .OnClosedEarly = [onNoReward = request.OnNoReward] {
                        SceneUI::HideLoading();
                        Invoke(onNoReward);
                    }});
}

}  // namespace game
