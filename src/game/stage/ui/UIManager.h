#pragma once

#include <optional>

#include "game/account/AccountListener.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/frame/ui/SceneUI.h"
#include "game/stage/tutorial/TutorialType.h"
#include "game/stage/ui/ActivityResult.h"

namespace game {

class HealthBar;
class LegendController;
class MenuBar;
class Payment;
class Penalty;
class ResultScreens;
class Stats;
class TravelEffect;
class Tutorial;

// The one way to what is on screen in the main menu and in the game: all of a `SceneUI`, the screens and the HUD. Each
// job is done by a part of the scene's UI; where the scene has no such part, the call does nothing.
class UIManager : public SceneDirector<UIManager, SceneUI> {
public:
    // Spawns a screen behind the loading indicator, which is hidden again just before `onOpened`, a handler as for
    // `Bound`. A screen that cannot be had gives the "ui_not_loaded" popup and a report instead, and ends any
    // mini-game. One whose owner has gone meanwhile is destroyed. Any other stays open until it destroys itself.
    template <class T, class Owner, class Handler>
    static void OpenScreen(std::string_view key, Owner* owner, Handler onOpened) {
        ShowLoading();
        const auto onArrival = [key = std::string(key), owner = Ref<Owner>(owner),
                                open = Bound(owner, std::move(onOpened))](T* screen) {
            if (!screen) return ReportScreenNotLoaded(key);
            HideLoading();
            owner ? open(*screen) : screen->Owner().Destroy();
        };
        SpawnDynamicUI<T>(key, onArrival);
    }
    template <class T>
    static void SpawnDynamicUI(std::string_view key, std::type_identity_t<std::function<void(T*)>> onUISpawned) {
        SpawnHelper::Spawn<T>(key, &GetDynamicUITransform(), std::move(onUISpawned));
    }
    static Object& GetDynamicUITransform() { return *Instance->DynamicUIParent; }

    static void SpawnResultUI(const ActivityResult& result);
    static bool IsShowingResult();
    static void SpawnLevelUpUI(Action onShowEnd);

    // True while taps on the world must be ignored.
    static bool IsBlockingInput();

    // To hide a part of the HUD, keep a `HudHold`.
    static void ShowNotification(EStatisticType type, const std::string& message, Color color);
    static void UpdateStatistic(EStatisticType type);
    static void CloseStats();
    static bool IsStatsOpen();
    static void OnHealthUpdated();
    static void CheckHealthStatisticHint();

    static void UpdateCharMenuHints();
    static void CheckHospitalJailTime();
    static void HideHospitalJailTime();

    static void ShowPayment(int64_t money, int coins, bool bCoinsOnly, Action onClickedMoney, Action onClickedCoins,
                            std::optional<DateTime> time = {}, const std::string& purpose = {});
    static void HidePayment();
    static void ShowMapLegend();
    static void HideMapLegend();
    static void ShowTutorial(ETutorialType type);
    static bool IsShowingTutorial();

    // Covers a trip until its sound has ended and the new place is in. Start the change of place in the same frame.
    static void ShowTravelEffect(Action onTransitionFinished);
    static void HideTravelEffect();

    // From its first frame on.
    bool bIsInitialized = false;

    Ref<MenuBar> CharMenu;
    Ref<Stats> Statistics;
    Ref<Penalty> PenaltyMenu;
    Ref<Payment> PaymentMethods;
    Ref<LegendController> MapLegend;

    void Describe(Fields& fields) override;

private:
    friend class HudHold;

    static void HideHeldHud();
    static void ReportScreenNotLoaded(const std::string& key);
    static void FinishTravel();
    void OnSetUp() override;
    void OnFrame() override;
    void OnLateFrame() override;

    Ref<Object> DynamicUIParent;
    Ref<ResultScreens> ResultUIParent;
    Ref<TravelEffect> TyreTrack;
    Ref<TravelEffect> Footprints;
    Ref<HealthBar> Health;
    Ref<Tutorial> TutorialBar;

    // The one of the present trip.
    Ref<TravelEffect> TravelTrack;
    Action OnTravelFinished;
};

}  // namespace game
