#include "game/account/calls/Booking.h"

#include "game/account/AccountManager.h"

namespace game {

void BookBalances(const Reply& reply, bool bShowNotification) {
    const auto balance = [&](std::string_view key) { return reply.Int64(key).value_or(AccountManager::NOT_SENT); };
    Account().SyncMoney(balance(JsonKeys::Cash), balance(JsonKeys::Safe), balance(JsonKeys::Bank), bShowNotification);
    if (const auto coins = reply.Int(JsonKeys::Coins)) Account().SyncCoins(*coins, bShowNotification);
}

void BookCardDrop(const Reply& reply, int64_t take) {
    const Json card = Structure(reply.Part(JsonKeys::CardDrop));
    const auto type = Member<ERewardType>(card, JsonKeys::Type);
    const int64_t cash = type == ERewardType::Cash ? Require<int64_t>(card, JsonKeys::Reward) : 0;
    Account().UpdateMoney(SaturatingAdd(take, cash));
    if (type == ERewardType::Coins) Account().UpdateCoins(Require<int>(card, JsonKeys::Reward));
}

void BookOffer(const Reply& reply, EMessageType type) {
    Account().ComputerInbox.Messages.push_back(
        {.ID = reply.Require<std::string>(JsonKeys::MessageID),
         .Type = type,
         .Sender = reply.Require<int>(JsonKeys::MessageSender),
         .Name = reply.Get<std::string>(JsonKeys::MessageName).value_or(""),
         .Difficulty = reply.Get<EDifficulty>(JsonKeys::MessageDifficulty).value_or(EDifficulty::Easy),
         .Bounty = reply.Require<int64_t>(JsonKeys::MessageBounty)});
}

void BookImpound(const Reply& reply, std::string_view instanceID) {
    Account().ImpoundVehicle(instanceID, reply.Require<TimeSpan>(JsonKeys::ImpoundTime),
                             {reply.Require<int64_t>(JsonKeys::Money), reply.Require<int>(JsonKeys::Coins)});
}

}  // namespace game
