#pragma once

#include "engine/ui/CanvasGroup.h"
#include "game/frame/text/Countdown.h"
#include "game/frame/text/LocalizedText.h"

namespace game {

// Reminds a player who has left the cell or the ward that the stay is not over, and ends it when its time is up.
class Penalty : public Component {
public:
    void Check();
    // The countdown goes on.
    void Hide() { PenaltyCanvas->SetVisible(false); }

    void Describe(Fields& fields) override;

private:
    void OnSetUp() override;
    void StartCountdown();
    void OnTimeIsUp();
    void OnClick_GoBack();

    Ref<CanvasGroup> PenaltyCanvas;
    Ref<LocalizedText> InfoText;
    Ref<Countdown> TimeText;
    Ref<Object> JailIcon;
    Ref<Object> HospitalIcon;
};

}  // namespace game
