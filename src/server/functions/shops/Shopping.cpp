/*
 * Holds the checks and payments that the shop functions share. A function reads its item and its
 * arguments, lets the RefuseIf steps end the call when a rule is broken, and calls Charge last,
 * before it hands anything over. The payment method is read from the call's own arguments wherever
 * it is needed, so callers do not pass it along.
 */
#include "server/functions/shops/Shopping.h"

#include "rules/shops/Nickname.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Payment.h"
#include "strings/Formats.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

constexpr std::string_view PAYMENT_METHOD = "PaymentMethod";
// Ten characters of three bytes each.
constexpr std::size_t MAX_NICKNAME_BYTES = 30;

}  // namespace

bool IsInCatalog(const Catalog& catalog, std::string_view itemID) {
    // ListedOrRefuse uses this to tell an id of another class from one that is unknown, so a new
    // item table has to be added here too.
    return catalog.AllVehicles.Find(itemID) || catalog.AllWeapons.Find(itemID) || catalog.AllGear.Find(itemID) ||
           catalog.AllClothes.Find(itemID) || catalog.AllLootBoxes.Find(itemID);
}

std::optional<std::string> ReadNickname(const Fields& fields, std::string_view key) {
    std::string nickname = fields.Text(key, MAX_NICKNAME_BYTES);
    // This comes before IsNickname, so the value that removes a name does not have to pass as a
    // name itself.
    if (nickname == Formats::NullStringValue) return std::nullopt;
    RefuseIf(!IsNickname(nickname), WRONG_ARGUMENT);
    return nickname;
}

int ReadColor(const Fields& fields, std::string_view key, bool bIsColorChangeable) {
    const int color = fields.Int(key, 0, WHITE_COLOR_CODE);
    return bIsColorChangeable ? color : WHITE_COLOR_CODE;
}

void Charge(Call& call, const Prices_Json& prices) {
    PayOrRefuse(call, prices, ReadPaymentMethod(call, PAYMENT_METHOD));
}

void RefuseIfCoinsOnly(const Call& call, const ShopItem& item, int code) {
    RefuseIf(item.bIsCoinsOnly && ReadPaymentMethod(call, PAYMENT_METHOD) == EPaymentMethod::Money, code);
}

void RefuseIfImpounded(const Call& call, const VehicleInstance& vehicle) {
    if (!vehicle.bIsImpounded) return;
    Refuse({{JsonKeys::ImpoundTime, ImpoundTimeLeft(call, vehicle)},
            {JsonKeys::Money, vehicle.UnimpoundFee.Money},
            {JsonKeys::Coins, vehicle.UnimpoundFee.Coins}});
}

TimeSpan ImpoundTimeLeft(const Call& call, const VehicleInstance& vehicle) {
    // A vehicle without an ImpoundTime counts as held until now.
    return TimeLeft(call, vehicle.ImpoundTime.value_or(call.Now));
}

}  // namespace server
