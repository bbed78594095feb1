#pragma once

#include "game/avatar/pieces/WornPiece.h"
#include "game/frame/Utility.h"

namespace engine {
class Flipbook;
}

namespace game {

enum class ECustomizationType : uint8_t { EyesLips, Hair };
ENUM_NAMES(ECustomizationType, EyesLips, Hair);

// A figure's face or its hair. Only hair takes a colour; the face blinks, turns aside in cover, and takes the look
// that the figure's clip asks for.
class CharacterCustomization : public WornPiece {
public:
    // How far the face slides across the head in cover, when it has no placements for that.
    static constexpr float MALE_COVER_OFFSET = -0.26f;
    static constexpr float FEMALE_COVER_OFFSET = -0.24f;

    // The ids of all the faces, or all the hairstyles, of a gender, in order.
    static std::vector<std::string> AllOf(EGender gender, ECustomizationType type);

    void UpdateColor(Color color) override;
    void ChangeVisibility(bool bIsVisible) override;
    void DrawOn(Character& figure) override;
    // In profile, the extra sprites keep their direction whichever way the figure faces.
    void OnPlacemenUpdated();
    void UpdateCoverDirection(Utility::EDirection direction);

    void Describe(Fields& fields) override;

    ECustomizationType Type = ECustomizationType::EyesLips;
    Color CustomizationColor;

private:
    void OnFrame() override;
    void OnLateFrame() override;
    std::vector<WornPiece*> Rivals(const Character& figure) const override;
    void SetSlot(Character& figure, bool bIsWorn) override;

    void ShowLook(int look);
    void SlideFaceAside(bool bToRight);
    Vec3 EyelidsOpenScale() const { return {EyelidsCloseScale.x, 0, EyelidsCloseScale.z}; }

    Placements LeftCoverPlacement, LeftCoverExtraPlacement;
    Placements RightCoverPlacement, RightCoverExtraPlacement;
    Vec3 EyelidsLocation;
    Vec3 EyelidsCloseScale;
    Ref<Object> Eyelids;
    // Its frame is the look that is asked for.
    Ref<Flipbook> Look;
    int ShownLook = 0;
    // In scale units a second.
    float BlinkSpeed = 2;
    float BlinkTime = 0;
    bool bIsOpening = false;
};

}  // namespace game
