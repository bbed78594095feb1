/*
 * Checks the conversion between records and text in both directions. Reading is lenient about how
 * a value is written, with numbers in quotes and records nested as text, but strict about whether
 * it fits its type. A failed read yields an empty result, so the tests ask for the value only
 * where the text should be accepted.
 */
#include "rules/Json.h"

#include <gtest/gtest.h>

#include "rules/JSArray.h"
#include "rules/records/Equipment.h"
#include "rules/records/GangRecords.h"
#include "rules/records/ProfileRecords.h"
#include "rules/records/TitleRecords.h"

namespace rules {
namespace {

using namespace std::chrono_literals;

TEST(Json, AbsentKeysKeepTheirDefaultsAndUnknownOnesAreIgnored) {
    const auto defense = FromText<Defense_Json>(R"({"Weapon":2,"Tactic":9})").value();
    EXPECT_EQ(ToText(defense), R"({"Weapon":2,"Melee":1,"Health":25,"Vehicle":1})");
    EXPECT_EQ(FromText<Penalties_Json>("{}")->HospitalChecked, 1);
}

TEST(Json, ValuesAreReadThroughTheirText) {
    // Numbers and quoted text are interchangeable here, and spaces and a plus sign around a number
    // are accepted. A flag of 2 does not count as true, and times are in milliseconds.
    const auto message =
        FromText<Message_Json>(R"({"ID":7,"Type":"2","Bounty":" +900 ","IsAccepted":2,"EndTime":"1500"})").value();
    EXPECT_EQ(message.ID, "7");
    EXPECT_EQ(message.Type, EMessageType::PlayerLocation);
    EXPECT_EQ(message.Bounty, 900);
    EXPECT_FALSE(message.bIsAccepted);
    EXPECT_EQ(message.EndTime, DateTime(1500ms));

    // The inner record arrives as a string holding its own JSON, which has to be parsed a second
    // time.
    const auto nested = FromText<WarehouseGarageInstance_Json>(R"({"UnimpoundFee":"{\"Money\":5}"})");
    EXPECT_EQ(nested.value().UnimpoundFee.Money, 5);
    EXPECT_EQ(FromText<VIVUV_Json>(R"({"Hours":1,"Minutes":30})").value().GetTimeSpan(), 5400s);
}

TEST(Json, WhatIsNotOfTheTypeReadsAsNothing) {
    // The fourth text is one above the largest 32-bit integer, and "1 2" and "+-1" begin well but
    // are not one number as a whole.
    for (const char* text : {"", "x", "1.5", "2147483648", "1 2", "+-1", "{}"})
        EXPECT_FALSE(FromText<int>(text)) << text;
    for (const char* text : {"nan", "inf", "1e99"}) EXPECT_FALSE(FromText<float>(text)) << text;
    // A single field of the wrong type makes the whole record unreadable, in contrast to an absent
    // one.
    for (const char* text : {"0", "[]", "{", R"({"Cash":"x"})"}) EXPECT_FALSE(FromText<Money_Json>(text)) << text;
    EXPECT_FALSE(FromText<EDifficulty>("256"));
    // A required key that is missing throws, where the reads above merely return nothing.
    EXPECT_THROW(Require<int>(TextMap{}, "Bank"), DataError);
}

TEST(Json, ZeroStandsForNothingInAnOptionalTextOrRecord) {
    // Only a plain "0" stands for nothing; "00" is kept as real text. Writing turns each empty
    // slot back into "0", including one that was absent.
    const auto weapons = FromText<CurrentWeapons_Json>(R"({"Primary":"0","Secondary":"00"})").value();
    EXPECT_FALSE(weapons.Primary);
    EXPECT_EQ(ToText(weapons), R"({"Primary":"0","Secondary":"00","Melee":"0"})");
    EXPECT_FALSE(FromText<std::optional<GangShares_Json>>("0").value());
    // For an optional number zero is a value like others, so it must not be taken for nothing.
    EXPECT_EQ(FromText<std::optional<int>>("0").value(), 0);
}

TEST(Json, RecordsSurviveTheRoundTrip) {
    // The speed points are 2^53 - 1, a value whose digits would be lost on the way through a
    // float.
    ProfileInfo_Json profile{.bBanned = true, .Gender = EGender::Female, .SpeedPoints = 9'007'199'254'740'991};
    profile.Hair = "FemaleHair02";
    EXPECT_EQ(Member<int>(ToJson(profile), "Banned"), 1);
    EXPECT_EQ(ToJson(FromText<ProfileInfo_Json>(ToText(profile)).value()), ToJson(profile));
    EXPECT_EQ(ToText(0.1f), "0.1");
    EXPECT_EQ(FromText<LowerLevelRate_Json>(ToText(LowerLevelRate_Json{0.1f, 25})).value().Money, 0.1f);
    // Enums are written as their numbers and durations as milliseconds, so 2 seconds become 2000.
    EXPECT_EQ(TextOf(JsonObject({{"A", EGender::Male}, {"B", "x"}, {"C", 2s}, {"D", std::string_view("y")}})),
              R"({"A":1,"B":"x","C":2000,"D":"y"})");
    const auto states = FromText<std::map<std::string, Json>>(R"({"Robbery":{"Loot":["a ring"]}})").value();
    EXPECT_EQ(ToText(states), R"({"Robbery":{"Loot":["a ring"]}})");
}

TEST(JSArray, WritesAndReadsBracketedLists) {
    using Texts = std::vector<std::string>;
    EXPECT_EQ(CreateJSArray(std::vector{3, 14, -15}), "[3,14,-15]");
    EXPECT_EQ(CreateJSArray(Texts{"abc", "de"}), "[abc,de]");
    EXPECT_EQ(CreateArrayFromJSArray<int>("[3, 14,+15]"), (std::vector{3, 14, 15}));
    // Texts keep their spaces and a trailing comma adds an empty one, while the numbers above
    // tolerate a space.
    EXPECT_EQ(CreateArrayFromJSArray<std::string>("[a, b,]"), (Texts{"a", " b", ""}));
    // Empty brackets give one empty text, not an empty list, which callers have to allow for.
    EXPECT_EQ(CreateArrayFromJSArray<std::string>("[]"), Texts{""});
    EXPECT_EQ(FromText<Texts>("[01_001,01_002]"), (Texts{"01_001", "01_002"}));
    // An empty place is no number, so the whole list fails; text without brackets fails as well.
    EXPECT_FALSE(CreateArrayFromJSArray<int>("[1,,2]"));
    EXPECT_FALSE(CreateArrayFromJSArray<std::string>(""));
}

}  // namespace
}  // namespace rules
