#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/frame/Game.h"

namespace game {

class ObjectPoolBase;

// Added to each pooled object: it knows whether the object is in use, and sends it back when its test says so.
class ObjectPoolNode : public Component {
public:
    // Each frame while in use, the object goes back if the condition gives `bConditionResult`.
    void SetCondition(std::function<bool()> condition, bool bConditionResult = true);
    void ReturnToPool();
    bool IsInUse() const { return bIsInUse; }

private:
    friend class ObjectPoolBase;

    void OnFrame() override;

    Ref<ObjectPoolBase> Pool;
    std::function<bool()> Condition;
    bool bReturnCondition = true;
    bool bIsInUse = false;
};

// What all pools do, whatever they hold.
class ObjectPoolBase : public Tracked {
public:
    bool IsReady() const { return RemainingNodes == 0 && !ObjectName.empty(); }

    void ReturnObjectToPool(ObjectPoolNode& node);
    void DeleteNode(ObjectPoolNode& node);

protected:
    void Start(std::string_view objectName, int initialSize, int incrementSize, Object* parent,
               std::function<void(ObjectPoolNode&)> onCreatedNode);
    ObjectPoolNode* TakeNode();

private:
    void CreateNewObjects(int numofObjects);
    void Link(Object& object);

    std::string ObjectName;
    Ref<Object> Parent;
    std::function<void(ObjectPoolNode&)> OnCreatedNode;
    // The last to come back is the first to go out again.
    std::vector<Ref<ObjectPoolNode>> FreeNodes;
    int IncrementSize = 0;
    int RemainingNodes = 0;
};

// Copies of one template that are used again and again instead of being spawned each time. A request that finds the
// pool dry gets nothing and makes it grow; it serves again once the new objects are in.
template <class T>
class ObjectPool : public ObjectPoolBase {
public:
    void Initialize(std::string_view objectName, int initialSize, int incrementSize, Object* parent,
                    std::function<void(T&, ObjectPoolNode&)> onCreatedNode = {}) {
        Start(objectName, initialSize, incrementSize, parent,
              [onCreatedNode](ObjectPoolNode& node) { Invoke(onCreatedNode, *ComponentOf(node), node); });
    }

    // Null when none is free: the caller does without this time.
    T* GetObjectFromPool() {
        ObjectPoolNode* node = TakeNode();
        return node ? ComponentOf(*node).Get() : nullptr;
    }

private:
    static Ref<T> ComponentOf(const ObjectPoolNode& node) { return node.Owner().FindInChildren<T>(); }
};

// Sends a pooled sound or effect back once it has finished.
template <class T>
void ReturnWhenDone(T& player, ObjectPoolNode& node) {
    node.SetCondition([&player] { return player.IsPlaying(); }, false);
}

}  // namespace game
