// The conversation about an offer. A hitman job and a tip-off differ only in their `OfferKind`.

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/computer/flows/Flow.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/TimeText.h"
#include "game/map/Map.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "rules/computer/ComputerCodes.h"
#include "strings/Inbox.h"

namespace game {
namespace {

using namespace InboxKeys;

// The values are the step indexes given to HandOver, so they must match the order of the steps
// under the flow: ACCEPT leads to index 1 and DECLINE to index 2.
enum EOfferStep { ACCEPT = 1, DECLINE };

// The lines of one kind of offer, and what its acceptance starts.
struct OfferKind {
    // The two constants below fill these by position, and all six have the same type, so swapped
    // lines would still compile and show up only as wrong text in the chat.
    std::string_view Description, Accept, Decline, Response, Accepted, Failed;
    ChatLadder AcceptLadder, DeclineLadder;
    // What the description names besides the bounty, and the parameters of the line that counts down.
    std::string (*Subject)(const Message_Json&);
    FormatArguments (*Progress)(const Message_Json&, TimeSpan left);
    // Points at one duration within the account's CooldownTimes. It is read when an acceptance is
    // booked, to work out the deadline.
    TimeSpan Tuning::CooldownTime::*TimeLimit;
    // The Map method that puts the accepted offer on the current map. It is called only while a
    // game is running.
    void (Map::*Mark)(const Message_Json&);
};

// Builds the ladder for one answer by pasting the prefix onto each key: HitmanJobAccept gives
// HitmanJobAcceptExeErrorNoInbox, and so on. Function and codes are the same for all four uses and
// only the texts differ, so a new prefix needs all eight keys to compile.
#define ANSWER_LADDER(Answer)                                                                               \
    ChatLadder {                                                                                            \
        .Errors = {                                                                                         \
            .Function = API::AnswerMail,                                                                    \
            .Errors = {Answer##Error, Answer##ExeError, Answer##ExeErrorReturnInt, Answer##ExeErrorReturn}, \
            .Codes = {{0, Answer##ExeErrorParams, EReport::Bug},                                            \
                      {1, Answer##ExeErrorWrongParams, EReport::Bug},                                       \
                      {AnswerMailCodes::NO_INBOX, Answer##ExeErrorNoInbox, EReport::Bug},                   \
                      {AnswerMailCodes::NO_MESSAGE, Answer##ExeErrorNoMessage, EReport::Bug}}               \
        }                                                                                                   \
    }

const OfferKind HITMAN_JOB{
    From_HitmanJob_Description,
    To_HitmanJob_Accept,
    To_HitmanJob_Decline,
    From_HitmanJob_Response,
    HitmanJob_Accepted,
    HitmanJob_Failed,
    ANSWER_LADDER(HitmanJobAccept),
    ANSWER_LADDER(HitmanJobDecline),
    [](const Message_Json& job) {
        // The cap keeps a difficulty above Insane from indexing past the end of the texts; such a
        // job is described as Insane.
        return Localization::Text(
            HitmanJob_Difficulty[static_cast<size_t>(std::min(job.Difficulty, EDifficulty::Insane))]);
    },
    [](const Message_Json& job, TimeSpan left) {
        // The time comes first and the name second, the reverse of the tip-off below, so the two
        // kinds' progress lines can't trade parameters.
        return FormatArguments{GetShortCountdownText(left), job.Name};
    },
    &Tuning::CooldownTime::HitmanJob,
    &Map::NewHitmanJob};

const OfferKind PLAYER_LOCATION{
    From_PlayerLocation_Description,
    To_PlayerLocation_Accept,
    To_PlayerLocation_Decline,
    From_PlayerLocation_Response,
    PlayerLocation_Accepted,
    PlayerLocation_Failed,
    ANSWER_LADDER(PlayerLocationAccept),
    ANSWER_LADDER(PlayerLocationDecline),
    [](const Message_Json& tip) { return tip.Name; },
    [](const Message_Json& tip, TimeSpan left) {
        return FormatArguments{tip.Name, GetCountdownText(left, ECountdownStyle::HoursMinutesSeconds)};
    },
    &Tuning::CooldownTime::PlayerLocation,
    &Map::NewPlayerLocation};

#undef ANSWER_LADDER

// Whatever isn't a hitman job counts as a tip-off, so a further message type would need its own
// case here.
const OfferKind& KindOf(const Message_Json& offer) {
    return offer.Type == EMessageType::HitmanJob ? HITMAN_JOB : PLAYER_LOCATION;
}

// Enters an answer in the inbox, and then on the map if a game is running. A declined message is
// removed before the lookup, so that the lookup comes up empty and neither a deadline nor a map
// mark follows.
void BookAnswer(const std::string& id, bool bIsAccepted) {
    AccountManager& account = Account();
    if (!bIsAccepted) account.ComputerInbox.RemoveMessage(id);
    Message_Json* offer = account.ComputerInbox.GetMessage(id);
    // An offer that is already accepted keeps its deadline. With a limit of 30 minutes, accepting
    // at 12:00 sets 12:30, and booking it again at 12:10 leaves 12:30 in place.
    if (offer && !offer->bIsAccepted) {
        offer->bIsAccepted = true;
        offer->EndTime = Time::Now() + account.CooldownTimes.*KindOf(*offer).TimeLimit;
    }

    // The conversation can also take place with no game running. The inbox is up to date by this
    // point, and only the map and the hints are skipped.
    if (!GameManager::Instance || !GameManager::Instance->bIsGameStarted) return;
    if (offer) std::invoke(KindOf(*offer).Mark, *GameManager::Instance->CurrentMap, *offer);
    GameManager::Instance->CurrentPlace->RefreshHints();
}

// Shows an open offer with its answers, or the time that an accepted one has left.
class Flow_OfferStart : public FlowElement {
    Routine Run() override {
        // A copy in the routine's own frame, because the countdown lambda refers to it for as long
        // as the time runs.
        const Message_Json offer = Base->Parameters.Offer;
        const OfferKind& kind = KindOf(offer);
        if (!offer.bIsAccepted) {
            Chat().PrintMessage(kind.Description, EChatMessageType::Receive, false,
                                {kind.Subject(offer), Format(Formats::Money, offer.Bounty)});
            Chat().FillSelections({HandOver(kind.Accept, ACCEPT), HandOver(kind.Decline, DECLINE), Return()});
            co_return;
        }

        // The way back has to be on offer before the countdown, or the player would have nothing
        // to choose until the time is up.
        OfferReturn();
        Chat().ShowInfoMessage(kind.Accepted, EInfoKind::Found);
        co_await Countdown(offer.EndTime, [&](TimeSpan left) { return kind.Progress(offer, left); });
        // The message is looked up afresh by its ID, since the inbox may have changed during the
        // wait. Without a match, only the info line changes.
        if (Message_Json* failed = Account().ComputerInbox.GetMessage(offer.ID)) failed->Type = EMessageType::NoMessage;
        Chat().ShowInfoMessage(kind.Failed, EInfoKind::Notice);
    }
};
REGISTER_COMPONENT(Flow_OfferStart);

// Accepts the offer, or declines it.
class Flow_OfferAnswer : public FlowElement {
public:
    void Describe(Fields& fields) override { FIELDS(bAccepts); }

private:
    // One class serves both answers, told apart by bAccepts, which is a described field. The
    // request goes out before the answer is typed, so typing and waiting overlap.
    Routine Run() override {
        const Message_Json& offer = Base->Parameters.Offer;
        const OfferKind& kind = KindOf(offer);
        const ChatCall call;
        call.Send(bAccepts ? kind.AcceptLadder : kind.DeclineLadder,
                  {{"ID", offer.ID}, {"IsAccepted", bAccepts ? 1 : 0}},
                  [id = offer.ID, bIsAccepted = bAccepts](const Reply& reply) {
                      // Any other code books nothing and is left to the ladder. The lambda holds
                      // copies of the ID and the choice, so booking doesn't need this step.
                      if (reply.Code() != AnswerMailCodes::ANSWERED) return false;
                      BookAnswer(id, bIsAccepted);
                      return true;
                  });

        // Declining asks for a minimum of 0 seconds instead of 3, as the other side has no line to
        // think about in that case.
        co_await SpeakAndWait(call, bAccepts ? THINKING_SECONDS : 0);
        if (EndsInRefusal(call)) co_return;
        if (bAccepts) Hear(kind.Response);
        OfferReturn();
    }

    bool bAccepts = false;
};
REGISTER_COMPONENT(Flow_OfferAnswer);

}  // namespace
}  // namespace game
