#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "game/account/state/GangRecord.h"

namespace game {

// The bounty list as a member is changing it, and what stands in the way of one more entry.
class BountyDraft {
public:
    explicit BountyDraft(std::vector<BountyItem_Json> saved) : NewBountyList(std::move(saved)) {}

    // The popup that says why not. An entry is judged before its player is looked up, and with their id again after.
    std::optional<std::string_view> FindObjection(const BountyItem_Json& entry, const GangRecord& gang) const;
    void Add(BountyItem_Json entry);
    void Remove(size_t index);

    const std::vector<BountyItem_Json>& List() const { return NewBountyList; }
    bool IsChanged() const { return bIsListChanged; }
    // Whether saving would give the safe back more than it has room for.
    bool WouldOverfill(const GangRecord& gang) const;

private:
    // What saving would take from the safe. Less than nothing when it gives back.
    int64_t TotalNewBounties(const GangRecord& gang) const;

    std::vector<BountyItem_Json> NewBountyList;
    bool bIsListChanged = false;
};

}  // namespace game
