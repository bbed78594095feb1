#pragma once

#include <string_view>

namespace rules {

inline constexpr int WHEEL_SECTIONS = 20;

// What a section of the prize wheel shows: the `Type` of its prize. Its `Data` is an amount, or the key of a name.
enum class EWheelSection { Money, Coins, Experience, Container, Vehicle };

// Any other vehicle is the motorcycle, and any other container the green one.
inline constexpr std::string_view CAR_PRIZE_KEY = "car";
inline constexpr std::string_view MOTORCYCLE_PRIZE_KEY = "motorcycle";
inline constexpr std::string_view YELLOW_CONTAINER_PRIZE_KEY = "yellow_container";
inline constexpr std::string_view GREEN_CONTAINER_PRIZE_KEY = "green_container";

// What a spin gave: the "Result" of its reply. A vehicle for which there is no room is paid out in money.
enum class EWheelResult {
    Money,
    Coins,
    Experience,
    YellowContainer,
    GreenContainer,
    Car,
    MoneyForCar,
    Motorcycle,
    MoneyForMotorcycle
};

}  // namespace rules
