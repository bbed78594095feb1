/*
 * A row is filled either from one job or from the bonus for doing them all, and both ways end in
 * the same prize display. The job's type picks the icon, the description and the format of the
 * figures. Speeds are converted for reading only, while the gauge itself works with the
 * unconverted numbers.
 */
#include "game/charmenu/tabs/DailyJobRow.h"

#include <cmath>

#include "engine/templates/Fields.h"
#include "game/charmenu/SpeedText.h"
#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"

namespace game {
namespace {

// By `EDailyJobType`.
constexpr auto JOB_DESCRIPTIONS =
    std::to_array<std::string_view>({"earn_money", "steal_cars", "steal_motorcycles", "total_shooting_range_points",
                                     "reach_speed", "complete_hitman_jobs", "win_street_races", "earn_sp"});
constexpr std::string_view ALL_JOB_DESCRIPTION = "complete_all_jobs";

std::string_view FigureFormat(EDailyJobType type) {
    if (type == EDailyJobType::Money) return Formats::Money;
    return type == EDailyJobType::SpeedPoints ? Formats::SpeedPoints : Formats::Number;
}

}  // namespace

void DailyJobRow::ShowJob(const DailyJob_Json& job, int progress, bool bIsCollected) {
    // As an unsigned number a negative type becomes huge, so the one check against the size
    // catches it too.
    const auto type = static_cast<size_t>(job.Type);
    // A newer server may set jobs that this game does not know.
    if (type >= JOB_DESCRIPTIONS.size()) return Owner().SetActive(false);
    // There must be an icon for each description, in the same order, with the bonus's after them.
    JobIcon->SetSprite(JobIcons.at(type));
    JobText->Show(JOB_DESCRIPTIONS.at(type));
    ShowPrize(job.Prize, progress >= job.Limit, bIsCollected);
    if (job.Type == EDailyJobType::SpeedRecord) return ShowSpeed(progress, job.Limit);

    const std::string_view format = FigureFormat(job.Type);
    JobProgress->Show(progress, job.Limit, Format(Formats::Ratio, Format(format, progress), Format(format, job.Limit)));
}

// In miles the goal is rounded up and the progress down, so that the two read alike only when the job is done.
void DailyJobRow::ShowSpeed(int progress, int limit) {
    const float scale = Localization::Singleton->IsImperial() ? Utility::KPHToMPH : 1;
    const float goal = std::ceil(limit * scale);
    // Taking the goal itself matters in miles: a limit of 200 km/h reads 125 mph, 199 reads 123,
    // and 200 would be cut to 124 although the job is done.
    const float reached = progress >= limit ? goal : std::trunc(progress * scale);
    const auto speed = [](float figure) { return WithSpeedUnit(Format(Formats::Number, figure)); };
    JobProgress->Show(progress, limit, Format(Formats::Ratio, speed(reached), speed(goal)));
}

void DailyJobRow::ShowBonus(int done, int total, int64_t bonus, bool bIsCollected) {
    JobIcon->SetSprite(JobIcons.back());
    JobText->Show(ALL_JOB_DESCRIPTION);
    JobProgress->ShowRatio(done, total);
    ShowPrize(bonus, done == total, bIsCollected);
}

void DailyJobRow::ShowPrize(int64_t prize, bool bIsDone, bool bIsCollected) {
    PrizeText->SetText(Format(Formats::Money, prize));
    CollectedIcon->SetActive(bIsCollected);
    // Until the prize is collected the button stays visible, but it can be pressed only when the
    // job is done.
    CollectButton->Owner().SetActive(!bIsCollected);
    CollectButton->SetInteractable(bIsDone);
}

void DailyJobRow::Describe(Fields& fields) {
    FIELDS(JobIcon, JobIcons, JobText, JobProgress, PrizeText, CollectedIcon, CollectButton);
}
REGISTER_COMPONENT(DailyJobRow);

}  // namespace game
