#pragma once

#include <array>

#include "engine/render/SpriteRenderer.h"
#include "game/frame/Game.h"

namespace game {

// A piece of scenery that blurs along the road. Its set holds each drawing in every degree of blur, from sharp upwards.
class SmearedSprite : public SpriteRenderer {
public:
    static constexpr int DEGREES = 4;

    // Any number picks one of the set's drawings, and its neighbour the next.
    void Show(const SpriteSet& set, int number, bool bMirrored = false);
    void Show(int number) { Show(*Set, number); }
    void Smear(int degree);

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;

    Held<SpriteSet> Set;
    std::array<Sprite, DEGREES> Pictures;
    int Degree = 0;
    bool bIsMirrored = false;
};

}  // namespace game
