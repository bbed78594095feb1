/*
 * Shows one dressed figure at a time in front of the camera. RenderCharacter clears the previous
 * figure and spawns a new one, which Present places, hides and dresses, and shows when its parts
 * have loaded. Since spawning ends later, Request tells whether the figure that arrives is still
 * wanted.
 */
#include "game/charmenu/PortraitCamera.h"

#include "engine/templates/Fields.h"
#include "game/avatar/Character.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/assets/PendingLoads.h"
#include "game/frame/assets/SpawnHelper.h"
#include "strings/Characters.h"

namespace game {
namespace {

constexpr Vec3 MALE_CHARACTER_RENDER_LOCATION{0, 0, 10};
constexpr Vec3 FEMALE_CHARACTER_RENDER_LOCATION{0, -0.4f, 10};
// The minus mirrors the figure from left to right.
constexpr Vec3 RENDERED_CHARACTER_SCALE{-1, 1, 1};

void Dress(Character& figure, const Appearance_Json& look, PendingLoads& loads) {
    using ColorLibrary::ConvertColorCodeToColorNoAlpha;
    figure.UpdateCustomization(look.EyesLips, Color(), loads.Expect());
    figure.UpdateCustomization(look.Hair, ConvertColorCodeToColorNoAlpha(look.HairColor), loads.Expect());
    for (const auto& [itemID, color] : {std::pair(look.Eyewear, look.EyewearColor),
                                        {look.TopClothes, look.TopClothesColor},
                                        {look.BottomClothes, look.BottomClothesColor},
                                        {look.Dress, look.DressColor},
                                        {look.SpecialClothes, look.SpecialClothesColor}}) {
        // Clothes are optional, and a piece without an ID is skipped.
        if (itemID) figure.UpdateClothes(*itemID, ConvertColorCodeToColorNoAlpha(color), loads.Expect());
    }
}

}  // namespace

void PortraitCamera::RenderCharacter(EGender gender, const Appearance_Json& look, Action onDressed) {
    RemoveRenderedObject();
    Owner().SetActive(true);
    const auto key = gender == EGender::Male ? Characters::MaleCharacter_Side : Characters::FemaleCharacter_Side;
    // Request is copied after RemoveRenderedObject has raised it. If a first call holds 1 and a
    // second raises it to 2, the first figure finds 1 against 2 and is destroyed, whichever
    // arrives first. A null figure is ignored, and onDressed does not run.
    const auto onSpawned = [this, look, onDressed, request = Request](Character* figure) {
        if (figure) request == Request ? Present(*figure, look, onDressed) : figure->Owner().Destroy();
    };
    SpawnHelper::Spawn<Character>(key, &Owner(), Bound(this, onSpawned));
}

void PortraitCamera::Present(Character& figure, const Appearance_Json& look, Action onDressed) {
    RenderedCharacter = &figure;
    figure.Owner().SetLocalPosition(figure.Gender == EGender::Male ? MALE_CHARACTER_RENDER_LOCATION
                                                                   : FEMALE_CHARACTER_RENDER_LOCATION);
    figure.Owner().SetLocalScale(RENDERED_CHARACTER_SCALE);
    figure.ChangeVisibility(false);

    PendingLoads loads;
    Dress(figure, look, loads);
    // The figure stays hidden until every load that Dress announced is done, so it is not seen
    // half dressed.
    loads.WhenAllDone(Bound(&figure, [&figure, onDressed] {
        figure.ChangeVisibility(true);
        onDressed();
    }));
}

void PortraitCamera::RemoveRenderedObject() {
    // Raised even when there is no figure yet, which turns away one that is still being spawned.
    ++Request;
    if (RenderedCharacter) std::exchange(RenderedCharacter, nullptr)->Owner().Destroy();
    Owner().SetActive(false);
}

REGISTER_COMPONENT(PortraitCamera);

}  // namespace game
