/*
 * Drives the controls with simulated fingers and keys and checks which events they raise, and in
 * what order. Show builds a screen from XML, Listen hooks a button's events to the list Heard, and
 * Press, Move, Release, Type and Key act on the screen. TakeHeard then returns what was heard and
 * empties the list, so each expectation covers only the steps since the last. Finger positions are
 * in screen pixels, while sizes in the XML are in canvas units, and Canvas converts between them.
 */
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiTest.h"
#include "engine/ui/UserInterface.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/InputField.h"
#include "engine/ui/controls/ScrollList.h"
#include "engine/ui/controls/Slider.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// The braces take further attributes for the field, so the text can hold no others. The field
// finds its labels, caret and selection by the names given here. The button has a letter as its
// shortcut to show that typing that letter does not press it.
constexpr std::string_view FIELD = R"(
    <InputField name='Field' anchor='top' size='300 90' textLabel='Typed' placeholderLabel='Hint' caret='Caret'
                selection='Selection' {}>
      <Label name='Hint'/>
      <Label name='Typed' wrap='false' minScale='1' align='Left'>
        <Box name='Caret' anchor='bottom-left' size='3'/><Box name='Selection'/>
      </Label>
    </InputField>
    <Button name='Go' size='100' shortcut='G'/>)";

class ControlsTest : public UiTest {
protected:
    // The action keeps a pointer to the fixture, so it must not be called after the test has
    // ended.
    Action Note(std::string what) {
        return [this, what] { Heard.push_back(what); };
    }
    void Listen(const std::string& name) {
        Button& button = Get<Button>(name);
        button.OnPress.Add(Note(name + " down"));
        button.OnRelease.Add(Note(name + " up"));
        button.OnClick.Add(Note(name + " click"));
    }
    InputField& ShowField(std::string_view attributes = {}) {
        Show(fmt::format(FIELD, attributes));
        return Get<InputField>("Field");
    }
    std::vector<std::string> TakeHeard() { return std::exchange(Heard, {}); }

    std::vector<std::string> Heard;
};

TEST_F(ControlsTest, AClickNeedsTheFingerToLiftWhereItPressed) {
    Show("<Button name='A' size='100'/>");
    Listen("A");
    Get<Button>("A").OnEnter.Add(Note("enter"));
    Get<Button>("A").OnExit.Add(Note("exit"));

    Press(Middle("A"));
    // The empty position is the corner of the screen, well away from the button in the middle.
    Move({});
    Release({});
    EXPECT_THAT(TakeHeard(), ElementsAre("enter", "A down", "exit", "A up"));
    // The finger came down on the interface, so it still belongs to it after lifting somewhere
    // else, and the scene should not react to it.
    EXPECT_TRUE(UserInterface::Get().OwnsFinger(0));

    Press(Middle("A"));
    Move({});
    Release(Middle("A"));
    // Coming back before lifting makes it a click again. The exit comes last, because a lifted
    // finger no longer points at anything.
    EXPECT_THAT(TakeHeard(), ElementsAre("enter", "A down", "exit", "enter", "A up", "A click", "exit"));
}

TEST_F(ControlsTest, ASmallButtonTakesAFingerBesideIt) {
    Show(
        "<Image size='600' blocks='true'><Button name='A' at='-60 0' size='60'/><Button name='B' at='60 0' "
        "size='60'/></Image>"
        "<Button name='Alone' at='500 0' size='60'/>");
    for (const std::string name : {"A", "B", "Alone"}) Listen(name);

    const auto tapBeside = [this](std::string_view name, Vec2 units) {
        // The distances are in canvas units from the middle of the button, whose edge is 30 away.
        const Vec2 point = Middle(name) + units * Canvas::PixelsPerUnit();
        Press(point);
        Release(point);
        return TakeHeard();
    };
    // The point is 10 from the edge of A and 50 from that of B, so the nearer one gets it although
    // the image between them blocks touches. At 70 from the middle, 40 from the edge, a button is
    // out of reach.
    EXPECT_THAT(tapBeside("A", {40, 0}), ElementsAre("A down", "A up", "A click"));
    EXPECT_THAT(tapBeside("B", {-40, 30}), ElementsAre("B down", "B up", "B click"));
    EXPECT_THAT(tapBeside("B", {0, 70}), IsEmpty());
    // The scene gets what comes down farther away.
    EXPECT_THAT(tapBeside("Alone", {40, 0}), ElementsAre("Alone down", "Alone up", "Alone click"));
    EXPECT_THAT(tapBeside("Alone", {70, 0}), IsEmpty());
    EXPECT_FALSE(UserInterface::Get().IsOverUI(Middle("Alone") + Vec2(70, 0) * Canvas::PixelsPerUnit()));
}

