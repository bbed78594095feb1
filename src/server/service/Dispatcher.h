#pragma once

#include <thread>
#include <vector>

#include "server/http/HttpServer.h"
#include "server/service/BlockingQueue.h"
#include "server/service/Repeats.h"
#include "server/service/Service.h"

namespace server {

// Gives the service its threads. All steps run on one of them, so no two calls can ever race; those that arrive
// while the disk is busy share the next commit, and no answer leaves before its commit.
class Dispatcher {
public:
    explicit Dispatcher(Service& service);

    // May be called from any thread. Every request must have been answered before the dispatcher goes.
    void Submit(HttpRequest request, HttpServer::Responder respond);

private:
    // A request on its way.
    template <class Work>
    struct Job {
        Work Next;
        HttpServer::Responder Respond;
    };

    void RunSteps(std::stop_token stop);
    void RunDetours(std::stop_token stop);

    Service& Calls;
    Repeats Repeated;
    BlockingQueue<Job<Step>> Steps;
    BlockingQueue<Job<Detour>> Detours;
    std::vector<std::jthread> Threads;
};

}  // namespace server
