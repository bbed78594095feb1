#pragma once

#include <optional>

#include "engine/ui/CanvasGroup.h"
#include "game/frame/text/LocalizedText.h"
#include "game/stage/ui/ActivityResult.h"
#include "rules/combat/HitmanJob.h"
#include "rules/records/PlayerRecords.h"

namespace game {

// The panel that ends a hitman job. It reports the job, books the answer, and takes the player away with their card.
class HitmanJobResult : public Component {
public:
    // Fixes what there is to report. A failure is sent at once, and anything else when the player continues.
    void Conclude(const Message_Json& job, EJobOutcome outcome, std::optional<RaidReport> raid = {});
    // Fades the panel in, then or later, with the text of that key. The delay is in seconds.
    void Show(std::string_view resultText, float delay = 0);

    void Describe(Fields& fields) override;

    struct Report {
        Message_Json Job;
        EJobOutcome Outcome = EJobOutcome::Failed;
        std::optional<RaidReport> Raid;
    };
    // What the server made of it. It is booked already.
    struct Settlement {
        ActivityResult Card;
        std::optional<TimeSpan> HospitalStay;
    };

private:
    void OnClick_Continue();
    void ShowRewards();
    Routine FadeIn(float delay);
    void Send();
    void OnSettled(const Settlement& settlement);
    void Leave();

    Ref<CanvasGroup> ResultUI;
    Ref<LocalizedText> ResultText;
    Ref<TextComponent> XPText, MoneyText;
    Ref<Object> DoneBanner, FailedBanner;

    Report Claim;
    std::optional<Settlement> Settled;
    bool bIsSending = false;
    // To leave as soon as the report is settled.
    bool bGotoSafehouse = false;
};

}  // namespace game
