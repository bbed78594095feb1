#include "engine/scene/Scene.h"

#include <algorithm>

namespace engine {

Scene::Scene() : TopObject(std::make_unique<Object>("")) {
    TopObject->bIsInScene = TopObject->bIsActive = true;
    CurrentRoot = &TopObject->AddChild("");
}

// The scene goes first, since its objects may still call those that outlive scenes.
Scene::~Scene() {
    Replace(std::make_unique<Object>(""));
    for (Object& object : TopObject->Children()) {
        if (&object != CurrentRoot) object.Destroy();
    }
    RemoveDoomed();
}

Object& Scene::Enter(std::unique_ptr<Object> tree, Object& parent) {
    Object& root = parent.Adopt(std::move(tree));
    Wake(root);
    return root;
}

void Scene::Replace(std::unique_ptr<Object> root) {
    CurrentRoot->Destroy();
    // What the old scene spawns as it goes must have somewhere to go, and must not reach the new one.
    CurrentRoot = &TopObject->AddChild("");
    RemoveDoomed();
    Remove(*CurrentRoot);

    CurrentRoot = &TopObject->Adopt(std::move(root));
    Wake(*CurrentRoot);
}

void Scene::Wake(Object& tree) {
    for (Object* object : tree.Tree()) object->bIsInScene = true;
    tree.RefreshActive();
    const auto components = tree.ComponentsInTree();
    for (Component* component : components) Enrol(*component);
    for (Component* component : components) component->RefreshRunning();
}

void Scene::Enrol(Component& component) {
    FixedSteppers.push_back(&component);
    FrameSteppers.push_back(&component);
    LateSteppers.push_back(&component);
    component.Guard("OnCreated", [&] { component.OnCreated(); });
    component.bIsCreated = true;
}

void Scene::RunSetUps() {
    // A set-up may wake more components, so the list can grow under the loop.
    for (size_t i = 0; i < AwaitingSetUp.size(); ++i) {
        Component* component = AwaitingSetUp[i].Get();
        if (!component || !component->bIsRunning || component->bIsSetUp) continue;
        component->bIsSetUp = true;
        component->Guard("OnSetUp", [&] { component->OnSetUp(); });
    }
    AwaitingSetUp.clear();
}

void Scene::RunFixedSteps() {
    RunSteps(FixedSteppers, &Component::OnFixedStep, &Component::bHasFixedStep, "OnFixedStep");
}

void Scene::RunFrameSteps() {
    RunSteps(FrameSteppers, &Component::OnFrame, &Component::bHasFrameStep, "OnFrame");
}

void Scene::RunLateSteps() {
    RunSteps(LateSteppers, &Component::OnLateFrame, &Component::bHasLateStep, "OnLateFrame");
}

void Scene::RunSteps(ComponentList& list, void (Component::*step)(), bool Component::*bHasStep, std::string_view name) {
    RunSetUps();
    size_t kept = 0;
    for (size_t i = 0; i < list.size(); ++i) {
        Component* component = list[i].Get();
        if (!component) continue;
        if (component->bIsRunning && component->bIsSetUp) component->Guard(name, [&] { (component->*step)(); });
        if (component->*bHasStep) list[kept++] = list[i];
    }
    list.resize(kept);
}

void Scene::RemoveDoomed() {
    // A hook may doom more objects, so the list can grow under the loop.
    for (size_t i = 0; i < Doomed.size(); ++i) {
        if (Object* object = Doomed[i].Get()) Remove(*object);
    }
    Doomed.clear();
}

void Scene::Remove(Object& object) {
    for (Object* member : object.Tree()) member->bIsInScene = false;
    object.RefreshActive();
    for (Component* component : object.ComponentsInTree()) {
        if (component->bIsCreated) component->Guard("OnDestroyed", [&] { component->OnDestroyed(); });
    }
    object.Detach();
}

void Scene::Announce(EApplicationEvent event) {
    for (Component* component : TopObject->ComponentsInTree()) {
        component->Guard("an application event", [&] {
            switch (event) {
                case EApplicationEvent::Pause: return component->OnApplicationPause();
                case EApplicationEvent::Resume: return component->OnApplicationResume();
                case EApplicationEvent::Quit: return component->OnApplicationQuit();
            }
        });
    }
}

}  // namespace engine
