/*
 * Spawns the figures at the windows, gives each a random pastime, offset and mostly a random
 * outfit, and keeps them in `Characters`, with the wanted one also in `Target`. Spawning and
 * dressing end in callbacks, so `Add` and `TakePortrait` sign up with the caller's `PendingLoads`
 * first and report to it once the figure is dressed. The portrait is a second figure that copies
 * what `Target` wears, so the target has to be spawned and dressed before it is asked for. The
 * clue is read back from the target's animation, not from a stored choice.
 */
#include "game/combat/sniper/SniperCrowd.h"

#include <algorithm>

#include "game/avatar/FigureProps.h"
#include "game/frame/ColorLibrary.h"
#include "game/stage/GameManager.h"
#include "strings/Characters.h"

namespace game {
namespace {

namespace Kinds = StringLibrary::Characters;
using enum EAnimationState;

constexpr float MALE_LOCATION_Y = -0.13f;
constexpr float FEMALE_LOCATION_Y = -0.15f;
constexpr float CHARACTER_SCALE = 0.04f;
constexpr float MOST_SHIFT = 0.04f;
constexpr float WOMEN_PERCENT = 25;

// The wall hides them, however somebody falls.
constexpr std::array<std::string_view, 3> BELOW_THE_SILL{"LeftShin", "RightShin", "Shadow"};

constexpr Vec3 TARGET_RENDER_LOCATION{0, -2, 10};
// The negative x mirrors the double from left to right.
constexpr Vec3 TARGET_RENDER_SCALE{-1, 1, 1};

// What somebody at a window is doing, and how the clue puts it.
struct Pastime {
    EAnimationState State;
    std::string_view Words;
};
// `Clue` falls back on the last entry, so `Idle` has to stay at the end.
constexpr std::array<Pastime, 5> TARGET_ACTIONS{{{Phone, "on_phone"},
                                                 {Texting, "texting"},
                                                 {Smoke, "smoking"},
                                                 {DrinkAndTalk, "drinking"},
                                                 {Idle, "just_standing"}}};

// The items from which one gender of the crowd is dressed.
struct Wardrobe {
    std::vector<std::string_view> Hair, Top, Bottom;
};
const Wardrobe MALE_WARDROBE{{"MaleHair01", "MaleHair02"}, {"08_022", "08_023", "08_027", "08_028"}, {"08_024"}};
const Wardrobe FEMALE_WARDROBE{{"FemaleHair02", "FemaleHair03"}, {"08_004", "08_007"}, {"08_005"}};

// A quarter are women. The other 75 percent are split by a second draw, which makes 37.5 percent
// for each kind of man if it is even.
std::string_view DrawBystander() {
    if (Utility::GetRandomBooleanPercent(WOMEN_PERCENT)) return Kinds::FemaleCharacter_Side;
    return Utility::GetRandomBoolean() ? Kinds::MaleCharacter_Side : Kinds::CivilianMale;
}

// Draws one piece from each of the three lists, each in a colour of its own. `onDressed` waits for
// all three loads, and is handed over only after each of them has been expected.
void Dress(Character& figure, Action onDressed) {
    const auto anyColor = [] { return ColorLibrary::GetRandomColorNoAlpha(100, 200); };
    const Wardrobe& wardrobe = figure.Gender == EGender::Female ? FEMALE_WARDROBE : MALE_WARDROBE;
    PendingLoads loads;
    figure.UpdateCustomization(Utility::GetRandomAmong(wardrobe.Hair), anyColor(), loads.Expect());
    figure.UpdateClothes(Utility::GetRandomAmong(wardrobe.Top), anyColor(), loads.Expect());
    figure.UpdateClothes(Utility::GetRandomAmong(wardrobe.Bottom), anyColor(), loads.Expect());
    loads.WhenAllDone(std::move(onDressed));
}

// Copies the items and colours that the model wears at this moment, so a model that is still being
// dressed would give an incomplete copy. The two groups of slots go separately, since each has its
// own update call and its own colour field.
void DressAlike(Character& figure, const Character& model, Action onDressed) {
    PendingLoads loads;
    for (const auto* piece : model.Worn(Character::CUSTOMIZATION_SLOTS)) {
        figure.UpdateCustomization(piece->ItemID, piece->CustomizationColor, loads.Expect());
    }
    for (const auto* piece : model.Worn(Character::CLOTHES_SLOTS)) {
        figure.UpdateClothes(piece->ItemID, piece->ClothesColor, loads.Expect());
    }
    loads.WhenAllDone(std::move(onDressed));
}

}  // namespace

void SniperCrowd::Add(Object& window, int order, bool bIsTarget, PendingLoads& loads) {
    // The target has a fixed kind, the same that `TakePortrait` spawns, so that its clothes suit
    // the double.
    const std::string_view kind = bIsTarget ? Kinds::MaleCharacter_Side : DrawBystander();
    // `Expect` runs while the lambda is being made, before the spawn is asked for, so `loads`
    // already counts a figure that has yet to arrive.
    const auto onSpawned = [this, kind, order, bIsTarget, onDressed = loads.Expect()](Character& figure) {
        Characters.emplace_back(&figure);
        if (bIsTarget) Target = &figure;
        Arrange(figure, order);
        // A `CivilianMale` keeps the look it spawns with and reports at once. The others report
        // when their pieces have loaded.
        kind == Kinds::CivilianMale ? onDressed() : Dress(figure, onDressed);
    };
    GameManager::Instance->SpawnForGameplay<Character>(kind, window, Bound(this, onSpawned));
}

void SniperCrowd::Arrange(Character& figure, int order) const {
    for (const std::string_view part : BELOW_THE_SILL) figure.Owner().FindChild(part)->SetActive(false);
    figure.UpdateLayerOrder(order, order);
    const EAnimationState state = Utility::GetRandomAmong(TARGET_ACTIONS).State;
    figure.AnimInstance->UpdateAnimationState(state);
    // Two figures with the same pastime would otherwise move in step.
    figure.AnimInstance->PlayAtRandomFrame();
    // Only a drinker is given the bottle. The rest pass an empty sprite.
    GiveHandProp(figure, state, state == DrinkAndTalk ? BottleSprite : Sprite());

    // A figure stands back from the middle, so that what it holds is in view.
    const float side = Utility::GetRandomBoolean() ? 1 : -1;
    const float height = figure.Gender == EGender::Female ? FEMALE_LOCATION_Y : MALE_LOCATION_Y;
    // One sign both shifts and mirrors the figure. With a side of -1 and a draw of 0.03 it stands
    // at x -0.03 with an x scale of -0.04.
    figure.Owner().SetLocalPlacement({side * Random::Play().Range(0.f, MOST_SHIFT), height}, {},
                                     {side * CHARACTER_SCALE, CHARACTER_SCALE, 1});
}

void SniperCrowd::TakePortrait(Object& camera, PendingLoads& loads) {
    const auto onSpawned = [this, onDressed = loads.Expect()](Character& figure) {
        figure.Owner().SetLocalPlacement(TARGET_RENDER_LOCATION, {}, TARGET_RENDER_SCALE);
        figure.AnimInstance->UpdateAnimationState(NoMovement);
        // The double is frozen, so that the photo is a still. It is not added to `Characters`
        // either, so `ShowClosely` leaves it alone.
        figure.AnimInstance->AnimController->Speed = 0;
        // `Target` is read when the double arrives, not when the portrait is asked for.
        DressAlike(figure, *Target, onDressed);
    };
    GameManager::Instance->SpawnForGameplay<Character>(Kinds::MaleCharacter_Side, camera, Bound(this, onSpawned));
}

void SniperCrowd::ShowClosely(bool bIsClose) {
    // This reaches only the figures that have spawned by now. One that arrives later is not
    // changed until the next call.
    for (const auto& figure : Characters) figure->AnimInstance->AnimController->FramesPerPose = bIsClose ? 1 : 2;
}

// Needs a spawned target. One that is in `Texting` gives "texting", and one in a state outside the
// table gives "just_standing".
std::string_view SniperCrowd::Clue() const {
    const auto action = std::ranges::find(TARGET_ACTIONS, Target->AnimInstance->GetAnimationState(), &Pastime::State);
    return (action == TARGET_ACTIONS.end() ? TARGET_ACTIONS.back() : *action).Words;
}

void SniperCrowd::Describe(Fields& fields) {
    FIELDS(BottleSprite);
}
REGISTER_COMPONENT(SniperCrowd);

}  // namespace game
