#include <array>

#include "game/account/AccountManager.h"
#include "game/account/Storage.h"
#include "game/avatar/pieces/IngameWeapon.h"
#include "game/frame/sound/SoundManager.h"
#include "game/shops/armory/ArmoryList.h"
#include "game/shops/common/TakeNickname.h"
#include "game/shops/common/WeaponRatings.h"
#include "rules/shops/Equipping.h"
#include "rules/shops/ShopCodes.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Inventory.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace PopupKeys;

const ReplyLadder SAVE_WEAPONS_LADDER{
    .Function = API::UpdateWeapons,
    .Errors = {ArmoryWeaponError, ArmoryWeaponExeError, ArmoryWeaponExeErrorReturnInt, ArmoryWeaponExeErrorReturn},
    .Codes = {{0, ArmoryWeaponExeErrorParams, EReport::Bug},
              {1, ArmoryWeaponExeErrorWrongParams, EReport::Bug},
              {2, ArmoryWeaponExeErrorPrimary, EReport::Bug},
              {3, ArmoryWeaponExeErrorSecondary, EReport::Bug},
              {4, ArmoryWeaponExeErrorMelee, EReport::Bug},
              {5, ArmoryWeaponExeErrorNoInstance, EReport::Bug},
              {6, ArmoryWeaponExeErrorWrongItem, EReport::Bug}}};

const ReplyLadder SELL_WEAPON_LADDER{.Function = API::SellWeapon,
                                     .Errors = {ArmoryWeaponSellError, ArmoryWeaponSellExeError,
                                                ArmoryWeaponSellExeErrorReturnInt, ArmoryWeaponSellExeErrorReturn},
                                     .Codes = {{0, ArmoryWeaponSellExeErrorParams, EReport::Bug},
                                               {1, ArmoryWeaponSellExeErrorWrongParams, EReport::Bug},
                                               {2, ArmoryWeaponSellExeErrorNoInstance, EReport::Bug},
                                               {3, ArmoryWeaponSellExeErrorWrongItem, EReport::Bug},
                                               {4, ArmoryWeaponSellExeErrorItem, EReport::Bug}}};

// Copies of the equipped weapons, by category.
using Loadout = std::array<std::optional<WeaponInstance>, Character::NUM_OF_WEAPON_CATEGORIES>;

Json LoadoutToJson(const Loadout& loadout) {
    Arguments slots;
    for (size_t category = 0; category < loadout.size(); ++category) {
        const auto& weapon = loadout[category];
        slots.Set(WEAPON_KEYS[category].Item, weapon ? ToJson(weapon->InstanceID) : Json());
        slots.Set(WEAPON_KEYS[category].Detail, weapon ? weapon->Nickname : std::nullopt);
    }
    return slots.Values;
}

void CommitWeapons(const Loadout& loadout) {
    for (int category = 0; category < std::ssize(loadout); ++category) {
        const auto& weapon = loadout[category];
        Account().UpdateCurrentWeapon(category, weapon ? EquipmentSlot(weapon->InstanceID) : std::nullopt);
        if (weapon) Account().MyWeapons.at(weapon->InstanceID).Nickname = weapon->Nickname;
    }
}

// The armory's tab for weapons, which it also names and sells. The figure holds only the selected one.
class ArmoryWeapons : public ArmoryList {
public:
    void Describe(Fields& fields) override {
        ArmoryList::Describe(fields);
        FIELDS(Details, LimitText, SalePriceText, NicknameInput);
        HANDLERS(OnClick_Sell, OnEndEdit_Nickname);
    }

private:
    void ResetUI() override {
        ArmoryList::ResetUI();
        EmptyTexts = InventoryKeys::NoWeapon;
        CurrentWeapons = {};
        if (Armory().Heist) {
            Load(Armory().Heist->Weapon);
        } else {
            for (const auto slot : CurrentWeapons_Json::SLOTS) Load(Account().CurrentWeapons.*slot);
        }
        List(Account().MyWeapons_SortedByDate, Account().MyWeapons);
    }

