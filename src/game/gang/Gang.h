#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/templates/TemplateLibrary.h"
#include "game/account/calls/GangBooking.h"
#include "game/map/HintMarks.h"
#include "game/map/Place.h"
#include "game/stage/hud/HudHold.h"

namespace game {

class GangSafe;
class Take;

// The gang's headquarters, or for a player without a gang the building for sale. It shows what the account holds, and
// only those ways in that the member's permissions open.
class Gang : public Place, public IGangPlace {
public:
    // Null while the player is elsewhere.
    static Gang* Current();

    // For when the player has joined or lost a gang. Behind a black screen it closes whatever is open, and starts
    // afresh in the street.
    void Refresh(Action onRefreshed = {});

    void RefreshHints() override;
    void OnTravelTransitionCompleted() override;
    void Describe(Fields& fields) override;

private:
    void Prepare() override;
    void OnGangChanged() override;

    void RefreshHQ();
    void PermissionCheck();
    void RefreshShare();
    void ShowPremises(int level);
    void MoveInto(Object& premises, Action onReady);

    // The scenery and its people: for sale, and then at each level. Only the one in use is in memory.
    std::vector<AssetKey<Template>> Premises;
    Ref<Object> ForSale;
    Ref<Object> Headquarters;
    Ref<Object> Safe, Applications, Garage, ArmsTrafficking, Donate;
    Ref<GangSafe> SafeIngameUI;
    Ref<Take> TakeShare;
    HintMarks CreateJoinHints, SafeHints, ShareHints, ApplicationHints, ArmsTraffickingHints, BountyListHints,
        UpgradeHints;

    std::optional<std::string> ShownGang;
    std::optional<int> ShownLevel;
    Ref<Object> ShownPremises;
    HudHold Hud;
};

}  // namespace game