TEST_F(ControlsTest, WhatLiesOnTopDecidesWhoGetsATouchOrAKey) {
    // One flag covers both the tap and the shortcut, because a key obeys the same cover as a
    // finger: two clicks are expected, or none.
    struct Case {
        std::string_view Group, Cover;
        bool bClicks, bIsOverUI;
    };
    // The cover comes after the group and so lies above it. A group that is fully transparent
    // still takes touches, and one that isn't interactable swallows them. One that doesn't block
    // touches, or that clips the button away, leaves the point to the scene.
    const Case cases[] = {
        {"", "<Image/>", true, true},
        {"", "<Image blocks='true'/>", false, true},
        {"", "<Image blocks='true' blocksTouches='false'/>", true, true},
        {"", "<Button interactable='false'/>", false, true},
        {"", "<Slider/>", true, true},
        {"alpha='0'", "", true, true},
        {"interactable='false'", "", false, true},
        {"blocksTouches='false'", "", false, false},
        {"clip='true' size='10' anchor='left'", "", false, false},
    };
    for (const Case& test : cases) {
        Show(fmt::format("<Group {}><Button name='A' size='100' at='200 0' shortcut='Left A'/></Group>{}", test.Group,
                         test.Cover));
        Get<Button>("A").OnClick.Add(Note("click"));
        Tap("A");
        Key("A");
        EXPECT_EQ(TakeHeard().size(), test.bClicks ? 2u : 0u) << test.Group << test.Cover;
        EXPECT_EQ(UserInterface::Get().IsOverUI(Middle("A")), test.bIsOverUI) << test.Group << test.Cover;
        Root->Destroy();
    }
}

TEST_F(ControlsTest, TwoFingersHoldTwoButtonsAndAHiddenOneLetsGo) {
    Show("<Row><Button name='Gas'/><Button name='Brake'/></Row>");
    Listen("Gas");
    Listen("Brake");
    Press(Middle("Gas"), 0);
    Press(Middle("Brake"), 1);
    Release(Middle("Brake"), 1);
    EXPECT_THAT(TakeHeard(), ElementsAre("Gas down", "Brake down", "Brake up", "Brake click"));

    // Hiding a held button has to end its press without a click, and lifting the finger afterwards
    // must add nothing.
    Root->FindChild("Gas")->SetActive(false);
    Step();
    Release(Middle("Gas"), 0);
    EXPECT_THAT(TakeHeard(), ElementsAre("Gas up"));
}

TEST_F(ControlsTest, AFingerSlidesFromOneButtonToTheNextWhereBothPassItOn) {
    Show(
        "<Row gap='50'><Button name='Left' passesFingersOn='true'/><Button name='Right' passesFingersOn='true'/>"
        "<Button name='Quit'/></Row>");
    for (const std::string name : {"Left", "Right", "Quit"}) Listen(name);
    Press(Middle("Left"));
    // Between the two it still holds the first.
    Move((Middle("Left") + Middle("Right")) / 2);
    EXPECT_EQ(Get<Button>("Left").Look(), Control::ELook::Pressed);
    Move(Middle("Right"));
    EXPECT_THAT(TakeHeard(), ElementsAre("Left down", "Left up", "Right down"));
    // Quit doesn't pass fingers on, so it ignores one that came down elsewhere. Right is let go
    // without a click.
    Move(Middle("Quit"));
    Release(Middle("Quit"));
    EXPECT_THAT(TakeHeard(), ElementsAre("Right up"));
}

TEST_F(ControlsTest, AFingerTakesSuchAButtonFromBesideItOrFromAnotherFinger) {
    Show("<Button name='Gas' size='100' passesFingersOn='true'/>");
    Listen("Gas");
    Press({});
    Move(Middle("Gas"));
    EXPECT_THAT(TakeHeard(), ElementsAre("Gas down"));

    Press(Middle("Gas"), 1);
    Release(Middle("Gas"));
    // One finger holds the button at a time. The second waits without an event until the first
    // lifts, and then the button is pressed anew for it.
    EXPECT_THAT(TakeHeard(), ElementsAre("Gas up", "Gas click", "Gas down"));
    Release(Middle("Gas"), 1);
    EXPECT_THAT(TakeHeard(), ElementsAre("Gas up", "Gas click"));
}

