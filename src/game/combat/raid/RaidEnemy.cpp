/*
 * Brings an enemy to his post in two stages, then plays out what his AIProperties decide.
 * Initialize sets up the post and the mind at once, but the figure arrives later; Equip then
 * layers it, arms it and waits for its clothes before reporting ready. After that each ExecuteAI
 * advances the mind, and Act copies its position, pose, aim and flash on to the figure. Damage
 * goes through the mind too, and the hit that kills him takes the figure out of play.
 */
#include "game/combat/raid/RaidEnemy.h"

#include "engine/physics/TapShape.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/frame/Utility.h"
#include "strings/Characters.h"

namespace game {
namespace {

constexpr Vec2 ENEMY_SHIFT{-0.15f, -0.1f};
constexpr int BASE_HEALTH = 100;
// The vest comes first. Each level of room wears so many of these.
constexpr std::array<std::string_view, 3> ENEMY_GEAR{"05_001", "05_003", "05_005"};
constexpr std::array<size_t, 3> GEAR_AT_LEVEL{0, 1, 3};

// The target is dressed to be told from his guards.
constexpr std::string_view TARGET_SUIT = "08_030";
constexpr std::string_view TARGET_SHADES = "08_020";

constexpr int FRONT_LAYER = 300;
// These are above the figure's layer.
constexpr int FLASH_ORDER = 90;
constexpr int COVER_ORDER = 100;
constexpr int HEALTH_BAR_ORDER = 190;

constexpr float SMALLEST_FLASH = 0.03f;
constexpr float LARGEST_FLASH = 0.06f;

// The parameters of the figure's controller that only the raid sets.
constexpr std::string_view IS_AIMING = "IsAiming";
constexpr std::string_view JOLT = "Jolt";
// The jolts below it are the body parts.
constexpr int RECOIL = 4;

// Level 0 gets nothing, level 1 the vest, level 2 all three; at() throws for any other level.
std::span<const std::string_view> GearAt(int roomLevel) {
    return std::span(ENEMY_GEAR).first(GEAR_AT_LEVEL.at(roomLevel));
}

// Counts the armor of the same pieces that Equip puts on him, so looks and health agree: a level 1
// enemy whose vest gives 30 has 130. An unknown piece adds nothing.
int HealthAt(int roomLevel) {
    int health = BASE_HEALTH;
    for (const std::string_view id : GearAt(roomLevel)) {
        if (const Gear* gear = AllItems().AllGear.Find(id)) health += gear->Armor;
    }
    return health;
}

// The controller takes the transition at once, so the value need not stay.
void Jolt(Character& figure, int kind) {
    figure.AnimInstance->AnimController->SetInt(JOLT, kind);
    figure.AnimInstance->AnimController->SetInt(JOLT, 0);
}

}  // namespace

int DamageTo(EBodyPart part, int weaponDamage) {
    const auto& by = Account().HitDamageMultipliers;
    const float multiplier = part == EBodyPart::Head ? by.Head : part == EBodyPart::Body ? by.Body : by.Leg;
    // The cast drops the fraction: 25 damage at 1.5 gives 37, not 38.
    return static_cast<int>(multiplier * static_cast<float>(weaponDamage));
}

void RaidEnemy::Initialize(const Orders& orders, Action onReady) {
    Random& random = Random::Play();
    const bool bHasCover = Utility::GetRandomBoolean();
    Owner().SetActive(true);
    // Added to the present position, so a second call would shift him again. Rolls of 0.5 and 0.5
    // move him by -0.075 and -0.05.
    Owner().SetLocalPosition(Owner().LocalPosition() + ENEMY_SHIFT * Vec2{random.Value(), random.Value()});
    Cover->Owner().SetActive(bHasCover);
    TargetArrow->Owner().SetActive(orders.bIsTarget);

    Weapon = &orders.Weapon;
    Mind.emplace(*orders.Weapon.Item, HealthAt(orders.RoomLevel), bHasCover);
    // Level and callback are copied, as the orders may be gone when the figure arrives.
    Body->Initialize(Bound(this, [this, level = orders.RoomLevel, onReady] { Equip(level, onReady); }));
}

void RaidEnemy::BringToFront() {
    // Equip hands Layer out when the figure arrives; after that only the dropped gun would still
    // follow a change.
    Layer = FRONT_LAYER;
}

void RaidEnemy::Equip(int roomLevel, Action onReady) {
    Character& figure = Figure();
    figure.AnimInstance->ResetControllerOnDeactivate(false);
    figure.UpdateLayerOrder(Layer, Layer);
    Cover->SetSortingOrder(Layer + COVER_ORDER);
    int order = Layer + HEALTH_BAR_ORDER;
    // Each is one above the last, at 290, 291 and 292 for Layer 100, so the fill lies over its
    // bar.
    for (const auto& sign : {HealthBar, HealthBar_Fill, TargetArrow}) sign->SetSortingOrder(order++);
    Head = figure.Owner().FindChild("Head");
    HoldWeapon();
    Act();

    PendingLoads loads;
    for (const std::string_view gear : GearAt(roomLevel)) figure.UpdateGear(gear, Color(), loads.Expect());
    // Initialize switched the arrow on for the target alone, so its state serves here as
    // bIsTarget.
    if (TargetArrow->Owner().IsActiveSelf()) {
        for (const auto clothes : {TARGET_SUIT, TARGET_SHADES}) figure.UpdateClothes(clothes, Color(), loads.Expect());
    }
    loads.WhenAllDone(std::move(onReady));
}

void RaidEnemy::HoldWeapon() {
    Figure().ShowProp(Characters::Socket_RightHand, Weapon->EnemyWeaponSprite, Weapon->EnemyWeaponPlacement);
    Flash->Owner().SetParent(&Figure().GetSocket(Characters::Socket_RightHand).Owner());
    Flash->Owner().SetLocalPlacement(Weapon->EnemyWeaponMuzzleOffset);
    Flash->Initialize(Layer + FLASH_ORDER, SMALLEST_FLASH, LARGEST_FLASH);
}

bool RaidEnemy::ExecuteAI() {
    const bool bFires = Mind->AI(Time::Delta());
    Act();
    if (bFires) Jolt(Figure(), RECOIL);
    return bFires;
}

void RaidEnemy::Act() {
    CharacterAnimInstance& animation = *Figure().AnimInstance;
    AITransform->SetLocalPosition({Mind->X, 0});
    if (animation.GetAnimationState() != Mind->Pose) animation.UpdateAnimationState(Mind->Pose);
    animation.UpdateBoolean(IS_AIMING, Mind->IsAiming());
    Mind->IsFlashing() ? Flash->Play() : Flash->Stop();
}

void RaidEnemy::OnLateFrame() {
    // Head is empty until Equip has run. Following it after the animation keeps the signs from
    // trailing by a frame.
    if (Head) Signs->SetPosition(Head->Position().XY());
}

bool RaidEnemy::TakeDamage(int damage, EBodyPart part) {
    if (Mind->TakeDamage(damage)) {
        Die();
        return true;
    }
    HealthBar_Fill->Owner().SetLocalScale({Mind->HealthLeft(), 1, 1});
    Jolt(Figure(), static_cast<int>(part));
    return false;
}

// Holds only until the next ExecuteAI, whose Act sets flash and aim from the mind again. Called
// from Die, it leaves the aim alone, since he no longer counts as alive.
void RaidEnemy::CeaseFire() {
    Flash->Stop();
    if (IsAlive()) Figure().AnimInstance->UpdateBoolean(IS_AIMING, false);
}

void RaidEnemy::Die() {
    Character& figure = Figure();
    CeaseFire();
    Signs->SetActive(false);
    figure.AnimInstance->UpdateBoolean(Characters::Animation_IsDeath, true);
    figure.GetSocket(Characters::Socket_RightHand).SetSprite({});
    DroppedGun->SetSprite(Weapon->GetStoreSprite());
    DroppedGun->SetSortingOrder(Layer + COVER_ORDER + 1);
    DroppedGun->Owner().SetActive(true);
    // Shots pass over him from now on.
    for (TapShape* shape : figure.Owner().FindAllInChildren<TapShape>()) shape->SetEnabled(false);
}

void RaidEnemy::Describe(Fields& fields) {
    FIELDS(Body, Cover, Signs, HealthBar, HealthBar_Fill, TargetArrow, DroppedGun, Flash, AITransform);
}
REGISTER_COMPONENT(RaidEnemy);

}  // namespace game
