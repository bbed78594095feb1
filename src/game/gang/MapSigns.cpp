#include "game/map/SignRules.h"

namespace game {
namespace {

using namespace SignRules;

// From this level of its headquarters a gang has a garage, and can run arms.
constexpr int GANG_TRADING_LEVEL = 2;
constexpr int LAST_UPGRADABLE_GANG_LEVEL = 3;

template <EGangPermissions PERMISSION>
bool MayTrade() {
    const auto& gang = Account().MyGang;
    return gang && gang->Level >= GANG_TRADING_LEVEL && gang->MyMembership().May(PERMISSION);
}

bool HasGangNews() {
    if (!Account().MyGang) return HasLevel(&LevelLimit::Gang);
    const GangRecord& gang = *Account().MyGang;
    const Tuning::GangHQ& hq = Account().GangHQData;
    const GangMember_Json& me = gang.MyMembership();

    const bool bNeedsSafe = gang.Safe.Money >= gang.Safe.Capacity && gang.Level < std::ssize(hq.SafeLimits) &&
                            gang.Safe.Level < hq.SafeLimits[gang.Level];
    const bool bCanAffordHQ = gang.Level <= LAST_UPGRADABLE_GANG_LEVEL &&
                              gang.Level + 1 < std::ssize(hq.UpgradeCosts) &&
                              gang.Safe.Money >= hq.UpgradeCosts[gang.Level + 1];
    return gang.MyShare > 0 || !gang.BountyList.empty() || (me.May(EGangPermissions::Safe) && bNeedsSafe) ||
           (me.May(EGangPermissions::Applications) && !gang.Applications.empty()) ||
           (me.May(EGangPermissions::UpgradeHQ) && bCanAffordHQ);
}

const MapSigns SIGNS{
    {.Place = Places::Gang,
     .HasNews = HasGangNews,
     .HasComeDue = [] { return MayTrade<EGangPermissions::ArmsTrafficking>() && IsDue<&NextTime::ArmsTrafficking>(); },
     .HasBonus = MayTrade<EGangPermissions::ArmsTrafficking>,
     .HasDiscount =
         [] { return Account().MyGang ? AreVehiclesOff() && MayTrade<EGangPermissions::Garage>() : IsPropertyOff(); }},
};

}  // namespace
}  // namespace game
