/*
 * Divides a rectangle among the members of a row, column or grid, and works out how large such a
 * container has to be. Rows and columns first find the least length of each cell, then share out
 * what is left over, and then place the cells one after another. Measuring and arranging use the
 * same helpers, so that a container given its fitting size has room for what it measured. No
 * result is kept between calls.
 */
#include "engine/ui/Layout.h"

#include <numeric>

#include "engine/templates/Fields.h"
#include "engine/ui/RectTransform.h"

namespace engine {
namespace {

using Rects = std::vector<RectTransform*>;

float Total(const std::vector<float>& lengths, float gap) {
    // Gaps lie only between cells: three of 10 with a gap of 5 make 40. Without the test, an empty
    // list would come to minus one gap.
    return lengths.empty() ? 0 : std::reduce(lengths.begin(), lengths.end()) + gap * (lengths.size() - 1.f);
}

// Adds the room that is left over to the cells whose members ask for a share of it.
void ShareOut(std::vector<float>& cells, float spare, const Rects& members, Length (RectTransform::*side)() const) {
    const auto weight = [&](const RectTransform* member) {
        const Length length = (member->*side)();
        return length.Kind == Length::EKind::Share ? length.Amount : 0;
    };
    const float weights = std::transform_reduce(members.begin(), members.end(), 0.f, std::plus(), weight);
    // Cells are never cut down here, so members that are too large overflow. The second test also
    // prevents a division by zero.
    if (spare <= 0 || weights == 0) return;
    // With 90 to spare, shares of 1 and 2 add 30 and 60 to what their cells already have.
    for (size_t i = 0; i < cells.size(); ++i) cells[i] += spare * weight(members[i]) / weights;
}

// Those that fit their content get what the others leave, so that a long label shrinks instead of pushing them out.
std::vector<float> LeastWidths(const Rects& members, float room, float gap) {
    std::vector<float> cells;
    for (RectTransform* member : members) cells.push_back(member->OuterWidth(0));
    for (size_t i = 0; i < cells.size(); ++i) {
        if (members[i]->Width().Kind != Length::EKind::Fit) continue;
        // The room less all other cells and the gaps. With a room of 300, a gap of 10 and cells of
        // 100 and 250, the second is offered 250 + 300 - 360 = 190. The total is taken anew each
        // time, so a later member gains from what an earlier one gave up.
        cells[i] = members[i]->OuterWidth(cells[i] + room - Total(cells, gap));
    }
    return cells;
}

std::vector<float> CellWidths(const Rects& members, float room, float gap) {
    std::vector<float> cells = LeastWidths(members, room, gap);
    ShareOut(cells, room - Total(cells, gap), members, &RectTransform::Width);
    return cells;
}

std::vector<float> LeastHeights(const Rects& members, float width) {
    std::vector<float> cells;
    // The width comes first, since the height of wrapped text depends on it.
    for (RectTransform* member : members) cells.push_back(member->OuterHeight(member->OuterWidth(width), 0));
    return cells;
}

}  // namespace

Rects Layout::Members() const {
    Rects members = Owner().Find<RectTransform>()->ActiveChildren();
    // Floating children take up neither a cell nor a gap, and Arrange leaves them alone.
    std::erase_if(members, [](const RectTransform* member) { return member->bIsFloating; });
    return members;
}

void Layout::Describe(Fields& fields) {
    FIELDS(Gap, Padding, Pack);
}

void Row::Arrange(const Rect& box) {
    const Rects members = Members();
    const Rect inside = Padding.Inside(box);
    const std::vector<float> cells = CellWidths(members, inside.Size().x, Gap.x);
    // Pack matters only while the cells do not fill the box, as they do once a share has taken the
    // spare room.
    float left = AlignedIn(inside, {Total(cells, Gap.x), 0}, Pack.Point).Min.x;
    for (size_t i = 0; i < cells.size(); ++i) {
        members[i]->PlaceIn({{left, inside.Min.y}, {left + cells[i], inside.Max.y}});
        left += cells[i] + Gap.x;
    }
}

float Row::FittingWidth(float room) {
    // Shares count with their least width, since there is no spare room to divide until the row's
    // own width is known.
    return Total(LeastWidths(Members(), room - Padding.Total().x, Gap.x), Gap.x) + Padding.Total().x;
}

float Row::FittingHeight(float width) {
    const Rects members = Members();
    // The widths that Arrange would give, so that text is measured as it will wrap.
    const std::vector<float> cells = CellWidths(members, width - Padding.Total().x, Gap.x);
    float tallest = 0;
    for (size_t i = 0; i < cells.size(); ++i) tallest = std::max(tallest, members[i]->OuterHeight(cells[i], 0));
    return tallest + Padding.Total().y;
}
REGISTER_COMPONENT(Row, .Needs = "RectTransform");

void Column::Arrange(const Rect& box) {
    const Rects members = Members();
    const Rect inside = Padding.Inside(box);
    std::vector<float> cells = LeastHeights(members, inside.Size().x);
    ShareOut(cells, inside.Size().y - Total(cells, Gap.y), members, &RectTransform::Height);
    // The y axis points up, so the first member goes at the top and the others follow downwards.
    float top = AlignedIn(inside, {0, Total(cells, Gap.y)}, Pack.Point).Max.y;
    for (size_t i = 0; i < cells.size(); ++i) {
        members[i]->PlaceIn({{inside.Min.x, top - cells[i]}, {inside.Max.x, top}});
        top -= cells[i] + Gap.y;
    }
}

float Column::FittingWidth(float room) {
    float widest = 0;
    for (RectTransform* member : Members()) {
        // A share is asked with no room, so that it follows the column's width instead of setting
        // it.
        const bool bFollows = member->Width().Kind == Length::EKind::Share;
        widest = std::max(widest, member->OuterWidth(bFollows ? 0 : room - Padding.Total().x));
    }
    return widest + Padding.Total().x;
}

float Column::FittingHeight(float width) {
    return Total(LeastHeights(Members(), width - Padding.Total().x), Gap.y) + Padding.Total().y;
}
REGISTER_COMPONENT(Column, .Needs = "RectTransform");

int Grid::RowCount(size_t members) const {
    const int columns = std::max(Columns, 1);
    // Rounds up: 7 members in 3 columns need (7 + 2) / 3 = 3 rows. Rows is a minimum, and the 1
    // keeps an empty grid from dividing by zero in Arrange.
    return std::max({(static_cast<int>(members) + columns - 1) / columns, Rows, 1});
}

void Grid::Arrange(const Rect& box) {
    const Rects members = Members();
    const Rect inside = Padding.Inside(box);
    const int columns = std::max(Columns, 1);
    const Vec2 counts{static_cast<float>(columns), static_cast<float>(RowCount(members.size()))};
    // A pitch is a cell and one gap. The last cell has no gap after it, so one is added first: 320
    // wide with a gap of 10 and 3 columns gives 330 / 3 = 110, hence cells of 100.
    Vec2 pitch = (inside.Size() + Gap) / counts;
    if (RowHeight > 0) pitch.y = RowHeight + Gap.y;

    const Rect used = AlignedIn(inside, pitch * counts - Gap, Pack.Point);
    for (int i = 0; i < std::ssize(members); ++i) {
        // The lower left corner, hence the row below is counted. From a top of 500 with a pitch of
        // 110 and a gap of 10, the first row starts at 400 and ends at 500.
        const Vec2 corner{used.Min.x + pitch.x * (i % columns), used.Max.y + Gap.y - pitch.y * (i / columns + 1)};
        members[i]->PlaceIn({corner, corner + pitch - Gap});
    }
}

float Grid::FittingHeight(float) {
    // Every row brings a gap, and the last one's is taken off: two rows of 50 with a gap of 10
    // make 110 before padding.
    return RowCount(Members().size()) * (RowHeight + Gap.y) - Gap.y + Padding.Total().y;
}

void Grid::Describe(Fields& fields) {
    Layout::Describe(fields);
    FIELDS(Columns, Rows, RowHeight);
}
REGISTER_COMPONENT(Grid, .Needs = "RectTransform");

}  // namespace engine
