#include "engine/scene/RoutineRunner.h"

#include "engine/core/Time.h"
#include "engine/scene/Component.h"

namespace engine {

RoutineHandle RoutineRunner::Start(Component& owner, Routine routine) {
    const uint64_t id = ++LastId;
    Advance(Routines.emplace(id, Started{&owner, std::move(routine)}).first->second);
    return RoutineHandle(id);
}

bool RoutineRunner::IsActive(uint64_t id) const {
    const auto found = Routines.find(id);
    return found != Routines.end() && found->second.IsActive();
}

void RoutineRunner::Stop(uint64_t id) {
    if (const auto found = Routines.find(id); found != Routines.end()) found->second.bIsOver = true;
}

void RoutineRunner::StopAllOf(const Component& owner) {
    for (auto& [id, routine] : Routines) routine.bIsOver |= routine.Owner == &owner;
}

void RoutineRunner::Step() {
    for (auto& [id, routine] : Routines) {
        if (routine.IsActive() && routine.LastFrame != Time::Frame()) Advance(routine);
    }
}

void RoutineRunner::Sweep() {
    std::erase_if(Routines, [](const auto& entry) { return !entry.second.IsActive(); });
}

void RoutineRunner::Advance(Started& routine) {
    routine.LastFrame = Time::Frame();
    if (!routine.Body.Advance()) return;
    routine.bIsOver = true;
    routine.Owner->Guard("a routine", [&] { routine.Body.CheckFailure(); });
}

}  // namespace engine
