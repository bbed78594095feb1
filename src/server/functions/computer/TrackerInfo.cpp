// The tracker's information service: it sells the names of those who have had the player tracked.
#include "rules/JSArray.h"
#include "rules/computer/ComputerCodes.h"
#include "server/functions/computer/Tracker.h"
#include "server/runner/Function.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

// The deal names neither its goods nor its price, so both wait here.
struct InfoQuote {
    static constexpr std::string_view KEY = "InfoQuote";

    std::vector<std::string> IDs;
    Prices_Json Price;
    bool bIsPaid = false;
};
BOOST_DESCRIBE_STRUCT(InfoQuote, (), (IDs, Price, bIsPaid))

// Of those who still have an account.
std::vector<std::string> NamesOf(const Call& call, const std::vector<std::string>& ids) {
    std::vector<std::string> names;
    for (const std::string& id : ids) {
        if (const auto account = call.Data.Accounts.Find(id)) names.push_back(account->DisplayName);
    }
    return names;
}

Reply VIVUVAskInfo(Call& call) {
    const std::vector<std::string> ids = RecentTrackers(call);
    RefuseIf(ids.empty(), AskInfoCodes::NO_RESULT);
    const int count = static_cast<int>(NamesOf(call, ids).size());
    RefuseIf(count == 0, AskInfoCodes::NO_ACCOUNT);

    const Prices_Json price = call.Content.Get<TrackerTuning>().InfoPricePerName * count;
    // Nobody pays twice for the same names: the first answer may have been lost.
    const auto last = call.Player.Recall<InfoQuote>();
    call.Player.Remember(InfoQuote{ids, price, last && last->bIsPaid && last->IDs == ids});
    return price;
}

Reply VIVUVInfoDeal(Call& call) {
    const EPaymentMethod method = ReadPaymentMethod(call, "PaymentMethod");

    RefuseWithPenalty(call);
    InfoQuote quote = OrRefuse(call.Player.Recall<InfoQuote>(), DealCodes::NO_QUOTE);
    const std::vector<std::string> names = NamesOf(call, quote.IDs);
    RefuseIf(names.empty(), DealCodes::BAD_QUOTE);

    if (!quote.bIsPaid) PayOrRefuse(call, quote.Price, method);
    quote.bIsPaid = true;
    call.Player.Remember(quote);
    return Reply{{JsonKeys::Info, CreateJSArray(names)}}.With(Balances(call.Player));
}

const Function ASK_INFO{API::VIVUVAskInfo, VIVUVAskInfo};
const Function INFO_DEAL{API::VIVUVInfoDeal, VIVUVInfoDeal};

}  // namespace
}  // namespace server
