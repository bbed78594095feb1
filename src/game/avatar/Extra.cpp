#include "game/avatar/Extra.h"

#include "game/account/AccountManager.h"
#include "game/avatar/Character.h"
#include "game/avatar/FigureProps.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/map/Horizon.h"

namespace game {

void Extra::Initialize(Action onReady) {
    if (!IsPresent()) Owner().SetActive(false);
    if (!IsPresent() || Figure) return Invoke(onReady);

    if (bIsPlayer) Kind.Key = Account().ForGender(Characters::MaleCharacter_Side, Characters::FemaleCharacter_Side);
    SpawnHelper::Spawn<Character>(Kind, &Owner(), Bound(this, [this, onReady](Character* figure) {
                                      PendingLoads loads;
                                      if (figure) {
                                          Arrange(*figure);
                                          Dress(*figure, loads);
                                      }
                                      loads.WhenAllDone(onReady);
                                  }));
}

bool Extra::IsPresent() {
    if (!bIsPresent) {
        bIsPresent =
            (!With || With->IsPresent()) && !(Without && Without->IsPresent()) && Random::Looks().Chance(Chance);
    }
    return *bIsPresent;
}

void Extra::Arrange(Character& figure) {
    Figure = &figure;
    const float scale = Horizon::FigureScale(Owner(), Owner().Position());
    figure.Owner().SetLocalPlacement({0, figure.FeetDepth * scale}, {}, {scale, scale, 1});
    figure.UpdateLayerOrder(Order, Order);

    const EAnimationState pose = Random::Looks().Pick(Pose);
    figure.AnimInstance->ResetControllerOnDeactivate(false);
    figure.AnimInstance->UpdateAnimationState(pose);
    figure.AnimInstance->PlayAtRandomFrame();
    GiveHandProp(figure, pose, Prop);
}

void Extra::Dress(Character& figure, PendingLoads& loads) const {
    Random& random = Random::Looks();
    if (bIsPlayer) {
        figure.InitializeMyCustomizations();
        figure.InitializeMyClothes();
    } else {
        const std::string face = Face.empty() ? StrangersFace(figure.Gender) : random.Pick(Face).Key;
        figure.UpdateCustomization(face, Color(), loads.Expect());
    }
    if (!Hat.Key.empty()) PutOnHat(figure, Hat, HatColor);
    if (!Uniform.empty()) figure.Plain->WearUniform(Uniform);
    if (!Hair.empty())
        figure.UpdateCustomization(random.Pick(Hair), HairColor.value_or(RandomMutedColor()), loads.Expect());
    if (!Top.empty()) figure.UpdateClothes(random.Pick(Top), TopColor.value_or(RandomMutedColor()), loads.Expect());
    if (!Bottom.empty())
        figure.UpdateClothes(random.Pick(Bottom), BottomColor.value_or(RandomMutedColor()), loads.Expect());
    if (!Armor.Key.empty()) figure.UpdateGear(Armor, Color(), loads.Expect());
    if (!Gun.Key.empty()) figure.UpdateWeapon(Gun, false, loads.Expect());
}

void Extra::Describe(Fields& fields) {
    FIELDS(Kind, bIsPlayer, Pose, Order, Chance, With, Without, Prop, Hat, HatColor, Uniform);
    FIELDS(Face, Hair, HairColor, Top, TopColor, Bottom, BottomColor, Armor, Gun);
}
REGISTER_COMPONENT(Extra);

std::string StrangersFace(EGender gender) {
    std::vector<std::string> faces = CharacterCustomization::AllOf(gender, ECustomizationType::EyesLips);
    std::erase(faces, Account().Customizations.EyesLips);
    return Random::Looks().Pick(faces);
}

Color RandomMutedColor() {
    constexpr float DARKEST = 100;
    constexpr float LIGHTEST = 150;
    return ColorLibrary::GetRandomColorNoAlpha(DARKEST, LIGHTEST);
}

}  // namespace game
