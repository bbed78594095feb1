#include "game/launch/MainMenuCouple.h"

#include "engine/templates/Fields.h"
#include "game/avatar/Character.h"
#include "game/avatar/FigureProps.h"
#include "strings/CharacterCreation.h"
#include "strings/Characters.h"
#include "strings/Places.h"

namespace game {
namespace {

constexpr Vec3 CIGARETTE_SMOKE_OFFSET_LOCATION{0.254f, 0, 0};
constexpr Vec3 FEMALE_SUNGLASSES_LOCATION{0, 0.19f, 0};
constexpr Color FEMALE_HAIR_COLOR = Color::FromBytes(255, 255, 100);

}  // namespace

void MainMenuCouple::OnSetUp() {
    ArrangeMan();
    ArrangeWoman();
}

void MainMenuCouple::ArrangeMan() {
    Character& man = *MaleCharacter;
    man.UpdatePlacement(Places::MainMenu);
    man.AnimInstance->UpdateAnimationState(EAnimationState::LeanSmoke);
    man.ShowProp(Characters::Socket_Eyewear, MaleSunglassesSprite, {});
    GiveHandProp(man, EAnimationState::LeanSmoke, CigaretteSprite);

    CigaretteSmokeSocket = &man.GetSocket(Characters::Socket_LeftHand).Owner().AddChild("CigaretteTip");
    CigaretteSmokeSocket->SetLocalPosition(CIGARETTE_SMOKE_OFFSET_LOCATION);
}

void MainMenuCouple::ArrangeWoman() {
    Character& woman = *FemaleCharacter;
    woman.UpdateCustomization(CharacterCreationKeys::DefaultFemaleEyesLips, Color(), Loads.Expect());
    woman.UpdateCustomization(CharacterCreationKeys::DefaultFemaleHair, FEMALE_HAIR_COLOR, Loads.Expect());
    woman.UpdatePlacement(Places::MainMenu);
    woman.AnimInstance->UpdateAnimationState(EAnimationState::SunbathOnHood);
    woman.ShowProp(Characters::Socket_Eyewear, FemaleSunglassesSprite, {FEMALE_SUNGLASSES_LOCATION});
}

// The smoke follows the tip without being its child, so that it rises straight however the hand turns.
void MainMenuCouple::OnLateFrame() {
    CigaretteSmoke->SetPosition(CigaretteSmokeSocket->Position());
}

void MainMenuCouple::Describe(Fields& fields) {
    FIELDS(MaleCharacter, FemaleCharacter, CigaretteSmoke);
    FIELDS(MaleSunglassesSprite, FemaleSunglassesSprite, CigaretteSprite);
}
REGISTER_COMPONENT(MainMenuCouple);

}  // namespace game
