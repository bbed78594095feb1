#pragma once

#include <array>
#include <memory>
#include <optional>

#include "engine/core/Service.h"
#include "engine/physics/Collider.h"

class b2World;

namespace engine {

// What a ray or a cast met first.
struct Hit {
    Object* Target = nullptr;
    float Distance = 0;
};

// Moves the bodies on at each fixed step, with no gravity and no speed limit, and then tells them and the triggers what
// happened. Its queries find bodies and triggers alike, among the objects in a mask's layers, from the moment they run.
class Physics : public Service<Physics> {
public:
    static constexpr int LAYER_COUNT = 32;

    Physics();
    ~Physics();

    // No two layers touch until they are told to. It holds both ways round.
    void LetTouch(int layer, uint32_t layerMask);
    bool DoTouch(int first, int second) const { return Touching.at(first) >> second & 1; }

    // `direction` has length 1. A ray or a circle that starts inside a shape meets it at distance 0.
    static std::optional<Hit> Raycast(Vec2 origin, Vec2 direction, float distance, uint32_t layerMask);
    static std::optional<Hit> CircleCast(Vec2 origin, float radius, Vec2 direction, float distance, uint32_t layerMask);
    // Any one object in the box, or null.
    static Object* OverlapBox(const Rect& box, uint32_t layerMask);

    // Puts the bodies' objects that far along the last step: at 1 they are where the bodies really are.
    static void ShowBodiesAt(float fraction);
    void Step(float seconds);

private:
    friend class RigidBody;
    class Simulation;

    b2World& World();

    std::array<uint32_t, LAYER_COUNT> Touching{};
    std::unique_ptr<Simulation> Running;
};

}  // namespace engine
