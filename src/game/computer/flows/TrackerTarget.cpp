// Having a player found: the name, the price, who shares the address, and the deal.

#include "engine/core/Parse.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/account/calls/ServerLink.h"
#include "game/computer/flows/TrackerStep.h"
#include "game/frame/text/Phrases.h"
#include "rules/computer/ComputerCodes.h"
#include "strings/Inbox.h"
#include "strings/Localization.h"

namespace game {
namespace {

using namespace InboxKeys;

// Codes are cases that the steps here rule out beforehand, such as a level that is too low, so
// they are reported as bugs. Answers are ordinary outcomes that the other side puts into words.
const ChatLadder ASK_TARGET_LADDER{
    .Errors = {.Function = API::VIVUVAskTarget,
               .Errors = {VIVUVAskTargetError, VIVUVAskTargetExeError, VIVUVAskTargetExeErrorReturnInt,
                          VIVUVAskTargetExeErrorReturnJson},
               .Codes = {{0, VIVUVAskTargetExeErrorParams, EReport::Bug},
                         {1, VIVUVAskTargetExeErrorWrongParams, EReport::Bug},
                         {AskTargetCodes::LEVEL_TOO_LOW, VIVUVAskTargetExeErrorLevel, EReport::Bug},
                         {AskTargetCodes::STILL_TRACKING, VIVUVAskTargetExeErrorTime, EReport::Bug}},
               .bReadsPenalty = true},
    .Answers = {{AskTargetCodes::SELF, From_VIVUV_Self},
                {AskTargetCodes::NO_SUCH_TARGET, From_VIVUV_WrongInfo},
                {AskTargetCodes::BANNED, From_VIVUV_Banned},
                {AskTargetCodes::PROTECTED, From_VIVUV_Protected}}};

// The part that both deal ladders share. It has to stay above them, because objects in one source
// file are initialised in the order of their definitions and the ladders copy it.
const ReplyLadder DEAL_ERRORS{
    .Function = API::VIVUVTargetDeal,
    .Errors = {VIVUVTargetDealError, VIVUVTargetDealExeError, VIVUVTargetDealExeErrorReturnInt,
               VIVUVTargetDealExeErrorReturnJson},
    .Codes = {{0, VIVUVTargetDealExeErrorParams, EReport::Bug},
              {1, VIVUVTargetDealExeErrorWrongParams, EReport::Bug},
              {DealCodes::NO_QUOTE, VIVUVTargetDealExeErrorMissingKey, EReport::Bug},
              {DealCodes::BAD_QUOTE, VIVUVTargetDealExeErrorCorruptedData, EReport::Bug}},
    .NotEnough = {VIVUVTargetDealExeErrorNotEnoughMoney, VIVUVTargetDealExeErrorNotEnoughCoins},
    .bReadsPenalty = true};

const ChatLadder PRIVATE_DEAL_LADDER{DEAL_ERRORS, {{DealCodes::TARGET_GONE, From_VIVUV_DealBanned}}};
// The three further answers are about the person or gang that the address is shared with, so they
// have no place in the private ladder.
const ChatLadder SHARED_DEAL_LADDER{DEAL_ERRORS,
                                    {{DealCodes::TARGET_GONE, From_VIVUV_DealBanned},
                                     {DealCodes::NOT_MARRIED, From_VIVUV_Target_ShareNotMarried},
                                     {DealCodes::TARGET_IS_PARTNER, From_VIVUV_Target_SharePartnerThemself},
                                     {DealCodes::NOT_IN_GANG, From_VIVUV_Target_ShareNotMember}}};

FormatArguments MurderLevel() {
    return NameAndNumberOfLevel(Account().LevelLimits.Murder);
}

// Reads back the price that BookQuote stored in the account, so the steps between the quote and
// the deal needn't hand it along.
Prices_Json QuotedPrice() {
    return {Account().ComputerVIVUV.Money, Account().ComputerVIVUV.Coins};
}

// Asks who is to be found, of a player who has come far enough.
class Flow_VIVUVAskTarget : public TrackerStep {
    Routine Run() override {
        co_await SpeakAndPause();
        // Settled without a call to the server. With a limit of 10, level 9 is turned away and
        // level 10 goes on.
        if (Account().Level < Account().LevelLimits.Murder) {
            Hear(From_VIVUV_InsufficientLevel, MurderLevel());
            OfferReturn();
            co_return;
        }
        Hear(From_VIVUV_Target_Who);
        // The typed name doesn't travel in the extras; the next step fetches it from the chat with
        // GetFreeText.
        Chat().AskForFreeText(HandOver(To_VIVUV_Target_Name, TARGET_NAME),
                              {HandOver(To_VIVUV_Target_NoName, TARGET_NO_NAME)});
    }
};
REGISTER_COMPONENT(Flow_VIVUVAskTarget);

// Looks the name up, and hears the price.
class Flow_VIVUVTargetName : public TrackerStep {
    Routine Run() override {
        // Read before ClearSelections changes what the chat shows. The name is then printed as the
        // player's message by this step itself, which is why it goes on with WaitResponse and not
        // SpeakAndWait.
        const std::string name = Chat().GetFreeText();
        Chat().ClearSelections();
        Chat().PrintMessage(TextKeys::FreeText, EChatMessageType::Send, false, {name});
        const ChatCall call = AskForQuote(name);
        co_await WaitResponse(call);
        // The line about a protected target speaks of the required level, while the other answers
        // get the name that was typed.
        if (EndsInRefusal(call, call->Line == From_VIVUV_Protected ? MurderLevel() : FormatArguments{name})) {
            // Only a spoken answer, such as an unknown name, is worth another try. After other
            // failures the choices stay as EndsInRefusal left them.
            if (call->Kind == ChatVerdict::EKind::Answer) OfferAnotherName();
            co_return;
        }

        HearPrice(From_VIVUV_Target_Cost, QuotedPrice());
        OfferDeal();
    }

