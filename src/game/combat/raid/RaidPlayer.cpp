/*
 * Carries the player through the raid: spawns the figure and guns, moves between cover and the
 * open, and turns a shot into damage. Initialize must finish first, since it sets the MyCharacter
 * and Current that the rest rely on. Changes of cover and reloads have two halves: the first
 * starts an animation, and OnCoverEnd or OnReloaded completes it. A shot goes from Shoot to
 * Strike, which finds what lies under the point and passes the hit to RaidEnemy and RaidEffects.
 */
#include "game/combat/raid/RaidPlayer.h"

#include "engine/physics/TapShape.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/combat/raid/HitmanJobRaidGameplay.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "strings/Characters.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr int FIGURE_LAYER = 800;
constexpr float SECOND_SHOT_DELAY = 0.1f;
constexpr float FALL_TIME = 0.6f;
constexpr float FALL_DEPTH = 1;
constexpr float FALL_TURN = 66;
constexpr uint32_t FLESH = ELayers::Head | ELayers::Body | ELayers::Leg;
constexpr uint32_t SHOT_MASK = FLESH | ELayers::Building | ELayers::Wood;

// The frames of a gun's aimed picture.
enum EGrip { BOTH_HANDS, ONE_OF_A_PAIR };

const WeaponInstance* WithAmmo(const EquipmentSlot& slot) {
    const WeaponInstance* gun = slot ? FindByID(Account().MyWeapons, *slot) : nullptr;
    return gun && gun->CurrentAmmo > 0 ? gun : nullptr;
}

WeaponInstance LentPistol() {
    WeaponInstance pistol;
    pistol.ItemID = RaidPlayer::EXTRA_WEAPON;
    pistol.Definition = &AllItems().AllWeapons.At(pistol.ItemID);
    pistol.CurrentAmmo = WeaponProperties::UNLIMITED;
    return pistol;
}

EBodyPart PartOf(const Object& shape) {
    if (shape.IsInLayers(ELayers::Head)) return EBodyPart::Head;
    return shape.IsInLayers(ELayers::Body) ? EBodyPart::Body : EBodyPart::Leg;
}

}  // namespace

Routine RaidPlayer::Initialize(Ref<HitmanJobRaidGameplay> raid) {
    Raid = raid;
    PendingLoads loads;
    SpawnFigure(loads.Expect());
    if (const auto* gun = WithAmmo(Account().CurrentWeapons.Primary)) SpawnGun(PrimaryWeapon, *gun, loads.Expect());
    if (const auto* gun = WithAmmo(Account().CurrentWeapons.Secondary)) SpawnGun(SecondaryWeapon, *gun, loads.Expect());
    SpawnGun(ExtraWeapon, LentPistol(), loads.Expect());
    // IsDone must be tested first: IsDressed reads MyCharacter, which is set only once the figure
    // has spawned.
    co_await Until([&] { return loads.IsDone() && IsDressed(); });

    Hold(PrimaryWeapon ? *PrimaryWeapon : SecondaryWeapon ? *SecondaryWeapon : *ExtraWeapon);
}

void RaidPlayer::SpawnFigure(Action onSpawned) {
    const auto dress = [this, onSpawned](Character& figure) {
        MyCharacter = &figure;
        MyCharacter->InitializeMyCustomizations();
        MyCharacter->InitializeMyClothes();
        MyCharacter->InitializeMyGear();
        MyCharacter->AnimInstance->ResetControllerOnDeactivate(false);
        MyCharacter->UpdateLayerOrder(FIGURE_LAYER, FIGURE_LAYER);
        // It stands in the line of fire, unseen, while the player is out of cover.
        for (TapShape* shape : MyCharacter->Owner().FindAllInChildren<TapShape>()) shape->SetEnabled(false);
        SetInCover(true);
        Invoke(onSpawned);
    };
    const std::string_view key = Account().ForGender(Characters::MaleCharacter, Characters::FemaleCharacter);
    GameManager::Instance->SpawnForGameplay<Character>(key, Owner(), Bound(this, dress));
}

