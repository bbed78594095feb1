#include "game/combat/sniper/Skyline.h"

#include <algorithm>
#include <limits>

#include "engine/templates/Fields.h"

namespace game {
namespace {

// The measures of the pictures, at scale 1.
constexpr Vec2 WINDOW_IN_BAY{0.45f, 0.625f};
constexpr Rect OPENING{{-0.35f, -0.36f}, {0.35f, 0.24f}};
constexpr float LEFT_OVERHANG = 0.12f;
constexpr float RIGHT_OVERHANG = 0.5f;
constexpr float CORNICE = 0.3f;
constexpr Vec2 SOFT_EDGE{0.04f, 0.04f};
constexpr Rect ORNAMENT{{-0.9f, 0}, {0.9f, 1.15f}};

constexpr float ORNAMENT_CHANCE = 75;

Rect Placed(const Rect& area, Vec2 origin, float scale) {
    return {origin + area.Min * scale, origin + area.Max * scale};
}

}  // namespace

Rect Skyline::Building::Bay(int column, int row) const {
    const Vec2 min = BAY * Vec2{static_cast<float>(column), static_cast<float>(-row - 1)};
    return Placed({min, min + BAY}, Corner, Scale);
}

Vec2 Skyline::Building::WindowPoint(int column, int row) const {
    return Bay(column, row).Min + WINDOW_IN_BAY * Scale;
}

Rect Skyline::Building::Opening(int column, int row) const {
    return Placed(OPENING, WindowPoint(column, row), Scale);
}

Rect Skyline::Building::Walls() const {
    const Vec2 size = BAY * Vec2{static_cast<float>(Columns), static_cast<float>(Rows)};
    return Placed({{-LEFT_OVERHANG, -size.y}, {size.x + RIGHT_OVERHANG, CORNICE}}, Corner, Scale);
}

Rect Skyline::Building::Cover() const {
    return {Walls().Min + SOFT_EDGE, Walls().Max - SOFT_EDGE};
}

bool Skyline::Building::Obscures(const Rect& area) const {
    return Walls().Overlaps(area) || (Ornament && Placed(ORNAMENT, *Ornament, Scale).Overlaps(area));
}

Skyline::Skyline(const SkylineDesign& design, Random& random) {
    for (int layer = 0; layer < std::ssize(design.Layers); ++layer) FillLayer(design, layer, random);

    Crowd = VisibleWindows(design.CharacterLimits);
    random.Shuffle(Crowd);
    Crowd.resize(std::min<size_t>(Crowd.size(), random.Range(MIN_NUM_OF_CHARACTERS, MAX_NUM_OF_CHARACTERS)));
    Target = random.Index(Crowd);
}

void Skyline::FillLayer(const SkylineDesign& design, int layer, Random& random) {
    const SkylineLayer& row = design.Layers[layer];
    for (float x = design.Area.Min.x; x < design.Area.Max.x;) {
        const BuildingConfig& config = random.Pick(design.Configs);
        const float top = random.Range(row.BuildingMinY, row.BuildingMaxY);
        Building building{.Layer = layer,
                          .Scale = row.Scale,
                          .Corner = {x + LEFT_OVERHANG * row.Scale, top},
                          .Columns = config.NumofHorizontalWindows,
                          .Rows = static_cast<int>(std::ceil((top - design.Area.Min.y) / (BAY.y * row.Scale)))};
        const Rect walls = building.Walls();
        if (random.Chance(ORNAMENT_CHANCE)) {
            const float margin = (ORNAMENT.Max.x + RIGHT_OVERHANG) * row.Scale;
            building.Ornament = Vec2{random.Range(walls.Min.x + margin, walls.Max.x - margin), walls.Max.y};
        }
        Buildings.push_back(building);
        x = walls.Max.x + random.Range(config.NextBuildingOffsetMin, config.NextBuildingOffsetMax);
    }
}

std::vector<Skyline::Window> Skyline::VisibleWindows(const Rect& limits) const {
    std::vector<Window> windows;
    for (int index = 0; index < std::ssize(Buildings); ++index) {
        const Building& building = Buildings[index];
        for (int bay = 0; bay < building.Rows * building.Columns; ++bay) {
            const Window window{index, bay % building.Columns, bay / building.Columns};
            if (!limits.Contains(building.WindowPoint(window.Column, window.Row))) continue;
            const Rect opening = building.Opening(window.Column, window.Row);
            const auto isInTheWay = [&](const Building& other) {
                return other.Layer < building.Layer && other.Obscures(opening);
            };
            if (std::ranges::none_of(Buildings, isInTheWay)) windows.push_back(window);
        }
    }
    return windows;
}

Rect Skyline::VisiblePart(int layer, Rect area) const {
    for (const Building& other : Buildings) {
        // Every building goes on down to the street.
        const Rect cover = other.Cover();
        if (other.Layer >= layer || !cover.Overlaps(area)) continue;
        const bool bHidesLeft = cover.Min.x <= area.Min.x, bHidesRight = cover.Max.x >= area.Max.x;
        if (bHidesLeft && bHidesRight)
            area.Min.y = cover.Max.y;
        else if (cover.Max.y < area.Max.y)
            continue;
        else if (bHidesLeft)
            area.Min.x = cover.Max.x;
        else if (bHidesRight)
            area.Max.x = cover.Min.x;
    }
    return area;
}

std::vector<Rect> Skyline::SkyOver(const Rect& area) const {
    std::vector<float> cuts{area.Min.x, area.Max.x};
    for (const Building& building : Buildings) {
        for (const float edge : {building.Cover().Min.x, building.Cover().Max.x}) {
            if (area.Min.x < edge && edge < area.Max.x) cuts.push_back(edge);
        }
    }
    std::ranges::sort(cuts);

    std::vector<Rect> strips;
    for (size_t i = 1; i < cuts.size(); ++i) {
        strips.push_back(
            VisiblePart(std::numeric_limits<int>::max(), {{cuts[i - 1], area.Min.y}, {cuts[i], area.Max.y}}));
    }
    return strips;
}

void BuildingConfig::Describe(Fields& fields) {
    FIELDS(NumofHorizontalWindows, NextBuildingOffsetMin, NextBuildingOffsetMax);
}

void SkylineLayer::Describe(Fields& fields) {
    FIELDS(Scale, BuildingMinY, BuildingMaxY);
}

void SkylineDesign::Describe(Fields& fields) {
    FIELDS(Layers, Configs, Area, CharacterLimits);
}

}  // namespace game
