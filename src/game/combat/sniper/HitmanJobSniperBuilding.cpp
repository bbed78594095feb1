#include "game/combat/sniper/HitmanJobSniperBuilding.h"

#include <algorithm>
#include <bit>

#include "engine/physics/TapShape.h"
#include "game/frame/world/Interactable.h"

namespace game {
namespace {

constexpr int NUM_OF_STYLES = 5;
enum EPiece { LEFT_EDGE, RIGHT_EDGE, FIRST_BAY };

constexpr std::array<Color, 3> BUILDING_COLORS{{{1, 1, 1}, {0.9f, 0.9f, 0.9f}, {0.8f, 0.8f, 0.8f}}};
// The afterglow reaches only the top storeys, which also sets each layer off from the one in front.
constexpr Color STREET_SHADE{0.42f, 0.4f, 0.62f};
constexpr float STOREYS_TO_SHADE = 5;

constexpr float LAYER_DEPTH = 5;
constexpr int NEAREST_ORDER = 400;
constexpr int ORDERS_PER_LAYER = 100;
constexpr int WALL_ORDER = 65;
constexpr float WINDOW_SCALE = 2.5f;

}  // namespace

void HitmanJobSniperBuilding::Initialize(const Skyline& skyline, int index, const Pictures& pictures) {
    Random& looks = Random::Looks();
    Plan = skyline.Buildings.at(index);
    // Neighbours never look alike.
    Style = (2 * index + looks.Range(0, 2)) % NUM_OF_STYLES;
    Order = NEAREST_ORDER - ORDERS_PER_LAYER * Plan.Layer;
    Owner().SetLocalPosition({0, 0, LAYER_DEPTH * static_cast<float>(Plan.Layer)});
    Owner().SetLayer(std::countr_zero(ELayers::Building));
    auto& shape = Owner().Add<TapShape>();
    shape.Offset = Plan.Walls().Center();
    shape.Size = Plan.Walls().Size();

    const SpriteSet& ornaments = *pictures.Ornaments;
    if (Plan.Ornament) AddPicture(skyline, ornaments[index % ornaments.Count()], *Plan.Ornament, Order, ColorOf(0));
    for (int row = -1; row < Plan.Rows; ++row) {
        for (int column = -1; column <= Plan.Columns; ++column) {
            const SpriteSet& pieces = row < 0 ? *pictures.BuildingTopSprite : *pictures.BuildingBodySprite;
            AddPicture(skyline, PieceOfWall(pieces, column), Plan.Bay(column, row).Min, Order + WALL_ORDER,
                       ColorOf(row));
            if (row < 0 || column < 0 || column == Plan.Columns) continue;

            const bool bIsLit = std::ranges::count(skyline.Crowd, Skyline::Window{index, column, row}) > 0;
            const SpriteSet& rooms = bIsLit ? *pictures.LitRooms : *pictures.EmptyRooms;
            AddPicture(skyline, looks.Pick(rooms.All()), Plan.WindowPoint(column, row), Order,
                       bIsLit ? Color() : ColorOf(row));
        }
    }
}

Object& HitmanJobSniperBuilding::AddWindow(const Skyline::Window& window) {
    Object& added = Owner().AddChild("Window");
    added.SetLocalPosition(Plan.WindowPoint(window.Column, window.Row));
    added.SetLocalScale(WINDOW_SCALE * Plan.Scale);
    return added;
}

bool HitmanJobSniperBuilding::HasGlassAt(Vec2 worldPoint) const {
    const Vec2 point = worldPoint - Owner().Position().XY();
    const Vec2 cell = (point - Plan.Corner) / (Skyline::BAY * Plan.Scale);
    const int column = std::clamp(static_cast<int>(cell.x), 0, Plan.Columns - 1);
    return Plan.Opening(column, std::max(static_cast<int>(-cell.y), 0)).Contains(point);
}

Sprite HitmanJobSniperBuilding::PieceOfWall(const SpriteSet& pieces, int column) const {
    const int piecesPerStyle = pieces.Count() / NUM_OF_STYLES;
    const int first = Style * piecesPerStyle;
    if (column < 0) return pieces[first + LEFT_EDGE];
    if (column == Plan.Columns) return pieces[first + RIGHT_EDGE];
    // The first bay is the plain one, and the commonest.
    const bool bIsPlain = Random::Looks().Chance(50);
    return pieces[first + (bIsPlain ? FIRST_BAY : Random::Looks().Range(FIRST_BAY, piecesPerStyle))];
}

Color HitmanJobSniperBuilding::ColorOf(int row) const {
    const float depth = std::clamp(static_cast<float>(row) / STOREYS_TO_SHADE, 0.f, 1.f);
    return BUILDING_COLORS.at(Plan.Layer) * Lerp(Color(), STREET_SHADE, depth);
}

// What nearer buildings hide is not drawn, as the full city is the most that the game ever draws.
void HitmanJobSniperBuilding::AddPicture(const Skyline& skyline, const Sprite& picture, Vec2 position, int order,
                                         Color color) {
    const Rect area{position + picture.Bounds().Min * Plan.Scale, position + picture.Bounds().Max * Plan.Scale};
    const Rect seen = skyline.VisiblePart(Plan.Layer, area);
    if (seen.IsEmpty()) return;

    Object& piece = Owner().AddChild("Piece");
    piece.SetLocalPosition(position);
    piece.SetLocalScale(Plan.Scale);
    auto& renderer = piece.Add<SpriteRenderer>();
    renderer.SetSprite(picture);
    renderer.SetVisiblePart(seen.InFractionsOf(area));
    renderer.SetSortingOrder(order);
    renderer.SetColor(color);
}

void HitmanJobSniperBuilding::Pictures::Describe(Fields& fields) {
    FIELDS(BuildingTopSprite, BuildingBodySprite, LitRooms, EmptyRooms, Ornaments);
}

}  // namespace game
