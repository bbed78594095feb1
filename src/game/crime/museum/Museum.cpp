#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/avatar/Character.h"
#include "game/frame/text/Countdown.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"

namespace game {
namespace {

// The museum, seen from the street and in its two halls. Each valuable has a steal button of its own; the museum shows
// the one cooldown that they share.
class Museum : public Place {
public:
    void RefreshHints() override {
        const AccountManager& account = Account();
        const bool bIsEmptied = !account.HasMuseumLoot();
        const bool bIsOnGuard = account.NextTimes.Museum > Time::Now();
        for (const auto& hint : StealHints) hint->SetActive(!bIsEmptied && !bIsOnGuard);
        if (bIsEmptied) BonusBadge->SetActive(false);

        for (const auto& notice : CountdownNotices) notice->SetActive(bIsOnGuard);
        if (!bIsOnGuard) return;
        for (const auto& text : CountdownTexts)
            text->Start(account.NextTimes.Museum, Bound(this, &Museum::RefreshHints));
    }

    // Closing the map takes the camera back to the street.
    void OnMapClosed() override { GameManager::Instance->CurrentCharacter->UpdatePlacement(PlaceName); }

    void Describe(Fields& fields) override {
        Place::Describe(fields);
        FIELDS(StealHints, BonusBadge, CountdownNotices, CountdownTexts);
    }

private:
    std::vector<Ref<Object>> StealHints;
    Ref<Object> BonusBadge;
    // A plate in every view, and a veil over every steal button.
    std::vector<Ref<Object>> CountdownNotices;
    // One in every view.
    std::vector<Ref<Countdown>> CountdownTexts;
};
REGISTER_COMPONENT(Museum);

}  // namespace
}  // namespace game
