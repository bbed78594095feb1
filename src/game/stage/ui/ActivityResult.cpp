#include "game/stage/ui/ActivityResult.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"

namespace game {

ActivityResult BookRewards(const Reply& reply, ECardType card, int64_t take) {
    ActivityResult result{.CardType = card, .CardDrop = Structure(reply.Require<Json>(JsonKeys::CardDrop))};
    result.bLevelUp = Account().SyncExperience(reply.Require<int>(JsonKeys::Experience));
    if (const auto speedPoints = reply.Int(JsonKeys::SP)) Account().SyncSpeedPoints(*speedPoints);
    if (const auto skill = reply.Float(JsonKeys::DrivingSkill)) Account().SyncSkill(ESkillType::DrivingSkill, *skill);
    BookCardDrop(reply, take);
    result.Take = take;
    return result;
}

}  // namespace game
