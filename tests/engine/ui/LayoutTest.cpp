/*
 * Checks where the layout puts boxes, labels, rows, columns and grids written as XML. Each test
 * builds its elements with Show and reads places back in canvas units, counted from the bottom
 * left of a 1920 by 1080 canvas. Changes to text or position need a Step before the results are
 * read.
 */
#include "engine/ui/Label.h"
#include "engine/ui/UiTest.h"

namespace engine {
namespace {

using LayoutTest = UiTest;
using testing::ElementsAre;

TEST_F(LayoutTest, AnchorsSizesAndMarginsPlaceARectangle) {
    // Four margins run left, top, right, bottom: '10 20 30 40' leaves 1920 - 10 - 30 = 1880 by
    // 1080 - 20 - 40 = 1020, starting at (10, 40). A pivot alone does not move a box: the one of
    // 100 stays centred, at 960 - 50 = 910.
    const std::pair<std::string_view, std::array<int, 4>> cases[] = {
        {"", {0, 0, 1920, 1080}},
        {"size='300 88' anchor='top-left' at='24 -24'", {24, 968, 300, 88}},
        {"size='300 88' anchor='bottom-right' margin='24'", {1596, 24, 300, 88}},
        {"size='300 88' anchor='fill' margin='10 20 30 40'", {10, 40, 1880, 1020}},
        {"size='300 88' width='*' anchor='top' margin='20 0'", {20, 992, 1880, 88}},
        {"size='100' pivot='top-left'", {910, 490, 100, 100}},
        {"span='0.5 0 1 0.5' height='40' anchor='top'", {960, 500, 960, 40}},
    };
    for (const auto& [attributes, place] : cases) {
        Show(fmt::format("<Box name='A' {}/>", attributes));
        EXPECT_EQ(Place("A"), place) << attributes;
    }
}

TEST_F(LayoutTest, ASlidingElementRestsAtZeroAndKnowsHowFarItIsFromEachEdge) {
    Show("<Box name='Container'><Box margin='96 0'><Box name='A' anchor='left' size='384 540'/></Box></Box>");
    EXPECT_EQ(Root->FindChild("Container")->LocalPosition(), Vec3(960, 540));
    EXPECT_EQ(Get("A").AnchoredPosition(), Vec2());

    Get("A").SetAnchoredPosition({-480, 0});
    Step();
    // At rest the left edge is at the margin, 96, and 96 - 480 = -384.
    EXPECT_THAT(Place("A"), ElementsAre(-384, 270, 384, 540));
    // The anchors still describe the resting rectangle, as fractions of the whole canvas: 96 /
    // 1920 = 0.05 and (96 + 384) / 1920 = 0.25.
    EXPECT_EQ(Get("A").AnchorMin(), (Vec2{0.05f, 0.25f}));
    EXPECT_EQ(Get("A").AnchorMax(), (Vec2{0.25f, 0.75f}));
}

TEST_F(LayoutTest, RowsShareTheirSpareRoomAndCloseUpBehindAnInactiveChild) {
    Show(R"(<Row anchor='bottom-left' size='740 100' padding='10' gap='10'>
              <Box name='A' size='100 40' anchor='top'/><Box name='B'/><Box name='C' width='2*'/>
              <Box name='Over' floating='true'/>
            </Row>)");
    // The padding leaves 720. A takes 100 and the gaps 20, so B and C split 600 as 1 to 2. The
    // floating box takes no share.
    EXPECT_THAT(Place("A"), ElementsAre(10, 50, 100, 40));
    EXPECT_THAT(Place("B"), ElementsAre(120, 10, 200, 80));
    EXPECT_THAT(Place("C"), ElementsAre(330, 10, 400, 80));
    EXPECT_THAT(Place("Over"), ElementsAre(0, 0, 740, 100));

    Root->FindChild("B")->SetActive(false);
    // B's gap goes with it: 720 - 100 - 10 = 610.
    EXPECT_THAT(Place("C"), ElementsAre(120, 10, 610, 80));
}

TEST_F(LayoutTest, AGridFillsInReadingOrder) {
    Show(
        "<Grid anchor='bottom-left' size='320 210' columns='3' gap='10'><Repeat count='4'><Box "
        "name='C${i}'/></Repeat></Grid>");
    // Cells are (320 - 2 * 10) / 3 = 100 wide, and i counts from 0.
    EXPECT_THAT(Place("C2"), ElementsAre(220, 110, 100, 100));
    EXPECT_THAT(Place("C3"), ElementsAre(0, 0, 100, 100));
}

TEST_F(LayoutTest, AColumnGrowsWithItsTextAndARowMakesItsTextShrink) {
    Show(R"(<Column name='Column' size='300 auto'><Label name='Wrapped' height='auto' content='One'/></Column>
            <Row size='300 50'><Label name='Tight' width='auto' wrap='false'/><Box name='Icon' width='100'/></Row>)");
    const int oneLine = Place("Column")[3];
    Get<Label>("Wrapped").SetText("One two three four five six seven eight nine ten");
    Get<Label>("Tight").SetText("A rather long name");
    Step();

    EXPECT_GT(Place("Column")[3], 2 * oneLine);
    EXPECT_EQ(Get<Label>("Wrapped").Layout().FontSize(), 32);
    // The row ends at 960 + 150 = 1110 and the icon keeps its 100, so the label must shrink into
    // 200.
    EXPECT_EQ(Place("Icon")[0], 1010);
    EXPECT_LT(Get<Label>("Tight").Layout().FontSize(), 32);
    EXPECT_TRUE(Get<Label>("Tight").Layout().Fits());
}

TEST_F(LayoutTest, ALabelGrowsWhenItsTagsTurnLiteral) {
    Show(R"(<Row size='auto 50'><Label name='Name' width='auto' wrap='false'/></Row>)");
    Get<Label>("Name").SetText("<b>Vera</b>");
    Step();
    const int width = Place("Name")[2];
    Get<Label>("Name").SetLiteral("<b>Vera</b>");
    Step();
    EXPECT_GT(Place("Name")[2], width);
}

TEST_F(LayoutTest, AWrappedTextIsNoWiderThanItsLongestLine) {
    Show(R"(<Box size='500 200'>
              <Row name='Bubble' size='auto auto' padding='20'>
                <Label name='Words' size='auto auto' align='Left' content='Could somebody please explain it? Everything?'/>
              </Row>
            </Box>)");
    const TextLayout& words = Get<Label>("Words").Layout();
    EXPECT_EQ(words.LineCount(), 2);
    EXPECT_EQ(words.FontSize(), 32);
    // The 40 is the padding of both sides.
    EXPECT_NEAR(Place("Bubble")[2], words.Bounds().Size().x + 40, 2);
}

}  // namespace
}  // namespace engine
