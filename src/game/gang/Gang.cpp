/*
 * Keeps the headquarters in step with the account: which building stands there, which ways in are
 * open, whether a share lies ready and which hints are marked. Prepare sets the place up, and
 * Refresh does so again behind a black screen. OnGangChanged chooses between that and a lighter
 * update by comparing the gang's name with the one last shown. Scenery arrives through callbacks
 * counted by Loads, and Refresh brings the picture back when all of them have reported.
 */
#include "game/gang/Gang.h"

#include "engine/templates/Fields.h"
#include "engine/text/TextComponent.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/avatar/Character.h"
#include "game/frame/world/Take.h"
#include "game/gang/GangHints.h"
#include "game/gang/GangScreen.h"
#include "game/gang/money/GangSafe.h"
#include "game/gang/money/ShareBag.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "game/stage/world/InputHandler.h"
#include "rules/gang/Gangs.h"
#include "strings/GangTexts.h"

namespace game {
namespace {

// An index into Premises. Gangs are drawn from level 1 up, which leaves 0 for this.
constexpr int FOR_SALE = 0;

std::optional<std::string> MyGangName() {
    return Account().MyGang ? std::optional(MyGang().Name) : std::nullopt;
}

// The board over the door.
class GangNameSign : public Component {
    void OnCreated() override { Owner().Find<TextComponent>()->SetText(MyGangName().value_or("")); }
};
REGISTER_COMPONENT(GangNameSign);

}  // namespace

Gang* Gang::Current() {
    return GameManager::Instance ? dynamic_cast<Gang*>(GameManager::Instance->CurrentPlace.Get()) : nullptr;
}

void Gang::Prepare() {
    // Recorded here because OnGangChanged compares against it to tell a different gang from news
    // about the same one.
    ShownGang = MyGangName();
    ForSale->SetActive(!ShownGang);
    Headquarters->SetActive(ShownGang.has_value());
    if (ShownGang) return RefreshHQ();
    ShowPremises(FOR_SALE);
}

void Gang::Refresh(Action onRefreshed) {
    GameManager& director = *GameManager::Instance;
    UIManager::BlackScreen();
    UIManager::HidePayment();
    for (Opener* opener : Owner().FindAllInChildren<Opener>()) opener->Close();
    director.CurrentCharacter->UpdatePlacement(PlaceName);
    if (!director.Inputs->bIsMapOpened) ResetCamera();

    // The money that comes with a departure should rise over the street, not over the black.
    Hud = {EHud::Messages};
    Prepare();
    RefreshHints();
    // Has to come after Prepare, whose ShowPremises registers the loads to wait for.
    Loads.WhenAllDone(Bound(this, [this, onRefreshed = std::move(onRefreshed)] {
        UIManager::StartFadeOutScreen();
        Hud = {};
        Invoke(onRefreshed);
    }));
}

// A screen that ends or begins a membership has rebuilt the place by now, so another gang is the refresh's news.
void Gang::OnGangChanged() {
    if (const auto name = MyGangName(); name != ShownGang) {
        // Copied before Refresh, which overwrites ShownGang. If there is no name now, the two can
        // differ only because ShownGang holds one, so it can be dereferenced.
        const std::string told = name ? *name : *ShownGang;
        Refresh();
        return ShowOutcome(name ? GoodNews(GangTexts::JOINED) : GangTexts::PUT_OUT, {}, {told});
    }
    if (!ShownGang) return;
    RefreshHQ();
    RefreshHints();
    for (Opener* opener : Owner().FindAllInChildren<Opener>()) {
        // The cast gives null for a screen of another kind, and such openers are passed over.
        if (auto* screen = dynamic_cast<GangScreen*>(opener->UI.Get())) screen->UpdateDetails();
    }
}

void Gang::RefreshHQ() {
    // The clamp keeps a gang off index 0, the building for sale, and caps the index at the top
    // level, since at() in ShowPremises throws beyond the end of the list.
    ShowPremises(std::clamp(MyGang().Level, 1, MAX_GANG_LEVEL));
    RefreshShare();
    PermissionCheck();
    SafeIngameUI->Refresh();
}

void Gang::PermissionCheck() {
    Safe->SetActive(GangHints::MayUse(EGangPermissions::Safe));
    Applications->SetActive(GangHints::MayUse(EGangPermissions::Applications));
    Garage->SetActive(GangHints::MayUse(EGangPermissions::Garage));
    ArmsTrafficking->SetActive(GangHints::MayUse(EGangPermissions::ArmsTrafficking));
}

void Gang::RefreshShare() {
    const GangSafe_Json& safe = MyGang().Safe;
    // Giving is offered while no share waits and the safe has room: at 900 of 1000 it shows, at
    // 1000 of 1000 it does not.
    Donate->SetActive(!GangHints::HasShare() && safe.Money < safe.Capacity);
    if (GangHints::HasShare()) return TakeShare->Initialize([bag = TakeShare] { PickUpShare(*bag); });
    TakeShare->Withdraw();
    TakeShare->HideCollectable();
}

void Gang::ShowPremises(int level) {
    // The exchange stores the new level and returns the old, so an unchanged level spawns nothing.
    // ShownLevel starts empty, which equals no number, so the first call goes through.
    if (std::exchange(ShownLevel, level) == level) return;
    // Expect is called as the lambda is made, so the load is pending before the spawn begins. If
    // level 2 is asked for and then 3, a late 2 no longer matches ShownLevel and is destroyed.
    // Each path ends in onReady, even with no object, or the wait in Refresh would not end.
    const auto onSpawned = [this, level, onReady = Loads.Expect()](Object* premises) {
        if (premises && level == ShownLevel) return MoveInto(*premises, onReady);
        if (premises) premises->Destroy();
        onReady();
    };
    SpawnHelper::Spawn(Premises.at(level).Key, &Owner(), Bound(this, onSpawned));
}

void Gang::MoveInto(Object& premises, Action onReady) {
    if (ShownPremises) ShownPremises->Destroy();
    ShownPremises = &premises;
    // The parts register their own loads before onReady ends this one, so the wait can't find
    // everything finished in between.
    for (IPlacePart* part : premises.FindAllInChildren<IPlacePart>()) part->Initialize(Loads.Expect());
    onReady();
}

void Gang::OnTravelTransitionCompleted() {
    Place::OnTravelTransitionCompleted();
    Account().Refresh.HurryData();
}

void Gang::RefreshHints() {
    ShowHintMarks({{CreateJoinHints, GangHints::CanJoin()},
                   {SafeHints, GangHints::NeedsBiggerSafe()},
                   {ShareHints, GangHints::HasShare()},
                   {ApplicationHints, GangHints::HasApplications()},
                   {BountyListHints, GangHints::HasBounties()},
                   {UpgradeHints, GangHints::CanAffordUpgrade()},
                   {ArmsTraffickingHints, GangHints::CanRunArms()}});
}

void Gang::Describe(Fields& fields) {
    Place::Describe(fields);
    FIELDS(Premises, ForSale, Headquarters, Safe, Applications, Garage, ArmsTrafficking, Donate, SafeIngameUI,
           TakeShare);
    FIELDS(CreateJoinHints, SafeHints, ShareHints, ApplicationHints, ArmsTraffickingHints, BountyListHints,
           UpgradeHints);
}
REGISTER_COMPONENT(Gang);

}  // namespace game
