#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/shops/armory/ArmoryWardrobe.h"
#include "rules/shops/ShopCodes.h"
#include "strings/API.h"
#include "strings/Inventory.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace PopupKeys;

const ReplyLadder SAVE_CLOTHES_LADDER{
    .Function = API::UpdateClothes,
    .Errors = {ArmoryClothesError, ArmoryClothesExeError, ArmoryClothesExeErrorReturnInt, ArmoryClothesExeErrorReturn},
    .Codes = {{0, ArmoryClothesExeErrorParams, EReport::Bug},
              {1, ArmoryClothesExeErrorWrongParams, EReport::Bug},
              {2, ArmoryClothesExeErrorEyewear, EReport::Bug},
              {3, ArmoryClothesExeErrorSpecialClothes, EReport::Bug},
              {4, ArmoryClothesExeErrorDress, EReport::Bug},
              {5, ArmoryClothesExeErrorTopClothes, EReport::Bug},
              {6, ArmoryClothesExeErrorBottomClothes, EReport::Bug},
              {7, ArmoryClothesExeErrorNoInstance, EReport::Bug},
              {8, ArmoryClothesExeErrorWrongItem, EReport::Bug},
              {9, ArmoryClothesExeErrorNoItems, EReport::Bug}}};

void CommitClothes(const Outfit& outfit) {
    for (int category = 0; category < std::ssize(outfit.WornClothes); ++category) {
        const Outfit::Slot& worn = outfit.WornClothes[category];
        Account().UpdateCurrentClothes(category, Outfit::InstanceIn(worn));
        if (worn) Account().MyClothes.at(worn->InstanceID).ClothesColor = worn->ColorCode;
    }
    Outfit::DressPlayer();
}

// The armory's tab for clothes.
class ArmoryClothes : public ArmoryWardrobe {
    static constexpr std::string_view WEAR = "wear";
    static constexpr std::string_view TAKE_OFF = "take_off";

    void ResetUI() override {
        ArmoryWardrobe::ResetUI();
        EmptyTexts = InventoryKeys::NoClothes;
        List(Account().MyClothes_SortedByDate, Account().MyClothes);
    }

    void Uncover(Character& figure, bool bIsUncovered) override {
        figure.ChangeVisibilityofGear(!bIsUncovered);
        figure.ChangeVisibilityofWeapon(!bIsUncovered);
    }

    Wearable WearableOf(const std::string& id) const override {
        const ClothesInstance& owned = Account().MyClothes.at(id);
        const Clothes& clothes = *owned.Definition;
        return {Outfit::Piece::Of(owned), GetClothesName(clothes), clothes.IconIndex, clothes.bIsColorChangeable};
    }

    std::span<const Outfit::Slot> WorkingSlots() const override { return Working.WornClothes; }
    void PutOn(Outfit& outfit, const Outfit::Piece& piece) const override { outfit.PutOnClothes(piece); }
    void Unequip(int category) override { Working.WornClothes[category].reset(); }
    Verbs GetVerbs() const override { return {WEAR, TAKE_OFF, Sounds::Wear, Sounds::Takeoff}; }

    void SaveChanges() override {
        Save(SAVE_CLOTHES_LADDER, {{"Clothes", SlotsToJson(CLOTHES_KEYS)}}, CLOTHES_SAVED,
             std::bind_front(CommitClothes, Working));
    }
};
REGISTER_COMPONENT(ArmoryClothes);

}  // namespace
}  // namespace game
