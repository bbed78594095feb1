/*
 * Plays the computer in the safehouse: answering job mails, and paying VIVUV to find a person by
 * name. SetUp adds a second player, Vera, for the searches to find. A test opens the computer
 * first, then works from the inbox with AskFor or a tap on a message, and judges the result by the
 * texts on screen, the account or the pending notifications.
 */
#include "engine/os/LocalNotifications.h"
#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/frame/sound/SoundManager.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

class ComputerTest : public GameTest {
protected:
    void SetUp() override { Play("start veteran\n player Vera female veteran"); }

    void OpenComputer() { Play("tap GoInside\n tap Computer\n wait 1"); }
    void Back() { Play("tap text 'Back to inbox'\n wait 1"); }
    // Starts from the inbox, so a second request in the same test needs Back() first.
    void AskFor(std::string_view name) {
        Play("tap Inbox/VIVUV\n tap text 'I need someone found.'\n tap FreeTextInput");
        Play(Format("type '{0}'\n key Return", name));
    }
};

TEST_F(ComputerTest, AnAnswerThatFailsSaysSoInTheChatAndLeavesTheOfferOpen) {
    Play("offer easy");
    OpenComputer();
    // All four mishaps use the same offer, so each round also proves that the one before left it
    // open to be answered again.
    for (const char* mishap :
         {"fail AnswerMail", "reply AnswerMail null", "reply AnswerMail 3", "reply AnswerMail 9"}) {
        Play(Format("{0}\n tap Message0\n tap text 'Consider it done.'\n until InfoWarning\n wait 3", mishap));
        EXPECT_FALSE(IsShown("OK") || IsShown("History/Loading") || IsTextShown("Consider")) << mishap;
        Back();
        EXPECT_FALSE(Account().ComputerInbox.Messages.at(0).bIsAccepted) << mishap;
    }
}

TEST_F(ComputerTest, AnAcceptanceIsAnsweredThreeSecondsAfterItIsTyped) {
    Play("offer easy");
    OpenComputer();
    // The reply may not show 2.8 s after the loading sign appears and must show within another 0.4
    // s, which pins the delay between 2.8 and 3.2 s.
    Play(
        "tap Message0\n tap text 'Consider it done.'\n until History/Loading\n wait 2.8\n expect no text 'clock is "
        "running'");
    Play("until text 'clock is running' 0.4");
}

TEST_F(ComputerTest, AJobOfMoreThanAnHourShowsItsHours) {
    Play("tune HitmanJobTimeLimit '{\"Minutes\": 66}'\n offer easy accepted");
    OpenComputer();
    // Of 66 minutes a little is gone by the time the chat is open, hence 01:05. Ten minutes later
    // less than an hour is left, and the text starts with the minutes.
    Play("tap Message0\n until text 'Time left: 01:05:'\n skip 600\n until text 'Time left: 55:'");
}

TEST_F(ComputerTest, ATypedNameIsBoundedAndShownAsItStands) {
    OpenComputer();
    AskFor("<b>Vera</b> and a great many other words");
    // The name is cut after 25 characters, and the tags count: 11 for the marked name and 14 for
    // the rest up to the m. They must appear as typed, not as bold text.
    Play("until text 'There is no <b>Vera</b> and a great m.'");
    Back();
    AskFor("mARLOWE");
    Play("until text 'Try a mirror'");
}

TEST_F(ComputerTest, NoNameIsNotSent) {
    OpenComputer();
    // AskFor already presses Return on the blank, and the tap on SendButton tries the other way to
    // send it. The field must still take a real name afterwards.
    AskFor(" ");
    Play("tap SendButton\n expect text 'Forget I asked.'\n type Vera\n key Return\n until text 'Can be done'");
}

TEST_F(ComputerTest, ADealIsBookedAlthoughTheComputerIsShutBeforeTheAnswer) {
    OpenComputer();
    AskFor("Vera");
    // The answer takes 4 s and the wait is 5 s, so it arrives when the computer is already shut.
    Play("until text 'Can be done'\n slow server 4\n tap text \"I'll pay with coins.\"\n tap Shutdown\n wait 5");
    EXPECT_EQ(Account().ComputerVIVUV.State, EVIVUVState::Deal);
    EXPECT_EQ(LocalNotifications::Get().GetPending().at(Notifications::VIVUV).Text.find("We found Vera"), 0);
    const AudioSource& effects = *SoundManager::Singleton->Owner().FindAllInChildren<AudioSource>().back();
    EXPECT_FALSE(effects.IsPlaying()) << "the keyboard is still rattling";
    Play("tap Computer\n wait 1\n tap Inbox/VIVUV\n until text 'Searching for Vera'");
}

TEST_F(ComputerTest, OnlyWhatThePlayerCanPayIsOfferedAndAStaleBalanceIsCorrected) {
    // The restart lets the game learn that there are no coins, but the money is changed only after
    // it. The game therefore still offers to take money, and the refusal has to bring the true
    // balance of 5.
    Play("set Coins 0\n restart\n wait 1\n set Money.Cash 5\n set Money.Safe 0");
    OpenComputer();
    AskFor("Vera");
    Play(
        "until text 'Can be done'\n expect no text 'with coins'\n tap text \"I'll pay with money.\"\n until "
        "InfoWarning");
    EXPECT_EQ(Account().GetTotalMoney(), 5);
}

TEST_F(ComputerTest, ThePartnerIsNotToldWhereTheyAre) {
    Play("marry Vera\n restart");
    OpenComputer();
    // Typed in other capitals than the marriage was made with, so the partner must be recognised
    // regardless of case.
    AskFor("VERA");
    Play("tap text 'Deal.'\n tap text 'My partner.'\n until text 'They know where they are'");
}

TEST_F(ComputerTest, APenaltyTakesThePlayerFromTheComputer) {
    OpenComputer();
    // Set while the computer is open, so the game can learn of the penalty only from a later
    // exchange with the server.
    Play("set Penalties.HospitalEnd 1749650000000");
    AskFor("Vera");
    Play("at HospitalRoom\n expect no ComputerUI");
}

}  // namespace
}  // namespace game
