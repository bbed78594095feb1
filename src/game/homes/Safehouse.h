#pragma once

#include "game/map/HintMarks.h"
#include "game/map/Place.h"

namespace game {

// The player's first home. It dresses for the season, and marks what is worth doing there.
class Safehouse : public Place {
public:
    void OnMapOpened() override;
    void OnMapClosed() override;
    void RefreshHints() override;

    void Describe(Fields& fields) override;

protected:
    void Prepare() override;

private:
    // Null when there is no season, or the player has switched them off.
    Object* CurrentSeason() const;

    Ref<Object> Anniversary, Halloween, Christmas, ValentinesDay;
    HintMarks SafeHints, ArmorHints, ComputerHints, MailboxHints, NewCustomizationHints;
};

}  // namespace game
