#pragma once

#include <functional>
#include <vector>

#include "game/computer/ComputerChat.h"
#include "game/computer/flows/ChatCall.h"

namespace game {

// What a conversation is started with.
struct FlowParameters {
    Ref<ComputerChat> Chat;
    // The offer as it was when its row was opened. The tracker has none.
    Message_Json Offer;
};

// What one step hands on to the next.
struct FlowExtras {
    // The answer that the player chose, which the next step types out.
    std::string_view Line;
    EPaymentMethod Method{};
    EShareInfoType Share{};
    Prices_Json Price;
};

class FlowElement;

// A conversation: the steps under it, in order, of which each may hand over to any other by its index.
class Flow : public Component {
public:
    void StartFlow(FlowParameters parameters);
    // Does nothing before the start, or where there is no such step.
    void Next(int index, const FlowExtras& extras = {});

    FlowParameters Parameters;

private:
    void OnCreated() override;

    std::vector<Ref<FlowElement>> Elements;
    bool bIsStarted = false;
};

// One step of a conversation. It is written as a routine, from the pieces here, and ends with the conversation.
class FlowElement : public Component {
public:
    void SetBase(Flow& flow) { Base = &flow; }
    void SendExtraParameters(const FlowExtras& extras) { Extras = extras; }
    void Execute();

protected:
    // The other side never answers sooner than this, however quick the server.
    static constexpr int THINKING_SECONDS = 3;

    virtual Routine Run() = 0;

    ComputerChat& Chat() const { return *Base->Parameters.Chat; }

    // Each types the answer that led here. The second then lets the other side think, and the third waits for the call.
    Routine Speak();
    Routine SpeakAndPause();
    Routine SpeakAndWait(ChatCall call, int minSeconds = THINKING_SECONDS);
    Routine WaitResponse(ChatCall call, int minSeconds = THINKING_SECONDS);

    void Hear(std::string_view line, const FormatArguments& parameters = {});
    // Unless the call succeeded, shows why not, offers the way back and returns true. `parameters` are for an answer.
    bool EndsInRefusal(const ChatCall& call, const FormatArguments& parameters = {});
    // Keeps the info line up to date, by the clock, until that moment.
    Routine Countdown(DateTime end, std::function<FormatArguments(TimeSpan)> parametersFor);

    ChatChoice HandOver(std::string_view line, int index, FlowExtras extras = {});
    ChatChoice Return();
    void OfferReturn() { Chat().FillSelections({Return()}); }

    Ref<Flow> Base;
    FlowExtras Extras;

private:
    RoutineHandle Running;
};

// "04:59", and with its hours when there are any.
std::string GetShortCountdownText(TimeSpan remaining);

}  // namespace game
