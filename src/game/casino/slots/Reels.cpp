#include "game/casino/slots/Reels.h"

#include "game/frame/Utility.h"
#include "rules/casino/Slots.h"

namespace game::Reels {
namespace {

// The symbols, by their position on the strip.
constexpr float SEVEN = 0 * SYMBOL_PITCH;
constexpr float BAR = 1 * SYMBOL_PITCH;
constexpr float BELL = 2 * SYMBOL_PITCH;
constexpr float MELON = 3 * SYMBOL_PITCH;
constexpr float PLUM = 4 * SYMBOL_PITCH;
constexpr float LEMON = 5 * SYMBOL_PITCH;
constexpr float CHERRY = 6 * SYMBOL_PITCH;

constexpr std::array<ReelLocation, Slots::PAYOUTS.size()> REELS_WIN_LOCATIONS{{{SEVEN, SEVEN, SEVEN},
                                                                               {BAR, BAR, BAR},
                                                                               {BELL, BELL, BELL},
                                                                               {BELL, BELL, BAR},
                                                                               {MELON, MELON, MELON},
                                                                               {MELON, MELON, BAR},
                                                                               {PLUM, PLUM, PLUM},
                                                                               {PLUM, PLUM, BAR},
                                                                               {LEMON, LEMON, LEMON},
                                                                               {LEMON, LEMON, BAR},
                                                                               {CHERRY, CHERRY},
                                                                               {CHERRY}}};

// One of the first so many symbols, or else any of the gaps between them.
float RandomStop(bool bIsSymbol, int symbols) {
    const float place = bIsSymbol ? Random::Play().Range(0, symbols) : Random::Play().Range(0, SYMBOLS) + 0.5f;
    return place * SYMBOL_PITCH;
}

// Every win has a cherry on the first reel or a symbol on all three, and this has neither.
ReelLocation LosingLocation() {
    const bool bFirst = Utility::GetRandomBoolean();
    const bool bSecond = Utility::GetRandomBoolean();
    const bool bThird = !(bFirst && bSecond) && Utility::GetRandomBoolean();
    return {RandomStop(bFirst, SYMBOLS - 1), RandomStop(bSecond, SYMBOLS + 1), RandomStop(bThird, SYMBOLS + 1)};
}

}  // namespace

ReelLocation LocationFor(int result) {
    return result == Slots::NO_WIN ? LosingLocation() : REELS_WIN_LOCATIONS.at(result);
}

float Advance(float position, float step) {
    return Utility::LoopNumber(position, step, SLOT_MACHINE_REEL_UP_LIMIT, SLOT_MACHINE_REEL_DOWN_LIMIT);
}

std::optional<float> RestWithin(float position, float step, std::optional<float> target) {
    if (target) {
        const float distance = *target - position + (position > *target ? SLOT_MACHINE_REEL_DOWN_LIMIT : 0);
        return step >= distance ? target : std::nullopt;
    }
    // A free reel lets a cherry go by, which would look like more of a win than is paid.
    const float next = Advance(position, step);
    return std::abs(next - CHERRY) >= SYMBOL_PITCH / 2 ? std::optional(next) : std::nullopt;
}

}  // namespace game::Reels
