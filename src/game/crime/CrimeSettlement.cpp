#include "game/crime/CrimeSettlement.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/crime/BustedScene.h"
#include "game/stage/GameManager.h"

namespace game {
namespace {

void Win(const Reply& reply, bool bHasOffer, int64_t payout) {
    const ActivityResult result = BookRewards(reply, ECardType::CrimeWin, payout);
    if (bHasOffer) BookOffer(reply, EMessageType::HitmanJob);
    Account().DailyJobProgresses.Update(EDailyJobType::Money, payout);
    GameManager::Instance->GotoSafehouse(result);
}

void Bust(const Reply& reply, bool bHasOffer) {
    const ActivityResult result = BookRewards(reply, ECardType::CrimeLose);
    if (bHasOffer) BookOffer(reply, EMessageType::PlayerLocation);
    GameManager::Instance->GotoJail(RequireJailTerm(reply), result);
}

}  // namespace

std::optional<ECrimeResult> ReadCrimeResult(const Reply& reply) {
    const auto result = reply.Get<ECrimeResult>(JsonKeys::Result);
    if (result < ECrimeResult::Won || result > ECrimeResult::BustedWithPlayerLocation) return std::nullopt;
    const bool bHasRewards =
        reply.Int(JsonKeys::Experience) && Member<int64_t>(Structure(reply.Part(JsonKeys::CardDrop)), JsonKeys::Reward);
    return bHasRewards && (IsWin(*result) || FindJailTerm(reply)) ? result : std::nullopt;
}

bool SettleCrime(const Reply& reply, int64_t payout) {
    const auto result = ReadCrimeResult(reply);
    if (!result) return false;
    if (IsWin(*result)) {
        Win(reply, result == ECrimeResult::WonWithHitmanJob, payout);
    } else {
        const bool bHasOffer = result == ECrimeResult::BustedWithPlayerLocation;
        BustedScene::Play(BustedScene::ON_FOOT, [=] { Bust(reply, bHasOffer); });
    }
    return true;
}

}  // namespace game
