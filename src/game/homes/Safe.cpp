#include "game/homes/Safe.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/Utility.h"

namespace game {

bool Safe::IsFullyUpgraded() {
    return Account().SafeCapacity.Level >= MAX_SAFE_LEVEL;
}

void Safe::OnClick(const TapHit&) {
    if (!IsFullyUpgraded()) Open();
}

void Safe::UpdateSafe() {
    const auto& [level, capacity] = Account().SafeCapacity;
    SafePicture->SetActive(level < SAFE_SPRITE_LEVEL_LIMIT);
    SafePicture->SetLocalScale(Utility::LinearGraph(0, SmallestScale, SAFE_SPRITE_LEVEL_LIMIT - 1, 1, level, true));
    CellarPicture->SetActive(level >= SAFE_SPRITE_LEVEL_LIMIT);
    UpgradeBadge->SetActive(!IsFullyUpgraded());
    SafeCapacity->SetText(Format(Formats::Money, capacity));
}

void Safe::Describe(Fields& fields) {
    Opener::Describe(fields);
    FIELDS(SafePicture, CellarPicture, UpgradeBadge, SafeCapacity, SmallestScale);
}
REGISTER_COMPONENT(Safe);

}  // namespace game
