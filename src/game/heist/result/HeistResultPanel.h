#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/frame/text/LocalizedText.h"
#include "game/heist/result/HeistBooking.h"
#include "game/stage/hud/HudHold.h"

namespace game {

class IngameVehicle;

// The end of a heist: the getaway is heard in the dark, and then the story and the takings show. It lies over the whole
// lobby, since a result may arrive when its room is gone.
class HeistResultPanel : public Component {
public:
    // Books the result too. The vehicle, if there is one, is heard driving by.
    void SetupResultUI(const HeistResult& result, const HeistStake& stake, Ref<IngameVehicle> vehicle);

    void Describe(Fields& fields) override;

private:
    void OnDestroyed() override;
    void Draw(const HeistResult& result);
    Routine PlayGetaway(bool bIsOnMotorcycle, Ref<IngameVehicle> vehicle);
    void Reveal();
    void OnClick_Result_Close();

    Ref<CanvasGroup> Overlay;
    // The story and the two columns.
    std::vector<Ref<TextComponent>> Result_HeistText;
    Ref<LocalizedText> Headline;
    Ref<Image> Picture, Party;
    // In the headline's colour.
    std::vector<Ref<Image>> Tinted;
    // These two by outcome.
    Held<SpriteSet> Pictures;
    std::vector<Color> HeadlineColors;

    HudHold Hud;
    bool bIsInTheDark = false;
    bool bHasLevelRisen = false;
};

}  // namespace game
