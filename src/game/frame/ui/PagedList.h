#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "engine/text/TextComponent.h"
#include "engine/ui/controls/Button.h"
#include "game/frame/Game.h"

namespace game {

// A list of any length shown a page at a time in a fixed set of rows, with arrows and a page number. It knows only
// positions: its owner draws each row. Rows with nothing to show are hidden.
class PagedList : public Component {
public:
    using DrawRow = std::function<void(int row, int item)>;

    // Starts on the first page. The callback is used for every later redraw.
    void Show(int itemCount, DrawRow drawRow);
    void ShowPage(int page);
    void Redraw() { ShowPage(Page); }

    int PageSize() const { return static_cast<int>(Rows.size()); }
    int CurrentPage() const { return Page; }
    int PageCount() const { return std::max(1, (ItemCount + PageSize() - 1) / PageSize()); }
    // Empty for a row that shows nothing.
    std::optional<int> ItemAt(int row) const;

    // After the player has turned a page.
    Action OnPageTurned;

    void Describe(Fields& fields) override;

private:
    void OnClick_Browse(int step);

    std::vector<Ref<Object>> Rows;
    // Each of these may be left out.
    Ref<Button> PreviousButton;
    Ref<Button> NextButton;
    Ref<TextComponent> PageText;
    Ref<Object> EmptyNotice;
    // The first page follows the last.
    bool bLoops = false;
    // Its arrows point up and down.
    bool bIsUpright = false;

    DrawRow Draw;
    int ItemCount = 0;
    int Page = 0;
};

}  // namespace game
