#include "game/heist/crew/PlayerHUD.h"

#include "engine/templates/Fields.h"

namespace game {
namespace {

// By status, and at the end what stands there for one who is away.
constexpr std::array STATUS{"lobby_ready",  "lobby_not_ready", "changing_plan",
                            "in_inventory", "checking_crew",   "connection_lost"};
// Beside a name of that width, the level and the badge stand so far from the middle.
constexpr float HUD_REFERENCE_WIDTH = 2.5f;
constexpr float HUD_REFERENCE_SPACE = 1.8f;

}  // namespace

void PlayerHUD::SetHUD(const std::string& name, int level, bool bIsVIP, EHeistStatus status) {
    Owner().SetActive(true);
    NameText->SetLiteral(name);
    LevelText->SetText(std::to_string(level));
    VIP->SetActive(bIsVIP);
    bIsAway = false;
    SetStatus(status);

    // A name that is wider than its box is set smaller.
    const float width = std::min(NameText->PreferredWidth(), NameText->Size.x);
    const float space = HUD_REFERENCE_SPACE * (HUD_REFERENCE_WIDTH + width) / (2 * HUD_REFERENCE_WIDTH);
    LevelTransform->SetLocalPosition({-space, 0, 0});
    BadgeTransform->SetLocalPosition({space, 0, 0});
    Backing->SetLocalScale({2 * space, 1, 1});
}

void PlayerHUD::SetStatus(EHeistStatus status) {
    Shown = status;
    const size_t look = bIsAway ? STATUS.size() - 1 : static_cast<size_t>(status);
    StatusText->Show(STATUS.at(look));
    StatusText->UpdateColor(StatusColors.at(look));
}

void PlayerHUD::SetAway(bool bIsNowAway) {
    bIsAway = bIsNowAway;
    SetStatus(Shown);
}

void PlayerHUD::Describe(Fields& fields) {
    FIELDS(Backing, NameText, LevelText, LevelTransform, BadgeTransform, VIP, StatusText, StatusColors);
}
REGISTER_COMPONENT(PlayerHUD);

}  // namespace game
