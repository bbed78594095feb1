/*
 * Runs the partner's side of a play-through. Obey waits for an order, carries it out and reports
 * `Done`; whatever the partner's game needs meanwhile goes through Ask, which blocks until the
 * answer is there. RemoteTransport and RemoteSocket turn the game's network calls into such
 * requests, so the real connections live in the other process. Every order and answer also brings
 * the first game's time, which becomes the clock here.
 */
#include "playtest/driver/partner/FirstGame.h"

#include <fmt/ranges.h>

#include <deque>

#include "playtest/driver/Failure.h"
#include "playtest/driver/Script.h"
#include "playtest/driver/Session.h"

namespace playtest {
namespace {

using namespace rules;
using EKind = Memo::EKind;

// A socket to the relay that the first game's process holds for this one.
class RemoteSocket final : public backend::Socket {
public:
    // No request says which socket it means, because the first game holds one relay for the
    // partner. So one of these must be gone before the next is opened.
    RemoteSocket(FirstGame& first, const backend::Request& request) : First(first) {
        First.Ask(EKind::Open, ToJson(request));
    }
    ~RemoteSocket() override { First.Ask(EKind::Close); }

    void Send(std::string frame) override { First.Ask(EKind::Send, ToJson(frame)); }
    std::optional<Arrival> Receive() override {
        // A string is a frame and a number the cause of the end. Null means that nothing has
        // arrived.
        const Json arrival = First.Ask(EKind::Receive);
        if (arrival.is_string()) return TextOf(arrival);
        return FromJson<backend::EDisconnectCause>(arrival);
    }

private:
    FirstGame& First;
};

// Carries a partner's calls to the server in the first game's process.
class RemoteTransport final : public backend::Transport {
public:
    explicit RemoteTransport(FirstGame& first) : First(first) {}

    void Send(backend::Request request, Handler handler) override {
        First.Ask(EKind::Post, ToJson(request));
        Handlers.push_back(std::move(handler));
    }

    void Poll() override {
        if (Handlers.empty()) return;
        // Answers carry no mark of their request: the first belongs to the oldest handler, so they
        // must come in the order of the calls. With three handlers waiting and two answers, the
        // third stays for a later Poll.
        const auto answers = FromJson<std::vector<backend::Response>>(First.Ask(EKind::Poll));
        for (const backend::Response& answer : answers.value()) {
            // Taken off the queue before it runs, so that a handler that throws or polls again is
            // not found there a second time.
            const Handler handler = std::move(Handlers.front());
            Handlers.pop_front();
            handler(answer);
        }
    }

    std::unique_ptr<backend::Socket> Open(const backend::Request& request) override {
        return std::make_unique<RemoteSocket>(First, request);
    }

private:
    FirstGame& First;
    std::deque<Handler> Handlers;
};

}  // namespace

void FirstGame::Obey(Session& session) {
    while (const auto order = Line.Read()) {
        Clock = order->Now;
        // Set before the work starts, because KeepPace reads it during the frame. On a `Frame`
        // order the first game is already running its own, and asking for another would put it one
        // ahead.
        bIsFollowing = order->Kind == EKind::Frame;
        try {
            CarryOut(*order, session);
            Line.Write({EKind::Done});
        } catch (const std::exception& error) {
            // A failure must still end in `Done`, or the first game would go on waiting. This
            // process then stays ready for the next order.
            Line.Write({.Kind = EKind::Done, .Error = error.what()});
        }
    }
}

void FirstGame::CarryOut(const Memo& order, Session& session) {
    if (order.Kind == EKind::Frame) return session.RunFrames(1);
    if (order.Kind == EKind::Step) return RunLine(session, TextOf(order.Value));
    // What remains is `Finish`. Texts that did not fit are gathered during the whole run and
    // reported here together.
    session.Finish();
    if (!session.UnfitTexts().empty()) throw Failure("does not fit: {}", fmt::join(session.UnfitTexts(), "\n  "));
}

void FirstGame::KeepPace() {
    if (!bIsFollowing) Ask(EKind::Frame);
}

std::unique_ptr<backend::Transport> FirstGame::Connect() {
    Ask(EKind::Connect);
    return std::make_unique<RemoteTransport>(*this);
}

// A game that is going may still say its goodbyes, to nobody.
Json FirstGame::Ask(EKind request, Json value) {
    Line.Write({request, std::move(value)});
    const auto answer = Line.Read();
    if (!answer) return {};
    if (answer->Error) throw Failure("{}", *answer->Error);
    // Serving a `Frame` moves the first game's clock on, so the time has to be taken from each
    // answer and not just from the order.
    Clock = answer->Now;
    return answer->Value;
}

}  // namespace playtest
