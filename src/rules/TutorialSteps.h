#pragma once

// The steps of the first tutorial, each named for what it asks of the player. Templates give them by number.
namespace rules::TutorialSteps {

inline constexpr int ROBBERY = 1;
inline constexpr int THEFT = 2;
inline constexpr int GARAGE = 3;
inline constexpr int GUN_STORE = 4;
inline constexpr int ARMORY = 5;
inline constexpr int CONTAINER = 6;
inline constexpr int WHEEL = 7;
inline constexpr int FINISHED = 8;

}  // namespace rules::TutorialSteps
