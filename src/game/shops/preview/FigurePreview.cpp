/*
 * Spawns the player's figure once and dresses it in the outfit last asked for. Wear dresses a
 * figure that exists and otherwise starts the spawn, which calls Wear again when the figure is
 * there. Reveal ends both paths and marks the arrival, even if the spawn failed.
 */
#include "game/shops/preview/FigurePreview.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/assets/SpawnHelper.h"
#include "strings/Characters.h"

namespace game {

void FigurePreview::Wear(const Outfit& outfit) {
    Wanted = outfit;
    if (CharacterPreview) {
        Plan plan = Wanted.DressingPlan(*CharacterPreview);
        plan.push_back(std::bind_front(&FigurePreview::Reveal, this));
        Follow(std::move(plan));
    } else if (!IsLoading() && !bHasArrived) {
        // Calls made during the spawn only replace Wanted, and after a failed spawn no other is
        // tried.
        Follow({std::bind_front(&FigurePreview::SpawnFigure, this), std::bind_front(&FigurePreview::Reveal, this)});
    }
}

void FigurePreview::SpawnFigure(const Action& onDone) {
    const auto onSpawned = [preview = Ref(this), onDone](Character* figure) {
        // With the preview gone, nobody else would destroy the figure.
        if (figure && !preview) return figure->Owner().Destroy();
        if (figure) {
            figure->ChangeVisibility(false);
            preview->CharacterPreview = figure;
            preview->Wear(preview->Wanted);
        }
        onDone();
    };
    const auto key = Account().ForGender(Characters::MaleCharacter, Characters::FemaleCharacter);
    SpawnHelper::Spawn<Character>(key, nullptr, onSpawned);
}

void FigurePreview::Reveal(const Action& onDone) {
    // Only the first reveal places the figure, so a change of outfit does not move it.
    if (CharacterPreview && !bHasArrived) CharacterPreview->UpdatePlacement(Spot);
    bHasArrived = true;
    onDone();
}

void FigurePreview::OnDestroyed() {
    if (CharacterPreview) CharacterPreview->Owner().Destroy();
}

void FigurePreview::Describe(Fields& fields) {
    Preview::Describe(fields);
    FIELDS(Spot);
}
REGISTER_COMPONENT(FigurePreview);

}  // namespace game
