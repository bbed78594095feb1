/*
 * Runs a raid from loading to its one ending. Loading spawns the weapons, draws the special rooms,
 * fills the rooms and enters the first, and only then opens the screen, which starts the clock.
 * After that the rooms report back: an enemy's shot may wound the player, a cleared room may be
 * the target's, and the case sets the money. Death, time and success all go through `EndGame`,
 * which stops play and hands the figures to the result panel.
 */
#include "game/combat/raid/HitmanJobRaidGameplay.h"

#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/combat/raid/HitmanJobRaidUI.h"
#include "game/frame/ColorLibrary.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"
#include "strings/UI.h"

namespace game {
namespace {

// By the level of the room. `SpawnEnemyWeapons` looks up one for each level of the plan, so the
// plan may not have more levels than there are entries.
constexpr std::array<std::string_view, 3> ENEMY_WEAPONS{"03_009", "03_024", "03_040"};
// A shot at the exposed player is as likely to be any of these. Nothing is a miss.
constexpr std::array<std::optional<EBodyPart>, 4> ENEMY_AIM{std::nullopt, EBodyPart::Leg, EBodyPart::Body,
                                                            EBodyPart::Head};

// The events of the player's clips.
enum EStatus { RELOADED, COVER_CHANGED };

constexpr Vec3 FLOATING_TEXT_OFFSET{0, 0.2f};
constexpr float FLOATING_TEXT_SPEED = 0.01f;
constexpr float FLOATING_TEXT_FADE_START = 0.5f;
constexpr float FLOATING_TEXT_FADE_END = 1;

// The player sees whoever was shot last fall, before the result covers the floor.
constexpr float LAST_LOOK = 0.9f;

// What the server is told of an ending, and what the player reads.
struct Result {
    EJobOutcome Outcome;
    std::string_view Text;
    float Delay = 0;
};
// By ending.
constexpr std::array<Result, 4> RESULTS{{{EJobOutcome::Failed, "hitman_job_raid_dead", LAST_LOOK},
                                         {EJobOutcome::TimeUp, "hitman_job_time_up"},
                                         {EJobOutcome::Failed, "hitman_job_raid_run_away"},
                                         {EJobOutcome::Done, "hitman_job_raid_success", LAST_LOOK}}};

// A garbled catalog may lack a gun without which there is no raid.
std::optional<std::string_view> FindMissingGun() {
    // The first one missing is returned, to be named when the raid is abandoned.
    for (const std::string_view id : {ENEMY_WEAPONS[0], ENEMY_WEAPONS[1], ENEMY_WEAPONS[2], RaidPlayer::EXTRA_WEAPON}) {
        if (!AllItems().AllWeapons.Find(id)) return id;
    }
    return std::nullopt;
}

int ShotsFrom(const std::optional<RaidPlayer::Gun>& gun) {
    return gun ? gun->Properties.ShotsFired : 0;
}

}  // namespace

// The rooms are filled one after another, so that no frame has to build a whole building's figures. The sound of the
// door being kicked in covers the wait.
Routine HitmanJobRaidGameplay::InitializeGameplay() {
    // Comes before anything is spawned, since the weapons are later looked up as if they were sure
    // to exist.
    if (const auto gun = FindMissingGun()) co_return GameManager::Instance->AbandonUnloadedGameplay(*gun);
    // `opening` stands for the sound and the first room's pictures, and `loads` for weapons and
    // enemies. Kept apart, the rooms can be filled while the sound still plays.
    PendingLoads opening, loads;
    const auto isLoaded = [&] { return loads.IsDone(); };
    GameManager::Instance->PlaySFXCallback(Account().ForGender(Sounds::HitmanJobRaidMale, Sounds::HitmanJobRaidFemale),
                                           true, opening.Expect());
    SpawnEnemyWeapons(loads);
    co_await Player->Initialize(this);
    Effects->Initialize();
    // The weapons must be there before any room is filled, because each enemy is given a reference
    // to the one for his level.
    co_await Until([&] { return loads.IsDone() && Effects->IsReady(); });

    // Drawn before the rooms are filled, as each room compares its number with these two.
    DrawSpecialRooms();
    // The order matters: a room's left doorway is matched to what the room numbered before it has
    // drawn.
    for (int room = 0; room < RaidPlan::NUM_OF_ROOMS; ++room) {
        if (Plan().Uses(room)) Rooms[room]->Initialize(*this, room, loads);
        co_await Until(isLoaded);
    }
    CurrentRoom = Rooms[RaidPlan::ENTRANCE];
    CurrentRoom->Enter(*Player->MyCharacter, opening.Expect());
    co_await Until([&] { return opening.IsDone(); });
    UIManager::OpenScreen<HitmanJobRaidUI>(UIKeys::HitmanJobRaid, this, &HitmanJobRaidGameplay::OnScreenOpened);
}

void HitmanJobRaidGameplay::SpawnEnemyWeapons(PendingLoads& loads) {
    // Sized up front, so that the weapons may arrive in any order, each at its own level.
    EnemyWeapons.resize(Plan().NumOfLevels());
    for (size_t level = 0; level < EnemyWeapons.size(); ++level) {
        // The load is expected before the spawn is asked for, and is done only once the weapon has
        // been initialized too.
        const auto keep = [this, level, onSpawned = loads.Expect()](IngameWeapon& weapon) {
            EnemyWeapons[level] = &weapon;
            weapon.Initialize(&AllItems().AllWeapons.At(ENEMY_WEAPONS[level]), nullptr, onSpawned);
        };
        GameManager::Instance->SpawnForGameplay<IngameWeapon>(ENEMY_WEAPONS.at(level), Owner(), Bound(this, keep));
    }
}

// Draws again until the rooms fit. The entrance gets neither, and the target and the money are
// never in the same room. The plan needs at least one room that can hold the target, or the first
// loop would not end.
void HitmanJobRaidGameplay::DrawSpecialRooms() {
    const auto anyRoom = [] { return Random::Play().Range(RaidPlan::ENTRANCE + 1, RaidPlan::NUM_OF_ROOMS); };
    do {
        TargetRoom = anyRoom();
    } while (!Plan().CanHoldTarget(TargetRoom));
    do {
        MoneyCaseRoom = anyRoom();
    } while (MoneyCaseRoom == TargetRoom);
}

void HitmanJobRaidGameplay::OnScreenOpened(HitmanJobRaidUI& screen) {
    // Set before the clock starts, because every ending needs the screen for its vitals and its
    // result.
    GameplayUI = &screen;
    screen.Initialize(*this);
    Begin(*screen.TimerText, Bound(this, [this] { EndGame(EEnding::TimeUp); }), ETutorialType::HitmanJobRaid,
          SoundManager::HITMAN_JOB_RAID, Sounds::HitmanJobRaidRandom);
}

void HitmanJobRaidGameplay::FreeMemory() {
    // There is no screen yet when the raid is given up during loading.
    if (GameplayUI) GameplayUI->Owner().Destroy();
}

void HitmanJobRaidGameplay::Notify(int status) {
    if (status == RELOADED) Player->OnReloaded();
    if (status == COVER_CHANGED) Player->OnCoverEnd();
}

void HitmanJobRaidGameplay::Move(int roomIndex) {
    if (Player->IsReloading()) return;
    UIManager::BlackScreen();
    PendingLoads arrival;
    GameManager::Instance->RunSFX(false, arrival.Expect());
    const Ref<HitmanJobRaidRoom> previous = std::exchange(CurrentRoom, Rooms.at(roomIndex));
    // The new room takes the player's figure before the old one is left. The figure sits inside
    // the room's cover, so the other order would switch it off together with the old room.
    CurrentRoom->Enter(*Player->MyCharacter, arrival.Expect());
    previous->Leave();
    Player->TakeCover();
    Effects->ClearBulletHoles();
    GameplayUI->RoomMap->OnMove(roomIndex);
    // The screen stays black until the sound has finished and the new room's pictures are in.
    arrival.WhenAllDone(Bound(this, UIManager::StartFadeOutScreen));
}

void HitmanJobRaidGameplay::OnEnemyShot(const RaidEnemy& enemy) {
    Effects->PlayShot(enemy.Gun().ShootSound);
    if (!Player->CanTakeDamage()) {
        // Behind cover nothing hurts the player. Half of the shots strike the cover and the others
        // fly past.
        return Random::Looks().Chance(50) ? Effects->HitMyCover(CurrentRoom->PointOnMyCover()) : Effects->WhizPast();
    }
    const std::optional<EBodyPart> part = Random::Play().Pick(ENEMY_AIM);
    // One shot in four misses, as one of the four entries is empty.
    if (!part) return Effects->WhizPast();

    RaidVitals& vitals = *GameplayUI->Vitals;
    // The armor is looked at before the damage is taken, since this hit may use up the last of it.
    Effects->HitMe(vitals.HasArmor());
    vitals.OnTakeDamage(DamageTo(*part, enemy.Properties().Damage));
    if (vitals.IsDead()) EndGame(EEnding::Dead);
}

void HitmanJobRaidGameplay::OnRoomCleared(int roomIndex) {
    GameplayUI->RoomMap->OnRoomCleared(roomIndex);
    if (roomIndex == TargetRoom) EndGame(EEnding::KilledTarget);
}

void HitmanJobRaidGameplay::OnPickupMoney(Vec3 casePosition) {
    // The range depends on the job's difficulty. The amount is only noted here, and is booked with
    // the result.
    const auto [least, limit] = Account().HitmanJobRaidMoney.MoneyRange.at(static_cast<size_t>(Message.Difficulty));
    MoneyAmount = Random::Play().Range(least, limit);
    MoneyFloatingText->Initialize(Format(Formats::Money, MoneyAmount), ColorLibrary::GreenTextColor);
    MoneyFloatingText->SetupTransition(casePosition + FLOATING_TEXT_OFFSET, {0, 1}, FLOATING_TEXT_SPEED,
                                       FLOATING_TEXT_FADE_START, FLOATING_TEXT_FADE_END);
}

void HitmanJobRaidGameplay::EndGame(EEnding ending) {
    // Later endings stop here, so a shot in the same frame as the time-up cannot make a second
    // report.
    if (!End()) return;
    CurrentRoom->CeaseFire();
    if (ending == EEnding::Dead) Player->StartRoutine(Player->Fall());
    // Losses and shots are reported for every ending, but the money only when the target was
    // killed. A player who found 250 and then died reports 0.
    const RaidReport report{.HPLost = GameplayUI->Vitals->HealthPointsLost,
                            .APLost = GameplayUI->Vitals->ArmorPointsLost,
                            .Primary = ShotsFrom(Player->PrimaryWeapon),
                            .Secondary = ShotsFrom(Player->SecondaryWeapon),
                            .Kills = Player->KillCount,
                            .Collected = ending == EEnding::KilledTarget ? MoneyAmount : 0};
    // The ending's number picks the row, so `RESULTS` has to keep the order of `EEnding`. `TimeUp`
    // is 1 and gets the second row, which has no delay.
    const auto& [outcome, text, delay] = RESULTS[static_cast<size_t>(ending)];
    GameplayUI->Result->Conclude(Message, outcome, report);
    GameplayUI->Result->Show(text, delay);
}

void HitmanJobRaidGameplay::Describe(Fields& fields) {
    FIELDS(Rooms, Player, Effects, MoneyFloatingText);
}
REGISTER_COMPONENT(HitmanJobRaidGameplay);

}  // namespace game
