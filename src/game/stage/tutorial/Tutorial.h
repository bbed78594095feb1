#pragma once

#include <vector>

#include "engine/text/TextComponent.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/frame/Game.h"
#include "game/frame/Seesaw.h"
#include "game/stage/hud/HudHold.h"
#include "game/stage/tutorial/TutorialType.h"

namespace game {

// The bar that types out a short series of texts, once for each account. Any new touch moves it on, as does Enter, and
// Escape skips the rest.
class Tutorial : public Component {
public:
    static bool HasSeen(ETutorialType type);

    // Nothing happens when the series has been seen.
    void Show(ETutorialType type);
    void NextIndex();

    void Describe(Fields& fields) override;

private:
    // Moves the bar for some of the series, off what they talk about.
    struct Placement {
        std::vector<ETutorialType> Types;
        Vec2 Shift;
        // It lies over the HUD's banners there, and what they have to say waits.
        bool bHoldsMessages = false;

        void Describe(Fields& fields);
    };

    void OnFrame() override;
    void StartWriting();
    void Finish();
    Routine Write(std::string text);

    std::vector<Placement> Placements;
    Ref<RectTransform> Bar;
    Ref<Image> TutorialIcon;
    Ref<TextComponent> TutorialText;

    ETutorialType CurrentType = ETutorialType::Welcome;
    size_t CurrentIndex = 0;
    RoutineHandle Writer;
    float IconAlpha = 0;
    // A touch has been held since the last advance.
    bool bIsSkipping = false;
    Seesaw Glow;
    HudHold Hud;
};

}  // namespace game
