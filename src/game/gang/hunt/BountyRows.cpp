/*
 * Fills a fixed set of rows from a list of bounties, and hides those left over.
 */
#include "game/gang/hunt/BountyRows.h"

#include "engine/templates/Fields.h"
#include "strings/Formats.h"

namespace game {

void BountyRows::Show(std::span<const BountyItem_Json> bounties) {
    NoBounty->SetActive(bounties.empty());
    Slots->SetActive(!bounties.empty());
    for (size_t row = 0; row < Rows.size(); ++row) {
        Rows[row]->SetActive(row < bounties.size());
        // Hidden rows keep their old text. With two bounties, rows 0 and 1 are filled; bounties
        // beyond the last row are not drawn.
        if (row >= bounties.size()) continue;
        NameTexts[row]->SetText(bounties[row].Name);
        BountyTexts[row]->SetText(Format(Formats::Money, bounties[row].Bounty));
    }
}

void BountyRows::Describe(Fields& fields) {
    FIELDS(NoBounty, Slots, Rows, NameTexts, BountyTexts);
}
REGISTER_COMPONENT(BountyRows);

}  // namespace game
