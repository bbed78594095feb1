/*
 * Fills a card's six pictures at random so that three alike appear only for a winning row, then
 * shuffles them.
 */
#include "game/casino/scratchcards/CardPictures.h"

#include <algorithm>
#include <vector>

#include "engine/core/Random.h"

namespace game {
namespace {

constexpr int PICTURES_TO_WIN = 3;
// The two great prizes never show just to tease.
constexpr std::array FILLER_ROWS{0, 1, 2, 3, 4, 5};

}  // namespace

CardPictures DealPictures(std::optional<int> winningRow) {
    engine::Random& random = engine::Random::Play();
    std::vector<int> pool(FILLER_ROWS.begin(), FILLER_ROWS.end());
    CardPictures pictures{};
    auto next = pictures.begin();
    if (winningRow) {
        next = std::fill_n(next, PICTURES_TO_WIN, *winningRow);
        std::erase(pool, *winningRow);
    }
    for (; next != pictures.end(); ++next) {
        *next = random.Pick(pool);
        // A second showing takes the row out of the pool. Even on a blank, the first five picks
        // remove two rows at most, so the pool never runs empty.
        if (std::find(pictures.begin(), next, *next) != next) std::erase(pool, *next);
    }
    random.Shuffle(pictures);
    return pictures;
}

}  // namespace game
