/*
 * Starts the second game as a child process and drives it over a channel. Order sends one memo and
 * then serves the partner's requests, one at a time, until `Done` comes back. While that lasts the
 * partner has the turn, which KeepPace checks so that a frame run on the partner's behalf does not
 * order another. The partner's server connection, its waiting answers and its relay socket are all
 * held here.
 */
#include "playtest/driver/partner/Partner.h"

#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include "local/ChildProcess.h"
#include "local/LocalServer.h"
#include "playtest/driver/Failure.h"
#include "playtest/driver/Session.h"

namespace playtest {

using namespace rules;

Partner::Partner(Session& session) : First(session) {
    std::array<int, 2> ends{};
    // SOCK_CLOEXEC keeps the first game's end out of the child. If the child held a copy, it would
    // never see the channel close.
    if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends.data()) != 0) throw Failure("cannot make a channel");
    Line.emplace(ends[0]);
    const SessionOptions& options = session.Options;
    Child =
        server::SpawnSibling("brackenfold-playtest",
                             {"--partner", "--seed", std::to_string(options.Seed + 1), "--language", options.Language,
                              "--size", fmt::format("{}x{}", options.ScreenSize.x, options.ScreenSize.y), "-"},
                             ends[1], CHANNEL_DESCRIPTOR);
    // The child has its own copy. While this one stayed open, a crash of the child would not end
    // the reading here.
    close(ends[1]);
    if (Child == 0) throw Failure("cannot start the partner's game");
}

// It ends when it finds the channel closed.
Partner::~Partner() {
    // Must come before the wait: the child is blocked in its Read until the channel closes, and
    // both would wait forever.
    Line.reset();
    waitpid(Child, nullptr, 0);
}

void Partner::KeepPace() {
    if (!bHasTheTurn) Order({Memo::EKind::Frame});
}

void Partner::Order(Memo order) {
    bHasTheTurn = true;
    std::optional<Memo> reply;
    for (Memo next = std::move(order);;) {
        // Stamped on every memo, answers included, since serving a request can run a frame and
        // move the clock.
        next.Now = First.Now();
        Line->Write(next);
        reply = Line->Read();
        if (!reply || reply->Kind == Memo::EKind::Done) break;
        try {
            next = {Memo::EKind::Answer, Serve(*reply)};
        } catch (const std::exception& error) {
            // The error goes to the partner, whose Ask throws it. If nothing there catches it, it
            // returns with `Done` and is thrown below as "partner: in the first game: ...".
            next = {.Kind = Memo::EKind::Answer, .Error = fmt::format("in the first game: {}", error.what())};
        }
    }
    bHasTheTurn = false;
    if (!reply) throw Failure("the partner's game has crashed");
    if (reply->Error) throw Failure("partner: {}", *reply->Error);
}

Json Partner::Serve(const Memo& request) {
    using enum Memo::EKind;
    const auto call = [&] { return FromJson<backend::Request>(request.Value).value(); };
    switch (request.Kind) {
        case Frame: First.RunFrames(1); break;
        case Connect: Calls = First.Server().Connect(); break;
        // The answer may come much later, so it is collected and handed over at the partner's next
        // `Poll`.
        case Post: Calls->Send(call(), [this](const backend::Response& answer) { Answers.push_back(answer); }); break;
        // Polling runs the handlers above, which fill Answers. The exchange empties it, so that no
        // answer is delivered twice.
        case Poll: Calls->Poll(); return ToJson(std::exchange(Answers, {}));
        case Open: Relay = Calls->Open(call()); break;
        case Send: Relay->Send(TextOf(request.Value)); break;
        case Receive: return NextArrival();
        case Close: Relay.reset(); break;
        case Read: return ToJson(First.Stored(TextOf(request.Value)));
        default: throw Failure("the partner has spoken out of turn");
    }
    return {};
}

// A frame is a text, and the cause of the end a number.
Json Partner::NextArrival() {
    const auto arrival = Relay->Receive();
    return arrival ? std::visit([](const auto& what) { return ToJson(what); }, *arrival) : Json();
}

}  // namespace playtest
