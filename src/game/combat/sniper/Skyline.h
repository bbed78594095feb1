#pragma once

#include <optional>
#include <vector>

#include "engine/core/Random.h"
#include "game/frame/Game.h"

namespace game {

// One width of building, and the gap that it leaves to the next.
struct BuildingConfig {
    int NumofHorizontalWindows = 1;
    float NextBuildingOffsetMin = 0;
    float NextBuildingOffsetMax = 0;

    void Describe(Fields& fields);
};

// A row of buildings at one distance.
struct SkylineLayer {
    float Scale = 1;
    // Where their top storeys may end.
    float BuildingMinY = 0;
    float BuildingMaxY = 1;

    void Describe(Fields& fields);
};

// What all skylines have in common.
struct SkylineDesign {
    // From near to far.
    std::vector<SkylineLayer> Layers;
    std::vector<BuildingConfig> Configs;
    // The layers fill its width, and every building goes down to its lower edge.
    Rect Area;
    // Only a window in here may hold a figure.
    Rect CharacterLimits;

    void Describe(Fields& fields);
};

// The plan of one sniper job's buildings, and of who stands where. It is only geometry, in the mini-game's space.
class Skyline {
public:
    // At scale 1. A bay is one window with its share of the wall.
    static constexpr Vec2 BAY{0.9f, 1};
    static constexpr int MIN_NUM_OF_CHARACTERS = 50;
    static constexpr int MAX_NUM_OF_CHARACTERS = 75;

    struct Building {
        int Layer = 0;
        float Scale = 1;
        // The top left corner of its first bay.
        Vec2 Corner;
        int Columns = 0;
        int Rows = 0;
        // The foot of a sign or a water tower on its roof.
        std::optional<Vec2> Ornament;

        // Columns -1 and `Columns` are its two edges, and row -1 its cornice.
        Rect Bay(int column, int row) const;
        // Where a bay's window is, which is about where a head is.
        Vec2 WindowPoint(int column, int row) const;
        Rect Opening(int column, int row) const;
        Rect Walls() const;
        // Behind this nothing shows. The edges of the pictures are soft.
        Rect Cover() const;
        // Whether any of it lies over that area.
        bool Obscures(const Rect& area) const;
    };

    struct Window {
        int Building = 0;
        int Column = 0;
        int Row = 0;

        bool operator==(const Window&) const = default;
    };

    Skyline(const SkylineDesign& design, Random& random);

    // What is left of an area of that layer once nearer buildings have cut off its foot or its sides.
    Rect VisiblePart(int layer, Rect area) const;
    // What shows of the sky, from left to right.
    std::vector<Rect> SkyOver(const Rect& area) const;

    std::vector<Building> Buildings;
    // Each of these windows is wholly in view. Where there are too few such, the crowd is smaller.
    std::vector<Window> Crowd;
    // His place in the crowd.
    int Target = 0;

private:
    void FillLayer(const SkylineDesign& design, int layer, Random& random);
    std::vector<Window> VisibleWindows(const Rect& limits) const;
};

}  // namespace game
