/*
 * Keeps the tree of objects and two things derived from it: whether an object is active, and where
 * it is in the world. Activity is pushed down at once, as RefreshActive settles the flags and then
 * lets the components react. World transforms are worked out on demand: setters only mark a
 * subtree stale, and LocalToWorld computes when asked. Parents own their children, so a move is a
 * Detach followed by an Adopt.
 */
#include "engine/scene/Object.h"

#include <algorithm>
#include <stdexcept>

#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"

namespace engine {

Object::Object(std::string name) : Name(std::move(name)) {}

Object::~Object() = default;

void Object::SetActive(bool bActive) {
    if (bIsActiveSelf == bActive) return;
    bIsActiveSelf = bActive;
    RefreshActive();
}

// The flags of the whole tree are settled before any hook can look at them.
void Object::RefreshActive() {
    // Tree lists parents first, so the parent's flag is already the new one when a child reads it.
    for (Object* object : Tree()) {
        const Object* parent = object->ParentObject;
        object->bIsActive = object->bIsInScene && object->bIsActiveSelf && (!parent || parent->bIsActive);
    }
    // The list is a copy, so hooks may add objects or components without upsetting the loop.
    for (Component* component : ComponentsInTree()) component->RefreshRunning();
}

void Object::Destroy() {
    if (bIsDoomed) return;
    // The flag keeps a second call from queueing the object twice.
    bIsDoomed = true;
    Scene::Get().Doomed.push_back(this);
}

Object& Object::AddChild(std::string name) {
    Object& child = Adopt(std::make_unique<Object>(std::move(name)));
    child.LayerIndex = LayerIndex;
    child.bIsInScene = bIsInScene;
    // The child's own flag starts set and it has no components yet, so copying the parent's state
    // is enough and no hooks are due.
    child.bIsActive = bIsActive;
    return child;
}

Object& Object::Adopt(std::unique_ptr<Object> child) {
    child->ParentObject = this;
    // A world transform computed under an earlier parent no longer holds.
    child->MarkMoved();
    return *OwnedChildren.emplace_back(std::move(child));
}

// Needs a parent. The caller must keep the result, as it is now the object's only owner.
std::unique_ptr<Object> Object::Detach() {
    auto& siblings = ParentObject->OwnedChildren;
    const auto position = std::ranges::find(siblings, this, &std::unique_ptr<Object>::get);
    std::unique_ptr<Object> self = std::move(*position);
    siblings.erase(position);
    ParentObject = nullptr;
    return self;
}

void Object::SetParent(Object* parent) {
    if (!parent) parent = &Scene::Get().Root();
    // Checked before anything is detached, so a throw leaves the tree as it was. A loop would cut
    // the objects off from the root.
    for (const Object* ancestor = parent; ancestor; ancestor = ancestor->ParentObject) {
        if (ancestor == this) throw std::logic_error("cannot put " + Path() + " under itself");
    }
    parent->Adopt(Detach());
    RefreshActive();
}

Object* Object::FindChild(std::string_view path) const {
    const size_t slash = path.find('/');
    std::vector<const Object*> open{this};
    // Goes level by level, by index because `open` grows meanwhile. For "A/B" each A met is
    // searched for a B, and if it has none the search goes on to the next A.
    for (size_t next = 0; next < open.size(); ++next) {
        for (Object& child : open[next]->Children()) {
            open.push_back(&child);
            if (child.Name != path.substr(0, slash)) continue;
            if (Object* found = slash == path.npos ? &child : child.FindChild(path.substr(slash + 1))) return found;
        }
    }
    return nullptr;
}

std::string Object::Path() const {
    // The topmost object is left out unless it is the one asked: a Door in a Room under the root
    // gives "Room/Door".
    return ParentObject && ParentObject->ParentObject ? ParentObject->Path() + "/" + Name : Name;
}

void Object::SetLocalPosition(Vec3 position) {
    Translation = position;
    MarkMoved();
}

void Object::SetLocalRotation(Vec3 rotation) {
    Angles = rotation;
    MarkMoved();
}

void Object::SetLocalScale(Vec3 scale) {
    Scaling = scale;
    MarkMoved();
}

void Object::SetLocalPlacement(Vec3 position, Vec3 rotation, Vec3 scale) {
    Translation = position;
    Angles = rotation;
    SetLocalScale(scale);
}

// Whatever lies under a stale object is stale too, so the walk can stop there.
void Object::MarkMoved() {
    if (bIsWorldStale) return;
    bIsWorldStale = true;
    for (const auto& child : OwnedChildren) child->MarkMoved();
}

const Affine& Object::LocalToWorld() const {
    if (bIsWorldStale) {
        World = Affine::From(Translation, Angles, Scaling);
        // This refreshes all ancestors first, which keeps the rule MarkMoved relies on: nothing
        // under a stale object is fresh.
        if (ParentObject) World = ParentObject->LocalToWorld() * World;
        bIsWorldStale = false;
    }
    return World;
}

void Object::SetPosition(Vec3 position) {
    if (!ParentObject) return SetLocalPosition(position);
    // Under an unrotated parent at x = 10 with scale 2, world x = 14 becomes local x = 2. If the
    // parent's transform has no inverse, as with a zero scale, the object stays where it is.
    if (const auto toParent = ParentObject->LocalToWorld().Inverse()) SetLocalPosition(toParent->Point(position));
}

Component& Object::AddComponent(std::unique_ptr<Component> component) {
    Component& added = *OwnedComponents.emplace_back(std::move(component));
    // RefreshRunning reads the owner, so it is set first.
    added.OwnerObject = this;
    if (bIsInScene) {
        Scene::Get().Enrol(added);
        added.RefreshRunning();
    }
    return added;
}

std::vector<Object*> Object::Tree() {
    std::vector<Object*> all;
    for (std::vector<Object*> open{this}; !open.empty();) {
        Object* object = all.emplace_back(open.back());
        open.pop_back();
        // Pushed last to first, so the first child is popped next: A with children B and D, and C
        // under B, gives A, B, C, D.
        for (size_t i = object->OwnedChildren.size(); i-- > 0;) open.push_back(object->OwnedChildren[i].get());
    }
    return all;
}

std::vector<Component*> Object::ComponentsInTree() {
    std::vector<Component*> all;
    for (const Object* object : Tree()) {
        for (const auto& component : object->OwnedComponents) all.push_back(component.get());
    }
    return all;
}

}  // namespace engine
