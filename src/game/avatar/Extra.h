#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/render/Sprite.h"
#include "engine/templates/TemplateLibrary.h"
#include "game/avatar/AnimationState.h"
#include "game/avatar/Socket.h"
#include "game/map/Place.h"
#include "strings/Characters.h"

namespace game {

class Character;

// Someone who stands about in a place, with the feet on this object. Where a field lists several choices, one is drawn
// on each visit. See docs/figures.md.
class Extra : public Component, public IPlacePart {
public:
    // Reports once the figure is there and dressed, or at once if it stays away this time.
    void Initialize(Action onReady) override;
    // Decided on the first asking. The object of an absent extra is made inactive, with whatever is under it.
    bool IsPresent();

    void Describe(Fields& fields) override;

    Ref<Character> Figure;
    // A place may change it before the figure has arrived.
    std::vector<EAnimationState> Pose{EAnimationState::Idle};
    Sprite Prop;

private:
    using Choices = std::vector<AssetKey<Template>>;

    void Arrange(Character& figure);
    void Dress(Character& figure, PendingLoads& loads) const;

    AssetKey<Template> Kind{std::string(Characters::CivilianMale)};
    int Order = 100;
    // In percent.
    float Chance = 100;
    // It comes only if that one does, or only if that one does not.
    Ref<Extra> With, Without;
    std::optional<bool> bIsPresent;

    // It looks like the player, in profile.
    bool bIsPlayer = false;
    AssetKey<SpriteSet> Hat;
    Color HatColor;
    std::string Uniform;
    Choices Face;
    // Without a colour, each takes a random muted one.
    Choices Hair, Top, Bottom;
    std::optional<Color> HairColor, TopColor, BottomColor;
    AssetKey<Template> Armor, Gun;
};

// The id of any face but the player's.
std::string StrangersFace(EGender gender);
// The colours of the hair and the clothes of a crowd.
Color RandomMutedColor();

}  // namespace game
