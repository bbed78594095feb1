#include "game/frame/world/FloatingText.h"

#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"
#include "strings/Gameplay.h"

namespace game {
namespace {

constexpr float FRAMES_A_SECOND = 60;
constexpr float RISE_SPEED = 0.01f;
constexpr float FADE_START = 0.5f;
constexpr float FADE_END = 1;

}  // namespace

void FloatingText::Initialize(const std::string& text, Color color) {
    Transitioning.Stop();
    bIsTransitionDone = false;
    CurrentColor = color;
    Text->SetText(text);
    Text->SetColor(color);
}

void FloatingText::SetupTransition(Vec3 start, Vec3 direction, float movementSpeed, float transitionStartTime,
                                   float transitionEndTime) {
    Owner().SetPosition(start);
    bIsTransitionDone = false;
    Transitioning.Stop();
    Transitioning =
        StartRoutine(Transition(direction * movementSpeed * FRAMES_A_SECOND, transitionStartTime, transitionEndTime));
}

Routine FloatingText::Transition(Vec3 velocity, float startTime, float endTime) {
    for (float time = 0; time < endTime;) {
        co_await NextFrame();
        time += Time::Delta();
        Owner().SetPosition(Owner().Position() + velocity * Time::Delta());
        Text->SetColor(CurrentColor.WithAlpha(Utility::LinearGraph(startTime, 1, endTime, 0, time, true)));
    }
    bIsTransitionDone = true;
}

void FloatingText::Describe(Fields& fields) {
    fields.Add("Display", Text);
}
REGISTER_COMPONENT(FloatingText);

void FloatingTextPool::Initialize(int initialSize, int incrementSize, Object* parent, int sortingOrder) {
    ObjectPool::Initialize(GameplayKeys::FloatingText, initialSize, incrementSize, parent,
                           [sortingOrder](FloatingText& text, ObjectPoolNode& node) {
                               text.Text->SetSortingOrder(sortingOrder);
                               node.SetCondition([text = Ref(&text)] { return text->bIsTransitionDone; });
                           });
}

FloatingText* FloatingTextPool::Show(const std::string& text, Color color, Vec3 start) {
    FloatingText* floating = GetObjectFromPool();
    if (!floating) return nullptr;
    floating->Initialize(text, color);
    floating->SetupTransition(start, {0, 1}, RISE_SPEED, FADE_START, FADE_END);
    return floating;
}

}  // namespace game
