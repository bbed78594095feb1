#pragma once

namespace game {

// Keeps the periodic refresh from touching the player's money, and from carrying out a penalty, for as long as it
// lives. It is for an outcome that the server has booked already and the game books only as it is revealed, which a
// refresh in between would count twice.
class BankHold {
public:
    BankHold() { ++Holds; }
    ~BankHold() { --Holds; }
    BankHold(const BankHold&) = delete;
    BankHold& operator=(const BankHold&) = delete;

    static bool IsHeld() { return Holds > 0; }

private:
    static inline int Holds = 0;
};

}  // namespace game
