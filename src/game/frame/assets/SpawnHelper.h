#pragma once

#include <algorithm>
#include <functional>
#include <vector>

#include "engine/scene/Spawner.h"
#include "engine/templates/FieldValues.h"
#include "engine/templates/TemplateLibrary.h"
#include "game/frame/Singleton.h"

namespace game {

class NetworkObject;

// Where the game gets its content by key. A holding releases itself and a spawned object lets go of its assets as it is
// destroyed, so there is nothing to give back.
class SpawnHelper : public GameService<SpawnHelper> {
public:
    // Always answers in a later frame: with the new object's T, or with null if there is no such template, or it could
    // not be built or has none. Only a parent that goes first takes the answer with it; a null parent is the scene.
    template <class T = Object>
    static void Spawn(std::string_view key, Object* parent,
                      std::type_identity_t<std::function<void(T*)>> onSpawned = {}) {
        Spawner::Get().Spawn(key, parent, [onSpawned = std::move(onSpawned)](Object* object) {
            if constexpr (std::is_same_v<T, Object>) {
                Invoke(onSpawned, object);
            } else {
                Invoke(onSpawned, object ? object->Find<T>() : nullptr);
            }
        });
    }

    // The local player's object in their room, at once. Null outside a room, and for an unknown key.
    static NetworkObject* SpawnNetworkObject(std::string_view key);

    // Answers inside the call when the asset is in memory. False, with no answer, for an unknown key.
    template <class T>
    static bool LoadAsset(std::string_view key, std::type_identity_t<std::function<void(Held<T>)>> onAssetLoaded) {
        return Assets::Load<T>(key, std::move(onAssetLoaded));
    }

    // Loads what the pre-ready templates show, and keeps it for the run.
    void Initialize(Action onInitialized);
    bool bIsInitialized = false;

    // Loads what the templates show ahead of their spawn, in that order, and keeps it, across scenes, until others are
    // asked for. An unknown key loads nothing.
    void Prefetch(std::vector<std::string> keys);
    bool IsPrefetched() const;

    void Describe(Fields& fields) override;

private:
    Routine LoadReferences(Action onInitialized);
    Routine FetchAll(std::vector<std::string> keys);

    std::vector<AssetKey<Template>> PreReady;
    std::vector<BuiltTree> KeptLoads;
    std::vector<BuiltTree> Prefetched;
    RoutineHandle Prefetching;
};

}  // namespace game
