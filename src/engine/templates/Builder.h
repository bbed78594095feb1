#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/assets/Held.h"
#include "engine/scene/Object.h"
#include "engine/templates/Node.h"

namespace engine {

// A tree of objects that is not yet in the scene, and the loads of the assets that it names.
struct BuiltTree {
    std::unique_ptr<Object> Root;
    std::vector<std::shared_ptr<AssetSlot>> Loads;

    // The share of the loads that is done, from 0 to 1.
    float Progress() const;
    bool IsReady() const { return Progress() == 1; }
};

// Makes the objects of an expanded template and sets their fields. Throws with the file and line of a fault.
BuiltTree BuildObjects(const Node& expanded);
// The same in slices, for several frames: each call of what it returns does one. The tree has a root once it is whole.
std::function<BuiltTree()> BeginObjects(const Node& expanded);

}  // namespace engine
