/*
 * Keeps the latest chat lines and draws them into a fixed set of bubble rows. Print stores a line,
 * redraws the rows and drops their container below its resting place, from where OnFrame slides it
 * back to zero. Sent and Received are read by the same row number, so they must be equally long.
 */
#include "game/frame/ui/ChatLog.h"

#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"
#include "game/frame/text/TimeText.h"

namespace game {
namespace {

// A new line pushes the others up from about its own height below.
constexpr Vec2 ARRIVAL_OFFSET{0, -88};
constexpr float ARRIVAL_SPEED = 600;

}  // namespace

void ChatBubble::Show(const std::string& markup, DateTime time) {
    Owner().SetActive(true);
    Words->SetText(markup);
    Clock->SetText(GetClockText(time));
    // Fixed, so that it is the words that wrap.
    Clock->Owner().Find<RectTransform>()->SetWidth(std::ceil(Clock->PreferredWidth()));
}

void ChatBubble::Describe(Fields& fields) {
    FIELDS(Words, Clock);
}
REGISTER_COMPONENT(ChatBubble);

void ChatLog::Print(std::string markup, EChatMessageType type) {
    // There is one line to a row. When all are taken, the oldest line leaves before the new one
    // goes in.
    if (Lines.size() == Sent.size()) Lines.pop_front();
    Lines.push_back({std::move(markup), type, Time::Now()});
    Redraw();
    Rows->SetAnchoredPosition(ARRIVAL_OFFSET);
}

void ChatLog::Clear() {
    Lines.clear();
    Redraw();
}

void ChatLog::Redraw() {
    for (size_t row = 0; row < Sent.size(); ++row) {
        // Both sides are hidden first, because a row that held a sent line may now hold a received
        // one. Show switches the right bubble back on.
        Sent[row]->Owner().SetActive(false);
        Received[row]->Owner().SetActive(false);
        if (row >= Lines.size()) continue;
        const Line& line = Lines[row];
        (line.Type == EChatMessageType::Send ? Sent : Received)[row]->Show(line.Markup, line.Time);
    }
}

void ChatLog::OnFrame() {
    Rows->SetAnchoredPosition(Utility::Approach(Rows->AnchoredPosition(), Vec2(), ARRIVAL_SPEED * Time::Delta()));
}

void ChatLog::Describe(Fields& fields) {
    FIELDS(Sent, Received, Rows);
}
REGISTER_COMPONENT(ChatLog, .Needs = "RectTransform");

}  // namespace game
