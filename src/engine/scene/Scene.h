#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Service.h"
#include "engine/scene/Component.h"

namespace engine {

// Owns every object, and calls their hooks and steps.
class Scene : public Service<Scene> {
public:
    enum class EApplicationEvent { Pause, Resume, Quit };

    Scene();
    ~Scene();

    // The current scene's top object, whose name is the scene's.
    Object& Root() const { return *CurrentRoot; }
    // Above the current scene and all that outlives it.
    Object& Top() const { return *TopObject; }
    // Takes the object out of the current scene, so that it lives until it is destroyed or the program ends.
    void KeepAcrossScenes(Object& object) { object.SetParent(TopObject.get()); }

    // Brings a tree that was built outside the scene to life under a parent.
    Object& Enter(std::unique_ptr<Object> tree, Object& parent);
    // Destroys the current scene at once and puts another in its place. Only between frames.
    void Replace(std::unique_ptr<Object> root);

    void RunSetUps();
    void RunFixedSteps();
    void RunFrameSteps();
    void RunLateSteps();
    void RemoveDoomed();
    void Announce(EApplicationEvent event);

private:
    friend class Component;
    friend class Object;

    using ComponentList = std::vector<Ref<Component>>;

    void Enrol(Component& component);
    void Wake(Object& tree);
    void RunSteps(ComponentList& list, void (Component::*step)(), bool Component::*bHasStep, std::string_view name);
    static void Remove(Object& object);

    std::unique_ptr<Object> TopObject;
    Object* CurrentRoot = nullptr;
    ComponentList AwaitingSetUp;
    ComponentList FixedSteppers;
    ComponentList FrameSteppers;
    ComponentList LateSteppers;
    std::vector<Ref<Object>> Doomed;
};

}  // namespace engine
