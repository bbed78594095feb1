#include "game/shops/preview/Outfit.h"

#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/frame/ColorLibrary.h"
#include "game/stage/GameManager.h"

namespace game {
namespace {

Color TintOf(const Outfit::Piece& piece) {
    return ColorLibrary::ConvertColorCodeToColorNoAlpha(piece.ColorCode);
}

void TakeOffTheRest(const Outfit& outfit, Character& figure) {
    for (size_t i = 0; i < outfit.WornClothes.size(); ++i) {
        const auto& worn = figure.*Character::CLOTHES_SLOTS[i];
        if (worn && !outfit.WornClothes[i]) worn->Takeoff();
    }
    for (size_t i = 0; i < outfit.WornGear.size(); ++i) {
        const auto& worn = figure.*Character::GEAR_SLOTS[i];
        if (worn && !outfit.WornGear[i]) worn->Unequip();
    }
    if (!outfit.HeldWeapon) figure.RemoveWeapon();
}

}  // namespace

Outfit Outfit::Mine() {
    const AccountManager& account = Account();
    Outfit outfit{.Looks = account.Customizations};
    for (const auto slot : CurrentClothes_Json::SLOTS) {
        const auto* owned = FindByID(account.MyClothes, (account.CurrentClothes.*slot).value_or(""));
        if (owned) outfit.PutOnClothes(Piece::Of(*owned));
    }
    outfit.SetGear(account.CurrentGear);
    for (const auto slot : CurrentWeapons_Json::SLOTS) {
        if (!outfit.HeldWeapon) outfit.HeldWeapon = account.CurrentWeapons.*slot;
    }
    return outfit;
}

void Outfit::PutOnClothes(const Piece& piece) {
    const auto& catalog = AllItems().AllClothes;
    const Clothes& clothes = catalog.At(piece.ItemID);
    for (Slot& worn : WornClothes) {
        if (worn && Clash(clothes.Placement, catalog.At(worn->ItemID).Placement)) worn.reset();
    }
    WornClothes.at(clothes.GetCategory()) = piece;
}

void Outfit::PutOnGear(const Piece& piece) {
    WornGear.at(AllItems().AllGear.At(piece.ItemID).GetCategory()) = piece;
}

void Outfit::SetGear(const CurrentGear_Json& instanceIDs) {
    WornGear = {};
    for (const auto slot : CurrentGear_Json::SLOTS) {
        if (const auto* owned = FindByID(Account().MyGear, (instanceIDs.*slot).value_or("")))
            PutOnGear(Piece::Of(*owned));
    }
}

CurrentGear_Json Outfit::GetGear() const {
    CurrentGear_Json instanceIDs;
    for (size_t i = 0; i < WornGear.size(); ++i) instanceIDs.*CurrentGear_Json::SLOTS[i] = InstanceIn(WornGear[i]);
    return instanceIDs;
}

int Outfit::GetArmor() const {
    int armor = 0;
    for (const Slot& worn : WornGear) armor += worn ? AllItems().AllGear.At(worn->ItemID).Armor : 0;
    return armor;
}

Preview::Plan Outfit::DressingPlan(Character& figure) const {
    Preview::Plan plan;
    const auto add = [&](auto update, auto... arguments) {
        plan.push_back(std::bind_front(update, &figure, arguments...));
    };

    plan.push_back([outfit = *this, &figure](const Action& onDone) {
        TakeOffTheRest(outfit, figure);
        onDone();
    });
    for (const std::string& style : {Looks.EyesLips, Looks.Hair})
        add(&Character::UpdateCustomization, style, Looks.HairColor);
    for (const Slot& worn : WornClothes) {
        if (worn) add(&Character::UpdateClothes, worn->ItemID, TintOf(*worn));
    }
    for (const Slot& worn : WornGear) {
        if (worn) add(&Character::UpdateGear, worn->ItemID, TintOf(*worn));
    }
    if (HeldWeapon) add(&Character::UpdateMyWeapon, *HeldWeapon);
    return plan;
}

void Outfit::DressPlayer() {
    if (!GameManager::Instance) return;
    for (const Preview::Step& step : Mine().DressingPlan(*GameManager::Instance->CurrentCharacter)) step([] {});
}

}  // namespace game
