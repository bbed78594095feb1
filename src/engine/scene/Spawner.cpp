#include "engine/scene/Spawner.h"

#include <utility>

#include "engine/scene/Scene.h"
#include "engine/templates/Fields.h"
#include "engine/templates/TemplateLibrary.h"

namespace engine {
namespace {

void CopyShape(const Object& original, Object& copy, CloneMap& clones) {
    clones[&original] = &copy;
    copy.SetLayer(original.Layer());
    copy.SetActive(original.IsActiveSelf());
    copy.SetLocalPlacement(original.LocalPosition(), original.LocalRotation(), original.LocalScale());
    for (const auto& component : original.Components()) {
        const Component& model = *component;
        const ComponentType* type = ComponentType::Of(model);
        if (!type) throw std::logic_error(TypeName(typeid(model)) + " is not registered, so it cannot be cloned");
        Component& added = copy.AddComponent(type->Create());
        added.SetEnabled(component->IsEnabled());
        clones[component.get()] = &added;
    }
    for (const Object& child : original.Children()) CopyShape(child, copy.AddChild(child.Name), clones);
}

}  // namespace

BuiltTree Spawner::Build(std::string_view key) {
    BuiltTree tree;
    Guarded(key, [&] { tree = BuildObjects(TemplateLibrary::Get().Expanded(key)); });
    return tree;
}

void Spawner::Spawn(std::string_view key, Object* parent, std::function<void(Object*)> onSpawned) {
    BuiltTree tree = TemplateLibrary::Get().Has(key) ? Build(key) : BuiltTree();
    Pending.push_back({std::move(tree), parent ? parent : &Scene::Get().Root(), std::move(onSpawned)});
}

Object* Spawner::SpawnAtOnce(std::string_view key, Object& parent) {
    if (!TemplateLibrary::Get().Has(key)) return nullptr;
    BuiltTree tree = Build(key);
    return tree.Root && tree.IsReady() ? &Scene::Get().Enter(std::move(tree.Root), parent) : nullptr;
}

void Spawner::DeliverSpawns() {
    // What the callbacks spawn waits for the next frame, behind what is still loading.
    std::vector<PendingSpawn> due;
    for (PendingSpawn& spawn : std::exchange(Pending, {})) {
        (spawn.Tree.IsReady() ? due : Pending).push_back(std::move(spawn));
    }
    for (PendingSpawn& spawn : due) {
        if (!spawn.Parent || spawn.Parent->IsDoomed()) continue;
        Object* spawned = spawn.Tree.Root ? &Scene::Get().Enter(std::move(spawn.Tree.Root), *spawn.Parent) : nullptr;
        Guarded(spawned ? "after spawning " + spawned->Name : "after a failed spawn",
                [&] { Invoke(std::move(spawn.OnSpawned), spawned); });
    }
}

Object& Spawner::Clone(Object& original, Object& parent) {
    auto copy = std::make_unique<Object>(original.Name);
    CloneMap clones;
    CopyShape(original, *copy, clones);
    for (Component* component : original.ComponentsInTree()) {
        Fields::Of(*static_cast<Component*>(clones.at(component))).CopyFrom(Fields::Of(*component), clones);
    }
    return Scene::Get().Enter(std::move(copy), parent);
}

void Spawner::LoadScene(std::string_view key, bool bIsHeld) {
    bIsSceneHeld = bIsHeld;
    if (!bIsHeld) {
        NextStep = nullptr;
        NextScene = Build(key);
        return;
    }
    NextScene = {};
    NextStep = [this, key = std::string(key)] {
        NextStep = [this, build = BeginObjects(TemplateLibrary::Get().Expanded(key))] { NextScene = build(); };
    };
}

void Spawner::ActivateScene() {
    bIsSceneHeld = false;
}

float Spawner::SceneProgress() const {
    return NextScene.Root ? NextScene.Progress() * LOADED_PROGRESS : 0;
}

void Spawner::DeliverScene() {
    if (const Action step = std::exchange(NextStep, nullptr)) {
        return Guarded("the next scene", [&] {
            step();
            // The last is taken until the scene is whole.
            if (!NextStep && !NextScene.Root) NextStep = step;
        });
    }
    if (!NextScene.Root || bIsSceneHeld || !NextScene.IsReady()) return;
    BuiltTree scene = std::exchange(NextScene, {});
    Scene::Get().Replace(std::move(scene.Root));
}

}  // namespace engine
