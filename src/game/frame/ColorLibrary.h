#pragma once

#include <span>
#include <string>
#include <string_view>

#include "game/frame/Game.h"

// The game's named colours, and the codes in which colours are stored and exchanged.
namespace game::ColorLibrary {

// The least that a channel of a random or chosen colour may be, from 0 to 255.
inline constexpr int MinColorValue = 100;

inline constexpr Color WhiteTransparent = Color::FromBytes(255, 255, 255, 0);
inline constexpr Color GreenTextColor = Color::FromBytes(0, 200, 0);
inline constexpr Color DarkGreenTextColor = Color::FromBytes(0, 100, 0);
inline constexpr Color RedTextColor = Color::FromBytes(200, 0, 0);
inline constexpr Color YellowTextColor = Color::FromBytes(240, 200, 0);
inline constexpr Color BlueTextColor = Color::FromBytes(0, 140, 200);
inline constexpr Color OnlineSystemColor = Color::FromBytes(255, 255, 0);
inline constexpr Color PlayerGreenColor = Color::FromBytes(0, 225, 0);
inline constexpr Color PlayerBlueColor = Color::FromBytes(0, 225, 225);
inline constexpr Color BloodColor = Color::FromBytes(160, 0, 0);
inline constexpr Color PoliceBlue = Color::FromBytes(0, 60, 255);
inline constexpr Color UIRed = Color::FromBytes(160, 0, 0, 180);
inline constexpr Color UIDarkRedNoAlpha = Color::FromBytes(140, 0, 0);
inline constexpr Color UIBlack{0, 0, 0, 0.5f};
inline constexpr Color UIBlackNoAlpha = Color::FromBytes(0, 0, 0);
inline constexpr Color UIWhite = Color::FromBytes(180, 180, 180, 180);
inline constexpr Color UIGreen = Color::FromBytes(0, 200, 0, 128);
inline constexpr Color UIDisabled = Color::FromBytes(200, 200, 200, 128);
inline constexpr Color UILocked{0.5f, 0.5f, 0.5f, 0.5f};
inline constexpr Color Locked{0.5f, 0.5f, 0.5f, 1};
inline constexpr Color CrimeCardColor = Color::FromBytes(200, 200, 0);
inline constexpr Color VehicleCardColor = Color::FromBytes(0, 115, 160);
inline constexpr Color LoseCardColor = Color::FromBytes(150, 150, 150);
inline constexpr Color LevelStarColor = Color::FromBytes(255, 255, 0);
inline constexpr Color SlotMachineSelectedBlue = Color::FromBytes(0, 178, 255);
inline constexpr Color SlotMachineDeselectedBlue = Color::FromBytes(0, 110, 157);
inline constexpr Color RouletteYellow = Color::FromBytes(255, 255, 0, 180);
inline constexpr Color RouletteWhite = Color::FromBytes(255, 255, 255, 180);
inline constexpr Color RouletteRed = Color::FromBytes(180, 25, 25);
inline constexpr Color RouletteGreen = Color::FromBytes(17, 127, 64);
inline constexpr Color MoneyBonusColor = Color::FromBytes(0, 225, 0);
inline constexpr Color XPBonusColor = Color::FromBytes(255, 255, 0);
inline constexpr Color MoneyXPBonusColor = Color::FromBytes(0, 255, 255);
inline constexpr Color GangMapIconColor = Color::FromBytes(0, 200, 0);
inline constexpr Color MarriedMapIconColor = Color::FromBytes(0, 255, 255);
inline constexpr Color HeistAreaColor{1, 1, 1, 0.5f};
inline constexpr Color HeistSelectedAreaColor{0, 1, 0, 0.5f};
inline constexpr Color HeistSuggestedAreaColor{1, 1, 0, 0.5f};

// 0xRRGGBB.
Color ConvertColorCodeToColorNoAlpha(int colorCode);
int ConvertColorToColorCodeNoAlpha(Color color);
// From channels that go from 0 to 255.
int ConvertColorToColorCodeNoAlpha(float r, float g, float b);

// The digits of a colour in markup: "00C800".
std::string HexDigits(Color color);
// Markup that shows other markup in that colour.
std::string Colored(std::string_view markup, Color color);

// The bounds go from 0 to 255.
Color GetRandomColorNoAlpha(float minValue, float maxValue);

// The colour at `current` on a ramp that has each colour at its threshold. The thresholds ascend.
Color LerpColorSegments(std::span<const float> segments, std::span<const Color> segmentColors, float current);
// Red at 0, yellow half way and green at the limit.
Color RedToGreen(float value, float limit);

}  // namespace game::ColorLibrary
