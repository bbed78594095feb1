/*
 * Keeps spawned objects for reuse. Start orders the first batch, arrivals are linked as free
 * nodes, TakeNode hands one out and ReturnObjectToPool takes it back. Objects arrive through a
 * callback, so RemainingNodes counts those still on order, and whoever takes a node must be ready
 * for null and ask again later.
 */
#include "game/frame/assets/ObjectPool.h"

#include "game/frame/assets/SpawnHelper.h"

namespace game {

void ObjectPoolNode::SetCondition(std::function<bool()> condition, bool bConditionResult) {
    // The condition outlasts a return to the pool and applies to the next use as well, until it is
    // replaced.
    Condition = std::move(condition);
    bReturnCondition = bConditionResult;
}

void ObjectPoolNode::ReturnToPool() {
    // With no pool to go back to, the object is destroyed instead.
    if (Pool) return Pool->ReturnObjectToPool(*this);
    Owner().Destroy();
}

void ObjectPoolNode::OnFrame() {
    if (bIsInUse && Condition && Condition() == bReturnCondition) ReturnToPool();
}

void ObjectPoolBase::Start(std::string_view objectName, int initialSize, int incrementSize, Object* parent,
                           std::function<void(ObjectPoolNode&)> onCreatedNode) {
    ObjectName = objectName;
    IncrementSize = incrementSize;
    Parent = parent;
    OnCreatedNode = std::move(onCreatedNode);
    CreateNewObjects(initialSize);
}

void ObjectPoolBase::CreateNewObjects(int numofObjects) {
    // The pool does without an object that cannot be had, so that nobody waits for it for ever.
    const auto onArrival = [pool = Ref(this)](Object* object) {
        if (pool) {
            --pool->RemainingNodes;
            if (object) pool->Link(*object);
        } else if (object) {
            // The pool went while the object was on its way, so nobody is left to own it.
            object->Destroy();
        }
    };
    // Counted before the first request, so that a spawn that calls back at once cannot take the
    // count below zero.
    RemainingNodes += numofObjects;
    for (int i = 0; i < numofObjects; ++i) {
        SpawnHelper::Spawn(ObjectName, Parent.Get(), onArrival);
    }
}

void ObjectPoolBase::Link(Object& object) {
    auto& node = object.Add<ObjectPoolNode>();
    node.Pool = this;
    object.SetLocalPosition({});
    FreeNodes.push_back(&node);
    Invoke(OnCreatedNode, node);
}

ObjectPoolNode* ObjectPoolBase::TakeNode() {
    if (!IsReady()) return nullptr;
    // Objects destroyed elsewhere leave empty Refs behind, which must go before the list is tested
    // and its last node used.
    std::erase_if(FreeNodes, [](const auto& node) { return !node; });
    if (FreeNodes.empty()) {
        CreateNewObjects(IncrementSize);
        return nullptr;
    }
    ObjectPoolNode* node = FreeNodes.back().Get();
    FreeNodes.pop_back();
    node->bIsInUse = true;
    return node;
}

void ObjectPoolBase::ReturnObjectToPool(ObjectPoolNode& node) {
    if (!node.Pool) return node.Owner().Destroy();
    // A node of another pool never joins this one: its own pool forgets it and destroys it.
    if (node.Pool != this) return node.Pool->DeleteNode(node);
    // Only a node in use goes back on the list, so returning it twice cannot enter it twice and
    // hand it to two users.
    if (std::exchange(node.bIsInUse, false)) FreeNodes.push_back(&node);
    if (Parent) node.Owner().SetPosition(Parent->Position());
}

void ObjectPoolBase::DeleteNode(ObjectPoolNode& node) {
    std::erase(FreeNodes, &node);
    node.Owner().Destroy();
}

}  // namespace game
