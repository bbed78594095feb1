/*
 * Passes requests back and forth between one thread that runs steps and two that run detours.
 * Submit queues the first step, RunSteps sends the answer or queues the detour, and RunDetours
 * queues the step that follows, until a step ends in an answer.
 */
#include "server/service/Dispatcher.h"

#include <functional>

namespace server {
namespace {

// With 300 steps waiting, the commits take 128, 128 and 44.
constexpr int MAX_STEPS_PER_COMMIT = 128;
// This also bounds the memory that password hashes take.
constexpr int DETOUR_THREADS = 2;

}  // namespace

// Threads is the last member, so the queues exist before the threads start and are destroyed after
// they have been joined.
Dispatcher::Dispatcher(Service& service) : Calls(service) {
    Threads.emplace_back(std::bind_front(&Dispatcher::RunSteps, this));
    for (int i = 0; i < DETOUR_THREADS; ++i) Threads.emplace_back(std::bind_front(&Dispatcher::RunDetours, this));
}

void Dispatcher::Submit(HttpRequest request, HttpServer::Responder respond) {
    respond = Repeated.Take(request, std::move(respond));
    if (respond) Steps.Push({Calls.FirstStep(std::move(request)), std::move(respond)});
}

void Dispatcher::RunSteps(std::stop_token stop) {
    while (!stop.stop_requested()) {
        auto jobs = Steps.Take(MAX_STEPS_PER_COMMIT, stop);
        if (jobs.empty()) continue;
        std::vector<Step> steps;
        for (auto& job : jobs) steps.push_back(std::move(job.Next));
        std::vector<Outcome> outcomes = Calls.RunTogether(steps);
        // RunTogether returns one outcome for each step, even when the commit fails, so the
        // indexes match.
        for (std::size_t i = 0; i < jobs.size(); ++i) {
            if (auto* detour = std::get_if<Detour>(&outcomes[i])) {
                Detours.Push({std::move(*detour), std::move(jobs[i].Respond)});
            } else {
                jobs[i].Respond(std::get<HttpResponse>(std::move(outcomes[i])));
            }
        }
    }
}

void Dispatcher::RunDetours(std::stop_token stop) {
    while (!stop.stop_requested()) {
        for (auto& job : Detours.Take(1, stop)) Steps.Push({Service::Take(job.Next), std::move(job.Respond)});
    }
}

}  // namespace server
