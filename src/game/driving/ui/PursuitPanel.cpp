/*
 * Folds the two sections of the panel open or shut on each Update, going by the phase of the
 * chase, and fills in only the one that applies. Hunt and cooldown exclude each other, so one
 * folds away while the other unfolds, and when neither applies both shrink to nothing.
 */
#include "game/driving/ui/PursuitPanel.h"

#include "engine/templates/Fields.h"
#include "game/driving/police/PoliceDispatch.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/driving/ui/DriveHud.h"
#include "game/driving/ui/PulsingNumber.h"

namespace game {
namespace {

constexpr float PURSUIT_STATE_SWITCH_SPEED = 4;

// Moves the vertical scale towards 1 or 0 at 4 per second, so a full change takes a quarter of a
// second. The object stays active until its height reaches 0, which keeps the closing visible.
void Unfold(Object& panel, bool bIsOpen) {
    const float height =
        MoveToward(panel.LocalScale().y, bIsOpen ? 1.f : 0.f, PURSUIT_STATE_SWITCH_SPEED * Time::Delta());
    panel.SetLocalScale({1, height, 1});
    panel.SetActive(height > 0);
}

}  // namespace

REGISTER_COMPONENT(PursuitPanel);

void PursuitPanel::Describe(Fields& fields) {
    FIELDS(Hunt, TaggedCopsText, TotalCopsText, ImmobilizedCopsText, BustedSlider, EvadeSlider);
    FIELDS(BackupTime, BackupTimeText, Cooldown, CooldownSliders);
}

void PursuitPanel::Update(const DriveGameplay& run) {
    const bool bIsInCooldown = run.Chase.Phase == EPursuitPhase::Cooldown;
    const bool bIsHunted = run.Chase.IsOn() && !bIsInCooldown;
    Unfold(*Hunt, bIsHunted);
    Unfold(*Cooldown, bIsInCooldown);
    if (bIsHunted) ShowHunt(run);
    if (!bIsInCooldown) return;
    for (const auto& slider : CooldownSliders) slider->SetValue(run.Chase.CooldownState());
}

void PursuitPanel::ShowHunt(const DriveGameplay& run) {
    TaggedCopsText->Show(run.Chase.TaggedCopCars);
    TotalCopsText->Show(run.Police->TotalCopCars);
    ImmobilizedCopsText->Show(run.Chase.ImmobilizedCopCars);
    // One signed state feeds both bars: at 0.3 the evade bar gets 0.3 and the busted bar -0.3, and
    // at -0.3 it is the other way round.
    EvadeSlider->SetValue(run.Chase.PursuitState);
    BustedSlider->SetValue(-run.Chase.PursuitState);

    // An empty value hides the countdown, be it because the player has finished or because the
    // police have no time to give.
    const auto backup = run.HasPlayerFinished() ? std::nullopt : run.Police->GetBackupTimeLeft();
    BackupTime->SetActive(backup.has_value());
    if (backup) BackupTimeText->SetText(GetStopwatchText(*backup));
}

}  // namespace game
