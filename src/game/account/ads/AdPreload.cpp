#include "engine/templates/Fields.h"
#include "game/account/ads/AdManager.h"

namespace game {
namespace {

// Fetches an ad as soon as its place or screen is there, so that a watch button does not keep the player waiting.
class AdPreload : public Component {
public:
    void Describe(Fields& fields) override { FIELDS(Type); }

private:
    void OnSetUp() override { AdManager::Singleton->LoadRewardedAd(Type); }

    ERewardedAdType Type = ERewardedAdType::BlueContainer;
};
REGISTER_COMPONENT(AdPreload);

}  // namespace
}  // namespace game