TEST_F(ControlsTest, AButtonMayDestroyItsScreenWhileAnotherIsHeld) {
    Show("<Row><Button name='Close'/><Button name='Other'/></Row>");
    Get<Button>("Close").OnClick.Add([this] { Root->Destroy(); });
    Get<Button>("Other").OnClick.Add(Note("other"));
    // Taken beforehand, because the buttons are gone by the time the points are needed again.
    const Vec2 close = Middle("Close");
    const Vec2 other = Middle("Other");
    Press(close, 0);
    Press(other, 1);
    // Goes straight to the input so that both fingers lift in the same frame. The first click
    // destroys the screen, and the other button must not be reached after that.
    Input::Get().ReleaseFinger(0, close);
    Release(other, 1);
    Step();
    EXPECT_THAT(Heard, IsEmpty());
    EXPECT_FALSE(UserInterface::Get().IsOverUI(close));
}

TEST_F(ControlsTest, DraggingARowScrollsTheListAndClicksNothing) {
    Show(R"(<ScrollList name='List' size='400' clip='true' content='Rows'>
              <Column name='Rows' anchor='top' height='auto'>
                <Repeat count='10'><Button name='Row${i}' height='100'/></Repeat>
              </Column>
            </ScrollList>)");
    Listen("Row3");
    const Vec2 start = Middle("Row3");
    Press(start);
    Move(start + Vec2{0, 100});
    // The finger moved 100 pixels and the list 200 units, as a canvas unit is half a pixel here.
    // The drag takes the finger from the row, which therefore hears an up and no click.
    EXPECT_FLOAT_EQ(Get<ScrollList>("List").Offset(), 200);
    Release(start + Vec2{0, 100});
    Run(2);
    EXPECT_THAT(Heard, ElementsAre("Row3 down", "Row3 up"));
    // Ten rows of 100 in a window of 400 leave at most 600 to scroll. The list glides on after the
    // release and has to stop there.
    EXPECT_FLOAT_EQ(Get<ScrollList>("List").Offset(), 600);

    Input::Get().AddPinch(1);
    Run(2);
    EXPECT_NEAR(Get<ScrollList>("List").Offset(), 460, 10);
}

TEST_F(ControlsTest, AListThatFillsFromTheBottomKeepsItsLastRowThere) {
    Show(R"(<ScrollList name='List' size='400' content='Rows' fillsFromBottom='true'>
              <Column name='Rows' anchor='top' height='auto'>
                <Button name='Old' height='100'/><Button name='New' height='100'/>
                <Button name='Newest' height='250' active='false'/>
              </Column>
            </ScrollList>)");
    Run(0.1f);
    const int foot = Place("List")[1];
    // The two rows fill only half the list, so the free space must be above them.
    EXPECT_EQ(Place("New")[1], foot);

    Get("Newest").Owner().SetActive(true);
    // No frame passes between showing the row and revealing it, so Reveal has to work with the new
    // layout. The rows are now 450 high, 50 more than the list.
    Get<ScrollList>("List").Reveal(Get<RectTransform>("Newest"));
    EXPECT_EQ(Place("Newest")[1], foot);
    EXPECT_FLOAT_EQ(Get<ScrollList>("List").Offset(), 50);
}

TEST_F(ControlsTest, ASliderFollowsTheFingerWithinItsRange) {
    Show(R"(<Slider name='S' size='1000 80' min='10' max='20' wholeNumbers='true' fill='Fill' handle='Handle'>
              <Image name='Fill'/><Box name='Handle' size='40'/>
            </Slider>)");
    Slider& slider = Get<Slider>("S");
    std::vector<float> values;
    slider.OnChange.Add([&](float value) { values.push_back(value); });

    // The slider's left end is at 460. A press at 320 of 1000 means 13.2, rounded to 13, so the
    // handle's middle goes to 300 and its left edge to 20 less.
    Press(Canvas::ToScreen({460 + 320, 540}));
    EXPECT_EQ(Place("Handle")[0], 460 + 300 - 20);
    // Past the right end at 1460, so the value stops at 20. The later change to 15 is silent but
    // still fills half.
    Release(Canvas::ToScreen({1900, 0}));
    slider.SetValueWithoutNotify(15);
    EXPECT_THAT(values, ElementsAre(13, 20));
    EXPECT_EQ(Get<Image>("Fill").GetFill(), 0.5f);
}

