#include "game/gang/money/GangSafe.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/GangBooking.h"
#include "rules/gang/Gangs.h"
#include "strings/Formats.h"

namespace game {

bool GangSafe::CanGrow() {
    return CanSafeGrow(Account(), MyGang().Level, MyGang().Safe);
}

void GangSafe::Refresh() {
    const auto& [money, level, capacity] = MyGang().Safe;
    Picture->ShowLevel(level);
    SafeMoneyText->SetText(Format(Formats::Ratio, Format(Formats::Money, money), Format(Formats::Money, capacity)));
    Owner().SetActive(CanGrow());
}

void GangSafe::Describe(Fields& fields) {
    Opener::Describe(fields);
    FIELDS(Picture, SafeMoneyText);
}
REGISTER_COMPONENT(GangSafe);

}  // namespace game
