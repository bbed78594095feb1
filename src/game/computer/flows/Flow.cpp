/*
 * Runs a conversation as a chain of elements, each a routine that speaks, waits and then offers
 * choices. A choice names the index of the next element and carries the line that this one will
 * type, so control passes from element to element through the player's taps. The base class
 * supplies the shared steps: typing, waiting for a call, reporting a refusal, counting down and
 * returning to the inbox.
 */
#include "game/computer/flows/Flow.h"

#include "engine/templates/Fields.h"
#include "game/frame/text/TimeText.h"
#include "game/stage/GameManager.h"
#include "strings/Inbox.h"

namespace game {

void Flow::OnCreated() {
    for (FlowElement* element : Owner().FindAllInChildren<FlowElement>()) {
        element->SetBase(*this);
        // An element's place in this list is the index by which `Next` and `HandOver` reach it, so
        // the order in which they are found matters.
        Elements.push_back(element);
    }
}

void Flow::StartFlow(FlowParameters parameters) {
    // Has to be set before `Next`, which does nothing until then.
    bIsStarted = true;
    Parameters = std::move(parameters);
    Next(0);
}

void Flow::Next(int index, const FlowExtras& extras) {
    // With 4 elements, 0 to 3 run, while -1 and 4 are ignored.
    if (!bIsStarted || index < 0 || index >= std::ssize(Elements)) return;
    // The extras go first, as the routine reads its line from them.
    Elements[index]->SendExtraParameters(extras);
    Elements[index]->Execute();
}
REGISTER_COMPONENT(Flow);

void FlowElement::Execute() {
    Running.Stop();
    Running = StartRoutine(Run());
}

Routine FlowElement::Speak() {
    Chat().TypeMessage(Extras.Line);
    co_await Until([this] { return !Chat().IsTyping(); });
}

Routine FlowElement::SpeakAndPause() {
    co_await Speak();
    Chat().StartLoading();
    co_await Seconds(THINKING_SECONDS);
    Chat().StopLoading();
}

Routine FlowElement::SpeakAndWait(ChatCall call, int minSeconds) {
    Chat().TypeMessage(Extras.Line);
    // An unreachable server cuts the wait for the typing short. Other replies let the line finish.
    co_await Until([&] { return !Chat().IsTyping() || call.State() == EReplyState::Unreachable; });
    co_await WaitResponse(call, minSeconds);
}

Routine FlowElement::WaitResponse(ChatCall call, int minSeconds) {
    Chat().StartLoading();
    co_await PollReply([&] { return call.State(); }, minSeconds);
    Chat().StopLoading();
}

void FlowElement::Hear(std::string_view line, const FormatArguments& parameters) {
    Chat().PrintMessage(line, EChatMessageType::Receive, true, parameters);
}

// Call it only once the reply has arrived, as it reads the verdict. True means that the refusal
// has been shown and the way back offered, so the caller should end there; on false the caller
// goes on.
bool FlowElement::EndsInRefusal(const ChatCall& call, const FormatArguments& parameters) {
    using enum ChatVerdict::EKind;
    switch (call->Kind) {
        case Success: return false;
        case Answer: Hear(call->Line, parameters); break;
        case Penalty:
            Chat().ShowInfoMessage(call->Line, EInfoKind::Notice);
            // `Judge` stores the reply that is read here, whereas `Conclude` stores none, so a
            // call must not be concluded as a `Penalty`.
            GameManager::Instance->CheckHospitalJailTimeFromJson(call->Source->Result);
            break;
        case Error:
        case Unreachable: Chat().ShowInfoMessage(call->Line, EInfoKind::Error); break;
    }
    OfferReturn();
    return true;
}

Routine FlowElement::Countdown(DateTime end, std::function<FormatArguments(TimeSpan)> parametersFor) {
    // Rounded up, so 59.2 seconds show as 60, and the count ends when the time is really over. An
    // end that has already passed shows nothing.
    const auto secondsLeft = [end] { return std::chrono::ceil<std::chrono::seconds>(end - Time::Now()); };
    for (auto shown = secondsLeft(); shown > 0s; shown = secondsLeft()) {
        Chat().UpdateInfoMessage(parametersFor(shown));
        // The text is updated only when the whole second changes, not on each frame.
        co_await Until([&] { return secondsLeft() != shown; });
    }
}

ChatChoice FlowElement::HandOver(std::string_view line, int index, FlowExtras extras) {
    // The same line labels the button and is what the next element types for the player.
    extras.Line = line;
    return {line, Bound(this, [this, index, extras] { Base->Next(index, extras); })};
}

ChatChoice FlowElement::Return() {
    return {InboxKeys::Return, Bound(this, [this] {
                // Stopped first, so that the routine does not go on writing to a chat that is
                // being hidden.
                Running.Stop();
                Chat().ClearSelections();
                Chat().Hide();
            })};
}

std::string GetShortCountdownText(TimeSpan remaining) {
    using enum ECountdownStyle;
    // Exactly one hour still shows hours; anything shorter shows only minutes and seconds.
    return GetCountdownText(remaining, remaining >= 1h ? HoursMinutesSeconds : MinutesSeconds);
}

namespace {

// The player has the last word.
class Flow_Closing : public FlowElement {
    Routine Run() override {
        co_await Speak();
        OfferReturn();
    }
};
REGISTER_COMPONENT(Flow_Closing);

}  // namespace

}  // namespace game
