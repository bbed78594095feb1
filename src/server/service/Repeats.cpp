/*
 * Lets a repeated request share the answer of the one it repeats, matched by ticket and key. Take
 * passes a new call on with a responder that goes through Settle, makes a repeat wait while the
 * call is under way, or answers it from memory. One mutex guards the map and the calls in it, and
 * is released before a responder runs.
 */
#include "server/service/Repeats.h"

#include <utility>

namespace server {
namespace {

// A game gives up after ten minutes.
constexpr std::chrono::minutes MEMORY{15};

}  // namespace

Repeats::Responder Repeats::Take(const HttpRequest& request, Responder respond) {
    if (request.Key.empty() || request.Authorization.empty()) return respond;
    std::unique_lock lock{Mutex};
    ForgetOld();
    std::shared_ptr<Call>& latest = Latest[request.Authorization];
    if (latest && latest->Key == request.Key) {
        if (!latest->Answer) {
            latest->Waiting.push_back(std::move(respond));
            return {};
        }
        const HttpResponse answer = *latest->Answer;
        lock.unlock();
        respond(answer);
        return {};
    }
    // A call replaced here is still held by its own responder, so those waiting for it get their
    // answer.
    latest = std::make_shared<Call>(request.Key);
    return [this, caller = request.Authorization, call = latest, respond = std::move(respond)](HttpResponse answer) {
        Settle(caller, call, answer);
        respond(std::move(answer));
    };
}

// What failed has changed nothing, so it may as well run again.
void Repeats::Settle(const std::string& caller, const std::shared_ptr<Call>& call, const HttpResponse& answer) {
    std::unique_lock lock{Mutex};
    call->Answer = answer;
    // Taken under the lock that also sets the answer, so a repeat either is in this list or finds
    // the answer.
    const std::vector<Responder> waiting = std::exchange(call->Waiting, {});
    const auto latest = Latest.find(caller);
    // A newer call may have taken the place by now, and must not be erased for this one's failure.
    if (answer.Status != EHttpStatus::Ok && latest != Latest.end() && latest->second == call) Latest.erase(latest);
    lock.unlock();
    for (const Responder& respond : waiting) respond(answer);
}

// Sweeps at most every 15 minutes, so an entry can outlast its time: made a minute after one
// sweep, it is too young at the next and goes at the one after, 29 minutes old.
void Repeats::ForgetOld() {
    const Clock::time_point now = Clock::now();
    if (now < NextTidy) return;
    NextTidy = now + MEMORY;
    std::erase_if(Latest, [&](const auto& entry) { return entry.second->Time + MEMORY < now; });
}

}  // namespace server
