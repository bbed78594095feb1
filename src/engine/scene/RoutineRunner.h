#pragma once

#include <map>

#include "engine/core/Ref.h"
#include "engine/core/Service.h"
#include "engine/scene/Routine.h"

namespace engine {

class Component;

// Keeps the started routines and moves each on once a frame, in the order of starting.
class RoutineRunner : public Service<RoutineRunner> {
public:
    RoutineHandle Start(Component& owner, Routine routine);
    bool IsActive(uint64_t id) const;
    void Stop(uint64_t id);
    void StopAllOf(const Component& owner);

    void Step();
    // Frees the routines that have ended, were stopped or have lost their owner. None may be running.
    void Sweep();

private:
    struct Started {
        Ref<Component> Owner;
        Routine Body;
        uint64_t LastFrame = 0;
        bool bIsOver = false;

        bool IsActive() const { return !bIsOver && Owner; }
    };

    static void Advance(Started& routine);

    std::map<uint64_t, Started> Routines;
    uint64_t LastId = 0;
};

}  // namespace engine
