#pragma once

#include "game/account/calls/Reply.h"

// The replies that arms trafficking and smuggling have in common.
namespace game {

// True for the refusal of an order at prices that are out of date. It fetches today's, and then redraws and says so.
bool HandleNewPrices(const Reply& reply, Action redraw);

void ShowTooSoon(std::string_view popup, DateTime nextTime);
void ShowPurchased(std::string_view popup);

// A delivery as the player sees it, once it has been booked.
struct DeliveryRun {
    // Behind a black screen and without music, the vehicle is on the road for as long as the sound lasts.
    void Play(Action onArrival) const;

    std::string_view Sound;
    std::string VehicleItemID;
    bool bIsCaught = false;
};

// Brings the place and its music back.
void ReturnFromDelivery();

}  // namespace game