    // The name may only have been mistyped.
    void OfferAnotherName() { Chat().FillSelections({HandOver(To_VIVUV_Target_Ask, ASK_TARGET), Return()}); }

    // Works in two stages: the name is looked up to get an ID, and the ID is then sent for a
    // quote. The lambdas conclude or send through copies of the call while the routine waits on
    // the returned one, so every path must end in Conclude or Send, or the wait would have no
    // outcome.
    static ChatCall AskForQuote(const std::string& name) {
        using enum ChatVerdict::EKind;
        const ChatCall call;
        // The player's own name needs no lookup. The comparison ignores case, so "anna" also
        // matches "Anna".
        if (EqualsIgnoringCase(name, Account().CharacterName)) {
            call.Conclude(Answer, From_VIVUV_Self);
            return call;
        }
        const auto onFound = [call, name](const std::string& id) {
            call.Send(ASK_TARGET_LADDER, {{"ID", id}}, std::bind_front(BookQuote, name));
        };
        Backend().FindPlayer(name, onFound, [call](const backend::Error& error) {
            // An unknown name is a normal answer and lets the player try again; any other lookup
            // error counts as unreachable.
            if (error.Code == EErrorCode::AccountNotFound) return call.Conclude(Answer, From_VIVUV_WrongInfo);
            call.Conclude(Unreachable, VIVUVAskTargetErrorNoAccount);
        });
        return call;
    }

    // Stores the name with its price, replacing the whole record, so the state and end time of an
    // earlier deal go back to their defaults. Without a readable price the record stays as it was
    // and the call fails.
    static bool BookQuote(const std::string& name, const Reply& reply) {
        const auto price = ReadPrice(reply);
        if (price) Account().ComputerVIVUV = {.Name = name, .Money = price->Money, .Coins = price->Coins};
        return price.has_value();
    }

