#include "game/avatar/FigureProps.h"

#include <algorithm>
#include <stdexcept>

#include "game/avatar/Character.h"
#include "strings/Characters.h"
#include "strings/Props.h"

namespace game {
namespace {

namespace Props = StringLibrary::Props;
using enum EAnimationState;

constexpr std::string_view LEFT = Characters::Socket_LeftHand;
constexpr std::string_view RIGHT = Characters::Socket_RightHand;
constexpr Vec3 DRINK_SCALE{1.5f, 1.5f, 1};
constexpr Vec3 CIGARETTE_SCALE{1.2f, 1.2f, 1};

// What a figure holds in one pose, and how.
struct HandProp {
    EAnimationState Pose;
    std::string_view Prop;
    std::string_view Hand;
    Socket Placement;
    bool bIsForWomen = false;
};

// A woman takes the row for men where she has none of her own before it.
constexpr HandProp HAND_PROPS[] = {
    {Smoke, Props::Cigarette, LEFT, {{1.664f, 0.125f}, {0, 0, 88.97f}, CIGARETTE_SCALE}, true},
    {Smoke, Props::Cigarette, LEFT, {{1.897f, 0.206f}, {0, 0, 85}, CIGARETTE_SCALE}},
    {LeanSmoke, Props::Cigarette, LEFT, {{2.024f, 0.119f}, {0, 0, 68.491f}}},
    {Texting, Props::Phone, RIGHT, {{1.169f, 0.01f}, {0, 0, 181.253f}, {-1, 1, 1}}, true},
    {Texting, Props::Phone, RIGHT, {{1.235f, -0.036f}, {0, 0, 187.337f}, {-1, 1, 1}}},
    {Phone, Props::Phone, LEFT, {{1.588f, 0}, {0, 0, -101.344f}}, true},
    {Phone, Props::Phone, LEFT, {{1.788f, 0}, {0, 0, -111.11f}}},
    {Drinking, Props::Bottle, LEFT, {{1.684f, -0.236f}, {0, 0, 176.842f}, DRINK_SCALE}},
    {DrinkAndTalk, Props::GlassofWine, RIGHT, {{1.485f, -0.265f}, {0, 0, 180}, DRINK_SCALE}, true},
    {DrinkAndTalk, Props::GlassofWine, LEFT, {{1.792f, -0.265f}, {0, 0, 180}, DRINK_SCALE}},
    {ShowingJewels, Props::Necklace, RIGHT, {{1.69f, 0.24f}, {0, 0, -5.963f}}},
    {Guard2, Props::Bottle, RIGHT, {{1.68f, 0.15f}, {}, DRINK_SCALE}},
    {Lounging, Props::Bottle, LEFT, {{1.684f, -0.236f}, {0, 0, 176.842f}, DRINK_SCALE}},
    {Busted2Criminal, "Handcuffs", LEFT, {{0.94f, 0}, {}, {0.85f, 0.85f, 1}}, true},
    {Busted2Criminal, "Handcuffs", LEFT, {{1.08f, 0}}},
    {Getaway, "LootSack", RIGHT, {{1.5f, 0}}},
    {Tiptoe, {}, LEFT, {{1.5f, -0.2f}, {0, 0, 180}, {1.5f, 1.5f, 1}}},
    {Clerk, "03_009", LEFT, {{1.55f, 0}, {}, {1, -1, 1}}},
};

// A hat, where it sits, and the uniform that goes with it.
struct Hat {
    std::string_view Prop;
    Vec3 Location;
    std::string_view Uniform;
};

constexpr Vec3 HAT_ROTATION{0, 0, -90};
constexpr Hat HATS[] = {
    {Props::PoliceHat, {1.727f, -0.024f}, "Police"},
    {Props::HardHat, {1.5f, 0.06f}, "Worker"},
    {Props::NurseHat, {1.532f, -0.017f}, {}},
};

}  // namespace

void GiveHandProp(Character& figure, EAnimationState pose, const Sprite& instead) {
    const auto row = std::ranges::find_if(HAND_PROPS, [&](const HandProp& each) {
        return each.Pose == pose && (!each.bIsForWomen || figure.Gender == EGender::Female);
    });
    if (row == std::end(HAND_PROPS) || (row->Prop.empty() && !instead)) return;
    figure.ShowProp(row->Hand, instead ? instead : Sprite::Named(row->Prop), row->Placement);
}

void PutOnHat(Character& figure, std::string_view hat, Color color) {
    const auto row = std::ranges::find(HATS, hat, &Hat::Prop);
    if (row == std::end(HATS)) throw std::invalid_argument(fmt::format("'{}' is no hat", hat));
    figure.ShowProp(Characters::Socket_Hair, Sprite::Named(hat), {row->Location, HAT_ROTATION}, color);
    if (!row->Uniform.empty() && figure.Gender == EGender::Male) figure.Plain->WearUniform(row->Uniform);
}

}  // namespace game
