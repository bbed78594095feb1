/*
 * Takes a free spin from the tap to the prize. OnClick checks the cooldown and the garage, Pull
 * locks the input and starts the request and the turning, and OnRequestSuccess stores Prize and
 * Section before it calls Decide. Spin keeps the wheel moving until IsStopping, then brakes it
 * into the stored section and presents the prize. NextTimes.WheelSpin in the account ties this
 * together: CloseFor books it, and IsAvailable and ShowCooldown read it.
 */
#include "game/casino/wheel/SpinWheel.h"

#include "engine/core/Parse.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Storage.h"
#include "game/account/calls/Booking.h"
#include "game/avatar/Character.h"
#include "game/frame/Configurations.h"
#include "game/frame/Utility.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "game/stage/ui/UIManager.h"
#include "game/stage/world/InputHandler.h"
#include "strings/API.h"
#include "strings/Popup.h"

namespace game {
namespace {

constexpr int MIN_SPIN_SECONDS = 5;
// The wheel waits for the player's hand, and is at full speed a moment later.
constexpr float SPIN_DELAY = 1;
// A point in time counted from the start, like SPIN_DELAY, so the climb from 0 to full speed takes
// only 0.2 seconds.
constexpr float ACCELERATION_TIME = 1.2f;
constexpr float SPIN_MAX_SPEED = 200;
// It slows down over so many degrees, and is at rest when so few are left.
constexpr float STOP_ANGLE_THRESHOLD = 300;
constexpr float REST_ANGLE = 0.15f;

constexpr float FULL_TURN = 360;
constexpr float SECTION_ANGLE = FULL_TURN / WHEEL_SECTIONS;
// It never stops so near a border that there could be an argument.
constexpr float BORDER_MARGIN = 5;

const ReplyLadder WHEEL_LADDER{
    .Function = API::SpinWheel,
    .Errors = {PopupKeys::CasinoWheelError, PopupKeys::CasinoWheelExeError, PopupKeys::CasinoWheelExeErrorReturnInt,
               PopupKeys::CasinoWheelExeErrorReturnJson, PopupKeys::CasinoWheelExeErrorReturnJsonInt,
               PopupKeys::CasinoWheelExeErrorReturnJsonIntParse},
    .Codes = {{0, PopupKeys::CasinoWheelExeErrorType, EReport::Bug},
              {1, PopupKeys::CasinoWheelExeErrorContainer, EReport::Bug},
              {2, PopupKeys::CasinoWheelExeErrorVehicle, EReport::Bug},
              {3, PopupKeys::CasinoWheelExeErrorItem, EReport::Bug}}};

bool IsAvailable() {
    return Account().NextTimes.WheelSpin <= Time::Now();
}

void EndTutorial() {
    TutorialManager::Instance->SayWhenClear(ETutorialType::TutEnd);
    TutorialManager::Instance->UpdateTutorial(TutorialSteps::FINISHED, true);
}

}  // namespace

void SpinWheel::Initialize(Action onReady) {
    const std::vector<Prize_Json>& prizes = Account().CasinoWheel.Prizes;
    // The shorter list sets the count, so a surplus of prizes or icons is passed over. Each icon
    // used needs a text at the same index, or at() in Label throws.
    for (size_t i = 0; i < std::min(prizes.size(), PrizeIcons.size()); ++i) Label(i, prizes[i]);
    ShowCooldown();
    onReady();
}

void SpinWheel::Label(size_t section, const Prize_Json& prize) {
    const auto amount = [&](const Sprite& icon) {
        PrizeIcons[section]->SetSprite(icon);
        PrizeTexts.at(section)->UpdateText(Format(Formats::Number, TryParse<int64_t>(prize.Data).value_or(0)), true);
    };
    const auto item = [&](const Sprite& icon, std::string_view name) {
        PrizeIcons[section]->SetSprite(icon);
        PrizeTexts.at(section)->UpdateText(name);
    };
    switch (static_cast<EWheelSection>(prize.Type)) {
        case EWheelSection::Money: return amount(CashIcon);
        case EWheelSection::Coins: return amount(CoinsIcon);
        case EWheelSection::Experience: return amount(XPIcon);
        case EWheelSection::Container:
            if (prize.Data == YELLOW_CONTAINER_PRIZE_KEY) return item(YellowContainerIcon, YELLOW_CONTAINER_PRIZE_KEY);
            // Whatever is not the yellow key is shown as the green container, and below, whatever
            // is not the car key as the motorcycle.
            return item(ContainerIcon, GREEN_CONTAINER_PRIZE_KEY);
        case EWheelSection::Vehicle:
            if (prize.Data == CAR_PRIZE_KEY) return item(CarIcon, CAR_PRIZE_KEY);
            return item(MotorcycleIcon, MOTORCYCLE_PRIZE_KEY);
    }
}

void SpinWheel::OnClick(const TapHit&) {
    if (IsSpinning()) return;
    if (!IsAvailable()) {
        // Whoever quit during their first spin has had it, and must not be kept in the tutorial until the next.
        if (!TutorialManager::IsCompleted()) EndTutorial();
        return;
    }

    backend::FunctionRequest request = MakeRequest(API::SpinWheel);
    if (!Storage::Garage().IsFull()) return Pull(request);
    request.bLogEvent = Configurations::bDebugRequests;
    AskFirst(PopupKeys::CasinoWheelGarageFull, Bound(this, &SpinWheel::Pull, request));
}

void SpinWheel::Pull(const backend::FunctionRequest& request) {
    UIManager::HideLoading();
    Hud = {EHud::MenuBar};
    Winner->SetActive(false);
    // This needs a SetBusy(false) on each way out, or the input stays off: Spin hands it to
    // Present as the callback, and OnAbandoned calls it.
    SetBusy(true);
    GameManager::Instance->CurrentCharacter->AnimInstance->UpdateAnimationState(EAnimationState::Spin);
    StartSpin(WHEEL_LADDER, request, MIN_SPIN_SECONDS);
}

bool SpinWheel::OnRequestSuccess(const Reply& reply) {
    if (reply.Code()) return false;
    if (!reply.Has(JsonKeys::Result)) {
        // Without a result the reply carries a time to wait. It is booked as the cooldown, and
        // Decide is not called, as there is no section to stop at.
        CloseFor(reply.Require<TimeSpan>(JsonKeys::Time));
        ShowOutcome(PopupKeys::CasinoWheelExeErrorTime, Bound(this, &SpinWheel::Abandon));
        // The first spin has been had, and it was only its answer that got lost.
        if (!TutorialManager::IsCompleted()) EndTutorial();
        return true;
    }
    const auto section = reply.Int(JsonKeys::Section);
    // Claim puts a won item into the account at once, so it is asked only if the reply also names
    // a section.
    const auto prize = section ? WheelPrize::Claim(reply) : std::nullopt;
    if (!prize) return false;
    Prize = *prize;
    Section = *section;
    Decide();
    return true;
}

Routine SpinWheel::Spin() {
    for (float time = 0; !IsStopping(); time += Time::Delta()) {
        Turn(Utility::LinearGraph(SPIN_DELAY, 0, ACCELERATION_TIME, SPIN_MAX_SPEED, time, true) * Time::Delta());
        co_await NextFrame();
    }
    // The section is settled by now, and chance only picks the spot inside it. Section 0 starts at
    // angle 0 of the wheel, which is also how WheelIndicator counts.
    const float rest = Section * SECTION_ANGLE + Random::Looks().Range(BORDER_MARGIN, SECTION_ANGLE - BORDER_MARGIN);
    // Turn lowers the angle, so the way left is the current angle minus the resting one. The extra
    // turn leaves room to brake: from 90 to 30 degrees it is 60 + 360 = 420.
    for (float remainingAngle = WrapAngle(Wheel->LocalAngle() - rest) + FULL_TURN; remainingAngle > REST_ANGLE;) {
        // Full speed lasts until 300 degrees are left, then falls in proportion, to 100 degrees a
        // second at 150. Braking like this never quite reaches zero, hence REST_ANGLE; the last
        // 300 degrees take about 11 seconds.
        const float step = SPIN_MAX_SPEED * std::min(remainingAngle / STOP_ANGLE_THRESHOLD, 1.f) * Time::Delta();
        Turn(step);
        remainingAngle -= step;
        co_await NextFrame();
    }

    // The middle of the section, which for section 2 is minus 2.5 section angles. The sign is
    // opposite to that of the wheel's resting angle.
    Winner->SetLocalAngle(-(Section + 0.5f) * SECTION_ANGLE);
    Winner->SetActive(true);
    Confetti->Play();
    CloseFor(Account().CooldownTimes.WheelSpin);
    Prize.Present(Bound(this, &SpinWheel::SetBusy, false));
    Hud = {};
    EndTutorial();
}

// Clockwise.
void SpinWheel::Turn(float degrees) {
    Wheel->SetLocalAngle(WrapAngle(Wheel->LocalAngle() - degrees));
}

void SpinWheel::OnAbandoned() {
    SetBusy(false);
    Hud = {};
}

void SpinWheel::SetBusy(bool bIsBusy) {
    GameManager::Instance->Inputs->bIsActive = !bIsBusy;
    Invitation->SetActive(!bIsBusy);
}

void SpinWheel::CloseFor(TimeSpan cooldown) {
    BookCooldown(Account().NextTimes.WheelSpin, cooldown, Notifications::SPIN);
    ShowCooldown();
}

void SpinWheel::ShowCooldown() {
    SpinText->SetActive(IsAvailable());
    // The method is its own callback, so the text and the place's hints change when the time is
    // up, without a tap.
    CountdownText->ShowUntil(Account().NextTimes.WheelSpin, Bound(this, &SpinWheel::ShowCooldown));
    GameManager::Instance->CurrentPlace->RefreshHints();
}

void SpinWheel::Describe(Fields& fields) {
    FIELDS(CashIcon, CoinsIcon, XPIcon, ContainerIcon, YellowContainerIcon, MotorcycleIcon, CarIcon);
    FIELDS(Wheel, Winner, Invitation, SpinText, PrizeIcons, PrizeTexts, CountdownText, Confetti);
}
REGISTER_COMPONENT(SpinWheel);

}  // namespace game
