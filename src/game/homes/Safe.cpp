#include "game/homes/Safe.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "strings/Formats.h"

namespace game {

bool Safe::IsFullyUpgraded() {
    return Account().SafeCapacity.Level >= MAX_SAFE_LEVEL;
}

void Safe::OnClick(const TapHit&) {
    if (!IsFullyUpgraded()) Open();
}

void Safe::UpdateSafe() {
    const auto& [level, capacity] = Account().SafeCapacity;
    Picture->ShowLevel(level);
    UpgradeBadge->SetActive(!IsFullyUpgraded());
    SafeCapacity->SetText(Format(Formats::Money, capacity));
}

void Safe::Describe(Fields& fields) {
    Opener::Describe(fields);
    FIELDS(Picture, UpgradeBadge, SafeCapacity);
}
REGISTER_COMPONENT(Safe);

}  // namespace game
