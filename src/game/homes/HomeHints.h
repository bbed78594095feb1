#pragma once

// What is worth doing at home. The homes mark each thing, and the map marks the home.
namespace game::HomeHints {

// The player has enough money to fill the safe.
bool IsSafeFull();
// The tracker has found its target, and the deal has not run out.
bool IsTracking();
bool HasUnansweredOffer();
bool HasUnreadNews();

}  // namespace game::HomeHints
