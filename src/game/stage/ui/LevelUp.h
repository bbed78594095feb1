#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/ui/Image.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Menu.h"

namespace game {

// The screen that celebrates a new level: its title rises, a star joins those of the earlier levels, and the new rank
// is named.
class LevelUp : public Menu {
public:
    using ContinueHandler = std::function<void(const std::optional<std::string>& whatsNew)>;

    // For the level that the account has now. The animation starts when the screen is shown.
    void Initialize(ContinueHandler onClickedContinue);

    void Describe(Fields& fields) override;

private:
    void StartAnimation();
    Routine Animate();
    void Pose(float time);
    void OnClick_Continue();

    // The sign with the title.
    Ref<CanvasGroup> Marquee;
    // One of each for every level; a yellow one lies over its white one.
    std::vector<Ref<Image>> WhiteStarRenderers;
    std::vector<Ref<Image>> YellowStarRenderers;
    // The level's emblem and name.
    Ref<CanvasGroup> NewRank;
    Ref<TextComponent> LevelNumberText;
    Ref<LocalizedText> LevelNameText;
    Ref<Object> Continue;

    ContinueHandler OnClickedContinue;
    std::optional<std::string> WhatsNewStr;
    int Level = 0;
};

}  // namespace game
