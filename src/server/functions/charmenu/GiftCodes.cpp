#include "server/functions/charmenu/GiftCodes.h"

#include <algorithm>

#include "server/title/Content.h"

namespace server {

void GiftTuning::Check(const Content& content) const {
    Expect(WrongGuesses > 0 && GuessMinutes > 0, "a player gets some guesses in some time");
    const auto isCapitalOrDigit = [](char c) { return (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9'); };
    for (const auto& [code, money, coins, itemID] : Codes) {
        Expect(!code.empty() && std::ranges::all_of(code, isCapitalOrDigit), "a code is capitals and digits");
        Expect(std::ranges::count(Codes, code, &GiftCode::Code) == 1, "a code is listed once");
        const bool bIsItem = content.Items().AllVehicles.Find(itemID) || content.Items().AllWeapons.Find(itemID);
        Expect((money > 0) + (coins > 0) + bIsItem == 1, "a gift is money, coins, a vehicle or a weapon");
    }
}

}  // namespace server
