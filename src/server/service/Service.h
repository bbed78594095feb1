#pragma once

#include <span>
#include <vector>

#include "server/service/Endpoint.h"
#include "server/service/Step.h"

namespace server {

// Turns requests into answers. It has no threads and no sockets of its own, and never throws.
class Service {
public:
    explicit Service(Context context) : Shared(std::move(context)) {}

    Step FirstStep(HttpRequest request);
    // Runs the steps in order under one commit. A step that fails is undone alone; a commit that fails fails all.
    std::vector<Outcome> RunTogether(std::span<const Step> steps);
    // The one operation that may be called from another thread.
    static Step Take(const Detour& detour);

    // A whole request, here and now.
    HttpResponse Handle(HttpRequest request);

private:
    Outcome Serve(const HttpRequest& request);
    Outcome RunAlone(const Step& step);
    void TidyIfDue();

    Context Shared;
    DateTime NextTidy;
};

}  // namespace server
