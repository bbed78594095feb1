#include "game/stage/tutorial/Tutorial.h"

#include "engine/input/Input.h"
#include "engine/text/Unicode.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ServerCall.h"
#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"
#include "game/stage/ui/UIManager.h"
#include "strings/API.h"
#include "strings/Tutorial.h"

namespace game {
namespace {

constexpr float WRITE_SPEED = 0.02f;
constexpr float HIGHLIGHT_SPEED = 1;
constexpr float DIM_ALPHA = 0.25f;
constexpr float BRIGHT_ALPHA = 0.75f;
// What is still to be typed is there already, so that no word jumps to the next line half way through.
constexpr std::string_view UNSEEN = "<color=#00000000>{0}</color>";
constexpr std::string_view NEXT_KEY = "Return";
constexpr std::string_view CLOSE_KEY = "Escape";
constexpr int BITS_IN_FIRST_WORD = 31;

std::pair<int&, int> SeenBit(ETutorialType type) {
    AccountManager& account = Account();
    const int number = static_cast<int>(type);
    if (number < BITS_IN_FIRST_WORD) return {account.Tutorial2, number};
    return {account.Tutorial3, number - BITS_IN_FIRST_WORD};
}

auto PagesOf(ETutorialType type) {
    return TutorialKeys::TutorialTexts.at(static_cast<size_t>(type));
}

}  // namespace

bool Tutorial::HasSeen(ETutorialType type) {
    const auto [word, bit] = SeenBit(type);
    return Utility::CheckNthBit(word, bit);
}

void Tutorial::Show(ETutorialType type) {
    if (HasSeen(type)) return;
    CurrentType = type;
    CurrentIndex = 0;
    IconAlpha = DIM_ALPHA;
    bIsSkipping = Glow.bIsRising = true;
    const auto placement = std::ranges::find_if(
        Placements, [type](const Placement& each) { return std::ranges::count(each.Types, type); });
    const Placement& chosen = placement == Placements.end() ? Placement{} : *placement;
    Bar->SetAnchoredPosition(chosen.Shift);
    Hud = chosen.bHoldsMessages ? HudHold{EHud::Messages} : HudHold{};
    Owner().SetActive(true);
    StartWriting();
}

void Tutorial::NextIndex() {
    ++CurrentIndex < PagesOf(CurrentType).size() ? StartWriting() : Finish();
}

void Tutorial::Finish() {
    Writer.Stop();
    const auto [word, bit] = SeenBit(CurrentType);
    Utility::AddNthBit(word, bit);
    UIManager::DelayInput();
    CallServer(API::UpdateTutorial, {{"Type", CurrentType}});
    Owner().SetActive(false);
    Hud = {};
}

void Tutorial::StartWriting() {
    Writer.Stop();
    Writer = StartRoutine(Write(Localization::Text(PagesOf(CurrentType)[CurrentIndex])));
}

// By the clock rather than a character a frame, so that the pace is the same at every frame rate.
Routine Tutorial::Write(std::string text) {
    const size_t length = CountCodePoints(text);
    const double start = Time::Elapsed();
    for (size_t written = 0; written < length;) {
        written = 1 + static_cast<size_t>((Time::Elapsed() - start) / WRITE_SPEED);
        const std::string typed(FirstCodePoints(text, written));
        TutorialText->SetText(typed + Format(UNSEEN, text.substr(typed.size())));
        co_await NextFrame();
    }
}

void Tutorial::OnFrame() {
    IconAlpha = Glow.Step(IconAlpha, DIM_ALPHA, BRIGHT_ALPHA, HIGHLIGHT_SPEED);
    TutorialIcon->SetColor(TutorialIcon->GetColor().WithAlpha(IconAlpha));

    const bool bIsClosing = Input::WasKeyPressed(CLOSE_KEY);
    const bool bIsTouching = bIsClosing || !Input::Touches().empty() || Input::WasKeyPressed(NEXT_KEY);
    if (!std::exchange(bIsSkipping, bIsTouching) && bIsTouching) bIsClosing ? Finish() : NextIndex();
    // What closes a popup over the bar must not turn a page that nobody has read.
    bIsSkipping |= UIManager::IsShowingPopup();
}

void Tutorial::Placement::Describe(Fields& fields) {
    FIELDS(Types, Shift, bHoldsMessages);
}

void Tutorial::Describe(Fields& fields) {
    FIELDS(Placements, Bar, TutorialIcon, TutorialText);
}
REGISTER_COMPONENT(Tutorial);

}  // namespace game
