#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "strings/PlayerPreferences.h"

namespace game {

// The items of this release that the player has not looked at yet, remembered on the device. A category goes by its
// preference key, such as `PlayerPreferences::NewCars`; an item by its catalog id or, for faces and hair, its asset
// key.
class WhatsNew {
public:
    using Lists = std::map<std::string_view, std::vector<std::string>>;

    static Lists ThisRelease();
    // The first run of a version starts from `release`, and later ones from what is left of it.
    void Initialize(const Lists& release);

    bool IsUnseen(std::string_view item) const;
    bool HasUnseen(std::string_view category) const;
    void MarkSeen(std::string_view item);

    bool IsWeaponsHintActive() const;
    bool IsGearHintActive() const;
    bool IsGunStoreHintActive() const { return IsWeaponsHintActive() || IsGearHintActive(); }
    bool IsPerformancePartHintActive() const;
    // These count only what the player's gender can wear.
    bool IsCustomizationHintActive() const;
    bool IsClothingStoreHintActive() const;
    bool IsSafehouseMansionHintActive() const { return IsCustomizationHintActive() || IsPerformancePartHintActive(); }

private:
    void Store(std::string_view category);

    Lists Remaining;
};

}  // namespace game
