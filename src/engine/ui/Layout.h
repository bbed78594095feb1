#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/ui/Placement.h"

namespace engine {

class RectTransform;

// Gives each active child a cell of its own, in which the child then places itself as it would in a parent.
class Layout : public Component {
public:
    // Sideways and upright.
    Vec2 Gap;
    Insets Padding;
    // Where the cells gather when they leave room over.
    Alignment Pack{{0, 1}};

    virtual void Arrange(const Rect& box) = 0;
    // What a length of "auto" comes to.
    virtual float FittingWidth(float room) = 0;
    virtual float FittingHeight(float width) = 0;

    void Describe(Fields& fields) override;

protected:
    std::vector<RectTransform*> Members() const;
};

// Cells from left to right.
class Row : public Layout {
public:
    void Arrange(const Rect& box) override;
    float FittingWidth(float room) override;
    float FittingHeight(float width) override;
};

// Cells from top to bottom.
class Column : public Layout {
public:
    void Arrange(const Rect& box) override;
    float FittingWidth(float room) override;
    float FittingHeight(float width) override;
};

// Equal cells in reading order.
class Grid : public Layout {
public:
    int Columns = 2;
    // The height is shared among this many rows, or among as many as are in use if that is more...
    int Rows = 1;
    // ...unless this is set.
    float RowHeight = 0;

    void Arrange(const Rect& box) override;
    float FittingWidth(float room) override { return room; }
    float FittingHeight(float width) override;

    void Describe(Fields& fields) override;

private:
    int RowCount(size_t members) const;
};

}  // namespace engine
