#pragma once

#include <memory>
#include <ranges>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Affine.h"
#include "engine/core/Ref.h"

namespace engine {

class Component;

// A node of the scene: a name, a place in its parent's space, components that give it looks and behaviour, and
// children. Its parent owns it; everything else holds a `Ref`.
class Object final : public Tracked {
public:
    explicit Object(std::string name);
    ~Object();

    std::string Name;

    // From 0 to 31. Cameras and physics queries choose by it.
    int Layer() const { return LayerIndex; }
    void SetLayer(int layer) { LayerIndex = layer; }
    bool IsInLayers(uint32_t mask) const { return mask >> LayerIndex & 1; }

    // An object is active when its own flag and those of all its ancestors are set.
    bool IsActive() const { return bIsActive; }
    bool IsActiveSelf() const { return bIsActiveSelf; }
    void SetActive(bool bActive);

    // The object and all under it go at the end of the frame.
    void Destroy();
    bool IsDoomed() const { return bIsDoomed || (ParentObject && ParentObject->IsDoomed()); }

    Object* Parent() const { return ParentObject; }
    size_t ChildCount() const { return OwnedChildren.size(); }
    Object& Child(size_t index) const { return *OwnedChildren.at(index); }
    // Do not add or move children while going through this.
    auto Children() const {
        return OwnedChildren | std::views::transform([](const auto& child) -> Object& { return *child; });
    }
    Object& AddChild(std::string name);
    // Makes it the last child, with the same local placement. Null means the root of the current scene.
    void SetParent(Object* parent);
    // The descendant of that name nearest to this object. "A/B" is a B somewhere under an A.
    Object* FindChild(std::string_view path) const;
    // The names from the scene down to this object, for messages.
    std::string Path() const;

    Vec3 LocalPosition() const { return Translation; }
    void SetLocalPosition(Vec3 position);
    // Euler angles in degrees. They read back exactly as they were set.
    Vec3 LocalRotation() const { return Angles; }
    void SetLocalRotation(Vec3 rotation);
    float LocalAngle() const { return Angles.z; }
    void SetLocalAngle(float degrees) { SetLocalRotation({Angles.x, Angles.y, degrees}); }
    Vec3 LocalScale() const { return Scaling; }
    void SetLocalScale(Vec3 scale);
    void SetLocalScale(float scale) { SetLocalScale({scale, scale, 1}); }
    void SetLocalPlacement(Vec3 position, Vec3 rotation = {}, Vec3 scale = {1, 1, 1});

    const Affine& LocalToWorld() const;
    Vec3 Position() const { return LocalToWorld().Origin; }
    void SetPosition(Vec3 position);
    // The angles of the object and its ancestors added up, whatever their scales.
    Vec3 Rotation() const { return ParentObject ? ParentObject->Rotation() + Angles : Angles; }
    void SetRotation(Vec3 rotation) { SetLocalRotation(ParentObject ? rotation - ParentObject->Rotation() : rotation); }

    const std::vector<std::unique_ptr<Component>>& Components() const { return OwnedComponents; }
    Component& AddComponent(std::unique_ptr<Component> component);
    template <class T>
    T& Add() {
        return static_cast<T&>(AddComponent(std::make_unique<T>()));
    }

    // The first component that is a T, which may also be an interface. The searches include inactive objects.
    template <class T>
    T* Find() const {
        for (const auto& component : OwnedComponents) {
            if (T* found = dynamic_cast<T*>(component.get())) return found;
        }
        return nullptr;
    }
    template <class T>
    T* FindInParents() const {
        T* found = Find<T>();
        return found || !ParentObject ? found : ParentObject->FindInParents<T>();
    }
    template <class T>
    T* FindInChildren() const {
        T* found = Find<T>();
        for (size_t i = 0; !found && i < OwnedChildren.size(); ++i) found = OwnedChildren[i]->FindInChildren<T>();
        return found;
    }
    template <class T>
    std::vector<T*> FindAllInChildren() {
        std::vector<T*> all;
        for (Component* component : ComponentsInTree()) {
            if (T* found = dynamic_cast<T*>(component)) all.push_back(found);
        }
        return all;
    }

    // This object and all under it, parents before their children.
    std::vector<Object*> Tree();
    std::vector<Component*> ComponentsInTree();

private:
    friend class Scene;

    Object& Adopt(std::unique_ptr<Object> child);
    std::unique_ptr<Object> Detach();
    void RefreshActive();
    void MarkMoved();

    Object* ParentObject = nullptr;
    std::vector<std::unique_ptr<Component>> OwnedComponents;
    std::vector<std::unique_ptr<Object>> OwnedChildren;
    Vec3 Translation;
    Vec3 Angles;
    Vec3 Scaling{1, 1, 1};
    mutable Affine World;
    mutable bool bIsWorldStale = true;
    int LayerIndex = 0;
    bool bIsActiveSelf = true;
    bool bIsActive = false;
    // False while it is being built from a template, when none of its hooks run yet.
    bool bIsInScene = false;
    bool bIsDoomed = false;
};

}  // namespace engine
