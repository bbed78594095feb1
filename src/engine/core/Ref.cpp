#include "engine/core/Ref.h"

#include <stdexcept>
#include <vector>

#include "engine/core/Log.h"

namespace engine {
namespace {

constinit std::vector<uint32_t> Generations;
constinit std::vector<uint32_t> FreeSlots;

}  // namespace

bool Tracked::Id::IsAlive() const {
    return Slot < Generations.size() && Generations[Slot] == Generation;
}

Tracked::Tracked() {
    if (FreeSlots.empty()) {
        FreeSlots.push_back(static_cast<uint32_t>(Generations.size()));
        Generations.push_back(1);
    }
    OwnId = {FreeSlots.back(), Generations[FreeSlots.back()]};
    FreeSlots.pop_back();
}

Tracked::~Tracked() {
    ++Generations[OwnId.Slot];
    FreeSlots.push_back(OwnId.Slot);
}

void ThrowEmptyRef(const std::type_info& type) {
    throw std::logic_error("used an empty Ref<" + TypeName(type) + ">");
}

}  // namespace engine