    // Whoever has somebody to share the address with settles that before the currency.
    void OfferDeal() {
        const AccountManager& account = Account();
        const Prices_Json price = QuotedPrice();
        // One affordable currency is enough. If there is none, the question about sharing is
        // skipped, and OfferPayment below leaves only the refusal to choose.
        const bool bCanPay =
            account.CanPay(price, EPaymentMethod::Money) || account.CanPay(price, EPaymentMethod::Coins);
        if (bCanPay && (account.Marriage.PartnerName || account.MyGang)) {
            return Chat().FillSelections(
                {HandOver(To_VIVUV_Target_Deal, TARGET_SHARE), HandOver(To_VIVUV_Target_NoDeal, TARGET_NO_DEAL)});
        }
        OfferPayment(
            {To_VIVUV_Target_DealMoney, To_VIVUV_Target_DealCoins, To_VIVUV_Target_NoDeal, TARGET_DEAL, TARGET_NO_DEAL},
            {.Price = price}, true);
    }
};
REGISTER_COMPONENT(Flow_VIVUVTargetName);

// Asks who else gets the address.
class Flow_VIVUVTargetShare : public TrackerStep {
    Routine Run() override {
        co_await SpeakAndPause();
        Hear(From_VIVUV_Target_Share);

        std::vector<ChatChoice> choices;
        // All the answers lead to the same step and differ only in the share that they carry. The
        // private one is added without a condition, so there is always something to choose.
        const auto add = [&](std::string_view line, EShareInfoType share) {
            choices.push_back(HandOver(line, TARGET_SHARE_INFO, {.Share = share}));
        };
        if (Account().Marriage.PartnerName) add(To_VIVUV_Target_SharePartner, EShareInfoType::Partner);
        if (Account().MyGang) add(To_VIVUV_Target_ShareGang, EShareInfoType::Gang);
        add(To_VIVUV_Target_SharePrivate, EShareInfoType::Private);
        Chat().FillSelections(choices);
    }
};
REGISTER_COMPONENT(Flow_VIVUVTargetShare);

// Takes note of the share, and asks for the currency.
class Flow_VIVUVTargetShareInfo : public TrackerStep {
    Routine Run() override {
        co_await SpeakAndPause();
        const std::string partner = Account().Marriage.PartnerName.value_or("");
        // Sharing the address with the very person who is being looked for is turned down here,
        // before anything is paid. The deal ladder has the same answer for when the server finds
        // it.
        if (Extras.Share == EShareInfoType::Partner && EqualsIgnoringCase(Account().ComputerVIVUV.Name, partner)) {
            Hear(From_VIVUV_Target_SharePartnerThemself);
            OfferReturn();
            co_return;
        }
        Hear(From_VIVUV_Target_ShareResponse);
        // The share has to be passed on again, since OfferPayment builds the next step's extras
        // from these alone; left out, the deal would be sent with the default share.
        OfferPayment({To_VIVUV_Target_ShareDealMoney, To_VIVUV_Target_ShareDealCoins, To_VIVUV_Target_ShareNoDeal,
                      TARGET_SHARE_DEAL, TARGET_SHARE_NO_DEAL},
                     {.Share = Extras.Share, .Price = QuotedPrice()}, true);
    }
};
REGISTER_COMPONENT(Flow_VIVUVTargetShareInfo);

// Pays for the search, with or without the sharing steps before it.
class Flow_VIVUVTargetDeal : public TrackerStep {
public:
    void Describe(Fields& fields) override { FIELDS(bIsShared); }

private:
    Routine Run() override {
        const ChatCall call;
        // The terms are copied into the callback, so what is charged is the price and method of
        // the chosen answer, whatever happens to the step's extras later.
        call.Send(bIsShared ? SHARED_DEAL_LADDER : PRIVATE_DEAL_LADDER,
                  {{"PaymentMethod", Extras.Method}, {"Share", Extras.Share}}, std::bind_front(BookDeal, Extras));
        co_await SpeakAndWait(call);
        // Back at the first step, the deal that BookDeal has just stored is found running, and its
        // countdown begins.
        if (!EndsInRefusal(call)) Base->Next(TRACKER_START);
    }

    // Any code but PAID changes nothing. Otherwise the price is taken off and the quoted record
    // becomes a running deal, keeping its name. The notification is set up last, when the new end
    // time is already in the account.
    static bool BookDeal(const FlowExtras& terms, const Reply& reply) {
        if (reply.Code() != DealCodes::PAID) return false;
        Charge(terms.Price, terms.Method);
        VIVUVInbox_Json& deal = Account().ComputerVIVUV;
        deal.State = EVIVUVState::Deal;
        deal.PaymentMethod = terms.Method;
        deal.EndTime = Time::Now() + Account().VIVUVTime.CooldownTime;
        Notifications::SetupNotification(Notifications::VIVUV);
        return true;
    }

    bool bIsShared = false;
};
REGISTER_COMPONENT(Flow_VIVUVTargetDeal);

}  // namespace
}  // namespace game
