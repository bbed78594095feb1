#include "game/launch/LoggedIn.h"

#include "engine/input/Input.h"
#include "engine/templates/Fields.h"
#include "engine/ui/controls/Slider.h"
#include "engine/window/Keyboard.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/items/Portraits.h"
#include "game/avatar/Character.h"
#include "game/avatar/IngameVehicle.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/text/TimeText.h"
#include "game/frame/ui/Prize.h"
#include "game/launch/MainMenuManager.h"
#include "game/launch/Panels.h"
#include "game/stage/ui/UIManager.h"
#include "rules/items/Catalog.h"
#include "strings/Characters.h"
#include "strings/Localization.h"
#include "strings/Places.h"
#include "strings/Popup.h"
#include "strings/SceneNames.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// In units of gravity.
constexpr float SHAKE_THRESHOLD = 2;
constexpr std::string_view DEVICE_HINT = "shake_hint";
constexpr std::string_view KEYBOARD_HINT = "shake_hint_keyboard";
constexpr std::string_view TOUCH_HINT = "shake_hint_touch";

const ReplyLadder SHAKE_LADDER{
    .Function = API::ShakeAndWin,
    .Errors = {PopupKeys::ShakeAndWinError, PopupKeys::ShakeAndWinExeError, PopupKeys::ShakeAndWinExeErrorReturnInt,
               PopupKeys::ShakeAndWinExeErrorReturnJson},
    .Codes = {{0, PopupKeys::ShakeAndWinExeErrorLimit}}};

void StartShakeCooldown(TimeSpan length) {
    BookCooldown(Account().NextTimes.ShakeAndWin, length, Notifications::SHAKE_AND_WIN);
}

bool OnShakeAndWinSuccess(const Reply& reply, const Action& afterOK) {
    if (const auto instanceID = reply.Text(JsonKeys::InstanceID)) {
        Account().NewLootBoxFromID(Catalog::GREEN_CONTAINER_ID, *instanceID, 1);
        StartShakeCooldown(Account().CooldownTimes.ShakeAndWin);
        SoundManager::PlayOneShotSFX(Sounds::ShakeAndWin);
        ShowPrize({Headlines::Won, PortraitOfContainer(Catalog::GREEN_CONTAINER_ID)}, PopupKeys::ShakeAndWinSuccess,
                  afterOK);
        return true;
    }
    const auto left = reply.Duration(JsonKeys::Time);
    if (!left) return false;
    StartShakeCooldown(*left);
    ShowOutcome(PopupKeys::ShakeAndWinAlreadyUsed, afterOK,
                {GetCountdownText(*left, ECountdownStyle::HoursMinutesSeconds)});
    return true;
}

void ShowPercent(Slider& bar, LocalizedText& text, float percent) {
    bar.SetValue(percent);
    text.UpdateParameters({Format(Formats::Percent, percent)});
}

void ShowRatio(Slider& bar, TextComponent& text, int value, int limit) {
    bar.SetMaxValue(limit);
    bar.SetValue(value);
    text.SetText(Format(Formats::Ratio, value, limit));
}

}  // namespace

void LoggedIn::OnSetUp() {
    Menu::OnSetUp();
    OnShowBegin = Bound(this, &LoggedIn::ResetUI);
}

void LoggedIn::OnFrame() {
    Menu::OnFrame();
    ShakeListener();
}

void LoggedIn::ResetUI() {
    ShowStatistics();
    bIsShakeListenerActive = Account().NextTimes.ShakeAndWin <= Time::Now();
    ShakeAndWin->SetActive(bIsShakeListenerActive);
    ShakeHint = {};
    GotoSafehouseMansionText->UpdateText(Account().bHasBoughtMansion ? TextKeys::GotoMansion : TextKeys::GotoSafehouse);
    UIManager::OnHealthUpdated();

    if (Previews) Previews->Destroy();
    Previews = &Scene::Get().Root().AddChild("Previews");
    StartRoutine(SpawnPreviews());
}

// One after the other, or a phone would stall.
Routine LoggedIn::SpawnPreviews() {
    SpawnFigure();
    co_await NextFrame();
    if (Previews) SpawnVehicle();
}

