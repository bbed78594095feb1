#pragma once

#include "engine/render/SpriteRenderer.h"
#include "engine/text/TextComponent.h"
#include "game/frame/Game.h"

namespace game {

// The roulette's wheel, which turns for as long as it is in view, with its ball and the plate that shows the number.
class RouletteWheel : public Component {
public:
    // The ball's way, in this order. It goes round the rim with each call of `Roll`.
    void Launch();
    void Roll();
    Routine DropInto(int number);

    void TakeBallOut() { Ball->SetActive(false); }
    void HideResult();

    void Describe(Fields& fields) override;

private:
    void OnFrame() override;
    void MoveBall(float degrees);
    Routine ShowResult(int number);

    Ref<Object> Circle;
    // At the wheel's centre, and turning with it. The ball is its child.
    Ref<Object> BallOffset;
    Ref<Object> Ball;
    Ref<SpriteRenderer> ResultBackgroundRenderer;
    Ref<TextComponent> ResultText;

    RoutineHandle ShowingResult;
};

}  // namespace game
