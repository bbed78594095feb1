#pragma once

#include <string>

#include "game/shops/preview/Outfit.h"
#include "game/shops/preview/Preview.h"

namespace game {

// The player's figure from the front, which follows the outfit that it was last given.
class FigurePreview : public Preview {
public:
    // The first call spawns the figure, which stays hidden until it is dressed.
    void Wear(const Outfit& outfit);
    // False from the first call until the figure stands there, or has turned out not to be had.
    bool HasArrived() const { return bHasArrived; }

    Ref<Character> CharacterPreview;

    void Describe(Fields& fields) override;

private:
    void OnDestroyed() override;
    void SpawnFigure(const Action& onDone);
    void Reveal(const Action& onDone);

    // The name of the figures' placement.
    std::string Spot;
    Outfit Wanted;
    bool bHasArrived = false;
};

}  // namespace game
