// The tracker's information service: a price, and then the names of those who have had the player tracked.

#include "engine/templates/Fields.h"
#include "game/account/calls/Booking.h"
#include "game/computer/flows/TrackerStep.h"
#include "game/frame/Utility.h"
#include "rules/JSArray.h"
#include "rules/computer/ComputerCodes.h"
#include "strings/Inbox.h"

namespace game {
namespace {

using namespace InboxKeys;

// Both Answers codes are spoken as lines of the conversation, unlike the Errors texts. The request
// carries no parameters, so there are no codes for bad ones.
const ChatLadder ASK_INFO_LADDER{.Errors = {.Function = API::VIVUVAskInfo,
                                            .Errors = {VIVUVAskInfoError, VIVUVAskInfoExeError,
                                                       VIVUVAskInfoExeErrorReturnInt, VIVUVAskInfoExeErrorReturnJson}},
                                 .Answers = {{AskInfoCodes::NO_RESULT, From_VIVUV_Info_NoResult},
                                             {AskInfoCodes::NO_ACCOUNT, From_VIVUV_Info_NoAccount}}};

// NotEnough lists the money text before the coins text. The ladder needs both, because the answers
// to the price are offered without a look at the balance.
const ChatLadder INFO_DEAL_LADDER{
    .Errors = {.Function = API::VIVUVInfoDeal,
               .Errors = {VIVUVInfoDealError, VIVUVInfoDealExeError, VIVUVInfoDealExeErrorReturnInt,
                          VIVUVInfoDealExeErrorReturnJson},
               .Codes = {{0, VIVUVInfoDealExeErrorParams, EReport::Bug},
                         {1, VIVUVInfoDealExeErrorWrongParams, EReport::Bug},
                         {DealCodes::NO_QUOTE, VIVUVInfoDealExeErrorMissingKey, EReport::Bug},
                         {DealCodes::BAD_QUOTE, VIVUVInfoDealExeErrorCorruptedData, EReport::Bug}},
               .NotEnough = {VIVUVInfoDealExeErrorNotEnoughMoney, VIVUVInfoDealExeErrorNotEnoughCoins},
               .bReadsPenalty = true}};

// Asks what the names cost.
class Flow_VIVUVAskInfo : public TrackerStep {
    Routine Run() override {
        const ChatCall call;
        // The call succeeds only if the reply holds a readable price. The dereference of ReadPrice
        // after EndsInRefusal relies on exactly this test, so the two must stay in step.
        call.Send(ASK_INFO_LADDER, {}, [](const Reply& reply) { return ReadPrice(reply).has_value(); });
        co_await SpeakAndWait(call);
        if (EndsInRefusal(call)) co_return;

        const Prices_Json price = *ReadPrice(*call->Source);
        HearPrice(From_VIVUV_Info_Cost, price);
        // With false at the end, both currencies are offered whatever the balance. A shortage then
        // comes back as a refusal from the deal call.
        OfferPayment({To_VIVUV_Info_DealMoney, To_VIVUV_Info_DealCoins, To_VIVUV_Info_NoDeal, INFO_DEAL, INFO_NO_DEAL},
                     {.Price = price}, false);
    }
};
REGISTER_COMPONENT(Flow_VIVUVAskInfo);

// Pays, and hears them.
class Flow_VIVUVInfoDeal : public TrackerStep {
    Routine Run() override {
        const ChatCall call;
        // Extras.Method was set by OfferPayment for the answer that the player chose. A reply
        // without the Info key counts as failed, and no balances are booked from it. The new
        // balances are taken from the reply here, not worked out with Charge.
        call.Send(INFO_DEAL_LADDER, {{"PaymentMethod", Extras.Method}}, [](const Reply& reply) {
            if (!reply.Has(JsonKeys::Info)) return false;
            // Names that have been paid for before cost nothing.
            BookBalances(reply, true);
            return true;
        });
        co_await SpeakAndWait(call);
        if (EndsInRefusal(call)) co_return;

        // The names are read from the stored reply only now, after EndsInRefusal has ruled out a
        // reply without them.
        Hear(From_VIVUV_Info_Result, {ListNames(*call->Source)});
        OfferReturn();
    }

    // Splits the array text from the reply and joins the names into one phrase. Text that can't be
    // split gives an empty phrase, so the result line is still heard and the conversation still
    // ends with the way back.
    static std::string ListNames(const Reply& reply) {
        const auto names = SplitJSArray(reply.Text(JsonKeys::Info).value_or(""));
        return names ? Utility::ConjunctionString(*names) : "";
    }
};
REGISTER_COMPONENT(Flow_VIVUVInfoDeal);

}  // namespace
}  // namespace game
