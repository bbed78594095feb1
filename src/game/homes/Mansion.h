#pragma once

#include "game/homes/Safehouse.h"

namespace game {

// The home that money can buy. Until it has been bought it can only be looked at.
class Mansion : public Safehouse {
public:
    // Changes to the look that the account now calls for, behind a quick fade.
    void Refresh();

    void Describe(Fields& fields) override;

private:
    void Prepare() override;
    void ShowOwnership();

    // The sign with its tap point; and the doors, the mailbox and the guards.
    Ref<Object> ForSale;
    Ref<Object> Owned;
};

}  // namespace game
