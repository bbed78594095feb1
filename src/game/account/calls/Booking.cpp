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
    const int64_t cash = type == ERewardType::Cash ? Member<int64_t>(card, JsonKeys::Reward).value_or(0) : 0;
    Account().UpdateMoney(SaturatingAdd(take, cash));
    if (type == ERewardType::Coins) Account().UpdateCoins(Member<int>(card, JsonKeys::Reward).value_or(0));
}

// An offer that cannot be read is no reason to undo what it came with: the next login brings it.
void BookOffer(const Reply& reply, EMessageType type) {
    const auto id = reply.Get<std::string>(JsonKeys::MessageID);
    const auto sender = reply.Int(JsonKeys::MessageSender);
    const auto bounty = reply.Int64(JsonKeys::MessageBounty);
    if (!id || !sender || !bounty) return;
    Account().ComputerInbox.Messages.push_back(
        {.ID = *id,
         .Type = type,
         .Sender = *sender,
         .Name = reply.Get<std::string>(JsonKeys::MessageName).value_or(""),
         .Difficulty = reply.Get<EDifficulty>(JsonKeys::MessageDifficulty).value_or(EDifficulty::Easy),
         .Bounty = *bounty});
}

void BookImpound(const Reply& reply, std::string_view instanceID) {
    Account().ImpoundVehicle(instanceID, reply.Require<TimeSpan>(JsonKeys::ImpoundTime),
                             {reply.Require<int64_t>(JsonKeys::Money), reply.Require<int>(JsonKeys::Coins)});
}

std::optional<JailTerm> FindJailTerm(const Reply& reply) {
    const auto left = reply.Duration(JsonKeys::JailTime);
    const auto money = reply.Int64(JsonKeys::BailMoney);
    const auto coins = reply.Int(JsonKeys::BailCoins);
    if (!left || !money || !coins) return std::nullopt;
    return JailTerm{*left, {*money, *coins}};
}

JailTerm RequireJailTerm(const Reply& reply) {
    if (const auto term = FindJailTerm(reply)) return *term;
    throw DataError(JsonKeys::JailTime);
}

void BookCheatMark(const Reply&) {
    Account().RefreshBanMeter();
}

void BookCooldown(DateTime& nextTime, TimeSpan length, Notifications::EKind reminder) {
    nextTime = Time::Now() + length;
    Notifications::SetupNotification(reminder);
}

void EndTrackerDeal() {
    Account().ComputerVIVUV.State = EVIVUVState::None;
    Account().ComputerVIVUV.EndTime = {};
}

}  // namespace game
