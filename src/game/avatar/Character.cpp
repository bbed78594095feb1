#include "game/avatar/Character.h"

#include <algorithm>
#include <stdexcept>

#include "game/avatar/PlacementList.h"
#include "strings/Characters.h"

namespace game {
namespace {

// Above all of the body.
constexpr int SMOKE_ORDER = 60;

}  // namespace

void Character::UpdateLayerOrder(int min, int max) {
    if (CurrentLayer >= min && (max < min || CurrentLayer <= max)) return;
    CurrentLayer = min;
    RefreshLayerOrder();
}

void Character::RefreshLayerOrder() {
    for (const auto& [renderer, order] : Renderers) renderer->SetSortingOrder(order + CurrentLayer);
    AnimInstance->ChangeSmokeParticleLayerOrder(SMOKE_ORDER + CurrentLayer);
}

void Character::UpdatePlacement(std::string_view placeName) {
    const CharacterPlacement* found = PlacementList::Find(placeName, View, Gender);
    ChangeVisibility(found != nullptr);
    if (!found) return;

    Owner().SetPosition(found->Location + Vec2{0, FeetDepth * found->Scale.y}.Rotated(found->Rotation.z));
    Owner().SetRotation(found->Rotation);
    Owner().SetLocalScale(found->Scale);
    if (EyesLips) EyesLips->OnPlacemenUpdated();
    UpdateLayerOrder(found->MinLayerOrder, found->MaxLayerOrder.value_or(found->MinLayerOrder));
}

void Character::ChangeVisibility(bool bIsVisible) {
    bIsCharacterVisible = bIsVisible;
    Rig->SetActive(bIsVisible);
}

SpriteRenderer* Character::FindSocket(std::string_view name) const {
    const auto found = std::ranges::find_if(Sockets, [&](const auto& socket) { return socket->Owner().Name == name; });
    return found == Sockets.end() ? nullptr : found->Get();
}

SpriteRenderer& Character::GetSocket(std::string_view name) const {
    if (SpriteRenderer* socket = FindSocket(name)) return *socket;
    throw std::invalid_argument(fmt::format("{} has no socket '{}'", Owner().Name, name));
}

void Character::ShowProp(std::string_view socketName, Sprite sprite, const Socket& placement, Color color) {
    if (socketName == Characters::Socket_Hair) Plain->RemoveHair();
    SpriteRenderer& socket = GetSocket(socketName);
    socket.SetSprite(std::move(sprite));
    socket.SetColor(color);
    socket.SetEnabled(true);
    placement.ApplyTo(socket.Owner());
}

void Character::ChangeVisibilityofEyewear(bool bIsVisible) {
    if (Eyewear) Eyewear->ChangeVisibility(bIsVisible);
}

void Character::ChangeVisibilityofGear(bool bIsVisible) {
    bIsGearVisible = bIsVisible;
    for (WornPiece* piece : Worn(GEAR_SLOTS)) piece->ChangeVisibility(bIsVisible);
}

void Character::ChangeVisibilityofWeapon(bool bIsVisible) {
    bIsWeaponVisible = bIsVisible;
    if (CurrentWeapon) CurrentWeapon->ChangeVisibility(bIsVisible);
}

std::optional<std::string> Character::GetGear(int category) const {
    if (category < 0 || category >= NUM_OF_GEAR_CATEGORIES) return std::nullopt;
    const Ref<IngameGear>& gear = this->*GEAR_SLOTS[category];
    return gear && gear->Instance ? std::optional(gear->Instance->InstanceID) : std::nullopt;
}

void Character::RemoveWeapon() {
    if (CurrentWeapon) CurrentWeapon->Unequip();
}

void Character::OnCreated() {
    for (SpriteRenderer* renderer : Rig->FindAllInChildren<SpriteRenderer>()) {
        Renderers.push_back({renderer, renderer->SortingOrder()});
    }
    const std::vector<SpriteRenderer*> upper = UpperBody->FindAllInChildren<SpriteRenderer>();
    for (const auto& [renderer, order] : Renderers) {
        (std::ranges::count(upper, renderer.Get()) ? UpperBodyRenderers : LowerBodyRenderers).push_back(renderer);
    }
    RefreshLayerOrder();
}

void Character::Describe(Fields& fields) {
    FIELDS(AnimInstance, Plain, Gender, View, FeetDepth, Rig, UpperBody, Sockets);
    FIELDS(RightHandIK, LeftHandIK);
}
REGISTER_COMPONENT(Character);

}  // namespace game
