#include "engine/ui/controls/Button.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/frame/sound/SoundManager.h"
#include "game/map/Place.h"
#include "game/shops/armory/ArmoryWardrobe.h"
#include "game/stage/GameManager.h"
#include "rules/shops/ShopCodes.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Inventory.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace PopupKeys;

const ReplyLadder SAVE_GEAR_LADDER{
    .Function = API::UpdateGear,
    .Errors = {ArmoryGearError, ArmoryGearExeError, ArmoryGearExeErrorReturnInt, ArmoryGearExeErrorReturn},
    .Codes = {{0, ArmoryGearExeErrorParams, EReport::Bug},
              {1, ArmoryGearExeErrorWrongParams, EReport::Bug},
              {2, ArmoryGearExeErrorFaceArmor, EReport::Bug},
              {3, ArmoryGearExeErrorVest, EReport::Bug},
              {4, ArmoryGearExeErrorArmProtector, EReport::Bug},
              {5, ArmoryGearExeErrorForearmProtector, EReport::Bug},
              {6, ArmoryGearExeErrorThighProtector, EReport::Bug},
              {7, ArmoryGearExeErrorLegProtector, EReport::Bug},
              {8, ArmoryGearExeErrorNoInstance, EReport::Bug},
              {9, ArmoryGearExeErrorWrongItem, EReport::Bug},
              {10, ArmoryGearExeErrorItems, EReport::Bug}}};

const ReplyLadder SELL_GEAR_LADDER{.Function = API::SellGear,
                                   .Errors = {ArmoryGearSellError, ArmoryGearSellExeError,
                                              ArmoryGearSellExeErrorReturnInt, ArmoryGearSellExeErrorReturn},
                                   .Codes = {{0, ArmoryGearSellExeErrorParams, EReport::Bug},
                                             {1, ArmoryGearSellExeErrorWrongParams, EReport::Bug},
                                             {2, ArmoryGearSellExeErrorNoInstance, EReport::Bug},
                                             {3, ArmoryGearSellExeErrorWrongItem, EReport::Bug},
                                             {4, ArmoryGearSellExeErrorInstance, EReport::Bug},
                                             {5, ArmoryGearSellExeErrorItems, EReport::Bug},
                                             {6, ArmoryGearSellExeErrorItemCurrent, EReport::Bug},
                                             {7, ArmoryGearSellExeErrorItem, EReport::Bug}}};

const ReplyLadder REPAIR_LADDER{
    .Function = API::RepairGear,
    .Errors = {RepairGearError, RepairGearExeError, RepairGearExeErrorReturnInt, RepairGearExeErrorReturn},
    .Codes = {{1, RepairGearExeErrorInstance, EReport::Bug}, {2, RepairGearExeErrorItems, EReport::Bug}},
    .bReportsFailureAsBug = true};

// The server does the same after a repair, a save, and the sale of a piece that was worn.
void RefreshCurrentArmor() {
    Account().MaxArmorPoints = Account().GetWornArmor();
    Account().SyncArmorPoints(Account().MaxArmorPoints);
    if (GameManager::Instance) GameManager::Instance->CurrentPlace->RefreshHints();
}

void CommitGear(const Outfit& outfit) {
    Account().CurrentGear = outfit.GetGear();
    for (const Outfit::Slot& worn : outfit.WornGear) {
        if (worn) Account().MyGear.at(worn->InstanceID).GearColor = worn->ColorCode;
    }
    RefreshCurrentArmor();
}

void RemoveSold(const std::string& id) {
    const bool bWasWorn = Account().GetCurrentGear(Account().MyGear.at(id).Definition->GetCategory()) == id;
    Account().RemoveGear(id);
    if (bWasWorn) RefreshCurrentArmor();
}

// The armory's tab for protective gear, which it also sells and repairs.
class ArmoryGear : public ArmoryWardrobe {
public:
    void Describe(Fields& fields) override {
        ArmoryWardrobe::Describe(fields);
        FIELDS(Details, SalePriceText, ArmorPointsText, TotalArmorText, RepairButton);
        HANDLERS(OnClick_Sell, OnClick_Repair);
    }

private:
    void ResetUI() override {
        ArmoryWardrobe::ResetUI();
        EmptyTexts = InventoryKeys::NoGear;
        List(Account().MyGear_SortedByDate, Account().MyGear);
    }

    Wearable WearableOf(const std::string& id) const override {
        const GearInstance& owned = Account().MyGear.at(id);
        const Gear& gear = *owned.Definition;
        return {Outfit::Piece::Of(owned), GetGearName(gear), gear.IconIndex, gear.bIsColorChangeable};
    }

    std::span<const Outfit::Slot> WorkingSlots() const override { return Working.WornGear; }
    void PutOn(Outfit& outfit, const Outfit::Piece& piece) const override { outfit.PutOnGear(piece); }
    void Unequip(int category) override { Working.WornGear[category].reset(); }
    const Gear& SelectedGear() const { return *Account().MyGear.at(*Selection).Definition; }

    void UpdateDetails() override {
        ArmoryWardrobe::UpdateDetails();
        UpdateTotalArmor();
        Armory().RefreshRepairHints();
        if (RepairButton) RepairButton->SetInteractable(Account().ArmorPoints != Account().MaxArmorPoints);
        Details->SetActive(Selection.has_value());
        if (!Selection) return;
        ArmorPointsText->SetText(Format(Formats::Number, SelectedGear().Armor));
        if (SalePriceText) SalePriceText->SetText(Format(Formats::Money, GetSalePrice(SelectedGear(), Account())));
    }

    void UpdateTotalArmor() {
        const int gain = Working.GetArmor() - Armory().SavedOutfit().GetArmor();
        const Color change = gain > 0 ? ColorLibrary::GreenTextColor : ColorLibrary::RedTextColor;
        TotalArmorText->SetText(Format(Formats::Number, Working.GetArmor()));
        TotalArmorText->SetColor(gain == 0 ? Color() : change);
    }

    void OnClick_Sell() {
        SellSelection({SELL_GEAR_LADDER, GEAR_SOLD, AreYouSureSellGear, ArmoryGearSellSuccess},
                      GetSalePrice(SelectedGear(), Account()), RemoveSold);
    }

    void OnClick_Repair() {
        if (IsBusy()) return;
        REPAIR_LADDER.Send({}, [redraw = Bound(this, &ArmoryGear::Redraw)](const Reply& reply) {
            if (reply.Code() != GEAR_REPAIRED) return false;
            RefreshCurrentArmor();
            redraw();
            ShowOutcome(GoodNews(RepairGearSuccess));
            SoundManager::PlayOneShotSFX(Sounds::RepairGear);
            return true;
        });
    }

    void SaveChanges() override {
        auto& heist = Armory().Heist;
        if (!heist)
            return Save(SAVE_GEAR_LADDER, {{"Gear", SlotsToJson(GEAR_KEYS)}}, GEAR_SAVED,
                        std::bind_front(CommitGear, Working));
        heist->Gear = Working.GetGear();
        Invoke(heist->OnGearUpdated, heist->Gear);
        Close();
    }

    Ref<Object> Details;
    Ref<TextComponent> ArmorPointsText, TotalArmorText;
    // A heist's screen may leave these out.
    Ref<TextComponent> SalePriceText;
    Ref<Button> RepairButton;
};
REGISTER_COMPONENT(ArmoryGear);

}  // namespace
}  // namespace game
