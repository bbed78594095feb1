/*
 * Copies one drawing's degrees of blur out of a set, then swaps between them as the speed changes,
 * keeping the drawn width constant.
 */
#include "game/driving/run/SmearedSprite.h"

#include "engine/templates/Fields.h"

namespace game {

REGISTER_COMPONENT(SmearedSprite);

void SmearedSprite::Describe(Fields& fields) {
    SpriteRenderer::Describe(fields);
    FIELDS(Set);
}

void SmearedSprite::OnCreated() {
    if (Set) Show(0);
}

void SmearedSprite::Show(const SpriteSet& set, int number, bool bMirrored) {
    // With 12 sprites there are 3 drawings, so number -7 picks drawing 1, sprites 4 to 7.
    const int drawing = std::abs(number) % (set.Count() / DEGREES);
    std::copy_n(set.All().begin() + drawing * DEGREES, DEGREES, Pictures.begin());
    bIsMirrored = bMirrored;
    Smear(Degree);
}

void SmearedSprite::Smear(int degree) {
    Degree = degree;
    SetSprite(Pictures.at(degree));
    // The blurred ones are stored squeezed.
    const float stretch = Pictures.front().Size.x / GetSprite().Size.x;
    // A sharp picture 200 wide and a blurred one 50 wide give a stretch of 4.
    Owner().SetLocalScale({bIsMirrored ? -stretch : stretch, 1, 1});
}

}  // namespace game
