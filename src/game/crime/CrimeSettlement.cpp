#include "game/crime/CrimeSettlement.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/crime/BustedScene.h"
#include "game/frame/GameManager.h"
#include "rules/crime/Robbery.h"

namespace game {
namespace {

bool IsComplete(const Reply& reply) {
    return reply.Int(JsonKeys::Experience) &&
           Member<int64_t>(Structure(reply.Part(JsonKeys::CardDrop)), JsonKeys::Reward);
}

ActivityResult Book(const Reply& reply, ECardType cardType, int64_t payout) {
    const bool bLevelUp = Account().SyncExperience(reply.Require<int>(JsonKeys::Experience));
    BookCardDrop(reply, payout);
    return {cardType, Structure(reply.Part(JsonKeys::CardDrop)), bLevelUp};
}

void Win(const Reply& reply, bool bHasOffer, int64_t payout, Ref<GameplayBase> gameplay) {
    const ActivityResult result = Book(reply, ECardType::CrimeWin, payout);
    if (bHasOffer) BookOffer(reply, EMessageType::HitmanJob);
    Account().DailyJobProgresses.Update(EDailyJobType::Money, payout);
    GameManager::Instance->GotoSafehouse(gameplay.Get(), result);
}

bool Bust(const Reply& reply, bool bHasOffer, Ref<GameplayBase> gameplay) {
    const auto term = reply.Duration(JsonKeys::JailTime);
    const auto bailMoney = reply.Int64(JsonKeys::BailMoney);
    const auto bailCoins = reply.Int(JsonKeys::BailCoins);
    if (!term || !bailMoney || !bailCoins) return false;

    BustedScene::Play(BustedScene::ON_FOOT, [=] {
        const ActivityResult result = Book(reply, ECardType::CrimeLose, 0);
        if (bHasOffer) BookOffer(reply, EMessageType::PlayerLocation);
        GameManager::Instance->GotoJail(gameplay.Get(), *term, *bailMoney, *bailCoins, result);
    });
    return true;
}

}  // namespace

bool SettleCrime(const Reply& reply, int64_t payout, Ref<GameplayBase> gameplay) {
    const auto result = reply.Get<ECrimeResult>(JsonKeys::Result);
    if (!result || !IsComplete(reply)) return false;
    switch (*result) {
        case ECrimeResult::Won:
        case ECrimeResult::WonWithHitmanJob:
            Win(reply, result == ECrimeResult::WonWithHitmanJob, payout, gameplay);
            return true;
        case ECrimeResult::Busted:
        case ECrimeResult::BustedWithPlayerLocation:
            return Bust(reply, result == ECrimeResult::BustedWithPlayerLocation, gameplay);
    }
    return false;
}

}  // namespace game