void RaidPlayer::SpawnGun(std::optional<Gun>& slot, const WeaponInstance& copy, Action onSpawned) {
    // The copy is captured by value because the model may come after the caller's gun, such as the
    // temporary lent pistol, is gone. The slot is a member of this object, so a reference will do.
    const auto carry = [&slot, copy, onSpawned](IngameWeapon& model) {
        slot.emplace(Gun{&model, Assets::Hold<SpriteSet>(copy.ItemID + "-aimed"),
                         WeaponProperties(*copy.Definition, copy.CurrentAmmo, copy.bIsDualWield)});
        slot->Model->Initialize(copy.Definition, &copy, onSpawned);
    };
    GameManager::Instance->SpawnForGameplay<IngameWeapon>(copy.ItemID, Owner(), Bound(this, carry));
}

// These two are turned to the cover, so they must be there before the first room.
bool RaidPlayer::IsDressed() const {
    // Face wear is awaited only if the account has the armor that it names; a player without one
    // would otherwise keep Initialize waiting for ever.
    const bool bWearsFaceArmor = FindByID(Account().MyGear, Account().CurrentGear.FaceArmor.value_or(""));
    return MyCharacter->EyesLips && (MyCharacter->BulletproofFaceWear || !bWearsFaceArmor);
}

void RaidPlayer::Hold(Gun& gun) {
    // Points into one of the three optionals, so no slot may be emptied or filled again while its
    // gun is held.
    Current = &gun;
    gun.Properties.CurrentDelay = 0;
    gun.Model->SetOwnCharacter(*MyCharacter);
    gun.Model->UpdateSprite();
    MyCharacter->AnimInstance->UpdateAnimationState(gun.Model->GetCoverWeaponPose());
}

void RaidPlayer::SetInCover(bool bInCover) {
    bIsInCover = bInCover;
    MyCharacter->AnimInstance->UpdateBoolean(Characters::Animation_InCover, bInCover);
    // The guns go down both ways; only OnCoverEnd raises them, once the move out is over.
    LowerGuns();
}

void RaidPlayer::LowerGuns() {
    MainHand->Lower();
    OffHand->Lower();
}

// On to their side, away from the cover. The next place levels the view again.
Routine RaidPlayer::Fall() {
    LowerGuns();
    CameraController& eyes = SceneCamera();
    const Vec3 standing = eyes.GetCameraLocation();
    for (float fallen = 0, time = 0; fallen < 1; time += Time::Delta()) {
        // Grows with the square of time, slowly at first: at 0.3 s, half of FALL_TIME, it is 0.25,
        // which is 0.25 down and a turn of 16.5. The cap makes the last frame land on exactly 1,
        // which also ends the loop.
        fallen = std::min(time / FALL_TIME * time / FALL_TIME, 1.f);
        eyes.MoveCamera(standing - Vec3{0, FALL_DEPTH * fallen});
        eyes.Owner().SetLocalAngle(FALL_TURN * fallen * Raid->CurrentRoom->CoverSide());
        co_await NextFrame();
    }
}

void RaidPlayer::TakeCover() {
    // Cuts short a change of cover: an OnCoverEnd that still comes finds no move and does nothing.
    bIsMoving = false;
    SetInCover(true);
}

void RaidPlayer::ChangeCover() {
    if (bIsMoving) return;
    SoundManager::PlayOneShotSFX(bIsInCover ? Sounds::CoverOut : Sounds::CoverIn);
    bIsMoving = true;
    SetInCover(!bIsInCover);
    // Shown for the way in and the way out; OnCoverEnd hides it again if the player ends in the
    // open.
    Raid->CurrentRoom->ChangeVisibilityofMyCover(true);
    Raid->CurrentRoom->StartCoverCameraAnimation(bIsInCover);
}

