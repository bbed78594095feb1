#pragma once

#include <cstdint>

#include "game/frame/Game.h"

namespace game {

// Masks of the layers that taps and shots are tested against.
namespace ELayers {
inline constexpr uint32_t IngameButton = 1 << 8;
inline constexpr uint32_t Building = 1 << 22;
inline constexpr uint32_t Window = 1 << 23;
inline constexpr uint32_t Head = 1 << 24;
inline constexpr uint32_t Body = 1 << 25;
inline constexpr uint32_t Leg = 1 << 26;
inline constexpr uint32_t Wood = 1 << 27;
}  // namespace ELayers

// The shape under a finger, and where in the world it was touched.
struct TapHit {
    Object& Target;
    Vec2 Point;
};

// A component that answers taps on a <TapArea> on or under its object.
class IInteractable {
public:
    virtual void OnClick(const TapHit& hit) = 0;

protected:
    ~IInteractable() = default;
};

}  // namespace game
