#pragma once

#include <exception>
#include <string_view>

#include "engine/scene/Object.h"
#include "engine/scene/Routine.h"

namespace engine {

class Fields;

// A piece of an object's looks or behaviour. Its life goes: template fields set, `OnCreated`, `OnEnabled`, the spawn's
// callback, `OnSetUp`, then the steps of every frame in which it runs, and at last `OnDisabled` and `OnDestroyed`.
// The content check builds components without ever bringing them to life, so constructors and destructors do nothing.
class Component : public Tracked {
public:
    virtual ~Component() = default;

    Object& Owner() const { return *OwnerObject; }

    bool IsEnabled() const { return bIsEnabled; }
    void SetEnabled(bool bEnabled);
    // Enabled, on an active object.
    bool IsRunning() const { return bIsRunning; }

    // Runs at once up to its first wait. It goes on while the object is inactive, and ends with this component.
    RoutineHandle StartRoutine(Routine routine);
    void StopAllRoutines();

    // Lists what a template may set and call: see engine/templates/Fields.h.
    virtual void Describe(Fields&) {}

    // Runs a piece of this component's code so that a fault in it is logged, with its place, and ends only that call.
    template <class Work>
    void Guard(std::string_view what, Work&& work) {
        try {
            work();
        } catch (const std::exception& error) {
            ReportFault(what, error);
        }
    }

protected:
    // Once, as it enters the scene, also on an inactive object. All that was spawned with it is there already.
    virtual void OnCreated() {}
    virtual void OnEnabled() {}
    virtual void OnDisabled() {}
    // Once, before its first step.
    virtual void OnSetUp() {}
    // Once, at the end of a frame. All that goes with it is still there.
    virtual void OnDestroyed() {}

    virtual void OnApplicationPause() {}
    virtual void OnApplicationResume() {}
    virtual void OnApplicationQuit() {}

private:
    friend class Object;
    friend class Scene;

    // Most components have no step, and the scene stops calling one that turns out to be empty.
    virtual void OnFixedStep() { bHasFixedStep = false; }
    virtual void OnFrame() { bHasFrameStep = false; }
    // After all frame steps, routines and animation: for what follows something else.
    virtual void OnLateFrame() { bHasLateStep = false; }

    void RefreshRunning();
    void ReportFault(std::string_view what, const std::exception& error) const;

    Object* OwnerObject = nullptr;
    bool bIsEnabled = true;
    bool bIsCreated = false;
    bool bIsRunning = false;
    bool bIsSetUp = false;
    bool bHasFixedStep = true;
    bool bHasFrameStep = true;
    bool bHasLateStep = true;
};

}  // namespace engine