TEST_F(ControlsTest, AnEditEndsBeforeTheClickThatEndedItAndCanBeToldFromReturn) {
    InputField& field = ShowField();
    Listen("Go");
    field.OnEndEdit.Add([this](const std::string& text) { Heard.push_back(text + " left"); });
    field.OnSubmit.Add([this](const std::string& text) { Heard.push_back(text + " entered"); });
    field.OnChange.Add([this](const std::string&) { Heard.push_back("changed"); });

    field.SetTextWithoutNotify("old");
    Tap("Field");
    // The tap selects the old text, so typing replaces it. The G that follows goes to the field
    // and must not press the button that has it as a shortcut.
    Type("new");
    Key("G");
    Tap("Go");
    EXPECT_THAT(TakeHeard(), ElementsAre("changed", "new left", "Go down", "Go up", "Go click"));

    Tap("Field");
    Key("Return");
    // Return reports both events, the end of the edit first. Leaving by a tap reports only the
    // end, which is how a listener can tell them apart.
    EXPECT_THAT(TakeHeard(), ElementsAre("new left", "new entered"));
    EXPECT_FALSE(UserInterface::Get().IsTyping());
}

TEST_F(ControlsTest, AFieldTakesOnlyWhatItShouldAndShowsItLiterally) {
    struct Case {
        std::string_view Attributes, Pasted, Text, Shown;
    };
    // Line breaks are dropped, the limit counts characters and not bytes, and an integer takes a
    // minus only in front. A password keeps its text and shows one dot per character.
    const Case cases[] = {
        {"", "<b>a\nb</b>", "<b>ab</b>", "<b>ab</b>"},    {"limit='3'", "çğış", "çğı", "çğı"},
        {"accepts='Integer'", "-1-2x,3", "-123", "-123"}, {"accepts='Digits'", "-12", "12", "12"},
        {"accepts='Password'", "şey", "şey", "•••"},
    };
    for (const Case& test : cases) {
        const InputField& field = ShowField(test.Attributes);
        Tap("Field");
        Type(std::string(test.Pasted));
        EXPECT_EQ(field.GetText(), test.Text);
        EXPECT_EQ(Get<Label>("Typed").PlainText(), test.Shown);
        EXPECT_FALSE(Root->FindChild("Hint")->IsActive());
    }
}

TEST_F(ControlsTest, TheCaretMovesByCharactersAndStaysInView) {
    const InputField& field = ShowField();
    Tap("Field");
    Type("açç");
    // The caret goes between the two ç, the first is erased, and Delete at the start then takes
    // the a. One ç is left, so each key handled a letter of two bytes as a whole.
    for (const char* key : {"Left", "Backspace", "Home", "Delete", "End"}) Key(key);
    EXPECT_EQ(field.GetText(), "ç");

    Type(std::string(60, 'm'));
    // The field is 300 wide around 960, so it spans 810 to 1110. The long text scrolls to keep the
    // caret at the right edge, and Home brings it back to the left one.
    EXPECT_NEAR(Place("Caret")[0], 1110, 10);
    Key("Home");
    EXPECT_EQ(Place("Caret")[0], 810);
}

TEST_F(ControlsTest, APhonesKeyboardSetsTheWholeTextAndTheFieldKeepsItsRules) {
    InputField& field = ShowField("accepts='Digits' limit='4'");
    field.OnChange.Add([this](const std::string&) { Heard.push_back("changed"); });
    // Hands over the whole text and the caret as a phone's keyboard does, lets a frame pass, and
    // returns what the field made of it.
    const auto edit = [&](EditedText whole) {
        Input::Get().Edit(std::move(whole));
        Step();
        return field.Typed().Whole();
    };
    edit({"12", 2});
    EXPECT_THAT(TakeHeard(), IsEmpty()) << "nobody types into it";
    Tap("Field");
    // The caret counts characters here: 3 stands after "1é2", and with the é refused it moves back
    // to 2.
    EXPECT_EQ(edit({"1é23", 3}), (EditedText{"123", 2}));
    EXPECT_EQ(edit({"123456", 6}), (EditedText{"1234", 4}));
    EXPECT_EQ(edit({"1234", 4, true}), (EditedText{"1234", 4, true}));
    // Only the two edits that altered the text count. The third repeats the same text with its
    // flag set and raises nothing.
    EXPECT_THAT(TakeHeard(), ElementsAre("changed", "changed"));
}

}  // namespace
}  // namespace engine