    void Load(const EquipmentSlot& id) {
        const WeaponInstance* owned = FindByID(Account().MyWeapons, id.value_or(""));
        if (owned) CurrentWeapons.at(owned->Definition->GetCategory()) = *owned;
    }

    const WeaponInstance& SelectedWeapon() const { return Account().MyWeapons.at(*Selection); }

    EquipmentSlot InSlot(int category) const override {
        return CurrentWeapons[category] ? EquipmentSlot(CurrentWeapons[category]->InstanceID) : std::nullopt;
    }

    ItemLook LookOf(const std::string& id) const override {
        const WeaponInstance& owned = Account().MyWeapons.at(id);
        const int category = owned.Definition->GetCategory();
        const bool bIsEquipped = InSlot(category) == id;
        return {.Icon = IconAt(owned.Definition->IconIndex),
                .Name = owned.Definition->ItemName,
                .Nickname = bIsEquipped ? CurrentWeapons[category]->Nickname : owned.Nickname,
                .bIsPair = owned.bIsDualWield,
                .bIsInUse = bIsEquipped};
    }

    void OnSelectionChanged() override {
        Working.HeldWeapon = Selection;
        Armory().Figure->Wear(Working);
    }

    void UpdateDetails() override {
        ArmoryList::UpdateDetails();
        LimitText->SetText(Storage::Armory().Text());
        if (NicknameInput) {
            NicknameInput->Owner().SetActive(IsEquipped() && !Armory().Heist);
            if (IsEquipped())
                NicknameInput->SetTextWithoutNotify(CurrentWeapons[CurrentCategory]->Nickname.value_or(""));
        }
        Details->Owner().SetActive(Selection.has_value());
        if (!Selection) return;
        const WeaponInstance& weapon = SelectedWeapon();
        Details->Draw(*weapon.Definition, weapon.CurrentAmmo, weapon.Count());
        if (SalePriceText) SalePriceText->SetText(Format(Formats::Money, weapon.GetSalePrice(Account())));
    }

    // The leader of a heist takes only one.
    void Equip() override {
        if (Armory().Heist) CurrentWeapons = {};
        Load(Selection);
    }

    void Unequip(int category) override { CurrentWeapons[category].reset(); }

    void PlayEquipSound() const override {
        const auto& figure = Armory().Figure->CharacterPreview;
        const bool bIsInHand = !IsBusy() && figure && figure->CurrentWeapon;
        bIsInHand ? figure->CurrentWeapon->Cock() : SoundManager::PlayOneShotSFX(Sounds::Select);
    }

    void OnEndEdit_Nickname() {
        if (!IsEquipped()) return;
        if (!TakeNickname(*NicknameInput, ArmoryWeaponNicknameLength, CurrentWeapons[CurrentCategory]->Nickname))
            return;
        bIsChanged = true;
        Redraw();
    }

    void OnClick_Sell() {
        SellSelection({SELL_WEAPON_LADDER, WEAPON_SOLD, AreYouSureSellWeapon, ArmoryWeaponSellSuccess},
                      SelectedWeapon().GetSalePrice(Account()),
                      [](const std::string& id) { Account().RemoveWeapon(id); });
    }

    void SaveChanges() override {
        auto& heist = Armory().Heist;
        if (!heist) {
            return Save(SAVE_WEAPONS_LADDER, {{"Weapons", LoadoutToJson(CurrentWeapons)}}, WEAPONS_SAVED,
                        std::bind_front(CommitWeapons, CurrentWeapons));
        }
        heist->Weapon.reset();
        for (int category = 0; !heist->Weapon && category < std::ssize(CurrentWeapons); ++category)
            heist->Weapon = InSlot(category);
        Invoke(heist->OnWeaponUpdated, heist->Weapon);
        Close();
    }

    Ref<WeaponRatings> Details;
    Ref<TextComponent> LimitText;
    // A heist's screen may leave these out.
    Ref<TextComponent> SalePriceText;
    Ref<InputField> NicknameInput;

    Loadout CurrentWeapons;
};
REGISTER_COMPONENT(ArmoryWeapons);

}  // namespace
}  // namespace game
