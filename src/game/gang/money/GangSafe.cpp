#include "game/gang/money/GangSafe.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/GangBooking.h"
#include "game/frame/Utility.h"
#include "rules/gang/Gangs.h"

namespace game {

bool GangSafe::CanGrow() {
    return CanSafeGrow(Account(), MyGang().Level, MyGang().Safe);
}

void GangSafe::Refresh() {
    const auto& [money, level, capacity] = MyGang().Safe;
    SafePicture->SetActive(level < SAFE_SPRITE_LEVEL_LIMIT);
    SafePicture->SetLocalScale(Utility::LinearGraph(0, SmallestScale, SAFE_SPRITE_LEVEL_LIMIT - 1, 1, level, true));
    CellarPicture->SetActive(level >= SAFE_SPRITE_LEVEL_LIMIT);
    SafeMoneyText->SetText(Format(Formats::Ratio, Format(Formats::Money, money), Format(Formats::Money, capacity)));
    Owner().SetActive(CanGrow());
}

void GangSafe::Describe(Fields& fields) {
    Opener::Describe(fields);
    FIELDS(SafePicture, CellarPicture, SafeMoneyText, SmallestScale);
}
REGISTER_COMPONENT(GangSafe);

}  // namespace game
