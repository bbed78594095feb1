#include "game/account/items/Items.h"
#include "game/homes/HomeHints.h"
#include "game/homes/bank/BankHints.h"
#include "game/map/SignRules.h"

namespace game {
namespace {

using namespace SignRules;

// Unlike the safe's own mark, this one stays when the safe can grow no more.
bool HasNewsAtHome() {
    return AllItems().NewItems.IsSafehouseMansionHintActive() || HomeHints::IsSafeFull() || Account().NeedsArmor() ||
           HomeHints::HasUnreadNews() || HomeHints::HasUnansweredOffer();
}

const MapSigns SIGNS{
    {.Place = Places::Safehouse, .HasNews = HasNewsAtHome, .HasComeDue = HomeHints::IsTracking},
    {.Place = Places::Mansion,
     .HasNews = [] { return Account().bHasBoughtMansion && HasNewsAtHome(); },
     .HasComeDue = [] { return Account().bHasBoughtMansion && HomeHints::IsTracking(); },
     .HasDiscount = [] { return IsPropertyOff() && !Account().bHasBoughtMansion; }},
    {.Place = Places::Bank, .HasNews = BankHints::CanOpenAccount},
    {.Place = Places::WeddingHall, .HasNews = [] { return !Account().Marriage.Proposals.empty(); }},
};

}  // namespace
}  // namespace game
