/*
 * Collects the patterns and fixed texts from which displayed strings are put together. The number
 * specifiers are those of .NET composite formatting, not of the fmt library: {0:n0} groups
 * thousands and drops decimals, so 1234567 becomes 1,234,567 where the comma is the group
 * separator. Patterns with equal text stay separate constants, so changing one leaves the others
 * alone.
 */
#pragma once

#include <string_view>

// Composite format strings and fixed texts.
namespace StringLibrary::Formats {

// Numbers.
inline constexpr std::string_view Percent = "{0:0.00}";
// Adds no percent sign and does not scale: 12.5 gives "12.500".
inline constexpr std::string_view Percent3 = "{0:0.000}";
inline constexpr std::string_view Speed = "{0:0.00}";
inline constexpr std::string_view Number = "{0:n0}";
inline constexpr std::string_view FloatToString = "{0:0.0000}";
inline constexpr std::string_view WeightOunce = "{0:n2}";
inline constexpr std::string_view Ratio = "{0:n0} / {1:n0}";
inline constexpr std::string_view Current_Max = "{0:n0} | {1:n0}";
inline constexpr std::string_view NumberofItem = "x{0}";
// Has no placeholder, so it is used as it stands, unlike NumberofItem.
inline constexpr std::string_view NumberofItemMany = "x99+";
inline constexpr std::string_view Version = "v{0}";

// Amounts, and changes to them.
inline constexpr std::string_view Money = "${0:n0}";
inline constexpr std::string_view NoMoney = "$0";
inline constexpr std::string_view SpeedPoints = "{0:n0} SP";
inline constexpr std::string_view Added = "+{0}";
inline constexpr std::string_view Reduced = "-{0}";
inline constexpr std::string_view AddedMoney = "+${0:n0}";
// The sign is in the pattern, so the amount should be positive: 1500 gives "-$1,500", but -1500
// would show two minus signs.
inline constexpr std::string_view ReducedMoney = "-${0:n0}";
inline constexpr std::string_view AddedSP = "+{0:n0} SP";
inline constexpr std::string_view ReducedSP = "-{0:n0} SP";

// Times.
inline constexpr std::string_view TimeToString = "{0:0.00}";
// Each part is padded to two digits: 1, 5 and 9 give "01:05:09".
inline constexpr std::string_view Time_H_M_S = "{0:00}:{1:00}:{2:00}";
inline constexpr std::string_view Time_M_S = "{0:00}:{1:00}";
// Padding never shortens: 7 becomes "07", but 250 stays "250", so two digits at the end need
// hundredths.
inline constexpr std::string_view Time_M_S_MS = "{0:00}:{1:00}.{2:00}";
inline constexpr std::string_view Time_H_M = "{0:00}:{1:00}";
inline constexpr std::string_view Time_H_M_AM = "{0:00}:{1:00} AM";
inline constexpr std::string_view Time_H_M_PM = "{0:00}:{1:00} PM";

// Texts put together.
inline constexpr std::string_view Parenthesis = "({0})";
inline constexpr std::string_view TextAndParenthesis = "{0} ({1})";
inline constexpr std::string_view Plus = "{0} + {1}";
inline constexpr std::string_view DualWieldWeaponName = "{0} (x2)";
inline constexpr std::string_view PerformancePartName = "{0} {1} {2}";
// The # is already there, so the colour is passed without it, as in "FF0000".
inline constexpr std::string_view ColoredText = "<color=#{0}>{1}</color>";

// Patterns of message keys.
inline constexpr std::string_view LevelDescription = "level_{0}_desc";
inline constexpr std::string_view PerformancePartLevelName = "part_level_{0}";

// Values in the server's data.
inline constexpr std::string_view NullStringValue = "0";
inline constexpr std::string_view TrueStringValue = "1";
inline constexpr std::string_view FalseStringValue = "0";
inline constexpr std::string_view StringToArrayTrim = "[]";  // a set of characters
inline constexpr std::string_view InfiniteTime = "Indefinite";

// Punctuation.
inline constexpr std::string_view Seperator = " - ";
inline constexpr std::string_view EmptyField = "-";
inline constexpr std::string_view RightArrow = ">";
inline constexpr std::string_view LeftArrow = "<";
// Differs from Comma by its trailing space, which matters when splitting.
inline constexpr std::string_view Conjunction = ", ";
inline constexpr std::string_view WhiteSpace = " ";
inline constexpr std::string_view NewLine = "\n";
inline constexpr std::string_view Comma = ",";
inline constexpr std::string_view Dot = ".";

}  // namespace StringLibrary::Formats

namespace Formats = StringLibrary::Formats;
