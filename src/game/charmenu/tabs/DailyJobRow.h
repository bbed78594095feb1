#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/controls/Button.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Gauge.h"
#include "rules/records/TitleRecords.h"

namespace game {

// One line of the daily jobs: what is asked, how far the player is, and the prize.
class DailyJobRow : public Component {
public:
    void ShowJob(const DailyJob_Json& job, int progress, bool bIsCollected);
    void ShowBonus(int done, int total, int64_t bonus, bool bIsCollected);

    void Describe(Fields& fields) override;

private:
    void ShowSpeed(int progress, int limit);
    void ShowPrize(int64_t prize, bool bIsDone, bool bIsCollected);

    Ref<Image> JobIcon;
    // By `EDailyJobType`, and last the bonus's.
    std::vector<Sprite> JobIcons;
    Ref<LocalizedText> JobText;
    Ref<Gauge> JobProgress;
    Ref<TextComponent> PrizeText;
    Ref<Object> CollectedIcon;
    Ref<Button> CollectButton;
};

}  // namespace game
