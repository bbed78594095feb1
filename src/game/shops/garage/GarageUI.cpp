/*
 * Runs the garage screen: it lists the owned vehicles, previews the selected one and hands what is
 * done to it to GarageActions. CurrentVehicle and Nickname are a draft that Choose and the
 * nickname field change, and that reaches the account only through the save on leaving. Selling,
 * repairing and the like work on the account itself and report back through the listeners that Act
 * binds. In a heist, which Initialize sets up, the draft goes to a callback instead of being
 * saved.
 */
#include "game/shops/garage/GarageUI.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Storage.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/items/Items.h"
#include "game/avatar/IngameVehicle.h"
#include "game/avatar/VehicleEngine.h"
#include "game/frame/sound/SoundManager.h"
#include "game/shops/common/ShopScreen.h"
#include "game/shops/common/TakeNickname.h"
#include "game/shops/garage/GarageDetails.h"
#include "game/shops/preview/ModelPreview.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/TutorialType.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Inventory.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {

// The override and its vehicle are set before the screen is entered, because ResetUI reads them to
// find its starting choice.
void GarageUI::Initialize(EquipmentSlot vehicleInstanceID, std::function<void(const EquipmentSlot&)> onVehicleChanged,
                          std::function<void(const std::string&)> onVehicleRepaired, Action onExitInventory) {
    bIsManualOverride = true;
    ManualVehicleSelection = std::move(vehicleInstanceID);
    OnVehicleChanged = std::move(onVehicleChanged);
    OnVehicleRepaired = std::move(onVehicleRepaired);
    Base->Enter(std::move(onExitInventory));
}

void GarageUI::ResetUI() {
    EmptyTexts = InventoryKeys::NoVehicle;
    bIsVehicleChanged = false;
    // This has to come before the list is filled, since LookOf compares each entry with
    // CurrentVehicle and shows the draft nickname.
    Choose(bIsManualOverride ? ManualVehicleSelection : Account().CurrentVehicle);

    std::vector<Entry> entries;
    for (const std::string& id : Account().MyVehicles_SortedByDate) {
        entries.push_back({id, static_cast<int>(Account().MyVehicles.at(id).Definition->Type)});
    }
    Fill(entries);
    if (CurrentVehicle) TurnTo(*CurrentVehicle);
}

// The vehicle in use shows the draft nickname even when that is empty, and the others show the one
// in the account.
ItemLook GarageUI::LookOf(const std::string& id) const {
    const VehicleInstance& owned = Account().MyVehicles.at(id);
    const Vehicle& vehicle = *owned.Definition;
    return {.Icon = IconAt(vehicle.IconIndex, static_cast<int>(vehicle.Type)),
            .Name = GetVehicleName(vehicle),
            .Nickname = id == CurrentVehicle ? Nickname : owned.Nickname,
            .bIsInUse = id == CurrentVehicle,
            .bIsImpounded = owned.bIsImpounded};
}

void GarageUI::UpdateDetails() {
    LimitText->SetText(Storage::Garage().Text());
    DetailsPanel->Draw(SelectedVehicle(), IsUsing());
    if (!NicknameInput) return;
    // Only the nickname of the vehicle in use is saved, and in a heist none is, so the field is
    // hidden otherwise.
    NicknameInput->Owner().SetActive(IsUsing() && !bIsManualOverride);
    // Filling the field from code must not count as an edit by the player.
    NicknameInput->SetTextWithoutNotify(Nickname.value_or(""));
}

void GarageUI::OnSelectionChanged() {
    if (!Selection) return Model->Clear();
    Model->ShowVehicle(SelectedVehicle()->ItemID, IsUsing());
    UIManager::ShowTutorial(ETutorialType::Vehicle);
}

// Drawing again starts the impound countdown afresh, measured against the time that has passed
// while the game was away.
void GarageUI::OnApplicationResume() {
    if (bIsShown) UpdateDetails();
}

