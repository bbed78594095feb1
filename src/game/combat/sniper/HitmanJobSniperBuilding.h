#pragma once

#include "engine/render/SpriteRenderer.h"
#include "game/combat/sniper/Skyline.h"

namespace game {

// One building of the skyline, put together from bays. Its rooms lie behind its wall, with the figures in between.
class HitmanJobSniperBuilding : public Component {
public:
    // Above `GetLayerOrder`.
    static constexpr int FIGURE_ORDER = 2;
    static constexpr int EFFECT_ORDER = 70;

    struct Pictures {
        // For each style in turn: the left edge, the right edge, and what may lie between.
        Held<SpriteSet> BuildingTopSprite, BuildingBodySprite;
        Held<SpriteSet> LitRooms, EmptyRooms, Ornaments;

        void Describe(Fields& fields);
    };

    void Initialize(const Skyline& skyline, int index, const Pictures& pictures);
    int GetLayerOrder() const { return Order; }
    // An object at that window, in whose space a figure is placed.
    Object& AddWindow(const Skyline::Window& window);
    bool HasGlassAt(Vec2 worldPoint) const;

private:
    Sprite PieceOfWall(const SpriteSet& pieces, int column) const;
    Color ColorOf(int row) const;
    void AddPicture(const Skyline& skyline, const Sprite& picture, Vec2 position, int order, Color color);

    Skyline::Building Plan;
    int Style = 0;
    int Order = 0;
};

}  // namespace game
