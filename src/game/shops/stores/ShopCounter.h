#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/ui/controls/Button.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/shops/common/ItemList.h"
#include "game/shops/preview/Preview.h"
#include "rules/items/Catalog.h"

namespace game {

// A list of what a shop sells, with the selection's name, price and lock, and its purchase. Looking at a new item takes
// its mark away.
class ShopCounter : public ItemList {
public:
    void Describe(Fields& fields) override;

protected:
    // An item as it is offered to this player today.
    struct Ware {
        bool IsLocked() const;

        const ShopItem& Item;
        std::string Name;
        Sprite Icon;
        Prices_Json Prices;
        int Unlock = 0;
        int Owned = 0;
        bool bCanDualWield = false;
    };
    // Enters a purchase into the account.
    using Delivery = std::function<void(const std::string& itemID, const std::string& instanceID)>;

    // Fills the list with those of the items that can be bought.
    template <class Item>
    void Stock(const std::vector<std::string>& ids, const ItemTable<Item>& table, auto categoryOf) {
        std::vector<Entry> entries;
        for (const std::string& id : ids) {
            const Item& item = table.At(id);
            if (item.bIsBuyable) entries.push_back({id, std::invoke(categoryOf, item)});
        }
        Fill(entries);
    }

    // From the payment dialog to the `success` popup. Only a function that takes an amount is given one.
    void BuySelection(const ReplyLadder& ladder, std::string_view success, Delivery deliver,
                      std::optional<int> amount = {});
    // Shows the percentage on a banner, or hides the banner.
    static void Advertise(Object& banner, int discount);
    bool IsBusy() const { return GetPreview().IsLoading(); }

    ItemLook LookOf(const std::string& id) const override;
    void UpdateDetails() override;
    virtual Ware WareOf(const std::string& id) const = 0;
    // What only this kind of shop says about an item that is not locked.
    virtual void DrawDetails(const Ware& ware) = 0;
    virtual bool CanBuy(const Ware& ware) const { return ware.Owned == 0; }
    virtual Sprite PortraitOfWare(const Ware& ware) const { return ware.Icon; }
    virtual void UpdatePreview() = 0;
    virtual const Preview& GetPreview() const = 0;
    virtual void OnClick_Buy() = 0;

    Ref<Object> Discount;

private:
    void OnSelectionChanged() override;
    void OnClick_Back();

    Ref<Object> ItemName, ItemAmount, Details, Locked, Buttons;
    Ref<TextComponent> ItemNameText, PriceText, PriceText_Coins;
    Ref<LocalizedText> ItemAmountText, LockedText;
    Ref<Button> BuyButton;
    // Otherwise they wait, disabled, for a selection.
    bool bHidesIdleButtons = false;
};

}  // namespace game
