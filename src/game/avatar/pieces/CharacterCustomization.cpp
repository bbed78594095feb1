#include "game/avatar/pieces/CharacterCustomization.h"

#include "engine/animation/Flipbook.h"
#include "engine/templates/TemplateLibrary.h"
#include "game/avatar/Character.h"
#include "strings/Characters.h"

namespace game {
namespace {

constexpr float MIN_BLINK_TIME = 3;
constexpr float MAX_BLINK_TIME = 4;

// A face's sets hold all their sprites once for each of these, in this order.
enum ELook { CALM, AFRAID, HURT, ANGRY, PLEASED, OUT_COLD, GLUM, LOOK_COUNT };

float NextBlinkTime() {
    return Random::Looks().Range(MIN_BLINK_TIME, MAX_BLINK_TIME);
}

void Mirror(Object& object) {
    const Vec3 position = object.LocalPosition();
    const Vec3 scale = object.LocalScale();
    object.SetLocalPlacement({-position.x, position.y, position.z}, object.LocalRotation(),
                             {-scale.x, scale.y, scale.z});
}

}  // namespace

std::vector<std::string> CharacterCustomization::AllOf(EGender gender, ECustomizationType type) {
    const std::string prefix = fmt::format("{}{}", gender == EGender::Male ? "Male" : "Female",
                                           type == ECustomizationType::Hair ? "Hair" : "Eyeslips");
    std::vector<std::string> ids;
    for (const AssetInfo* info : Assets::Index().AllOfKind(Template::KIND)) {
        if (info->Key.starts_with(prefix)) ids.push_back(info->Key);
    }
    return ids;
}

void CharacterCustomization::UpdateColor(Color color) {
    if (Type != ECustomizationType::Hair || !OwnCharacter) return;
    CustomizationColor = color;
    WornPiece::UpdateColor(color);
}

void CharacterCustomization::ChangeVisibility(bool bIsVisible) {
    WornPiece::ChangeVisibility(bIsVisible);
    if (Type != ECustomizationType::Hair || !OwnCharacter) return;
    const Ref<IngameGear>& mask = OwnCharacter->BulletproofFaceWear;
    if (mask && mask->DoesHideCustomizations() && OwnCharacter->bIsGearVisible) Show(MainLayer.On, false);
}

void CharacterCustomization::DrawOn(Character& figure) {
    WornPiece::DrawOn(figure);
    OnPlacemenUpdated();
    if (Type == ECustomizationType::Hair) return ChangeVisibility(true);

    BlinkTime = NextBlinkTime();
    Eyelids = &figure.GetSocket(Characters::Socket_Eyelids).Owner();
    Eyelids->SetLocalPosition(EyelidsLocation);
    Eyelids->SetLocalScale(EyelidsOpenScale());
    Look = figure.Owner().FindChild("Look")->Find<Flipbook>();
    ShowLook(Look->Frame());
}

void CharacterCustomization::ShowLook(int look) {
    ShownLook = look;
    const auto show = [&](const Layer& layer) {
        const int first = look * layer.Sprites->Count() / LOOK_COUNT;
        ForEachSocket(layer.On, [&](SpriteRenderer& socket, const PiecePlacement& placement) {
            socket.SetSprite((*layer.Sprites)[first + placement.SpriteIndex]);
        });
    };
    show(MainLayer);
    std::ranges::for_each(ExtraLayers, show);
    // Eyes that are shut already do not blink, and neither do those that stare.
    Eyelids->Find<SpriteRenderer>()->SetOpacity(look == CALM || look == PLEASED || look == GLUM ? 1 : 0);
}

void CharacterCustomization::OnPlacemenUpdated() {
    if (!OwnCharacter || OwnCharacter->View != ECharacterSide::Side) return;
    for (const Layer& layer : ExtraLayers) {
        ForEachSocket(layer.On, [&](SpriteRenderer& socket, const PiecePlacement& placement) {
            placement.ApplyTo(socket.Owner());
            if (OwnCharacter->Owner().LocalScale().x < 0) Mirror(socket.Owner());
        });
    }
}

void CharacterCustomization::UpdateCoverDirection(Utility::EDirection direction) {
    const bool bToRight = direction == Utility::EDirection::Right;
    if (!OwnCharacter || (!bToRight && direction != Utility::EDirection::Left)) return;

    const Placements& placements = bToRight ? RightCoverPlacement : LeftCoverPlacement;
    if (placements.empty()) return SlideFaceAside(bToRight);
    Draw(*MainLayer.Sprites, placements);
    if (Look) ShowLook(ShownLook);
    ForEachSocket(bToRight ? RightCoverExtraPlacement : LeftCoverExtraPlacement,
                  [](SpriteRenderer& socket, const PiecePlacement& placement) { placement.ApplyTo(socket.Owner()); });
}

// In a right cover the extra sprite faces the other way than it was placed, however often the cover changes.
void CharacterCustomization::SlideFaceAside(bool bToRight) {
    Object& face = OwnCharacter->GetSocket(Characters::Socket_EyesLips).Owner();
    Vec3 position = face.LocalPosition();
    position.y = OwnCharacter->Gender == EGender::Male ? MALE_COVER_OFFSET : FEMALE_COVER_OFFSET;
    face.SetLocalPosition(position);
    if (ExtraLayers.empty() || ExtraLayers.front().On.empty()) return;

    Object& extra = OwnCharacter->GetSocket(Characters::Socket_EyesExtra).Owner();
    const float agreement = ExtraLayers.front().On.front().Scale.x * extra.LocalScale().x;
    if (bToRight ? agreement > 0 : agreement < 0) Mirror(extra);
}

void CharacterCustomization::OnFrame() {
    if (!OwnCharacter || !Eyelids) return;
    BlinkTime -= Time::Delta();
    if (BlinkTime >= 0) return;

    const Vec3 target = bIsOpening ? EyelidsOpenScale() : EyelidsCloseScale;
    const Vec3 scale = MoveToward(Eyelids->LocalScale(), target, BlinkSpeed * Time::Delta());
    const bool bHasArrived = (target - scale).Length() < Utility::MovementTolerance;
    Eyelids->SetLocalScale(bHasArrived ? target : scale);
    if (!bHasArrived) return;
    if (bIsOpening) BlinkTime = NextBlinkTime();
    bIsOpening = !bIsOpening;
}

void CharacterCustomization::OnLateFrame() {
    if (OwnCharacter && Look && Look->Frame() != ShownLook) ShowLook(Look->Frame());
}

std::vector<WornPiece*> CharacterCustomization::Rivals(const Character& figure) const {
    return Occupant(figure.*Character::CUSTOMIZATION_SLOTS[static_cast<int>(Type)]);
}

void CharacterCustomization::SetSlot(Character& figure, bool bIsWorn) {
    figure.*Character::CUSTOMIZATION_SLOTS[static_cast<int>(Type)] = bIsWorn ? this : nullptr;
}

void CharacterCustomization::Describe(Fields& fields) {
    WornPiece::Describe(fields);
    FIELDS(Type, EyelidsLocation, EyelidsCloseScale, BlinkSpeed);
    FIELDS(LeftCoverPlacement, LeftCoverExtraPlacement, RightCoverPlacement, RightCoverExtraPlacement);
}
REGISTER_COMPONENT(CharacterCustomization);

}  // namespace game
