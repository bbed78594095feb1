#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/frame/text/LocalizedText.h"

namespace game {

// Stamps how a run has turned out across the screen, on a ribbon that tells good news from bad before it is read.
class DriveBanner : public Component {
public:
    void Celebrate(std::string_view key) { Show(key, GoodRibbon); }
    void Mourn(std::string_view key) { Show(key, BadRibbon); }

    // It stands over the lower lanes, or raised over the upper ones.
    void SetRaised(bool bIsRaised);

    void Describe(Fields& fields) override;

private:
    void Show(std::string_view key, const Sprite& ribbon);
    Routine Stamp();

    Ref<CanvasGroup> Stage;
    Ref<Image> Ribbon;
    Ref<LocalizedText> Words;
    Sprite GoodRibbon;
    Sprite BadRibbon;
    float Rise = 0;
    RoutineHandle Stamping;
};

}  // namespace game
