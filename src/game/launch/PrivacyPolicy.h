#pragma once

#include "game/frame/ui/Menu.h"

namespace game {

// Asks once on each device for the acceptance of the privacy policy. Ads and the device's identifier wait for it.
class PrivacyPolicy : public Menu {
public:
    // Reads what is stored.
    void Initialize();
    void ShowDelay();

    void Describe(Fields& fields) override;

    bool bHasAcceptedPrivacyPolicy = false;

private:
    Routine SlideIn();

    void OnClick_PrivacyPolicy();
    void OnClick_RefundPolicy();
    void OnClick_Accept();
};

}  // namespace game