void LoggedIn::ShowStatistics() {
    const AccountManager& account = Account();
    CharacterNameInput->SetLiteral(account.CharacterName);
    LevelNameText->UpdateText(Format(TextKeys::LevelName, account.Level));
    ShowPercent(*LevelProgressSlider, *LevelProgressText, account.GetLevelProgress());
    ShowPercent(*ShootingSkillSlider, *ShootingSkillText, account.ShootingSkill);
    ShowPercent(*DrivingSkillSlider, *DrivingSkillText, account.DrivingSkill);
    ShowPercent(*JailbreakSkillSlider, *JailbreakSkillText, account.JailbreakSkill);
    ShowRatio(*HealthSlider, *HealthPointsText, account.HealthPoints, account.GetMaxHealthPoints());
    ShowRatio(*ArmorSlider, *ArmorPointsText, account.ArmorPoints, account.MaxArmorPoints);
    SpeedPointsText->SetText(Format(Formats::Number, account.SpeedPoints));
    TotalMoneyText->SetText(Format(Formats::Money, account.GetTotalMoney()));
    CoinsText->SetText(Format(Formats::Number, account.Coins));
}

void LoggedIn::SpawnFigure() {
    const std::string_view key = Account().ForGender(Characters::MaleCharacter, Characters::FemaleCharacter);
    SpawnHelper::Spawn<Character>(key, Previews.Get(), [](Character* figure) {
        if (!figure) return;
        figure->InitializeMyCustomizations();
        figure->InitializeMyClothes();
        figure->InitializeMyGear();
        figure->InitializeMyWeapon();
        figure->UpdatePlacement(Places::Login);
    });
}

void LoggedIn::SpawnVehicle() {
    VehicleArmorSlider->SetValue(0);
    VehicleArmorText->SetText(std::string(Formats::NullStringValue));
    const EquipmentSlot& current = Account().CurrentVehicle;
    VehicleArmor->SetActive(current.has_value());
    if (!current) return;
    SpawnHelper::Spawn<IngameVehicle>(Account().MyVehicles.at(*current).ItemID, Previews.Get(),
                                      Bound(this, &LoggedIn::OnVehicleSpawned, *current));
}

void LoggedIn::OnVehicleSpawned(const std::string& instanceID, IngameVehicle* vehicle) {
    if (!vehicle) return VehicleArmor->SetActive(false);
    const VehicleInstance& instance = Account().MyVehicles.at(instanceID);
    vehicle->Initialize(instance.Definition, &instance);
    vehicle->UpdatePlacement(Places::Login);
    VehicleArmorSlider->SetMaxValue(instance.GetMaxArmor());
    VehicleArmorSlider->SetValue(instance.CurrentArmor);
    VehicleArmorText->SetText(std::to_string(instance.CurrentArmor));
}

void LoggedIn::ShakeListener() {
    if (!bIsShakeListenerActive) return;
    Input::AskForAccelerometer();
    const std::string_view hint = Input::HasAccelerometer() ? DEVICE_HINT
                                  : Input::HasKeyboard()    ? KEYBOARD_HINT
                                                            : TOUCH_HINT;
    if (std::exchange(ShakeHint, hint) != hint) ShakeHintText->Show(hint, {PrintedKey("S")});
    if (Input::Acceleration().Length() >= SHAKE_THRESHOLD) Shake();
}

// For a phone that does not say how it is held, or whose owner will not have it said.
void LoggedIn::OnClick_Shake() {
    if (bIsShakeListenerActive && ShakeHint == TOUCH_HINT) Shake();
}

void LoggedIn::Shake() {
    bIsShakeListenerActive = false;
    const Action hideHint = Bound(this, [this] { ShakeAndWin->SetActive(false); });
    SHAKE_LADDER.Send({}, [hideHint](const Reply& reply) { return OnShakeAndWinSuccess(reply, hideHint); });
}

void LoggedIn::OnClick_GotoSafehouseMansion() {
    if (bIsMoving) return;
    bIsShakeListenerActive = false;
    MainMenuManager::Instance->ChangeScene(SceneNames::Game);
}

void LoggedIn::OnClick_Back() {
    if (bIsMoving) return;
    bIsShakeListenerActive = false;
    Previews->Destroy();
    Account().Logout();
    SwitchPanels(*this, *Main);
    MainMenuManager::Instance->MoveCamera(MAIN_MENU_CAM_LOCATION);
}

void LoggedIn::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(Main, CharacterNameInput, LevelNameText, LevelProgressSlider, LevelProgressText);
    FIELDS(ShootingSkillSlider, ShootingSkillText, DrivingSkillSlider, DrivingSkillText);
    FIELDS(JailbreakSkillSlider, JailbreakSkillText, SpeedPointsText, TotalMoneyText, CoinsText);
    FIELDS(HealthSlider, HealthPointsText, ArmorSlider, ArmorPointsText);
    FIELDS(VehicleArmor, VehicleArmorSlider, VehicleArmorText, ShakeAndWin, ShakeHintText, GotoSafehouseMansionText);
    HANDLERS(OnClick_GotoSafehouseMansion, OnClick_Back, OnClick_Shake);
}
REGISTER_COMPONENT(LoggedIn, .Needs = "RectTransform");

}  // namespace game
