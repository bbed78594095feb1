/*
 * Maps a page number and a row to a position in the list, and has the owner's callback draw it.
 * Show stores the count and the callback, and every page change or redraw then passes through
 * ShowPage, which updates rows, arrows, page number and notice together. There must be at least
 * one row, since the page count divides by their number.
 */
#include "game/frame/ui/PagedList.h"

#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "strings/Sounds.h"

namespace game {

void PagedList::Show(int itemCount, DrawRow drawRow) {
    Draw = std::move(drawRow);
    ItemCount = itemCount;
    ShowPage(0);
}

void PagedList::ShowPage(int page) {
    // PageCount() is at least 1, so the upper bound is valid even for an empty list.
    Page = std::clamp(page, 0, PageCount() - 1);
    for (int row = 0; row < PageSize(); ++row) {
        const auto item = ItemAt(row);
        Rows[row]->SetActive(item.has_value());
        if (item) Draw(row, *item);
    }

    const bool bCanLoop = bLoops && PageCount() > 1;
    if (PreviousButton) PreviousButton->SetInteractable(bCanLoop || Page > 0);
    if (NextButton) NextButton->SetInteractable(bCanLoop || Page < PageCount() - 1);
    if (PageText) PageText->SetText(Format(Formats::Ratio, Page + 1, PageCount()));
    if (EmptyNotice) EmptyNotice->SetActive(ItemCount == 0);
}

std::optional<int> PagedList::ItemAt(int row) const {
    // With 4 rows, row 1 of page 2 is item 9, which is empty if there are only 9 items.
    const int item = Page * PageSize() + row;
    return item < ItemCount ? std::optional(item) : std::nullopt;
}

void PagedList::OnClick_Browse(int step) {
    const auto back = bIsUpright ? Sounds::BrowseUp : Sounds::BrowseLeft;
    const auto forth = bIsUpright ? Sounds::BrowseDown : Sounds::BrowseRight;
    SoundManager::PlayOneShotSFX(step < 0 ? back : forth);
    ShowPage(Utility::LoopNumber(Page, step, 0, PageCount() - 1));
    // Comes after ShowPage, so the listener already sees the new page. Calling ShowPage directly
    // does not invoke it.
    Invoke(OnPageTurned);
}

void PagedList::Describe(Fields& fields) {
    FIELDS(Rows, PreviousButton, NextButton, PageText, EmptyNotice, bLoops, bIsUpright);
    HANDLERS(OnClick_Browse);
}
REGISTER_COMPONENT(PagedList);

}  // namespace game
