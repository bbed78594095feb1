/*
 * Builds objects from XML templates and checks that inheritance, parameters, repeats, references
 * and event handlers end up in the right fields, and then covers number formatting. Bell and Tower
 * are small components that list their fields and handlers by name for the template reader. Define
 * registers TEMPLATES, a spawn builds from them, and ringing a Bell shows in Tower::Heard which
 * handler was bound to it and with which argument.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "engine/scene/Spawner.h"
#include "engine/templates/Event.h"
#include "support/engine/EngineTest.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Angry is 7 rather than 1, so a reader that took a name's place in the list for its value would
// fail.
enum class EMood { Calm, Angry = 7 };
ENUM_NAMES(EMood, Calm, Angry);

struct Bell : Component {
    Event<int> OnRing;
    std::string Caption;

    void Describe(Fields& fields) override { FIELDS(OnRing, Caption); }
};
// An element with a caption gets a Bell without naming one, which is how the Title object in Frame
// comes by its own.
REGISTER_COMPONENT(Bell, .ImpliedBy = "caption");

struct Tower : Component {
    // A plain record, not a component: a child element named after the Floors field adds one entry
    // to that list.
    struct Floor {
        float Height = 0;
        Ref<Bell> Nearest;

        void Describe(Fields& fields) { FIELDS(Height, Nearest); }
    };

    std::vector<Ref<Bell>> Bells;
    std::vector<Floor> Floors;
    EMood Mood = EMood::Calm;
    std::vector<int> Heard;

    // Templates bind to this by its name, so the name here, in HANDLERS and in the XML must agree.
    void OnRing_Bell(int number) { Heard.push_back(number); }
    void Describe(Fields& fields) override {
        FIELDS(Bells, Floors, Mood);
        HANDLERS(OnRing_Bell);
    }
};
REGISTER_COMPONENT(Tower);

// The delimiter xml is needed because the text contains a bracket followed by a quote, which would
// end a plain raw string. The child elements of Belfry go into the slot of Frame, while Change
// alters a part that Frame already has. Nearest names Bell1 before the repeat has built it, so
// references have to be resolved afterwards.
constexpr std::string_view TEMPLATES = R"xml(<Templates>
  <Template key="Frame">
    <Param name="title"/>
    <Object name="Title" if="${title}" caption="${title}"/>
    <Object name="Inside"><Slot/></Object>
    <Object name="Roof"/>
  </Template>
  <Template key="Belfry" extends="Frame" component="Tower" mood="Angry" title="Old">
    <Change name="Roof" position="0 9"/>
    <Floors height="2*3" nearest="Bell1"/>
    <Repeat count="2"><Bell name="Bell${i}" field="Bells" position="1+${i}*-4 0" onRing="OnRing_Bell(${i})"/></Repeat>
  </Template>
</Templates>)xml";

using TemplateTest = EngineTest;

TEST_F(TemplateTest, BasesParametersSlotsRepeatsAndRecordsComeTogether) {
    Define(TEMPLATES);
    Object& belfry = SpawnXml(R"(<Belfry title="New"><Bell field="Bells" onRing="OnRing_Bell"/></Belfry>)");
    Tower& tower = *belfry.Find<Tower>();

    EXPECT_EQ(belfry.Name, "Belfry");
    EXPECT_EQ(tower.Mood, EMood::Angry);
    EXPECT_EQ(belfry.FindChild("Title")->Find<Bell>()->Caption, "New");
    EXPECT_EQ(belfry.FindChild("Roof")->Position().y, 9);
    // Two bells come from the repeat and one from the element that spawns the Belfry.
    EXPECT_EQ(belfry.FindChild("Inside")->ChildCount(), 3u);
    EXPECT_EQ(tower.Floors.at(0).Height, 6);
    // Bell1 stands at 1 + 1 * -4 = -3.
    EXPECT_EQ(tower.Floors.at(0).Nearest->Owner().Position().x, -3);
    for (const Ref<Bell>& bell : tower.Bells) bell->OnRing.Raise(42);
    // The repeated bells have a fixed argument, which replaces the raised 42. The third names its
    // handler without one and passes 42 on.
    EXPECT_THAT(tower.Heard, ElementsAre(0, 1, 42));
    // Without a title the condition is empty and the object is not built.
    EXPECT_FALSE(Spawn("Frame").FindChild("Title"));
}

TEST_F(TemplateTest, ACloneRefersToItsOwnParts) {
    Define(TEMPLATES);
    Tower& original = *Spawn("Belfry").Find<Tower>();
    Tower& clone = *Spawner::Clone(original.Owner(), Scene::Get().Root()).Find<Tower>();
    // The clone's Nearest must be its own Bell1. If it still pointed at the original's, the 1
    // would be heard there.
    clone.Floors.at(0).Nearest->OnRing.Raise(0);
    EXPECT_THAT(clone.Heard, ElementsAre(1));
    EXPECT_TRUE(original.Heard.empty());
}

TEST_F(TemplateTest, AMistakeIsReportedWithItsFileAndLine) {
    Define(TEMPLATES);
    const std::pair<std::string, std::string> CASES[] = {
        {"<Bel/>", "no template, component or record 'Bel'"},
        {R"(<Bell captoin="x"/>)", "captoin: 'Bell' has no such field"},
        {R"(<Bell onRing="OnRing_Bel"/>)", "the handler 'OnRing_Bel'"},
        {R"(<Bell field="Bels"/>)", "the reference 'Bels'"},
        {R"(<Tower mood="Sad"/>)", "one of Calm Angry"},
        {R"(<Tower bells="Nobody"/>)", "no object 'Nobody'"},
        {R"(<Object position="1 two"/>)", "'two' is not a number"},
        {R"(<Frame><Change name="Rof"/></Frame>)", "no 'Rof' to change"},
    };
    for (const auto& [element, fault] : CASES) {
        EXPECT_ANY_THROW(SpawnXml("\n\n" + element));
        EXPECT_THAT(TakeErrors(), ElementsAre(testing::AllOf(HasSubstr("test.xml:3: "), HasSubstr(fault))));
    }
}

TEST(FormatTest, WritesNumbersAsTheLanguageDoes) {
    EXPECT_EQ(Format("${0:n0} {1:n2} {2:00}:{3:00}", 9007199254740991, -1234.5, 7, 123),
              "$9,007,199,254,740,991 -1,234.50 07:123");
    // 1.005f is stored slightly below 1.005, yet it gives 1.01, so rounding goes by the decimal
    // digits. A negative value that rounds to zero loses its sign, and 2.5 rounds away from zero.
    EXPECT_EQ(Format("{0:0.00} {1:0.00} {2:0.#} {3:n0} {4}", 1.005f, -0.001, 3.0, 2.5f, 0.1f), "1.01 0.00 3 3 0.1");
    // Doubled braces stand for single ones. An inserted argument is not searched for placeholders
    // again, and a placeholder without an argument or an end stays as it is.
    EXPECT_EQ(Format("{{{0}}} {1} {x", "{0}"), "{{0}} {1} {x");

    ShowNumbersWith({.Group = ".", .Decimal = ","});
    EXPECT_EQ(Format("{0:n2}", 1234567.5), "1.234.567,50");
    EXPECT_EQ(FormatData("{0:n2}", 1234567.5), "1,234,567.50");
    // The separators are shared by the whole process, so they are put back for later tests.
    // FormatData ignores them.
    ShowNumbersWith({});
}

}  // namespace
}  // namespace engine
