#pragma once

#include "engine/text/WorldText.h"
#include "game/frame/text/LocalizedText.h"
#include "game/heist/HeistPayloads.h"

namespace game {

// The plate over a figure in the crew room: a level, a name and a badge, with what that player is doing under them.
class PlayerHUD : public Component {
public:
    void SetHUD(const std::string& name, int level, bool bIsVIP, EHeistStatus status);
    void SetStatus(EHeistStatus status);
    // It then stands there in place of the status.
    void SetAway(bool bIsNowAway);
    // For when the heist is over, and there is nothing left to be ready for.
    void ClearStatus() { StatusText->Empty(); }
    EHeistStatus Status() const { return Shown; }

    void Describe(Fields& fields) override;

private:
    Ref<WorldText> NameText, LevelText;
    Ref<Object> Backing, LevelTransform, BadgeTransform, VIP;
    Ref<LocalizedText> StatusText;
    // By status.
    std::vector<Color> StatusColors;

    EHeistStatus Shown = EHeistStatus::NotReady;
    bool bIsAway = false;
};

}  // namespace game
