/*
 * Lists the daily jobs with the player's progress and collects their prizes through the server.
 * OnClick_Collect sends a row's index, and OnCollected sorts the reply into paid, already
 * collected, corrected or not understood. Jobs and progress live in Account() and not in the tab,
 * so they are changed there first and ResetUI then redraws the rows from them. A redraw after a
 * reply also updates the menu's hints, since a collected prize can change the answer of HasHint.
 */
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/charmenu/tabs/CharacterMenuTab.h"
#include "game/charmenu/tabs/DailyJobRow.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Prize.h"
#include "game/stage/ui/UIManager.h"
#include "rules/charmenu/MenuCodes.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder COLLECT_LADDER{
    .Function = API::CollectDailyJob,
    .Errors = {PopupKeys::CollectDailyJobsError, PopupKeys::CollectDailyJobsExeError,
               PopupKeys::CollectDailyJobsExeErrorReturnInt, PopupKeys::CollectDailyJobsExeErrorReturnJson},
    .Codes = {{0, PopupKeys::CollectDailyJobsExeErrorParams, EReport::Bug},
              {1, PopupKeys::CollectDailyJobsExeErrorWrongParams, EReport::Bug}}};

int CountJobs() {
    return static_cast<int>(Account().DailyJobsProperties.Jobs.size());
}

// Takes over the server's view of the jobs, where it differs from the game's. Returns the popup that says so.
std::optional<std::string_view> BookCorrection(const Reply& reply, int index) {
    // A new list of jobs has to be stored before the progress is built, because the progress is
    // built from that list. A lone progress number changes just the job that was clicked.
    AccountManager& account = Account();
    const auto jobs = reply.Get<DailyJobs_Json>(JsonKeys::Jobs);
    if (jobs) account.DailyJobsProperties = *jobs;
    if (jobs || reply.Has(JsonKeys::MyJobs)) {
        account.DailyJobProgresses = {account.DailyJobsProperties, reply.Get<DailyJobsProgress_Json>(JsonKeys::MyJobs)};
    } else if (const auto progress = reply.Int(JsonKeys::Progress)) {
        // The bonus row has the index CountJobs() and no progress entry, so it must not write
        // here.
        if (index < CountJobs()) account.DailyJobProgresses.Progress[index] = *progress;
    } else {
        return std::nullopt;
    }
    return jobs ? PopupKeys::CollectDailyJobsExeErrorUpdated : PopupKeys::CollectDailyJobsExeErrorNotCompleted;
}

bool OnCollected(const Reply& reply, int index, const Action& redraw) {
    // Serves a fresh and a repeated collection alike: in both cases the bit has to be set, or the
    // row would still be drawn as uncollected.
    const Action markCollected = [index, redraw] {
        Utility::AddNthBit(Account().DailyJobProgresses.Collected, index);
        redraw();
    };
    if (reply.Code() == JOB_COLLECTED) {
        // The amount is worked out from the account's own copy of the jobs and not read from the
        // reply.
        const int64_t prize = GetDailyPrize(Account().DailyJobsProperties, index);
        Account().UpdateMoney(prize);
        markCollected();
        ShowPrize({Headlines::Paid, Sprite::Named("MoneyCase")}, PopupKeys::CollectDailyJobsSuccess, {},
                  {Format(Formats::Money, prize)});
        SoundManager::PlayOneShotSFX(Sounds::TakeShare);
    } else if (reply.Code() == JOB_ALREADY_COLLECTED) {
        ShowOutcome(PopupKeys::CollectDailyJobsExeErrorAlreadyCollected, markCollected);
    } else if (const auto popup = BookCorrection(reply, index)) {
        // The correction is already booked at this point, so the rows can show it before the popup
        // opens.
        redraw();
        ShowOutcome(*popup);
    } else {
        return false;
    }
    return true;
}

// Today's jobs, a row for each and one more for doing them all. A row's index is also its bit in what was collected.
class CharacterMenuDailyJobs : public CharacterMenuTab {
public:
    bool HasHint() const override;
    void Describe(Fields& fields) override;

private:
    void Show() override { ResetUI(); }
    void ResetUI();
    void OnClick_Collect(int index);

    std::vector<Ref<DailyJobRow>> JobRows;
    Ref<Object> JobList;
    Ref<Object> NoJobs;
};

bool CharacterMenuDailyJobs::HasHint() const {
    // The bonus has a bit as well, hence the extra one: with 3 jobs, bits 0 to 3 must all be set
    // before the hint goes away.
    return CountJobs() > 0 && !Utility::CheckAllSet(Account().DailyJobProgresses.Collected, CountJobs() + 1);
}

void CharacterMenuDailyJobs::ResetUI() {
    const DailyJobs_Json& today = Account().DailyJobsProperties;
    const DailyJobProgress& mine = Account().DailyJobProgresses;
    const int count = CountJobs();
    JobList->SetActive(count > 0);
    NoJobs->SetActive(count == 0);

    // With 3 jobs, rows 0 to 2 show a job each, row 3 shows the bonus and later rows are hidden.
    // The bonus appears only if there are at least count + 1 rows.
    for (int index = 0; index < std::ssize(JobRows); ++index) {
        DailyJobRow& row = *JobRows[index];
        const bool bIsCollected = Utility::CheckNthBit(mine.Collected, index);
        row.Owner().SetActive(index <= count);
        if (index < count) row.ShowJob(today.Jobs[index], mine.Progress.at(index), bIsCollected);
        if (index == count) row.ShowBonus(mine.CountDone(), count, today.Bonus, bIsCollected);
    }
}

void CharacterMenuDailyJobs::OnClick_Collect(int index) {
    const Action redraw = Bound(this, [this] {
        ResetUI();
        UIManager::UpdateCharMenuHints();
    });
    // An index has a meaning only within one set of jobs, so the Code of the set goes along with
    // it.
    COLLECT_LADDER.Send({{"Index", index}, {"Code", Account().DailyJobsProperties.Code}},
                        [=](const Reply& reply) { return OnCollected(reply, index, redraw); });
}

void CharacterMenuDailyJobs::Describe(Fields& fields) {
    CharacterMenuTab::Describe(fields);
    FIELDS(JobRows, JobList, NoJobs);
    HANDLERS(OnClick_Collect);
}
REGISTER_COMPONENT(CharacterMenuDailyJobs);

}  // namespace
}  // namespace game
