/*
 * The gun's place and angle are worked out anew each late frame from the aim and two clocks, one
 * since it was raised and one since the last shot. Raising resets all three, and firing sets the
 * aim and restarts the shot clock. The resting place is read once at creation, before any pose
 * moves the gun.
 */
#include "game/combat/AimedGun.h"

#include "game/avatar/Character.h"
#include "game/stage/GameManager.h"

namespace game {
namespace {

// Poses are measured from this aim, so with it the gun sits at `Rest`, apart from lift and kick.
constexpr Vec2 FIRST_AIM{-1.2f, 0.4f};

constexpr float RAISE_TIME = 0.16f;
constexpr float RAISE_FROM = -1.3f;
constexpr float BREATH = 0.015f;
constexpr float BREATH_SPEED = 2.2f;
constexpr float KICK_BACK = 0.2f;
constexpr float KICK_TURN = -9;
constexpr float KICK_PEAK_TIME = 0.045f;
constexpr float FLASH_TIME = 0.05f;
constexpr float MIN_FLASH_SCALE = 0.022f;
constexpr float MAX_FLASH_SCALE = 0.034f;
// Long enough for a newly raised gun to show no flash and practically no kick.
constexpr float LONG_AGO = 10;

constexpr Color BARE{0, 0, 0, 0};

// From 0 up to 1 at the peak, and slowly back.
float Kick(float sinceShot) {
    // At 0.045 s this is 1, and at 0.09 s it is still about 0.74.
    const float time = sinceShot / KICK_PEAK_TIME;
    return time * std::exp(1 - time);
}

}  // namespace

Color MySleeves() {
    const Character* player = GameManager::Instance->CurrentCharacter.Get();
    if (!player) return BARE;
    const std::vector<IngameClothes*> worn = player->Worn(Character::CLOTHES_SLOTS);
    // The first worn piece with a visible sleeve color decides, and without one the sleeves are
    // fully transparent.
    const auto sleeved = std::ranges::find_if(worn, [](const auto* piece) { return piece->LongSleeves().a > 0; });
    return sleeved == worn.end() ? BARE : (*sleeved)->LongSleeves();
}

void AimedGun::OnCreated() {
    Rest = Gun->Owner().LocalPosition().XY();
    Flash->Initialize(Gun->SortingOrder() - 1, MIN_FLASH_SCALE, MAX_FLASH_SCALE);
}

void AimedGun::Raise(const SpriteSet& pictures, int index, Vec2 viewCenter, float side) {
    Gun->SetSprite(pictures[index]);
    // The second half of the set holds the sleeves in the same order: of 12 pictures, gun 2 goes
    // with sleeves 8.
    Sleeves->SetSprite(pictures[pictures.Count() / 2 + index]);
    Sleeves->SetColor(MySleeves());
    Owner().SetPosition(viewCenter);
    Owner().SetLocalScale({side, 1, 1});
    Owner().SetActive(true);
    Aim = FIRST_AIM;
    SinceRaised = 0;
    SinceShot = LONG_AGO;
}

void AimedGun::Fire(Vec2 worldPoint) {
    // The aim is kept in local space, so a gun mirrored by a negative `side` is posed by the same
    // sums.
    Aim = *Owner().LocalToWorld().Unproject(worldPoint);
    SinceShot = 0;
    // Posed at once, so that the tracer starts from where the gun is for the new aim and not the
    // last one.
    Pose();
    const Vec2 muzzle = Gun->Owner().LocalPosition().XY();
    Tracer->Owner().SetLocalPlacement(muzzle, {0, 0, (Aim - muzzle).Angle()}, {(Aim - muzzle).Length(), 1, 1});
    for (const auto& particles : Ejecta) particles->Emit(particles->Burst);
}

void AimedGun::OnLateFrame() {
    Pose();
    const bool bIsFlashing = SinceShot < FLASH_TIME;
    bIsFlashing ? Flash->Play() : Flash->Stop();
    Tracer->SetOpacity(bIsFlashing ? 1 - SinceShot / FLASH_TIME : 0);
    // The clocks move on after drawing, so a shot just fired is first drawn at time 0, with the
    // tracer at full opacity.
    SinceRaised += Time::Delta();
    SinceShot += Time::Delta();
}

void AimedGun::Pose() {
    const Vec2 steady = Rest + (Aim - FIRST_AIM) * Follow;
    const float turn = std::clamp(AngleBetween(DrawnAngle, (Aim - steady).Angle()), MostTurnUp, MostTurnDown);
    // Halfway, at 0.08 s, this is 0.5, and its square leaves a quarter of the drop: -0.325.
    const float unraised = 1 - std::min(SinceRaised / RAISE_TIME, 1.f);
    const float lift = RAISE_FROM * unraised * unraised + BREATH * std::sin(BREATH_SPEED * SinceRaised);
    const float kick = Kick(SinceShot);
    Gun->Owner().SetLocalPosition(steady + Vec2{0, lift} - Vec2::FromAngle(DrawnAngle) * (KICK_BACK * kick));
    Gun->Owner().SetLocalAngle(turn + KICK_TURN * kick);
}

void AimedGun::Describe(Fields& fields) {
    FIELDS(Gun, Sleeves, Flash, Tracer, Ejecta, DrawnAngle, MostTurnUp, MostTurnDown, Follow);
}
REGISTER_COMPONENT(AimedGun);

}  // namespace game
