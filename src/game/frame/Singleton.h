#pragma once

#include "engine/scene/Scene.h"
#include "game/frame/Game.h"

namespace game {

// Makes `newcomer` the one that `slot` names, or destroys it when there is one already.
template <class T>
bool ClaimSingleton(Ref<T>& slot, T& newcomer) {
    if (slot) {
        newcomer.Owner().Destroy();
        return false;
    }
    slot = &newcomer;
    return true;
}

// A component that exists once in a scene and goes with it. One that overrides `OnCreated` calls this one first.
template <class T, class Base = Component>
class SceneDirector : public Base {
public:
    static inline Ref<T> Instance;

protected:
    void OnCreated() override {
        Base::OnCreated();
        ClaimSingleton(Instance, static_cast<T&>(*this));
    }
};

// A component that exists once for the whole run. Each has an object of its own in the "Services" template.
template <class T>
class GameService : public Component {
public:
    static inline Ref<T> Singleton;

protected:
    void OnCreated() override {
        if (ClaimSingleton(Singleton, static_cast<T&>(*this))) Scene::Get().KeepAcrossScenes(Owner());
    }
};

}  // namespace game
