#pragma once

#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/LimbSolver.h"
#include "engine/render/SpriteRenderer.h"
#include "game/avatar/CharacterAnimInstance.h"
#include "game/avatar/PlainLook.h"
#include "game/avatar/Socket.h"
#include "game/avatar/pieces/CharacterCustomization.h"
#include "game/avatar/pieces/IngameClothes.h"
#include "game/avatar/pieces/IngameGear.h"
#include "game/avatar/pieces/IngameWeapon.h"

namespace game {

// A person on screen: the player, a preview of the player, or anyone else. It is a cut-out body with named sockets, on
// which the pieces that it wears and holds put their sprites. See docs/figures.md.
class Character : public Component {
public:
    static constexpr int NUM_OF_CLOTHES_CATEGORIES = 5;
    static constexpr int NUM_OF_GEAR_CATEGORIES = 6;
    static constexpr int NUM_OF_WEAPON_CATEGORIES = 3;

    // Keeps the present layer if it lies in the window, and otherwise takes `min`. With `max` below `min` the window
    // has no upper end.
    void UpdateLayerOrder(int min, int max);
    // Undoes whatever was added to single renderers.
    void RefreshLayerOrder();
    int GetLayerOrder() const { return CurrentLayer; }

    // A place that has no placement hides the figure.
    void UpdatePlacement(std::string_view placeName);
    void ChangeVisibility(bool bIsVisible);

    void FlipRightHandIK(bool bFlip) { RightHandIK->bFlip = bFlip; }
    void FlipLeftHandIK(bool bFlip) { LeftHandIK->bFlip = bFlip; }

    // Null, or an exception, when the figure has no such socket.
    SpriteRenderer* FindSocket(std::string_view name) const;
    SpriteRenderer& GetSocket(std::string_view name) const;
    // Puts a prop in a hand, or a hat in place of the hair.
    void ShowProp(std::string_view socketName, Sprite sprite, const Socket& placement, Color color = {});

    // The player's stored look. A piece yields to whatever has been put on by the time that it arrives.
    void InitializeMyCustomizations();
    void InitializeMyClothes();
    void InitializeMyGear();
    void InitializeMyWeapon();

    // One of the player's own weapons, in place of the one in hand. For all updates, `onUpdated` runs exactly once,
    // whether or not anything changed, unless the figure is destroyed first.
    void UpdateMyWeapon(std::string_view instanceID, Action onUpdated = {});

    // Anything from the catalog. What is already worn is only recoloured.
    void UpdateCustomization(std::string_view id, Color color, Action onUpdated = {});
    void UpdateClothes(std::string_view itemID, Color color, Action onUpdated = {});
    void UpdateGear(std::string_view itemID, Color color, Action onUpdated = {});
    void UpdateWeapon(std::string_view itemID, bool bIsDualWield, Action onUpdated = {});

    void ChangeVisibilityofEyewear(bool bIsVisible);
    void ChangeVisibilityofGear(bool bIsVisible);
    void ChangeVisibilityofWeapon(bool bIsVisible);

    // The id of the owned gear that is worn in a category.
    std::optional<std::string> GetGear(int category) const;

    void RemoveWeapon();

    void Describe(Fields& fields) override;

    Ref<CharacterAnimInstance> AnimInstance;
    Ref<PlainLook> Plain;
    EGender Gender = EGender::NonDefined;
    ECharacterSide View = ECharacterSide::Front;
    // How far the soles are below the origin, at scale 1.
    float FeetDepth = 0;
    std::vector<Ref<SpriteRenderer>> UpperBodyRenderers;
    std::vector<Ref<SpriteRenderer>> LowerBodyRenderers;

    // The slots. Only the pieces write them.
    Ref<CharacterCustomization> EyesLips, Hair;
    Ref<IngameClothes> Eyewear, TopClothes, BottomClothes, Dress, SpecialClothes;
    Ref<IngameGear> BulletproofFaceWear, BulletproofVest, ArmProtectors, ForearmProtectors, ThighProtectors,
        LegProtectors;
    Ref<IngameWeapon> CurrentWeapon;

    // The slots of each kind, by category.
    static constexpr std::array CUSTOMIZATION_SLOTS{&Character::EyesLips, &Character::Hair};
    static constexpr std::array CLOTHES_SLOTS{&Character::Eyewear, &Character::TopClothes, &Character::BottomClothes,
                                              &Character::Dress, &Character::SpecialClothes};
    static constexpr std::array GEAR_SLOTS{&Character::BulletproofFaceWear, &Character::BulletproofVest,
                                           &Character::ArmProtectors,       &Character::ForearmProtectors,
                                           &Character::ThighProtectors,     &Character::LegProtectors};
    static constexpr std::array WEAPON_SLOTS{&Character::CurrentWeapon};

    // The pieces in those slots, in order.
    template <class Piece, size_t N>
    std::vector<Piece*> Worn(const std::array<Ref<Piece> Character::*, N>& slots) const {
        std::vector<Piece*> pieces;
        for (const auto slot : slots) {
            if (Piece* piece = (this->*slot).Get()) pieces.push_back(piece);
        }
        return pieces;
    }

    bool bIsCharacterVisible = true;
    // A piece that is put on later takes the flag of its kind.
    bool bIsGearVisible = true;
    bool bIsWeaponVisible = true;

private:
    struct RendererOrder {
        Ref<SpriteRenderer> Renderer;
        int LayerOrder = 0;
    };

    void OnCreated() override;

    Ref<Object> Rig;
    Ref<Object> UpperBody;
    Ref<LimbSolver> RightHandIK, LeftHandIK;
    std::vector<RendererOrder> Renderers;
    // Each goes by the name of its object.
    std::vector<Ref<SpriteRenderer>> Sockets;
    int CurrentLayer = 1;
};

}  // namespace game
