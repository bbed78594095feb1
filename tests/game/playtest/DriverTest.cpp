#include <gmock/gmock.h>

#include "engine/os/Preferences.h"
#include "engine/templates/TemplateLibrary.h"
#include "engine/ui/controls/Dropdown.h"
#include "game/account/Telemetry.h"
#include "game/account/calls/ServerLink.h"
#include "game/frame/text/Localization.h"
#include "local/LocalServer.h"
#include "playtest/driver/Failure.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

using testing::AllOf;
using testing::HasSubstr;

class DriverTest : public GameTest {
protected:
    Object& Show(std::string_view elements) {
        TemplateLibrary::Get().Define(fmt::format("<Template key='Trial' component='Canvas'>{}</Template>", elements),
                                      "trial.xml");
        return Session.Spawn("Trial");
    }
    // Empty if the steps go through.
    std::string FailureOf(std::string_view steps) {
        try {
            Play(steps);
            return {};
        } catch (const playtest::Failure& failure) {
            return failure.what();
        }
    }
    void LogIn() {
        Session.Launch();
        Session.Server().CreatePlayer("Marlin");
        Backend().LoginWithDevice("Marlin", false, {}, {});
        Play("wait 0.1");
    }
};

TEST_F(DriverTest, AFailedStepNamesItsLineAndItsReason) {
    Show(R"(<Row height='100'>
              <Button name='Free'><Heading content='Free'/></Button>
              <Button name='Off' interactable='false'/>
              <Box><Button name='Covered'/><Scrim/></Box>
              <Heading name='Sign' width='60' content='Much too long for this'/>
            </Row>)");
    const std::pair<std::string_view, std::string_view> cases[] = {
        {"tap Off", "disabled"},
        {"tap Covered", "under Trial/Scrim"},
        {"tap Nowhere", "nothing"},
        {"tap Free twice", "left over"},
        {"leap", "no step"},
        {"wait soon", "number"},
        {"type a", "keyboard"},
        {"release", "not down"},
        {"expect text \"Paid\"", "Free"},
        {"until no Sign 1", "after 1 s"},
        {"expect fit", "Trial/Sign"},
        {"include missing.play", "cannot read"},
    };
    for (const auto& [step, reason] : cases) {
        EXPECT_THAT(FailureOf(fmt::format("tap text 'Free' # This goes.\n{}", step)),
                    AllOf(HasSubstr("steps:2:"), HasSubstr(reason)));
    }
}

TEST_F(DriverTest, ATextThatShrinksUntilItCannotBeReadDoesNotFit) {
    Show("<Heading name='Squeezed' width='130' minScale='0.1' content='Much too long for this'/>");
    EXPECT_THAT(FailureOf("wait 1\n expect fit"), HasSubstr("Trial/Squeezed"));
}

TEST_F(DriverTest, EnglishWordsFindTheirTranslationAndNoOtherText) {
    Show("<SecondaryButton text='continue'/>");
    Localization::Singleton->ChangeLanguage(ESupportedLanguage::Italian);
    Play("until text Continua 1\n expect text Continue\n tap text Continue");
    EXPECT_THAT(FailureOf("expect text Garage"), HasSubstr("not so"));
}

TEST_F(DriverTest, ANameFindsItsControlInAListOrADropdown) {
    Object& trial = Show(R"(<ScrollView size='400'><Repeat count='20'><Checkbox name='Box'/></Repeat></ScrollView>
                            <DropdownList name='Pick' anchor='bottom' options='a,b,c'/>)");
    Play("expect no On\n tap Box#19\n expect On\n tap Pick\n tap Option2");
    EXPECT_EQ(trial.FindInChildren<Dropdown>()->GetValue(), 2);

    Play("tap Pick\n tap 10 10\n expect no Option0");
    EXPECT_EQ(trial.FindInChildren<Dropdown>()->GetValue(), 2);
}

TEST_F(DriverTest, ErrorsReportsAndABlockedScreenFailTheRun) {
    LogIn();
    Log::Error("a fault");
    EXPECT_THAT(FailureOf("wait 0.1"), HasSubstr("logged: a fault"));

    Telemetry::SendIngameReport(EIngameReportType::NotFound, "lost_thing", {});
    EXPECT_THAT(FailureOf("wait 0.1"), HasSubstr("lost_thing"));

    Session.Launch([] {});
    EXPECT_THAT(FailureOf("wait 100"), HasSubstr("nothing to tap"));
    Session.Launch();
}

TEST_F(DriverTest, CallsCanBeMadeToFailToLieAndToLag) {
    LogIn();
    std::vector<std::string> answers;
    const auto call = [&] {
        Backend().CallFunction(
            {"GetBanMeter"}, [&](const backend::FunctionResult& reply) { answers.push_back(ToText(reply.Result)); },
            [&](const backend::Error&) { answers.emplace_back("failed"); });
    };
    Play("fail GetBanMeter\n reply GetBanMeter '{\"A\": 1}'\n slow server 2");
    call();
    call();
    Play("wait 1.5");
    EXPECT_TRUE(answers.empty());
    Play("wait 1");
    EXPECT_THAT(answers, testing::ElementsAre("failed", R"({"A":1})"));
}

TEST_F(DriverTest, ARestartKeepsTheDataTheServerAndTheDate) {
    LogIn();
    const DateTime before = Time::Now();
    Preferences::Get().SetInt("Kept", 7);
    Play("set Tutorial1.Step 5\n skip 3600\n restart");

    EXPECT_EQ(Preferences::Get().GetInt("Kept"), 7);
    EXPECT_EQ(Session.Server().Read(Session.PlayerID()).Tutorial1.Step, 5);
    EXPECT_GE(Time::Now() - before, 1h);
    EXPECT_EQ(Time::Now(), Session.Server().Now());
    EXPECT_THAT(FailureOf("set Mony 5"), HasSubstr("no 'Mony'"));
}

}  // namespace
}  // namespace game