void RaidPlayer::OnCoverEnd() {
    if (!std::exchange(bIsMoving, false)) return;
    const HitmanJobRaidRoom& room = *Raid->CurrentRoom;
    room.UpdateCamera(bIsInCover);
    if (bIsInCover) return;

    room.ChangeVisibilityofMyCover(false);
    Current->Properties.CurrentDelay = 0;
    if (!Current->Aimed) return;
    const bool bIsPair = Current->Properties.bIsDualWield;
    const Vec2 view = room.CameraLocation(false).XY();
    MainHand->Raise(*Current->Aimed, bIsPair ? ONE_OF_A_PAIR : BOTH_HANDS, view, room.CoverSide());
    if (bIsPair) OffHand->Raise(*Current->Aimed, ONE_OF_A_PAIR, view, -room.CoverSide());
}

// Only starts the reload: the rounds are added in OnReloaded, when the animation ends.
void RaidPlayer::Reload() {
    if (!CanReload()) return;
    bIsReloading = true;
    MyCharacter->AnimInstance->UpdateAnimationState(Current->Model->GetCoverReloadPose());
    Raid->Effects->PlayReload(Current->Model->GetReloadSound());
}

void RaidPlayer::OnReloaded() {
    bIsReloading = false;
    Current->Properties.Reload();
    MyCharacter->AnimInstance->UpdateAnimationState(Current->Model->GetCoverWeaponPose());
}

// The lent pistol is the last resort, and there is no way back from it.
RaidPlayer::Gun* RaidPlayer::NextWeapon() {
    if (Current == &*ExtraWeapon) return Current;
    // From the primary it looks to the secondary, and otherwise to the primary. PrimaryWeapon is
    // tested before it is dereferenced, as it may be empty.
    std::optional<Gun>& other = PrimaryWeapon && Current == &*PrimaryWeapon ? SecondaryWeapon : PrimaryWeapon;
    if (other && other->Properties.IsLoaded()) return &*other;
    // Returning Current means that there is nothing to change to. With both own guns empty the
    // pistol is next; with the primary loaded and the secondary empty, the primary stays.
    return Current->Properties.IsLoaded() ? Current : &*ExtraWeapon;
}

void RaidPlayer::SwitchWeapon() {
    if (!CanSwitchWeapon()) return;
    Hold(*NextWeapon());
    Current->Model->Cock();
}

void RaidPlayer::Shoot(Vec2 worldPoint) {
    const int shots = Current->Properties.Fire();
    Strike(worldPoint, shots);
    for (int shot = 0; shot < shots; ++shot) {
        (shot == 0 ? MainHand : OffHand)->Fire(worldPoint);
        Raid->Effects->PlayShot(Current->Model->ShootSound, SECOND_SHOT_DELAY * static_cast<float>(shot));
        Raid->Effects->DropShell(Current->Properties.bIsShotgun);
    }
}

void RaidPlayer::Strike(Vec2 worldPoint, int shots) {
    const TapShape* hit = TapShape::At(worldPoint, SHOT_MASK);
    if (!hit) return;
    if (!hit->Owner().IsInLayers(FLESH)) return Raid->Effects->HitScenery(*hit, worldPoint);

    // Flesh found here belongs to an enemy, because SpawnFigure has switched off the player's own
    // shapes.
    RaidEnemy& enemy = *hit->Owner().FindInParents<RaidEnemy>();
    const EBodyPart part = PartOf(hit->Owner());
    Raid->Effects->HitEnemy(enemy.Figure(), worldPoint);
    // The fraction is dropped before the shots are multiplied: 25 damage at 1.5 from a pair gives
    // 37 * 2 = 74, not 75. Each kill counts once, since a dead enemy's shapes are disabled.
    if (enemy.TakeDamage(DamageTo(part, Current->Properties.Damage) * shots, part)) ++KillCount;
}

void RaidPlayer::Describe(Fields& fields) {
    FIELDS(MainHand, OffHand);
}
REGISTER_COMPONENT(RaidPlayer);

}  // namespace game
