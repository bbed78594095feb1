/*
 * Shows how a hitman job ended and settles it with the server. `Conclude` stores the claim and
 * must come before `Show`, because the banner, experience and money are worked out from it on the
 * client. A failure is sent straight away, and other outcomes wait for the continue button. The
 * reply goes through the ladder to `Book`, which changes the account, and then to `OnSettled`,
 * which either hides the loading indicator or leaves. `Leave` needs a settlement, and picks
 * hospital or safehouse by it.
 */
#include "game/combat/jobs/HitmanJobResult.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/ColorLibrary.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "rules/Penalties.h"
#include "strings/Formats.h"

namespace game {
namespace {

using namespace JobCodes;
using Report = HitmanJobResult::Report;

constexpr std::string_view JOB_DONE = "hitman_job_done";
constexpr std::string_view JOB_FAILED = "hitman_job_failed";

const ReplyLadder LADDER{
    .Function = API::HitmanJob,
    .Errors = {PopupKeys::HitmanJobError, PopupKeys::HitmanJobExeError, PopupKeys::HitmanJobExeErrorReturnInt,
               PopupKeys::HitmanJobExeErrorReturnJson, PopupKeys::HitmanJobExeErrorReturnJsonIntParse,
               PopupKeys::HitmanJobExeErrorReturnJsonInt},
    .Codes = {{0, PopupKeys::HitmanJobExeErrorParams, EReport::Bug},
              {1, PopupKeys::HitmanJobExeErrorWrongParams, EReport::Bug},
              {NO_INBOX, PopupKeys::HitmanJobExeErrorNoInbox, EReport::Bug},
              {NOT_FOUND, PopupKeys::HitmanJobExeErrorNotFound, EReport::Bug},
              {NOT_ACTIVE, PopupKeys::HitmanJobExeErrorNotActive, EReport::Bug},
              {TOO_LATE, PopupKeys::HitmanJobExeErrorTooLate},
              {CHEATED_LOSSES, PopupKeys::HitmanJobCheatHPAP, EReport::None, BookCheatMark},
              {CHEATED_AMMO, PopupKeys::HitmanJobCheatAmmo, EReport::None, BookCheatMark},
              {CHEATED_KILLS, PopupKeys::HitmanJobCheatKill, EReport::None, BookCheatMark},
              {CHEATED_MONEY, PopupKeys::HitmanJobCheatMoney, EReport::None, BookCheatMark},
              {NO_WEAPON, PopupKeys::HitmanJobCheatNoWeapon, EReport::None, BookCheatMark}}};

// Only `Done` is sent as 1. `Failed` and `TimeUp` both go out as 0, so the request does not tell
// them apart. Without a raid the ID and the result are all that is sent.
Arguments ArgumentsOf(const Report& report) {
    Arguments arguments{{"ID", report.Job.ID}, {"Result", report.Outcome == EJobOutcome::Done ? 1 : 0}};
    if (report.Raid) {
        // The Json is held by the loop itself, since `as_object` refers into it and a temporary
        // would be gone before the first step.
        for (const Json figures = ToJson(*report.Raid); const auto& [name, figure] : figures.as_object()) {
            arguments.Set(name, figure);
        }
    }
    return arguments;
}

// Sending the same report again would get the same answer.
bool IsTurnedDown(const Reply& reply) {
    return reply.Code() >= NO_INBOX && reply.Code() <= NO_WEAPON;
}

// Does nothing for an empty slot, or for an ID that is not among the account's weapons.
void SpendAmmo(const EquipmentSlot& slot, int shots) {
    if (WeaponInstance* gun = slot ? FindByID(Account().MyWeapons, *slot) : nullptr) gun->ReduceAmmo(shots);
}

// Losses are reported as positive numbers and negated here, so an `HPLost` of 30 changes the
// health by -30. The shots are charged to the weapons that the slots hold when the reply is
// booked.
void BookCosts(const RaidReport& raid) {
    AccountManager& account = Account();
    account.UpdateHealthPoints(-raid.HPLost);
    account.UpdateArmorPoints(-raid.APLost);
    SpendAmmo(account.CurrentWeapons.Primary, raid.Primary);
    SpendAmmo(account.CurrentWeapons.Secondary, raid.Secondary);
}

// Empty, with nothing changed, when the reply is no settlement.
std::optional<HitmanJobResult::Settlement> Book(const Reply& reply, const Report& report) {
    const auto result = reply.Get<EJobResult>(JsonKeys::Result);
    // This check comes before the first change to the account, which is what leaves a refused
    // reply without effect.
    if (result != EJobResult::Done && result != EJobResult::Failed) return std::nullopt;
    const auto skill = reply.Require<float>(JsonKeys::ShootingSkill);

    AccountManager& account = Account();
    const bool bIsDone = result == EJobResult::Done;
    const int64_t collected = report.Raid ? report.Raid->Collected : 0;
    // The server's result decides here, not the outcome in the report. A payout of 1000 with 250
    // collected books 1250, and a failed job books 0.
    const int64_t money = bIsDone ? JobPayout(report.Job.Bounty, account) + collected : 0;
    ActivityResult card = BookRewards(reply, bIsDone ? ECardType::CrimeWin : ECardType::CrimeLose, money);
    card.Verdict = bIsDone ? JOB_DONE : JOB_FAILED;
    account.SyncSkill(ESkillType::ShootingSkill, skill);
    account.ComputerInbox.RemoveMessage(report.Job.ID);
    // Health, armor and ammunition are spent whether the job was done or failed.
    if (report.Raid) BookCosts(*report.Raid);
    if (bIsDone) {
        account.DailyJobProgresses.Update(EDailyJobType::Money, money);
        account.DailyJobProgresses.Update(EDailyJobType::HitmanJob, 1);
    }
    return HitmanJobResult::Settlement{card, reply.Duration(JsonKeys::Time)};
}

}  // namespace

void HitmanJobResult::Conclude(const Message_Json& job, EJobOutcome outcome, std::optional<RaidReport> raid) {
    Claim = {job, outcome, raid};
    if (outcome == EJobOutcome::Failed) Send();
}

void HitmanJobResult::Show(std::string_view resultText, float delay) {
    ResultText->Show(resultText);
    DoneBanner->SetActive(Claim.Outcome == EJobOutcome::Done);
    // Running out of time gets the failed banner too.
    FailedBanner->SetActive(Claim.Outcome != EJobOutcome::Done);
    ShowRewards();
    StartRoutine(FadeIn(delay));
}

void HitmanJobResult::ShowRewards() {
    XPText->SetText(Format(Formats::Number, JobExperience(Claim.Job.Difficulty, Claim.Outcome, Account())));
    if (Claim.Outcome != EJobOutcome::TimeUp) XPText->SetColor(ColorLibrary::GreenTextColor);
    // The money text keeps its own color when there is nothing to earn.
    if (Claim.Outcome != EJobOutcome::Done) return MoneyText->SetText(Format(Formats::Money, 0));

    const std::string bounty = Format(Formats::Money, JobPayout(Claim.Job.Bounty, Account()));
    const int collected = Claim.Raid ? Claim.Raid->Collected : 0;
    // The two parts are shown side by side, 1000 and 250 for example, where `Book` adds them up.
    // Without a find the bounty stands alone.
    MoneyText->SetText(collected > 0 ? Format(Formats::Plus, bounty, Format(Formats::Money, collected)) : bounty);
    MoneyText->SetColor(ColorLibrary::GreenTextColor);
}

Routine HitmanJobResult::FadeIn(float delay) {
    co_await Seconds(delay);
    // Asked only after the delay, since the reply may have come during it, and then nothing would
    // hide the indicator again.
    if (bIsSending) UIManager::ShowLoading();
    ResultUI->SetVisible(true);
    // The alpha grows by the seconds of each frame, so the fade takes about one second.
    for (ResultUI->Alpha = 0; ResultUI->Alpha < 1; ResultUI->Alpha = MoveToward(ResultUI->Alpha, 1, Time::Delta())) {
        co_await NextFrame();
    }
}

void HitmanJobResult::OnClick_Continue() {
    UIManager::ShowLoading();
    if (Settled) return Leave();
    // If the report of a failure is still on its way, `Send` returns at once, and this flag makes
    // `OnSettled` leave when the reply comes.
    bGotoSafehouse = true;
    Send();
}

void HitmanJobResult::Send() {
    if (std::exchange(bIsSending, true)) return;
    // The callback has its own copy of the claim, so the answer is booked even if the panel is
    // gone by then. The panel itself is used only after a check.
    CallServer(API::HitmanJob, ArgumentsOf(Claim), [panel = Ref(this), report = Claim](const Reply& answer) {
        // Cleared before the answer is judged, so that the player can continue again, and so send
        // again, after an error that is shown.
        if (panel) panel->bIsSending = false;
        const auto news = LADDER.Judge(answer, [&](const Reply& reply) {
            const auto settlement = Book(reply, report);
            if (settlement && panel) panel->OnSettled(*settlement);
            return settlement.has_value();
        });
        // A job that the server turned down leaves the inbox, with or without the panel, because
        // it cannot be settled any more.
        if (IsTurnedDown(answer)) Account().ComputerInbox.RemoveMessage(report.Job.ID);
        if (!news || !panel) return;
        if (!IsTurnedDown(answer)) return ShowOutcome(*news);
        UIManager::BlackScreen();
        GameManager::Instance->AbandonGameplay(news->Key);
    });
}

void HitmanJobResult::OnSettled(const Settlement& settlement) {
    // Stored before leaving, since `Leave` reads the card and the hospital stay from it.
    Settled = settlement;
    if (bGotoSafehouse) return Leave();
    UIManager::HideLoading();
}

void HitmanJobResult::Leave() {
    GameManager& director = *GameManager::Instance;
    UIManager::BlackScreen();
    if (!Settled->HospitalStay) return director.GotoSafehouse(Settled->Card);
    director.GoToHospital({*Settled->HospitalStay, static_cast<int>(EHospitalReason::Fail)}, Settled->Card);
}

void HitmanJobResult::Describe(Fields& fields) {
    FIELDS(ResultUI, ResultText, XPText, MoneyText, DoneBanner, FailedBanner);
    HANDLERS(OnClick_Continue);
}
REGISTER_COMPONENT(HitmanJobResult);

}  // namespace game
