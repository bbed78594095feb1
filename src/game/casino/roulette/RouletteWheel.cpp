/*
 * Turns the wheel, sends the ball round it and into the pocket of a given number, and then shows
 * that number on a plate that fades. The ball hangs from BallOffset, which sets its angle, while
 * its own local position sets how far out it runs. Its angles are relative to the turning wheel,
 * which is why a pocket has one fixed angle. A round goes through Launch, then Roll once a frame,
 * then DropInto, which starts the plate's routine itself.
 */
#include "game/casino/roulette/RouletteWheel.h"

#include "engine/templates/Fields.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/Utility.h"
#include "rules/casino/Roulette.h"

namespace game {
namespace {

using Utility::LinearGraph;

constexpr std::string_view DOUBLE_ZERO = "00";
constexpr float FULL_TURN = 360;

// Degrees a second. The ball's are against the wheel, so at its slowest it stands still on the table.
constexpr float CIRCLE_SPEED = 100;
constexpr float BALL_OFFSET_OUTSIDE_SPEED = 250;
constexpr float BALL_OFFSET_INSIDE_SPEED = 120;
constexpr float BALL_OFFSET_MIN_SPEED = 100;
// It slows down over so many degrees before its pocket.
constexpr float BALL_OFFSET_STOP_ANGLE_THRESHOLD = 100;

constexpr float BALL_IN_TIME = 0.75f;
constexpr float BALL_MOVEMENT_TIME = 1.5f;
constexpr Vec3 BALL_OUT_LOCATION{0, 2.3f};
constexpr Vec3 BALL_IN_LOCATION{0, 1.42f};

constexpr float RESULT_SHOW_TIME = 3;
constexpr float RESULT_FADE_OUT_TIME = 4;

// The angle of each pocket, from "00" and 0 up to 36.
constexpr auto NUMBER_ROTATIONS = std::to_array<float>(
    {-180,    0,       -170.4f, -350.6f, -132.5f, -312.7f, -94.3f,  -274.7f, -56.9f,  -236.5f, -19,     -198.5f, -47.7f,
     -227.1f, -161.2f, -341.2f, -123.2f, -303.2f, -85.4f,  -265.6f, -246.1f, -66.6f,  -283.9f, -104.1f, -322.2f, -142,
     -208,    -28.6f,  -189.2f, -9.7f,   -217.5f, -38.3f,  -255.8f, -76.2f,  -293.6f, -113.7f, -331.9f, -151.6f});

Color ColorOf(int number) {
    if (number <= 0) return ColorLibrary::RouletteGreen;
    return Roulette::IsRed(number) ? ColorLibrary::RouletteRed : ColorLibrary::UIBlackNoAlpha;
}

}  // namespace

void RouletteWheel::OnFrame() {
    Circle->SetLocalAngle(WrapAngle(Circle->LocalAngle() + CIRCLE_SPEED * Time::Delta()));
}

void RouletteWheel::Launch() {
    HideResult();
    Ball->SetActive(true);
    Ball->SetLocalPosition(BALL_OUT_LOCATION);
    BallOffset->SetRotation({});
}

void RouletteWheel::Roll() {
    MoveBall(BALL_OFFSET_OUTSIDE_SPEED * Time::Delta());
}

void RouletteWheel::MoveBall(float degrees) {
    BallOffset->SetLocalAngle(WrapAngle(BallOffset->LocalAngle() - degrees));
}

Routine RouletteWheel::DropInto(int number) {
    for (float time = 0; time < BALL_MOVEMENT_TIME; time += Time::Delta()) {
        // The ball is in after 0.75 seconds, and the min holds it there while it goes on slowing
        // for another 0.75.
        Ball->SetLocalPosition(Lerp(BALL_OUT_LOCATION, BALL_IN_LOCATION, std::min(time / BALL_IN_TIME, 1.f)));
        MoveBall(Lerp(BALL_OFFSET_OUTSIDE_SPEED, BALL_OFFSET_INSIDE_SPEED, time / BALL_MOVEMENT_TIME) * Time::Delta());
        co_await NextFrame();
    }

    // The table begins with "00", whose number is -1, so 0 is entry 1 and 36 is entry 37.
    const float pocket = NUMBER_ROTATIONS.at(number - Roulette::DOUBLE_ZERO_NUMBER);
    // The wrapped difference may be 0, and the added turn then still gives the ball 360 degrees to
    // go.
    float remainingAngle = WrapAngle(BallOffset->LocalAngle() - pocket) + FULL_TURN;
    while (true) {
        // With 50 degrees left the speed is 110, half way between 120 and 100.
        const float step = Time::Delta() * LinearGraph(0, BALL_OFFSET_MIN_SPEED, BALL_OFFSET_STOP_ANGLE_THRESHOLD,
                                                       BALL_OFFSET_INSIDE_SPEED, remainingAngle, true);
        remainingAngle -= step;
        if (remainingAngle <= Utility::MovementTolerance) break;
        MoveBall(step);
        co_await NextFrame();
    }
    // The last bit of the way is set and not rolled, so no rounding from the steps stays in the
    // resting angle.
    BallOffset->SetLocalAngle(pocket);
    // It runs by itself, so DropInto ends without waiting for the plate, and the handle lets
    // HideResult cut it short.
    ShowingResult = StartRoutine(ShowResult(number));
}

Routine RouletteWheel::ShowResult(int number) {
    ResultText->SetText(number == Roulette::DOUBLE_ZERO_NUMBER ? std::string(DOUBLE_ZERO) : std::to_string(number));
    ResultBackgroundRenderer->Owner().SetActive(true);
    for (float time = 0; time < RESULT_FADE_OUT_TIME; time += Time::Delta()) {
        // Full for the first 3 seconds, then 0.5 at 3.5 and gone at 4.
        const float opacity = LinearGraph(RESULT_SHOW_TIME, 1, RESULT_FADE_OUT_TIME, 0, time, true);
        ResultBackgroundRenderer->SetColor(ColorOf(number).WithAlpha(opacity));
        ResultText->SetOpacity(opacity);
        co_await NextFrame();
    }
    HideResult();
}

void RouletteWheel::HideResult() {
    ShowingResult.Stop();
    ResultBackgroundRenderer->Owner().SetActive(false);
}

void RouletteWheel::Describe(Fields& fields) {
    FIELDS(Circle, BallOffset, Ball, ResultBackgroundRenderer, ResultText);
}
REGISTER_COMPONENT(RouletteWheel);

}  // namespace game
