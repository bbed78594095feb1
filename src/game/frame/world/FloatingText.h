#pragma once

#include "engine/text/WorldText.h"
#include "game/frame/assets/ObjectPool.h"

namespace game {

// A text in the world that drifts and fades: money taken, a score.
class FloatingText : public Component {
public:
    void Initialize(const std::string& text, Color color);
    // It moves by `movementSpeed` in a frame of a sixtieth of a second, and fades between the two times.
    void SetupTransition(Vec3 start, Vec3 direction, float movementSpeed, float transitionStartTime,
                         float transitionEndTime);

    Ref<WorldText> Text;
    bool bIsTransitionDone = false;

    void Describe(Fields& fields) override;

private:
    Routine Transition(Vec3 velocity, float startTime, float endTime);

    Color CurrentColor;
    RoutineHandle Transitioning;
};

// The usual pool of them: texts that rise from a point for a second.
class FloatingTextPool : public ObjectPool<FloatingText> {
public:
    void Initialize(int initialSize, int incrementSize, Object* parent, int sortingOrder);
    // Null when the pool is dry, and then nothing is shown.
    FloatingText* Show(const std::string& text, Color color, Vec3 start);
};

}  // namespace game
