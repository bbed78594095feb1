#include "game/stage/ui/LevelUp.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "strings/Localization.h"

namespace game {
namespace {

constexpr float LEVEL_UP_TEXT_SHOWING_TIME = 0.5f;
constexpr float LEVEL_UP_TEXT_MOVING_START_TIME = 1.5f;
constexpr float LEVEL_UP_TEXT_MOVING_END_TIME = 2;
constexpr float STARS_SHOWING_START_TIME = 2.3f;
constexpr float STARS_SHOWING_END_TIME = 3.3f;
constexpr float NEW_LEVEL_SHOWING_START_TIME = 3.7f;
constexpr float NEW_LEVEL_SHOWING_END_TIME = 4.7f;
constexpr float LEVEL_UP_TEXT_INITIAL_LOCATION_Y = -250;
constexpr float NEW_LEVEL_STAR_SCALE = 1.5f;

// What a level brings follows the first blank line of its description.
std::optional<std::string> WhatsNewAt(int level) {
    constexpr std::string_view BLANK_LINE = "\n\n";
    const std::string* description = Localization::Find(Format(Formats::LevelDescription, level));
    const size_t gap = description ? description->find(BLANK_LINE) : std::string::npos;
    if (gap == std::string::npos || gap + BLANK_LINE.size() == description->size()) return std::nullopt;
    return description->substr(gap + BLANK_LINE.size());
}

}  // namespace

void LevelUp::Initialize(ContinueHandler onClickedContinue) {
    OnClickedContinue = std::move(onClickedContinue);
    OnShowBegin = Bound(this, &LevelUp::StartAnimation);
    Level = Account().Level;
    WhatsNewStr = WhatsNewAt(Level);

    LevelNumberText->SetText(std::to_string(Level));
    LevelNameText->Show(Format(TextKeys::LevelName, Level));
    for (const auto& star : YellowStarRenderers) star->SetColor(ColorLibrary::LevelStarColor);
    Continue->SetActive(false);
    Pose(0);
}

void LevelUp::StartAnimation() {
    SoundManager::PlayOneShotMusic();
    StartRoutine(Animate());
}

Routine LevelUp::Animate() {
    for (float time = 0; time < NEW_LEVEL_SHOWING_END_TIME; time += Time::Delta()) {
        Pose(time);
        co_await NextFrame();
    }
    Pose(NEW_LEVEL_SHOWING_END_TIME);
    Continue->SetActive(true);
}

void LevelUp::Pose(float time) {
    const auto ramp = [time](float start, float end) { return Utility::LinearGraph(start, 0, end, 1, time, true); };
    const float risen = ramp(LEVEL_UP_TEXT_MOVING_START_TIME, LEVEL_UP_TEXT_MOVING_END_TIME);
    const float earlierLevels = ramp(STARS_SHOWING_START_TIME, STARS_SHOWING_END_TIME);
    const float newLevel = ramp(NEW_LEVEL_SHOWING_START_TIME, NEW_LEVEL_SHOWING_END_TIME);

    Marquee->Alpha = ramp(0, LEVEL_UP_TEXT_SHOWING_TIME);
    Marquee->Owner().Find<RectTransform>()->SetAnchoredPosition(
        {0, std::lerp(LEVEL_UP_TEXT_INITIAL_LOCATION_Y, 0.f, risen)});
    for (const auto& star : WhiteStarRenderers) star->SetOpacity(earlierLevels);
    for (int level = 1; const auto& star : YellowStarRenderers) {
        star->SetOpacity(level < Level ? earlierLevels : level == Level ? newLevel : 0);
        if (level++ == Level) star->Owner().SetLocalScale(std::lerp(NEW_LEVEL_STAR_SCALE, 1.f, newLevel));
    }
    NewRank->Alpha = newLevel;
}

void LevelUp::OnClick_Continue() {
    Invoke(OnClickedContinue, WhatsNewStr);
}

void LevelUp::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(Marquee, WhiteStarRenderers, YellowStarRenderers, NewRank, LevelNumberText, LevelNameText, Continue);
    HANDLERS(OnClick_Continue);
}
REGISTER_COMPONENT(LevelUp, .Needs = "RectTransform");

}  // namespace game
