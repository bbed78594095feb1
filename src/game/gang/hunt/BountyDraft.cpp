/*
 * Holds an edited copy of the bounty list and judges entries against it and the gang's record.
 * FindObjection returns the first fault it meets and changes nothing, and Add checks nothing, so
 * callers ask first.
 */
#include "game/gang/hunt/BountyDraft.h"

#include <algorithm>

#include "rules/AccountRules.h"
#include "rules/Limits.h"
#include "rules/gang/Gangs.h"
#include "strings/Popup.h"

namespace game {

std::optional<std::string_view> BountyDraft::FindObjection(const BountyItem_Json& entry, const GangRecord& gang) const {
    const auto isSamePlayer = [&](const auto& other) { return other.Name == entry.Name || other.ID == entry.ID; };

    if (std::ssize(NewBountyList) >= MAX_BOUNTIES) return PopupKeys::GangBountyListExeErrorExceedLimit;
    if (!HasNameLength(entry.Name)) return PopupKeys::InvalidCharNameLength;
    if (!IsCharacterName(entry.Name)) return PopupKeys::InvalidCharName;
    if (std::ranges::any_of(NewBountyList, isSamePlayer)) return PopupKeys::GangBountyListExeErrorAlreadyExist;
    if (std::ranges::any_of(gang.Members, isSamePlayer)) return PopupKeys::GangBountyListExeErrorSameGang;
    if (entry.Bounty < 1) return PopupKeys::InvalidAmountofMoney;
    if (entry.Bounty < MIN_BOUNTY) return PopupKeys::GangBountyListExeErrorMinLimit;
    // The safe must cover the entry and what the draft already adds. With 500 saved and 700
    // drafted, an entry of 300 needs 300 + 200 = 500. The saturating sum keeps a huge amount from
    // wrapping round.
    if (gang.Safe.Money < SaturatingAdd(entry.Bounty, TotalNewBounties(gang)))
        return PopupKeys::GangBountyListNotEnoughMoney;
    return std::nullopt;
}

void BountyDraft::Add(BountyItem_Json entry) {
    NewBountyList.push_back(std::move(entry));
    bIsListChanged = true;
}

void BountyDraft::Remove(size_t index) {
    if (index >= NewBountyList.size()) return;
    NewBountyList.erase(NewBountyList.begin() + index);
    bIsListChanged = true;
}

bool BountyDraft::WouldOverfill(const GangRecord& gang) const {
    const int64_t added = TotalNewBounties(gang);
    // With 900 in a safe of 1000, giving back 300 overfills it: -300 is less than 900 - 1000 =
    // -100. The test for less than zero keeps a safe that is already too full from counting when
    // nothing is given back.
    return added < 0 && added < gang.Safe.Money - gang.Safe.Capacity;
}

int64_t BountyDraft::TotalNewBounties(const GangRecord& gang) const {
    return TotalBounty(NewBountyList) - TotalBounty(gang.BountyList);
}

}  // namespace game
