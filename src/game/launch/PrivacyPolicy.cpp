#include "game/launch/PrivacyPolicy.h"

#include "engine/os/OperatingSystem.h"
#include "engine/os/Preferences.h"
#include "engine/templates/Fields.h"
#include "game/account/ads/AdManager.h"
#include "game/frame/Configurations.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Links.h"
#include "strings/PlayerPreferences.h"

namespace game {
namespace {

constexpr int ACCEPTED = 1;
constexpr float SHOW_DELAY = 0.5f;

// With no page to open, the game says it in its own words.
void ShowPolicy(std::string_view link, std::string_view summaryKey) {
    if (!OperatingSystem::Get().OpenLink(link)) UIManager::SpawnPopup(summaryKey);
}

}  // namespace

void PrivacyPolicy::Initialize() {
    bHasAcceptedPrivacyPolicy = Preferences::Get().GetInt(PlayerPreferences::PrivacyPolicy) == ACCEPTED;
    if (!bHasAcceptedPrivacyPolicy) return;
    AdManager::Singleton->Initialize();
    Configurations::SetDeviceID();
}

void PrivacyPolicy::ShowDelay() {
    StartRoutine(SlideIn());
}

Routine PrivacyPolicy::SlideIn() {
    co_await Seconds(SHOW_DELAY);
    Show();
    // Now it is the game that waits, and the panel that keeps touches from what is behind it.
    UIManager::HideLoading();
}

void PrivacyPolicy::OnClick_PrivacyPolicy() {
    ShowPolicy(Links::PrivacyPolicy, "privacy_policy_summary");
}

void PrivacyPolicy::OnClick_RefundPolicy() {
    ShowPolicy(Links::RefundPolicy, "refund_policy_summary");
}

void PrivacyPolicy::OnClick_Accept() {
    Preferences::Get().SetInt(PlayerPreferences::PrivacyPolicy, ACCEPTED);
    Owner().SetActive(false);
    Initialize();
}

void PrivacyPolicy::Describe(Fields& fields) {
    Menu::Describe(fields);
    HANDLERS(OnClick_PrivacyPolicy, OnClick_RefundPolicy, OnClick_Accept);
}
REGISTER_COMPONENT(PrivacyPolicy, .Needs = "RectTransform");

}  // namespace game
