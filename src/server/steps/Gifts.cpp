#include "server/steps/Gifts.h"

#include <algorithm>

namespace server {
namespace {

// Others must not be able to make the record grow.
constexpr std::size_t GIFTS_KEPT = 3;

struct Gifts {
    static constexpr std::string_view KEY = "Gifts";

    std::vector<Gift_Json> Untold;
};
BOOST_DESCRIBE_STRUCT(Gifts, (), (Untold))

}  // namespace

void RecordGift(Player& receiver, const std::string& sender, std::int64_t money) {
    Gifts gifts = receiver.Recall<Gifts>().value_or(Gifts{});
    const auto earlier = std::ranges::find(gifts.Untold, sender, &Gift_Json::Name);
    if (earlier != gifts.Untold.end()) {
        earlier->Money += money;
    } else {
        if (gifts.Untold.size() >= GIFTS_KEPT) gifts.Untold.erase(gifts.Untold.begin());
        gifts.Untold.push_back({sender, money});
    }
    receiver.Remember(gifts);
}

std::vector<Gift_Json> TakeGifts(Player& receiver) {
    const auto gifts = receiver.Recall<Gifts>();
    receiver.Forget<Gifts>();
    return gifts ? gifts->Untold : std::vector<Gift_Json>{};
}

}  // namespace server
