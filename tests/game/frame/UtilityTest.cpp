#include <gtest/gtest.h>

#include "game/frame/ColorLibrary.h"
#include "game/frame/Utility.h"
#include "game/frame/assets/PendingLoads.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/TimeText.h"

namespace game {
namespace {

using namespace Utility;

TEST(UtilityTest, CurvesCyclesAndSectors) {
    EXPECT_EQ(LinearGraph(0, 0, 10, 100, 20, false), 200);
    EXPECT_EQ(LinearGraph(0, 100, 10, 0, 15, true), 0);

    const std::tuple<int, int, int> STEPS[] = {{9, 1, 0}, {0, -1, 9}, {5, 23, 8}, {4, -13, 1}};
    for (const auto& [from, step, to] : STEPS) EXPECT_EQ(LoopNumber(from, step, 0, 9), to) << from << " by " << step;

    EXPECT_EQ(GetSectorOfNumber(5, 1, 10, 2), 0);
    EXPECT_EQ(GetSectorOfNumber(6, 1, 10, 2), 1);
    EXPECT_EQ(GetSectorOfNumber(0, 1, 10, 2), -1);
    EXPECT_EQ(GetSectorOfNumber(2.f, 0.f, 2.f, 4), 3);
}

TEST(UtilityTest, ColourCodesSurviveARoundTrip) {
    using namespace ColorLibrary;
    for (int channel = 0; channel < 256; ++channel) {
        const int code = channel * 0x010101;
        ASSERT_EQ(ConvertColorToColorCodeNoAlpha(ConvertColorCodeToColorNoAlpha(code)), code);
    }
    EXPECT_EQ(ConvertColorToColorCodeNoAlpha({1, 0.5f, 0}), 0xFF7F00);
    EXPECT_EQ(RedToGreen(0, 100), RedTextColor);
    EXPECT_EQ(RedToGreen(75, 100), Lerp(YellowTextColor, GreenTextColor, 0.5f));
}

TEST(UtilityTest, ATextTableDropsQuotesControlCharactersAndRepeats) {
    const TextTable table("a,\"one, two\"\r\nno comma\nb,up\\ndown\t!\na,again\n");
    EXPECT_EQ(table.Texts, (decltype(table.Texts){{"a", "one, two"}, {"b", "up\ndown!"}}));
}

TEST(UtilityTest, ACountdownNeverLosesItsLargestUnit) {
    EXPECT_EQ(GetCountdownText(1h + 5min + 3s, ECountdownStyle::MinutesSeconds), "65:03");
    EXPECT_EQ(GetCountdownText(26h + 59s, ECountdownStyle::HoursMinutesSeconds), "26:00:59");
    EXPECT_EQ(GetCountdownText(-3s, ECountdownStyle::MinutesSeconds), "00:00");
}

TEST(UtilityTest, ALoadThatReportsTwiceCountsOnce) {
    int completions = 0;
    PendingLoads loads;
    const Action first = loads.Expect();
    const Action second = loads.Expect();
    loads.WhenAllDone([&] { ++completions; });
    first();
    first();
    EXPECT_EQ(completions, 0);
    second();
    second();
    EXPECT_EQ(completions, 1);
}

}  // namespace
}  // namespace game
