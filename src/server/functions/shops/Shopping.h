#pragma once

#include <algorithm>
#include <optional>
#include <string>
#include <string_view>

#include "rules/shops/Equipping.h"
#include "server/runner/Call.h"
#include "server/runner/Reply.h"
#include "server/steps/Inventory.h"

namespace server {

// The steps that the shops, the armory and the garage have in common.

// What a function answers to an id that names nothing, and to one that names an item of another class.
struct LookupCodes {
    int NotFound;
    int WrongItem;
};

bool IsInCatalog(const Catalog& catalog, std::string_view itemID);

template <class Item>
const Item& ListedOrRefuse(const Call& call, const ItemTable<Item>& table, std::string_view itemID, LookupCodes codes) {
    return OrRefuse(table.Find(itemID), IsInCatalog(call.Items, itemID) ? codes.WrongItem : codes.NotFound);
}

template <class Instance>
Instance OwnedOrRefuse(const Call& call, std::string_view instanceID, LookupCodes codes) {
    const bool bIsOwned = std::ranges::count(call.Player.Inventory, instanceID, &InventoryItem::InstanceID) > 0;
    return OrRefuse(FindOwned<Instance>(call, instanceID), bIsOwned ? codes.WrongItem : codes.NotFound);
}

// The caller's item under "InstanceID". Every function that acts on one item refuses with the same two codes.
template <class Instance>
Instance ReadInstance(const Call& call) {
    return OwnedOrRefuse<Instance>(call, call.Arguments.Text("InstanceID"), {.NotFound = 2, .WrongItem = 3});
}

// The caller's item that a saved slot names, if it names one. One of another category is refused with `wrongSlot`.
template <class Instance>
std::optional<Instance> ReadSlot(const Call& call, const std::optional<Fields>& slots, std::string_view key,
                                 int category, LookupCodes codes, int wrongSlot) {
    if (!slots || !slots->Has(key)) return std::nullopt;
    Instance item = OwnedOrRefuse<Instance>(call, slots->Text(key), codes);
    RefuseIf(item.Definition->GetCategory() != category, wrongSlot);
    return item;
}

// Empty for "0", which removes a nickname.
std::optional<std::string> ReadNickname(const Fields& fields, std::string_view key);

// White for an item that cannot be dyed, whatever was asked.
int ReadColor(const Fields& fields, std::string_view key, bool bIsColorChangeable = true);

// Takes the price by the caller's "PaymentMethod". Who cannot afford it is told what they have of that kind.
void Charge(Call& call, const Prices_Json& prices);

// Refuses to take money for an item that is sold for coins only.
void RefuseIfCoinsOnly(const Call& call, const ShopItem& item, int code);

// Refuses with the time left and the fee.
void RefuseIfImpounded(const Call& call, const VehicleInstance& vehicle);
TimeSpan ImpoundTimeLeft(const Call& call, const VehicleInstance& vehicle);

}  // namespace server