// A vehicle must be selected. Its id is bound at the click, so an answer that comes after the
// player has selected another vehicle still concerns the right one.
void GarageUI::Act(void (*action)(const VehicleInstance&, const GarageActions::Listeners&)) {
    action(*SelectedVehicle(), {.OnChanged = Bound(this, &GarageUI::Redraw),
                                .OnGone = Bound(this, &GarageUI::OnVehicleGone, *Selection),
                                .OnRepaired = Bound(this, [this, id = *Selection] { Invoke(OnVehicleRepaired, id); })});
}

// The draft is emptied first, so that leaving the screen cannot pass on a vehicle that is gone.
void GarageUI::OnVehicleGone(const std::string& id) {
    if (id == CurrentVehicle) Choose(std::nullopt);
    Remove(id);
}

// One button both takes a vehicle into use and returns it. Being impounded is tested before armor,
// so an impounded wreck only gets the warning. With any armor left the vehicle is used at once,
// and at 0 the player is asked first.
void GarageUI::OnClick_UseReturn() {
    bIsVehicleChanged = true;
    if (IsUsing()) {
        Choose(std::nullopt);
        Select(std::nullopt);
        SoundManager::PlaySFX(Sounds::Select);
    } else if (SelectedVehicle()->bIsImpounded) {
        UIManager::Warn(PopupKeys::GarageImpounded);
    } else if (SelectedVehicle()->CurrentArmor > 0) {
        Use();
    } else {
        AskFirst(PopupKeys::GarageTotaled, Bound(this, &GarageUI::Use));
    }
}

void GarageUI::Use() {
    UIManager::HideLoading();
    // The choice comes before the selection because the preview's lights and the details both
    // depend on IsUsing.
    Choose(Selection);
    Select(Selection);
    // There is no vehicle while the model is loading, and then a plain click sound stands in for
    // the engine.
    IngameVehicle* vehicle = Model->SpawnedVehicle();
    vehicle ? vehicle->Engine->Rev() : SoundManager::PlaySFX(Sounds::Select);
}

// Vehicle and nickname change together, and an id that is not owned empties both. The nickname is
// read from the account again, so an unsaved edit is lost when another vehicle is chosen.
void GarageUI::Choose(EquipmentSlot id) {
    const VehicleInstance* owned = FindByID(Account().MyVehicles, id.value_or(""));
    CurrentVehicle = owned ? std::move(id) : std::nullopt;
    Nickname = owned ? owned->Nickname : std::nullopt;
}

void GarageUI::OnEndEdit_Nickname() {
    if (!IsUsing() || !TakeNickname(*NicknameInput, PopupKeys::GarageNicknameLength, Nickname)) return;
    bIsVehicleChanged = true;
    Redraw();
}

void GarageUI::OnClick_Back() {
    if (Model->IsLoading()) return;
    if (bIsManualOverride) Invoke(OnVehicleChanged, CurrentVehicle);
    if (bIsManualOverride || !bIsVehicleChanged) return Base->Dismiss(*this);

    const Action close = Bound(this, &GarageUI::Close);
    // Closing is passed along both with the save and as the other answer, so either way the screen
    // ends in Close.
    AskToSave(PopupKeys::SaveChanges, std::bind_front(GarageActions::SaveChanges, CurrentVehicle, Nickname, close),
              close);
}

// The vehicle outside is made the account's again, saved or not, before the screen leaves.
void GarageUI::Close() {
    UIManager::ShowLoading();
    // The screen may be gone before the vehicle has changed, so the loading sign is removed first,
    // whatever has become of the garage.
    GameManager::Instance->ChangeVehicle(Account().CurrentVehicle, [garage = Ref(this)] {
        UIManager::HideLoading();
        if (garage) garage->Base->Dismiss(*garage);
    });
}

const VehicleInstance* GarageUI::SelectedVehicle() const {
    return Selection ? &Account().MyVehicles.at(*Selection) : nullptr;
}

void GarageUI::Describe(Fields& fields) {
    ItemList::Describe(fields);
    FIELDS(Model, DetailsPanel, LimitText, NicknameInput);
    HANDLERS(OnClick_Sell, OnClick_Repair, OnClick_Unimpound, OnClick_Abandon, OnClick_LowerLevel);
    HANDLERS(OnClick_UseReturn, OnEndEdit_Nickname, OnClick_Back);
}
REGISTER_COMPONENT(GarageUI);

}  // namespace game
