/*
 * Turns changes of a component's flags into calls of its hooks, hands its routines to the shared
 * runner, and logs faults.
 */
#include "engine/scene/Component.h"

#include "engine/scene/RoutineRunner.h"
#include "engine/scene/Scene.h"

namespace engine {

void Component::SetEnabled(bool bEnabled) {
    bIsEnabled = bEnabled;
    RefreshRunning();
}

RoutineHandle Component::StartRoutine(Routine routine) {
    return RoutineRunner::Get().Start(*this, std::move(routine));
}

void Component::StopAllRoutines() {
    RoutineRunner::Get().StopAllOf(*this);
}

void Component::RefreshRunning() {
    const bool bShouldRun = bIsCreated && bIsEnabled && Owner().IsActive();
    if (bShouldRun == bIsRunning) return;

    // Set before the hooks run, so that one which calls SetEnabled is compared with the new state
    // and doesn't set off the same hook again.
    bIsRunning = bShouldRun;
    if (!bIsRunning) return Guard("OnDisabled", [this] { OnDisabled(); });
    if (!bIsSetUp) Scene::Get().AwaitingSetUp.push_back(this);
    Guard("OnEnabled", [this] { OnEnabled(); });
}

void Component::ReportFault(std::string_view what, const std::exception& error) const {
    Log::Error("{} of {} on {}: {}", what, TypeName(typeid(*this)), Owner().Path(), error.what());
}

}  // namespace engine
