/*
 * Hands out slots to Tracked objects and tells whether an Id still names a live one. Destruction
 * raises the slot's generation, so Ids kept elsewhere stop matching before the slot is reused.
 */
#include "engine/core/Ref.h"

#include <stdexcept>
#include <utility>
#include <vector>

#include "engine/core/Log.h"

namespace engine {
namespace {

constinit std::vector<uint32_t> Generations;
// The free slots are a chain, which ends one past the last slot.
constinit std::vector<uint32_t> NextFree;
constinit uint32_t FirstFree = 0;

}  // namespace

bool Tracked::Id::IsAlive() const {
    return Slot < Generations.size() && Generations[Slot] == Generation;
}

Tracked::Tracked() {
    const uint32_t slot = FirstFree;
    // Generations start at 1, so a default Id, with generation 0, does not match a new slot.
    if (slot == Generations.size()) {
        Generations.push_back(1);
        NextFree.push_back(slot + 1);
    }
    OwnId = {slot, Generations[slot]};
    FirstFree = NextFree[slot];
}

Tracked::~Tracked() {
    ++Generations[OwnId.Slot];
    // If slot 2 dies while FirstFree is 5, slot 2 links to 5 and is the next to be reused.
    NextFree[OwnId.Slot] = std::exchange(FirstFree, OwnId.Slot);
}

void ThrowEmptyRef(const std::type_info& type) {
    throw std::logic_error("used an empty Ref<" + TypeName(type) + ">");
}

}  // namespace engine
