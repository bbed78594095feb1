#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "engine/core/Service.h"
#include "engine/scene/Component.h"
#include "engine/templates/Builder.h"

namespace engine {

// Brings templates into the scene, as objects or as the next scene, once the assets that they name have arrived.
class Spawner : public Service<Spawner> {
public:
    // How far a scene has come when it only waits to be let in.
    static constexpr float LOADED_PROGRESS = 0.9f;

    // Always answers in a later frame: with the new object, or with null for an unknown key and after logging why it
    // could not be built. Only if the parent is gone by then, nothing is spawned and there is no answer. A null parent
    // is the current scene.
    void Spawn(std::string_view key, Object* parent, std::function<void(Object*)> onSpawned = {});

    // For a template that names no assets, or only loaded ones. Null for any other, and for an unknown key.
    static Object* SpawnAtOnce(std::string_view key, Object& parent);

    // A copy of a live tree, at once, as the last child of `parent`. Its components get the fields that they describe.
    static Object& Clone(Object& original, Object& parent);

    // The scene replaces the current one at the end of the frame in which it is loaded and no longer held. One that is
    // held is built over several frames.
    void LoadScene(std::string_view key, bool bIsHeld = false);
    void ActivateScene();
    // From 0 to `LOADED_PROGRESS`; 0 when no scene is on its way.
    float SceneProgress() const;
    bool IsBusy() const { return !Pending.empty(); }

    void DeliverSpawns();
    void DeliverScene();

private:
    struct PendingSpawn {
        BuiltTree Tree;
        Ref<Object> Parent;
        std::function<void(Object*)> OnSpawned;
    };

    static BuiltTree Build(std::string_view key);

    std::vector<PendingSpawn> Pending;
    // What is still to be done to build the next scene.
    Action NextStep;
    BuiltTree NextScene;
    bool bIsSceneHeld = false;
};

}  // namespace engine
